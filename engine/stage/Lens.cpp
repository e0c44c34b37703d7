/*
 * Reduces perspective to one scale and shift for each depth. AtDepth builds that map from the lens
 * and the screen's size, From puts an object's own transform before it, and RayThrough inverts it
 * to get from a pixel back to the stage.
 */
#include "engine/stage/Lens.h"

#include <numbers>

#include "engine/stage/Camera.h"
#include "engine/stage/Sorting.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScreenTurn.h"

namespace Engine {

namespace {
constexpr float nearest = 0.3f, distanceOfCanvases = 1000;
}

Lens Lens::OfCanvases() {
  return {.position = {0, 0, -distanceOfCanvases},
          .orthographicSize = ScreenTurn::Upright(Screen::Size()).y / Screen::Scale() / 2};
}

Lens Lens::Of(SceneObject& object) {
  const auto layer = Sorting::StageLayerOf(object);
  return layer ? Camera::LensFor(*layer) : OfCanvases();
}

Affine2 Lens::AtDepth(float depth) const {
  const float distance = depth - position.z;
  // Dividing by 360 halves the angle and turns it into radians: 22 degrees seen from 70 units away
  // give 70 * tan(11°), about 13.6 units.
  const float halfHeight =
      orthographicSize > 0 ? orthographicSize : distance * std::tan(fieldOfView * std::numbers::pi_v<float> / 360);
  const Vector2 middle = ScreenTurn::Upright(Screen::Size()) / 2;
  // With 0 every point falls on the middle of the screen, and the map has no inverse.
  const float pixels = distance >= nearest && halfHeight > 0 ? middle.y / halfHeight : 0;
  return ScreenTurn::ToScreen() *
         Affine2{pixels, 0, 0, pixels, middle.x - position.x * pixels, middle.y - position.y * pixels};
}

Affine2 Lens::From(const SceneObject& object) const {
  const Transform& transform = object.GetTransform();
  return AtDepth(transform.StagePosition().z) * transform.ToStage();
}

Ray Lens::RayThrough(Vector2 point) const {
  // One unit ahead is beyond `nearest`, so the map can be inverted there.
  const Vector3 ahead = ToStage(point, position.z + 1);
  if (orthographicSize > 0) return {{ahead.x, ahead.y, position.z}, {0, 0, 1}};
  return {position, (ahead - position) / (ahead - position).Length()};
}

}  // namespace Engine
