#include "engine/render/Painter.h"

#include <array>

#include "engine/render/Atlas.h"
#include "engine/render/DrawRecorder.h"
#include "engine/render/LaidText.h"

namespace Engine {

namespace {

uint32_t Premultiplied(const Color& c) {
  const float a = std::clamp(c.a, 0.0f, 1.0f);
  return Color{c.r * a, c.g * a, c.b * a, a}.Packed();
}

// A part of a texture, in its pixels; y points down there.
struct PictureArea {
  TextureId texture{};
  Vector2 lowerLeft, upperRight;
  bool isOpaque{};
  Rect even{-1, -1, 0, 0};
  Color evenColor;

  Vector2 At(Vector2 part) const { return lowerLeft + (upperRight - lowerLeft) * part; }
  PictureArea Part(Vector2 from, Vector2 to) const { return {texture, At(from), At(to), isOpaque, even, evenColor}; }
  // Everything that shows has one colour.
  bool IsEven() const {
    return lowerLeft.x >= even.x && upperRight.y >= even.y && upperRight.x <= even.x + even.width &&
           lowerLeft.y <= even.y + even.height;
  }
};

// A white place of the atlas, for the sake of materials that look at it.
PictureArea PlainArea() {
  const Vector2 white = Atlas::Current().White();
  return {Atlas::Id, white, white, true, {white.x, white.y, 0, 0}, Color::White()};
}

PictureArea AreaOf(const Texture::Place& place, const Rect& rect) {
  const Vector2 low{place.area.x + rect.x, place.area.y + place.area.height - rect.y};
  return {place.texture, low, {low.x + rect.width, low.y - rect.height}, place.isOpaque, place.even, place.evenColor};
}

PictureArea AreaOf(const SpritePtr& sprite) {
  if (!sprite) return PlainArea();
  const Texture::Place place = sprite->texture->OnDevice();
  return place.texture ? AreaOf(place, sprite->Area()) : PictureArea{};
}

// One stretch of an image along an axis: where it lies, and what it shows of the sprite (0 to 1).
struct Stretch {
  float from, to;
  float shownFrom, shownTo;
};

struct Axis {
  float start, length;          // on the screen
  float pixels, before, after;  // of the sprite, with its border
};

// The border keeps its size; what is between is stretched, or repeated when it has a length of its own.
void Divide(const Axis& axis, float scale, float tile, std::vector<Stretch>& out) {
  out.clear();
  const float border = (axis.before + axis.after) * scale;
  const float squeeze = border > axis.length ? axis.length / border : 1;
  const float from = axis.start + axis.before * scale * squeeze;
  const float to = axis.start + axis.length - axis.after * scale * squeeze;
  const float shownFrom = axis.before / axis.pixels, shownTo = 1 - axis.after / axis.pixels;
  static constexpr float MostTiles = 500;
  if (tile <= 0 || (to - from) / tile > MostTiles) tile = to - from;
  out.push_back({axis.start, from, 0, shownFrom});
  for (float at = from; at < to - 0.001f; at += tile) {
    const float end = std::min(at + tile, to);
    out.push_back({at, end, shownFrom, shownFrom + (shownTo - shownFrom) * (end - at) / tile});
  }
  out.push_back({to, axis.start + axis.length, shownTo, 1});
}

// The point of the square from (-1, -1) to (1, 1) that lies in a direction from its middle.
Vector2 OnSquare(float degrees) {
  const float angle = degrees * 0.017453292519943295f;
  const Vector2 p{std::cos(angle), std::sin(angle)};
  return p / std::max(std::abs(p.x), std::abs(p.y));
}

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

Color PanelColor(const std::string& name) {
  uint32_t hash = 2166136261u;
  for (const char c : name) hash = (hash ^ static_cast<uint8_t>(c)) * 16777619u;
  const auto part = [&](int shift) { return 0.62f + static_cast<float>(hash >> shift & 31) / 31 * 0.2f; };
  return {part(3), part(11), part(19), 1};
}

SpritePtr RoundedPanel() {
  static constexpr int Radius = 12, Side = Radius * 2 + 2;
  static const SpritePtr sprite = [] {
    std::vector<uint8_t> pixels(Side * Side * 4, 255);
    for (int i = 0; i < Side * Side; i++) {
      const auto beyond = [](int at) {
        const float middle = static_cast<float>(at) + 0.5f;
        return std::max({Radius - middle, middle - (Side - Radius), 0.0f});
      };
      const float distance = Vector2{beyond(i % Side), beyond(i / Side)}.Length();
      pixels[static_cast<size_t>(i) * 4 + 3] =
          static_cast<uint8_t>(std::clamp(Radius + 0.5f - distance, 0.0f, 1.0f) * 255);
    }
    return Sprite::Of(Texture::FromPixels(Side, Side, pixels, "panel"), {Radius, Radius, Radius, Radius});
  }();
  return sprite;
}

// Puts the pictures of glyphs on the screen: pixel for pixel where the text is upright and in its final size.
class GlyphPainter {
 public:
  GlyphPainter(DrawRecorder& recorder, const Affine2& transform, Vector2 corner, float scale)
      : recorder(recorder),
        units(transform * Affine2::Translation(corner) * Affine2::Scale({1 / scale, 1 / scale})),
        pixelsPerUnit(scale),
        frame(GraphicsDevice::Frame()),
        isExact(units.IsAxisAligned() && std::abs(units.a - 1) < 0.003f && std::abs(units.d - 1) < 0.003f) {
    if (isExact) units = Affine2::Translation({std::floor(units.tx + 0.5f), std::floor(units.ty + 0.5f)});
  }

  void Draw(const std::vector<TextMesh::Glyph>& glyphs, const Color& color, Vector2 offset = {}) const {
    const Vector2 shift{std::round(offset.x * pixelsPerUnit), std::round(offset.y * pixelsPerUnit)};
    for (const TextMesh::Glyph& glyph : glyphs) DrawOne(glyph, Premultiplied(color), shift);
  }
  // Glyphs with a colour of their own take only the alpha.
  void DrawColored(const std::vector<TextMesh::Glyph>& glyphs, const Color& color) const {
    const uint32_t common = Premultiplied(color);
    for (const TextMesh::Glyph& glyph : glyphs) {
      DrawOne(glyph, glyph.color ? Premultiplied(glyph.color->WithAlpha(glyph.color->a * color.a)) : common, {});
    }
  }

 private:
  void DrawOne(const TextMesh::Glyph& glyph, uint32_t color, Vector2 shift) const {
    const AtlasSpot& spot = glyph.picture->spot;
    glyph.picture->lastFrame = frame;
    // The clear border is only of use where pixels are mixed.
    const float border = isExact ? 1 : 0;
    const Vector2 size{static_cast<float>(spot.width), static_cast<float>(spot.height)};
    const Vector2 uv{static_cast<float>(spot.x), static_cast<float>(spot.y)};
    const Vector2 low = glyph.position + shift + Vector2{border, border};
    const Vector2 high = glyph.position + shift + size - Vector2{border, border};
    const Vector2 uvLow{uv.x + border, uv.y + size.y - border}, uvHigh{uv.x + size.x - border, uv.y + border};
    const DrawVertex from{units.Apply(low), uvLow, color}, to{units.Apply(high), uvHigh, color};
    if (units.IsAxisAligned()) return recorder.Upright(from, to);
    recorder.Quad({from,
                   {units.Apply({high.x, low.y}), {uvHigh.x, uvLow.y}, color},
                   to,
                   {units.Apply({low.x, high.y}), {uvLow.x, uvHigh.y}, color}});
  }

  DrawRecorder& recorder;
  Affine2 units;  // from pixels of the pictures to those of the target
  float pixelsPerUnit;
  int frame;
  bool isExact;
};

}  // namespace

struct Painter::State {
  // What one call draws with; areas are in the coordinates of the call.
  struct Brush {
    DrawRecorder& recorder;
    const Affine2& transform;
    uint32_t color;
    Rect whole;

    DrawVertex Corner(Vector2 at, Vector2 uv) const {
      const Vector2 place = (at - whole.Min()) / whole.Size() * 65535;
      return {transform.Apply(at), uv, color, {}, {static_cast<uint16_t>(place.x), static_cast<uint16_t>(place.y)}};
    }
    void Part(const Rect& rect, const PictureArea& shown) const {
      const Vector2 low = rect.Min(), high = rect.Max();
      const DrawVertex from = Corner(low, shown.lowerLeft), to = Corner(high, shown.upperRight);
      if (transform.IsAxisAligned()) return recorder.Upright(from, to);
      recorder.Quad({from, Corner({high.x, low.y}, {shown.upperRight.x, shown.lowerLeft.y}), to,
                     Corner({low.x, high.y}, {shown.lowerLeft.x, shown.upperRight.y})});
    }
  };

  template <class Draw>
  void With(const PictureArea& area, const Rect& rect, const Paint& paint, Draw&& draw) {
    const bool isPlain = area.IsEven() && !paint.material;
    const Color color = isPlain ? paint.color * area.evenColor : paint.color;
    if (rect.IsEmpty() || color.a <= 0) return;
    const TextureId texture = isPlain ? DrawRecorder::Plain : area.texture;
    const bool isOpaque = color.a >= 1 && (isPlain || area.isOpaque);
    if (!recorder.Start(texture, paint.material, paint.transform.Bounds(rect), isOpaque)) return;
    draw(Brush{recorder, paint.transform, Premultiplied(color), rect});
  }
  // The middle of a panel is most of it, and often even: it is then drawn for itself.
  void Divided(const PictureArea& area, const Rect& rect, const Paint& paint, bool hasCenter) {
    const Stretch &column = columns[1], &row = rows[1];
    const PictureArea center = area.Part({column.shownFrom, row.shownFrom}, {column.shownTo, row.shownTo});
    const bool isApart = columns.size() == 3 && rows.size() == 3 && center.IsEven() && !paint.material;
    With(area, rect, paint, [&](const Brush& brush) {
      for (size_t y = 0; y < rows.size(); y++) {
        const bool isMiddle = y > 0 && y + 1 < rows.size();
        for (size_t x = 0; x < columns.size(); x++) {
          const bool isCenter = isMiddle && x > 0 && x + 1 < columns.size();
          if (!isCenter || (hasCenter && !isApart)) Cell(brush, columns[x], rows[y], area);
        }
      }
    });
    if (!hasCenter || !isApart) return;
    const Rect inner = Rect::FromCorners({column.from, row.from}, {column.to, row.to});
    With(center, inner, paint, [&](const Brush& brush) { brush.Part(inner, center); });
  }
  static void Cell(const Brush& brush, const Stretch& column, const Stretch& row, const PictureArea& area) {
    if (column.to <= column.from || row.to <= row.from) return;
    brush.Part(Rect::FromCorners({column.from, row.from}, {column.to, row.to}),
               area.Part({column.shownFrom, row.shownFrom}, {column.shownTo, row.shownTo}));
  }

  DrawRecorder recorder;
  std::vector<Stretch> columns, rows;
  bool isDrawingMask = false;
};

Painter::Painter() : state(std::make_unique<State>()) {}
Painter::~Painter() = default;

void Painter::Begin(const std::optional<Color>& clear, const TexturePtr& target) {
  if (target) {
    state->recorder.Begin(target->AloneOnDevice().texture, target->Size(), clear);
  } else {
    state->recorder.Begin(0, RenderDevice::Current().Size(), clear);
  }
}

void Painter::End() { GraphicsDevice::Current().Draw(state->recorder.End()); }

Vector2 Painter::TargetSize() const { return state->recorder.Size(); }

void Painter::Rectangle(const Rect& rect, const Paint& paint) { Image(nullptr, rect, paint); }

// A sprite without a picture: a quiet panel with its name, so that a screen can be used before its pictures exist.
static bool DrawnAsPanel(Painter& painter, const SpritePtr& sprite, const Rect& rect, const Paint& paint) {
  if (!sprite || (sprite->texture && !sprite->texture->IsBroken())) return false;
  Paint panel = paint;
  panel.color = PanelColor(sprite->name) * paint.color;
  painter.NinePart(RoundedPanel(), rect, panel, std::min(1.0f, std::min(rect.width, rect.height) / 48));

  static constexpr float SmallestCaption = 8, LargestCaption = 16, Margin = 4;
  const Vector2 room = rect.Size() - Vector2{Margin, Margin} * 2;
  if (room.x < SmallestCaption * 3 || room.y < SmallestCaption) return true;
  const std::string caption = sprite->name.substr(sprite->name.find_last_of('/') + 1);
  const TextStyle style{.isRich = false,
                        .isTruncated = true,
                        .alignX = AlignX::Center,
                        .alignY = AlignY::Middle,
                        .fitsBox = true,
                        .minSize = SmallestCaption,
                        .maxSize = LargestCaption};
  panel.color = {0.2f, 0.2f, 0.25f, 0.75f * paint.color.a};
  painter.Text(*TextLayout::Of(caption, style, room), rect.Min() + Vector2{Margin, Margin}, panel);
  return true;
}

void Painter::Image(const SpritePtr& sprite, const Rect& rect, const Paint& paint) {
  if (DrawnAsPanel(*this, sprite, rect, paint)) return;
  const PictureArea area = AreaOf(sprite);
  state->With(area, rect, paint, [&](const State::Brush& brush) { brush.Part(rect, area); });
}

void Painter::NinePart(const SpritePtr& sprite, const Rect& rect, const Paint& paint, float borderScale,
                       bool hasCenter) {
  if (DrawnAsPanel(*this, sprite, rect, paint)) return;
  const PictureArea area = AreaOf(sprite);
  if (!sprite) return Image(sprite, rect, paint);
  const SpriteBorder& border = sprite->border;
  const Vector2 size = sprite->Area().Size();
  const float scale = borderScale / sprite->pixelsPerUnit;
  Divide({rect.x, rect.width, size.x, border.left, border.right}, scale, 0, state->columns);
  Divide({rect.y, rect.height, size.y, border.bottom, border.top}, scale, 0, state->rows);
  state->Divided(area, rect, paint, hasCenter);
}

void Painter::Tiled(const SpritePtr& sprite, const Rect& rect, const Paint& paint, float tileScale) {
  if (DrawnAsPanel(*this, sprite, rect, paint)) return;
  const PictureArea area = AreaOf(sprite);
  if (!sprite) return Image(sprite, rect, paint);
  const SpriteBorder& border = sprite->border;
  const Vector2 size = sprite->Area().Size();
  const float scale = tileScale / sprite->pixelsPerUnit;
  const Vector2 tile = (size - Vector2{border.left + border.right, border.bottom + border.top}) * scale;
  Divide({rect.x, rect.width, size.x, border.left, border.right}, scale, tile.x, state->columns);
  Divide({rect.y, rect.height, size.y, border.bottom, border.top}, scale, tile.y, state->rows);
  state->Divided(area, rect, paint, true);
}

void Painter::Filled(const SpritePtr& sprite, const Rect& rect, const Fill& fill, const Paint& paint) {
  const float amount = std::clamp(fill.amount, 0.0f, 1.0f);
  if (amount == 0) return;
  if (amount == 1) return Image(sprite, rect, paint);
  if (sprite && (!sprite->texture || sprite->texture->IsBroken())) {
    PushClip({rect.x, rect.y, rect.width * amount, rect.height}, paint.transform);
    Image(sprite, rect, paint);
    return PopClip();
  }
  const PictureArea area = AreaOf(sprite);
  state->With(area, rect, paint, [&](const State::Brush& brush) {
    const auto part = [&](Vector2 from, Vector2 to) {
      brush.Part(Rect::FromCorners(rect.Min() + rect.Size() * from, rect.Min() + rect.Size() * to),
                 area.Part(from, to));
    };
    if (fill.method == Fill::Method::Horizontal) {
      return fill.origin == 0 ? part({0, 0}, {amount, 1}) : part({1 - amount, 0}, {1, 1});
    }
    if (fill.method == Fill::Method::Vertical) {
      return fill.origin == 0 ? part({0, 0}, {1, amount}) : part({0, 1 - amount}, {1, 1});
    }
    const Turn turn = TurnOf(fill);
    const float direction = fill.isClockwise ? -1.0f : 1.0f;
    const float start = fill.isClockwise || turn.degrees == 360 ? turn.start : turn.start - turn.degrees;
    const auto corner = [&](Vector2 at) { return brush.Corner(rect.Min() + rect.Size() * at, area.At(at)); };
    const auto edge = [&](float degrees) {
      return corner(turn.center + OnSquare(start + direction * degrees) * turn.reach);
    };
    // Triangles around the centre, from one corner of the rectangle to the next; those lie at 45°, 135° and so on.
    const float end = turn.degrees * amount;
    for (float from = 0; from < end;) {
      const float to = std::min(end, std::floor((from + 45) / 90) * 90 + 45);
      brush.recorder.Triangle({corner(turn.center), edge(from), edge(to)});
      from = to;
    }
  });
}

void Painter::Picture(const TexturePtr& texture, const Rect& rect, const Paint& paint, const Rect& uv) {
  const Texture::Place place = texture->OnDevice();
  const Vector2 size = place.area.Size();
  const PictureArea area = AreaOf(place, {uv.x * size.x, uv.y * size.y, uv.width * size.x, uv.height * size.y});
  state->With(area, rect, paint, [&](const State::Brush& brush) { brush.Part(rect, area); });
}

void Painter::Mesh(const TexturePtr& texture, std::span<const MeshVertex> vertices, std::span<const uint16_t> triangles,
                   const Paint& paint) {
  if (vertices.empty()) return;
  Vector2 low = vertices[0].position, high = low;
  for (const MeshVertex& v : vertices) {
    low = {std::min(low.x, v.position.x), std::min(low.y, v.position.y)};
    high = {std::max(high.x, v.position.x), std::max(high.y, v.position.y)};
  }
  const Texture::Place place = texture ? texture->OnDevice() : Texture::Place{};
  PictureArea area = texture ? AreaOf(place, {{}, {}, place.area.width, place.area.height}) : PlainArea();
  area.isOpaque = false;  // vertices have their own alpha
  state->With(area, Rect::FromCorners(low, high), paint, [&](const State::Brush& brush) {
    const auto corner = [&](uint16_t index) {
      const MeshVertex& v = vertices[index];
      DrawVertex result = brush.Corner(v.position, area.At(v.uv));
      result.color = Premultiplied(v.color * paint.color);
      return result;
    };
    for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
      brush.recorder.Triangle({corner(triangles[i]), corner(triangles[i + 1]), corner(triangles[i + 2])});
    }
  });
}

void Painter::Text(const TextLayout& layout, Vector2 corner, const Paint& paint) {
  const auto& text = static_cast<const LaidText&>(layout);
  const TextStyle& style = text.Style();
  const float reach = text.FontSize() / 2 + (style.outline ? style.outline->width : 0) +
                      (style.shadow ? style.shadow->offset.Length() : 0);
  const Rect bounds = text.Bounds();
  const Rect area{bounds.x + corner.x - reach, bounds.y + corner.y - reach, bounds.width + reach * 2,
                  bounds.height + reach * 2};
  static constexpr PictureArea glyphPictures{.texture = Atlas::Id};
  state->With(glyphPictures, area, paint, [&](const State::Brush& brush) {
    const Affine2& t = paint.transform;
    const float scale = std::max(Vector2{t.a, t.b}.Length(), Vector2{t.c, t.d}.Length());
    const TextMesh& mesh = text.Mesh(scale);
    const GlyphPainter glyphs(brush.recorder, t, corner, mesh.scale);
    const float alpha = paint.color.a;
    const auto& widest = mesh.outline.empty() ? mesh.fill : mesh.outline;
    if (style.shadow) {
      glyphs.Draw(widest, style.shadow->color.WithAlpha(style.shadow->color.a * alpha), style.shadow->offset);
    }
    if (style.outline) glyphs.Draw(mesh.outline, style.outline->color.WithAlpha(style.outline->color.a * alpha));
    glyphs.DrawColored(mesh.fill, paint.color);
  });
}

void Painter::PushClip(const Rect& rect, const Affine2& transform) {
  if (transform.IsAxisAligned() || state->isDrawingMask) return state->recorder.PushClip(transform.Bounds(rect));
  PushMask([&] { Rectangle(rect, {.transform = transform}); });
}

void Painter::PushMask(const std::function<void()>& draw) {
  if (state->isDrawingMask) return state->recorder.PushClip(state->recorder.Clip());
  state->isDrawingMask = true;
  state->recorder.BeginMask();
  draw();
  state->recorder.EndMask();
  state->isDrawingMask = false;
}

void Painter::PopClip() { state->recorder.PopClip(); }

bool Painter::IsVisible(const Rect& rect, const Affine2& transform) const {
  return transform.Bounds(rect).Overlaps(state->recorder.Clip());
}

}  // namespace Engine
