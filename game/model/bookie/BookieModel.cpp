/*
 * Collects the rows of the betting event from four local tables into one model, which then answers
 * from its own copy. GetBookieModelList asks the server first and then reads the same tables
 * through GetAll, so the answer's rows must be in them by then.
 */
#include "game/model/bookie/BookieModel.h"

#include <algorithm>

#include "game/net/bookie/BookieApi.h"

namespace Varek::Model::Bookie {

std::optional<BookieCalcDataRecord> BookieModel::GetBookieCalcDataModel(BookieBetType bookieBetType) const {
  for (const BookieCalcDataRecord& each : calcData)
    if (each.dayNum == info.dayNum && each.bookieNumber == static_cast<int>(bookieBetType)) return each;
  return std::nullopt;
}

std::vector<BookieDataRecord> BookieModel::GetCurrentBookieHistory(int dayNum) const {
  std::vector<BookieDataRecord> ofDay;
  std::ranges::copy_if(bets, std::back_inserter(ofDay),
                       [&](const BookieDataRecord& bet) { return bet.dayNum == dayNum; });
  return ofDay;
}

std::vector<BookieCalcDataRecord> BookieModel::GetStanding(int dayNum) const {
  std::vector<BookieCalcDataRecord> suits;
  for (const BookieCalcDataRecord& each : calcData)
    if (each.dayNum == dayNum && each.IsSingleIcon()) suits.push_back(each);
  // The stable sort leaves suits with equal points in table order: 30, 50, 30 becomes 50, the
  // first 30, the second 30.
  std::ranges::stable_sort(suits, std::greater(), &BookieCalcDataRecord::guildPoint);
  return suits;
}

ItemMstModel BookieModel::GetBookieTicketItemMstModel() const {
  return ItemMstModelRepository::GetByItemMstId(info.setBookieItemMstId);
}
ItemMstModel BookieModel::GetBookieMedalItemMstModel() const {
  return ItemMstModelRepository::GetByItemMstId(info.getBookieItemMstId);
}
ItemDataModel BookieModel::GetBookieTicketItemDataModel() const {
  return ItemDataModelRepository::GetByItemMstId(info.setBookieItemMstId);
}

RoutineOf<Ptr<BookieModel>> BookieModelRepository::GetBookieModelList(ApiErrors onError) {
  const auto answer = co_await BookieApi::GetBookieList({}, onError);
  co_return answer ? GetAll() : Ptr<BookieModel>();
}

Ptr<BookieModel> BookieModelRepository::GetAll() {
  // The vector's element type picks the table, so each call below needs no more than the vector to
  // fill.
  const auto all = [&]<class Record>(std::vector<Record>& rows) {
    for (const Record& row : Rdb::Instance().GetDataSync<Record>()) rows.push_back(row);
  };
  BookieModel model;
  all(model.calcData);
  all(model.bets);
  all(model.results);
  std::vector<BookieInfoRecord> info;
  all(info);
  // Without a row, info keeps its defaults; GetAll gives a model even then, and none comes only
  // from a failed request.
  if (!info.empty()) model.info = info[0];
  return MakePtr<BookieModel>(std::move(model));
}

}  // namespace Varek::Model::Bookie
