/*
 * Holds the stage and mission lookups that return lists.
 */
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

#include <algorithm>

namespace Varek::Model::QuestOutBattle {

std::vector<QuestStageMstModel> QuestStageMstModelRepository::GetByQuestAreaMstId(int id) {
  auto stages = GetListBy(&Record::questAreaMstId, id);
  // Sorts by id, so that callers don't depend on the order of the table.
  std::ranges::stable_sort(stages, {}, [](const auto& stage) { return stage->questStageMstId; });
  return stages;
}

std::vector<QuestMissionMstModel> QuestMissionMstModelRepository::GetListByQuestMissionMstId(
    const std::vector<int>& ids) {
  // The table is filtered, so an id given twice yields its mission once, and an unknown id yields
  // nothing.
  return GetWhere([&](const Record& mission) { return std::ranges::count(ids, mission.questMissionMstId) > 0; });
}

}  // namespace Varek::Model::QuestOutBattle
