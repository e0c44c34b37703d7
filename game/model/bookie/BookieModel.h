#pragma once
#include "game/data/bookie/BookieRecords.h"
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::Bookie {

using namespace Data::Bookie;
using Config::Bookie::BookieBetType;

// The bets on a guild event as they were last fetched. All its screens hand one on, until the first fetches anew.
class BookieModel {
 public:
  BookieInfoRecord info;
  std::vector<BookieCalcDataRecord> calcData;
  std::vector<BookieDataRecord> bets;
  std::vector<BookieResultInfoRecord> results;

  std::optional<BookieCalcDataRecord> GetBookieCalcDataModel(BookieBetType bookieBetType) const;  // of today
  std::vector<BookieDataRecord> GetCurrentBookieHistory(int dayNum) const;
  // The four suits of a day, the best first.
  std::vector<BookieCalcDataRecord> GetStanding(int dayNum) const;

  ItemMstModel GetBookieTicketItemMstModel() const;
  ItemMstModel GetBookieMedalItemMstModel() const;
  ItemDataModel GetBookieTicketItemDataModel() const;  // none when the player holds none
};

struct BookieModelRepository {
  // Asks the server. None when that failed.
  static RoutineOf<Ptr<BookieModel>> GetBookieModelList(ApiErrors onError);
  static Ptr<BookieModel> GetAll();
};

}  // namespace Varek::Model::Bookie

namespace Varek {
using Model::Bookie::BookieModel;
using Model::Bookie::BookieModelRepository;
}  // namespace Varek
