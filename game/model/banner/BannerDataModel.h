#pragma once
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Banner {

using Data::Mst::BannerOptionType;
using Data::Mst::BannerType;

// A picture that advertises something, and leads there. Times are the device's; those of the row are Japan's.
class BannerDataModel : public Mst::MstModel<Data::Mst::BannerMstRecord> {
 public:
  using MstModel::MstModel;

  BannerType Type() const { return static_cast<BannerType>((*this)->type); }
  BannerOptionType OptionType() const { return static_cast<BannerOptionType>((*this)->optionType); }
  DateTime StartTime() const;
  DateTime EndTime() const;
  DateTime BadgeEndTime() const;
  bool AreBothDatesValid() const;
  // Not deleted, and between its times, of which either may be unset.
  bool IsActiveAt(DateTime now) const;

  static bool IsGachaBanner(BannerType type);
};

// All lists are in the table's order, and all times the device's.
struct BannerDataModelRepository : Mst::MstRepository<BannerDataModel> {
  using Banners = std::vector<BannerDataModel>;

  // Of the active ones.
  static Banners GetBannerDataModelList(DateTime nowTime);
  static Banners GetGachaBannerDataModelList(DateTime nowTime);
  static Banners GetBannerDataModelListByType(BannerType type, DateTime now, bool isWithOutBeginner);
  static Banners GetBannerDataModelListForBeginnerByType(BannerType type, DateTime now, DateTime userCreatedTime);

  // Also of those that are over or deleted.
  static BannerDataModel GetByBannerMstId(int bannerMstId) { return GetBy(&Record::bannerMstId, bannerMstId); }
  static Banners GetByBannerMstIds(const std::vector<int>& bannerMstIds);

  static Banners GetGvgLoginBonusBanner();  // by their times alone
  static void DebugDeleteBannerMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::Banner

namespace Varek {
using Model::Banner::BannerDataModel;
using Model::Banner::BannerDataModelRepository;
using Model::Banner::BannerOptionType;
using Model::Banner::BannerType;
}  // namespace Varek
