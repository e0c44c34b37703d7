#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Bbs {

// Whether a screen has brought the player an achievement of the device's store.
struct AchievementReq {
  int targetUserId{};
  std::string sceneName;  // the screen's

  RECORD(AchievementReq, targetUserId, sceneName)
};

struct AccomplishRecord {
  std::string achievementId;
  bool isComplete{};
  double progress{};

  RECORD(AccomplishRecord, achievementId, isComplete, progress)
};

struct AchievementRes {
  std::vector<AccomplishRecord> accomplishList;
  RECORD(AchievementRes, accomplishList)
};

}  // namespace Varek::Net::Http::Bbs
