#pragma once
#include <string>
#include <string_view>

namespace LuskoCommon {

// Gives a Japanese text of the program in the player's language. Whoever has the dictionaries puts itself in here;
// until then texts stay as they are.
inline std::string (*LocalizeScript)(std::string_view japanese) = [](std::string_view text) {
  return std::string(text);
};

// The same for a text that has a number; the Japanese one is shown where the number has no text.
inline std::string (*Localize)(int key, std::string_view japanese) = [](int, std::string_view text) {
  return std::string(text);
};

}  // namespace LuskoCommon
