#pragma once
#include "engine/core/Geometry.h"

namespace Engine {

class SceneObject;

struct Ray {
  Vector3 origin, direction;
};

// How the stage comes onto the screen, seen from a place and looking into the depth. Points of the screen are pixels
// from its lower left corner. As it is made, it shows about 15 units of depth 0 across a phone.
struct Lens {
  Vector3 position{0, 0, -70};
  float fieldOfView = 22;    // degrees from the lower to the upper edge
  float orthographicSize{};  // above 0: no perspective, and so many units from the middle to the upper edge

  // Shows things where canvases draw them.
  static Lens OfCanvases();
  // The one that shows the object, on the stage or in a canvas.
  static Lens Of(SceneObject& object);

  // From the stage at that depth to the screen. What lies behind the lens shrinks to nothing.
  Affine2 AtDepth(float depth) const;
  Affine2 From(const SceneObject& object) const;  // its own space
  Vector2 ToScreen(const Vector3& point) const { return AtDepth(point.z).Apply(point); }
  Vector3 ToStage(Vector2 point, float depth) const { return {AtDepth(depth).Inverse().Apply(point), depth}; }
  Ray RayThrough(Vector2 point) const;
};

}  // namespace Engine
