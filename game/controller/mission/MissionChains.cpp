/*
 * Works out which mission of each chain the player is at, and which of these to offer. Missions
 * with the same missionUniqueId form a chain; PresentSteps picks one per chain from the masters
 * and the player's progress, and OffersOf filters them. The order of calls matters: SetProgress
 * empties stagesByArea, so the stages of the areas that QuestAreas names have to be filled in
 * after it and before OffersOf, or missions that need a cleared quest are held back.
 */
#include "game/controller/mission/MissionChains.h"

#include <algorithm>

#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/util/DebugDialog.h"

namespace Varek::Controller::Mission {

using Model::Mission::OptionType;
using Model::QuestOutBattle::QuestStageMstModelRepository;

MissionChains::MissionChains(std::vector<MissionMstModel> missionMstModelList)
    : masters(std::move(missionMstModelList)) {}

void MissionChains::SetProgress(std::vector<MissionDataModel> missionDataModelList) {
  // Offers handed out earlier point into the old rows, so they must not be used after this.
  progress = std::move(missionDataModelList);
  progressByChain.clear();
  // If two rows share a chain, emplace keeps the first.
  for (size_t i = 0; i < progress.size(); i++) progressByChain.emplace(progress[i].missionUniqueId, i);
  stagesByArea.clear();
}

// What has begun or ended meanwhile counts, so the masters' times are read each time.
std::vector<MissionChains::Offer> MissionChains::PresentSteps() const {
  std::vector<Offer> steps;
  std::unordered_map<int, size_t> places;
  for (const auto& mission : masters) {
    if (!mission.IsValid()) continue;
    // The size before the push is the index the new step will get. For a known chain emplace
    // changes nothing and gives the index stored earlier.
    const auto [place, isNew] = places.emplace(mission->missionUniqueId, steps.size());
    if (isNew) {
      const auto row = progressByChain.find(mission->missionUniqueId);
      steps.push_back({{}, row != progressByChain.end() ? &progress[row->second] : nullptr});
    }
    Offer& step = steps[place->second];
    // With progress, the step it names counts; without, the one with the lowest id, in whatever
    // order the masters come. Of 12, 11 and 13 that is 11, or 12 if the progress says 12.
    const bool isPresent = step.data ? step.data->missionMstId == mission->missionMstId
                                     : !step.mission || mission->missionMstId < step.mission->missionMstId;
    if (isPresent) step.mission = mission;
  }
  // No mission is left when the progress names a step that isn't among the valid masters. The
  // whole chain goes then; it doesn't fall back to another step.
  std::erase_if(steps, [](const Offer& step) { return !step.mission || (step.data && !step.data->IsValid()); });
  return steps;
}

std::vector<int> MissionChains::QuestAreas() const {
  std::vector<int> areas;
  for (const auto& [mission, data] : PresentSteps()) {
    if (!mission.Has(OptionType::questClear)) continue;
    const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(mission->optionObjectId);
    if (stage && !std::ranges::count(areas, stage->questAreaMstId)) areas.push_back(stage->questAreaMstId);
  }
  return areas;
}

std::vector<MissionChains::Offer> MissionChains::OffersOf(int missionType) const {
  auto offers = PresentSteps();
  std::erase_if(offers, [=, this](const Offer& offer) {
    // Type 0 asks for missions of every type.
    return (missionType != 0 && offer.mission->missionType != missionType) || !IsOffered(offer);
  });
  return offers;
}

// Of twins that depend on the player's rank, the data name the one that counts.
bool MissionChains::IsOffered(const Offer& offer) const {
  const auto& [mission, data] = offer;
  // The first option that fits decides alone: a mission with growthSupportPack is not tested for
  // job or stage. Without progress it isn't offered.
  if (mission.Has(OptionType::growthSupportPack)) return data && !data->isExpired();
  if (mission.Has(OptionType::hasTargetJob)) return jobs.contains(mission->optionObjectId);
  return !mission.Has(OptionType::questClear) || IsStageCleared(mission);
}

bool MissionChains::IsStageCleared(const MissionMstModel& mission) const {
  const int stageId = mission->optionObjectId;
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(stageId);
  if (!stage) {
    Util::DebugDialog::Error(
        "missionMstId[{0}]:クエストクリアミッションのmissionObjectId[{1}]の値が不正。このミッションが発生する"
        "questStageMstIdを設定してください。",
        mission->missionMstId, stageId);
    return false;
  }
  // An area without an entry means its stages were not filled in, which is logged as an error. An
  // area that is there but lacks the stage only gets a warning below. Either way the mission
  // counts as not cleared and stays hidden.
  const auto stages = stagesByArea.find(stage->questAreaMstId);
  if (stages == stagesByArea.end()) {
    Util::DebugDialog::Error(
        "missionMstId[{0}]:クエストクリアミッションの指定されたクエストのquestAreaMstId[{1}]の値が不正",
        mission->missionMstId, stage->questAreaMstId);
    return false;
  }
  const auto own = std::ranges::find(stages->second, stageId, [](const auto& each) { return each.questStageMstId; });
  if (own == stages->second.end()) Log::Warning("クエストクリアミッション：QuestVarekStageDataModel is null");
  // What counts as cleared is that the first reward was received.
  return own != stages->second.end() && own->hasGotFirstReward;
}

}  // namespace Varek::Controller::Mission
