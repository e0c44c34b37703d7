/*
 * Writes a shadow or an outline into the style of the Text on the same object. Show changes a copy
 * and gives it back through SetStyle, so an unchanged style costs no new layout.
 */
#include "engine/ui/TextEffects.h"

#include "engine/ui/Text.h"

namespace Engine {

void TextEffect::SetEffectColor(const Color& value) {
  color = value;
  // While disabled, the colour is only kept; OnEnable brings it to the text.
  if (IsActiveAndEnabled()) Show(true);
}

void TextEffect::Show(bool isOn) {
  const auto text = GetComponent<Text>();
  if (!text) return;
  TextStyle style = text->Style();
  Change(style, isOn);
  text->SetStyle(style);
}

void TextEffect::OnCopied(const Component& original) {
  const auto& other = static_cast<const TextEffect&>(original);
  color = other.color;
  distance = other.distance;
}

void Shadow::Change(TextStyle& style, bool isOn) const {
  style.shadow.reset();
  if (isOn) style.shadow = {EffectColor(), Distance()};
}

void Outline::Change(TextStyle& style, bool isOn) const {
  style.outline.reset();
  // One width serves all sides: a distance of (2, -3) gives 3.
  if (isOn) style.outline = {EffectColor(), std::max(std::abs(Distance().x), std::abs(Distance().y))};
}

}  // namespace Engine
