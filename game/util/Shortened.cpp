/*
 * Cuts text by the room its letters take, not by their count.
 */
#include "game/util/Shortened.h"

#include "engine/data/Text.h"
#include "game/Varek.h"

namespace Varek::Util {

// The beginning that fits.
static std::string Fitting(const std::string& text, int wideLetters) {
  constexpr std::string_view firstWide = "\u2E80";
  // Counted in halves of a wide letter: 3 wide letters give 6, enough for two wide and two narrow
  // ones.
  int room = 2 * wideLetters, length = 0;
  for (; length < Utf16Length(text); length++) {
    room -= Substring(text, length, 1) < firstWide ? 1 : 2;
    if (room < 0) break;
  }
  return Substring(text, 0, length);
}

std::string Shortened(const std::string& text, int longest, int kept, std::string_view end) {
  // The end comes on top of what `kept` allows.
  return Fitting(text, longest) == text ? text : Fitting(text, kept) + std::string(end);
}

}  // namespace Varek::Util
