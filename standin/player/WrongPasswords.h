#pragma once
#include "standin/World.h"

namespace Standin {

// For an account that whoever has its password can take over: after five wrong ones none is tried for three hours.
// The owner, who is logged in, sets another password and begins anew.
struct WrongPasswords {
  int count{};
  Engine::DateTime first;

  RECORD(WrongPasswords, count, first)

  bool AreTooMany(const World& world) {
    first = world.Past(first);
    if (world.Now() >= first.AddHours(3)) count = 0;
    return count >= 5;
  }
  void Add(const World& world) {
    if (count++ == 0) first = world.Now();
  }
};

}  // namespace Standin
