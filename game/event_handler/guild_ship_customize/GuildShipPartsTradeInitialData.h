#pragma once
#include "game/Varek.h"

namespace Varek::Controller::GuildShipCustomize {

// What the screen "GuildShipPartsTrade" is opened with by the banner of a featured series.
struct GuildShipPartsTradeInitialData {
  int guildShipSeriesMstId{};
  int pickupSeriesType{};  // 1: offers, 2: rewards
};

}  // namespace Varek::Controller::GuildShipCustomize
