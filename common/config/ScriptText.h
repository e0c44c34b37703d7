#pragma once
#include <string>
#include <string_view>

namespace LuskoCommon {

// Gives a Japanese text of the program in the player's language. Whoever has the dictionaries puts itself in here;
// until then texts stay as they are.
inline std::string (*LocalizeScript)(std::string_view japanese) = [](std::string_view text) {
  return std::string(text);
};

}  // namespace LuskoCommon
