#pragma once
#include <functional>
#include <vector>

namespace Standin {

class World;

// What happens on the server without a call. Each is a static object of its source file, is run at least once a second,
// and says whether it has changed the world.
class Ticker {
 public:
  using Tick = std::function<bool(World&)>;
  explicit Ticker(Tick tick) { All().push_back(std::move(tick)); }

  static bool RunAll(World& world) {
    bool hasChanged = false;
    for (const Tick& tick : All()) hasChanged |= tick(world);
    return hasChanged;
  }

 private:
  static std::vector<Tick>& All() {
    static auto& all = *new std::vector<Tick>;
    return all;
  }
};

}  // namespace Standin
