#include "game/model/bookie/BookieModel.h"

#include <algorithm>

#include "game/config/bookie/BookieConfig.h"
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
  std::ranges::stable_sort(suits, std::greater(), &BookieCalcDataRecord::guildPoint);
  return suits;
}

bool BookieModel::IsClosed() const {
  const DateTime now = ServerTime::JstNow();
  return info.eventEnd.AddDays(info.dayNum - info.eventDayNum) <= now && now < info.eventStart.AddDays(info.dayNum);
}

std::string BookieModel::ClosedText() const {
  const auto hour = [](DateTime inJapan) { return ServerTime::GetConvertTimeFromJst(inJapan).ToString("t"); };
  return BookieConfig::BookieBetEndText(hour(info.eventStart.AddDays(info.dayNum)),
                                        hour(info.eventEnd.AddDays(info.dayNum + 1 - info.eventDayNum)));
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
  const auto all = [&]<class Record>(std::vector<Record>& rows) {
    for (const Record& row : Rdb::Instance().GetDataSync<Record>()) rows.push_back(row);
  };
  BookieModel model;
  all(model.calcData);
  all(model.bets);
  all(model.results);
  std::vector<BookieInfoRecord> info;
  all(info);
  if (!info.empty()) model.info = info[0];
  return MakePtr<BookieModel>(std::move(model));
}

}  // namespace Varek::Model::Bookie
