#pragma once
#include <optional>

#include "engine/data/Text.h"
#include "game/Varek.h"

namespace Quarn {

struct StringEx {
  // Line breaks that were written out as "\n" become real ones.
  static std::string CheckNewlines(std::string_view s) { return Replace(s, "\\n", "\n"); }

  // What stands between the two, or all behind the first when the second is missing; none without the first.
  static std::optional<std::string> GetMiddleString(std::string_view str, std::string_view begin,
                                                    std::string_view end) {
    const size_t start = str.find(begin);
    if (str.empty() || start == str.npos) return std::nullopt;
    const auto rest = str.substr(start + begin.size());
    return std::string(rest.substr(0, rest.find(end)));
  }

  static bool IsNullOrWhiteSpace(std::string_view value) { return IsBlank(value); }
};

}  // namespace Quarn
