#pragma once
#include "game/data/bookie/BookieRecords.h"
#include "game/net/common/ForgetItems.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

// Bets on the suits of a guild event.
namespace Varek::Net::Http::Bookie {

using namespace Data::Bookie;

struct BookieListRes {
  std::vector<BookieCalcDataRecord> bookieCalcData;
  std::vector<BookieDataRecord> bookieData;
  BookieInfoRecord bookieInfo;
  std::vector<BookieResultInfoRecord> bookieResultInfo;
  RECORD(BookieListRes, bookieCalcData, bookieData, bookieInfo, bookieResultInfo)
};

struct BookieExecReq {
  int bookieNumber{}, bookiePoint{};  // a BookieBetType, and tickets
  RECORD(BookieExecReq, bookieNumber, bookiePoint)
};
struct BookieExecRes {
  bool success{};
  std::optional<Data::Item::ItemDataRecord> itemData;  // the tickets that are left
  RECORD(BookieExecRes, success, itemData)
};

struct BookieResultRes {
  bool success{};
  RECORD(BookieResultRes, success)
};

struct BookieApi {
  // The first look at an event brings tickets.
  static constexpr StoringCall<BookieListRes, FieldlessReq> GetBookieList{
      "/api/gvg_event/get_bookie_list", tablesOf<BookieCalcDataRecord, BookieDataRecord, BookieInfoRecord,
                                                 BookieResultInfoRecord, Data::Item::ItemDataRecord>};
  static constexpr StoringCall<BookieExecRes, BookieExecReq> BookieExec{"/api/gvg_event/set_bookie"};
  // The player is about to see the day's result, and has its medals from now on.
  static constexpr PlainCall<BookieResultRes, FieldlessReq> GetBookieResult{"/api/gvg_event/get_bookie_result",
                                                                            ForgetItems<BookieResultRes>};
};

}  // namespace Varek::Net::Http::Bookie

namespace Varek {
using Net::Http::Bookie::BookieApi;
}  // namespace Varek
