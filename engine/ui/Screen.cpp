#include "engine/ui/Screen.h"

#include <algorithm>

#include "engine/core/Transform.h"
#include "engine/ui/Canvas.h"

namespace Engine {

namespace {
constexpr Vector2 UsualSize{750, 1334}, LongestSize{750, 1716};
}

Vector2 Screen::size = UsualSize;
float Screen::scale = 1;

void Screen::SetSize(Vector2 pixels) {
  if (pixels == size || pixels.x <= 0 || pixels.y <= 0) return;
  size = pixels;
  scale = std::min(pixels.x / UsualSize.x, pixels.y / UsualSize.y);
  Fit();
}

void Screen::KeepShapeOfPhone() {
  hasShapeOfPhone = true;
  Fit();
}

Rect Screen::Picture() {
  if (!hasShapeOfPhone) return {0, 0, size.x, size.y};
  const float width = std::min(size.x, LongestSize.x * scale), height = std::min(size.y, LongestSize.y * scale);
  return {(size.x - width) / 2, (size.y - height) / 2, width, height};
}

void Screen::Fit() {
  const Rect picture = Picture();
  Transform::SetScreen({picture.x / scale, picture.y / scale, picture.width / scale, picture.height / scale},
                       Affine2::Scale({scale, scale}));
  for (auto* canvas : Canvas::All()) canvas->FitScreen();
}

}  // namespace Engine
