/*
 * Turns capitalized names into snake case and joins names and values into a parameter text.
 */
#include "common/util/StringUtil.h"

#include "engine/data/Text.h"

namespace LuskoCommon {

std::string StringUtil::ToSnake(std::string_view str) {
  std::string snake;
  for (const char32_t character : ToCodePoints(str)) {
    std::string upper;
    AppendUtf8(upper, character);
    const std::string lower = ToLower(upper);
    // A character that lowering changes is a capital; the first gets no underscore.
    if (!snake.empty() && lower != upper) snake += '_';
    snake += lower;
  }
  return snake;
}

std::string StringUtil::GetUrlParam(std::initializer_list<FormatArgument> paramList) {
  std::string text;
  // Even positions are names, odd ones values.
  for (auto& item : paramList) text.append(item.ToString()) += (&item - paramList.begin()) % 2 ? '&' : '=';
  return text;
}

}  // namespace LuskoCommon
