/*
 * Runs the extra missions on the home screen: their button, their panel, the popups for completed
 * ones and the jump to where a mission can be done. SetUp builds extraMissionModel from the loaded
 * home data and has to run before the panel can open. Closing the panel leads to FollowUp, which
 * shows what is still to be told or moves on to the next mission. The jump resolves the mission's
 * transition text to a scene, then handles two scenes itself and leaves the others to LinkOf.
 */
#include "game/controller/my_page/HomeExtraMissions.h"

#include "engine/data/Text.h"
#include "game/controller/common/screen/ScreenLinks.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/mission/MissionTypes.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/event_handler/quest_out_battle/QuestEventTopInitialData.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"

namespace Varek::Controller::MyPage {

using Data::Mst::ExtraMissionMstRecord;
using Model::Mission::ConditionsType;
using Model::Mission::MissionTriggerType;

namespace {

constexpr int lockedQuestArea = 278;

// The text may hold a scene's name or its number. A number is turned into its name and back, so
// that only one which belongs to a named scene gives a result.
std::optional<SceneType> SceneOf(const std::string& nameOrNumber) {
  const auto number = ParseInt(nameOrNumber);
  if (!number) return ValueOf<SceneType>(nameOrNumber);
  return ValueOf<SceneType>(NameOf(static_cast<SceneType>(*number)));
}

bool Counts(const ExtraMissionMstRecord& mission, MissionTriggerType trigger, ConditionsType condition) {
  return MissionTriggerType(mission.triggerType) == trigger && ConditionsType(mission.conditionsType) == condition;
}

std::optional<ScreenLink> LinkOf(const ExtraMissionMstRecord& mission, SceneType scene) {
  using Page = CardBaseSelectionInitialData::PageType;
  const int objectId = mission.conditionsObjectId;
  switch (scene) {
    case SceneType::CardBaseSelection: {
      // Trigger and condition must both speak of weapon evolution; every other mission opens the
      // merge page.
      const bool evolves = Counts(mission, MissionTriggerType::weaponEvolutionCount, ConditionsType::WeaponEvolution);
      return ScreenLink{scene, CardBaseSelectionInitialData{evolves ? Page::Evolution : Page::Merge}};
    }
    case SceneType::GachaAnimation: {
      using Gachas = Model::Mst::MstRepository<Model::Gacha::GachaMstModel>;
      // The mission names a single gacha, but the link wants its series. If the gacha has no
      // record, the blank record's series id is used.
      return ScreenLink::GachaSeries(
          Gachas::GetBy(&Data::Mst::GachaMstRecord::gachaMstId, objectId).OrBlank().gachaSeriesMstId);
    }
    case SceneType::QuestEventTop:
      // The only mission that opens this screen is one for finishing quests in the area
      // lockedQuestArea. The rest get no link, and their button does nothing.
      if (!Counts(mission, MissionTriggerType::questEnd, ConditionsType::SpecificArea) || objectId != lockedQuestArea)
        return {};
      return ScreenLink{scene, QuestEventTopInitialData{QuestEventTopInitialData::TabType::LockQuest}};
    case SceneType::QuestStageMenu: return ScreenLink::EventStages(objectId);
    default: return ScreenLink{scene};
  }
}

void OpenStory() {
  using Selection = Model::QuestOutBattle::QuestUserStoredDataModelRepository;
  // Group and level are stored before the transition, as the call that opens the area menu is
  // given neither.
  Selection::SetQuestMapGroupType(Model::QuestOutBattle::QuestMapGroupType::Impulse);
  Selection::SetQuestLevelType(Data::Mst::QuestLevelType::Normal);
  QuestOutBattleControllerExtension::TransitionToQuestAreaMenuScene();
}

}  // namespace

Routine HomeExtraMissions::SetUp() {
  MyPageController& home = Home();
  MyPageDataModel& information = *home.myPageDataModel;
  const auto& missions =
      extraMissionModel.emplace(information.ExtraMissionEventId(), information.ProgressingExtraMissionMstId(),
                                information.AchievedExtraMissionMstIdList());
  // Has to come after the model was built from this list. Emptying it marks the missions as told;
  // otherwise HomeLoad::KeepGreetings would put them aside and they would be shown again on the
  // next visit.
  if (information.extraMissionInfo) information.extraMissionInfo->achievedExtraMissionMstIdList.clear();
  home.Parts().extraMissionOpenButton->Initialize(missions.GetRestExtraMissionCount(),
                                                  home.myPageTutorialType == MyPageTutorialType::None);
  home.extraMissionContentParts->SetCompleteData(missions.GetAchievedExtraMissionList(),
                                                 missions.GetValidExtraMissionCount());
  home.extraMissionContentParts->ShowCompletePopupSequence();
  co_return;
}

void HomeExtraMissions::OnExtraMissionOpenButtonClicked() {
  // The button does nothing until SetUp has built the model.
  if (!extraMissionModel) return;
  Home().extraMissionContentParts->Initialize(extraMissionModel->GetProcessingExtraMissionMstModel(),
                                              extraMissionModel->GetValidExtraMissionCount(), false);
  Home().extraMissionContentParts->Show();
}

void HomeExtraMissions::OnExtraMissionCloseButtonClicked() {
  Home().extraMissionContentParts->Hide({this, &HomeExtraMissions::FollowUp});
}

void HomeExtraMissions::FollowUp() {
  auto& panel = *Home().extraMissionContentParts;
  // The order matters: completed missions still waiting to be shown come first, then the message
  // that all are done. Only when neither is due, and the panel isn't complete, does the model take
  // up the next mission.
  if (panel.HasCompleteData()) return panel.ShowCompletePopupSequence();
  if (panel.IsAllCompleteData()) return panel.ShowMissionAllCompletedPopup();
  if (!panel.IsComplete()) extraMissionModel->SetProgressingExtraMissionMstModel();
}

void HomeExtraMissions::OnExtraMissionTransitionButtonClicked(const Model::Mst::ExtraMissionMstModel& extraMissionMst) {
  const auto scene = SceneOf(extraMissionMst->transition);
  if (!scene) return;
  // These two scenes need more than a link, so they must be caught before LinkOf, whose default
  // would open them as plain screens.
  if (scene == SceneType::GvgBattleControllerVer2) return Home().OnHeaderGvgButtonClicked();
  if (scene == SceneType::QuestAreaMenu) return OpenStory();
  if (const auto link = LinkOf(*extraMissionMst, *scene)) link->Open(BaseController::TransitionTime);
}

}  // namespace Varek::Controller::MyPage
