#pragma once
#include "engine/core/Geometry.h"

namespace Engine {

class SceneObject;

// Where a scene object's rectangle lies within its parent's. Anchors are fractions of the parent's rectangle; the
// anchored position is the way from the anchors to the pivot; the size delta is added to the anchored area.
class Transform {
 public:
  explicit Transform(SceneObject& owner) : owner(owner) {}

  Vector2 AnchorMin() const { return anchorMin; }
  Vector2 AnchorMax() const { return anchorMax; }
  Vector2 Pivot() const { return pivot; }
  Vector2 AnchoredPosition() const { return anchoredPosition; }
  Vector2 SizeDelta() const { return sizeDelta; }
  Vector2 Scale() const { return scale; }
  float Rotation() const { return rotation; }  // degrees, counter-clockwise
  float Depth() const { return depth; }        // on the stage: larger is further away
  bool IsMirrored() const { return isMirrored; }

  void SetAnchors(Vector2 min, Vector2 max);
  void SetPivot(Vector2 value);
  void SetAnchoredPosition(Vector2 value);
  void SetSizeDelta(Vector2 value);
  void SetScale(Vector2 value);
  void SetRotation(float degrees);
  void SetDepth(float value) { depth = value; }
  // A half turn about the upright axis, whatever the scale is.
  void SetMirrored(bool value);
  // Changes the size delta so that the rectangle gets this size.
  void SetSize(Vector2 size);
  // Anchors to the parent's whole rectangle with these distances from its edges.
  void Stretch(float left = 0, float right = 0, float top = 0, float bottom = 0);

  // The rectangle in the object's own space, whose origin is the pivot.
  Rect LocalRect() const;
  Vector2 Size() const { return LocalRect().Size(); }
  // The pivot in the parent's own space.
  Vector2 LocalPosition() const;
  void SetLocalPosition(Vector2 value);
  Vector2 WorldPosition() const;
  void SetWorldPosition(Vector2 value);
  // From the object's own space to that of its root.
  const Affine2& World() const;
  Affine2 Local() const;  // to that of its parent

  // Places on the stage, which cameras look at. Its origin is where a new object without a parent stands; the third
  // value is the depth, which adds up through the parents.
  Vector3 StagePosition() const;
  void SetStagePosition(const Vector3& value);
  Vector3 LocalStagePosition() const { return {anchoredPosition, depth}; }
  void SetLocalStagePosition(const Vector3& value);
  Affine2 ToStage() const;  // from the object's own space

  // Grows with every change of this object's place in the world or of its size; for caches.
  uint32_t Version() const { return version; }
  void CopyFrom(const Transform& other);

  // The area in which objects without a parent lie, in their units, and the way from there to world coordinates.
  static void SetScreen(const Rect& area, const Affine2& toWorld);

 private:
  friend class SceneObject;
  void Changed();
  void Invalidate();
  // Its own size may have changed, or where it lies around the pivot, and with it everything below.
  void AreaChanged();
  void Update() const;
  Affine2 Placed() const;
  float DepthAbove() const;

  SceneObject& owner;
  Vector2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
  Vector2 anchoredPosition, sizeDelta{100, 100}, scale{1, 1};
  float rotation = 0, depth = 0;
  bool isMirrored = false;
  mutable bool isDirty = true;
  mutable Vector2 size, position;
  mutable Affine2 world;
  uint32_t version = 1;
};

}  // namespace Engine
