#include "engine/ui/Screen.h"

#include <algorithm>

#include "engine/core/Transform.h"
#include "engine/ui/Canvas.h"

namespace Engine {

namespace {
constexpr Vector2 UsualSize{750, 1334};
}

Vector2 Screen::size = UsualSize;
float Screen::scale = 1;

void Screen::SetSize(Vector2 pixels) {
  if (pixels == size || pixels.x <= 0 || pixels.y <= 0) return;
  size = pixels;
  scale = std::min(pixels.x / UsualSize.x, pixels.y / UsualSize.y);
  Transform::SetScreen({0, 0, pixels.x / scale, pixels.y / scale}, Affine2::Scale({scale, scale}));
  for (auto* canvas : Canvas::All()) canvas->FitScreen();
}

}  // namespace Engine
