// The moves of BaseController from one screen to the next.
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Varek::Controller::Common {

void BaseController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  if (sceneName == "CardMerge" || sceneName == "LimitBreak" || sceneName == "Evolution")
    PENDING("lets the player choose the card first that is to grow");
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
  // Buttons go off in the call itself, as the move begins a frame later at the earliest. CanLoad
  // turns them on again if the scene is unknown.
  SetButtonEnabled(false);
  StartTransition({.sceneName = sceneName, .data = data, .callback = std::move(callback), .time = time});
}

void BaseController::DoNotAddQueueDataTransitionSceneStart(SceneType sceneType, const BaseInitialData& data,
                                                           Callback<> callback) {
  // Without a queue entry the way back does not lead to this screen again.
  StartTransition(
      {.sceneName = std::string(NameOf(sceneType)), .data = data, .callback = std::move(callback), .queue = false});
}

void BaseController::OnAliveTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data, float time,
                                                 bool isAnimation) {
  // This path goes around StartTransition, so the footer is not touched here.
  isAliveTransition = true;
  SetButtonEnabled(false);
  StartTask(CleanUpChatForTransition(
      sceneName, AliveTransitionSequence({.sceneName = sceneName, .data = data, .time = time}, isAnimation)));
}

void BaseController::StartTransition(Transition transition) {
  if (const auto footer = FooterCanvas::Instance()) footer->DisableFooterBetweenTransition();
  // Copied first, because arguments are evaluated in no fixed order and the move in the next call
  // could empty the name before it is read.
  const std::string sceneName = transition.sceneName;
  StartTask(CleanUpChatForTransition(sceneName, TransitionSequence(std::move(transition))));
}

// The next screen's chat opens a connection of its own.
Routine BaseController::CleanUpChatForTransition(std::string sceneName, Routine transitionSequence) {
  if (chatExtension) PENDING("leaves the chat rooms");
  co_await NextFrame();
  ReflectorConnector::Instance().Close();
  PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void BaseController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // One move at a time. Requests made in the same frame all get this far, but the first to arrive
  // wins; the others are dropped and their callbacks never run.
  if (move.IsRunning()) return;
  PENDING("stops the characters' voices");
  Time::SetScale(1);  // a battle may have stopped it, and the waits of a move go by it
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  move = StartTask(std::move(transitionSequence));
}

Routine BaseController::TransitionSequence(Transition transition) {
  isSceneWithData = false;
  if (!CanLoad(transition.sceneName)) co_return;
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  // Queued only after CanLoad has agreed, so an unknown scene leaves no entry.
  if (transition.queue) AddQueueData({transition.sceneName, transition.data});
  StartTransitionOutAnimation();
  SceneLoad load = SceneManager::Load(transition.sceneName, transition.mode);
  load.SetPriority(2);  // before what loads beside the screen
  // Holding the scene back lets the loading overlap with the out animation. With a time of 0.5 and
  // a load of 0.2 seconds the new screen still waits for 0.5.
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
    // The scene may have no controller, and then the data reaches nobody, though isSceneWithData
    // is set.
    if (next) next->Initialize(transition.data);
  }
  if (transition.callback) transition.callback();
}

// A screen that can't be loaded leaves the player where he is.
bool BaseController::CanLoad(const std::string& sceneName) {
  if (SceneManager::IsKnown(sceneName)) return true;
  Log::Error("There is no screen \"{}\" to go to", sceneName);
  // Undoes what was done before the check: the mask from PreTransitionSequence and the buttons
  // some callers switched off.
  EventMaskCanvas::Instance()->Hide(MaskType::Transition);
  SetButtonEnabled(true);
  return false;
}

Ref<BaseController> BaseController::Enter(const Ref<Scene>& scene) {
  SceneManager::SetActive(scene);
  const auto controller = ControllerOf(*scene);
  SetInstance(controller);
  return controller;
}

// Follows aliveSceneObj downwards: with C over B over A, the scenes of C, B and A are unloaded in
// that order.
void BaseController::UnloadWithScreensBelow() {
  for (Ref<BaseController> screen = this; screen;) {
    screen->UnloadCoreAdditionalScenes();
    Scene* scene = screen->GetObject().GetScene();
    // The screen below must be looked up before the unload, which takes the object that holds the
    // link.
    screen = screen->aliveSceneObj ? ControllerOf(*screen->aliveSceneObj->GetScene()) : nullptr;
    SceneManager::Unload(scene);
  }
}

void BaseController::UnloadCoreAdditionalScenes() {
  for (const auto name : AdditionalScenesOf(SceneName())) SceneManager::Unload(name);
}

// Unlike TransitionSequence this unloads nothing and queues nothing. The old screen stays loaded
// with its object switched off, and the new one keeps a link to it for the way back.
Routine BaseController::AliveTransitionSequence(Transition transition, bool isAnimation) {
  if (!CanLoad(transition.sceneName)) co_return;
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  if (isAnimation) StartTransitionOutAnimation();
  co_await Engine::Seconds(transition.time);
  const SceneLoad load = SceneManager::Load(transition.sceneName);
  co_await load;
  const auto next = Enter(load.GetScene());
  next->aliveSceneObj = &GetObject();
  isAliveScene = true;
  GetObject().SetActive(false);
  if (transition.data) next->Initialize(transition.data);
}

void BaseController::OnTransitionSceneBackStart() {
  if (move.IsRunning()) return;
  SetButtonEnabled(false);
  // A screen waiting below comes before the queue, and returning to it needs no load.
  if (aliveSceneObj) {
    PreTransitionSequence(aliveSceneObj->GetScene()->Name(), ReturnToAliveScene());
    return;
  }
  auto entries = AfterGoingBack();
  const QueueData target = entries.back();
  if (!CanLoad(target.scene)) return;
  // The shortened queue is stored only when its last scene can be loaded; otherwise the old queue
  // stays whole. That scene is already the last entry, hence no new one.
  queueDatas() = std::move(entries);
  PreTransitionSequence(target.scene,
                        TransitionSequence({.sceneName = target.scene, .data = target.initial, .queue = false}));
}

Routine BaseController::ReturnToAliveScene() {
  StartTransitionOutAnimation();
  co_await Engine::Seconds(TransitionTime);
  // Copied because the member belongs to the screen that the next line unloads.
  const auto below = aliveSceneObj;
  SceneManager::Unload(GetObject().GetScene());
  Enter(below->GetScene());
  // The screen is not initialized again, so it comes back in the state in which it was left.
  below->SetActive(true);
}

void BaseController::OnAddSceneStart(const std::string& sceneName, Callback<> callback) {
  StartTask(AddSequence(sceneName, std::move(callback)));
}

// Adds a scene beside the screen: no mask, no animation and no Enter, so the current controller
// stays in charge. After a failed load the callback is not run.
Routine BaseController::AddSequence(std::string sceneName, Callback<> callback) {
  const SceneLoad load = SceneManager::Load(std::move(sceneName));
  co_await load;
  if (callback && !load.HasFailed()) callback();
}

}  // namespace Varek::Controller::Common
