#pragma once
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvents.h"

namespace Engine {

// Base of everything that the player operates. Its states show as a tint of its graphic.
class Selectable : public Component, public IPointerDown, public IPointerUp, public IPointerExit, public IPointerEnter {
 public:
  struct Colors {
    Color normal, pressed{0.78f, 0.78f, 0.78f, 1}, disabled{0.78f, 0.78f, 0.78f, 0.5f};
    double fadeTime = 0.1;
  };

  // As set here; groups around it may still switch it off.
  bool IsInteractable() const { return isInteractable; }
  void SetInteractable(bool value);
  // With the canvas groups around it.
  bool CanInteract() const;

  const Colors& GetColors() const { return colors; }
  void SetColors(const Colors& value);
  // What is tinted. None given: the graphic on the object itself.
  Ref<Graphic> TargetGraphic() const;
  void SetTargetGraphic(const Ref<Graphic>& value);

  void OnPointerDown(const Pointer& pointer) override;
  void OnPointerUp(const Pointer& pointer) override;
  void OnPointerEnter(const Pointer& pointer) override;
  void OnPointerExit(const Pointer& pointer) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;
  // Also called when a canvas group around it changes.
  virtual void ShowState(bool isInstant = false);

 private:
  friend class CanvasGroup;
  Colors colors;
  Ref<Graphic> target;
  bool isInteractable = true;
  bool isPressed = false, isInside = false;
};

}  // namespace Engine
