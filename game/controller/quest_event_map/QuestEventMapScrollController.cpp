/*
 * Runs the screen of the wide scrolling map, from loading an area to leaving for another screen.
 * StartSequence loads the model, lays out the map, lets the navigator talk, opens the eyes and
 * then presents what is new; ChangeMapLevel does much the same behind closed eyes for the other
 * level. Both go through InitializeModel and ShowMap, which share questStageMenuModel, so the
 * model has to be loaded before anything reads it. isShown holds back the level buttons until the
 * first map is up, and acting lets one request of the player run at a time. Leave closes the eyes
 * before the base class changes the screen.
 */
#include "game/controller/quest_event_map/QuestEventMapScrollController.h"

#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/quest_event_map/MapSequence.h"
#include "game/controller/quest_out_battle/AreaMovies.h"
#include "game/data/quest_out_battle/QuestStageValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollSoundManager.h"

namespace Varek::Controller::QuestEventMap {

using ControllerExtension::QuestOutBattle::LastQuestStageMstIdForNewEffect;
using ControllerExtension::QuestOutBattle::LatestQuestStageMstIdValue;
using Selection = QuestUserStoredDataModelRepository;
using Extension = QuestOutBattleControllerExtension;
using Base = BaseQuestOutBattleController;

SCENE("QuestEventMapScroll", QuestEventMapScrollController);

// Seconds that a level change still counts as running after its last effect. Until they are over,
// acting turns away taps on stages and level buttons.
static constexpr float switchPause = 0.2f;

// --- Coming

// The land is there before the page with its buttons moves in.
void QuestEventMapScrollController::OnCreate() {
  Base::OnCreate();
  questEventMapScrollView->GetObject().SetParent(sceneCanvasRoot.Get(), false);
  questEventLevel->levelSwitch->onLevelChosen.Add({this, &QuestEventMapScrollController::OnClickChangeMapLevelButton});
  blurandVignetteControl->ResetCurve(false);
}

void QuestEventMapScrollController::OnEnable() {
  Base::OnEnable();
  // PlayAreaBgm reads the loaded model, which may not be there when the screen is first enabled.
  // StartSequence starts the music itself that time.
  if (isShown) PlayAreaBgm();
}

void QuestEventMapScrollController::Initialize(const BaseInitialData& data) {
  // Data of another type leaves the defaults in place, and OnStart may then fall back to the
  // selected area.
  if (const auto* given = data.As<InitialData>()) initial = *given;
}

void QuestEventMapScrollController::OnStart() {
  const int area = initial.questAreaMstId >= 1 ? initial.questAreaMstId : SelectedData().questAreaMstId;
  // Whoever comes back by the history comes to this area, whatever was selected since, and not from the stand-by.
  UpdateCurrentInitialData(InitialData{area, false, initial.anchoredScrollPositionX});
  // The history keeps the plain area, while the sequence gets the one that the local data leads
  // to. That choice is thus made anew on each return.
  StartTask(OrTellAndLeave(StartSequence(Extension::GetQuestAreaMstIdConsideringLocalData(area))));
}

Routine QuestEventMapScrollController::StartSequence(int questAreaMstId) {
  {
    // The mask covers loading and layout and ends with this block, so that the talk that follows
    // isn't played beneath it.
    const EventMaskCanvasScope mask(MaskType::Transition);
    Selection::SetQuestAreaMstId(questAreaMstId);
    if (!co_await InitializeModel(questAreaMstId)) co_return;
    // A result of 1 or more is the area to load in place of the first; with 0 or less the first
    // model stays.
    const int playable = Extension::CheckCanPlayHardMode(*questStageMenuModel);
    if (playable >= 1 && !co_await InitializeModel(playable)) co_return;
    co_await View::QuestEventMap::QuestEventMapScrollSoundManager::DownloadCueSheet();
    co_await ShowMap(initial.anchoredScrollPositionX);
  }
  const auto& area = *questStageMenuModel->varekQuestAreaMstModel;
  CheckAndPlayNavigatorTalk(*questStageMenuModel, {}, area.cueSheetName, area.cueName);
  co_await NavigatorTalkControllerExtension::Of(*this)->WaitEndNavigatorTalk();
  PlayAreaBgm();
  // Set once the model is loaded and the talk is over. From here on OnEnable restarts the music
  // and the level buttons answer.
  isShown = true;

  const EventMaskCanvasScope mask(MaskType::Scene, true);
  IEventMask::Instance()->Show(MaskType::Transition);
  IEventMask::Instance()->HideLoadingCircle();
  if (initial.isFormQuestUnitStandBy) {  // the player has had the land before him all the time
    blurandVignetteControl->SetGaussianBlurandVignette(false);
    // Marks the eyes as open already, so the opening further down is skipped.
    isEyeClosed = false;
  }
  // The callback holds its own share of the flag, so it can still write to it if this routine has
  // ended before the animation.
  const auto isIn = MakePtr<bool>(false);
  StartTransitionInAnimation([isIn] { *isIn = true; });
  co_await Until([isIn] { return *isIn; });
  if (isEyeClosed) co_await BlurandVignetteEffect(false);
  co_await PresentWhatIsNew();
  co_await NextFrame();
  Log::Debug("設定終了");
}

RoutineOf<bool> QuestEventMapScrollController::InitializeModel(int questAreaMstId) {
  const auto menu = co_await extension->InitializeStageDataModel(questAreaMstId);
  // A failed load keeps the former model, so whatever reads questStageMenuModel still finds the
  // map that was shown.
  if (menu) questStageMenuModel = menu;
  co_return static_cast<bool>(menu);
}

Routine QuestEventMapScrollController::ShowMap(std::optional<float> anchoredScrollPositionX) {
  // This refers into the current model while the background loads, so questStageMenuModel mustn't
  // be replaced until the routine is through.
  const QuestStageMenuModel& menu = *questStageMenuModel;
  questEventMapScrollView->SetBackground(
      co_await QuestOutBattleAssetLoader::LoadAreaTitleSprite(menu.varekQuestAreaMstModel));
  InitializeQuestHeader();
  questEventLevel->SetQuestMapLevelView(menu);
  questEventPageWebViewButton->GetObject().SetActive(!menu.varekQuestMapMstModel->announceUrl.empty());
  collectItemCounterParts->Show(menu);
  questEventMapScrollView->Initialize(menu.questVarekStageModelList, menu.varekQuestMapMstModel.MapGroupLv(),
                                      StoredValueBase::GetValue<LatestQuestStageMstIdValue>().questStageMstId,
                                      anchoredScrollPositionX);
  // The chosen kind of information is a member, so it carries over to the other level. Land and
  // button must be given the same value.
  questEventMapScrollView->ChangeInformation(informationViewType);
  changeInformationButton->Show(informationViewType);
  questEventMapScrollView->PreparationNewEffectStageAndCharacter(
      StoredValueBase::GetValue<LastQuestStageMstIdForNewEffect>().questStageMstId);
  co_await EndOfFrame();
}

Routine QuestEventMapScrollController::PresentWhatIsNew() {
  const int presented = co_await questEventMapScrollView->ActionNewEffectStageAndCharacter();
  // Recorded after the effect has played. ShowMap hands this stage to the preparation the next
  // time; 0 or less leaves the record as it is.
  if (presented > 0) StoredValueBase::SetValue(LastQuestStageMstIdForNewEffect{.questStageMstId = presented});
}

void QuestEventMapScrollController::PlayAreaBgm() {
  const auto& area = *questStageMenuModel->varekQuestAreaMstModel;
  PlayBgm(area.cueSheetName, area.cueName);
}

// --- The other level

void QuestEventMapScrollController::OnClickChangeMapLevelButton(QuestLevelType questLevelType) {
  if (acting.IsRunning() || !isShown) return;
  if (questLevelType == QuestLevelType::Hard && !questStageMenuModel->canHardMode) return;
  // The level has to be stored before the area is looked up: the lookup is given just the current
  // area, so the choice reaches it through the store alone.
  QuestUserStoredEventMapDataModelRepository::Upsert(questStageMenuModel->varekQuestMapMstModel.MapGroupNum(),
                                                     questLevelType);
  const int area =
      Extension::GetQuestAreaMstIdConsideringLocalData(questStageMenuModel->varekQuestAreaMstModel->questAreaMstId);
  Selection::SetQuestAreaMstId(area);
  acting = StartTask(OrTellAndLeave(ChangeMapLevel(area)));
}

Routine QuestEventMapScrollController::ChangeMapLevel(int questAreaMstId) {
  // Held in an optional so that it can be lifted for the talk, which needs the player's taps, and
  // put back afterwards.
  std::optional<EventMaskCanvasScope> mask(std::in_place, MaskType::Scene, true);
  co_await BlurandVignetteEffect(true);
  if (!co_await InitializeModel(questAreaMstId)) co_return;
  UpdateCurrentInitialData(InitialData{questAreaMstId});  // the position was one on the other level
  co_await ShowMap({});
  mask.reset();
  const auto& area = *questStageMenuModel->varekQuestAreaMstModel;
  if (TalkBeforeFirstClear(*questStageMenuModel, area.cueSheetName, area.cueName))
    co_await NavigatorTalkControllerExtension::Of(*this)->WaitEndNavigatorTalk();
  mask.emplace(MaskType::Scene, true);
  co_await BlurandVignetteEffect(false);
  // No stages are passed, so this fetches at most the area's banner movie.
  co_await AreaMovies::Download(questAreaMstId, {});
  IEventMask::Instance()->Show(MaskType::Scene);  // a download has taken it away
  IEventMask::Instance()->HideLoadingCircle();
  PlayBannerMovie(questAreaMstId);
  PlayAreaBgm();
  co_await PresentWhatIsNew();
  co_await Seconds(switchPause);
}

// The map that opens after the movie takes this one's place in the history.
void QuestEventMapScrollController::PlayBannerMovie(int questAreaMstId) {
  // By the time the movie ends this controller may be gone, so the callback carries the area alone
  // and asks for the instance then.
  const auto reopen = [questAreaMstId] {
    Instance()->OnTransitionSceneStart(std::string(NameOf(SceneType::QuestEventMapScroll)),
                                       InitialData{questAreaMstId});
  };
  if (MovieResourceManager::CheckPlayMovie(MovieResourceType::tapQuestBanner, questAreaMstId, reopen))
    RemoveCurrentQueueData();
}

// --- What the player does

void QuestEventMapScrollController::OnQuestEventMapScrollSelectStageButtonClick(int questStageMstId,
                                                                                QuestStageStatueType stageStatus,
                                                                                bool isOpen,
                                                                                const std::string& reasonMessage) {
  // A disabled stage or an id of 0 or less is ignored silently, whereas a closed stage tells its
  // reason in a popup.
  if (acting.IsRunning() || stageStatus == QuestStageStatueType::Disable || questStageMstId <= 0) return;
  if (!isOpen) return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = reasonMessage});
  acting = StartTask(GoToStandBy(questStageMstId));
}

// The mask stays until the screen is left.
Routine QuestEventMapScrollController::GoToStandBy(int questStageMstId) {
  IEventMask::Instance()->Show(MaskType::Scene);
  Selection::SetQuestStageMstId(questStageMstId);
  co_await questEventMapScrollView->FadeIn();
  Extension::TransitionToQuestUnitStandBySceneAsCreateBattle(questStageMstId, questStageMenuModel->IsEventQuest(),
                                                             questEventMapScrollView->AnchoredPosition());
}

void QuestEventMapScrollController::OnQuestEventMapScrollChangeInformationButtonClick() {
  // Max is the number of kinds and not a kind itself. If it were 3, the kind 2 would be followed
  // by (2 + 1) % 3 = 0.
  constexpr int count = static_cast<int>(InformationViewType::Max);
  informationViewType = InformationViewType((static_cast<int>(informationViewType) + 1) % count);
  changeInformationButton->Show(informationViewType);
  questEventMapScrollView->ChangeInformation(informationViewType);
}

// --- The eyes, and leaving

// Another move of the eyes ends this one.
Routine QuestEventMapScrollController::BlurandVignetteEffect(bool isClose) {
  // If an opening is move 4 and a closing starts as move 5, the opening sees that 4 is no longer
  // current, stops waiting and leaves isEyeClosed to move 5.
  const int number = ++eyeMoves;
  const auto isOver = MakePtr<bool>(false);
  blurandVignetteControl->ResetCurve(isClose);
  blurandVignetteControl->Open([isOver] { *isOver = true; }, isClose);
  co_await Until([&] { return *isOver || number != eyeMoves; });
  if (number == eyeMoves) isEyeClosed = isClose;
}

// A screen that doesn't exist is refused by the base, and the land stays in sight.
void QuestEventMapScrollController::Leave(std::string_view sceneName, Callback<> go) {
  // isEyeClosed changes when a move is finished, so leaving during the first opening goes ahead at
  // once.
  if (isEyeClosed || !SceneManager::IsKnown(sceneName)) return go();
  StartTask(CloseEyesAnd(std::move(go)));
}

Routine QuestEventMapScrollController::CloseEyesAnd(Callback<> go) {
  // Shown without a scope, so that it stays up when this routine ends and go has started the
  // change of screen.
  IEventMask::Instance()->Show(MaskType::Scene);
  IEventMask::Instance()->HideLoadingCircle();
  co_await BlurandVignetteEffect(true);
  go();
}

void QuestEventMapScrollController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                           Callback<> callback) {
  // The lambda copies the name and the callback, because it runs after the eyes have closed, when
  // the caller's string may no longer exist.
  Leave(sceneName, [=, this] { Base::OnTransitionSceneStart(sceneName, mode, callback); });
}

void QuestEventMapScrollController::OnTransitionSceneBackStart() {
  Leave(GetBackScene(), [this] {
    Extension::BackSceneFromStageMenu(GetBackScene(), QuestMapType::Event,
                                      [this] { Base::OnTransitionSceneBackStart(); });
  });
}

}  // namespace Varek::Controller::QuestEventMap
