#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::Guild {

// How many of an item a guild has.
struct GuildItemInfo {
  int useItemMstId{}, guildItemNum{};

  RECORD(GuildItemInfo, useItemMstId, guildItemNum)
};

}  // namespace Varek::Data::Guild
