/*
 * Turns pictures, panels, gauges, meshes and text into entries of a DrawRecorder, which Begin
 * starts on a target and End hands to the device. A shape is first resolved to a PictureArea, then
 * goes through State::With, which picks texture and colour, drops what cannot show, and gives a
 * Brush to the code that adds the corners. A named sprite without a usable picture becomes a
 * coloured panel. Clips and masks are pushed and popped in pairs on the same recorder.
 */
#include "engine/render/Painter.h"

#include "engine/core/Log.h"
#include "engine/render/ImageParts.h"
#include "engine/render/PictureArea.h"
#include "engine/render/text/GlyphPainter.h"

namespace Engine {

// In pixels. Even areas are quicker to fill without their texture, but a small one isn't worth a draw call of its own.
static constexpr float SmallestPlainArea = 10'000;

// `parts` holds the last division and is overwritten by the next one, so State::Parts has to run
// right after Divide.
struct Painter::State {
  // Calls `draw` with a brush for one thing, unless none of it can show.
  template <class Draw>
  void With(const PictureArea& area, const Rect& rect, const Paint& paint, Draw&& draw) {
    const Rect bounds = paint.transform.Bounds(rect);
    // An even area of the atlas stays textured below 10,000 pixels: 99 × 100 makes 9,900 and
    // stays, 100 × 100 may go plain. Areas of other textures may do so at any size.
    const bool staysInAtlas = area.texture == Atlas::Id && bounds.width * bounds.height < SmallestPlainArea;
    const bool isPlain = area.IsEven() && !paint.material && !staysInAtlas && !recorder.IsDiverted();
    // A plain draw doesn't read the picture, so the picture's one colour has to come in here.
    const Color color = isPlain ? paint.color * area.evenColor : paint.color;
    if (rect.IsEmpty() || color.a <= 0) return;
    const TextureId texture = isPlain ? DrawRecorder::Plain : area.texture;
    const bool isOpaque = color.a >= 1 && !paint.isAdditive && (isPlain || area.isOpaque);
    if (!recorder.Start(texture, paint.material, bounds, isOpaque)) return;
    if (paint.material || recorder.IsDiverted()) recorder.SetPicture(area.lowerLeft, area.upperRight);
    draw(Brush{recorder, paint.transform, Brush::Premultiplied(color, paint.isAdditive), rect});
  }
  // The middle of a panel is most of it, and often even: it is then drawn for itself.
  void Parts(const SpritePtr& sprite, const Rect& rect, const Paint& paint) {
    // The frame comes first without its middle, then the middle goes through With again as an area
    // of its own, where it can become plain. A material rules this out, as it sees the whole
    // rectangle as 0 to 1.
    const PictureArea area = PictureArea::Of(sprite);
    const bool isApart = parts.HasMiddle() && !paint.material && parts.MiddleOf(area).IsEven();
    With(area, rect, paint, [&](const Brush& brush) { parts.Draw(brush, area, !isApart); });
    if (!isApart) return;
    const Rect middle = parts.Middle();
    const PictureArea shown = parts.MiddleOf(area);
    With(shown, middle, paint, [&](const Brush& brush) { brush.Part(middle, shown); });
  }

  DrawRecorder recorder;
  ImageParts parts;
  std::vector<DrawVertex> corners;  // of a mesh
  // True while the function given to PushMask runs; PushClip and PushMask then fall back to
  // rectangles.
  bool isDrawingMask = false;
};

Painter::Painter() : state(std::make_unique<State>()) {}
Painter::~Painter() = default;

void Painter::Begin(const std::optional<Color>& clear, const TexturePtr& target) {
  if (!target) return state->recorder.Begin(0, RenderDevice::Current().Size(), clear);
  const TextureId texture = target->AloneOnDevice().texture;
  if (texture) return state->recorder.Begin(texture, target->Size(), clear);
  // The recorder is started even so, with no size and no clear colour, so that the calls up to End
  // find a begun recording.
  Log::Error("Nobody can paint on {}", target->Name());
  state->recorder.Begin(0, {}, std::nullopt);
}

void Painter::End() { GraphicsDevice::Current().Draw(state->recorder.End()); }

Vector2 Painter::TargetSize() const { return state->recorder.Size(); }

void Painter::Rectangle(const Rect& rect, const Paint& paint) { Image(nullptr, rect, paint); }

// A name gives the same colour each time, since nothing but its bytes goes into the hash. Each
// part takes five bits of it and spreads them over a light range: 0 gives 0.62, 31 gives 0.82.
static Color PanelColor(const std::string& name) {
  uint32_t hash = 2166136261u;
  for (const char c : name) hash = (hash ^ static_cast<uint8_t>(c)) * 16777619u;
  const auto part = [&](int shift) { return 0.62f + static_cast<float>(hash >> shift & 31) / 31 * 0.2f; };
  return {part(3), part(11), part(19), 1};
}

// No sprite counts as having one, as it is drawn as a plain area. So false means that `sprite` can
// be dereferenced, while true doesn't.
static bool HasPicture(const SpritePtr& sprite) { return !sprite || (sprite->texture && !sprite->texture->IsBroken()); }

// What stands for a sprite without a picture, so that a screen can be used before its pictures exist. One without a
// name is only waited for.
static void DrawPanel(Painter& painter, const std::string& name, const Rect& rect, const Paint& paint) {
  if (name.empty()) return;
  static constexpr float FullRadiusFrom = 48;
  Paint panel = paint;
  panel.color = PanelColor(name) * paint.color;
  const float radius = std::min(1.0f, std::min(rect.width, rect.height) / FullRadiusFrom);
  painter.NinePart(Sprite::RoundedPanel(), rect, panel, radius);

  static constexpr float SmallestCaption = 8, LargestCaption = 16, Margin = 4;
  const Vector2 room = rect.Size() - Vector2{Margin, Margin} * 2;
  if (room.x < SmallestCaption * 3 || room.y < SmallestCaption) return;
  static const TextStyle style{.isRich = false,
                               .isTruncated = true,
                               .alignX = AlignX::Center,
                               .alignY = AlignY::Middle,
                               .fitsBox = true,
                               .minSize = SmallestCaption,
                               .maxSize = LargestCaption};
  panel.color = {0.2f, 0.2f, 0.25f, 0.75f * paint.color.a};
  // Without a slash find_last_of gives npos, and npos + 1 wraps to 0: the whole name.
  // "icons/shop/gem" becomes "gem".
  const std::string caption = name.substr(name.find_last_of('/') + 1);
  painter.Text(*TextLayout::Of(caption, style, room), rect.Min() + Vector2{Margin, Margin}, panel);
}

void Painter::Image(const SpritePtr& sprite, const Rect& rect, const Paint& paint) {
  if (!HasPicture(sprite)) return DrawPanel(*this, sprite->name, rect, paint);
  const PictureArea area = PictureArea::Of(sprite);
  state->With(area, rect, paint, [&](const Brush& brush) { brush.Part(rect, area); });
}

void Painter::NinePart(const SpritePtr& sprite, const Rect& rect, const Paint& paint, float borderScale) {
  if (!sprite || !HasPicture(sprite)) return Image(sprite, rect, paint);
  state->parts.Divide(*sprite, rect, borderScale, false);
  state->Parts(sprite, rect, paint);
}

void Painter::Tiled(const SpritePtr& sprite, const Rect& rect, const Paint& paint) {
  if (!sprite || !HasPicture(sprite)) return Image(sprite, rect, paint);
  state->parts.Divide(*sprite, rect, 1, true);
  state->Parts(sprite, rect, paint);
}

void Painter::Filled(const SpritePtr& sprite, const Rect& rect, const Fill& fill, const Paint& paint) {
  if (fill.amount <= 0) return;
  if (fill.amount >= 1) return Image(sprite, rect, paint);
  // A panel shrinks in the same way as a picture, without its caption.
  const SpritePtr shown = HasPicture(sprite) ? sprite : nullptr;
  if (!shown && sprite && sprite->name.empty()) return;
  Paint colored = paint;
  if (shown != sprite) colored.color = PanelColor(sprite->name) * paint.color;
  const PictureArea area = PictureArea::Of(shown);
  state->With(area, rect, colored, [&](const Brush& brush) { DrawFilled(brush, area, fill); });
}

void Painter::Picture(const TexturePtr& texture, const Rect& rect, const Paint& paint, const Rect& uv) {
  const Texture::Place place = texture->OnDevice();
  if (!place.texture) return;
  // From parts of the texture to its pixels: with 200 × 100, a `uv` of {0.5, 0, 0.5, 1} becomes
  // {100, 0, 100, 100}, the right half. PictureArea::Of turns y around.
  const Vector2 size = place.area.Size();
  const PictureArea area =
      PictureArea::Of(place, {uv.x * size.x, uv.y * size.y, uv.width * size.x, uv.height * size.y});
  state->With(area, rect, paint, [&](const Brush& brush) { brush.Part(rect, area); });
}

void Painter::Mesh(const TexturePtr& texture, std::span<const MeshVertex> vertices, std::span<const uint16_t> triangles,
                   const Paint& paint) {
  if (vertices.empty()) return;
  Vector2 low = vertices[0].position, high = low;
  for (const MeshVertex& v : vertices) {
    low = {std::min(low.x, v.position.x), std::min(low.y, v.position.y)};
    high = {std::max(high.x, v.position.x), std::max(high.y, v.position.y)};
  }
  PictureArea area = PictureArea::Plain();
  if (texture) {
    const Texture::Place place = texture->OnDevice();
    area = PictureArea::Of(place, {0, 0, place.area.width, place.area.height});
    // The default lies outside the texture, so a textured mesh is never drawn plain. Its corners
    // take their colours from the vertices, not from the brush, and the texture's even colour
    // would be lost.
    area.even = PictureArea{}.even;
  }
  area.isOpaque = false;  // vertices have their own alpha
  state->With(area, Rect::FromCorners(low, high), paint, [&](const Brush& brush) {
    state->corners.clear();
    for (const MeshVertex& v : vertices) {
      state->corners.push_back(brush.Corner(v.position, area.At(v.uv)));
      state->corners.back().color = Brush::Premultiplied(v.color * paint.color, paint.isAdditive);
    }
    brush.recorder.Mesh(state->corners, triangles);
  });
}

void Painter::Text(const TextLayout& layout, Vector2 corner, const Paint& paint) {
  const auto& text = static_cast<const LaidText&>(layout);
  const TextStyle& style = text.Style();
  if (text.FontSize() <= 0) return;
  // Glyphs can stand out from the text's box, so it grows on each side: size 20, an outline of 2
  // and a shadow offset of (3, 4) give 10 + 2 + 5 = 17.
  const float reach = text.FontSize() / 2 + (style.outline ? style.outline->width : 0) +
                      (style.shadow ? style.shadow->offset.Length() : 0);
  const Rect bounds = text.Bounds();
  const Rect area{bounds.x + corner.x - reach, bounds.y + corner.y - reach, bounds.width + reach * 2,
                  bounds.height + reach * 2};
  state->With(PictureArea{.texture = Atlas::Id}, area, paint, [&](const Brush& brush) {
    const Affine2& t = paint.transform;
    const TextMesh& mesh = text.Mesh(std::max(Vector2{t.a, t.b}.Length(), Vector2{t.c, t.d}.Length()));
    const GlyphPainter glyphs(brush.recorder, t, corner, mesh.scale);
    const auto faded = [&](const Color& color) { return color.WithAlpha(color.a * paint.color.a); };
    const auto& widest = mesh.outline.empty() ? mesh.fill : mesh.outline;
    // Back to front, as later glyphs cover earlier ones. The shadow is cast by the outline where
    // there is one.
    if (style.shadow) glyphs.Draw(widest, faded(style.shadow->color), style.shadow->offset);
    if (style.outline) glyphs.Draw(mesh.outline, faded(style.outline->color));
    glyphs.DrawColored(mesh.fill, paint.color);
  });
}

void Painter::PushClip(const Rect& rect, const Affine2& transform) {
  // An upright rectangle is its own bounding box, which the recorder can clip to directly. A
  // turned one needs a mask, but while a mask is being drawn its bounding box has to do.
  if (transform.IsAxisAligned() || state->isDrawingMask) return state->recorder.PushClip(transform.Bounds(rect));
  PushMask([&] { Rectangle(rect, {.transform = transform}); });
}

void Painter::PushMask(const std::function<void()>& draw) {
  // The current clip is pushed once more, so that the matching PopClip has something to take off.
  // `draw` isn't called.
  if (state->isDrawingMask) return state->recorder.PushClip(state->recorder.Clip());
  state->isDrawingMask = true;
  state->recorder.BeginMask();
  draw();
  state->recorder.EndMask();
  state->isDrawingMask = false;
}

void Painter::PopClip() { state->recorder.PopClip(); }

bool Painter::IsVisible(const Rect& rect, const Affine2& transform) const {
  // Compares bounding boxes, so a turned rectangle may count as visible when only its box touches
  // the clip.
  return transform.Bounds(rect).Overlaps(state->recorder.Clip());
}

}  // namespace Engine
