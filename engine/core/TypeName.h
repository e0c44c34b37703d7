/*
 * Cuts a type's name out of the text that Clang gives for __PRETTY_FUNCTION__, at compile time.
 */
#pragma once
#include <string>
#include <string_view>

namespace Engine {

// "Varek::View::Quest::GaugeView"
template <class T>
constexpr std::string_view TypeName() {
  constexpr std::string_view text = __PRETTY_FUNCTION__;
  constexpr std::string_view mark = "[T = ";
  constexpr auto start = text.find(mark) + mark.size();
  // The - 1 drops the closing bracket.
  return text.substr(start, text.size() - start - 1);
}

// "GaugeView"
constexpr std::string_view SimpleName(std::string_view full) {
  const auto arguments = full.find('<');
  // Searches only before the '<', so that "A::B<C::D>" gives "B<C::D>" and not "D>".
  const auto colon = full.substr(0, arguments).rfind(':');
  return colon == std::string_view::npos ? full : full.substr(colon + 1);
}

// "Varek.View.Quest.GaugeView", as texts and stored keys name it.
std::string DottedName(std::string_view full);

}  // namespace Engine
