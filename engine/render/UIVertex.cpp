/*
 * Records what a painting function draws as a list of triangles in the object's own space, and
 * paints such a list again. Both directions need an active recorder, and the paint's transform
 * links the two spaces.
 */
#include "engine/render/UIVertex.h"

#include "engine/render/PictureArea.h"

namespace Engine {

void CollectTriangles(const Paint& paint, const std::function<void()>& draw, std::vector<UIVertex>& vertices) {
  DrawRecorder& recorder = *DrawRecorder::Active();
  recorder.Divert(&vertices);
  draw();
  recorder.Divert(nullptr);
  const Affine2 toObject = paint.transform.Inverse();
  // Recorded positions already carry the transform; undoing it here lets PaintTriangles apply it
  // again.
  for (UIVertex& vertex : vertices) vertex.position = toObject.Apply(vertex.position);
}

void PaintTriangles(const Paint& paint, std::span<const UIVertex> vertices) {
  DrawRecorder& recorder = *DrawRecorder::Active();
  const auto corner = [&](const UIVertex& v) {
    return DrawVertex{
        paint.transform.Apply(v.position), v.uv0, Brush::Premultiplied(v.color, v.isAdditive), {}, {v.uv1.x, v.uv1.y}};
  };
  // One or two vertices left over at the end are not drawn: 7 vertices make two triangles.
  for (; vertices.size() >= 3; vertices = vertices.subspan(3)) {
    const DrawVertex corners[] = {corner(vertices[0]), corner(vertices[1]), corner(vertices[2])};
    const auto [left, right] = std::minmax({corners[0].position.x, corners[1].position.x, corners[2].position.x});
    const auto [bottom, top] = std::minmax({corners[0].position.y, corners[1].position.y, corners[2].position.y});
    const Rect area = Rect::FromCorners({left, bottom}, {right, top});
    if (!recorder.Start(vertices[0].texture, paint.material, area, false)) continue;
    const auto bound = [&](size_t side) { return static_cast<float>(vertices[0].bounds[side]); };
    // Paired as in the shader's OwnUv(): x with w, z with y.
    recorder.SetPicture({bound(0), bound(3)}, {bound(2), bound(1)});
    recorder.Triangle(corners);
  }
}

}  // namespace Engine
