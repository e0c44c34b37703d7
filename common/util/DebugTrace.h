#pragma once
#include <concepts>
#include <source_location>

#include "engine/core/Log.h"
#include "engine/data/Format.h"

namespace LuskoCommon {

// Lines for the debug log, written only where a condition is given and holds. A text without arguments is written as it
// is, braces included.
class DebugTrace {
 public:
  struct Origin {
    Origin(const char* format, std::source_location place = std::source_location::current())
        : format(format), place(place) {}
    std::string_view format;
    std::source_location place;
  };

  static void Trace(std::string_view format, const auto&... args) {}
  static void Trace(std::same_as<bool> auto condition, std::string_view format, const auto&... args) {
    if (condition) Engine::Log::Debug("{}", Format(format, args...));
  }

  // The same with the caller's place in the source.
  static void TraceDetail(std::string_view format, const auto&... args) {}
  static void TraceDetail(std::same_as<bool> auto condition, Origin origin, const auto&... args) {
    if (!condition) return;
    const std::string_view path = origin.place.file_name();
    Engine::Log::Debug("<color=red>[{}:{}] {}</color>", path.substr(path.rfind('/') + 1), origin.place.line(),
                       Format(origin.format, args...));
  }

  static std::string Format(std::string_view format, const auto&... args) {
    if constexpr (sizeof...(args) == 0) return std::string(format);
    return Engine::Format(format, args...);
  }
};

}  // namespace LuskoCommon
