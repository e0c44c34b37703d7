/*
 * Zooms the content of a scroll view by the change in distance between two fingers. UpdateScale
 * decides in each frame whether a pinch goes on, hands its spread to Pinch, and turns dragging off
 * and on. Pinch and Reset both end in Show, which applies scale and position together. The scale
 * survives a Reset.
 */
#include "game/view/character_board/CharacterboardPinchZoom.h"

#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/ScrollView.h"

namespace Varek::View::CharacterBoard {

void CharacterboardPinchZoom::UpdateScale(ScrollView& scrollView) {
  const auto fingers = Input::FingersDown();
  // Both fingers have to be on the viewport for a pinch to begin, but one under way goes on when
  // they leave it.
  const bool isPinching =
      fingers.size() == 2 && (isPinch || std::ranges::all_of(fingers, [this](const Input::Touch& finger) {
                                return IsPointerOnViewport(finger.position);
                              }));
  if (isPinching) {
    const Vector2 now = fingers[0].position - fingers[1].position;
    // Where the fingers were a frame ago. If they were 180 pixels apart and are now 200, the
    // spread is 20 and the scale grows by 20 * 0.0025 = 0.05.
    const Vector2 before = now - (fingers[0].delta - fingers[1].delta);
    Pinch(scrollView, now.Length() - before.Length());
  }
  // Set after Pinch, which needs the last frame's value to notice that a pinch begins.
  isPinch = isPinching;
  if (isPinch && scrollView.IsHorizontal()) scrollView.SetDirections(false, false);
  if (fingers.empty() && !scrollView.IsHorizontal()) scrollView.SetDirections(true, true);
}

void CharacterboardPinchZoom::Pinch(ScrollView& scrollView, float spread) {
  // Divided by the scale to hold for any other: -100 at scale 0.5 is kept as -200, and at 0.75 the
  // content lies at -150.
  if (!isPinch) centerPosition = scrollView.Content()->GetTransform().AnchoredPosition() / zoomScale;
  zoomScale = std::clamp<float>(zoomScale + spread * zoomSpeed, zoomMinScale, zoomMaxScale);
  Show(scrollView, centerPosition * zoomScale);
}

void CharacterboardPinchZoom::Reset(ScrollView& scrollView) {
  isPinch = false;
  centerPosition = {};
  // Takes the present position as one for scale 1, so the content must be placed anew before each
  // call.
  Show(scrollView, scrollView.Content()->GetTransform().AnchoredPosition() * zoomScale);
}

void CharacterboardPinchZoom::Show(ScrollView& scrollView, Vector2 position) const {
  auto& transform = scrollView.Content()->GetTransform();
  transform.SetScale({zoomScale, zoomScale});
  transform.SetAnchoredPosition(position);
}

bool CharacterboardPinchZoom::IsPointerOnViewport(Vector2 screenPosition) const {
  for (const auto& hit : Stage::ObjectsAt(screenPosition)) {
    if (hit->Name() == "Viewport") return true;
    if (hit->Name() != "BackgroundImage") return false;
  }
  return false;
}

}  // namespace Varek::View::CharacterBoard
