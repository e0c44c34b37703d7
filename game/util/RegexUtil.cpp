/*
 * Checks, splits and cleans text with regular expressions, and builds the parser for furniture
 * surfaces from those helpers. Fixed patterns are static, so they are built once, while
 * SplitToList builds its pattern at each call.
 */
#include "game/util/RegexUtil.h"

#include <stdexcept>

#include "engine/data/Regex.h"
#include "engine/data/Text.h"

namespace Varek::Util {

bool RegexUtil::IsAlphaNumeric(std::string_view input) {
  static const Regex pattern("[a-zA-Z0-9]");
  return pattern.IsMatch(input);
}

bool RegexUtil::IsNumeric(std::string_view input) {
  static const Regex pattern("^[0-9]*$");
  return pattern.IsMatch(input);
}

std::vector<std::string> RegexUtil::SplitToList(std::string_view input, std::string_view pattern) {
  return Regex(pattern).Split(input);
}

std::string RegexUtil::ReplaceNewLine(std::string_view str) {
  // The pair stands first, so that a written-out "\r\n" becomes one line break and not two.
  static const Regex pattern(R"(\\r\\n|\\r|\\n)");
  return pattern.Replace(str, "\n");
}

std::string RegexUtil::RemoveRichTextTag(std::string_view str) {
  // What follows the name up to the bracket goes too, as in <size=20>.
  static const Regex pattern("</*(color|b|i|size)[^>]*>");
  return pattern.Replace(str, "");
}

std::vector<std::pair<TilePoint, TilePoint>> RegexUtil::ParseFurnitureSurface(std::string_view input) {
  std::vector<std::pair<TilePoint, TilePoint>> surface;
  // The brackets come back as pieces too, and the check below drops them: "(1:2,3:4)" leaves
  // "1:2,3:4".
  for (auto& piece : SplitToList(input, R"(([{)\\(}]))")) {
    if (!IsAlphaNumeric(piece)) continue;
    std::vector<int> numbers;
    for (auto& number : SplitToList(piece, "[:]|[,]")) {
      // Pieces that aren't digits are skipped, so "1:a,3:4" yields three numbers and throws below.
      // Digits that don't parse become -1, which throws as well if it is among the first four.
      if (IsNumeric(number)) numbers.push_back(ParseInt(number).value_or(-1));
    }
    if (numbers.size() < 4 || std::find(numbers.begin(), numbers.begin() + 4, -1) != numbers.begin() + 4)
      throw std::invalid_argument("Not a surface of furniture: " + std::string(input));
    surface.push_back({{numbers[0], numbers[1]}, {numbers[2], numbers[3]}});
  }
  return surface;
}

}  // namespace Varek::Util
