#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The league of guilds. Its records and models are not lifted into Varek: two of the guild's own bear the same names.
// Date-times are Japan's; the functions that begin with a capital give them on this device's clock.
namespace Varek::Data::GvgEvent {

struct GvgEventScheduleDataRecord {
  DateTime noticeStartDate, noticeEndDate;        // guilds may enter
  DateTime selectionStartDate, selectionEndDate;  // the preliminaries
  DateTime ultimateBattleStartDate, ultimateBattleEndDate;
  DateTime dispRankingStartDate, dispRankingEndDate;  // the ranking of the preliminaries is open

  DateTime NoticeStartDate() const { return ServerTime::GetConvertTimeFromJst(noticeStartDate); }
  DateTime NoticeEndDate() const { return ServerTime::GetConvertTimeFromJst(noticeEndDate); }
  DateTime SelectionStartDate() const { return ServerTime::GetConvertTimeFromJst(selectionStartDate); }
  DateTime SelectionEndDate() const { return ServerTime::GetConvertTimeFromJst(selectionEndDate); }
  DateTime UltimateBattleStartDate() const { return ServerTime::GetConvertTimeFromJst(ultimateBattleStartDate); }
  DateTime UltimateBattleEndDate() const { return ServerTime::GetConvertTimeFromJst(ultimateBattleEndDate); }
  DateTime DispRankingStartDate() const { return ServerTime::GetConvertTimeFromJst(dispRankingStartDate); }
  DateTime DispRankingEndDate() const { return ServerTime::GetConvertTimeFromJst(dispRankingEndDate); }
  bool IsTodayRankingDisplay() const;  // now, both ends excluded

  RECORD(GvgEventScheduleDataRecord, noticeStartDate, noticeEndDate, selectionStartDate, selectionEndDate,
         ultimateBattleStartDate, ultimateBattleEndDate, dispRankingStartDate, dispRankingEndDate)
};

// A match of the player's guild, which may be either side.
struct GvgEventSelectionScheduleRecord {
  DateTime battleStartTime, battleEndTime;
  bool isEndBattle{};
  int battleNum{}, gvgDataId{};
  bool isUltimateBattle{};
  int battleType{}, battleRule{};
  int guildDataIdA{}, guildDataIdB{};  // below 1: there is none
  PlayersText guildDataNameA, guildDataNameB;
  int totalGuildPointA{}, totalGuildPointB{}, rankingA{}, rankingB{};
  bool isParticipating{};
  int partySequence{};
  bool isMatchingFinished{};
  PlayersText guildMasterNameA, guildMasterNameB;

  DateTime BattleStartTime() const { return ServerTime::GetConvertTimeFromJst(battleStartTime); }
  DateTime BattleEndTime() const { return ServerTime::GetConvertTimeFromJst(battleEndTime); }
  bool IsGuildAVictory() const { return totalGuildPointA >= totalGuildPointB; }

  RECORD(GvgEventSelectionScheduleRecord, battleStartTime, battleEndTime, isEndBattle, battleNum, gvgDataId,
         isUltimateBattle, battleType, battleRule, guildDataIdA, guildDataIdB, guildDataNameA, guildDataNameB,
         totalGuildPointA, totalGuildPointB, rankingA, rankingB, isParticipating, partySequence, isMatchingFinished,
         guildMasterNameA, guildMasterNameB)
};

// How the player's guild stands. Places below 1 mean that it has none.
struct GvgEventRankingDataRecord {
  int gvgEventRankingDataId{}, guildDataId{}, gvgEventId{}, leagueId{};
  int64_t point{};
  int winPoint{}, sourceCount{}, achievementCount{}, ranking{};
  int rankingInBattleTerm{};  // among the guilds of its slot
  bool isEntryUltimateBattle{};
  int rank{}, gvgTimeType{};
  bool isDeleted{};

  RECORD(GvgEventRankingDataRecord, gvgEventRankingDataId, guildDataId, gvgEventId, leagueId, point, winPoint,
         sourceCount, achievementCount, ranking, rankingInBattleTerm, isEntryUltimateBattle, rank, gvgTimeType,
         isDeleted)
};

// A match in the list of finals.
struct GvgEventBattleListRecord {
  int gvgEventId{}, battleNum{}, gvgDataId{}, guildDataIdA{}, guildDataIdB{};
  PlayersText guildNameA, guildNameB;
  int rankingA{}, rankingB{};
  int64_t totalGuildPointA{}, totalGuildPointB{};
  int guildMasterUserIdA{}, guildMasterUserIdB{};
  PlayersText guildMasterNameA, guildMasterNameB;
  int guildDataCountryCodeA{}, guildDataCountryCodeB{};

  RECORD(GvgEventBattleListRecord, gvgEventId, battleNum, gvgDataId, guildDataIdA, guildDataIdB, guildNameA, guildNameB,
         rankingA, rankingB, totalGuildPointA, totalGuildPointB, guildMasterUserIdA, guildMasterUserIdB,
         guildMasterNameA, guildMasterNameB, guildDataCountryCodeA, guildDataCountryCodeB)
};

}  // namespace Varek::Data::GvgEvent
