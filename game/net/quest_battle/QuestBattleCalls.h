/*
 * Declares what each HTTP call of a quest battle sends and what it gets back, as plain records
 * without behaviour. Every field is named twice, once as a member and once in RECORD, in the same
 * order, so a new field has to be added in both places. QuestBattleApi fills the requests and
 * copies parts of the answers into the store. Optional fields mark what an answer may leave out,
 * and the Store functions treat that differently from an empty value.
 */
#pragma once
#include "game/data/quest_battle/BattleRecords.h"
#include "game/data/quest_battle/RaidMstRecords.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/AppRecords.h"

// The requests and answers of /api/quest_battle/.
namespace Varek::Net::Http::QuestBattle {

using namespace Data::QuestBattle;
using Data::User::UserDataRecord;

// Of every call that has nothing to say: it goes as an empty map.
struct QuestBattleEmptyReq {
  RECORD(QuestBattleEmptyReq)
};

// --- Opening a battle

enum class QuestInitializeStageType { Success = 1, AlreadyPlayRoom, OtherUserMakeRoom };

struct QuestBattleInitializeStageReq {
  // QuestBattleApi fills these by position. As all four are int, swapping two of them here would
  // still compile and send the values under the wrong names.
  int questStageMstId{}, joinStatus{}, deckDataId{}, joinType{};
  RECORD(QuestBattleInitializeStageReq, questStageMstId, joinStatus, deckDataId, joinType)
};
struct QuestBattleInitializeStageForDebugReq {
  int questStageMstId{}, joinStatus{};
  RECORD(QuestBattleInitializeStageForDebugReq, questStageMstId, joinStatus)
};
struct QuestBattleInitializeStageRes {
  // The values run from 1 to 3, so the default 0 matches none of them.
  int initializeStatus{};  // a QuestInitializeStageType
  // When missing, the stored room is cleared.
  std::optional<QuestBattleRoomValue> questRoomData;
  std::optional<UserDataRecord> userData;
  RECORD(QuestBattleInitializeStageRes, initializeStatus, questRoomData, userData)
};

struct QuestBattleJoinStageReq {
  // Filled by position as well, battleNum first, so the order must match the one in JoinStage.
  int battleNum{}, questDataId{}, deckDataId{};
  RECORD(QuestBattleJoinStageReq, battleNum, questDataId, deckDataId)
};
struct QuestBattleJoinStageRes {
  bool success{};
  // May be missing, and then the local user row stays as it is.
  std::optional<UserDataRecord> userData;
  RECORD(QuestBattleJoinStageRes, success, userData)
};

// --- Reading it

struct QuestBattleGetInfoRes {
  QuestBattleValue questData;
  QuestBattleGeneralValue general;
  std::vector<QuestBattleGuildRecord> guild;
  std::vector<QuestBattleMemberRecord> member;
  // Missing and empty are different here; the store takes over the optional as it is.
  std::optional<std::vector<int>> reserveMemberRanks;
  std::vector<QuestBattleEnemySkillRecord> enemySkill;
  std::vector<QuestBattleEnemyRewardRecord> enemyReward;
  std::vector<QuestBattleCardRecord> card;
  std::vector<QuestBattleArtRecord> art;
  std::optional<GveUniteEnemyMstRecord> uniteEnemy;
  std::vector<GveRegionEnemyMstRecord> regionEnemyList;
  std::vector<LethalArtMstRecord> lethalArtMstList;
  std::vector<LethalArtMethodMstRecord> lethalArtMethodMstList;
  int questSpeed{};
  // When missing, reductions already known for the same battle are kept; an empty list removes
  // them.
  std::optional<std::vector<SoloEventCardInfoRecord>> soloEventCardInfoList;
  RECORD(QuestBattleGetInfoRes, questData, general, guild, member, reserveMemberRanks, enemySkill, enemyReward, card,
         art, uniteEnemy, regionEnemyList, lethalArtMstList, lethalArtMethodMstList, questSpeed, soloEventCardInfoList)
};

struct QuestBattleGetArtListRes {
  // Not copied to the store, so only the receiver of the answer sees it.
  QuestBattleUserArtInfoData useArtInfo;
  std::vector<QuestBattleUserArtRecord> userArt;
  RECORD(QuestBattleGetArtListRes, useArtInfo, userArt)
};

struct QuestBattleGetCurrentDeckDataRes {
  std::vector<QuestBattleCardRecord> card;
  RECORD(QuestBattleGetCurrentDeckDataRes, card)
};

struct QuestBattleGetEnemyMemberInfoReq {
  std::vector<int> userIds;
  RECORD(QuestBattleGetEnemyMemberInfoReq, userIds)
};
// For enemies, too.
struct QuestBattleGetPlayerMemberInfoRes {
  // Returned to the caller alone; the members in the store are not touched by it.
  std::vector<QuestBattleMemberRecord> member;
  RECORD(QuestBattleGetPlayerMemberInfoRes, member)
};

// --- Fighting it

struct QuestBattleChangeAiModeReq {
  int isAi{};
  RECORD(QuestBattleChangeAiModeReq, isAi)
};
// Also the answer expected by EnemyHpOneDebug. RECORD names only the field declared here, not what
// BasicResponce may hold.
struct QuestBattleChangeAiModeRes : BasicResponce {
  bool success{};
  RECORD(QuestBattleChangeAiModeRes, success)
};

struct QuestBattleReloadDeckRes {
  // Its usedSp is charged to the player's own member when the new cards are stored.
  QuestBattleReloadDeckInfoData reloadDeckInfo;
  std::vector<QuestBattleCardRecord> card;
  RECORD(QuestBattleReloadDeckRes, reloadDeckInfo, card)
};

struct QuestBattleWaveStartReq {
  int currentQuestWaveMstId{};
  RECORD(QuestBattleWaveStartReq, currentQuestWaveMstId)
};
struct QuestBattleWaveStartRes {
  bool success{};
  // Both times overwrite the battle's limits in the store, even if success is false.
  DateTime startTime, endTime;
  std::string message;
  int waitSeconds{};
  RECORD(QuestBattleWaveStartRes, success, startTime, endTime, message, waitSeconds)
};

using QuestBattleWaveClearReq = QuestBattleWaveStartReq;
// Also serves as the answer to finalizing a stage, so a field added for one of the two calls
// appears in the other.
struct QuestBattleWaveClearRes {
  bool success{};
  RECORD(QuestBattleWaveClearRes, success)
};

// --- Ending it

using QuestBattleFinalizeStageForUserRes = QuestBattleWaveClearRes;

// To a retreat, a defeat and a time that is over.
struct UserQuestRetireRes {
  bool success{};
  int failureType{};
  bool isRaidBossExist{};
  RECORD(UserQuestRetireRes, success, failureType, isRaidBossExist)
};

// --- For developers

struct QuestBattleDebugWaitingAiReq {
  int isPlayer{};
  RECORD(QuestBattleDebugWaitingAiReq, isPlayer)
};
// Has no fields, so a debug call reads nothing from its answer.
struct QuestBattleDebugRes {
  RECORD(QuestBattleDebugRes)
};

}  // namespace Varek::Net::Http::QuestBattle
