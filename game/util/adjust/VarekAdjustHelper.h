#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Model::Gacha {
class GachaMstModel;
}

namespace Varek::Util {

// Screens say here what has happened; whether it is a milestone for the attribution service is not their concern.
struct VarekAdjustHelper {
  // On how many days the player has done it, in a row or not.
  struct LoginValue : StoredValueBase {
    int loginTimes{};
    DateTime lastLoginTime;

    RECORD(VarekAdjustHelper::LoginValue, loginTimes, lastLoginTime)
  };
  struct JoinGvgValue : StoredValueBase {
    int joinTimes{};
    DateTime lastJoinTime;

    RECORD(VarekAdjustHelper::JoinGvgValue, joinTimes, lastJoinTime)
  };

  static void OnLogin();
  static void OnJoinGvg();  // the player's own battle begins
  static void OnQuestFirstClear(int stageMstId);
  static void OnMissionGet(const std::vector<int>& missionMstIdList);  // their rewards were received
  static void OnExecGacha(const Model::Gacha::GachaMstModel& mst);
  static void OnSSWeaponGet(int num) {}
};

}  // namespace Varek::Util

namespace Varek {
using Util::VarekAdjustHelper;
}  // namespace Varek
