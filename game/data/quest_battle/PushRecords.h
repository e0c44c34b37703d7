/*
 * Holds plain data in two groups: the state of the battle at one moment, and the effects of single
 * actions and arts. The parts of a situation are copied into the lasting records by the
 * LoadSituation functions of BattleRecords.h, while joined and transformed members go through
 * QuestBattleMemberRecord::Of. Enumerations are kept as plain numbers, and some have accessors
 * that cast them without checking the range. Members are named by userId together with
 * guildDataId, as a userId alone may occur on both sides.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/quest_battle/QuestBattleTypes.h"

// What the relay tells of a running quest battle. Times are Japan's clock readings. The order in which fields travel is
// not always the one here; game/net/quest_battle/QuestBattlePushes.cpp has it.
namespace Varek::Data::QuestBattle {

struct QuestBattleSituationQuestData {
  int currentWaveNum{}, currentQuestWaveMstId{}, isRare{}, battleStatus{}, result{}, continueCount{};
  int useWeaponCount{}, auraLevel{}, playerLethalArtGauge{}, cameraZoomType{};  // no push carries these

  RECORD(QuestBattleSituationQuestData, currentWaveNum, currentQuestWaveMstId, isRare, battleStatus, result,
         continueCount, useWeaponCount, auraLevel, playerLethalArtGauge, cameraZoomType)
};

struct QuestBattleSituationGeneralData {
  DateTime time;  // the battle's clock

  RECORD(QuestBattleSituationGeneralData, time)
};

// One side's counters. QuestBattleGuildRecord::LoadSituation doesn't compare guildDataId, so it
// must be matched beforehand.
struct QuestBattleSituationGuildData {
  int guildDataId{}, comboCount{}, comboCurrentUserId{}, lethalArtCount{};

  RECORD(QuestBattleSituationGuildData, guildDataId, comboCount, comboCurrentUserId, lethalArtCount)
};

// The changing part of a member. Attack, defence and rank are absent, so the member's record keeps
// those it has.
struct QuestBattleSituationGuildMemberData {
  // isNoDamage has no counterpart in QuestBattleMemberRecord and isn't copied there.
  int userId{}, guildDataId{}, hp{}, maxHp{}, questSp{}, questSpMax{}, modeType{}, isAi{}, isAuto{}, isNoDamage{};
  int attackEffectLevel{}, magicAttackEffectLevel{}, defenceEffectLevel{}, magicDefenceEffectLevel{};
  int enemyTargetMemberRank{}, ownTargetMemberRank{}, battleDecorationBody{}, battleDecorationIcon{};

  RECORD(QuestBattleSituationGuildMemberData, userId, guildDataId, hp, maxHp, questSp, questSpMax, modeType, isAi,
         isAuto, isNoDamage, attackEffectLevel, magicAttackEffectLevel, defenceEffectLevel, magicDefenceEffectLevel,
         enemyTargetMemberRank, ownTargetMemberRank, battleDecorationBody, battleDecorationIcon)
};

struct QuestBattleSituationArtData {
  // guildDataId decides which record takes this: QuestBattleArtRecord ignores the art of the other
  // side.
  int artMstId{}, guildDataId{}, initiator{};
  std::string name;
  DateTime startTime, endTime;

  RECORD(QuestBattleSituationArtData, artMstId, guildDataId, initiator, name, startTime, endTime)
};

// The lethal art of a raid boss: a warning, a time in which the party can block it, and the strike.
struct QuestBattleLethalArtValue : StoredValueBase {
  // As in LethalArtMstRecord, successArtMstId is the art that follows a block and failureArtMstId
  // the one that follows otherwise.
  int lethalArtMstId{}, artCount{}, successArtMstId{}, failureArtMstId{}, lethalArtMethodMstId{}, status{}, needCount{};
  // RemainSecond counts down to endPrepareTime and compares it with Japan's present time, so a
  // reading from another zone would shift the countdown by hours.
  DateTime startPreEffectTime, startPrepareTime, endPrepareTime;
  int winGuildDataId{};
  DateTime startTime, endTime;

  RECORD(QuestBattleLethalArtValue, lethalArtMstId, artCount, successArtMstId, failureArtMstId, lethalArtMethodMstId,
         status, needCount, startPreEffectTime, startPrepareTime, endPrepareTime, winGuildDataId, startTime, endTime)

  QuestBattleLethalArtStatusType Status() const { return static_cast<QuestBattleLethalArtStatusType>(status); }
  // The winner is stored as a side, not as a flag. A win of the other side, or a number that names
  // no side, counts as not blocked.
  bool IsBlock() const { return winGuildDataId == static_cast<int>(SideType::Lhs); }
  int RemainSecond() const;  // of the time to block it; negative afterwards
};

// The battle at one moment.
struct QuestBattleSituationHistoryInfluenceData {
  // QuestBattleDataManager keeps this number for the last situation that was applied.
  int questHistoryId{};
  // An optional part may be missing, so test it before use; the lists are simply empty in that
  // case.
  std::optional<QuestBattleSituationQuestData> questData;
  std::optional<QuestBattleSituationGeneralData> general;
  std::vector<QuestBattleSituationGuildData> guild;
  std::vector<QuestBattleSituationGuildMemberData> member;
  std::vector<QuestBattleSituationArtData> art;
  std::optional<QuestBattleLethalArtValue> lethalArt;

  RECORD(QuestBattleSituationHistoryInfluenceData, questHistoryId, questData, general, guild, member, art, lethalArt)
};

// What one action did to one member. The effects of an action share their questHistoryId.
struct QuestBattleUserActInfluenceData {
  // The action ids name who acted, the received ids who was affected. An action that hits three
  // members makes three of these with one questHistoryId.
  int questHistoryId{}, actionUserId{}, actionGuildDataId{}, receivedUserId{}, receivedGuildDataId{};
  int actionType{}, usedSp{}, cardMstId{}, skillMstId{}, attackType{}, actionFlag{}, actionValue{};
  int attribute{}, rarity{};  // of the card, once SetupOptional has looked them up
  int modeChange{}, killed{};

  RECORD(QuestBattleUserActInfluenceData, questHistoryId, actionUserId, actionGuildDataId, receivedUserId,
         receivedGuildDataId, actionType, usedSp, cardMstId, skillMstId, attackType, actionFlag, actionValue, attribute,
         rarity, modeChange, killed)

  Varek::ActionType ActionType() const { return static_cast<Varek::ActionType>(actionType); }
  AttackMeansType AttackType() const { return static_cast<AttackMeansType>(attackType); }
  // The qualifier is needed because, inside this struct, the bare name means the function.
  Varek::ActionFlag ActionFlag() const { return static_cast<Varek::ActionFlag>(actionFlag); }
  // Replaces the whole number; it doesn't add to the flag that was there.
  void SetActionFlag(Varek::ActionFlag flag) { actionFlag = static_cast<int>(flag); }
  // Searches the card master by cardMstId, so set that first, and call this before relying on
  // attribute or rarity.
  void SetupOptional();
};

// What an art did to one member.
struct QuestBattleArtInfluenceData {
  // artActionFlag belongs to the art itself, actionFlag below to its effect on the member.
  // ActionFlag() reads the latter.
  int artMstId{}, guildDataId{}, artActionFlag{};
  std::string name;
  DateTime startTime, endTime;
  int questHistoryId{}, actionUserId{}, receivedGuildDataId{}, receivedUserId{}, actionFlag{}, actionValue{};

  RECORD(QuestBattleArtInfluenceData, artMstId, guildDataId, artActionFlag, name, startTime, endTime, questHistoryId,
         actionUserId, receivedGuildDataId, receivedUserId, actionFlag, actionValue)

  Varek::ActionFlag ActionFlag() const { return static_cast<Varek::ActionFlag>(actionFlag); }
};

// The lethal counterpart of QuestBattleArtInfluenceData, with one entry for each member affected.
struct QuestBattleLethalArtInfluenceData {
  int artMstId{}, guildDataId{}, lethalArtActionFlag{};
  std::string name;
  DateTime startTime, endTime;
  // receivedUserId precedes receivedGuildDataId here, the reverse of QuestBattleArtInfluenceData.
  // Both are int, so values listed by position for the other struct would be swapped without an
  // error.
  int questHistoryId{}, actionUserId{}, receivedUserId{}, receivedGuildDataId{}, actionFlag{}, actionValue{};

  RECORD(QuestBattleLethalArtInfluenceData, artMstId, guildDataId, lethalArtActionFlag, name, startTime, endTime,
         questHistoryId, actionUserId, receivedUserId, receivedGuildDataId, actionFlag, actionValue)

  QuestBattle::LethalArtActionFlag LethalArtActionFlag() const {
    // 1 gives Prepare and 2 gives Execute; the default 0 matches neither.
    return static_cast<QuestBattle::LethalArtActionFlag>(lethalArtActionFlag);
  }
};

// A member in its new form.
struct QuestBattleModeChangeMemberData {
  // LoadModeChangeMember writes this into the member's record, so the new form may bear another id
  // than the old one.
  int userId{};
  std::string name;
  int guildDataId{}, roleType{}, memberRank{}, hp{}, questSp{}, attack{}, defence{}, magicAttack{}, magicDefence{};
  // questEnemyMstId tells which enemy row the new form has; there are no character or card ids
  // here.
  int maxHp{}, questEnemyMstId{}, modeType{}, maxModeChangeNum{};

  RECORD(QuestBattleModeChangeMemberData, userId, name, guildDataId, roleType, memberRank, hp, questSp, attack, defence,
         magicAttack, magicDefence, maxHp, questEnemyMstId, modeType, maxModeChangeNum)
};

// The start of an art: its effects by member, and the members whose form changes with it. Each
// effect repeats the art's name and times.
struct QuestBattleStartArtData {
  std::vector<QuestBattleArtInfluenceData> artInfluence;
  std::vector<QuestBattleModeChangeMemberData> modeChangeMember;

  RECORD(QuestBattleStartArtData, artInfluence, modeChangeMember)
};

// The same pairing for a lethal art; the changed members have the same type, so both can be
// handled alike.
struct QuestBattleStartLethalArtData {
  std::vector<QuestBattleLethalArtInfluenceData> lethalArtInfluence;
  std::vector<QuestBattleModeChangeMemberData> modeChangeMember;

  RECORD(QuestBattleStartLethalArtData, lethalArtInfluence, modeChangeMember)
};

// A player who has joined the room.
struct QuestBattleJoinRoomMemberData {
  int userId{};
  std::string name;
  // A joiner is described by character and card, where a transformed member has questEnemyMstId.
  int guildDataId{}, characterMstId{}, baseCharacterMstId{}, cardMstId{}, roleType{}, memberRank{}, hp{}, questSp{};
  int attack{}, defence{}, magicAttack{}, magicDefence{}, maxHp{}, modeType{}, maxModeChangeNum{};
  int battleDecorationBody{}, battleDecorationIcon{};

  RECORD(QuestBattleJoinRoomMemberData, userId, name, guildDataId, characterMstId, baseCharacterMstId, cardMstId,
         roleType, memberRank, hp, questSp, attack, defence, magicAttack, magicDefence, maxHp, modeType,
         maxModeChangeNum, battleDecorationBody, battleDecorationIcon)
};

}  // namespace Varek::Data::QuestBattle
