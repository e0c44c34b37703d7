#pragma once
#include <stdexcept>
#include <string>

namespace Engine {

// Ends the task or handler that throws it, with all routines that wait for it, and is no fault: what it needed did not
// come, and the player has been told by someone else.
class QuietEnd : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// The exceptions that ended a hook, task or handler, but for quiet ends.
class Caught {
 public:
  // Hears of each with its origin, on the thread that caught it. Tests fail by this.
  using Listener = void (*)(const std::string& report);
  static void SetListener(Listener listener);
};

}  // namespace Engine
