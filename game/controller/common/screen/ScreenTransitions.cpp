// The moves of BaseController from one screen to the next.
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/controller/chat/ChatControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardDataModel.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Varek::Controller::Common {

namespace {

// Acts when it is destroyed without having been dismissed.
class Refusal {
 public:
  explicit Refusal(Callback<> action) : action(std::move(action)) {}
  Refusal(Refusal&& other) noexcept : action(std::exchange(other.action, {})) {}
  ~Refusal() {
    if (action) Protect("a refused move", action);
  }
  void Dismiss() { action = {}; }

 private:
  Callback<> action;
};

// A routine that is dropped unstarted still destroys its parameters.
Routine RunOrRefuse(Routine sequence, Refusal refusal) {
  refusal.Dismiss();
  co_await sequence;
}

bool CanLoad(const std::string& sceneName) {
  if (SceneManager::IsKnown(sceneName)) return true;
  Log::Error("There is no screen \"{}\" to go to", sceneName);
  return false;
}

// A mission, banner or page may name what only a later client has.
void TellThatScreenIsMissing(BaseController& screen) {
  screen.OnShowPopup(BaseController::CommonOKPopupName,
                     GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                                    "お使いのバージョンでは\nこの画面を開くことができません。"),
                                                .isAndroidBackEnable = true});
}

// A screen of growth needs a card; without a stored one the player chooses it first.
std::optional<CardBaseSelectionInitialData> BaseChoiceBefore(const std::string& sceneName) {
  using enum CardBaseSelectionInitialData::PageType;
  using Bases = CardDataModelRepository;
  static constexpr std::tuple<const char*, CardBaseSelectionInitialData::PageType, int (*)()> growths[] = {
      {"CardMerge", Merge, Bases::GetCardMergeBaseCardDataId},
      {"LimitBreak", LimitBreak, Bases::GetLimitBreakBaseCardDataId},
      {"Evolution", Evolution, Bases::GetEvolutionBaseCardDataId}};
  for (const auto& [scene, page, storedBase] : growths)
    if (sceneName == scene && storedBase() == 0) return {{page}};
  return {};
}

// The title is where the player must go, as after a refused call: a screen that leaves another way only delays it.
Routine GoToTitleAfter(TaskHandle move) {
  co_await move;
  if (CurrentScreen::SceneName() != NameOf(SceneType::Login)) CurrentScreen::GoTo(SceneType::Login, LoadMode::Replace);
}

}  // namespace

void BaseController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  if (const auto choice = BaseChoiceBefore(sceneName))
    return OnTransitionSceneStart("CardBaseSelection", *choice, std::move(callback));
  StartTransition({.sceneName = sceneName, .callback = std::move(callback), .mode = mode});
}

void BaseController::OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data,
                                            Callback<> callback, float time) {
  StartTransition({.sceneName = sceneName, .data = data, .callback = std::move(callback), .time = time});
}

void BaseController::OnTransitionSceneStart(SceneType sceneType, LoadMode mode) {
  StartTransition({.sceneName = std::string(NameOf(sceneType)), .mode = mode});
}

void BaseController::OnReloadSceneStart(const std::string& sceneName, const BaseInitialData& data, Callback<> callback,
                                        float time) {
  SetButtonEnabled(false);
  StartTransition({.sceneName = sceneName, .data = data, .callback = std::move(callback), .time = time});
}

void BaseController::DoNotAddQueueDataTransitionSceneStart(SceneType sceneType, const BaseInitialData& data,
                                                           Callback<> callback) {
  StartTransition(
      {.sceneName = std::string(NameOf(sceneType)), .data = data, .callback = std::move(callback), .queue = false});
}

void BaseController::OnAliveTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data, float time,
                                                 bool isAnimation) {
  const auto onRefused = [this, before = std::exchange(isAliveTransition, true)] {
    if (!move.IsRunning()) isAliveTransition = before;
  };
  SetButtonEnabled(false);
  auto sequence = AliveTransitionSequence({.sceneName = sceneName, .data = data, .time = time}, isAnimation);
  StartTask(CleanUpChatForTransition(sceneName, Refusable(std::move(sequence), Guarded(this, onRefused))));
}

void BaseController::StartTransition(Transition transition) {
  if (const auto footer = FooterCanvas::Instance()) footer->DisableFooterBetweenTransition();
  const std::string sceneName = transition.sceneName;
  const Callback<> callback = transition.callback;
  StartTask(CleanUpChatForTransition(sceneName, Refusable(TransitionSequence(std::move(transition)), callback)));
}

Routine BaseController::Refusable(Routine sequence, Callback<> callback) {
  return RunOrRefuse(std::move(sequence), Refusal([screen = Ref(this), callback = std::move(callback)] {
                       if (screen) screen->RefuseTransition();
                       if (callback) callback();
                     }));
}

// While the screen leaves another way, or has left, masks and footer belong to that move.
void BaseController::RefuseTransition(const Callback<>& callback) {
  if (!move.IsRunning() && GetObject().IsActive()) {
    LiftMasksOfRefused();
    SetButtonEnabled(true);
    if (const auto footer = FooterCanvas::Instance()) footer->CancelTransition();
    if (chatExtension) chatExtension->Resume();  // its rooms were left for the move
  }
  if (callback) callback();
}

// Those that a screen raises and leaves to the next screen or popup. Calls and popups lift their own.
void BaseController::LiftMasksOfRefused() {
  for (const auto type : {MaskType::Tips, MaskType::Ending, MaskType::Scene, MaskType::Transition})
    IEventMask::Instance()->Hide(type);
}

// The next screen's chat opens a connection of its own.
Routine BaseController::CleanUpChatForTransition(std::string sceneName, Routine transitionSequence) {
  const bool exists = CanLoad(sceneName);
  if (exists && chatExtension) chatExtension->LeaveRooms();
  co_await NextFrame();
  if (!exists) {
    if (!move.IsRunning() && GetObject().IsActive()) TellThatScreenIsMissing(*this);
    co_return;
  }
  ReflectorConnector::Instance().Close();
  PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void BaseController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  if (move.IsRunning()) {
    if (sceneName == NameOf(SceneType::Login)) KorvoCoroutine::Process(GoToTitleAfter(move));
    return;
  }
  SoundManager::Instance()->StopVoiceAll();
  Time::SetScale(1);  // a battle may have stopped it, and the waits of a move go by it
  IEventMask::Instance()->Show(MaskType::Transition);
  move = StartTask(std::move(transitionSequence));
}

Routine BaseController::TransitionSequence(Transition transition) {
  if (!CanLoad(transition.sceneName)) {
    move = {};  // this very one
    RefuseTransition(transition.callback);
    co_return;
  }
  isSceneWithData = false;
  IEventMask::Instance()->Show(MaskType::Transition);
  if (transition.queue) AddQueueData({transition.sceneName, transition.data});
  StartTransitionOutAnimation();
  if (!transition.data) Log::Debug(">> {}", transition.sceneName);
  if (const auto background = BackCanvas::Instance()) StartTask(background->ExpectThatOf(transition.sceneName));
  SceneLoad load = SceneManager::Load(transition.sceneName, transition.mode);
  load.SetPriority(2);  // before what loads beside the screen
  load.AllowActivation(false);
  co_await Engine::Seconds(transition.time);
  load.AllowActivation(true);
  co_await load;

  // From here on this screen is gone; the step itself still goes on to its end. When the load has replaced every scene
  // it has not even begun.
  UnloadWithScreensBelow();
  const auto next = Enter(load.GetScene());
  if (transition.data) {
    isSceneWithData = true;
    if (next && transition.sceneName != NameOf(SceneType::QuestResult)) next->Initialize(transition.data);
  }
  if (transition.callback) transition.callback();
}

Ref<BaseController> BaseController::Enter(const Ref<Scene>& scene) {
  SceneManager::SetActive(scene);
  const auto controller = ControllerOf(*scene);
  SetInstance(controller);
  return controller;
}

// The newest one that waits, of those loaded before this one.
Ref<BaseController> BaseController::ScreenBelow() const {
  Ref<BaseController> below;
  for (const auto& scene : SceneManager::Loaded()) {
    if (scene.Get() == GetObject().GetScene()) break;
    if (const auto screen = ControllerOf(*scene); screen && !screen->GetObject().IsActive()) below = screen;
  }
  return below;
}

void BaseController::UnloadWithScreensBelow() {
  for (Ref<BaseController> screen = this; screen;) {
    screen->UnloadCoreAdditionalScenes();
    Scene* scene = screen->GetObject().GetScene();
    screen = screen->ScreenBelow();
    SceneManager::Unload(scene);
  }
  aliveSceneObj = nullptr;
}

void BaseController::UnloadCoreAdditionalScenes() {
  for (const auto name : AdditionalScenesOf(SceneName())) SceneManager::Unload(name);
}

Routine BaseController::AliveTransitionSequence(Transition transition, bool isAnimation) {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (isAnimation) StartTransitionOutAnimation();
  co_await Engine::Seconds(transition.time);
  const SceneLoad load = SceneManager::Load(transition.sceneName);
  co_await load;
  WaitBelow(load.GetScene(), transition.data);
}

void BaseController::WaitBelow(const Ref<Scene>& detailScene, const BaseInitialData& data) {
  const auto next = Enter(detailScene);
  aliveSceneObj = &GetObject();
  isAliveScene = true;
  GetObject().SetActive(false);
  if (next && data) next->Initialize(data);
}

void BaseController::OnTransitionSceneBackStart() {
  if (move.IsRunning()) return;
  SetButtonEnabled(false);
  if (const auto below = ScreenBelow())
    return PreTransitionSequence(below->SceneName(), Refusable(ReturnToAliveScene()));
  const std::string target = AfterGoingBack().back().scene;
  if (!CanLoad(target)) return RefuseTransition();
  PreTransitionSequence(target, Refusable(BackSequence()));
}

// The history changes only now that the screen has agreed to leave.
Routine BaseController::BackSequence() {
  queueDatas() = AfterGoingBack();
  const QueueData target = queueDatas().back();
  co_await TransitionSequence({.sceneName = target.scene, .data = target.initial, .queue = false});
}

Routine BaseController::ReturnToAliveScene() {
  StartTransitionOutAnimation();
  co_await Engine::Seconds(TransitionTime);
  const auto below = ScreenBelow();
  SceneManager::Unload(GetObject().GetScene());
  below->GetObject().SetActive(true);
}

void BaseController::OnAddSceneStart(const std::string& sceneName, Callback<> callback) {
  StartTask(AddSequence(sceneName, std::move(callback)));
}

Routine BaseController::AddSequence(std::string sceneName, Callback<> callback) {
  const SceneLoad load = SceneManager::Load(std::move(sceneName));
  co_await load;
  if (callback && !load.HasFailed()) callback();
}

}  // namespace Varek::Controller::Common
