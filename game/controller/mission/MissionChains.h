#pragma once
#include <map>
#include <set>
#include <unordered_map>

#include "game/model/mission/MissionDataModel.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"

namespace Varek::Controller::Mission {

using Model::Mission::MissionDataModel;
using Model::Mission::MissionMstModel;

// Which missions the player sees. Missions of one missionUniqueId are a chain, of which the player's data say which
// step is the present one; a chain that hasn't been begun is at its first.
//
//   MissionChains chains(MissionMstModelRepository::GetMissionMstModelList());
//   chains.SetProgress(missions);
//   for (const int area : chains.QuestAreas()) chains.SetStages(area, …);
//   for (const auto& [mission, data] : chains.OffersOf(0)) …
class MissionChains {
 public:
  using Stages = std::vector<Model::QuestOutBattle::QuestVarekStageDataModel>;
  struct Offer {
    MissionMstModel mission;
    const MissionDataModel* data;  // none of a chain that hasn't been begun
  };

  MissionChains() = default;
  explicit MissionChains(std::vector<MissionMstModel> missionMstModelList);

  void SetProgress(std::vector<MissionDataModel> missionDataModelList);
  // Some missions only exist once a stage has been won. These are the areas to ask for; one that isn't told hides the
  // missions of its stages.
  std::vector<int> QuestAreas() const;
  void SetStages(int questAreaMstId, Stages stages) { stagesByArea[questAreaMstId] = std::move(stages); }
  // The masters' ids of the jobs that the player has.
  void SetJobs(std::set<int> characterMstIds) { jobs = std::move(characterMstIds); }

  // Of one type, or of all with 0, in the order of the masters.
  std::vector<Offer> OffersOf(int missionType) const;

 private:
  std::vector<Offer> PresentSteps() const;
  bool IsOffered(const Offer& offer) const;
  bool IsStageCleared(const MissionMstModel& mission) const;

  std::vector<MissionMstModel> masters;
  std::vector<MissionDataModel> progress;
  std::unordered_map<int, size_t> progressByChain;
  std::map<int, Stages> stagesByArea;
  std::set<int> jobs;
};

}  // namespace Varek::Controller::Mission
