#pragma once
#include "engine/render/DrawRecorder.h"
#include "engine/render/text/LaidText.h"

namespace Engine {

// Puts the pictures of glyphs on the screen: pixel for pixel where the text is upright and in its final size.
class GlyphPainter {
 public:
  // `corner` is that of the text's box. The scale is the mesh's.
  GlyphPainter(DrawRecorder& recorder, const Affine2& transform, Vector2 corner, float scale);

  void Draw(const std::vector<TextMesh::Glyph>& glyphs, const Color& color, Vector2 offset = {}) const;
  // Glyphs with a colour of their own take only the alpha.
  void DrawColored(const std::vector<TextMesh::Glyph>& glyphs, const Color& color) const;

 private:
  void DrawOne(const TextMesh::Glyph& glyph, uint32_t color, Vector2 shift) const;

  DrawRecorder& recorder;
  Affine2 pixels;  // from those of the pictures to those of the target
  float scale;
  int frame;
  bool isExact;
};

}  // namespace Engine
