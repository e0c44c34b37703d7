#pragma once
#include "engine/core/Geometry.h"

namespace Engine {

// A scene that is drawn for a phone held sideways lies on its side. Nobody turns a window on a desktop, so there the
// whole picture turns until the scene stands upright, and the window becomes as wide as it was high.
class ScreenTurn {
 public:
  static void Allow() { isAllowed = true; }
  static void ShowSideways(bool value);

  // Sizes on the screen as if it were held upright, and the way from pixels there to those of the screen.
  static Vector2 Upright(Vector2 size) { return isTurned ? Vector2{size.y, size.x} : size; }
  static Affine2 ToScreen();

 private:
  static inline bool isAllowed = false, isTurned = false;
};

}  // namespace Engine
