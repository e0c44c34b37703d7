#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"

// What the server tells of a running guild battle: over the relay, and in the documents of those who watch. Times are
// Japan's clock readings. The order in which fields travel over the relay is not always the one here.
namespace Varek::Data::GvgBattle {

// --- The situation

struct GvgBattleSituationGvgData {
  int siegeMode{};  // a GvgBattleSiegeMode, as the battle's first guild sees it

  RECORD(GvgBattleSituationGvgData, siegeMode)
};

struct GvgBattleSituationGeneralData {
  DateTime time;  // the battle's clock

  RECORD(GvgBattleSituationGeneralData, time)

  DateTime ConvertedTime() const;  // on the device's clock
};

// An art that lasts until the battle's end and grows with each use.
struct GvgBattleEternalArtRecord {
  int artMstId{}, count{};
  DateTime endTime;

  RECORD(GvgBattleEternalArtRecord, artMstId, count, endTime)

  DateTime ConvertedEndTime() const;  // on the device's clock
};

struct GvgBattleSituationGuildData {
  int guildDataId{}, point{};
  float pointRate{};  // the guild's share of all points
  int comboCount{}, comboCurrentUserId{};
  int enableCombo48{};  // 1 while a combo of 48 gives its bonus
  DateTime combo48EndTime;
  int ultimateArtCount{}, siegeWinCount{};
  std::vector<GvgBattleEternalArtRecord> eternalArt;

  RECORD(GvgBattleSituationGuildData, guildDataId, point, pointRate, comboCount, comboCurrentUserId, enableCombo48,
         combo48EndTime, ultimateArtCount, siegeWinCount, eternalArt)
};

struct GvgBattleSituationGuildMemberData {
  int userId{}, guildDataId{}, partySequence{}, memberRank{}, deckId{}, hp{}, maxHp{}, gvgSp{}, gvgSpMax{};
  int isAi{}, aiModeStatus{}, isParticipating{};
  int attackEffect{}, defenceEffect{}, magicAttackEffect{}, magicDefenceEffect{};
  int attackEffectLevel{}, defenceEffectLevel{}, magicAttackEffectLevel{}, magicDefenceEffectLevel{};
  int enemyTargetMemberRank{}, ownTargetMemberRank{};
  DateTime deckChangeAvailableTime;
  int battleDecorationBody{}, battleDecorationIcon{};

  RECORD(GvgBattleSituationGuildMemberData, userId, guildDataId, partySequence, memberRank, deckId, hp, maxHp, gvgSp,
         gvgSpMax, isAi, aiModeStatus, isParticipating, attackEffect, defenceEffect, magicAttackEffect,
         magicDefenceEffect, attackEffectLevel, defenceEffectLevel, magicAttackEffectLevel, magicDefenceEffectLevel,
         enemyTargetMemberRank, ownTargetMemberRank, deckChangeAvailableTime, battleDecorationBody,
         battleDecorationIcon)
};

// The art that a guild prepares or has in force.
struct GvgBattleArtRecord {
  int guildDataId{}, artMstId{};
  int initiator{};  // the user who called it
  std::string name;
  DateTime startTime, endTime;

  RECORD(GvgBattleArtRecord, guildDataId, artMstId, initiator, name, startTime, endTime)

  void Load(const GvgBattleArtRecord& art);  // that of the other guild changes nothing
};

// While it lasts, the guild strikes back.
struct GvgBattleCounterFlagRecord {
  int guildDataId{}, level{};
  DateTime startTime, endTime;

  RECORD(GvgBattleCounterFlagRecord, guildDataId, level, startTime, endTime)
};

// The running siege: who attacks, and what is left of the other guild's ship.
struct GvgBattleSiegeValue : StoredValueBase {
  int guildDataId{}, hp{}, maxHp{};
  DateTime startTime, endTime;

  RECORD(GvgBattleSiegeValue, guildDataId, hp, maxHp, startTime, endTime)
};

// The god that both guilds try to call.
struct GvgBattleUltimateArtValue : StoredValueBase {
  int artCount{}, artMstId{}, ultimateArtMethodMstId{}, status{}, needCount{};
  DateTime startPreEffectTime, startPrepareTime, endPrepareTime;
  int winGuildDataId{};
  DateTime startTime, endTime;

  RECORD(GvgBattleUltimateArtValue, artCount, artMstId, ultimateArtMethodMstId, status, needCount, startPreEffectTime,
         startPrepareTime, endPrepareTime, winGuildDataId, startTime, endTime)

  GvgBattleUltimateArtStatusType Status() const { return static_cast<GvgBattleUltimateArtStatusType>(status); }
};

// The battle at one moment.
struct GvgBattleSituationHistoryInfluenceData {
  int gvgHistoryId{};  // the last action that shows in it
  std::optional<GvgBattleSituationGvgData> gvgData;
  std::optional<GvgBattleSituationGeneralData> general;
  std::vector<GvgBattleSituationGuildData> guild;
  std::vector<GvgBattleSituationGuildMemberData> member;
  std::vector<GvgBattleArtRecord> art;
  std::optional<GvgBattleUltimateArtValue> ultimateArt;
  std::vector<GvgBattleCounterFlagRecord> counterFlag;
  std::optional<GvgBattleSiegeValue> siege;

  RECORD(GvgBattleSituationHistoryInfluenceData, gvgHistoryId, gvgData, general, guild, member, art, ultimateArt,
         counterFlag, siege)
};

// --- Actions: what one did to one member. The effects of an action share their gvgHistoryId.

struct GvgBattleUserActInfluenceData {
  int gvgHistoryId{}, actionUserId{}, receivedUserId{}, actionType{}, cardMstId{}, usedSp{}, skillMstId{}, attackType{};
  int actionFlag{}, actionValue{};
  int killed{};     // documents say true or false
  int attribute{};  // of the card; only documents have it

  RECORD(GvgBattleUserActInfluenceData, gvgHistoryId, actionUserId, receivedUserId, actionType, cardMstId, usedSp,
         skillMstId, attackType, actionFlag, actionValue, killed, attribute)

  Varek::ActionType ActionType() const { return static_cast<Varek::ActionType>(actionType); }
  Varek::ActionFlag ActionFlag() const { return static_cast<Varek::ActionFlag>(actionFlag); }
};

struct GvgBattleArtInfluenceData {
  int artMstId{}, guildDataId{}, artActionFlag{};
  std::string name;
  DateTime startTime, endTime;
  int gvgHistoryId{}, actionUserId{}, receivedUserId{}, receivedGuildDataId{}, actionFlag{}, actionValue{};

  RECORD(GvgBattleArtInfluenceData, artMstId, guildDataId, artActionFlag, name, startTime, endTime, gvgHistoryId,
         actionUserId, receivedUserId, receivedGuildDataId, actionFlag, actionValue)

  Varek::ActionFlag ActionFlag() const { return static_cast<Varek::ActionFlag>(actionFlag); }
};

struct GvgBattleUltimateArtInfluenceData {
  int artMstId{}, guildDataId{}, ultimateArtActionFlag{};
  std::string name;
  DateTime startTime, endTime;
  int gvgHistoryId{}, actionUserId{}, receivedUserId{}, receivedGuildDataId{}, actionFlag{}, actionValue{};

  RECORD(GvgBattleUltimateArtInfluenceData, artMstId, guildDataId, ultimateArtActionFlag, name, startTime, endTime,
         gvgHistoryId, actionUserId, receivedUserId, receivedGuildDataId, actionFlag, actionValue)

  Varek::ActionFlag ActionFlag() const { return static_cast<Varek::ActionFlag>(actionFlag); }
};

struct GvgBattleStartArtData {
  std::vector<GvgBattleArtInfluenceData> artInfluence;

  RECORD(GvgBattleStartArtData, artInfluence)
};

struct GvgBattleStartUltimateArtData {
  std::vector<GvgBattleUltimateArtInfluenceData> ultimateArtInfluence;

  RECORD(GvgBattleStartUltimateArtData, ultimateArtInfluence)
};

struct GvgBattleChangePartyInfluenceData {
  int gvgHistoryId{}, usedSp{}, actionUserId{}, receivedUserId{};

  RECORD(GvgBattleChangePartyInfluenceData, gvgHistoryId, usedSp, actionUserId, receivedUserId)
};

}  // namespace Varek::Data::GvgBattle
