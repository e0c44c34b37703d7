#pragma once
#include "engine/ui/control/Selectable.h"

namespace Engine {

// Its parts are children: "fill" grows and "handle" moves to the right with the value, each within its parent.
class Slider : public Selectable, public IDrag {
 public:
  Event<float> onValueChanged;
  Event<> onTaken;         // a finger has touched it, and may move it now
  Event<bool> onReleased;  // it has left; true: after a drag

  float Value() const { return value; }
  void SetValue(float to) { Set(to, true); }
  void SetValueSilently(float to) { Set(to, false); }
  // 0 to 1 between the two ends.
  float NormalizedValue() const;
  void SetNormalizedValue(float to);

  float MaxValue() const { return max; }
  void SetRange(float min, float max);
  void SetWhole(bool value);

  Ref<SceneObject> Fill() const { return GetObject().Child("fill"); }
  Ref<SceneObject> Handle() const { return GetObject().Child("handle"); }

  void OnPointerDown(const Pointer& pointer) override;
  void OnPointerUp(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;

 protected:
  void OnEnable() override;
  void OnCopied(const Component& original) override;

 private:
  void Set(float to, bool isTold);
  void Follow(const Pointer& pointer);
  void ShowValue();

  float value = 0, min = 0, max = 1;
  bool isWhole = false, isTaken = false;
  Vector2 grip;  // from the handle's centre to the finger
};

}  // namespace Engine
