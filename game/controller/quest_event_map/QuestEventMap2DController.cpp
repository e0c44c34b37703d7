/*
 * Runs a board from the first request to the moment the player leaves it. On entering, both levels
 * are loaded into primaryDataArray, one of them becomes currentLevel, its finished scenes are
 * reported to the server, and ShowBoard plays them and opens the page. A change of level takes the
 * board away and repeats the later part of this with data already loaded. Clicks run as the single
 * task in acting, and the ways out pass through PlayTransitionOut, except to the stand-by or to an
 * unknown scene.
 */
#include "game/controller/quest_event_map/QuestEventMap2DController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/quest_event_map/MapSequence.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::QuestEventMap {

using Selection = QuestUserStoredDataModelRepository;
using Extension = QuestOutBattleControllerExtension;
using Base = BaseQuestOutBattleController;

SCENE("QuestEventMap2D", QuestEventMap2DController);

// --- Coming

// The board is there before the page with its buttons moves in.
void QuestEventMap2DController::OnCreate() {
  Base::OnCreate();
  for (const Ref<Component>& part : {Ref<Component>(mainView), Ref<Component>(overlayView)})
    part->GetObject().SetParent(sceneCanvasRoot.Get(), false);
  questEventLevelView->levelSwitch->onLevelChosen.Add({this, &QuestEventMap2DController::OnClickChangeMapLevelButton});
}

// The first enabling comes before any level is loaded, and PlayMusic would then find no entry for
// currentLevel. Later ones, with the board up, start its music again.
void QuestEventMap2DController::OnEnable() {
  Base::OnEnable();
  if (isShown) PlayMusic();
}

// Data of another type is passed over, and argument keeps its default from the class.
void QuestEventMap2DController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) argument = *given;
}

// An area of 0 means that none was handed in: with 0 and a stored selection of 501, the screen
// opens for 501.
int QuestEventMap2DController::GetQuestAreaMstIdOnInitialize() const {
  return argument.areaMstId != 0 ? argument.areaMstId : SelectedData().questAreaMstId;
}

void QuestEventMap2DController::OnStart() {
  const int area = GetQuestAreaMstIdOnInitialize();
  UpdateCurrentInitialData(InitialData{.areaMstId = area});
  // Asked before any request goes out, so that nothing is loaded for a player whose events are
  // still locked.
  if (!MiniTutorialModel().HasQuestEventReleased()) return Extension::OnEventsLocked();
  StartTask(OrTellAndLeave(SetupOnEnterSceneSequence(area)));
}

Routine QuestEventMap2DController::SetupOnEnterSceneSequence(int questAreaMstId) {
  const auto flags = SetupFlagsCache::Of(argument);
  // Filled only once the level is chosen, yet needed after the mask's scope has ended.
  std::optional<SetupCache> cache;
  {
    const EventMaskCanvasScope mask(MaskType::Transition);
    // The order matters: ChooseLevel searches what LoadLevels has put into primaryDataArray. If
    // either gives false, the sequence ends before a board is built.
    if (!co_await LoadLevels(questAreaMstId) || !co_await ChooseLevel(questAreaMstId)) co_return;
    // Has to be made before PostFinishDirection, which overwrites the direction types in the
    // level's data. The cache still holds the scenes to play.
    cache.emplace(flags, CurrentPrimaryData());
    if (!co_await PostFinishDirection(*cache)) co_return;
  }
  const auto& menu = *CurrentPrimaryData().questStageMenuModel;
  if (!flags.ignoreNavigatorTalk) {
    CheckAndPlayNavigatorTalk(menu, {}, "", "");
    co_await NavigatorTalkControllerExtension::Of(*this)->WaitEndNavigatorTalk();
  }
  transitionEffect->SetupTransitionEffect(catalog->FindTransition(menu.varekQuestMapMstModel.MapGroupNum()));
  if (flags.needsStopBgm) BgmManager::StopBgmAll();
  InitializeQuestHeader();
  co_await ShowBoard(*cache);
  IEventMask::Instance()->Show(MaskType::Transition);
  IEventMask::Instance()->HideLoadingCircle();
  StartTransitionInAnimation();
}

// Expects currentLevel to be the new level already. Nothing is loaded, since LoadLevels has
// fetched both, and the navigator and the header are left as they are.
Routine QuestEventMap2DController::SetupOnChangeMapLevelSequence() {
  BgmManager::StopBgmAll();
  const SetupCache cache({}, CurrentPrimaryData());
  {
    const EventMaskCanvasScope mask(MaskType::Transition);
    if (!co_await PostFinishDirection(cache)) co_return;
  }
  co_await ShowBoard(cache);
}

// Shared by entering and by a change of level. The cache comes by value, so the coroutine has its
// own for as long as the scenes last.
Routine QuestEventMap2DController::ShowBoard(SetupCache cache) {
  SetupCommonViews();
  {
    const EventMaskCanvasScope mask(MaskType::Scene, true);
    co_await PlayEventsOnEnterAreaSequence(cache);
  }
  // Only after the scenes: a script may have moved currentLevel, and building the board sets
  // currentIndex. Saved earlier, the old level and space would be remembered.
  SaveToRepository();
  // From here on OnEnable may start music and PlayTransitionOut may ask the level's config for its
  // closing script.
  isShown = true;
  if (cache.isSubQuestOpened) co_await CheckAndPlayMiniTutorialSequence();
}

// The level that the player asks for, and the first area of the other one.
RoutineOf<bool> QuestEventMap2DController::LoadLevels(int questAreaMstId) {
  const auto asked = co_await extension->InitializeStageDataModel(questAreaMstId);
  if (!asked) co_return false;
  const auto& map = asked->varekQuestMapMstModel;
  // Normal is paired with Hard, and whatever isn't Normal with Normal.
  const auto level = map.MapGroupLv() == QuestLevelType::Normal ? QuestLevelType::Hard : QuestLevelType::Normal;
  const auto other =
      VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(map.MapType(), map.MapGroup(), level);
  const auto areas = VarekQuestAreaMstModelRepository::GetListByQuestMapMstId(other.OrBlank().questMapMstId);
  // Both levels are required: a map whose counterpart has no area is treated as missing, even if
  // the asked level is there.
  if (areas.empty()) {
    Extension::OnMapMissing();
    co_return false;
  }
  const auto second = co_await extension->InitializeStageDataModel(areas.front()->questAreaMstId);
  // One after the other, each into the slot of its own level. The second isn't begun if the first
  // fails.
  if (!second || !co_await SetupPrimaryDataAndLoadResources(asked)) co_return false;
  co_return co_await SetupPrimaryDataAndLoadResources(second);
}

RoutineOf<bool> QuestEventMap2DController::SetupPrimaryDataAndLoadResources(Ptr<QuestStageMenuModel> model) {
  const auto& map = model->varekQuestMapMstModel;
  const auto& area = *model->varekQuestAreaMstModel;
  const auto config = catalog->LoadConfig(map.MapGroupNum(), area.questAreaMstId);
  if (!config) {
    Extension::OnMapMissing();
    co_return false;
  }
  // This reference is used across the waits below, also by LoadBackground. That holds because a
  // std::map doesn't move its entries when the other level is added.
  PrimaryData& data = primaryDataArray[map.MapGroupLv()] = {config, model};
  const auto picture = StartTask(LoadBackground(map.MapGroupLv()));
  auto cueSheets = config->GetCueSheetNameArray();
  // PlayMusic falls back on the area's own cue where the config names none for the space, so its
  // sheet has to be loaded too.
  cueSheets.push_back(area.cueSheetName);
  const auto sounds = StartTask(BoardState::LoadCueSheets(cueSheets, &GetObject()));

  const auto watched = co_await QuestEventMap2DApi::RequestGetStageDirectionDataList({area.questAreaMstId}, {},
                                                                                     Extension::OnErrorEventMap);
  if (!watched) co_return false;
  const auto& stages = model->questVarekStageModelList;
  // One entry for each space of the board; a space without a record from the server keeps the
  // initial value.
  data.directionTypes.resize(static_cast<size_t>(config->GetSpaceCount()));
  // Stages and spaces are matched by position, and their numbers may differ: with 5 stages and 4
  // spaces only the first 4 stages are looked at. Among several records for one stage the highest
  // type counts.
  for (size_t i = 0; i < std::min(stages.size(), data.directionTypes.size()); i++)
    for (const auto& direction : watched->stageDirectionDataList)
      if (direction.questStageMstId == stages[i]->questStageMstModel->questStageMstId)
        data.directionTypes[i] = std::max(data.directionTypes[i], direction.directionType);
  co_await sounds;
  co_await picture;
  co_return true;
}

// The level's entry must exist already, or at throws.
Routine QuestEventMap2DController::LoadBackground(QuestLevelType level) {
  PrimaryData& data = primaryDataArray.at(level);
  data.backgroundSprite =
      co_await QuestOutBattleAssetLoader::LoadAreaTitleSprite(data.questStageMenuModel->varekQuestAreaMstModel);
}

// Where a scene waits to be watched, unless the player only comes back from the stand-by; else the one asked for.
RoutineOf<bool> QuestEventMap2DController::ChooseLevel(int questAreaMstId) {
  // Takes the first match in the order of the level values. Without a match currentLevel stays
  // untouched.
  const auto choose = [this](const auto& isWanted) {
    for (const auto& [level, data] : primaryDataArray) {
      if (!isWanted(data)) continue;
      currentLevel = level;
      return true;
    }
    return false;
  };
  if (!argument.isBack && choose(SetupCache::HasDirection)) co_return true;
  const auto playable = co_await extension->AdjustPlayableAreaIdSequence(questAreaMstId);
  if (!playable) co_return false;
  // The playable area goes before the asked one: with 12 playable and 11 asked for, the level
  // holding 12 is taken, and that of 11 only if 12 isn't loaded. If neither is found, currentLevel
  // keeps its value.
  for (const int area : {*playable, questAreaMstId})
    if (choose([&](const auto& data) { return data.QuestAreaMstId() == area; })) break;
  co_return true;
}

// Before they play: one that is cut off isn't shown again.
RoutineOf<bool> QuestEventMap2DController::PostFinishDirection(const SetupCache& cache) {
  // Nothing to report counts as success, and the request is spared.
  if (cache.finishDirectionIndexes.empty()) co_return true;
  PrimaryData& data = CurrentPrimaryData();
  std::vector<DirectionData> finished;
  for (const int space : cache.finishDirectionIndexes) {
    const auto index = static_cast<size_t>(space);
    // Noted here as well as on the server, since a return to this level during the same visit
    // builds its cache from this data and not from a new request.
    data.directionTypes[index] = ConvertSpaceStatusToDirectionType(cache.board.spaceStatusArray[index]);
    finished.push_back(
        {data.questStageMenuModel->questVarekStageModelList.at(index)->questStageMstModel->questStageMstId,
         data.directionTypes[index]});
  }
  const auto answer = co_await QuestEventMap2DApi::PostFinishStageDirection(finished, {}, Extension::OnErrorEventMap);
  co_return static_cast<bool>(answer);
}

Routine QuestEventMap2DController::CheckAndPlayMiniTutorialSequence() {
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::SubQuestOpenInQuestEventMap2D);
  if (!due) co_return;
  // Set before the popup opens, so that its end can't be missed by the wait below.
  isMiniTutorialBusy = true;
  OnShowPopup(MiniTutorialPopupName, *due);
  co_await Until([this] { return !isMiniTutorialBusy; });
}

// The flag falls when the popup has been hidden, not when the talk ends, so ShowBoard doesn't
// finish while it is still closing.
void QuestEventMap2DController::WhenMiniTutorialConversationFinished() {
  OnHidePopup(GetCurrentPopupView(), Guarded(this, [this] { isMiniTutorialBusy = false; }));
}

void QuestEventMap2DController::SetupCommonViews() {
  const auto& menu = *CurrentPrimaryData().questStageMenuModel;
  // EventPage shows nothing for an empty announceUrl, so the button would be without effect.
  eventIntroductionButtonObj->GetObject().SetActive(!menu.varekQuestMapMstModel->announceUrl.empty());
  questEventLevelView->SetQuestMapLevelView(menu);
  collectItemCounterParts->Show(menu);
}

// Whoever comes back by the history comes to the same level.
void QuestEventMap2DController::SaveToRepository() {
  const int area = CurrentPrimaryData().QuestAreaMstId();
  Selection::SetQuestAreaMstId(area);
  LastPlayedInfo::SaveIndex(area, currentIndex);
  UpdateCurrentInitialData(InitialData{.areaMstId = area});
}

// --- What the player does

void QuestEventMap2DController::OnClick(int index) {
  const auto& stages = CurrentPrimaryData().questStageMenuModel->questVarekStageModelList;
  // One action at a time, and only spaces that have a stage: with 8 stages the indexes 0 to 7
  // pass.
  if (acting.IsRunning() || index < 0 || index >= std::ssize(stages)) return;
  const bool canPlay = stages[static_cast<size_t>(index)]->CanPlayStage();
  acting = StartTask(canPlay ? GoToStandBy(index) : ExplainClosedSpace(index));
}

// The mask stays until the screen is left.
Routine QuestEventMap2DController::GoToStandBy(int index) {
  const PrimaryData& data = CurrentPrimaryData();
  IEventMask::Instance()->Show(MaskType::Scene);
  co_await mainView->PlayEventsImmediately(data.config->GenerateClickPlayableSpaceEventCommandSequence(index));
  // When the party stays on its space, the sounds around it go on into the next screen.
  if (index != currentIndex) mainView->StopEnvironmentSounds();
  const auto& menu = *data.questStageMenuModel;
  const int stage = menu.questVarekStageModelList.at(static_cast<size_t>(index))->questStageMstModel->questStageMstId;
  // Stage, space and scroll height are stored before the transition, because this screen is left
  // by it. The horizontal position travels as an argument instead.
  Selection::SetQuestStageMstId(stage);
  LastPlayedInfo::SaveIndex(data.QuestAreaMstId(), index);
  BoardState::scrollHeight = mainView->GetScrollPosition().y;
  Extension::TransitionToQuestUnitStandBySceneAsCreateBattle(
      stage, menu.IsEventQuest(), mainView->GetScrollPosition().x, data.config->GetBgmCueSequence(index),
      data.config->IsBgmMute(index));
}

// The board's own script for a closed space has precedence. Without one, the usual click sound and
// a popup give the same message.
Routine QuestEventMap2DController::ExplainClosedSpace(int index) {
  const PrimaryData& data = CurrentPrimaryData();
  const auto& stage = data.questStageMenuModel->questVarekStageModelList.at(static_cast<size_t>(index));
  const std::string message = stage->questInPossibleStageModel->Message();
  const auto script = data.config->GenerateClickClosedSpaceEventCommandSequence(index, message);
  if (!script.empty()) {
    const EventMaskCanvasScope mask(MaskType::Scene, true);
    co_return co_await mainView->PlayEventsImmediately(script);
  }
  const auto sound = DefaultContainer::Resolve<ICommonSeConfig>()->GetSoundPlayData(CommonSeType::SeButtonOpenClick);
  if (sound) SoundManager::Instance()->Play(*sound);
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message});
}

void QuestEventMap2DController::OnClick() {
  // StampReward has to stay the last of the types, or those behind it are never reached. If its
  // value were 3, count would be 4 and the step after 3 would lead to 0.
  constexpr int count = static_cast<int>(Map2DStageInfoType::StampReward) + 1;
  stageInfoType = Map2DStageInfoType((static_cast<int>(stageInfoType) + 1) % count);
  mainView->ChangeStageInfo(stageInfoType);
}

void QuestEventMap2DController::OnClickChangeMapLevelButton(QuestLevelType questLevelType) {
  if (acting.IsRunning() || !primaryDataArray.contains(questLevelType)) return;
  const auto& menu = *CurrentPrimaryData().questStageMenuModel;
  QuestUserStoredEventMapDataModelRepository::Upsert(menu.varekQuestMapMstModel.MapGroupNum(), questLevelType);
  // The level changes only in the callback, because PlayTransitionOut still needs the old level's
  // config. There acting takes over the set-up's task, so further clicks are refused until the new
  // board is finished.
  acting = StartTask(PlayTransitionOut(false, [this, questLevelType] {
    currentLevel = questLevelType;
    acting = StartTask(OrTellAndLeave(SetupOnChangeMapLevelSequence()));
  }));
}

// --- Leaving

void QuestEventMap2DController::Leave(std::string_view sceneName, Callback<> go) {
  constexpr SceneType ignoreTransitionSceneEffectSceneTypes[] = {SceneType::QuestUnitStandBy};
  const auto isNamed = [&](SceneType scene) { return NameOf(scene) == sceneName; };
  // A screen that doesn't exist is refused by the base, and the board stays.
  if (std::ranges::any_of(ignoreTransitionSceneEffectSceneTypes, isNamed) || !SceneManager::IsKnown(sceneName))
    return go();
  StartTask(PlayTransitionOut(true, std::move(go)));
}

void QuestEventMap2DController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                       Callback<> callback) {
  // Captured by value, since the call may run many frames later, when the caller's string is gone.
  Leave(sceneName, [=, this] { Base::OnTransitionSceneStart(sceneName, mode, callback); });
}
void QuestEventMap2DController::OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data,
                                                       Callback<> callback, float time) {
  Leave(sceneName, [=, this] { Base::OnTransitionSceneStart(sceneName, data, callback, time); });
}
void QuestEventMap2DController::OnTransitionSceneStart(SceneType sceneType, LoadMode mode) {
  Leave(NameOf(sceneType), [=, this] { Base::OnTransitionSceneStart(sceneType, mode); });
}

void QuestEventMap2DController::OnTransitionSceneBackStart() {
  // Taking the board away is left to the callback, so it stays up until BackSceneFromStageMenu
  // calls that.
  extension->BackSceneFromStageMenu(GetBackScene(), QuestMapType::Event, [this] {
    StartTask(PlayTransitionOut(true, [this] { Base::OnTransitionSceneBackStart(); }));
  });
}

// Leaving passes true; a change of level passes false, as the page itself remains. The callback is
// called unchecked and must not be empty.
Routine QuestEventMap2DController::PlayTransitionOut(bool doTransitionOutAnimation, Callback<> callback) {
  if (doTransitionOutAnimation) StartTransitionOutAnimation();
  {
    const EventMaskCanvasScope mask(MaskType::Scene, true);
    // Without a shown board there may be no level data to take a script from.
    if (isShown)
      mainView->PlayEventsImmediately(CurrentPrimaryData().config->GenerateSceneTransitionOutEventCommandSequence());
    co_await CoverAndClearBoard();
  }
  // Must follow the clearing: from now on OnEnable starts no music for a board that is gone.
  isShown = false;
  mainView->StopEnvironmentSounds();
  callback();
}

}  // namespace Varek::Controller::QuestEventMap
