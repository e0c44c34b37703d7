/*
 * Tells when a shop entry is on sale and whether the player may still buy it, and keeps the
 * purchase counters current. Start and end are converted to the device's clock for most checks,
 * but the last day and the age of the counters are judged by Japan's date. CanBuy depends on
 * IsLastDate, because a daily limit binds only then.
 */
#include "game/model/shop/ItemShopMstModel.h"

#include "game/config/shop/ShopDefine.h"
#include "game/model/mst/TimeWindow.h"
#include "game/net/shop/ItemShopApi.h"

namespace Varek::Model::Shop {

DateTime ItemShopMstModel::ConvertStartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime ItemShopMstModel::ConvertEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }

bool ItemShopMstModel::IsValid() const {
  const auto& entry = **this;
  return !entry.isHidden && !entry.isDeleted && DateUtil::AreBothDatesValid(ConvertStartTime(), ConvertEndTime());
}
bool ItemShopMstModel::IsNew() const {
  // Looks at the start alone, so an entry that has yet to begin counts as new too.
  return DateUtil::IsFutureDate(ConvertStartTime().AddDays(ShopDefine::DayNumberToDetermineIfNew));
}
bool ItemShopMstModel::IsLastDate() const {
  // The limit is Japan's next midnight: on day 10, an end up to 0:00 of day 11 makes it the last
  // day.
  return IsDailyCountLimit() && Mst::ActualEnd((*this)->endTime) <= ServerTime::JstNow().Date().AddDays(1);
}
bool ItemShopMstModel::IsPermanent() const { return DateUtil::IsInfinite(ConvertEndTime()); }

int ItemShopMstModel::GetPurchaseCount(const Counters& counters) const {
  int count = 0;
  // An entry may have several counters, and their counts are added.
  for (const auto& counter : counters)
    if (counter.itemShopMstId == (*this)->itemShopMstId) count += counter.purchaseCount;
  return count;
}
bool ItemShopMstModel::CanBuy(const Counters& counters) const {
  if (!IsPeriodCountLimit() && !IsLastDate()) return true;
  // Reached with a period limit or on the last day of a daily one. With a limit of 3, two
  // purchases allow another and three don't.
  return (*this)->limitNumber > GetPurchaseCount(counters);
}

std::vector<ItemShopMstModel> ItemShopMstModelRepository::GetSale(ItemShopMstModel::SaleType type) {
  auto entries = GetListBy(&Record::saleType, static_cast<int>(type));
  std::erase_if(entries, [none = DateTime::MinValue()](const ItemShopMstModel& entry) {
    // MinValue stands for no time and is looked for in the raw column: without a start the entry
    // has begun, without an end it isn't over.
    const bool hasBegun = entry->startTime == none || DateUtil::IsPastDate(entry.ConvertStartTime());
    const bool isOver = entry->endTime != none && !DateUtil::IsFutureDate(Mst::ActualEnd(entry.ConvertEndTime()));
    return entry->isHidden || entry->isDeleted || !hasBegun || isOver;
  });
  return entries;
}

Counters ItemShopCountDataModelRepository::GetAll() {
  return Rdb::Instance().GetDataSync<ItemShopCountDataRecord>().Copy();
}

std::optional<ItemShopCountDataRecord> ItemShopCountDataModelRepository::GetByItemCountDataId(int id) {
  const auto rows =
      Rdb::Instance().GetDataSync<ItemShopCountDataRecord>(Where(&ItemShopCountDataRecord::itemShopCountDataId) == id);
  return rows.empty() ? std::nullopt : std::optional(rows[0]);
}

RoutineOf<std::optional<Counters>> ItemShopCountDataModelRepository::GetItemShopCountDataModelList(ApiErrors onError) {
  // Lives as long as the process, so rows left by an earlier run are fetched again at the first
  // call.
  static DateTime dayOfCounters;  // Japan's; with each one the daily limits begin anew
  const DateTime today = ServerTime::JstNow().Date();
  if (auto known = GetAll(); !known.empty() && dayOfCounters == today) co_return known;
  if (!co_await Net::Http::Shop::ItemShopApi::GetItemShopCountData({}, onError)) co_return std::nullopt;
  // Set only after success, so a failed fetch is tried again at the next call. The day was read
  // before the wait; if midnight passes meanwhile, the next call fetches anew.
  dayOfCounters = today;
  co_return GetAll();
}

}  // namespace Varek::Model::Shop
