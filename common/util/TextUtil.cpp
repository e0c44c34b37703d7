/*
 * Measures a text in a label's style and, where it is wider than the label, shortens it character
 * by character.
 */
#include "common/util/TextUtil.h"

#include "engine/core/scene/SceneObject.h"
#include "engine/data/Text.h"
#include "engine/ui/Text.h"

namespace LuskoCommon {

float TextUtil::GetPreferredWidth(const Text& text, std::string_view str) {
  return TextLayout::PreferredSize(str, text.Style()).x;
}

std::string TextUtil::GetEllipseString(const Text& text, std::string_view str) {
  const float width = text.GetObject().GetTransform().LocalRect().width;
  if (GetPreferredWidth(text, str) <= width) return std::string(str);
  const std::u32string characters = ToCodePoints(str);
  std::string result;
  // In a label five equal characters wide, "ABCDEFG" stops at E, because F no longer fits, and
  // gives "ABCD...". If the first two don't fit, only the dots remain.
  for (size_t i = 0; i < characters.size(); ++i) {
    const std::string before = result;
    AppendUtf8(result, characters[i]);
    // The next character must fit as well: it is the room for the dots.
    std::string longer = result;
    if (i + 1 < characters.size()) AppendUtf8(longer, characters[i + 1]);
    if (GetPreferredWidth(text, longer) > width) return before + "...";
  }
  return result;
}

}  // namespace LuskoCommon
