/*
 * Answers the achievement check from the player's stage progress alone. Nothing is stored here, so
 * each call works it out anew.
 */
#include "game/net/achievement/AchievementApi.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Achievement;
using Varek::Data::Achievement::AccomplishRecord;

// Each is earned by winning a stage.
static constexpr struct {
  const char* id;
  int questStageMstId;
} achievements[] = {{"first_lamp", 1}, {"straw_court", 5}, {"before_dawn", 9}};

static const Handler check(AchievementApi::CheckAchievement.url, [](const AchievementReq&, Player& player) {
  AchievementRes answer;
  for (const auto& [id, stage] : achievements) {
    // The first reward stands for the win. Progress is therefore either 0 or complete, with no
    // steps between.
    const bool isWon = ProgressOf(player, stage).HasGotFirstReward();
    answer.accomplishList.push_back(
        {.achievementId = id, .isComplete = isWon, .progress = isWon ? AccomplishRecord::PROGRESS_COMPLETE : 0});
  }
  return answer;
});

}  // namespace Standin
