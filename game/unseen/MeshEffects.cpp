// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/MeshEffects.h"

namespace Varek::View::Effect {

// Three effects that rewrite a graphic's vertices in ModifyMesh: one blends colours, one adds
// shifted copies, and one computes a second set of texture coordinates. They keep no state between
// calls and work from their authored settings. Blended handles a single channel and may leave the
// range from 0 to 1; ModifyMesh clamps its result.
float BlendColor::Blended(float own, float other) const {
  switch (blendMode.Get()) {
    case BlendMode::Multiply: return own * other;
    case BlendMode::Additive: return own + other;
    case BlendMode::Subtractive: return own - other;
    case BlendMode::Override: break;
  }
  return other;
}

void BlendColor::ModifyMesh(std::vector<UIVertex>& vertices) const {
  for (UIVertex& vertex : vertices)
    for (const auto part : {&Color::r, &Color::g, &Color::b})
      vertex.color.*part = std::clamp(Blended(vertex.color.*part, color.Get().*part), 0.0f, 1.0f);
}

void OutlineBlur::Blur(std::vector<UIVertex>& verts) const {
  static constexpr float samples[] = {-8, -5, -3, -2, -1, 1, 2, 3, 5, 8};
  const size_t count = verts.size();
  verts.reserve(count * (std::size(samples) + 1));
  size_t next = 0;
  for (const float sample : samples) {
    // Each round appends an untouched copy of the current set and then shifts and colours the set
    // itself. With 4 vertices, round one changes 0 to 3 and leaves the originals in 4 to 7 for
    // round two. After ten rounds the last set is the unchanged graphic, which is thus drawn over
    // the others.
    for (const size_t end = next + count; next < end; next++) {
      verts.push_back(verts[next]);
      verts[next].position += effectDistance.Get() * Vector2{-sample, sample};
      verts[next].color = effectColor->WithAlpha(effectColor->a * verts[next].color.a);
    }
  }
}

void UGuiEffectUV1::SetUV1(std::vector<UIVertex>& verts) const {
  Vector2 low, high;
  for (const auto& vertex : verts) {
    low = {std::min(low.x, vertex.position.x), std::min(low.y, vertex.position.y)};
    high = {std::max(high.x, vertex.position.x), std::max(high.y, vertex.position.y)};
  }
  const Vector2 size = high - low, center = scaleCenter ? Vector2{0.5f, 0.5f} : Vector2{};
  // A graphic without width or height gets 0 here instead of a division by zero.
  const auto share = [](float part, float whole) { return whole > 0 ? part / whole : 0; };
  for (auto& vertex : verts) {
    const Vector2 place{share(vertex.position.x - low.x, size.x), share(vertex.position.y - low.y, size.y)};
    // With a scale of 2 and no offset, the range 0 to 1 becomes 0 to 2, or -0.5 to 1.5 if
    // scaleCenter is set.
    vertex.uv1 = (place - center) * uv1Scale + center + uv1Offset;
    // Keeps the proportions: at 200 by 100, y is halved, so one unit is equally long both ways.
    // The offset is scaled along with it.
    if (scaleType == ScaleType::adjustHorizontal) vertex.uv1.y *= share(size.y, size.x);
    if (scaleType == ScaleType::adjustVerticle) vertex.uv1.x *= share(size.x, size.y);
  }
}

}  // namespace Varek::View::Effect
