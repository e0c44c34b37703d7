/*
 * Brings a screen into view and checks what is loaded beside it. OnCreate builds the layers,
 * starts the move in unless the screen does that itself, and leaves the common scene with header,
 * footer and background to a routine. OnEnable repeats only the later part for a screen that had
 * been waiting below another. The page and front layer are driven through two animator flags, and
 * a delayed routine then lifts the Transition mask. The current screen, the history and the masks
 * are shared between screens, so the order of these steps matters.
 */
#include "game/controller/common/BaseController.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Stage.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/TouchParticleControllerExtension.h"
#include "game/view/common_canvas/TransitionCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Common {

namespace {

constexpr const char* commonScene = "Common";

// The returned listener owns its state name and callback, so both outlive the caller. An empty
// callback is accepted and does nothing.
auto OnlyIn(std::string state, Callback<> callback) {
  return [state = std::move(state), callback = std::move(callback)](Animator&, const AnimatorStateInfo& info, int) {
    if (callback && info.IsName(state)) callback();
  };
}

}  // namespace

// A layer of a screen without animations of its own gets those of scenes/common/ScreenLayer.json.
class ScreenLayer : public Component {
 public:
  WIRED_SELF(Animator, animator);
};

Ref<BaseController> BaseController::Instance() {
  return dynamic_cast<BaseController*>(CurrentScreen::Controller().Get());
}

void BaseController::SetInstance(Ref<BaseController> controller) {
  CurrentScreen::SetController(std::move(controller));
}

// Goes by the order of the loaded scenes, not by CurrentScreen, so the result can differ from
// Instance().
Ref<BaseController> BaseController::GetActiveBaseController() {
  for (const auto& scene : SceneManager::Loaded())
    if (auto found = ControllerOf(*scene)) return found;
  return {};
}

Ref<BaseController> BaseController::ControllerOf(const Scene& scene) {
  return dynamic_cast<BaseController*>(CurrentScreen::ControllerOf(scene).Get());
}

void BaseController::SetButtonEnabled(bool value) { BaseButtonAndTransitionManager::SetButtonEnabled(value); }

const std::string& BaseController::SceneName() const { return GetObject().GetScene()->Name(); }

bool BaseController::IsCoreScene(std::string_view sceneName) const {
  return SceneKinds::IsCoreScene(sceneName.empty() ? SceneName() : sceneName);
}

// What a screen declares comes after the parts of this class, and so onto the page.
SceneObject& BaseController::PartsObject() const {
  // While pageParts is still null, parts go onto the canvas root, and while that is null too, onto
  // the screen's own object.
  return pageParts ? *pageParts : sceneCanvasRoot ? *sceneCanvasRoot : GetObject();
}

// The layers come first because the move in needs their animators. The common scene loads in a
// routine, so the page may start moving before header and footer are there.
void BaseController::OnCreate() {
  Time::SetScale(1);
  if (IsPlayBgmCommon()) BgmManager::PlayCommon();
  SetUpLayers();
  if (IsAutoTransition()) StartTransitionInAnimation();
  Log::Debug("Screen {}", SceneName());
  if (SceneName() == "Login") {
    queueDatas().clear();
  } else if (queueDatas().empty()) {
    // An empty history gets this screen as its first entry, without data.
    AddQueueData({SceneName(), {}});
  }
  StartTask(LoadCommonScene());
  TakeOverMasks(IsAutoTransition());
}

void BaseController::SetUpLayers() {
  for (auto* layer : {&GetObject(), sceneCameraRoot.Get(), sceneCanvasRoot.Get(), pageParts.Get()})
    layer->GetTransform().Stretch();
  pageParts->AddComponent<View::CommonCanvas::CanvasScalerExtension>();
  frontSpriteParts->AddComponent<Canvas>()->SetLayer(Layer::FrontSprite);
  popupParts->AddComponent<Canvas>()->SetLayer(Layer::PopupUI);
  popupParts->SetAsLastSibling();  // in front of a page's own results, which cover header and footer from that layer
  popupList = popupParts->AddComponent<View::Common::PopupList>();
  // Both animators must be known before SetPageShown below, which sets their flags. A screen
  // without automatic transition stays hidden from there until it calls
  // StartTransitionInAnimation.
  pagePartsAnimator = AnimatorOf(*pageParts);
  frontSpritePartsAnimator = AnimatorOf(*frontSpriteParts);
  SetPageShown(false);
}

Ref<Animator> BaseController::AnimatorOf(SceneObject& layer) {
  auto animator = layer.GetComponent<Animator>();
  if (!animator) animator = layer.AddComponent<ScreenLayer>()->animator;
  using OnEnter = void (BaseController::*)(Animator&, const AnimatorStateInfo&, int);
  // OnEnterState has two overloads, so the cast picks the one that takes an animator.
  animator->onStateEnter.Add({this, static_cast<OnEnter>(&BaseController::OnEnterState)});
  animator->onStateExit.Add({this, &BaseController::OnExitState});
  return animator;
}

// The target must already have an Animator. Each call adds one more listener, so registering the
// same callback twice runs it twice.
void BaseController::SetAnimationEnterCallBack(SceneObject& target, const std::string& state, Callback<> callback) {
  target.GetComponent<Animator>()->onStateEnter.Add(OnlyIn(state, std::move(callback)));
}
void BaseController::SetAnimationExitCallBack(SceneObject& target, const std::string& state, Callback<> callback) {
  target.GetComponent<Animator>()->onStateExit.Add(OnlyIn(state, std::move(callback)));
}

Routine BaseController::LoadCommonScene() {
  static auto& load = *new std::optional<SceneLoad>;  // several screens may come up at once
  // Read before the first co_await, because another screen may have filled the shared load by the
  // time this one resumes.
  const bool isFirst = !load;
  if (!isFirst) Stage::KeepPicture();  // the last screen's, until this one has set its background
  co_await NextFrame();
  Device::SetNeverSleep(IsNeverSleep());
  // Of two screens that come up together, the first starts the load; the second finds it
  // unfinished, starts none and awaits the same one below. If the scene is missing after a
  // finished load, it is loaded again.
  if (!SceneManager::Get(commonScene) && (!load || load->IsDone())) load = SceneManager::Load(commonScene);
  if (!isFirst && !load->IsDone()) Stage::KeepPicture();
  if (load) co_await *load;
  ShowCommonCanvases();
  if (SceneManager::Active()->Name() != "Login") Log::Debug("CloseBanner");
  SceneManager::SetActive(GetObject().GetScene());
  HeaderCanvasAction();
}

// The canvases must exist by now, which is why LoadCommonScene awaits the common scene before
// calling this.
void BaseController::ShowCommonCanvases() {
  const auto background = BackCanvas::Instance();
  background->RememberThatOf(SceneName(), ViewBackType());
  background->Init(ViewBackType());
  HeaderCanvas::Instance()->SetActive(IsViewHeader());
  FooterCanvas::Instance()->SetActive(IsViewFooter());
  FooterCanvas::Instance()->UpdateFooter();
  TransitionCanvas::Instance()->SetActive(IsViewTransition());
  TouchParticleControllerExtension::Instance()->SetActiveTouchParticle(IsShowTouchParticle());
  StartTask(AsyncUpdateHeader());
}

// Whatever the last screen waited for is over; but the move to this one isn't as long as it has not moved in.
void BaseController::TakeOverMasks(bool movesInByItself) {
  const auto masks = IEventMask::Instance();
  // Has to be asked before HideAll, which would wipe out the answer. The mask returns only for a
  // screen that moves in by itself, where the end of that move lifts it.
  const bool isMoving = masks->CheckIsMask(MaskType::Transition);
  masks->HideAll();
  if (isMoving && movesInByItself) masks->Show(MaskType::Transition);
}

// Coming back from a detail screen.
void BaseController::OnEnable() {
  // On the first enabling the flag is still false, so the work of OnCreate isn't done twice.
  if (!isAliveScene) return;
  Enter(GetObject().GetScene());
  TakeOverMasks(true);
  StartTask(ResetAliveScene());
  SetPageShown(false);
  // Takes back what StartTransitionOutAnimation set when the screen was left.
  SetAnimatorFlag("TransitionOut", false);
  Device::SetNeverSleep(IsNeverSleep());
  ShowCommonCanvases();
  HeaderCanvasAction();
  StartTransitionInAnimation();
}

// Whoever has brought this screen back still finds it in aliveSceneObj for the rest of the frame.
Routine BaseController::ResetAliveScene() {
  co_await NextFrame();
  isAliveScene = false;
  // Waiting screens can be stacked: with A below B below C, coming back to B makes aliveSceneObj
  // point to A, and coming back to A makes it null.
  const auto below = ScreenBelow();
  aliveSceneObj = below ? &below->GetObject() : nullptr;
}

void BaseController::SetAnimatorFlag(const char* name, bool value) {
  for (const auto& animator : {pagePartsAnimator, frontSpritePartsAnimator})
    if (animator) animator->SetBool(name, value);
}

// What nobody sees isn't to be touched.
void BaseController::SetPageShown(bool value) {
  SetAnimatorFlag("TransitionIn", value);
  pageParts->NeedComponent<CanvasGroup>()->SetBlocksTouches(value);
}

// The callback runs after TransitionTime seconds, whatever state the animators are in by then.
void BaseController::StartTransitionInAnimation(Callback<> onfinish) {
  SetPageShown(true);
  StartTask(MakeNextTransitionScene(std::move(onfinish)));
}

Routine BaseController::MakeNextTransitionScene(Callback<> onfinish) {
  co_await Seconds(TransitionTime);
  // Runs while the mask is still up. Even when it finds too many scenes, the mask is lifted and
  // the callback runs.
  CheckScenes();
  IEventMask::Instance()->Hide(MaskType::Transition);
  if (onfinish) onfinish();
}

void BaseController::StartTransitionInAnimationWhenAnimationFinished() {
  SetPageShown(true);
  StartTask(MakeNextTransitionSceneWhenAnimationFinished());
}

Routine BaseController::MakeNextTransitionSceneWhenAnimationFinished() {
  constexpr double interval = 0.1;
  const auto isIn = [](const Ref<Animator>& animator) {
    // A layer without an animator counts as moved in, so it can't hold up the mask.
    if (!animator) return true;
    const auto state = animator->CurrentState();
    return state.IsName("TransitionIn") && state.normalizedTime >= 1;
  };
  // One that has moved in may go on to another state before the other one is there.
  for (std::vector moving{pagePartsAnimator, frontSpritePartsAnimator}; !moving.empty();) {
    std::erase_if(moving, isIn);
    // The wait follows the check, so the mask goes 0.1 seconds after the last animator was found
    // to be in, and never at once.
    co_await Seconds(interval);
  }
  IEventMask::Instance()->Hide(MaskType::Transition);
}

void BaseController::StartTransitionOutAnimation() { SetAnimatorFlag("TransitionOut", true); }

void BaseController::CheckScenes() {
  constexpr int maximumSceneAuthorized = 1, maximumAdditionalSceneAuthorized = 3;
  int screens = 0, additional = 0;
  bool isInTutorial = false;
  for (const auto& scene : SceneManager::Loaded()) {
    const std::string& name = scene->Name();
    // A single core scene among those loaded ends the check for all of them.
    if (IsCoreScene(name)) return;
    const auto screen = ControllerOf(*scene);
    if (screen && screen->isAliveScene) continue;  // waits there on purpose
    ++(IsAdditionalScene(name) ? additional : screens);
    isInTutorial = isInTutorial || IsTutorialScene(name) || IsMovieScene(name);
  }
  // One screen with three additional scenes passes; a second screen or a fourth additional scene
  // doesn't. Screens waiting below aren't counted.
  if (screens > maximumSceneAuthorized || additional > maximumAdditionalSceneAuthorized)
    ResolveDuplicateScenesProblem(isInTutorial);
}

// A screen that can do without data starts anew, alone.
void BaseController::ResolveDuplicateScenesProblem(bool mustReturnToLoginScene) {
  Log::Warning("Too many scenes beside {}", SceneName());
  if (!isSceneWithData && !mustReturnToLoginScene) {
    SceneManager::Load(SceneName(), LoadMode::Replace);
    return;
  }
  // The flag is static and would outlast this screen, while both targets below are entered without
  // data.
  isSceneWithData = false;
  // Nothing is loaded until the player presses OK; the move then replaces the loaded scenes.
  const auto tell = [this](std::string_view text, SceneType target) {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{
                                       .description = LocalizationManager::LocalizeScript(text),
                                       .okAct = [this, target] { OnTransitionSceneStart(target, LoadMode::Replace); }});
  };
  // A tutorial or movie scene among those counted leads to the login, whether or not this screen
  // had data.
  if (mustReturnToLoginScene) {
    tell("問題が発生しました。\nトップページに戻ります。", SceneType::Login);
  } else {
    tell("問題が発生しました。\nマイページに戻ります。", SceneType::Mypage);
  }
}

}  // namespace Varek::Controller::Common
