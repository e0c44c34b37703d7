#pragma once
#include <array>
#include <span>

#include "game/event_handler/common/BaseInitialData.h"
#include "standin/World.h"

namespace Play {

// A screen that chance would hardly lead to, or that no tap leads to yet.
struct FarPlace {
  enum class For { Anybody, GuildMembers, OneVisit };  // the last: not for who has played the first run

  std::string_view scene;
  For whom = For::Anybody;
  // Gives the player what he needs there, and says what the screen is opened with. The number is any, to choose by.
  Varek::BaseInitialData (*prepare)(Standin::Player&, int any) = nullptr;
  // He waits for that time, unless it has come.
  Engine::DateTime (*opens)(Standin::World&) = nullptr;
  // What he touches there first, one after the other, where the way goes on.
  std::array<const char*, 3> taps{};
};

std::span<const FarPlace> FarPlaces();

}  // namespace Play
