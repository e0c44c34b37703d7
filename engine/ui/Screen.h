#pragma once
#include "engine/core/Geometry.h"

namespace Engine {

// The area that everything is drawn on. Objects without a parent lie in it as in one of 750 units' width, or of 1334
// units' height on a screen that is wider than a phone's.
class Screen {
 public:
  // In pixels; follows the device that draws.
  static Vector2 Size() { return size; }
  static void SetSize(Vector2 pixels);
  static float PixelsPerInch() { return 160; }
  // Pixels a unit, for objects without a parent.
  static float Scale() { return scale; }

  // From now on the picture is no wider than a phone's and no longer than the longest one's, which is what screens are
  // drawn for. It stands in the middle; what is left of the area stays dark.
  static void KeepShapeOfPhone();
  // The part of the area that objects without a parent fill, in pixels.
  static Rect Picture();

 private:
  static void Fit();

  static inline bool hasShapeOfPhone = false;
  static Vector2 size;
  static float scale;
};

}  // namespace Engine
