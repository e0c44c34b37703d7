#pragma once
#include <array>
#include <span>

#include "engine/render/Painter.h"

namespace Engine {

// A corner of one of a graphic's triangles. A glyph is six of them; a text's shadow and outline come before its fill.
struct UIVertex {
  Vector2 position;  // in the space of the graphic's object
  Color color;
  Vector2 uv1;         // what shaders know as `place`; across an image's rectangle unless it is changed
  int character = -1;  // of a glyph: its index in the text without tags
  bool isAdditive{};

  // Where its picture lies on the device; to be copied, not changed.
  Vector2 uv0;
  TextureId texture{};
  std::array<uint16_t, 4> bounds{};
};

// Both work within the picture that is being painted. The first gives what `draw` paints in place of painting it.
void CollectTriangles(const Paint& paint, const std::function<void()>& draw, std::vector<UIVertex>& vertices);
// The paint's colour does not count.
void PaintTriangles(const Paint& paint, std::span<const UIVertex> vertices);

}  // namespace Engine
