#pragma once
#include <string>

namespace Engine {

// What went wrong in this program, for a service that collects it.
class Crashes {
 public:
  // A signal that ends the process first leaves its name and the stack in this file, for the next start.
  static void KeepIn(const std::string& file);

  // Hears of each exception that ended a hook, task or handler, on the thread that caught it.
  using Reporter = void (*)(const std::string& report);
  static void SetReporter(Reporter reporter);
  static void Report(const std::string& report);
};

}  // namespace Engine
