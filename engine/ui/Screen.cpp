/*
 * Fits the 750 by 1334 layout to the device's pixels. SetSize chooses the scale, and Fit hands
 * area and transform to Transform before the canvases adjust to them.
 */
#include "engine/ui/Screen.h"

#include <algorithm>

#include "engine/core/scene/Transform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScreenTurn.h"

namespace Engine {

namespace {
constexpr Vector2 UsualSize{750, 1334}, LongestSize{750, 1716};
}

Vector2 Screen::size = UsualSize;
float Screen::scale = 1;

// The same size is fitted anew once the picture has turned.
void Screen::SetSize(Vector2 pixels) {
  static Vector2 fitted = UsualSize;
  const Vector2 upright = ScreenTurn::Upright(pixels);
  if ((pixels == size && upright == fitted) || pixels.x <= 0 || pixels.y <= 0) return;
  // Size and scale must both stand before Fit, which reads them through Picture and ScreenTurn.
  size = pixels;
  fitted = upright;
  // The tighter side decides: 1125 by 2436 pixels allow 1.5 and about 1.83, so a unit is 1.5
  // pixels.
  scale = std::min(upright.x / UsualSize.x, upright.y / UsualSize.y);
  Fit();
}

void Screen::KeepShapeOfPhone() {
  hasShapeOfPhone = true;
  Fit();
}

Rect Screen::Picture() {
  if (!hasShapeOfPhone) return {0, 0, size.x, size.y};
  const Vector2 longest = ScreenTurn::Upright(LongestSize * scale);
  const float width = std::min(size.x, longest.x), height = std::min(size.y, longest.y);
  return {(size.x - width) / 2, (size.y - height) / 2, width, height};
}

void Screen::Fit() {
  const Rect picture = Picture();
  const Vector2 margin = ScreenTurn::Upright(picture.Min()) / scale, area = ScreenTurn::Upright(picture.Size()) / scale;
  Transform::SetScreen({margin.x, margin.y, area.x, area.y}, ScreenTurn::ToScreen() * Affine2::Scale({scale, scale}));
  for (auto* canvas : Canvas::All()) canvas->FitScreen();
}

}  // namespace Engine
