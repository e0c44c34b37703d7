/*
 * Draws sprites and lines in the stage's units. A sprite is cut to its band, split in two where it
 * has slid, and goes to the painter as flat pictures, or as a grid of corners when a fold applies.
 * Folded pictures and lines work out their corners on the screen, then cancel the object's own way
 * there in the paint's transform.
 */
#include "engine/stage/SpriteRenderer.h"

#include "engine/render/Painter.h"
#include "engine/stage/Fold.h"
#include "engine/stage/Lens.h"

namespace Engine {

namespace {

// Corners go straight to the screen. A triangle stretches its piece of the texture evenly, so it takes many for what is
// seen in perspective.
void DrawFolded(Painter& painter, SceneObject& object, const TexturePtr& texture, const Fold::Placement& placement,
                const Rect& rect, const Rect& uv, Paint paint) {
  // 81 corners make 64 cells of two triangles each, 384 indices in all, which fit easily into 16
  // bits.
  constexpr int pieces = 8, corners = pieces + 1;
  const Lens lens = Lens::Of(object);
  std::array<MeshVertex, corners * corners> vertices;
  std::array<uint16_t, size_t{6} * pieces * pieces> triangles;
  auto* next = triangles.data();
  for (int i = 0; i < corners * corners; i++) {
    const int row = i / corners, column = i % corners;
    const Vector2 share = Vector2(static_cast<float>(column), static_cast<float>(row)) / pieces;
    vertices[static_cast<size_t>(i)] = {
        lens.ToScreen(placement.Apply({rect.x + share.x * rect.width, rect.y + share.y * rect.height})),
        {uv.x + share.x * uv.width, uv.y + share.y * uv.height},
        Color::White()};
    // The last row and column only close the cells before them and begin none of their own.
    if (row == pieces || column == pieces) continue;
    for (const int corner : {i, i + 1, i + corners + 1, i + corners + 1, i + corners, i})
      *next++ = static_cast<uint16_t>(corner);
  }
  // The corners are on the screen already. The inverse takes back the object's usual way there,
  // and whatever else the given transform holds still applies.
  paint.transform = paint.transform * lens.From(object).Inverse();
  painter.Mesh(texture, vertices, triangles, paint);
}

}  // namespace

Vector2 SpriteRenderer::Size() const {
  // A size that was set counts as it is; the band doesn't shorten it.
  if (look.size || !look.sprite) return look.size.value_or(Vector2());
  // A sprite of 200 by 100 pixels with a band from 0.25 to 0.75 is 2 by 0.5 units.
  return look.sprite->Size() * Vector2{1, look.bandHeight} * PixelSize;
}

void SpriteRenderer::SetBand(float from, float to) {
  look.bandFrom = from;
  look.bandHeight = to - from;
}

void SpriteRenderer::Draw(Painter& painter, const Paint& given) const {
  const SpritePtr& sprite = look.sprite;
  if (!sprite || (sprite->texture && !sprite->texture->IsReady())) return;
  Paint paint = given;
  paint.isAdditive = look.isAdditive;
  const Vector2 size = Size(), corner = -size * sprite->pivot;
  if (!sprite->texture || sprite->texture->IsBroken()) {
    // The panel's corners and caption are measured in pixels.
    paint.transform = paint.transform * Affine2::Scale({PixelSize, PixelSize});
    // Dividing by PixelSize makes up for the scale above, so the panel covers the same place as
    // the picture would.
    return painter.Image(sprite, Rect::FromCorners(corner / PixelSize, (corner + size) / PixelSize), paint);
  }
  // The sprite's area as shares of its texture, from 0 to 1.
  const Rect shown = Affine2::Scale(Vector2{1, 1} / sprite->texture->Size()).Bounds(sprite->Area());
  const auto folded = Fold::Of(GetObject());
  // `place` and `width` are shares of the drawn width, `from` is a share of the sprite's.
  const auto drawStrip = [&](float place, float from, float width) {
    const Rect uv{shown.x + from * shown.width, shown.y + look.bandFrom * shown.height, width * shown.width,
                  look.bandHeight * shown.height};
    const Rect rect{corner.x + place * size.x, corner.y, width * size.x, size.y};
    if (folded)
      DrawFolded(painter, GetObject(), sprite->texture, *folded, rect, uv, paint);
    else
      painter.Picture(sprite->texture, rect, paint, uv);
  };
  // Only the fraction counts, also below 0: 1.25 gives 0.25 and -0.25 gives 0.75. At 0.25 the
  // first strip shows the sprite from 0.25 to its right edge, and the second fills the last
  // quarter with what left on the left.
  const float slid = look.offsetX - std::floor(look.offsetX);
  drawStrip(0, slid, 1 - slid);
  if (slid > 0) drawStrip(1 - slid, 0, slid);
}

void SpriteRenderer::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  look = static_cast<const SpriteRenderer&>(original).look;
}

// Its ends may lie at different depths, so it is laid out on the screen.
void LineRenderer::Draw(Painter& painter, const Paint& paint) const {
  const Lens lens = Lens::Of(GetObject());
  const Vector2 way = lens.ToScreen(line.points[1]) - lens.ToScreen(line.points[0]);
  // Without a length on the screen there is no direction to divide by below.
  if (way.Length() == 0) return;
  // At right angles to the line as it is seen, and half its width long in the stage's units. The
  // ends are widened before they are projected, so the farther one looks thinner in perspective.
  const Vector2 side = Vector2{-way.y, way.x} * (line.width / 2 / way.Length());
  const auto corner = [&](size_t end, float v) {
    const Vector3& point = line.points[end];
    // v of 0 and 1 becomes -1 and 1, the two edges beside the line.
    return MeshVertex{lens.ToScreen(point + side * (v * 2 - 1)), {static_cast<float>(end), v}, line.colors[end]};
  };
  const MeshVertex corners[] = {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)};
  static constexpr uint16_t triangles[] = {0, 1, 2, 2, 3, 0};
  painter.Mesh(line.texture, corners, triangles,
               {paint.transform * lens.From(GetObject()).Inverse(), paint.color, paint.material, line.isAdditive});
}

void LineRenderer::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  line = static_cast<const LineRenderer&>(original).line;
}

}  // namespace Engine
