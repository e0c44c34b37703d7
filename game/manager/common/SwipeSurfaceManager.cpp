/*
 * Turns the drag of a finger into one of four directions and tells the current screen. A drag
 * begins by noting place and time; each later move is measured against both, and once it is long
 * and fast enough the direction goes out. canSwipe gates this: it closes with each swipe sent and
 * reopens by a timer.
 */
#include "game/manager/common/SwipeSurfaceManager.h"

#include "engine/core/Time.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::Manager::Common {

static constexpr const char* unblocking = "SetCanSwipe";

void SwipeSurfaceManager::InitValues(float newMinSwipeDistance, float newMinSwipeSpeed) {
  constexpr float pause = 0.75f;
  minSwipeDistance = newMinSwipeDistance;
  minSwipeSpeed = newMinSwipeSpeed;
  inactiveTimeBetweenSwipe = pause;
}

void SwipeSurfaceManager::ResetSwipe() {
  canSwipe = false;
  // A pause still running is dropped first, or its older timer would open the gate too early.
  CancelInvoke(unblocking);
  Invoke(unblocking, inactiveTimeBetweenSwipe, [this] { canSwipe = true; });
}

void SwipeSurfaceManager::OnDisable() {
  canSwipe = false;
  CancelInvoke(unblocking);
}

void SwipeSurfaceManager::OnBeginDrag(const Pointer& pointer) {
  swipeStartPosition = pointer.position;
  swipeStartTime = Time::UnscaledNow();
}

void SwipeSurfaceManager::OnDrag(const Pointer& pointer) {
  if (!canSwipe) return;
  const Vector2 way = pointer.position - swipeStartPosition;
  const float length = way.Length(), seconds = static_cast<float>(Time::UnscaledNow() - swipeStartTime);
  // With 25 pixels and 150 a second, 30 pixels in 0.1 s (300 a second) pass, but 30 in 0.5 s (60)
  // do not. Zero seconds leave before the division.
  if (seconds <= 0 || length < minSwipeDistance || length / seconds < minSwipeSpeed) return;
  // The gate closes before the screen hears of the swipe, so a ResetSwipe from its handler merely
  // restarts the pause.
  ResetSwipe();
  CurrentScreen::Send<ISwipeSurfaceEventHandler>(
      [&](ISwipeSurfaceEventHandler& screen) { screen.OnSwipe(ComputeSwipeDirection(way.x, way.y), &GetObject()); });
}

void SwipeSurfaceManager::OnEndDrag(const Pointer& pointer) {
  CurrentScreen::Send<ISwipeSurfaceEventHandler>(
      [this](ISwipeSurfaceEventHandler& screen) { screen.OnRelease(&GetObject()); });
}

SwipeDirection SwipeSurfaceManager::ComputeSwipeDirection(float x, float y) {
  // Tested first, since 0 >= 0 would make Up of no movement at all.
  if (x == 0 && y == 0) return SwipeDirection::None;
  if (y >= std::abs(x)) return SwipeDirection::Up;
  if (y <= -std::abs(x)) return SwipeDirection::Down;
  return x < 0 ? SwipeDirection::Left : SwipeDirection::Right;
}

}  // namespace Varek::Manager::Common
