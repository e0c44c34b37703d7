#pragma once
#include <string>
#include <utility>
#include <vector>

#include "common/util/CollectionUtil.h"
#include "game/Varek.h"
#include "game/util/TilePoint.h"

namespace Varek::Util {

struct RegexUtil {
  static bool IsAlphaNumeric(std::string_view input);  // holds at least one ASCII letter or digit
  static bool IsNumeric(std::string_view input);       // ASCII digits only, or nothing at all
  // Groups of the pattern become pieces of their own.
  static std::vector<std::string> SplitToList(std::string_view input, std::string_view pattern);
  static std::string ReplaceNewLine(std::string_view str);     // "\n", "\r\n" and "\r", written out, become line breaks
  static std::string RemoveRichTextTag(std::string_view str);  // <color…>, <size…>, <b…> and <i…>, both ends

  template <class T>
  static T GetRandom(const std::vector<T>& list) {
    return RandomElement(list);
  }

  // The places that a piece of furniture offers: "(1:2,3:4)(5:6,7:8)" are two pairs of corners. Throws
  // std::invalid_argument for a pair without four numbers.
  static std::vector<std::pair<TilePoint, TilePoint>> ParseFurnitureSurface(std::string_view input);
};

}  // namespace Varek::Util
