/*
 * Asks the server which achievements a user has accomplished, given the user and the screen; as a
 * StoringCall, CheckAchievement has the answer's records in the local tables before its callback
 * runs.
 */
#pragma once
#include "game/data/achievement/AccomplishRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Achievement {

struct AchievementReq {
  int targetUserId{};
  std::string sceneName;  // of the screen that asks
  RECORD(AchievementReq, targetUserId, sceneName)
};
struct AchievementRes {
  std::vector<Data::Achievement::AccomplishRecord> accomplishList;
  RECORD(AchievementRes, accomplishList)
};

struct AchievementApi {
  static constexpr StoringCall<AchievementRes, AchievementReq> CheckAchievement{"/api/achievement/check_achievement"};
};

}  // namespace Varek::Net::Http::Achievement

namespace Varek {
using Net::Http::Achievement::AchievementApi;
}
