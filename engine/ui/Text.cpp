#include "engine/ui/Text.h"

namespace Engine {

void Text::SetText(std::string_view value) {
  if (value == text) return;
  text = value;
  PreferredSizeChanged();
}
void Text::SetStyle(const TextStyle& value) {
  if (value == style) return;
  style = value;
  PreferredSizeChanged();
}
void Text::SetFontSize(float value) {
  if (value == style.size) return;
  style.size = value;
  PreferredSizeChanged();
}
void Text::SetAlign(AlignX x, AlignY y) {
  style.alignX = x;
  style.alignY = y;
  LooksChanged();
}

void Text::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Text&>(original);
  text = other.text;
  style = other.style;
}

}  // namespace Engine
