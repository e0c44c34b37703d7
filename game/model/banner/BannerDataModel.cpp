/*
 * Selects banners by time, type and age of the player's account. The list methods build on each
 * other: GetBannerDataModelList keeps the active rows, the type filters narrow that list, and the
 * beginner filter narrows the typed one. Row times are converted to the device's clock before they
 * are compared, except in GetGvgLoginBonusBanner, which compares the raw columns with Japan's
 * present time.
 */
#include "game/model/banner/BannerDataModel.h"

#include <algorithm>

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Banner {

using Banners = BannerDataModelRepository::Banners;

template <class Condition>
static Banners Keep(Banners banners, Condition condition) {
  std::erase_if(banners, std::not_fn(condition));
  return banners;
}

DateTime BannerDataModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime BannerDataModel::EndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }
DateTime BannerDataModel::BadgeEndTime() const { return Mst::EndOnDevicesClock((*this)->badgeEndTime); }
bool BannerDataModel::AreBothDatesValid() const { return DateUtil::AreBothDatesValid(StartTime(), EndTime()); }

bool BannerDataModel::IsActiveAt(DateTime now) const {
  const auto& row = **this;
  // Unset is tested on the raw column, because a converted default time may no longer equal
  // DateTime(). The start is exclusive: at that very moment the banner is not active yet.
  return !row.isDeleted && (row.startTime == DateTime() || StartTime() < now) &&
         (row.endTime == DateTime() || now < Mst::ActualEnd(EndTime()));
}

bool BannerDataModel::IsGachaBanner(BannerType type) {
  using enum BannerType;
  return type == Gacha || type == BeginnerGacha || type == RecycleGacha || type == LoopGacha ||
         type == DrellShootingGacha;
}

Banners BannerDataModelRepository::GetBannerDataModelList(DateTime nowTime) {
  return Keep(GetAll(), [&](const auto& banner) { return banner.IsActiveAt(nowTime); });
}

Banners BannerDataModelRepository::GetGachaBannerDataModelList(DateTime nowTime) {
  return Keep(GetBannerDataModelList(nowTime),
              [](const auto& banner) { return BannerDataModel::IsGachaBanner(banner.Type()); });
}

Banners BannerDataModelRepository::GetBannerDataModelListByType(BannerType type, DateTime now, bool isWithOutBeginner) {
  return Keep(GetBannerDataModelList(now),
              [&](const auto& banner) { return banner.Type() == type && !(isWithOutBeginner && banner->isBeginner); });
}

Banners BannerDataModelRepository::GetBannerDataModelListForBeginnerByType(BannerType type, DateTime now,
                                                                           DateTime userCreatedTime) {
  // The false matters: with true, the typed list would already have lost the beginner banners
  // wanted here. With beginnerDays 7, an account made on a Monday at 10:00 sees the banner up to
  // and including 10:00 a week later.
  return Keep(GetBannerDataModelListByType(type, now, false), [&](const auto& banner) {
    return banner->isBeginner && now <= userCreatedTime.AddDays(banner->beginnerDays);
  });
}

Banners BannerDataModelRepository::GetByBannerMstIds(const std::vector<int>& bannerMstIds) {
  // Walks the table, not the ids, so a repeated id adds no second banner and an unknown one is
  // passed over.
  return GetWhere([&](const Record& row) { return std::ranges::count(bannerMstIds, row.bannerMstId) > 0; });
}

Banners BannerDataModelRepository::GetGvgLoginBonusBanner() {
  return GetWhere([now = ServerTime::JstNow()](const Record& row) {
    return row.type == static_cast<int>(BannerType::GvgLoginBonus) && row.startTime <= now &&
           now < Mst::ActualEnd(row.endTime);
  });
}

}  // namespace Varek::Model::Banner
