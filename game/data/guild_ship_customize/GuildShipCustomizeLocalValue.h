#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Config::GuildShipCustomize {

ENUM(GuildShipCustomizeRefineCategory, GainType)
ENUM(GuildShipCustomizeSortType, None, GetTime, GuildShipPt, SiegeHpBonus)
ENUM(OrderType, Ascending, Descending)

// The values that pass, for each category; an empty list lets all pass.
using RefineDic = std::map<GuildShipCustomizeRefineCategory, std::vector<int>>;

}  // namespace Varek::Config::GuildShipCustomize

namespace Varek::Data::GuildShipCustomize {

// How the player has last filtered and sorted the ship's parts.
struct GuildShipCustomizeLocalValue : StoredValueBase {
  Config::GuildShipCustomize::RefineDic refineDic;
  Config::GuildShipCustomize::OrderType orderType{};
  Config::GuildShipCustomize::GuildShipCustomizeSortType sortType{};

  RECORD(GuildShipCustomizeLocalValue, refineDic, orderType, sortType)
};

}  // namespace Varek::Data::GuildShipCustomize
