#pragma once
#include "engine/data/Text.h"
#include "game/util/RegexUtil.h"

namespace Varek::Util {

// What a player has written, names too, for a text that knows tags: theirs would reach other players' screens. What is
// left between the tags may form new ones, so a space of no width follows each bracket.
inline std::string WithoutEffect(std::string_view text) {
  if (text.find('<') == text.npos) return std::string(text);
  return Replace(RegexUtil::RemoveRichTextTag(text), "<", "<\u200B");
}

}  // namespace Varek::Util

namespace Varek {
using Util::WithoutEffect;
}
