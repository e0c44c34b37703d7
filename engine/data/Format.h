#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/data/DateTime.h"

namespace Engine {

// What a format can hold: numbers, texts, date-times, bool.
class FormatArgument {
 public:
  template <class T>
    requires std::is_integral_v<T>
  FormatArgument(T value)
      : kind(std::is_same_v<T, bool> ? Kind::Bool
             : std::is_signed_v<T>   ? Kind::Signed
                                     : Kind::Unsigned),
        size(sizeof(T)),
        integer(static_cast<uint64_t>(value)) {}
  FormatArgument(float value) : kind(Kind::Real), size(4), real(value) {}
  FormatArgument(double value) : kind(Kind::Real), size(8), real(value) {}
  FormatArgument(std::string_view value) : kind(Kind::Text), text(value) {}
  FormatArgument(const std::string& value) : kind(Kind::Text), text(value) {}
  FormatArgument(const char* value) : kind(Kind::Text), text(value) {}
  FormatArgument(DateTime value) : kind(Kind::DateTime), time(value) {}

  // "N0", "D2", "#,0", "MM/dd": by the value's own rules. No pattern gives its plain text.
  std::string ToString(std::string_view pattern = "", const Culture& culture = Culture::Invariant()) const;

 private:
  enum class Kind : uint8_t { Bool, Signed, Unsigned, Real, Text, DateTime };
  Kind kind;
  uint8_t size = 0;
  union {
    uint64_t integer;
    double real;
    std::string_view text;
    DateTime time;
  };
};

// Composite formats, as the game's texts use them: "{0}", "{0, 2}" (width), "{0:#,0}", "{1:MM/dd HH:mm}", "{{" for a
// brace. Formats come from the text tables and the server: one that is wrong, or names a missing value, is logged and
// stays as it stands.
std::string FormatAll(const Culture& culture, std::string_view format, std::initializer_list<FormatArgument> arguments);

template <class... Args>
std::string Format(std::string_view format, const Args&... args) {
  return FormatAll(Culture::Invariant(), format, {FormatArgument(args)...});
}
template <class... Args>
std::string Format(const Culture& culture, std::string_view format, const Args&... args) {
  return FormatAll(culture, format, {FormatArgument(args)...});
}

// A number by its pattern: standard (N0, F1, D2, X2, G, P0) or drawn ("#,0.##", "00", "+#;-#;0"). Halves are rounded
// away from zero.
template <class T>
std::string FormatNumber(T value, std::string_view pattern, const Culture& culture = Culture::Invariant()) {
  return FormatArgument(value).ToString(pattern, culture);
}

}  // namespace Engine
