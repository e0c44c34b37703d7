#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

#include <algorithm>
#include <set>

#include "framework/http/util/ServerTime.h"
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"

namespace Varek::Model::QuestOutBattle {

std::vector<QuestStageMstModel> QuestStageMstModelRepository::GetByQuestAreaMstId(int id) {
  auto stages = GetListBy(&Record::questAreaMstId, id);
  std::ranges::stable_sort(stages, {}, [](const auto& stage) { return stage->questStageMstId; });
  return stages;
}

std::vector<QuestMissionMstModel> QuestMissionMstModelRepository::GetListByQuestMissionMstId(
    const std::vector<int>& ids) {
  return GetWhere([&](const Record& mission) { return std::ranges::count(ids, mission.questMissionMstId) > 0; });
}

std::vector<int> QuestCardBonusRewardDropRateMstModelRepository::GetSpecialEffectCardUniqueIds() {
  const DateTime now = ServerTime::JstNow();
  std::set<int> areas, cards;
  for (const auto& schedule : QuestScheduleMstModelRepository::GetAll())
    if (schedule->startDate.Date() + schedule->startTime.TimeOfDay() <= now &&
        now < schedule->endDate.Date() + schedule->endTime.TimeOfDay())
      areas.insert(schedule->questAreaMstId);
  for (const auto& bonus : GetAll())
    if (areas.contains(bonus->questAreaMstId) && bonus->startTime <= now) cards.insert(bonus->cardUniqueId);
  return {cards.begin(), cards.end()};
}

}  // namespace Varek::Model::QuestOutBattle
