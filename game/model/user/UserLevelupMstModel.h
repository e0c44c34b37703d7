/*
 * Names the model for a row of the level-up table and adds a lookup by level to its repository.
 */
#pragma once
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::User {

using UserLevelupMstModel = Mst::MstModel<Data::Mst::UserLevelupMstRecord>;

struct UserLevelupMstModelRepository : Mst::MstRepository<UserLevelupMstModel> {
  static UserLevelupMstModel GetByLevel(int level);
};

}  // namespace Varek::Model::User
