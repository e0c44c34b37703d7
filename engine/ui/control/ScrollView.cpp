/*
 * Moves a content object inside its parent, the window, by drag, wheel, glide or a set position,
 * and reports when either area has changed. A drag places the content from the two start points
 * noted at its beginning, while the late update measures the speed. Once the finger has left, the
 * same update lets the content glide on and brings it back from beyond its end. Overshoot is the
 * shared measure: each way of moving that respects the ends subtracts it. Apart from OnWheel and
 * OnLateUpdate, the methods that measure or move need a content to be set.
 */
#include "engine/ui/control/ScrollView.h"

#include "engine/core/Time.h"
#include "engine/ui/looks/Counterpart.h"

namespace Engine {

namespace {

// How fast the content comes back from beyond its end, per second.
constexpr float Stiffness = 18;
// The part of a glide's speed that is left after a second.
constexpr float SpeedLeft = 0.135f;
// Units a second below which it is over.
constexpr float Standstill = 1;

// Pulled beyond its end, the content follows less and less, by at most the window's own size.
float Stretched(float overshoot, float viewSize) {
  if (viewSize <= 0) return 0;
  // The share of the window approaches 1 but doesn't reach it. In a window of 100, a pull of 100
  // gives way = 0.55 and moves the content by about 35; copysign keeps the side.
  const float way = std::abs(overshoot) * 0.55f / viewSize;
  return std::copysign((1 - 1 / (way + 1)) * viewSize, overshoot);
}

// One axis of a content that lies from `low` to `high` in a window from `viewLow` to `viewHigh`.
float OvershootOf(float low, float high, float viewLow, float viewHigh, bool startsLow) {
  // A content that fits has no range to scroll in, so it is held at one edge. Otherwise only a gap
  // at an end counts: in a window from 0 to 100, a content from 10 to 250 gives 10 and one from
  // -200 to 80 gives -20.
  if (high - low <= viewHigh - viewLow) return startsLow ? low - viewLow : high - viewHigh;
  return low > viewLow ? low - viewLow : high < viewHigh ? high - viewHigh : 0;
}

// Returns to 0 without swinging, whatever the frame's length.
void SpringBack(float& distance, float& speed, float seconds) {
  // The exact solution of a critically damped spring, not a step by step sum, so a long frame
  // can't make it overshoot or blow up. From distance 10 at rest, 0.1 seconds leave about 4.6.
  const float drive = speed + Stiffness * distance, rest = std::exp(-Stiffness * seconds);
  distance = (distance + drive * seconds) * rest;
  speed = (speed - Stiffness * drive * seconds) * rest;
}

}  // namespace

void ScrollView::SetContent(const Ref<SceneObject>& value) {
  if (!value || content == value) return;
  content = value;
  if (!value->IsChildOf(GetObject())) value->SetParent(&GetObject(), false);
  // The start points of a running drag belong to the old content, so the drag ends here and OnDrag
  // ignores the finger until a new one begins.
  isDragging = false;
  velocity = {};
}

void ScrollView::SetDirections(bool horizontal, bool vertical) {
  isHorizontal = horizontal;
  isVertical = vertical;
}

// The window is the content's parent, which need not be the object that carries this component.
Rect ScrollView::ViewArea() const { return content->Parent()->GetTransform().LocalRect(); }
Rect ScrollView::ContentArea() const {
  const auto& transform = content->GetTransform();
  // The box around the turned and scaled content, in the same space as ViewArea, so the two can be
  // compared directly.
  return Affine2::Of(transform.LocalPosition(), transform.Rotation(), transform.Scale()).Bounds(transform.LocalRect());
}

Vector2 ScrollView::Overshoot(Vector2 moved) const {
  const Rect view = ViewArea(), area = ContentArea();
  // Asks about a move before it is made. Taking the result away from the move puts the content
  // exactly at its end. Fitting content rests at the left and at the top.
  const Vector2 low = area.Min() + moved, high = area.Max() + moved;
  return {isHorizontal ? OvershootOf(low.x, high.x, view.Min().x, view.Max().x, true) : 0,
          isVertical ? OvershootOf(low.y, high.y, view.Min().y, view.Max().y, false) : 0};
}

Vector2 ScrollView::NormalizedPosition() const {
  const Rect view = ViewArea(), area = ContentArea();
  // With a content 300 wide in a window of 100 and 50 hidden on the left, this is 50 / 200 = 0.25.
  // Pulled beyond an end, the result leaves the range from 0 to 1.
  const Vector2 hidden = area.Size() - view.Size(), before = view.Min() - area.Min();
  return {hidden.x > 0 ? before.x / hidden.x : 0, hidden.y > 0 ? before.y / hidden.y : 1};
}

void ScrollView::SetNormalizedPosition(Vector2 value) {
  StopMovement();
  const Rect view = ViewArea(), area = ContentArea();
  const Vector2 hidden = area.Size() - view.Size();
  // The distance from the present place to the wanted one. In the same example, value 1 gives 50 -
  // 200 = -150, which brings the right edges together.
  Vector2 way = view.Min() - area.Min() - hidden * value;
  if (!isHorizontal || hidden.x <= 0) way.x = 0;
  if (!isVertical || hidden.y <= 0) way.y = 0;
  auto& transform = content->GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + way);
}

bool ScrollView::OnWheel(Vector2 way) {
  if (isDragging || !content) return false;
  if (!isVertical) way.x += way.y;  // most wheels have one direction only
  // Showing more of the right side means moving the content left, and showing more of the lower
  // end means moving it up, hence the different signs.
  Vector2 moved{isHorizontal ? -way.x : 0, isVertical ? way.y : 0};
  // Cuts the step at the end: with 30 still hidden below, a step of 50 would overshoot by 20 and
  // becomes 30. At the end nothing remains, and false passes the wheel on.
  if (movement != Movement::Unlimited) moved -= Overshoot(moved);
  if (moved.Length() < 0.01f) return false;
  StopMovement();
  auto& transform = content->GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + moved);
  return true;
}

bool ScrollView::WantsDrag(const Pointer& pointer) const {
  const Vector2 way = pointer.position - pointer.pressPosition;
  // The longer part of the way since the press decides; equal parts count as vertical.
  return std::abs(way.x) > std::abs(way.y) ? isHorizontal : isVertical;
}

void ScrollView::OnBeginDrag(const Pointer& pointer) {
  isDragging = true;
  velocity = {};
  // Measured in the parent's space, because the content's own space moves along with the drag.
  fingerStart = content->Parent()->GetTransform().World().Inverse().Apply(pointer.position);
  contentStart = lastPosition = content->GetTransform().AnchoredPosition();
}

void ScrollView::OnDrag(const Pointer& pointer) {
  if (!isDragging) return;
  auto& transform = content->GetTransform();
  const Vector2 finger = content->Parent()->GetTransform().World().Inverse().Apply(pointer.position);
  // Counted from the start of the drag, not from the last event, so the stretching and clamping
  // below don't add up from one event to the next.
  Vector2 target = contentStart + finger - fingerStart;
  if (!isHorizontal) target.x = transform.AnchoredPosition().x;
  if (!isVertical) target.y = transform.AnchoredPosition().y;
  if (movement != Movement::Unlimited) {
    // Overshoot expects a move from the present place, not a position.
    const Vector2 beyond = Overshoot(target - transform.AnchoredPosition());
    const Vector2 view = ViewArea().Size();
    target -= beyond;
    if (movement == Movement::Elastic) target += {Stretched(beyond.x, view.x), Stretched(beyond.y, view.y)};
  }
  transform.SetAnchoredPosition(target);
}

void ScrollView::Shift(Vector2 way) {
  auto& transform = content->GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + way);
  // Both notes move along. Otherwise the next OnDrag would undo the shift, and the late update
  // would take it for speed.
  contentStart += way;
  lastPosition += way;
}

// The velocity stays as measured; the next late update glides on with it.
void ScrollView::OnEndDrag(const Pointer& pointer) { isDragging = false; }

void ScrollView::OnDisable() {
  isDragging = false;
  velocity = {};
}

void ScrollView::OnLateUpdate() {
  if (!content) return;
  const float seconds = static_cast<float>(Time::UnscaledDelta());
  auto& transform = content->GetTransform();
  if (isDragging && hasInertia && seconds > 0) {
    const Vector2 speed = (transform.AnchoredPosition() - lastPosition) / seconds;
    // Blends in a tenth of the new speed per hundredth of a second, all of it from 0.1 seconds on.
    // This evens out jerky input, and a finger that rests before it leaves brings the speed down
    // again.
    velocity += (speed - velocity) * std::min(seconds * 10, 1.0f);
  } else if (!isDragging) {
    Glide(seconds);
  }
  // Stored after the glide and before telling, so the next measurement starts from where this
  // frame left the content.
  lastPosition = transform.AnchoredPosition();
  Tell();
}

void ScrollView::Glide(float seconds) {
  Vector2 beyond = movement == Movement::Unlimited ? Vector2{} : Overshoot();
  if (velocity == Vector2{} && beyond == Vector2{}) return;
  const auto move = [&](float position, float& distance, float& speed) {
    if (distance != 0 && movement == Movement::Elastic) {
      // The end is fixed while the spring changes the distance to it. Distance and speed must both
      // be small to stop, as a fast content may just be passing its end.
      const float end = position - distance;
      SpringBack(distance, speed, seconds);
      if (std::abs(distance) < 0.1f && std::abs(speed) < Standstill) distance = speed = 0;
      return end + distance;
    }
    if (distance != 0) speed = 0;
    // The power makes the loss independent of the frame rate: a speed of 1000 is 135 after one
    // second, however many frames it took. Without inertia the glide ends at once.
    speed *= hasInertia ? std::pow(SpeedLeft, seconds) : 0;
    if (std::abs(speed) < Standstill) speed = 0;
    return position - distance + speed * seconds;
  };
  auto& transform = content->GetTransform();
  const Vector2 from = transform.AnchoredPosition();
  transform.SetAnchoredPosition({move(from.x, beyond.x, velocity.x), move(from.y, beyond.y, velocity.y)});
}

void ScrollView::Tell() {
  const Rect view = ViewArea(), area = ContentArea();
  if (view == lastView && area == lastArea) return;
  // Noted before the calls, so if a listener moves the content again, the next frame still sees
  // the difference.
  lastView = view;
  lastArea = area;
  OnScrolled();
  onValueChanged(NormalizedPosition());
}

void ScrollView::OnCopied(const Component& original) {
  const auto& other = static_cast<const ScrollView&>(original);
  content = Counterpart(*this, original, other.Content());
  movement = other.movement;
  SetDirections(other.isHorizontal, other.isVertical);
  hasInertia = other.hasInertia;
}

}  // namespace Engine
