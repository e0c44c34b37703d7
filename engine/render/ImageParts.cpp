/*
 * Draws images in pieces: a bordered sprite as a grid of columns and rows, a gauge as a strip or
 * as triangles around a centre. Divide works out the stretches of each axis on its own and Draw
 * pairs them, so Divide has to run first. Place and shown part are cut by the same shares, so a
 * cut tile or gauge isn't squeezed.
 */
#include "engine/render/ImageParts.h"

namespace Engine {

static constexpr float MostTiles = 500;

void ImageParts::Divide(const Sprite& sprite, const Rect& rect, float scale, bool repeats) {
  const Vector2 size = sprite.Area().Size();
  const SpriteBorder& border = sprite.border;
  scale /= sprite.pixelsPerUnit;
  Divide(rect.x, rect.width, size.x, border.left, border.right, scale, repeats, columns);
  Divide(rect.y, rect.height, size.y, border.bottom, border.top, scale, repeats, rows);
}

// With length 95, 30 pixels, borders of 10, scale 1 and repeats, the inner part runs from 10 to 85
// in tiles of 10. The eighth is cut at 85 and shows 1/3 to 1/2 of the sprite.
void ImageParts::Divide(float start, float length, float pixels, float before, float after, float scale, bool repeats,
                        std::vector<Stretch>& out) {
  const float border = (before + after) * scale;
  // Borders of 40 in a length of 20 are halved and meet, which leaves no inner stretch.
  const float squeeze = border > length ? length / border : 1;
  const float from = start + before * scale * squeeze, to = start + length - after * scale * squeeze;
  const float shownFrom = before / pixels, shownTo = 1 - after / pixels;
  float tile = (pixels - before - after) * scale;
  // One tile then spans the whole inner part. Without this a tile of no size would keep the loop
  // below from advancing.
  if (!repeats || tile <= 0 || (to - from) / tile > MostTiles) tile = to - from;
  out.clear();
  out.push_back({start, from, 0, shownFrom});
  // The tolerance keeps a rounding remainder from becoming a sliver of a tile.
  for (float at = from; at < to - 0.001f; at += tile) {
    const float end = std::min(at + tile, to);
    out.push_back({at, end, shownFrom, shownFrom + (shownTo - shownFrom) * (end - at) / tile});
  }
  out.push_back({to, start + length, shownTo, 1});
}

void ImageParts::Draw(const Brush& brush, const PictureArea& area, bool hasMiddle) const {
  for (size_t y = 0; y < rows.size(); y++) {
    for (size_t x = 0; x < columns.size(); x++) {
      // With only two columns or rows nothing counts as middle.
      const bool isMiddle = x > 0 && x + 1 < columns.size() && y > 0 && y + 1 < rows.size();
      const Rect rect = Area(columns[x], rows[y]);
      if (!rect.IsEmpty() && (hasMiddle || !isMiddle)) brush.Part(rect, Shown(columns[x], rows[y], area));
    }
  }
}

namespace {

// A radial fill turns around a point of the rectangle, over some degrees, from a direction.
struct Turn {
  Vector2 center;  // 0 to 1
  Vector2 reach;   // from the centre to the far sides, 0 to 1
  float start;     // clockwise
  float degrees;
};

Turn TurnOf(const Fill& fill) {
  static constexpr Vector2 corners[] = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
  static constexpr Vector2 sides[] = {{0.5f, 0}, {0, 0.5f}, {0.5f, 1}, {1, 0.5f}};
  const int origin = fill.origin & 3;
  const float quarter = 90 * static_cast<float>(origin);
  if (fill.method == Fill::Method::Radial90) return {corners[origin], {1, 1}, 90 - quarter, 90};
  if (fill.method == Fill::Method::Radial360) return {{0.5f, 0.5f}, {0.5f, 0.5f}, quarter - 90, 360};
  return {sides[origin], origin % 2 ? Vector2{1, 0.5f} : Vector2{0.5f, 1}, 180 - quarter, 180};
}

// The point of the square from (-1, -1) to (1, 1) that lies in a direction from its middle.
Vector2 OnSquare(float degrees) {
  const float angle = degrees * 0.017453292519943295f;
  const Vector2 p{std::cos(angle), std::sin(angle)};
  // Dividing by the larger coordinate puts it on the square's side: 30° gives (1, 0.577).
  return p / std::max(std::abs(p.x), std::abs(p.y));
}

// Triangles around the centre, from one corner of the rectangle to the next; those lie at 45°, 135° and so on.
void DrawRadial(const Brush& brush, const PictureArea& area, const Fill& fill) {
  const Turn turn = TurnOf(fill);
  const float direction = fill.isClockwise ? -1.0f : 1.0f;
  // Counterclockwise, a part of a circle starts at the other end of the same span: 0 instead of 90
  // for the first corner.
  const float start = fill.isClockwise || turn.degrees == 360 ? turn.start : turn.start - turn.degrees;
  const auto corner = [&](Vector2 at) {
    return brush.Corner(brush.whole.Min() + brush.whole.Size() * at, area.At(at));
  };
  const auto edge = [&](float degrees) {
    return corner(turn.center + OnSquare(start + direction * degrees) * turn.reach);
  };
  const float end = turn.degrees * fill.amount;
  for (float from = 0; from < end;) {
    // Stops at the next corner: from 0 to 45, then to 135. This works in both directions because
    // the start is a multiple of 90.
    const float to = std::min(end, std::floor((from + 45) / 90) * 90 + 45);
    brush.recorder.Triangle({corner(turn.center), edge(from), edge(to)});
    from = to;
  }
}

}  // namespace

void DrawFilled(const Brush& brush, const PictureArea& area, const Fill& fill) {
  const bool isHorizontal = fill.method == Fill::Method::Horizontal;
  if (!isHorizontal && fill.method != Fill::Method::Vertical) return DrawRadial(brush, area, fill);
  // Origin 0 grows from the low side, others from the high one: an amount of 0.3 then covers 0.7
  // to 1.
  const float first = fill.origin == 0 ? 0 : 1 - fill.amount, last = first + fill.amount;
  const Vector2 from = isHorizontal ? Vector2{first, 0} : Vector2{0, first};
  const Vector2 to = isHorizontal ? Vector2{last, 1} : Vector2{1, last};
  const Rect& whole = brush.whole;
  brush.Part(Rect::FromCorners(whole.Min() + whole.Size() * from, whole.Min() + whole.Size() * to),
             area.Part(from, to));
}

}  // namespace Engine
