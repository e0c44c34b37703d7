#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

namespace Engine {

// A text without its tags, and what the tags said.
struct RichText {
  struct Look {
    float size = 0;  // 0: that of the whole text
    bool isBold = false, isItalic = false;
    std::optional<Color> color;
    bool operator==(const Look&) const = default;
  };
  struct Span {
    int start;  // it ends where the next one starts
    Look look;
  };

  std::u16string text;
  std::vector<Span> spans;   // at least one
  std::vector<int> sources;  // for each unit and the end: its index in the text as given, in UTF-16 units

  // Broken UTF-8 shows as replacement characters; tags that are unknown or close nothing show as they are.
  // The signs for Roman numerals show as letters.
  static RichText Parse(std::string_view utf8, bool hasTags, const Look& first);

  // Some colours were chosen for another background: texts that name one in a tag are shown in the other from now on.
  static void ReplaceColor(const Color& named, const Color& shown);
  static Color ShownColor(const Color& named);
};

}  // namespace Engine
