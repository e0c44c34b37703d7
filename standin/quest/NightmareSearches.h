#pragma once
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "standin/World.h"

namespace Standin {

// The parties that a player has sent out. Those of a clock that was corrected since have left just now.
std::vector<Varek::Data::NightmareSearch::NightmareSearchDataRecord>& SearchesUnderWay(Player& player);

}  // namespace Standin
