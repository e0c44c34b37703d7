#include "engine/core/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>

namespace Engine {

namespace {
std::atomic<bool> isOn{true};
std::atomic<Log::Listener> listener{nullptr};
}  // namespace

bool Log::IsOn() { return isOn; }
void Log::SetOn(bool on) { isOn = on; }
void Log::SetListener(Listener l) { listener = l; }

void Log::Write(LogLevel level, std::string_view line) {
  static std::mutex mutex;
  static constexpr const char* names[] = {"debug", "warning", "error"};
  {
    std::lock_guard lock(mutex);
    fmt::print(stderr, "[{}] {}\n", names[static_cast<int>(level)], line);
  }
  if (auto l = listener.load()) l(level, line);
}

}  // namespace Engine
