/*
 * Gives access to login bonuses from two sources: master tables for the bonuses and their daily
 * rewards, and the server for the data models. Lookups by id return the first matching row or
 * none, and none must be ruled out before a column or a method such as Rewards is used. The
 * server's list arrives through a coroutine that has to be awaited.
 */
#pragma once
#include "game/data/mst/LoginBonusMstRecords.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"
#include "game/net/my_page/LoginBonusApi.h"

namespace Varek::Model::MyPage {

using LoginBonusDataModel = LoginBonusDataRecord;

class LoginBonusMstModel : public Mst::MstModel<Data::Mst::LoginBonusMstRecord> {
 public:
  using MstModel::MstModel;
  // Joined bonuses share a popup, an independent one has its own; any other isn't shown.
  bool IsJoined() const { return (*this)->displayType == 1; }
  bool IsIndependent() const { return (*this)->displayType == 2; }
};

// One day of a bonus.
class LoginBonusRewardMstModel : public Mst::MstModel<Data::Mst::LoginBonusRewardMstRecord> {
 public:
  struct Reward {
    int objectType, objectId, num;
  };

  using MstModel::MstModel;
  // Those of its four places that aren't empty.
  std::vector<Reward> Rewards() const {
    // The first star gives this model, the second its record, so the model mustn't be none.
    const auto& day = **this;
    std::vector<Reward> rewards{{day.objectType1, day.objectId1, day.num1},
                                {day.objectType2, day.objectId2, day.num2},
                                {day.objectType3, day.objectId3, day.num3},
                                {day.objectType4, day.objectId4, day.num4}};
    // Gaps close up: object types 3, 0, 5, 0 leave two rewards, 3 and 5. An index into the result
    // therefore doesn't tell which column a reward came from.
    std::erase_if(rewards, [](const Reward& reward) { return reward.objectType == 0; });
    return rewards;
  }
};

struct LoginBonusMstModelRepository : Mst::MstRepository<LoginBonusMstModel> {
  static LoginBonusMstModel GetByLoginBonusId(int loginBonusMstId) {
    return GetBy(&Record::loginBonusMstId, loginBonusMstId);
  }
  static void DebugDeleteLoginBonusMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

struct LoginBonusRewardMstModelRepository : Mst::MstRepository<LoginBonusRewardMstModel> {
  static LoginBonusRewardMstModel GetByLoginBonusRewardId(int loginBonusRewardMstId) {
    return GetBy(&Record::loginBonusRewardMstId, loginBonusRewardMstId);
  }
  static void DebugDeleteLoginBonusRewardMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

struct LoginBonusDataModelRepository {
  // Asks the server each time.
  static RoutineOf<Loaded<LoginBonusDataModel>> GetAllLoginBonusDataModel(ApiErrors onError = {}) {
    const auto answer = co_await LoginBonusApi::GetLoginBonusData({}, onError);
    // A failed call gives nullopt and not an empty list, so the caller can tell it from an answer
    // without bonuses.
    if (!answer) co_return std::nullopt;
    co_return answer->loginBonusDataList;
  }
};

}  // namespace Varek::Model::MyPage

namespace Varek {
using Model::MyPage::LoginBonusDataModel;
using Model::MyPage::LoginBonusDataModelRepository;
using Model::MyPage::LoginBonusMstModel;
using Model::MyPage::LoginBonusMstModelRepository;
using Model::MyPage::LoginBonusRewardMstModel;
using Model::MyPage::LoginBonusRewardMstModelRepository;
}  // namespace Varek
