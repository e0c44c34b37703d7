/*
 * Translates between page numbers and normalized scroll positions, and holds the target that
 * derived views move towards. Drags pass through the ScrollView first; the position it arrives at
 * is then stretched and handed to OnPulled. SetTarget only stores a place, and the view moves when
 * GoToTarget is called.
 */
#include "game/view/common/scroll/SnapView.h"

namespace Varek::View::Common {

void SnapView::SetPager(const Ref<ScrollSnapPager>& value) {
  // A replaced pager is destroyed with its object; setting the same one again must not do that.
  if (scrollSnapPager && !(scrollSnapPager == value)) scrollSnapPager->GetObject().Destroy();
  scrollSnapPager = value;
}
void SnapView::SetScrollSnapPagerActive(bool isActive) {
  if (scrollSnapPager) scrollSnapPager->GetObject().SetActive(isActive);
}
void SnapView::SetSnapPagerYPosition(float y) {
  if (scrollSnapPager) scrollSnapPager->SetSnapPagerYPosition(y);
}

void SnapView::OnBeginDrag(const Pointer& pointer) {
  ScrollView::OnBeginDrag(pointer);
  startPos = NormalizedPosition();
  OnGrabbed();
}

void SnapView::OnDrag(const Pointer& pointer) {
  ScrollView::OnDrag(pointer);
  if (!IsDragging()) return;
  const Vector2 position = NormalizedPosition();
  // The base has moved the view by the finger's way, and the rest is added here. From 0.25 to 0.30
  // with velocity 2 gives 0.35.
  OnPulled(position + (position - startPos) * (velocity - 1), pointer);
}

void SnapView::OnEndDrag(const Pointer& pointer) {
  ScrollView::OnEndDrag(pointer);
  OnReleased();
  if (onDragEndDelegate) onDragEndDelegate();
}

bool SnapView::HasPages(Axis axis) const {
  return (axis == Axis::Horizontal ? IsHorizontal() : IsVertical()) && Pages(axis) > 0;
}

int SnapView::PageAt(float position, int pages) {
  // Of 4 pages, position 0.4 lies at 1.2 and gives page 1; 0.5 lies at 1.5 and gives 2.
  return static_cast<int>(std::nearbyint(position * static_cast<float>(pages - 1)));
}

Vector2 SnapView::PlaceOf(int horizontalPage, int verticalPage) const {
  const auto placeOf = [](int page, int pages) {
    // Of 4 pages, page 1 stands at a third. A single page stands at 0, which avoids a division by
    // zero.
    return pages > 1 ? static_cast<float>(page) / static_cast<float>(pages - 1) : 0;
  };
  return {placeOf(horizontalPage, HorizontalPages), placeOf(verticalPage, VerticalPages)};
}

Vector2 SnapView::GetSnapPosition() const {
  const Vector2 place = PlaceOf(TargetPage(), VIndex), now = NormalizedPosition();
  return {HasPages(Axis::Horizontal) ? place.x : now.x, HasPages(Axis::Vertical) ? place.y : now.y};
}

void SnapView::SetTarget(int horizontalPage, int verticalPage) {
  targetPosition = PlaceOf(horizontalPage, verticalPage);
}

Vector2 SnapView::WayToTarget() const {
  const Vector2 hidden = ContentArea().Size() - ViewArea().Size(), way = targetPosition - NormalizedPosition();
  // Content no larger than the view cannot scroll. Its way counts as none, or IsAtTarget would
  // wait for a movement that cannot happen.
  return {HasPages(Axis::Horizontal) && hidden.x > 0 ? way.x : 0, HasPages(Axis::Vertical) && hidden.y > 0 ? way.y : 0};
}

bool SnapView::IsAtTarget() const {
  constexpr float nothing = 1e-5f;
  return WayToTarget().Length() < nothing;
}

void SnapView::GoToTarget(float part) { SetNormalizedPosition(NormalizedPosition() + WayToTarget() * part); }

}  // namespace Varek::View::Common
