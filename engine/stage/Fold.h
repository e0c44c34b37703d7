#pragma once
#include "engine/core/scene/Component.h"

namespace Engine {

// Turns its object out of the plane of the stage, with all pictures on it and below it, which are then seen in
// perspective. Folds add up from parent to child. Figures, effects and hit boxes stay where they would be without.
//
//   wall->NeedComponent<Fold>()->SetAngles({90, 0});  // it has fallen over backwards
//   Fold::Turn(page, {0, 0}, 1).SetEase(Ease::InQuad);
class Fold : public Component {
 public:
  // A point's way from an object's own space to the stage.
  struct Placement {
    Vector3 origin, right, up, ahead;
    Vector3 Apply(const Vector3& point) const { return origin + right * point.x + up * point.y + ahead * point.z; }
  };

  // In degrees: its upper side away from the camera, and then its right side towards it.
  Vector2 Angles() const { return angles; }
  void SetAngles(Vector2 value) { angles = value; }
  static class Tween Turn(SceneObject& object, Vector2 to, double seconds);

  // None when nothing is folded there.
  static std::optional<Placement> Of(const SceneObject& object);

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  void OnCopied(const Component& original) override;

 private:
  Vector2 angles;
};

}  // namespace Engine
