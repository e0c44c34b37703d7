/*
 * Moves a popup in and out and fits its height to its text. DoShow puts the popup at its starting
 * state, activates it and then runs PopupAnimation, at once or through ShowLater; Hide runs the
 * same animation the other way. The canvasGroup is found or added in PrepareToAppear, so DoShow
 * has to come before a fade in either direction.
 */
#include "game/view/common/popup/PopupView.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/popup/PopupList.h"

namespace Varek::View::Common {

namespace {
constexpr Vector2 below{0, -170};
constexpr double expandTime = 0.5, shrinkTime = 0.25;
}  // namespace

void PopupView::DoShow(SceneObject& container, Callback<> action, float delay) {
  GetObject().SetParent(&container, false);
  // Comes before activation, so that the popup doesn't flash at its final place or at full
  // opacity.
  PrepareToAppear();
  GetObject().SetActive(true);
  if (delay > 0) {
    StartTask(ShowLater(delay, std::move(action)));
  } else {
    PopupAnimation(std::move(action), true);
  }
}

void PopupView::PrepareToAppear() {
  canvasGroup = GetComponent<CanvasGroup>();
  if (!canvasGroup) canvasGroup = GetObject().AddComponent<CanvasGroup>();
  auto& transform = GetObject().GetTransform();
  switch (animationType) {
    // Expand falls through because it starts both lower down and transparent.
    case PopupAnimationType::Expand: transform.SetLocalPosition(below); [[fallthrough]];
    case PopupAnimationType::Fade: canvasGroup->SetAlpha(0); break;
    case PopupAnimationType::Slide: transform.SetLocalPosition({ScreenWidth(), 0}); break;
    case PopupAnimationType::None: break;
  }
}

Routine PopupView::ShowLater(float delay, Callback<> action) {
  const auto layer = GetComponentInParent<PopupList>();
  // The layer may be missing, when the popup was put in a container outside a PopupList.
  if (layer) layer->SetDimmed(false);
  co_await UnscaledSeconds(delay);
  if (layer) layer->SetDimmed(true);
  PopupAnimation(std::move(action), true);
}

void PopupView::PopupAnimation(Callback<> action, bool show) {
  const auto run = [&](Tween tween) { return tween.SetUnscaled(); };
  const auto fade = [&](double seconds) { return run(Tween::Fade(canvasGroup, show ? 1 : 0, seconds)); };
  auto& object = GetObject();
  Tween::Kill(object);  // it may be closed while it still opens
  switch (animationType) {
    case PopupAnimationType::Expand: {
      const double seconds = show ? expandTime : shrinkTime;
      fade(seconds);
      // The fade above takes equally long, so the action hangs on the move alone.
      run(Tween::MoveLocal(object, show ? Vector2() : below, seconds)).SetEase(Ease::OutQuart).OnComplete(action);
      break;
    }
    case PopupAnimationType::Fade: fade(AppearDisappearSpeed).OnComplete(action); break;
    case PopupAnimationType::Slide:
      // A slide enters from the right, from +width to 0, and leaves to the left, from 0 to -width.
      run(Tween::MoveLocal(object, {show ? 0 : -ScreenWidth(), 0}, AppearDisappearSpeed))
          .SetEase(Ease::Linear)
          .OnComplete(action);
      break;
    case PopupAnimationType::None:
      // Without a tween the action runs before this method returns, so callers can't count on a
      // later frame.
      if (action) action();
  }
}

void PopupView::GrowWith(Text& text) {
  constexpr float air = 44, tallest = 1160;
  auto& transform = GetObject().GetTransform();
  const Vector2 size = transform.Size();
  // Swaps the text box's height for the needed one plus air. A popup 600 high with a box of 200
  // and words needing 400 becomes 600 + 400 + 44 - 200 = 844. Words needing 1000 would give 1444,
  // which is cut to 1160 and makes the text shrink to fit.
  const float height = size.y + text.PreferredHeight() + air - text.GetObject().GetTransform().Size().y;
  if (height > size.y) transform.SetSize({size.x, std::min(height, tallest)});
  if (height <= tallest) return;
  TextStyle style = text.Style();
  style.fitsBox = true;
  // The present size is the upper limit, so that fitting doesn't enlarge the words.
  style.maxSize = style.size;
  text.SetStyle(style);
}

float PopupView::ScreenWidth() const {
  const auto scaler = GetComponentInParent<CanvasScaler>();
  return scaler ? scaler->Reference().x : CanvasScaler().Reference().x;
}

TaskHandle PopupView::ExecuteCoroutine(Routine task) { return CurrentScreen::Run(std::move(task)); }

}  // namespace Varek::View::Common
