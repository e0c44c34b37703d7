#pragma once
#include "game/Varek.h"

namespace Varek::View::GuildRanking {

// "GuildRankSortingPopupParts" and "GuildRankRewardSortingPopupParts": the rank that is chosen.
struct GuildRankSortingInitialData {
  int rank{};
};

// "GuildPeriodSortingPopupParts": a GuildRankingModel::PeriodType.
struct GuildPeriodSortingInitialData {
  int periodType{};
};

}  // namespace Varek::View::GuildRanking

namespace Varek {
using View::GuildRanking::GuildPeriodSortingInitialData;
using View::GuildRanking::GuildRankSortingInitialData;
}  // namespace Varek
