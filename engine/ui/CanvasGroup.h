#pragma once
#include "engine/core/IColored.h"
#include "engine/core/scene/Component.h"

namespace Engine {

// Fades and switches off everything on its object and below it.
class CanvasGroup : public Component, public IFadeable {
 public:
  float Alpha() const override { return alpha; }
  void SetAlpha(float value) override { alpha = value; }
  bool IsInteractable() const { return isInteractable; }
  void SetInteractable(bool value);
  // Off: fingers reach through to what is behind.
  bool BlocksTouches() const { return blocksTouches; }
  void SetBlocksTouches(bool value) { blocksTouches = value; }
  bool IgnoresParentGroups() const { return ignoresParentGroups; }
  // What is left of the things below it when the groups above leave so much.
  float AlphaWithin(float above) const { return IgnoresParentGroups() ? Alpha() : Alpha() * above; }
  void SetIgnoresParentGroups(bool value) { ignoresParentGroups = value; }

 protected:
  void OnEnable() override {
    if (!isInteractable) ShowStates();
  }
  void OnDisable() override {
    if (!isInteractable) ShowStates();
  }
  void OnCopied(const Component& original) override;

 private:
  void ShowStates() const;  // of the controls that it switches off

  float alpha = 1;
  bool isInteractable = true, blocksTouches = true, ignoresParentGroups = false;
};

}  // namespace Engine
