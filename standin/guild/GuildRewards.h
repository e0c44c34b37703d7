#pragma once
#include "game/config/ObjectType.h"
#include "game/data/gvg_event/GvgEventRewardRecords.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"

// The tables of what guilds win in their events. They are the server's own.
namespace Standin {

struct LeagueWinRewardRecord : Varek::Data::GvgEvent::GvgUltimateWinPointRewardMstList {
  RECORD(LeagueWinRewardRecord)
};
struct LeagueRankingRewardRecord : Varek::Data::GvgEvent::GvgUltimateRankingRewardMstList {
  RECORD(LeagueRankingRewardRecord)
};
struct LeagueFinalRewardRecord : Varek::Data::GvgEvent::GvgUltimateRewardMstList {
  RECORD(LeagueFinalRewardRecord)
};
struct TournamentRewardRecord : Varek::Net::Http::GvgTournament::GvgTournamentReward {
  RECORD(TournamentRewardRecord)
};

// How long a guild's best combo has to be for the rewards with that result.
struct GuildComboStepRecord {
  int result{}, comboCount{};
  RECORD(GuildComboStepRecord, result, comboCount)
};

}  // namespace Standin
