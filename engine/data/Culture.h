#pragma once
#include <string_view>

namespace Engine {

// How a language writes numbers and dates.
struct Culture {
  std::string_view name;
  std::string_view groupSeparator;
  std::string_view decimalPoint;
  std::string_view shortDate, longDate, shortTime, longTime;  // date patterns
  std::string_view days;  // "Sunday Monday …"; the short form is the first three letters

  static const Culture& Invariant();
  static const Culture& Named(std::string_view name);  // "ja-JP"; the invariant one for a name that is not known
};

}  // namespace Engine
