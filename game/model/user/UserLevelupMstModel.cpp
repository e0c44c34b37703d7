/*
 * Finds the row of the level-up table for a level.
 */
#include "game/model/user/UserLevelupMstModel.h"

namespace Varek::Model::User {

UserLevelupMstModel UserLevelupMstModelRepository::GetByLevel(int level) { return GetBy(&Record::level, level); }

}  // namespace Varek::Model::User
