#pragma once
#include "engine/render/Atlas.h"
#include "engine/render/DrawRecorder.h"
#include "engine/render/Sprite.h"

namespace Engine {

// A part of a texture, in its pixels; y points down there.
struct PictureArea {
  TextureId texture{};
  Vector2 lowerLeft, upperRight;
  bool isOpaque{};
  Rect even{-1, -1, 0, 0};  // where the texture has one colour
  Color evenColor;

  // A white place of the atlas, for the sake of materials that look at it.
  static PictureArea Plain() {
    const Vector2 white = Atlas::Current().White();
    return {Atlas::Id, white, white, true, {white.x, white.y, 0, 0}, Color::White()};
  }
  // The rectangle is in pixels from the lower left corner of the picture.
  static PictureArea Of(const Texture::Place& place, const Rect& rect) {
    const Vector2 low{place.area.x + rect.x, place.area.y + place.area.height - rect.y};
    return {place.texture, low, {low.x + rect.width, low.y - rect.height}, place.isOpaque, place.even, place.evenColor};
  }
  // No texture as long as the sprite's own is not there yet.
  static PictureArea Of(const SpritePtr& sprite) {
    if (!sprite) return Plain();
    const Texture::Place place = sprite->texture->OnDevice();
    return place.texture ? Of(place, sprite->Area()) : PictureArea{};
  }

  // Parts go from 0 to 1, y up.
  Vector2 At(Vector2 part) const { return lowerLeft + (upperRight - lowerLeft) * part; }
  PictureArea Part(Vector2 from, Vector2 to) const { return {texture, At(from), At(to), isOpaque, even, evenColor}; }
  // Everything that shows has one colour.
  bool IsEven() const {
    return lowerLeft.x >= even.x && upperRight.y >= even.y && upperRight.x <= even.x + even.width &&
           lowerLeft.y <= even.y + even.height;
  }
};

// Draws the parts of one thing. Areas are in the coordinates of the call.
struct Brush {
  DrawRecorder& recorder;
  const Affine2& transform;
  uint32_t color;  // premultiplied
  Rect whole;      // the rectangle that materials see as 0 to 1

  // Without alpha a premultiplied colour covers nothing, and is added to what is behind.
  static uint32_t Premultiplied(const Color& c, bool isAdditive = false) {
    const float a = std::clamp(c.a, 0.0f, 1.0f);
    return Color{c.r * a, c.g * a, c.b * a, isAdditive ? 0 : a}.Packed();
  }

  DrawVertex Corner(Vector2 at, Vector2 uv) const {
    const Vector2 place = (at - whole.Min()) / whole.Size();
    return {transform.Apply(at), uv, color, {}, {place.x, place.y}};
  }
  void Part(const Rect& rect, const PictureArea& shown) const {
    const Vector2 low = rect.Min(), high = rect.Max();
    const DrawVertex from = Corner(low, shown.lowerLeft), to = Corner(high, shown.upperRight);
    if (transform.IsAxisAligned()) return recorder.Upright(from, to);
    recorder.Quad({from, Corner({high.x, low.y}, {shown.upperRight.x, shown.lowerLeft.y}), to,
                   Corner({low.x, high.y}, {shown.lowerLeft.x, shown.upperRight.y})});
  }
};

}  // namespace Engine
