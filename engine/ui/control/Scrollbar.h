#pragma once
#include "engine/ui/control/Selectable.h"

namespace Engine {

// Shows where a scroll view stands and moves it. Its child "handle" covers the visible part.
class Scrollbar : public Selectable, public IDrag {
 public:
  // By the player.
  Event<float> onValueChanged;

  float Value() const { return value; }
  float Size() const { return size; }
  // Both 0 to 1: the place of the visible part, and how much of the whole it is.
  void Show(float value, float size);
  // Otherwise it lies.
  void SetUpright(bool value) { isUpright = value; }

  void OnPointerDown(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  float Along(const Pointer& pointer) const;  // 0 to 1 along the bar

  float value = 1, size = 1, grip = 0;
  bool isUpright = true;
};

}  // namespace Engine
