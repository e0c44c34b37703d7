#pragma once
#include <functional>
#include <memory>
#include <span>

#include "engine/render/Material.h"
#include "engine/render/Sprite.h"
#include "engine/render/text/TextLayout.h"

namespace Engine {

// How a thing is put on the picture. The transform leads from the coordinates of the call to the pixels of the target,
// whose lower left corner is (0, 0); y points up. Alpha of groups is multiplied into the colour by the caller.
struct Paint {
  Affine2 transform;
  Color color;
  const Material* material = nullptr;  // none: picture times colour, blended by its alpha
  bool isAdditive = false;             // lights up what is behind; shares a draw call with things that don't
};

// Which part of an image shows, as for gauges and timers.
struct Fill {
  enum class Method { Horizontal, Vertical, Radial90, Radial180, Radial360 };
  // Where it begins. Horizontal: 0 left, 1 right. Vertical: 0 bottom, 1 top. Radial90: the corner, 0 lower left, then
  // clockwise. Radial180: the side, 0 bottom, 1 left, 2 top, 3 right. Radial360: 0 bottom, 1 right, 2 top, 3 left.
  Method method = Method::Horizontal;
  int origin = 0;
  float amount = 1;
  bool isClockwise = true;
};

struct MeshVertex {
  Vector2 position;
  Vector2 uv;  // (0, 0) is the lower left corner of the texture
  Color color;
};

// Paints one picture after another, each thing over the ones before it. Neighbours that can share a draw call do,
// whatever their order, as long as the result is the same.
//
//   Painter painter;
//   painter.Begin();
//   painter.Image(sprite, {0, 0, 100, 40}, {.transform = Affine2::Translation({20, 20})});
//   painter.End();
//   RenderDevice::Current().Present();
class Painter {
 public:
  Painter();
  ~Painter();
  Painter(const Painter&) = delete;
  Painter& operator=(const Painter&) = delete;

  // Starts on the device's own picture, or on a render texture. Textures are painted before the picture that shows
  // them. No clear colour: what was there stays.
  void Begin(const std::optional<Color>& clear = Color::Black(), const TexturePtr& target = nullptr);
  void End();
  // Of the target, in pixels.
  Vector2 TargetSize() const;

  void Rectangle(const Rect& rect, const Paint& paint);
  // A sprite stretched over the rectangle; without one a plain area of that colour. This holds for all four.
  void Image(const SpritePtr& sprite, const Rect& rect, const Paint& paint);
  // Corners keep their size, unless the rectangle is too small for them. `borderScale` enlarges the border.
  void NinePart(const SpritePtr& sprite, const Rect& rect, const Paint& paint, float borderScale = 1);
  // Repeated at its own size from the lower left corner; a border stays at the edges.
  void Tiled(const SpritePtr& sprite, const Rect& rect, const Paint& paint);
  void Filled(const SpritePtr& sprite, const Rect& rect, const Fill& fill, const Paint& paint);

  // `uv` is the shown part of the texture, 0 to 1 from the lower left corner.
  void Picture(const TexturePtr& texture, const Rect& rect, const Paint& paint, const Rect& uv = {0, 0, 1, 1});
  void Mesh(const TexturePtr& texture, std::span<const MeshVertex> vertices, std::span<const uint16_t> triangles,
            const Paint& paint);
  // `corner` is where the lower left corner of the text's box goes. Parts with a colour tag take only the alpha of the
  // paint's colour.
  void Text(const TextLayout& text, Vector2 corner, const Paint& paint);

  // Until the matching PopClip, only what lies within the rectangle shows, too. Costs next to nothing when it is
  // upright on the screen.
  void PushClip(const Rect& rect, const Affine2& transform);
  // The same with a shape: whatever `draw` paints lets the following things through by its alpha, and does not show
  // itself. Shapes can be nested.
  void PushMask(const std::function<void()>& draw);
  void PopClip();
  // False when nothing painted there could show now; saves a list the work for its hidden rows.
  bool IsVisible(const Rect& rect, const Affine2& transform) const;

 private:
  struct State;
  std::unique_ptr<State> state;
};

}  // namespace Engine
