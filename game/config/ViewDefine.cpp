/*
 * Holds the two parts of ViewDefine that need the regex and rich-text engines, which keeps those
 * headers out of ViewDefine.h.
 */
#include "game/config/ViewDefine.h"

#include "engine/data/Regex.h"
#include "engine/render/text/RichText.h"

namespace Varek::Config {

// A code that can't be read makes value() throw, so a mistyped constant shows up on its first use
// as a Color. The result has passed through ShownColor(), whereas the conversion to
// std::string_view gives the code as written.
ViewDefine::HexColor::operator Color() const { return RichText::ShownColor(Color::FromHtml(hex).value()); }

// A run of white space counts as one separator. Space at either end still leaves an empty word: "
// a  b " splits into "", "a", "b" and "", and the erase leaves "a" and "b". A text of nothing but
// white space gives an empty list. The regex is built once and never destroyed.
std::vector<std::string> ViewDefine::GetSplitString(std::string_view compareString) {
  static const auto& whiteSpace = *new Regex("\\s+");
  auto words = whiteSpace.Split(compareString);
  std::erase(words, "");
  return words;
}

}  // namespace Varek::Config
