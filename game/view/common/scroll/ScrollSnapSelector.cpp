/*
 * Turns a current page into a target position and glides the view there while no finger holds it.
 * A drag, an arrow and the timer all change HIndex and VIndex first and call SetTarget after, so
 * that OnUpdate finds the way still to go. A drag runs through OnGrabbed, OnPulled and OnReleased,
 * and the last one picks the page to rest on. Grabbing stops both scrolling tasks; letting go
 * starts the one that waits and then begins the other anew.
 */
#include "game/view/common/scroll/ScrollSnapSelector.h"

#include "engine/core/Time.h"
#include "engine/ui/layout/Layout.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Common {

// --- Setting up

void ScrollSnapSelector::OnStart() {
  if (isAutoStart) SetUp(true);
}

void ScrollSnapSelector::InitScrollSnapSelector(int horizontalPages, int verticalPages, int hIndex, int vIndex,
                                                bool isDisplayDot) {
  if (isAutoStart) return;
  HIndex = hIndex;
  VIndex = vIndex;
  HorizontalPages = horizontalPages;
  VerticalPages = verticalPages;
  SetUp(isDisplayDot);
}

void ScrollSnapSelector::SetUp(bool isDisplayDot) {
  SetTarget(HIndex, VIndex);
  if (Pager()) Pager()->InitScrollSnapPager(this, isDisplayDot);
  // OnEnable can come before the page counts are known; until this is set it leaves the timer
  // alone.
  isSetUp = true;
  StartAutoScroll();
}

// Its task ended when the view was hidden, such as under a detail screen.
void ScrollSnapSelector::OnEnable() {
  if (isSetUp) StartAutoScroll();
}

void ScrollSnapSelector::InitPosition(int hIndex, int vIndex) {
  HIndex = hIndex;
  VIndex = vIndex;
  SetTarget(HIndex, VIndex);
  Layout::Update(GetObject());  // pages that were made just now count, too
  GoToTarget();
  if (Pager() && !isAutoStart) Pager()->InitScrollSnapPager(this, true);
}

// --- Gliding

void ScrollSnapSelector::OnUpdate() {
  if (std::exchange(ForcePositionUpdate, false)) SetTarget(HIndex, VIndex);
  if (IsDragging()) return;
  Glide();
  currentSwipeVelocity = {};
}

void ScrollSnapSelector::Glide() {
  constexpr float nearlyThere = 0.009f;
  if (IsAtTarget()) return;
  // The part is taken of what is left, so the glide slows down: at 60 frames a second and Smooth
  // 10 it is a sixth a frame. The clamp lets a long frame land on the target instead of beyond it.
  const float part = std::clamp(Smooth * static_cast<float>(Time::UnscaledDelta()), 0.0f, 1.0f);
  // Parts of a remainder never add up to the whole, so the last bit is done in one go once less
  // than nearlyThere would be left.
  GoToTarget(WayToTarget().Length() * (1 - part) < nearlyThere ? 1 : part);
  if (IsAtTarget() && dragUpdateEndDelegate) dragUpdateEndDelegate();
}

// --- The finger

void ScrollSnapSelector::OnGrabbed() {
  StopAutoScroll();
  startDragHIndex = HIndex;
  startDragVIndex = VIndex;
}

void ScrollSnapSelector::OnPulled(Vector2 position, const Pointer& pointer) {
  // SnapView multiplies the finger's way, which can point beyond the ends. Clamped, it also keeps
  // PageAt between the first and the last page.
  position = {std::clamp(position.x, 0.0f, 1.0f), std::clamp(position.y, 0.0f, 1.0f)};
  SetNormalizedPosition(position);
  // Fast fingers are reported several times in a frame.
  if (std::exchange(swipeFrame, Time::FrameCount()) != Time::FrameCount()) currentSwipeVelocity = {};
  currentSwipeVelocity -= pointer.delta;
  if (HasPages(Axis::Horizontal)) HIndex = PageAt(position.x, HorizontalPages);
  if (HasPages(Axis::Vertical)) VIndex = PageAt(position.y, VerticalPages);
  SetTarget(HIndex, VIndex);
  OnScrollSnapUpdateIndex();
}

void ScrollSnapSelector::OnReleased() {
  const Vector2 position = NormalizedPosition();
  if (HasPages(Axis::Horizontal))
    HIndex = PageAfterSwipe(Axis::Horizontal, position.x, currentSwipeVelocity.x, startDragHIndex);
  if (HasPages(Axis::Vertical))
    VIndex = PageAfterSwipe(Axis::Vertical, position.y, currentSwipeVelocity.y, startDragVIndex);
  SetTarget(HIndex, VIndex);
  OnScrollSnapUpdateIndex();
  if (isAutoScroll) continuing = StartTask(ContinueAutoScroll());
}

// A fast swipe turns the page even if the nearest one is still where the drag began. Of 5 pages,
// position 0.3 lies at 1.2, so page 1 is nearest; from start page 1 a speed of 25 leads to 2,
// while -25 points back to 1 and stays.
int ScrollSnapSelector::PageAfterSwipe(Axis axis, float position, float speed, int startPage) const {
  const int last = Pages(axis) - 1;
  int page = PageAt(position, last + 1);
  if (std::abs(speed) > swipeIncrementSpeedThreshold && page == startPage) {
    const int side = position * static_cast<float>(last) < static_cast<float>(page) ? -1 : 1;
    if (speed * static_cast<float>(side) > 0) page += side;
  }
  page = std::clamp(page, 0, last);
  if (!isLoopScroll || page != startPage) return page;
  // Still on the start page at an end, a looping view wraps around, here at any speed in that
  // direction.
  return speed > 0 && page == last ? 0 : speed < 0 && page == 0 ? last : page;
}

void ScrollSnapSelector::MovePage(Axis axis, int by) {
  int& index = axis == Axis::Horizontal ? HIndex : VIndex;
  const int last = std::max(Pages(axis) - 1, 0);
  index += by;
  // What goes beyond an end is not carried over: in a loop, two steps from the last page also lead
  // to page 0.
  if (index > last) index = isLoopScroll ? 0 : last;
  if (index < 0) index = isLoopScroll ? last : 0;
  SetTarget(HIndex, VIndex);
  OnScrollSnapUpdateIndex();
}

void ScrollSnapSelector::OnScrollSnapUpdateIndex() {
  autoScrollIntervalTimer = 0;
  CurrentScreen::Send<IScrollSnapEventHandler>(
      [this](IScrollSnapEventHandler& screen) { screen.OnScrollSnapUpdateIndex(HIndex, VIndex, &GetObject()); });
}

// --- By itself

void ScrollSnapSelector::StartAutoScroll() {
  StopAutoScroll();
  if (isAutoScroll) autoScroll = StartTask(AutoScroll());
}

void ScrollSnapSelector::StopAutoScroll() {
  autoScroll.Stop();
  continuing.Stop();
}

Routine ScrollSnapSelector::AutoScroll() {
  autoScrollIntervalTimer = 0;
  while (true) {
    co_await Until([this] { return IsIntervalOver(); });
    ShowNextPage();
  }
}

bool ScrollSnapSelector::IsIntervalOver() {
  // Counts as it is asked, so it must be asked once a frame.
  autoScrollIntervalTimer += static_cast<float>(Time::UnscaledDelta());
  if (autoScrollIntervalTimer <= intervalTime) return false;
  autoScrollIntervalTimer = 0;
  return true;
}

// Both axes step together, and one at its end returns to 0 unless an axis before it has moved.
// With 3 by 2 pages: (0,0), (1,1), (2,1), (0,0). It starts over even if isLoopScroll is off.
void ScrollSnapSelector::ShowNextPage() {
  bool hasMoved = false;
  const auto advance = [&](Axis axis, int& index) {
    if (!HasPages(axis)) return;
    if (index < Pages(axis) - 1) {
      index++;
      hasMoved = true;
    } else if (!hasMoved) {
      index = 0;
    }
  };
  advance(Axis::Horizontal, HIndex);
  advance(Axis::Vertical, VIndex);
  SetTarget(HIndex, VIndex);
}

Routine ScrollSnapSelector::ContinueAutoScroll() {
  constexpr double pause = 1;
  co_await Until([this] { return IsAtTarget(); });
  co_await UnscaledSeconds(pause);
  autoScroll = StartTask(AutoScroll());
}

}  // namespace Varek::View::Common
