#pragma once
#include "game/config/ObjectType.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::NightmareSearch {

using Data::Mst::AvailableStatus;
using Data::Mst::TermsType;

// An area that nightmares are sent to search. Its times are on this device's clock.
class NightmareSearchMstModel : public Mst::MstModel<Data::Mst::NightmareSearchMstRecord> {
 public:
  using MstModel::MstModel;
  DateTime StartTime() const;
  DateTime EndTime() const;
  AvailableStatus IsAvailable() const { return static_cast<AvailableStatus>((*this)->isAvailable); }
  bool IsOutOfRealTime() const;  // both ends count as in time
};
struct NightmareSearchMstModelRepository : Mst::MstRepository<NightmareSearchMstModel> {
  static NightmareSearchMstModel GetByNightmareSearchMstId(int id);
};

// What a card must be to join the search of an area.
class NightmareSearchTermsMstModel : public Mst::MstModel<Data::Mst::NightmareSearchTermsMstRecord> {
 public:
  using MstModel::MstModel;
  Data::Mst::TermsType TermsType() const { return static_cast<Data::Mst::TermsType>((*this)->termsType); }
};
struct NightmareSearchTermsMstModelRepository : Mst::MstRepository<NightmareSearchTermsMstModel> {
  static std::vector<NightmareSearchTermsMstModel> GetByNightmareSearchMstId(int id);
};

// A reward that an area is shown with.
class NightmareSearchRewardPickupMstModel : public Mst::MstModel<Data::Mst::NightmareSearchRewardPickupMstRecord> {
 public:
  using MstModel::MstModel;
  Varek::ObjectType ObjectType() const { return static_cast<Varek::ObjectType>((*this)->objectType); }
};
using NightmareSearchRewardPickupMstModelRepository = Mst::MstRepository<NightmareSearchRewardPickupMstModel>;

}  // namespace Varek::Model::NightmareSearch
