/*
 * Sorts the exceptions that end a hook, task or handler: a QuietEnd goes to the debug log, others
 * go to the error log, then to the listener if one is set, then to Crashes.
 */
#include "engine/core/Caught.h"

#include <atomic>

#include "engine/core/Callback.h"
#include "engine/core/Crashes.h"
#include "engine/core/Log.h"

namespace Engine {

static std::atomic<Caught::Listener> listener{nullptr};

void Caught::SetListener(Listener value) { listener = value; }

static void Report(const char* what, const char* origin) {
  const std::string report = fmt::format("{} (in {})", what, origin);
  Log::Error("{}", report);
  if (const auto hear = listener.load()) hear(report);
  Crashes::Report(report);
}

void LogCurrentException(const char* origin) {
  try {
    // Throws the exception being handled once more to sort it by type. This works only inside a
    // catch block; elsewhere it would end the process through std::terminate. QuietEnd must be
    // caught first, as it is a std::exception too.
    throw;
  } catch (const QuietEnd& end) {
    Log::Debug("{} (in {})", end.what(), origin);
  } catch (const std::exception& e) {
    Report(e.what(), origin);
  } catch (...) {
    Report("An unknown exception", origin);
  }
}

void Protect(const char* origin, const std::function<void()>& action) {
  try {
    action();
  } catch (...) {
    LogCurrentException(origin);
  }
}

}  // namespace Engine
