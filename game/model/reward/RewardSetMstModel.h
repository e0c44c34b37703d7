#pragma once
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Reward {

// One of the rewards that are granted together as one object.
using RewardSetMstModel = Mst::MstModel<Data::Mst::RewardSetMstRecord>;

struct RewardSetMstModelRepository : Mst::MstRepository<RewardSetMstModel> {
  // The first of them names the set's picture.
  static auto GetBySetMstId(int setMstId) { return GetListBy(&Record::setMstId, setMstId); }
};

}  // namespace Varek::Model::Reward

namespace Varek {
using Model::Reward::RewardSetMstModel;
using Model::Reward::RewardSetMstModelRepository;
}  // namespace Varek
