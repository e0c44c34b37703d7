#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/PointerEvents.h"

namespace Engine {

// A window on a larger content, which follows the finger. A RectMask on the window hides what lies outside.
class ScrollView : public Component, public IBeginDrag, public IDrag, public IEndDrag {
 public:
  enum class Movement { Unlimited, Elastic, Clamped };
  // The normalized position, once in each frame in which it changed.
  Event<Vector2> onValueChanged;

  // What is moved, within its parent: the child "content", unless another object took its place. The one before stays
  // as it is; who doesn't come back to it hides or destroys it.
  Ref<SceneObject> Content() const { return content; }
  void SetContent(const Ref<SceneObject>& value);

  bool IsHorizontal() const { return isHorizontal; }
  bool IsVertical() const { return isVertical; }
  void SetDirections(bool horizontal, bool vertical);
  void SetMovement(Movement value) { movement = value; }
  void SetInertia(bool value) { hasInertia = value; }

  // (0, 0) at the lower left end of the content, (1, 1) at the upper right one. A content that fits into the window
  // stands at (0, 1).
  Vector2 NormalizedPosition() const;
  void SetNormalizedPosition(Vector2 value);
  Vector2 Velocity() const { return velocity; }
  void StopMovement() { velocity = {}; }
  bool IsDragging() const { return isDragging; }

  // The mouse's wheel, in units towards the right and the lower end. False when that moves nothing: the view that this
  // one stands on is asked then.
  virtual bool OnWheel(Vector2 way);

  void OnTouch(const Pointer& pointer) override { StopMovement(); }
  bool WantsDrag(const Pointer& pointer) const override;  // in one of its directions
  void OnBeginDrag(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;
  void OnEndDrag(const Pointer& pointer) override;

 protected:
  void OnDisable() override;
  void OnLateUpdate() override;
  void OnCopied(const Component& original) override;
  // The content has moved or changed its size.
  virtual void OnScrolled() {}

  // Moves the content, also under a finger, which drags on from there.
  void Shift(Vector2 way);

  Rect ViewArea() const;     // the window
  Rect ContentArea() const;  // in the window's space

 private:
  // The way that the content lies too far.
  Vector2 Overshoot(Vector2 moved = {}) const;
  void Glide(float seconds);
  void Tell();

  WIRED(SceneObject, content);
  Movement movement = Movement::Elastic;
  bool isHorizontal = true, isVertical = true, hasInertia = true, isDragging = false;
  Vector2 velocity, fingerStart, contentStart, lastPosition;
  Rect lastView, lastArea;
};

}  // namespace Engine
