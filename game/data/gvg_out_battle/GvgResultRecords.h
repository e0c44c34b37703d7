#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"

// How a guild battle ended, as the server has worked it out. "Self" is the player's guild, "enemy" the opponent.
namespace Varek::Data::GvgOutBattle {

struct GvgResultRecord {
  int gvgDataId{}, selfGuildDataId{};
  PlayersText selfGuildName;
  int selfTotalGuildPoint{}, selfComboCount{};
  int enemyGuildDataId{};  // 0 or less: it has been dissolved
  PlayersText enemyGuildName;
  int enemyTotalGuildPoint{}, enemyComboCount{};
  bool enemyIsPublished{}, enemyIsStreamingPermission{};
  // The best of each guild; without a name while they are being counted.
  int selfRankUserId{};
  PlayersText selfRankUserName;
  int selfRankNum{}, selfRankGuildPoint{};
  int enemyRankUserId{};
  PlayersText enemyRankUserName;
  int enemyRankNum{}, enemyRankGuildPoint{};
  int battleCount{};
  DateTime battleStartTime, battleEndTime;  // Japan's
  int partySequence{};                      // a partySequenceType
  int scheduleNo{}, selfGuildCountryCode{}, enemyGuildCountryCode{}, selfSiegeWinCount{}, enemySiegeWinCount{};

  RECORD(GvgResultRecord, gvgDataId, selfGuildDataId, selfGuildName, selfTotalGuildPoint, selfComboCount,
         enemyGuildDataId, enemyGuildName, enemyTotalGuildPoint, enemyComboCount, enemyIsPublished,
         enemyIsStreamingPermission, selfRankUserId, selfRankUserName, selfRankNum, selfRankGuildPoint, enemyRankUserId,
         enemyRankUserName, enemyRankNum, enemyRankGuildPoint, battleCount, battleStartTime, battleEndTime,
         partySequence, scheduleNo, selfGuildCountryCode, enemyGuildCountryCode, selfSiegeWinCount, enemySiegeWinCount)
};

// Whether a battle can be watched again, and kept.
struct ReplayData {
  bool isRecording{};
  int firestoreShardId{};  // from 1; below: none
  bool isFavorite{};       // it may become one
  bool isGuildMaster{}, isAlreadyFavorite{};

  RECORD(ReplayData, isRecording, firestoreShardId, isFavorite, isGuildMaster, isAlreadyFavorite)
};

// --- Merits. A is the player's guild, B the opponent.

// Who holds a rank in each guild; nobody without a name.
struct GvgMvpRankDetail {
  int rank{}, valueA{}, valueB{}, userIdA{}, userIdB{};
  PlayersText nameA, nameB;

  RECORD(GvgMvpRankDetail, rank, valueA, valueB, userIdA, userIdB, nameA, nameB)
};

struct GvgMvpRankVarekRecord {
  int type{};  // a GvgMvpRankingType
  std::string typeName;
  std::vector<GvgMvpRankDetail> gvgMvpRankDetailList;  // five at most

  RECORD(GvgMvpRankVarekRecord, type, typeName, gvgMvpRankDetailList)
};

// The older form, with a field for each kind.
struct GvgMvpRankRecord {
  std::vector<GvgMvpRankDetail> guildPoint, hpRecover, attackBuff, defenceBuff, attackDebuff, defenceDebuff, comboCount;

  RECORD(GvgMvpRankRecord, guildPoint, hpRecover, attackBuff, defenceBuff, attackDebuff, defenceDebuff, comboCount)
};
struct SelfRankDetail {
  int rank{}, point{}, total{};

  RECORD(SelfRankDetail, rank, point, total)
};
struct SelfRankRecord {
  SelfRankDetail guildPoint, comboCount, hpRecover, buffAttack, buffDefence, debuffAttack, debuffDefence;

  RECORD(SelfRankRecord, guildPoint, comboCount, hpRecover, buffAttack, buffDefence, debuffAttack, debuffDefence)
};

// --- Past battles

struct GvgResultListRecord {
  GvgScheduleRecord gvgSchedule;
  std::optional<GvgUltimateArtInfo> gvgUltimateArtInfoList;  // one

  RECORD(GvgResultListRecord, gvgSchedule, gvgUltimateArtInfoList)
};

// --- A player's statistics

// Of one kind of action.
struct GvgUserResultInfoModel {
  int totalValue{}, count{};
  float avgValue{};
  int maxValue{};
  int cardDetailType{};  // the kind of weapon
  int killCount{};       // for damage
  float avgUserNum{};    // for recovery: how many at a time
  int rank{}, cardMstId{};

  RECORD(GvgUserResultInfoModel, totalValue, count, avgValue, maxValue, cardDetailType, killCount, avgUserNum, rank,
         cardMstId)
};

struct GvgUserResultInfoTotal {
  GvgUserResultInfoModel damage, guildPoint, buff, debuff, recovery;

  RECORD(GvgUserResultInfoTotal, damage, guildPoint, buff, debuff, recovery)
};
struct GvgUserResultInfoAttackWeapon {
  std::vector<GvgUserResultInfoModel> damage, guildPoint;  // an entry for each kind of weapon

  RECORD(GvgUserResultInfoAttackWeapon, damage, guildPoint)
};
struct GvgUserResultInfoBuffWeapon {
  GvgUserResultInfoModel attack, magicAttack, defence, magicDefence;

  RECORD(GvgUserResultInfoBuffWeapon, attack, magicAttack, defence, magicDefence)
};
using GvgUserResultInfoDebuffWeapon = GvgUserResultInfoBuffWeapon;

struct GvgUserResultInfoTable {
  GvgUserResultInfoTotal total;
  GvgUserResultInfoAttackWeapon attackWeapon;
  GvgUserResultInfoBuffWeapon buffWeapon, debuffWeapon;
  GvgUserResultInfoModel recoveryWeapon;

  RECORD(GvgUserResultInfoTable, total, attackWeapon, buffWeapon, debuffWeapon, recoveryWeapon)
};

struct GvgUserResultInfoRankData {
  int cardMstId{}, rank{};

  RECORD(GvgUserResultInfoRankData, cardMstId, rank)
};
struct GvgUserResultInfoRankCardModel {
  int cardMstId{};
  int skillLevel{};  // as it was in the battle
  int rank{};
  GvgUserResultInfoModel damage, guildPoint, attack, magicAttack, defence, magicDefence, recovery;

  RECORD(GvgUserResultInfoRankCardModel, cardMstId, skillLevel, rank, damage, guildPoint, attack, magicAttack, defence,
         magicDefence, recovery)
};
struct GvgUserResultInfoWeapon {
  std::vector<GvgUserResultInfoRankCardModel> cardList;  // all that occur in the rankings
  std::vector<GvgUserResultInfoRankData> damage, guildPoint, sword, hammer, gun, spear, talisman, attack, magicAttack,
      defence, magicDefence, recovery;

  RECORD(GvgUserResultInfoWeapon, cardList, damage, guildPoint, sword, hammer, gun, spear, talisman, attack,
         magicAttack, defence, magicDefence, recovery)
};
struct GvgUserResultInfoRanking {
  GvgUserResultInfoWeapon attackWeapon, guildPointWeapon, buffWeapon, debuffWeapon, recoveryWeapon;

  RECORD(GvgUserResultInfoRanking, attackWeapon, guildPointWeapon, buffWeapon, debuffWeapon, recoveryWeapon)
};

}  // namespace Varek::Data::GvgOutBattle
