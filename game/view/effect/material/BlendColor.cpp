/*
 * Recolours each vertex by blending its red, green and blue with the authored colour in the chosen
 * mode. Results are clamped to 0..1, so Additive with 0.7 and 0.5 ends at 1, not 1.2.
 */
#include "game/view/effect/material/BlendColor.h"

namespace Varek::View::Effect {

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

}  // namespace Varek::View::Effect
