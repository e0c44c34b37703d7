#pragma once
#include "standin/World.h"

namespace Standin {

// How much the sample world's clock is ahead of this machine's. It is set ahead to see what comes at an hour or after
// some days, and never back, as players would lose what they have lived through.
class WorldClock {
 public:
  static constexpr Engine::TimeSpan japanOffset{9, 0, 0};
  // What the clocks of this place show at an hour of Japan's. Who plays here lives by them.
  static Engine::DateTime Here(Engine::DateTime japanTime);

  static Engine::TimeSpan Ahead() { return ahead; }

  // What a clock is set to by these words: "20:58" is the next time at that hour, "3" the same hour three days later.
  // None for anything else.
  static std::optional<Engine::DateTime> Later(Engine::DateTime now, std::string_view wish);

  // For this world's later runs, too. Does nothing for a time that is over.
  static void SetAhead(World& world, Engine::DateTime japanTime);
  static void SetAhead(World& world, std::string_view wish);
  static void GoOn(World& world);  // as earlier runs have left it

 private:
  static Engine::TimeSpan ahead;
};

}  // namespace Standin
