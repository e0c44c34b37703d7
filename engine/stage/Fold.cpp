#include "engine/stage/Fold.h"

#include <numbers>

#include "engine/motion/Tween.h"

namespace Engine {

namespace {

using Placement = Fold::Placement;

int foldCount = 0;  // most scenes have none, and their pictures needn't look for one

Placement PlacementOf(const Affine2& flat, float depth) {
  const Vector2 origin = flat.Apply({}), right = flat.Apply({1, 0}) - origin, up = flat.Apply({0, 1}) - origin;
  return {{origin, depth}, right, up, {0, 0, 1}};
}

Vector3 Turned(const Vector3& way, Vector2 degrees) {
  const Vector2 angle = degrees * (std::numbers::pi_v<float> / 180);
  const float up = way.y * std::cos(angle.x) - way.z * std::sin(angle.x);
  const float ahead = way.y * std::sin(angle.x) + way.z * std::cos(angle.x);
  return {way.x * std::cos(angle.y) + ahead * std::sin(angle.y), up,
          ahead * std::cos(angle.y) - way.x * std::sin(angle.y)};
}

}  // namespace

std::optional<Placement> Fold::Of(const SceneObject& object) {
  if (foldCount == 0) return {};
  const SceneObject* parent = object.Parent();
  const auto fold = object.GetComponent<Fold>();
  const bool isTurned = fold && fold->angles != Vector2();
  auto above = parent ? Of(*parent) : std::nullopt;
  if (!above && !isTurned) return {};
  const Transform& transform = object.GetTransform();
  if (!above && !parent) above = Placement{{}, {1, 0}, {0, 1}, {0, 0, 1}};
  if (!above) above = PlacementOf(parent->GetTransform().ToStage(), parent->GetTransform().StagePosition().z);
  Placement own = PlacementOf(parent ? transform.Local() : transform.ToStage(), transform.Depth());
  for (Vector3* way : {&own.right, &own.up, &own.ahead}) {
    const Vector3 turned = isTurned ? Turned(*way, fold->angles) : *way;
    *way = above->right * turned.x + above->up * turned.y + above->ahead * turned.z;
  }
  own.origin = above->Apply(own.origin);
  return own;
}

Tween Fold::Turn(SceneObject& object, Vector2 to, double seconds) {
  return Tween::Property(object.NeedComponent<Fold>(), &Fold::Angles, &Fold::SetAngles, to, seconds);
}

void Fold::OnCreate() { foldCount++; }
void Fold::OnDestroy() { foldCount--; }
void Fold::OnCopied(const Component& original) { angles = static_cast<const Fold&>(original).angles; }

}  // namespace Engine
