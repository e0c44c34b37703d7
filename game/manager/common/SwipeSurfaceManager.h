#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/PointerEvents.h"
#include "game/Varek.h"

namespace Varek::Manager::Common {

enum class SwipeDirection { None = -1, Up, Left, Down, Right };

// An area on which the player swipes. It tells the screen once for each swipe, and when the finger is lifted.
class SwipeSurfaceManager : public Component, public IBeginDrag, public IDrag, public IEndDrag {
 public:
  using SwipeDirection = Common::SwipeDirection;

  // In pixels, and pixels a second.
  void InitValues(float newMinSwipeDistance, float newMinSwipeSpeed);
  // Ignores the finger for a moment: a page has turned by itself, and a swipe that is under way must not turn another.
  void ResetSwipe();

  void OnBeginDrag(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;
  void OnEndDrag(const Pointer& pointer) override;

  // Upwards and downwards win on the exact diagonals.
  static SwipeDirection ComputeSwipeDirection(float x, float y);

 protected:
  void OnEnable() override { ResetSwipe(); }
  void OnDisable() override;

 private:
  AUTHORED(float, minSwipeDistance, 25);
  AUTHORED(float, minSwipeSpeed, 150);
  AUTHORED(float, inactiveTimeBetweenSwipe, 0);

  bool canSwipe = false;
  Vector2 swipeStartPosition;
  double swipeStartTime = 0;
};

}  // namespace Varek::Manager::Common

namespace Varek::EventHandler::Common {

class ISwipeSurfaceEventHandler {
 public:
  virtual void OnSwipe(Manager::Common::SwipeDirection direction, Ref<SceneObject> surface) = 0;
  virtual void OnRelease(Ref<SceneObject> surface) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek {
using EventHandler::Common::ISwipeSurfaceEventHandler;
using Manager::Common::SwipeDirection;
using Manager::Common::SwipeSurfaceManager;
}  // namespace Varek
