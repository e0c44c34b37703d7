/*
 * Joins each title that the player owns to its master and flags the one in use. The constructor
 * fills the list before it calls SetCurrent, which can only flag entries that are already there.
 */
#include "game/model/user/UserTitleModel.h"

#include <algorithm>

namespace Varek::Model::User {

UserTitleMstModel UserTitleMstModelRepository::GetByUserTitleMstId(int userTitleMstId) {
  const auto title = GetBy(&Record::userTitleMstId, userTitleMstId);
  return title ? title : UserTitleMstModel(std::make_shared<const Record>());
}

UserTitleSelectModel::UserTitleSelectModel(int currentUserTitleMstId,
                                           const std::vector<Data::User::UserTitleDataRecord>& titles) {
  for (const auto& title : titles)
    this->titles.push_back({title, UserTitleMstModelRepository::GetByUserTitleMstId(title.userTitleMstId)});
  SetCurrent(currentUserTitleMstId);
}

void UserTitleSelectModel::SetCurrent(int userTitleMstId) {
  // Each flag is rewritten, so the former choice is cleared: with titles 3 and 7, passing 7 sets
  // the second and unsets the first, and passing 0 unsets both.
  for (UserTitleModel& title : titles) title.IsSet = title.data.userTitleMstId == userTitleMstId;
}

const UserTitleModel* UserTitleSelectModel::GetUserTitleModelByUserTitleMstId(int userTitleMstId) const {
  const auto found = std::ranges::find_if(
      titles, [&](const UserTitleModel& title) { return title.master->userTitleMstId == userTitleMstId; });
  // Points into the vector, so it must not outlive this object.
  return found == titles.end() ? nullptr : &*found;
}

}  // namespace Varek::Model::User
