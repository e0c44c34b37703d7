// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ParticleMesh.h"

#include "engine/core/Time.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Text.h"

namespace Varek::View::Effect {

// Of the size of the letters, for each unit of thickness.
static constexpr float outlineShare = 0.025f;

// Leads from the triangle (0, 0), (1, 0), (0, 1) to these three.
static Affine2 Spanning(Vector2 a, Vector2 b, Vector2 c) {
  // The first two pairs are where the x and y axes lead, the last is where the origin lands.
  return {b.x - a.x, b.y - a.y, c.x - a.x, c.y - a.y, a.x, a.y};
}

// The change is one of a particle's own space, in which it is a square of side 1 around the origin.
static void ChangeEachParticle(std::vector<UIVertex>& vertices, const Affine2& change) {
  constexpr Vector2 middle{0.5f, 0.5f};
  // Works on whole triangles, three vertices at a time; one or two left over at the end stay as
  // they are.
  for (std::span rest(vertices); rest.size() >= 3; rest = rest.subspan(3)) {
    const Affine2 own = Spanning(rest[0].uv1 - middle, rest[1].uv1 - middle, rest[2].uv1 - middle);
    // A triangle without area in uv1 has no inverse, so it can't be mapped back and keeps its
    // positions.
    if (own.Determinant() == 0) continue;
    // Applies from right to left: the change in the particle's own space, then back to the unit
    // triangle, then out to where the triangle lies in the mesh.
    const Affine2 changed = Spanning(rest[0].position, rest[1].position, rest[2].position) * own.Inverse() * change;
    for (UIVertex& vertex : rest.first(3)) vertex.position = changed.Apply(vertex.uv1 - middle);
  }
}

// Tile counts below 1 count as 1, a negative index as 0, and an index past the end wraps around.
// Index 5 of 4 by 2 tiles is column 1 of the lower row: x 0.25, y 0, width 0.25, height 0.5. Index
// 9 gives frame 1.
Rect AtlasFrame(int index, int xTile, int yTile) {
  const int columns = std::max(xTile, 1), rows = std::max(yTile, 1), frame = std::max(index, 0) % (columns * rows);
  const float width = 1.0f / static_cast<float>(columns), height = 1.0f / static_cast<float>(rows);
  return {width * static_cast<float>(frame % columns), height * static_cast<float>(rows - 1 - frame / columns), width,
          height};
}

void ParticleMesh::ModifyMesh(std::vector<UIVertex>& vertices) const {
  // A single tile with dispIndex 1 or less shows the whole picture, and padding then has no
  // effect.
  if (xTile != 1 || yTile != 1 || dispIndex > 1) {
    const Rect frame = AtlasFrame(dispIndex - 1, xTile, yTile);
    const float shrink = static_cast<float>(padding.Get()) / 100;
    for (UIVertex& vertex : vertices) {
      // The bounds are the corners of the picture in its texture, so the frame is cut from that
      // part and not from the whole texture.
      const Vector2 low(vertex.bounds[0], vertex.bounds[3]), size = Vector2(vertex.bounds[2], vertex.bounds[1]) - low;
      if (size.x == 0 || size.y == 0) continue;
      // With a padding of 20, the range 0 to 1 becomes 0.1 to 0.9 of the frame.
      const Vector2 within = (vertex.uv0 - low) / size * (1 - shrink) + Vector2{shrink, shrink} / 2;
      vertex.uv0 = low + size * (frame.Min() + within * frame.Size());
    }
  }
  // Turns first, then moves, then scales, so the scale stretches the move too: position (1, 0) at
  // scale (2, 2) ends up at (2, 0).
  const Affine2 change = Affine2::Scale(scale) * Affine2::Translation(position) * Affine2::Rotation(rotation);
  if (materialType == RenderMateriallType::Particle) return ChangeEachParticle(vertices, change);
  for (UIVertex& vertex : vertices) vertex.position = change.Apply(vertex.position);
}

// Enabling the object again starts the curves from the beginning.
void ParticleMeshScaleCurve::OnEnable() { startTime = Time::Now(); }

void ParticleMeshScaleCurve::ModifyMesh(std::vector<UIVertex>& vertices) const {
  const auto particles = GetComponent<Particles>();
  const float life = particles && particles->Data() ? particles->Data()->life.high : 0;
  // Without particles or a life above 0 the age is 1, so the curves are read at that time. The age
  // goes on past 1 once the longest life is over.
  const float age = life > 0 ? static_cast<float>(Time::Now() - startTime) / life : 1;
  const Vector2 scale{scaleX->Evaluate(age), scaleY->Evaluate(age)};
  if (scale != Vector2{1, 1}) ChangeEachParticle(vertices, Affine2::Scale(scale));
}

void OutlineTextMesh::ForceUpdate() {
  const auto text = GetComponent<Text>();
  if (!text) return;
  std::optional<TextStyle::Outline> outline;
  // Both thicknesses at 1 and letters of size 40 give 2 * 0.025 * 40 = 2. For Normal the outline
  // stays empty, which removes one that the text has.
  if (shaderType == ShaderType::Outline)
    outline = {outlineColor, (outerThickness + innerThickness) * outlineShare * text->FontSize()};
  // This runs in each late update, so the style is set only when the outline differs.
  if (text->Style().outline == outline) return;
  TextStyle style = text->Style();
  style.outline = outline;
  text->SetStyle(style);
}

}  // namespace Varek::View::Effect
