// The moves of QuestOutBattleControllerExtension between the quest screens.
#include "engine/ui/Canvas.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventSelectInitialData.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::ControllerExtension::QuestOutBattle {

using Extension = QuestOutBattleControllerExtension;
using Selection = QuestUserStoredDataModelRepository;

namespace {

SceneType SceneOf(std::string_view name) { return ValueOf<SceneType>(name).value_or(SceneType::None); }
SceneType CurrentScene() { return SceneOf(BaseController::Instance()->SceneName()); }

Ref<Canvas> BackgroundCanvas() {
  const auto background = BackCanvas::Instance();
  return background ? background->GetComponent<Canvas>() : nullptr;
}

// Switches the background on again when its screen goes.
class BackgroundRestorer : public Component {
 public:
  Ref<Canvas> canvas;

 protected:
  void OnDestroy() override {
    if (canvas) canvas->SetEnabled(true);
  }
};

}  // namespace

void Extension::Move(SceneType target, const BaseInitialData& data) {
  const auto screen = BaseController::Instance();
  if (!data) return screen->OnTransitionSceneStart(target);
  screen->OnTransitionSceneStart(std::string(NameOf(target)), data);
}

void Extension::TransitionToQuestMenuScene() { Move(SceneType::QuestMenu); }
void Extension::TransitionToQuestLibraryMenuScene() { Move(SceneType::QuestLibraryMenu); }
void Extension::TransitionToQuestFriendSelectScene() { Move(SceneType::QuestFriendSelect); }
void Extension::TransitionToQuestSetUnitInfoScene() { Move(SceneType::QuestSetUnitInfo); }
void Extension::TransitionToItemShopTopScene() { Move(SceneType::ItemShopTop); }
void Extension::TransitionToMypageFromResultScene() { Move(SceneType::Mypage); }
void Extension::TransitionToQuestUnitTopScene() { Move(SceneType::QuestUnitTop); }
void Extension::TransitionToRaidTopScene() { Move(SceneType::RaidTop); }
void Extension::TransitionToQuestEventMap2D() { Move(SceneType::QuestEventMap2D); }
void Extension::TransitionToQuestEventTopScene() { Move(SceneType::QuestEventTop); }

void Extension::TransitionToQuestLibraryMenuSceneWithReleseEffect(int questMapMstId) {
  const int group = VarekQuestMapMstModelRepository::GetByQuestMapMstId(questMapMstId).OrBlank().mapGroup;
  QuestOutBattleEffectModelRepository::DoneNewMapEffect();
  Selection::UpdateNextQuestMapGroupType();
  Selection::SetQuestLevelType(QuestLevelType::Normal);
  Move(SceneType::QuestLibraryMenu, QuestLibraryMenuInitialData{QuestMapGroupType(group + 1)});
}

void Extension::TransitionToQuestAreaMenuScene() {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu);
}

void Extension::TransitionToQuestAreaMenuSceneWithOpenNoticePopup() {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu, QuestAreaMenuInitialData{.doOpenNoticePopup = true});
}

void Extension::TransitionToQuestAreaMenuSceneWithStageFirstClearEffect() {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu, QuestAreaMenuInitialData{.doStageFirstClearEffect = true});
}

void Extension::TransitionToQuestStageMenuSceneFromArea(int questAreaMstId) {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Selection::SetQuestAreaMstId(questAreaMstId);
  Move(SceneType::QuestStageMenu, QuestStageMenuInitialData{.questAreaMstId = questAreaMstId});
}

void Extension::TransitionToQuestStageMenuSceneFromEvent(int questAreaMstId,
                                                         std::optional<EventTemporaryStoredData> eventData) {
  Selection::SetQuestMapType(QuestMapType::Event);
  Selection::SetQuestAreaMstId(questAreaMstId);
  ExecuteTransitionToQuestStageMenuScene(questAreaMstId, true, std::move(eventData));
}

void Extension::TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId) {
  TransitionToQuestStageMenuSceneFromEvent(questAreaMstId);
}

void Extension::TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId, int lastTime) {
  Move(SceneType::QuestStageMenu,
       QuestStageMenuInitialData{.questAreaMstId = questAreaMstId, .isEventQuest = true, .lastTime = lastTime});
}

void Extension::TransitionToQuestStageMenuSceneFromResult(bool isEventQuest) {
  ExecuteTransitionToQuestStageMenuScene(Selection::Get().questAreaMstId, isEventQuest);
}

void Extension::TransitionToGveQuestStageMenuSceneFromResult(bool isEventQuest) {
  Move(SceneType::GveQuestStageMenu, GveQuestStageMenuInitialData{Selection::Get().questAreaMstId, isEventQuest});
}

void Extension::TransitionToQuestStageMenuScene(int questAreaMstId, bool questAreaIsEventArea) {
  const auto canvas = BackgroundCanvas();
  if (canvas) canvas->SetEnabled(false);
  const QuestStageMenuInitialData data{.questAreaMstId = questAreaMstId,
                                       .isEventQuest = questAreaIsEventArea,
                                       .isReturnFromAreaIntroductionScenario = true};
  BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(SceneType::QuestStageMenu)), data, [canvas] {
    BaseController::Instance()->GetObject().NeedComponent<BackgroundRestorer>()->canvas = canvas;
  });
}

void Extension::ExecuteTransitionToQuestStageMenuScene(int questAreaMstId, bool isEventQuest,
                                                       std::optional<EventTemporaryStoredData> eventData) {
  switch (GetMapCategory(questAreaMstId)) {
    case QuestMapCategory::MapScroll:
      return Move(SceneType::QuestEventMapScroll, QuestEventMapScrollInitialData{questAreaMstId});
    case QuestMapCategory::Map2D:
      return Move(SceneType::QuestEventMap2D,
                  QuestEventMap2DInitialData{.areaMstId = GetQuestAreaMstIdConsideringLocalData(questAreaMstId),
                                             .beforeScene = CurrentScene()});
    case QuestMapCategory::CharaTalkEvent:
      return Move(SceneType::CharaTalkEventSelect, CharaTalkEventSelectInitialData{});
    case QuestMapCategory::Mystery: return Move(SceneType::Mystery, MysteryInitialData{CurrentScene()});
    default:
      Move(SceneType::QuestStageMenu, QuestStageMenuInitialData{.questAreaMstId = questAreaMstId,
                                                                .isEventQuest = isEventQuest,
                                                                .questEventTemporaryStoredData = std::move(eventData)});
  }
}

void Extension::TransitionToQuestEventScrollMapFromResult() {
  Move(SceneType::QuestEventMapScroll, QuestEventMapScrollInitialData{Selection::Get().questAreaMstId});
}

BaseInitialData Extension::EventMapDataAfterStandBy(const std::string& sceneName, std::optional<float> positionX) {
  switch (SceneOf(sceneName)) {
    case SceneType::QuestEventMapScroll:
      return QuestEventMapScrollInitialData{.isFormQuestUnitStandBy = true, .anchoredScrollPositionX = positionX};
    case SceneType::QuestEventMap2D:
      return QuestEventMap2DInitialData{.isBack = true, .initPos = {positionX.value_or(0), 0}};
    default: return {};
  }
}

void Extension::TransitionToQuestEventMapScrollFromQuestUnitStandBy(const std::string& sceneName,
                                                                    const Callback<>& baseOnTransition,
                                                                    std::optional<float> anchoredScrollPositionX) {
  const BaseInitialData data = EventMapDataAfterStandBy(sceneName, anchoredScrollPositionX);
  if (!data) return baseOnTransition();
  Move(SceneOf(sceneName), data);
}

void Extension::TransitionToQuestUnitStandBySceneAsCreateBattle(int questStageMstId, bool isEventQuest,
                                                                std::optional<float> anchorPosition,
                                                                std::optional<SoundPlayData> overrideBgmData,
                                                                bool muteBgm) {
  // Otherwise one joined raid would send all later results to the raid's stage list.
  const int areaMstId = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId)->questAreaMstId;
  if (!VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(areaMstId).OrBlank().isGve) Selection::SetIsGve(false);
  Move(SceneType::QuestUnitStandBy, QuestUnitStandByInitialData{.questStageMstId = questStageMstId,
                                                                .isEventQuest = isEventQuest,
                                                                .anchoredScrollPositionX = anchorPosition,
                                                                .overrideBgmData = std::move(overrideBgmData),
                                                                .muteBgm = muteBgm});
}

void Extension::TransitionToQuestUnitStandBySceneAsJoinBattle(int questStageMstId, int battleNum, int questDataId,
                                                              bool isGve) {
  Selection::SetIsGve(isGve);
  Move(SceneType::QuestUnitStandBy,
       QuestUnitStandByInitialData{questStageMstId, QuestStartType::JoinBattle, battleNum, questDataId});
}

void Extension::TransitionToPhotoEventEditorScene(int questDataId, int questStageMstId, bool isAutoLap) {
  Move(SceneType::PhotoEditor, PhotoEditorInitialData{questStageMstId, questDataId, isAutoLap});
}

void Extension::TransitionToSpaceStarwispsGameScene(int questStageMstId) {
  Move(SceneType::SpaceStarwisps, SpaceStarwispsInitialData{questStageMstId});
}

void Extension::TransitionToSpaceStarwispsResultScene(int questStageMstId) {
  Move(SceneType::SpaceStarwispsResult, SpaceStarwispsInitialData{questStageMstId});
}

void Extension::TransitionFromResultScene(SceneType nextScene, bool isEventQuest, bool isGve) {
  switch (nextScene) {
    case SceneType::QuestAreaMenu: return TransitionToQuestAreaMenuScene();
    case SceneType::QuestEventTop: return TransitionToQuestEventTopScene();
    case SceneType::QuestMenu: return TransitionToQuestMenuScene();
    case SceneType::QuestUnitTop: return TransitionToQuestUnitTopScene();
    case SceneType::QuestEventMapScroll: return TransitionToQuestEventScrollMapFromResult();
    case SceneType::QuestEventMap2D: return TransitionToQuestEventMap2D();
    case SceneType::QuestStageMenu:
      if (isGve) return TransitionToGveQuestStageMenuSceneFromResult(isEventQuest);
      return TransitionToQuestStageMenuSceneFromResult(isEventQuest);
    default: return;
  }
}

void Extension::BackSceneFromStageMenu(const std::string& backSceneName, QuestMapType questMapType,
                                       const Callback<>& backAction, bool isRaid) {
  using enum SceneType;
  constexpr SceneType battleCycle[] = {QuestResult,
                                       QuestBattleController,
                                       PigQuestBattleController,
                                       PelqQuestBattleController,
                                       Scenario,
                                       SceneType::Novel,
                                       Poem,
                                       TutorialMovie,
                                       SpaceStarwispsResult,
                                       SpaceStarwispsRanking,
                                       QuestUnitStandBy};
  if (!std::ranges::count(battleCycle, SceneOf(backSceneName))) return backAction();
  if (questMapType != QuestMapType::Event) return TransitionToQuestAreaMenuScene();
  if (isRaid) return TransitionToRaidTopScene();
  TransitionToQuestEventTopScene();
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
