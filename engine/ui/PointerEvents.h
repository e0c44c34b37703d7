#pragma once
#include "engine/core/scene/SceneObject.h"

namespace Engine {

// A finger on the screen, from its touch until it is lifted. Places are in world coordinates: pixels from the lower
// left corner of the screen.
struct Pointer {
  int finger = 0;
  Vector2 position, delta;  // delta: since the last event
  Vector2 pressPosition;
  double pressTime = 0;      // unscaled
  Ref<SceneObject> hit;      // the foremost object under the finger now
  Ref<SceneObject> pressed;  // that took the touch
  Ref<SceneObject> dragged;  // that takes the drag
  bool isDragging = false;
  bool canClick = false;
};

// What fingers do. A component implements what it wants to hear; an event goes to the foremost object under the finger
// that has an enabled component for it, or to the nearest of its parents that does.

class IPointerDown {
 public:
  virtual void OnPointerDown(const Pointer& pointer) = 0;
};
// To the object that took the touch, wherever the finger is by then; also when a drag takes the finger over.
class IPointerUp {
 public:
  virtual void OnPointerUp(const Pointer& pointer) = 0;
};
// After OnPointerUp, when the finger was lifted over the object that it had touched and neither a long press nor the
// drag of another object came between.
class IPointerClick {
 public:
  virtual void OnPointerClick(const Pointer& pointer) = 0;
};
// These two go to the object under the finger and to all its parents.
class IPointerEnter {
 public:
  virtual void OnPointerEnter(const Pointer& pointer) = 0;
};
class IPointerExit {
 public:
  virtual void OnPointerExit(const Pointer& pointer) = 0;
};
// Held for half a second without a drag. No click follows.
class ILongPress {
 public:
  virtual void OnLongPress(const Pointer& pointer) = 0;
};

class IBeginDrag {
 public:
  virtual void OnBeginDrag(const Pointer& pointer) = 0;
};
class IDrag {
 public:
  virtual void OnDrag(const Pointer& pointer) = 0;
  // A finger has touched the object or something on it.
  virtual void OnTouch(const Pointer& pointer) {}
  // Whether a drag that begins like this is meant for the object; if not, those that it stands on are asked.
  virtual bool WantsDrag(const Pointer& pointer) const { return true; }
};
class IEndDrag {
 public:
  virtual void OnEndDrag(const Pointer& pointer) = 0;
};

// Goes to the nearest object upwards that has an enabled component for the event, and gives that object.
template <class Interface, class F>
Ref<SceneObject> SendEventUpwards(SceneObject* from, F&& call) {
  for (Ref<SceneObject> at = from; at; at = at->Parent())
    if (SendEvent<Interface>(*at, call)) return at;
  return {};
}

}  // namespace Engine
