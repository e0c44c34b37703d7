#pragma once
#include "engine/core/scene/Component.h"
#include "engine/stage/Lens.h"

namespace Engine {

// An area of an object that rays can hit while it is enabled.
//
//   const auto hit = HitBox::Nearest(camera->ScreenPointToRay(Input::FirstFinger().position));
//   if (hit && hit->GetObject().Tag() == "Enemy") hit->SetEnabled(false);
//
// For those in a canvas the ray is one of Lens::OfCanvases().
class HitBox : public Component {
 public:
  // The first one on the ray's way, among the groups whose bits are set.
  static Ref<HitBox> Nearest(const Ray& ray, uint32_t groups = ~0u);

  // The one by which an object on the stage is touched: its own or one below it. None in a canvas.
  static Ref<HitBox> OnStage(const SceneObject& object);

  void SetArea(const Rect& value) { area = value; }
  void SetRound(bool value) { isRound = value; }  // the ellipse within the area
  void SetDepth(float value) { depth = value; }   // behind its object
  void SetGroup(int value) { group = std::clamp(value, 0, 31); }

  // Of its middle, in pixels from the lower left corner.
  Vector2 PlaceOnScreen() const;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  std::optional<float> DistanceAlong(const Ray& ray) const;

  Rect area{-0.5f, -0.5f, 1, 1};
  bool isRound = false;
  float depth = 0;
  int group = 0;
};

}  // namespace Engine
