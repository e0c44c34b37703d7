#pragma once
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::User {

using UserTitleMstModel = Mst::MstModel<Data::Mst::UserTitleMstRecord>;

struct UserTitleMstModelRepository : Mst::MstRepository<UserTitleMstModel> {
  // A title that the masters don't have is one without a name.
  static UserTitleMstModel GetByUserTitleMstId(int userTitleMstId);
};

// A title that the player owns.
struct UserTitleModel {
  Data::User::UserTitleDataRecord data;
  UserTitleMstModel master;
  bool IsSet = false;  // it is shown with the name
};

// The titles to choose from.
class UserTitleSelectModel {
 public:
  static constexpr int ResetUserTitleMstId = 0;  // is no title

  UserTitleSelectModel(int currentUserTitleMstId, const std::vector<Data::User::UserTitleDataRecord>& titles);
  void SetCurrent(int userTitleMstId);

  const std::vector<UserTitleModel>& UserTitleModelList() const { return titles; }
  bool ExistsUserTitleModelList() const { return !titles.empty(); }
  const UserTitleModel* GetUserTitleModelByUserTitleMstId(int userTitleMstId) const;  // null when it isn't owned

 private:
  std::vector<UserTitleModel> titles;
};

}  // namespace Varek::Model::User
