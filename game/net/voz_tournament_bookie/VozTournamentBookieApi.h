/*
 * Describes the calls of the bookie as constants that bind an answer type, a request type and a
 * path. Two of them also name a handler for the answer: SetBookie clears the stored items whatever
 * its answer holds, GetBookieHistory only when its answer names a movie. The other three leave the
 * item records alone.
 */
#pragma once
#include "game/net/common/AppRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieRecords.h"

namespace Varek::Net::Http::VozTournamentBookie {

// After a vote, and after winnings, the player's items are read anew from the server.
class VozTournamentBookieApi {
  // The parameter is there to fit the handler's signature; nothing in it is read.
  static void ForgetItems(const CommonRes& answer);
  static void ForgetItemsAfterWinnings(const BookieHistoryRes& answer);

 public:
  static constexpr PlainCall<BookieTopRes, BookieTopReq> GetBookieTop{"/api/voz_tournament_bookie/get_top"};
  static constexpr PlainCall<BookieInfoRes, BookieInfoReq> GetBookieInfo{"/api/voz_tournament_bookie/get_bookie_info"};
  static constexpr PlainCall<CommonRes, SetBookieReq> SetBookie{"/api/voz_tournament_bookie/set_bookie", ForgetItems};
  // Reading the history can thus delete item records, so those read before the call may be gone
  // after it.
  static constexpr PlainCall<BookieHistoryRes, BookieHistoryReq> GetBookieHistory{
      "/api/voz_tournament_bookie/get_bookie_history", ForgetItemsAfterWinnings};
  static constexpr PlainCall<BookieRateRes, BookieRateReq> GetBookieRate{"/api/voz_tournament_bookie/get_bookie_rate"};
};

}  // namespace Varek::Net::Http::VozTournamentBookie

namespace Varek {
using Net::Http::VozTournamentBookie::VozTournamentBookieApi;
}  // namespace Varek
