/*
 * Turns a described shape into a small picture whose middle can be stretched. Draw hands the Shape
 * to a Drawing, which works out the sizes and then colours the pixels by their distance to the
 * edge, laying glow, fill, gloss, border and inner line over one another. What must keep its form
 * lies in the sprite's border; the narrow part between is plain enough to stretch.
 */
#include "engine/ui/looks/Shape.h"

#include <cmath>

namespace Engine {

namespace {

// Shapes are drawn at twice the size of the layout, so that they stay sharp on large screens.
constexpr float Detail = 2;
// Height and width of the part between the corners. It is stretched; the height has to hold the run of colours.
constexpr float MiddleWidth = 4, MiddleHeight = 32;

// From a point to the edge of the shape; negative inside. The shape reaches from the origin by `half` to each side.
float Distance(Shape::Corner corner, Vector2 point, Vector2 half, float radius) {
  // The four corners are alike, so the point is mirrored into the upper right quarter. On an axis
  // where it lies within the box, edge is negative.
  const Vector2 p{std::abs(point.x), std::abs(point.y)};
  const Vector2 edge = p - half;
  if (corner == Shape::Corner::Round) {
    const Vector2 q = edge + Vector2{radius, radius};
    return Vector2{std::max(q.x, 0.0f), std::max(q.y, 0.0f)}.Length() + std::min(std::max(q.x, q.y), 0.0f) - radius;
  }
  const float box = std::max(edge.x, edge.y);
  // The cut runs where edge.x + edge.y equals -radius, and 0.7071 turns that sum into a true
  // distance: the box's own corner lies 2.8 outside when the radius is 4.
  if (corner == Shape::Corner::Cut) return std::max(box, (edge.x + edge.y + radius) * 0.7071f);
  return std::max(box, radius - edge.Length());
}

Color Over(const Color& under, const Color& over, float coverage) {
  if (coverage <= 0) return under;
  const float top = over.a * coverage, rest = under.a * (1 - top), alpha = top + rest;
  // Colours aren't multiplied by their alpha, so the mix divides by the joint alpha, which mustn't
  // be zero.
  if (alpha <= 0) return Color::Clear();
  const auto mix = [&](float a, float b) { return (a * top + b * rest) / alpha; };
  return {mix(over.r, under.r), mix(over.g, under.g), mix(over.b, under.b), alpha};
}

class Drawing {
 public:
  // Radius 12 without line, inset or glow gives a border of 12 and a picture of 56 by 112 pixels.
  // Size and half are computed from border, so border has to be declared before them.
  explicit Drawing(const Shape& shape)
      : shape(shape),
        border(std::max(shape.radius, shape.line + shape.inset + 2) + shape.glow),
        size{(border * 2 + MiddleWidth) * Detail, (border * 2 + MiddleHeight) * Detail},
        half(Vector2{MiddleWidth / 2, MiddleHeight / 2} + Vector2{1, 1} * (border - shape.glow)) {}

  SpritePtr Sprite(const std::string& name) const {
    const int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
    std::vector<uint8_t> pixels(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    const bool isSymmetric = shape.glow <= 0 || shape.glowOffset.x == 0;
    for (int y = 0; y < height; y++) {
      auto* row = reinterpret_cast<uint32_t*>(pixels.data()) + static_cast<ptrdiff_t>(y) * width;
      for (int x = 0; x < width; x++) {
        // The right half copies pixels that this row already has: at a width of 56, x 28 takes x
        // 27.
        if (isSymmetric && x >= (width + 1) / 2) {
          row[x] = row[width - 1 - x];
          continue;
        }
        // The centre of the pixel, in units. Rows count from the top but places go upwards, hence
        // the turned y.
        const Vector2 place{(static_cast<float>(x) + 0.5f) / Detail, (static_cast<float>(height - y) - 0.5f) / Detail};
        row[x] = At(place - size / Detail / 2).Packed();
      }
    }
    const float edge = border * Detail;
    auto sprite = std::make_shared<Engine::Sprite>(*Sprite::Of(Texture::FromPixels(width, height, pixels, name)));
    sprite->border = {edge, edge, edge, edge};
    sprite->pixelsPerUnit = Detail;
    return sprite;
  }

 private:
  // Falls from 1 to 0 between half a pixel inside the edge and half a pixel outside, which smooths
  // the edge.
  static float Coverage(float distance) { return std::clamp(0.5f - distance * Detail, 0.0f, 1.0f); }

  Color At(Vector2 place) const {
    const float distance = Distance(shape.corner, place, half, shape.radius);
    const float height = std::clamp((place.y + half.y) / (half.y * 2), 0.0f, 1.0f);
    Color fill = Color::Lerp(shape.bottom, shape.top, height);
    if (shape.gloss > 0 && place.y > 0)
      fill = Over(fill, Color::White(), shape.gloss * (0.4f + 0.6f * height) * fill.a);
    const float coverage = Coverage(distance);
    Color color = fill;
    if (fill.a * coverage < 1) color = Over(GlowAt(place), fill, coverage);
    const Color line = Color::Lerp(shape.lineBottom, shape.lineTop, height);
    // The second factor ends the border at its inner side: with a line of 2 it is 1 at distance -1
    // and 0 at -3.
    if (shape.line > 0) color = Over(color, line, coverage * Coverage(-distance - shape.line));
    if (shape.inset > 0) {
      const float inner = distance + shape.line + shape.inset;
      color = Over(color, line.WithAlpha(line.a * 0.55f), Coverage(inner) * Coverage(-inner - 1));
    }
    return color;
  }

  Color GlowAt(Vector2 place) const {
    if (shape.glow <= 0) return Color::Clear();
    const float away = Distance(shape.corner, place - shape.glowOffset, half, shape.radius);
    // Squaring lets the glow fade softly: halfway out, a quarter of its alpha is left.
    const float strength = std::clamp(1 - away / shape.glow, 0.0f, 1.0f);
    return shape.glowColor.WithAlpha(shape.glowColor.a * strength * strength);
  }

  const Shape& shape;
  const float border;  // of the sprite, in units
  const Vector2 size;  // in pixels
  const Vector2 half;  // of the shape without its glow, in units
};

}  // namespace

SpritePtr Shape::Draw(const std::string& name) const { return Drawing(*this).Sprite(name); }

}  // namespace Engine
