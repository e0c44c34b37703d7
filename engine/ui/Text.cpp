#include "engine/ui/Text.h"

#include "engine/render/Painter.h"

namespace Engine {

// Size tags are taken to enlarge by no more than this.
static constexpr float LargestTag = 4;

void Text::Changed() {
  layout = nullptr;
  measuredWidth = -1;
  MeasuresChanged();
}

void Text::SetText(std::string_view value) {
  if (value == text) return;
  text = value;
  Changed();
}
void Text::SetStyle(const TextStyle& value) {
  if (value == style) return;
  style = value;
  Changed();
}
void Text::SetFontSize(float value) {
  if (value == style.size) return;
  style.size = value;
  Changed();
}
void Text::SetAlign(AlignX x, AlignY y) {
  style.alignX = x;
  style.alignY = y;
  Changed();
}

float Text::PreferredHeight() const { return PreferredSize(GetObject().GetTransform().Size().x).y; }

Vector2 Text::PreferredSize(float width) const {
  if (width != measuredWidth) {
    measured = TextLayout::PreferredSize(text, style, width);
    measuredWidth = width;
  }
  return measured;
}

const TextLayout& Text::GetLayout() const {
  const Vector2 box = GetObject().GetTransform().Size();
  if (!layout || !(layout->Box() == box)) layout = TextLayout::Of(text, style, box);
  return *layout;
}

void Text::Draw(Painter& painter, const Paint& paint) const {
  if (!text.empty()) painter.Text(GetLayout(), GetObject().GetTransform().LocalRect().Min(), paint);
}

// Words may run over their box. This is never less than what they take and is found without laying them out, which a
// long list would otherwise pay for each of its hidden rows.
Rect Text::PaintedArea() const {
  const Rect box = GetObject().GetTransform().LocalRect();
  float size = style.fitsBox ? style.maxSize : style.size;
  if (style.isRich && text.find("<size=") != text.npos) size *= LargestTag;
  const float length = static_cast<float>(text.size()) * (size + std::max(0.0f, style.letterSpacing));
  const auto breaks = static_cast<float>(std::count(text.begin(), text.end(), '\n'));
  const float lines = 1 + breaks + (style.wraps ? length / std::max(box.width - size, size) : 0);
  const float height = lines * size * 1.5f * std::max(style.lineSpacing, 1.0f);
  const float beyondX = std::max(0.0f, (style.wraps ? std::min(length, size * 2) : length) - box.width) + size / 2;
  const float beyondY = std::max(0.0f, height - box.height) + size / 2;
  return {box.x - beyondX, box.y - beyondY, box.width + 2 * beyondX, box.height + 2 * beyondY};
}

void Text::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Text&>(original);
  text = other.text;
  style = other.style;
}

}  // namespace Engine
