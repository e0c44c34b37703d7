#pragma once
#include "game/net/guild/GuildRecords.h"

namespace Varek::Controller::Guild {

// What the screen "GuildTop" may be opened with.
struct GuildTopInitialData {
  int guildDataId{};  // 0: the player's own
  Net::Http::Guild::GuildSearchRouteType searchRouteType{};
  bool isTutorialWanted{};  // offers it even to who has put it off
};

}  // namespace Varek::Controller::Guild
