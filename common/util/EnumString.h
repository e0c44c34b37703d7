#pragma once
#include <initializer_list>
#include <stdexcept>
#include <utility>

#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

// Gives members of an enumeration a text to show, right behind its ENUM:
//   ENUM_LABELS(Weather, {Weather::Sunny, "晴れ"}, {Weather::Rainy, "雨"})
#define ENUM_LABELS(Type, ...)                                                                            \
  inline std::string_view EnumLabelOf(Type member) {                                                      \
    for (auto& [labelled, label] : std::initializer_list<std::pair<Type, std::string_view>>{__VA_ARGS__}) \
      if (labelled == member) return label;                                                               \
    return {};                                                                                            \
  }

namespace LuskoCommon {

struct EnumString {
  // Empty for a member without a label; a number that is no member throws std::invalid_argument.
  template <class T>
  static std::string_view ToLabel(T id) {
    if (NameOf(id).empty()) throw std::invalid_argument("No member of the enumeration");
    if constexpr (requires { EnumLabelOf(id); }) return EnumLabelOf(id);
    return {};
  }
};

}  // namespace LuskoCommon
