/*
 * Slides a guild battle's stage camera and status panels sideways by one step for each accepted
 * click. TurnTo stores the direction, updates the arrows and tells the current screen; Slide then
 * derives its targets from the stored direction, so TurnTo has to come first. The tween kept in
 * sliding blocks further clicks while it runs.
 */
#include "game/view/common/button/TouchScreenButtonView.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Common {

using EventHandler::GvgBattle::GvgType;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;

static constexpr float slideTime = 0.2f;
static constexpr float panelStep = -750, cameraStep = 16;  // for a turn to the left
static constexpr const char* cameraRootName = "SceneCameraRoot";

void TouchScreenButtonView::OnCreate() {
  leftButton->touchScreenButtonObject = rightButton->touchScreenButtonObject = &GetObject();
  ShowArrows();
}

// It may appear after this view.
Ref<SceneObject> TouchScreenButtonView::StageCameraRoot() {
  if (stageCameraRoot) return stageCameraRoot;
  GvgType type{};
  CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { type = screen.OnGetGvgType(); });
  const auto stage = SceneManager::Get(type == GvgType::Ver1 ? "GvgBattlePlay" : "GvgBattlePlayVer2");
  // Without a loaded stage the result is empty and Slide moves the panels alone; the next call
  // searches again.
  if (!stage) return {};
  for (SceneObject* root : stage->Roots())
    if (const auto found = root->Name() == cameraRootName ? Ref(root) : root->Child(cameraRootName))
      stageCameraRoot = found;
  return stageCameraRoot;
}

void TouchScreenButtonView::ShowArrows() const {
  rightButton->GetObject().SetActive(ArrowButtonVisible && direction != Direction::Left);
  leftButton->GetObject().SetActive(ArrowButtonVisible && direction != Direction::Right);
  if (ArrowButtonVisible) backLineIcon->GetObject().SetActive(direction != Direction::Right);
}

void TouchScreenButtonView::ArrowButtonVisibleChange(bool val) {
  ArrowButtonVisible = val;
  Log::Debug("ArrowButtonVisibleChange : hide");
  ShowArrows();
}

void TouchScreenButtonView::TurnTo(Direction value) {
  direction = value;
  ShowArrows();
  CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { screen.OnSetScreenDirection(value); });
}

void TouchScreenButtonView::SlideButtonClicked(Direction dir) {
  if (sliding.IsRunning()) return;
  const Direction before = direction;
  // A step of 1 from -1 leads to 0; from 1 the clamp keeps 1, so no slide starts at the end.
  TurnTo(static_cast<Direction>(std::clamp(static_cast<int>(before) + static_cast<int>(dir), -1, 1)));
  if (direction != before) sliding = Slide();
}

void TouchScreenButtonView::SlideToCenterPos() {
  // Unlike a click this doesn't wait: the running slide still heads for the old target and would
  // pull against the new one.
  sliding.Kill();
  TurnTo(Direction::Center);
  sliding = Slide();
}

void TouchScreenButtonView::PositionReset() {
  sliding.Kill();
  TurnTo(Direction::Center);
  Slide().Complete();
}

Tween TouchScreenButtonView::Slide() {
  // The targets depend on direction alone, so a slide after one that was cut short still ends
  // right: 1 gives -750 for the panels and 16 for the camera, -1 gives 750 and -16.
  const auto steps = static_cast<float>(direction);
  Sequence both;
  both.SetUnscaled();  // also in a replay that stands
  if (statusUiView.Get()) both.Join(Tween::MoveX(statusUiView, steps * panelStep, slideTime).SetEase(Ease::InOutCubic));
  if (const auto camera = StageCameraRoot())
    both.Join(Tween::MoveX(camera, steps * cameraStep, slideTime).SetEase(Ease::InOutCubic));
  return both;
}

}  // namespace Varek::View::Common
