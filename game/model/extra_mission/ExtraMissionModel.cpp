/*
 * Holds the missions of one event and tells which are achieved, how many are open and how many are
 * left. The constructor loads and sorts them; the lookups by id go through Find. The mission that
 * is being shown and the order of its cursor are static, so all instances share them.
 */
#include "game/model/extra_mission/ExtraMissionModel.h"

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::ExtraMission {

ExtraMissionModel::ExtraMissionModel(int extraMissionEventId, int progressingExtraMissionMstId,
                                     std::vector<int> achievedIds)
    : missions(Mst::ExtraMissionMstModelRepository::GetByExtraMissionEventId(extraMissionEventId)),
      progressingExtraMissionMstId(progressingExtraMissionMstId),
      achievedExtraMissionMstIdList(std::move(achievedIds)) {
  // GetRestExtraMissionCount counts by position, so it depends on this order. Equal priorities
  // stay as they were loaded.
  std::ranges::stable_sort(missions, {}, [](const auto& mission) { return mission->extraMissionEventPriority; });
}

ExtraMissionMstModel ExtraMissionModel::Find(int extraMissionMstId) const {
  for (const auto& mission : missions)
    if (mission->extraMissionMstId == extraMissionMstId) return mission;
  // An empty model stands for an unknown id; callers test for it.
  return {};
}

std::vector<ExtraMissionMstModel> ExtraMissionModel::GetAchievedExtraMissionList() const {
  std::vector<ExtraMissionMstModel> achieved;
  // Keeps the order of the ids and leaves out those that are not in this event.
  for (const int id : achievedExtraMissionMstIdList)
    if (const auto mission = Find(id)) achieved.push_back(mission);
  return achieved;
}

int ExtraMissionModel::GetValidExtraMissionCount() const {
  return static_cast<int>(std::ranges::count_if(
      missions, [](const auto& mission) { return Mst::IsOpenNow(mission->startTime, mission->endTime); }));
}

int ExtraMissionModel::GetRestExtraMissionCount() const {
  const auto present = std::ranges::find(missions, GetProcessingExtraMissionMstModel());
  // The present one is included: with ten missions, all open, and the present one at index 3, 10 -
  // 3 = 7 are left.
  return present == missions.end() ? 0 : GetValidExtraMissionCount() - static_cast<int>(present - missions.begin());
}

void ExtraMissionModel::ResetExtraMissionTriggerType() {
  progressingExtraMissionMstModel = {};
  currentOrder = 0;
}

}  // namespace Varek::Model::ExtraMission
