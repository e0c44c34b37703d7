#pragma once
#include <exception>
#include <functional>
#include <vector>

#include "engine/core/Log.h"

namespace Standin {

class World;

// What happens on the server without a call. Each is a static object of its source file and is run at least once a
// second.
class Ticker {
 public:
  using Tick = std::function<void(World&)>;
  explicit Ticker(Tick tick) { All().push_back(std::move(tick)); }

  static void RunAll(World& world) {
    for (const Tick& tick : All()) {
      try {
        tick(world);
      } catch (const std::exception& error) {  // would end the others, too, for as long as the server runs
        Engine::Log::Error("What the server does by itself failed: {}", error.what());
      }
    }
  }

 private:
  static std::vector<Tick>& All() {
    static auto& all = *new std::vector<Tick>;
    return all;
  }
};

}  // namespace Standin
