#pragma once
#include <fmt/core.h>

#include <string_view>

namespace Engine {

enum class LogLevel { Debug, Warning, Error };

// The log of the whole client. Debug and warning lines can be switched off (`./run` does so); errors always go out.
// Safe from any thread.
class Log {
 public:
  template <class... Args>
  static void Debug(fmt::format_string<Args...> format, Args&&... args) {
    if (IsOn()) Write(LogLevel::Debug, fmt::format(format, std::forward<Args>(args)...));
  }
  template <class... Args>
  static void Warning(fmt::format_string<Args...> format, Args&&... args) {
    if (IsOn()) Write(LogLevel::Warning, fmt::format(format, std::forward<Args>(args)...));
  }
  template <class... Args>
  static void Error(fmt::format_string<Args...> format, Args&&... args) {
    Write(LogLevel::Error, fmt::format(format, std::forward<Args>(args)...));
  }

  static bool IsOn();
  static void SetOn(bool on);

  // Sees every line that goes out, on the thread that wrote it; for tests and the on-screen console.
  using Listener = void (*)(LogLevel, std::string_view);
  static void SetListener(Listener listener);

  static void Write(LogLevel level, std::string_view line);
};

}  // namespace Engine
