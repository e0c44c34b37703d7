/*
 * Works out where a rectangle lies from its anchors, pivot and offsets, at the time something
 * reads it. Setters store a value and mark the object and what lies below it as dirty; the next
 * read runs Update, which cleans the parents first and then keeps size, position and world matrix.
 * Changes that can alter the rectangle go through AreaChanged, others just through Changed. Roots
 * take the shared screen rectangle and its matrix in place of a parent's.
 */
#include "engine/core/scene/Transform.h"

#include "engine/core/scene/SceneObject.h"

namespace Engine {

namespace {
// As long as no device says anything else.
Rect screen{0, 0, 750, 1334};
Affine2 screenToWorld;

Affine2 StageToWorld() { return screenToWorld * Affine2::Translation(screen.Center()); }
}  // namespace

void Transform::SetScreen(const Rect& area, const Affine2& toWorld) {
  if (area == screen && toWorld == screenToWorld) return;
  screen = area;
  screenToWorld = toWorld;
  SceneObject::ForEachRoot([](SceneObject& root) {
    root.GetTransform().AreaChanged();
    return true;
  });
}

void Transform::SetAnchors(Vector2 min, Vector2 max) {
  if (min == anchorMin && max == anchorMax) return;
  anchorMin = min;
  anchorMax = max;
  AreaChanged();
}
void Transform::SetPivot(Vector2 value) {
  if (value == pivot) return;
  pivot = value;
  AreaChanged();
}
void Transform::SetAnchoredPosition(Vector2 value) {
  if (value == anchoredPosition) return;
  anchoredPosition = value;
  Changed();
}
void Transform::SetSizeDelta(Vector2 value) {
  if (value == sizeDelta) return;
  sizeDelta = value;
  AreaChanged();
}
// Scale stays out of LocalRect, so children keep their layout and just their matrices go stale.
void Transform::SetScale(Vector2 value) {
  if (value == scale) return;
  scale = value;
  Changed();
}
void Transform::SetRotation(float degrees) {
  if (degrees == rotation) return;
  rotation = degrees;
  Changed();
}
void Transform::SetMirrored(bool value) {
  if (value == isMirrored) return;
  isMirrored = value;
  Changed();
}

void Transform::SetSize(Vector2 value) { SetSizeDelta(sizeDelta + value - Size()); }

void Transform::Stretch(float left, float right, float top, float bottom) {
  SetAnchors({0, 0}, {1, 1});
  SetSizeDelta({-left - right, -top - bottom});
  // The position belongs to the pivot, so each margin counts by its share: left 10 and right 30
  // with pivot 0.5 give -10. In a parent from 0 to 200 the width is then 160, the pivot lies at 90
  // and the edges at 10 and 170.
  SetAnchoredPosition({left * (1 - pivot.x) - right * pivot.x, bottom * (1 - pivot.y) - top * pivot.y});
}

Rect Transform::LocalRect() const {
  Update();
  return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y};
}
Vector2 Transform::LocalPosition() const {
  Update();
  return position;
}
void Transform::SetLocalPosition(Vector2 value) { SetAnchoredPosition(anchoredPosition + value - LocalPosition()); }

Vector2 Transform::WorldPosition() const { return World().Apply({0, 0}); }
void Transform::SetWorldPosition(Vector2 value) {
  const Affine2& above = owner.Parent() ? owner.Parent()->GetTransform().World() : screenToWorld;
  SetLocalPosition(above.Inverse().Apply(value));
}

const Affine2& Transform::World() const {
  Update();
  return world;
}

Affine2 Transform::Local() const {
  Update();
  return Placed();
}

Affine2 Transform::Placed() const {
  // Flipping a rotated picture equals turning a flipped one the opposite way, hence both signs
  // change.
  return isMirrored ? Affine2::Of(position, -rotation, {-scale.x, scale.y}) : Affine2::Of(position, rotation, scale);
}

float Transform::DepthAbove() const {
  float sum = 0;
  for (auto* at = owner.Parent(); at; at = at->Parent()) sum += at->GetTransform().depth;
  return sum;
}

Affine2 Transform::ToStage() const { return StageToWorld().Inverse() * World(); }
Vector3 Transform::StagePosition() const { return {ToStage().Apply({0, 0}), DepthAbove() + depth}; }
void Transform::SetStagePosition(const Vector3& value) {
  SetWorldPosition(StageToWorld().Apply(value));
  // If the parents' depths add up to 3 and 5 is wanted, 2 is kept here, and StagePosition gives 5
  // again.
  depth = value.z - DepthAbove();
}
void Transform::SetLocalStagePosition(const Vector3& value) {
  SetAnchoredPosition(value);
  depth = value.z;
}

void Transform::CopyFrom(const Transform& other) {
  anchorMin = other.anchorMin;
  anchorMax = other.anchorMax;
  pivot = other.pivot;
  anchoredPosition = other.anchoredPosition;
  sizeDelta = other.sizeDelta;
  scale = other.scale;
  rotation = other.rotation;
  depth = other.depth;
  isMirrored = other.isMirrored;
  AreaChanged();
}

void Transform::Changed() {
  // Stands outside Invalidate, which returns early on a dirty transform, so that the note is made
  // each time.
  owner.Note(SceneObject::Moved);
  Invalidate();
}

// Below a changed object everything has changed already: cleaning one cleans its parents first.
void Transform::Invalidate() {
  if (isDirty) return;
  isDirty = true;
  // Several changes between two reads count once, as a dirty transform keeps its number.
  version++;
  for (auto* child : owner.Children()) child->GetTransform().Invalidate();
}

void Transform::AreaChanged() {
  owner.Note(SceneObject::Inside | SceneObject::Measures);
  Changed();
  for (auto* child : owner.Children()) {
    auto& transform = child->GetTransform();
    // With equal anchors the size does not depend on the parent's, so the child merely moves and
    // its own children keep their layout.
    if (transform.anchorMin == transform.anchorMax)
      child->Note(SceneObject::Moved);
    else
      transform.AreaChanged();
  }
}

void Transform::Update() const {
  if (!isDirty) return;
  const SceneObject* parent = owner.Parent();
  const Rect area = parent ? parent->GetTransform().LocalRect() : screen;
  const Vector2 span = anchorMax - anchorMin;
  size = area.Size() * span + sizeDelta;
  position = area.Min() + area.Size() * (anchorMin + span * pivot) + anchoredPosition;
  // Placed uses the position just set and must not call Update itself: isDirty is still true here,
  // so that would never end.
  world = (parent ? parent->GetTransform().World() : screenToWorld) * Placed();
  isDirty = false;
}

}  // namespace Engine
