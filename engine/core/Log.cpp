/*
 * Formats each line with its level, writes it to stderr under a lock and then passes it on to the
 * listener.
 */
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
  const std::string text = fmt::format("[{}] {}\n", names[static_cast<int>(level)], line);
  {
    std::lock_guard lock(mutex);
    std::fwrite(text.data(), 1, text.size(), stderr);  // the log may lie on a full disk, which ends nothing
  }
  // Outside the lock, so that a listener which writes a line itself doesn't wait for a mutex that
  // its own thread holds.
  if (auto l = listener.load()) l(level, line);
}

}  // namespace Engine
