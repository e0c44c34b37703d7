#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

namespace Varek::Data::GvgOutBattle {

enum class partySequenceType { front = 1, back };

// A battle of the guild's day, or one that is past. A is the player's guild, B the opponent. Japan's time.
struct GvgScheduleRecord {
  DateTime battleStartTime, battleEndTime;
  int gvgDataId{}, battleNum{};
  int guildDataIdA{}, guildDataIdB{};  // B below 1: no opponent was found
  PlayersText guildDataNameA, guildDataNameB;
  int totalGuildPointA{}, totalGuildPointB{};
  bool isPublishedA{}, isPublishedB{}, isStreamingPermissionA{}, isStreamingPermissionB{};
  int isParticipating{};
  int partySequence{};  // a partySequenceType
  bool isEndBattle{}, isMatchingFinished{}, isVozFinalTournamentParticipation{};
  int guildDataCountryCodeA{}, guildDataCountryCodeB{};
  int totalGuildPowerA{}, totalGuildPowerB{};
  bool enemyInfo{};  // the opponent is kept secret

  bool IsShowWaitingText() const { return !isMatchingFinished || isVozFinalTournamentParticipation; }
  DateTime convertedBattleStartTime() const { return ServerTime::GetConvertTimeFromJst(battleStartTime); }
  DateTime convertedBattleEndTime() const { return ServerTime::GetConvertTimeFromJst(battleEndTime); }

  RECORD(GvgScheduleRecord, battleStartTime, battleEndTime, gvgDataId, battleNum, guildDataIdA, guildDataIdB,
         guildDataNameA, guildDataNameB, totalGuildPointA, totalGuildPointB, isPublishedA, isPublishedB,
         isStreamingPermissionA, isStreamingPermissionB, isParticipating, partySequence, isEndBattle,
         isMatchingFinished, isVozFinalTournamentParticipation, guildDataCountryCodeA, guildDataCountryCodeB,
         totalGuildPowerA, totalGuildPowerB, enemyInfo)
};

// How often each guild has used an ultimate art.
struct GvgUltimateArtRecord {
  int artMstId{}, ultimateArtMethodMstId{}, guildACount{}, guildBCount{};

  RECORD(GvgUltimateArtRecord, artMstId, ultimateArtMethodMstId, guildACount, guildBCount)
};

struct GvgUltimateArtInfo {
  int gvgDataId{};
  std::vector<GvgUltimateArtRecord> gvgUltimateArtDataList;

  RECORD(GvgUltimateArtInfo, gvgDataId, gvgUltimateArtDataList)
};

// The player's place within the guild, in one kind of merit.
struct SelfRankVarekRecord {
  int type{};  // a GvgMvpRankingType
  std::string typeName;
  int rank{}, point{}, total{};

  RECORD(SelfRankVarekRecord, type, typeName, rank, point, total)
};

// A piece of a line in a battle's log.
struct ReadableText {
  int group{};
  std::string text;

  RECORD(ReadableText, group, text)
};

// What the player got for the SP spent in a battle.
struct UseSpReward {
  int objectType{}, objectId{}, num{}, recoverySpValue{};

  RECORD(UseSpReward, objectType, objectId, num, recoverySpValue)
};

}  // namespace Varek::Data::GvgOutBattle
