#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Manager::Achievement {

// The game's server knows what the player has achieved; the platform's game service is told of it each time.
struct AchievementManager {
  // onFinish runs once the answer is there. The service may take longer.
  static void CheckAchievementProgress(std::function<void()> onFinish, ApiErrors onError);
};

}  // namespace Varek::Manager::Achievement

namespace Varek {
using Manager::Achievement::AchievementManager;
}
