/*
 * Carries one guild's row of a league ranking: the guild, its master, and its points and places,
 * with every number starting at zero.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::GvgEvent {

// A guild in the ranking of a league.
struct GvgEventRankingDataListRecord : RecordBase {
  int gvgEventRankingDataId{}, guildDataId{}, gvgEventId{};
  PlayersText guildName;
  int guildLevel{}, memberNum{}, guildMasterUserId{};
  PlayersText guildMasterName;
  // The point is an int here but 64 bits wide in GvgEventRankingDataRecord, so the two records are
  // not interchangeable.
  int guildMasterGvgCharacterMstId{}, point{}, winPoint{}, sourceCount{}, achievementCount{}, ranking{};
  int rankingInBattleTerm{};  // among the guilds of its slot
  // Whether the guild is entered for the ultimate battle is a number here, not a bool as in
  // GvgEventRankingDataRecord.
  int opponentWinPercentagePoint{}, isEntryUltimateBattle{}, rank{}, gvgTimeType{};
  bool isDeleted{};
  int guildCountryCode{};

  RECORD(GvgEventRankingDataListRecord, gvgEventRankingDataId, guildDataId, gvgEventId, guildName, guildLevel,
         memberNum, guildMasterUserId, guildMasterName, guildMasterGvgCharacterMstId, point, winPoint, sourceCount,
         achievementCount, ranking, rankingInBattleTerm, opponentWinPercentagePoint, isEntryUltimateBattle, rank,
         gvgTimeType, isDeleted, guildCountryCode)
};

}  // namespace Varek::Data::GvgEvent
