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

using Selection = QuestUserStoredDataModelRepository;

namespace {

// A name that no SceneType carries becomes None, so the switches and lists below treat it like any
// scene they do not mention.
SceneType SceneOf(std::string_view name) { return ValueOf<SceneType>(name).value_or(SceneType::None); }
SceneType CurrentScene() { return SceneOf(BaseController::Instance()->SceneName()); }

// Gives null when there is no background, so callers check before they use it.
Ref<Canvas> BackgroundCanvas() {
  const auto background = BackCanvas::Instance();
  return background ? background->GetComponent<Canvas>() : nullptr;
}

// Switches the background on again when its screen goes.
class BackgroundRestorer : public Component {
 public:
  // Filled by TransitionToQuestStageMenuScene right after it has asked for the component.
  Ref<Canvas> canvas;

 protected:
  void OnDestroy() override {
    // May be null, as the canvas is handed over even when there was no background to switch off.
    if (canvas) canvas->SetEnabled(true);
  }
};

}  // namespace

// The common exit of the moves here. Empty data opens the scene by its type alone; otherwise the
// name of the enumerator is passed along with the data, so the two must stay the same word.
void QuestOutBattleControllerExtension::Move(SceneType target, const BaseInitialData& data) {
  const auto screen = BaseController::Instance();
  if (!data) return screen->OnTransitionSceneStart(target);
  screen->OnTransitionSceneStart(std::string(NameOf(target)), data);
}

void QuestOutBattleControllerExtension::TransitionToQuestMenuScene() { Move(SceneType::QuestMenu); }
void QuestOutBattleControllerExtension::TransitionToQuestLibraryMenuScene() { Move(SceneType::QuestLibraryMenu); }
void QuestOutBattleControllerExtension::TransitionToQuestFriendSelectScene() { Move(SceneType::QuestFriendSelect); }
void QuestOutBattleControllerExtension::TransitionToQuestSetUnitInfoScene() { Move(SceneType::QuestSetUnitInfo); }
void QuestOutBattleControllerExtension::TransitionToItemShopTopScene() { Move(SceneType::ItemShopTop); }
void QuestOutBattleControllerExtension::TransitionToMypageFromResultScene() { Move(SceneType::Mypage); }
void QuestOutBattleControllerExtension::TransitionToQuestUnitTopScene() { Move(SceneType::QuestUnitTop); }
void QuestOutBattleControllerExtension::TransitionToRaidTopScene() { Move(SceneType::RaidTop); }
void QuestOutBattleControllerExtension::TransitionToQuestEventMap2D() { Move(SceneType::QuestEventMap2D); }
void QuestOutBattleControllerExtension::TransitionToQuestEventTopScene() { Move(SceneType::QuestEventTop); }

// Opens the library on the arc after that of the given map: a map of group 2 asks for the release
// effect of group 3. The selection moves on to the next arc and back to the Normal level before
// the scene changes.
void QuestOutBattleControllerExtension::TransitionToQuestLibraryMenuSceneWithReleseEffect(int questMapMstId) {
  // For an unknown map id the group of the blank record is taken.
  const int group = VarekQuestMapMstModelRepository::GetByQuestMapMstId(questMapMstId).OrBlank().mapGroup;
  QuestOutBattleEffectModelRepository::DoneNewMapEffect();
  Selection::UpdateNextQuestMapGroupType();
  Selection::SetQuestLevelType(QuestLevelType::Normal);
  Move(SceneType::QuestLibraryMenu, QuestLibraryMenuInitialData{QuestMapGroupType(group + 1)});
}

void QuestOutBattleControllerExtension::TransitionToQuestAreaMenuScene() {
  // An event visited earlier leaves the type at Event, so it is set back before the story's areas
  // are shown.
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu);
}

void QuestOutBattleControllerExtension::TransitionToQuestAreaMenuSceneWithOpenNoticePopup() {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu, QuestAreaMenuInitialData{.doOpenNoticePopup = true});
}

void QuestOutBattleControllerExtension::TransitionToQuestAreaMenuSceneWithStageFirstClearEffect() {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Move(SceneType::QuestAreaMenu, QuestAreaMenuInitialData{.doStageFirstClearEffect = true});
}

// Story areas go straight to the stage menu, without the choice by map category that event areas
// pass through.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuSceneFromArea(int questAreaMstId) {
  Selection::SetQuestMapType(QuestMapType::Normal);
  Selection::SetQuestAreaMstId(questAreaMstId);
  Move(SceneType::QuestStageMenu, QuestStageMenuInitialData{.questAreaMstId = questAreaMstId});
}

// The area is stored as well as passed on, because the way back from a result reads it from the
// selection.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuSceneFromEvent(
    int questAreaMstId, std::optional<EventTemporaryStoredData> eventData) {
  Selection::SetQuestMapType(QuestMapType::Event);
  Selection::SetQuestAreaMstId(questAreaMstId);
  ExecuteTransitionToQuestStageMenuScene(questAreaMstId, true, std::move(eventData));
}

// Without a time the banner acts like any other entry from an event, with the type and the area
// stored and the scene chosen by category.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId) {
  TransitionToQuestStageMenuSceneFromEvent(questAreaMstId);
}

// With a lastTime the stage menu opens directly, whatever the map category of the area, and the
// stored selection is not touched.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuSceneFromMyPageBanner(int questAreaMstId,
                                                                                        int lastTime) {
  Move(SceneType::QuestStageMenu,
       QuestStageMenuInitialData{.questAreaMstId = questAreaMstId, .isEventQuest = true, .lastTime = lastTime});
}

// The result does not name the area; it is read from the selection. That is why SelectAreaOf
// brings the selection into line before a battle begun elsewhere is resumed.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuSceneFromResult(bool isEventQuest) {
  ExecuteTransitionToQuestStageMenuScene(Selection::Get().questAreaMstId, isEventQuest);
}

// Uses the same stored area as the method above, but these battles have a stage menu of their own
// and no choice by category.
void QuestOutBattleControllerExtension::TransitionToGveQuestStageMenuSceneFromResult(bool isEventQuest) {
  Move(SceneType::GveQuestStageMenu, GveQuestStageMenuInitialData{Selection::Get().questAreaMstId, isEventQuest});
}

// Hides the background for the stage menu and leaves it to the new screen to bring it back. It
// calls OnTransitionSceneStart itself, since Move has no place for the callback.
void QuestOutBattleControllerExtension::TransitionToQuestStageMenuScene(int questAreaMstId, bool questAreaIsEventArea) {
  const auto canvas = BackgroundCanvas();
  if (canvas) canvas->SetEnabled(false);
  const QuestStageMenuInitialData data{.questAreaMstId = questAreaMstId,
                                       .isEventQuest = questAreaIsEventArea,
                                       .isReturnFromAreaIntroductionScenario = true};
  // The callback asks for the controller anew and does not hold the one being left, so the
  // restorer is attached to the screen that is current when the callback runs. On the old screen
  // it would switch the background on again as soon as that one was destroyed.
  BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(SceneType::QuestStageMenu)), data, [canvas] {
    BaseController::Instance()->GetObject().NeedComponent<BackgroundRestorer>()->canvas = canvas;
  });
}

// Picks the scene by the map category of the area. Only the stage menu at the end receives
// isEventQuest and eventData; the map scenes are opened without them.
void QuestOutBattleControllerExtension::ExecuteTransitionToQuestStageMenuScene(
    int questAreaMstId, bool isEventQuest, std::optional<EventTemporaryStoredData> eventData) {
  switch (GetMapCategory(questAreaMstId)) {
    case QuestMapCategory::MapScroll:
      return Move(SceneType::QuestEventMapScroll, QuestEventMapScrollInitialData{questAreaMstId});
    case QuestMapCategory::Map2D:
      // The scene being left is noted in the data, as it can no longer be asked for once the
      // change is done.
      return Move(SceneType::QuestEventMap2D,
                  QuestEventMap2DInitialData{.areaMstId = GetQuestAreaMstIdConsideringLocalData(questAreaMstId),
                                             .beforeScene = CurrentScene()});
    case QuestMapCategory::CharaTalkEvent:
      return Move(SceneType::CharaTalkEventSelect, CharaTalkEventSelectInitialData{});
    case QuestMapCategory::Mystery: return Move(SceneType::Mystery, MysteryInitialData{CurrentScene()});
    // These categories have no scene of their own here and share the stage menu. They are listed
    // without a default, so that a compiler can warn when a new category is not handled.
    case QuestMapCategory::Normal:
    case QuestMapCategory::TABUN_HOT_SPRING:
    case QuestMapCategory::Sunburn: break;
  }
  Move(SceneType::QuestStageMenu, QuestStageMenuInitialData{.questAreaMstId = questAreaMstId,
                                                            .isEventQuest = isEventQuest,
                                                            .questEventTemporaryStoredData = std::move(eventData)});
}

void QuestOutBattleControllerExtension::TransitionToQuestEventScrollMapFromResult() {
  Move(SceneType::QuestEventMapScroll, QuestEventMapScrollInitialData{Selection::Get().questAreaMstId});
}

// Builds the data for the way back from the stand-by screen. For any scene but the two event maps
// it is empty, which the caller takes as the sign to use its own transition.
BaseInitialData QuestOutBattleControllerExtension::EventMapDataAfterStandBy(const std::string& sceneName,
                                                                            std::optional<float> positionX) {
  switch (SceneOf(sceneName)) {
    case SceneType::QuestEventMapScroll:
      return QuestEventMapScrollInitialData{.isFormQuestUnitStandBy = true, .anchoredScrollPositionX = positionX};
    case SceneType::QuestEventMap2D:
      // The 2D map gets a position in any case, with x at 0 when none was kept, while the scroll
      // map above is given the optional as it is.
      return QuestEventMap2DInitialData{.isBack = true, .initPos = {positionX.value_or(0), 0}};
    default: return {};
  }
}

// Serves both event maps, whichever sceneName says. Any other name, an unknown one included, is
// left to baseOnTransition.
void QuestOutBattleControllerExtension::TransitionToQuestEventMapScrollFromQuestUnitStandBy(
    const std::string& sceneName, const Callback<>& baseOnTransition, std::optional<float> anchoredScrollPositionX) {
  const BaseInitialData data = EventMapDataAfterStandBy(sceneName, anchoredScrollPositionX);
  if (!data) return baseOnTransition();
  Move(SceneOf(sceneName), data);
}

void QuestOutBattleControllerExtension::TransitionToQuestUnitStandBySceneAsCreateBattle(
    int questStageMstId, bool isEventQuest, std::optional<float> anchorPosition,
    std::optional<SoundPlayData> overrideBgmData, bool muteBgm) {
  // Otherwise one joined raid would send all later results to the raid's stage list.
  const int areaMstId = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId)->questAreaMstId;
  // This can only clear the flag. For a stage in a Gve area it keeps its present value and is not
  // set to true.
  if (!VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(areaMstId).OrBlank().isGve) Selection::SetIsGve(false);
  Move(SceneType::QuestUnitStandBy, QuestUnitStandByInitialData{.questStageMstId = questStageMstId,
                                                                .isEventQuest = isEventQuest,
                                                                .anchoredScrollPositionX = anchorPosition,
                                                                .overrideBgmData = std::move(overrideBgmData),
                                                                .muteBgm = muteBgm});
}

// The caller knows what kind of battle it is joining, so isGve is written either way, where the
// creation above only clears it.
void QuestOutBattleControllerExtension::TransitionToQuestUnitStandBySceneAsJoinBattle(int questStageMstId,
                                                                                      int battleNum, int questDataId,
                                                                                      bool isGve) {
  Selection::SetIsGve(isGve);
  Move(SceneType::QuestUnitStandBy,
       QuestUnitStandByInitialData{questStageMstId, QuestStartType::JoinBattle, battleNum, questDataId});
}

void QuestOutBattleControllerExtension::TransitionToPhotoEventEditorScene(int questDataId, int questStageMstId,
                                                                          bool isAutoLap) {
  // The stage goes first here, although this method takes questDataId first. Both are ints, so a
  // mix-up would compile without complaint.
  Move(SceneType::PhotoEditor, PhotoEditorInitialData{questStageMstId, questDataId, isAutoLap});
}

void QuestOutBattleControllerExtension::TransitionToSpaceStarwispsGameScene(int questStageMstId) {
  Move(SceneType::SpaceStarwisps, SpaceStarwispsInitialData{questStageMstId});
}

void QuestOutBattleControllerExtension::TransitionToSpaceStarwispsResultScene(int questStageMstId) {
  Move(SceneType::SpaceStarwispsResult, SpaceStarwispsInitialData{questStageMstId});
}

// Turns the scene chosen on the result screen into a move. isEventQuest and isGve matter only for
// the stage menu, and a scene without a case here starts no move.
void QuestOutBattleControllerExtension::TransitionFromResultScene(SceneType nextScene, bool isEventQuest, bool isGve) {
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

// Keeps the back button of the stage menu from leading into a scene of the battle just played.
// Coming from QuestResult, an event goes to the raid top if isRaid is set and to the event top if
// not; for other map types the area menu opens and isRaid is not looked at.
void QuestOutBattleControllerExtension::BackSceneFromStageMenu(const std::string& backSceneName,
                                                               QuestMapType questMapType, const Callback<>& backAction,
                                                               bool isRaid) {
  using enum SceneType;
  // A new scene that belongs to the course of a battle has to be added here, or backAction will
  // run for it.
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
  // An unknown name has become None, which is not in the list, so it too takes the caller's own
  // way back.
  if (!std::ranges::count(battleCycle, SceneOf(backSceneName))) return backAction();
  if (questMapType != QuestMapType::Event) return TransitionToQuestAreaMenuScene();
  if (isRaid) return TransitionToRaidTopScene();
  TransitionToQuestEventTopScene();
}

}  // namespace Varek::ControllerExtension::QuestOutBattle
