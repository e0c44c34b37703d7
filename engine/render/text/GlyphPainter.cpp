/*
 * Turns the glyphs of a mesh into textured rectangles for the recorder. The constructor joins the
 * mesh's pixels to those of the target and decides whether one falls exactly on the other; the
 * drawing methods then pick a colour for each glyph and hand it to DrawOne, which cuts or keeps
 * the border by that decision.
 */
#include "engine/render/text/GlyphPainter.h"

#include "engine/render/PictureArea.h"

namespace Engine {

GlyphPainter::GlyphPainter(DrawRecorder& recorder, const Affine2& transform, Vector2 corner, float scale)
    : recorder(recorder),
      pixels(transform * Affine2::Translation(corner) * Affine2::Scale({1 / scale, 1 / scale})),
      scale(scale),
      frame(GraphicsDevice::Frame()) {
  const auto isOne = [](float f) { return std::abs(f - 1) < 0.003f; };
  isExact = pixels.IsAxisAligned() && isOne(pixels.a) && isOne(pixels.d);
  // Drops what is left of the scale and moves the text to whole pixels: 10.4 becomes 10 and 10.5
  // becomes 11.
  if (isExact) pixels = Affine2::Translation({std::floor(pixels.tx + 0.5f), std::floor(pixels.ty + 0.5f)});
}

void GlyphPainter::Draw(const std::vector<TextMesh::Glyph>& glyphs, const Color& color, Vector2 offset) const {
  // The offset comes in units and is rounded in pixels, so that a shifted copy stays as sharp: 1.5
  // at scale 1.5 is 2.25, thus 2.
  const Vector2 shift{std::round(offset.x * scale), std::round(offset.y * scale)};
  for (const TextMesh::Glyph& glyph : glyphs) DrawOne(glyph, Brush::Premultiplied(color), shift);
}

void GlyphPainter::DrawColored(const std::vector<TextMesh::Glyph>& glyphs, const Color& color) const {
  const uint32_t common = Brush::Premultiplied(color);
  for (const TextMesh::Glyph& glyph : glyphs) {
    const auto own = [&] { return Brush::Premultiplied(glyph.color->WithAlpha(glyph.color->a * color.a)); };
    DrawOne(glyph, glyph.color ? own() : common, {});
  }
}

void GlyphPainter::DrawOne(const TextMesh::Glyph& glyph, uint32_t color, Vector2 shift) const {
  const AtlasSpot& spot = glyph.picture->spot;
  // Marks the picture as in use, or MakeRoom could drop it while the mesh still points to it.
  glyph.picture->lastFrame = frame;
  recorder.SetCharacter(glyph.index);
  // The clear border around a picture is only of use where pixels are mixed.
  const float border = isExact ? 1 : 0;
  const float width = static_cast<float>(spot.width), height = static_cast<float>(spot.height);
  const Vector2 start = glyph.position + shift;
  const Vector2 low{start.x + border, start.y + border};
  const Vector2 high{start.x + width - border, start.y + height - border};
  const float x = static_cast<float>(spot.x), y = static_cast<float>(spot.y);
  // Rows in the atlas run downward while positions run upward, so the low corner takes the bottom
  // row.
  const Vector2 uvLow{x + border, y + height - border}, uvHigh{x + width - border, y + border};
  const DrawVertex from{pixels.Apply(low), uvLow, color}, to{pixels.Apply(high), uvHigh, color};
  if (pixels.IsAxisAligned()) return recorder.Upright(from, to);
  recorder.Quad({from,
                 {pixels.Apply({high.x, low.y}), {uvHigh.x, uvLow.y}, color},
                 to,
                 {pixels.Apply({low.x, high.y}), {uvLow.x, uvHigh.y}, color}});
}

}  // namespace Engine
