#pragma once
#include "game/Varek.h"

namespace Varek::View::GuildRanking {

// "GuildRankSortingPopupParts" and "GuildRankRewardSortingPopupParts": the rank that is chosen.
struct GuildRankSortingInitialData {
  int rank{};
};

}  // namespace Varek::View::GuildRanking

namespace Varek {
using View::GuildRanking::GuildRankSortingInitialData;
}
