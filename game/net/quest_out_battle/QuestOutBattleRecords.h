/*
 * Gives the quest calls of QuestOutBattleApi their requests and answers, from finding a stage,
 * through preparing a party, to the rewards of a battle or a skip. Each struct declares its fields
 * and names them again in RECORD, so a change to one list needs the same change in the other. Some
 * record lists are also written to local tables, as the call's declaration or its storing step
 * decides; the remaining fields reach only the caller. Several requests are shared under a second
 * name, so changing one changes every call that uses it.
 */
#pragma once
#include "game/data/item/ItemDataRecord.h"
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/data/quest_out_battle/QuestResultRecords.h"
#include "game/data/quest_out_battle/QuestRewardRecords.h"
#include "game/data/quest_out_battle/QuestStageRecords.h"
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/AppRecords.h"

namespace Varek::Net::Http::QuestOutBattle {

// --- Finding a stage

struct GetAttentionRes {
  // SetStaminaRecoverRes carries the same record. Neither call stores it, so whoever shows it has
  // to keep it.
  QuestAttentionDataRecord attentionData;

  RECORD(GetAttentionRes, attentionData)
};

struct GetMapListRes {
  std::vector<MapListRecord> mapList;

  RECORD(GetMapListRes, mapList)
};

struct GetAreaMapListReq {
  // CheckQuestStory sends this request too, under its other name.
  int questMapMstId{};

  RECORD(GetAreaMapListReq, questMapMstId)
};

using CheckQuestStoryReq = GetAreaMapListReq;

// The four record fields match the four tables named by GetVarekAreaMapList. The map's id and the
// two flags are in no table and have to be read from the answer.
struct GetAreaMapListRes {
  int questMapMstId{};
  bool isHardView{}, enableForceAreaRelease{};
  std::vector<QuestAreaPercentRecord> questAreaPercent;
  std::vector<QuestAreaCharacterPercentRecord> questAreaCharacterPercent;
  // One row or none, unlike the lists around it.
  std::optional<QuestAreaMovieDataRecord> questMovieData;
  std::vector<ImpossibleQuestAreaListRecord> impossibleQuestAreaList;

  RECORD(GetAreaMapListRes, questMapMstId, isHardView, enableForceAreaRelease, questAreaPercent,
         questAreaCharacterPercent, questMovieData, impossibleQuestAreaList)
};

struct GetEventAreaListRes {
  std::vector<EventAreaListRecord> eventAreaList;
  // Not among the tables of GetVarekEventAreaList, which names only EventAreaListRecord, so the
  // locked areas are known only from the answer.
  std::vector<LockQuestAreaListRecord> lockQuestAreaList;

  RECORD(GetEventAreaListRes, eventAreaList, lockQuestAreaList)
};

// Asking about a lock and opening it take the same request, so a caller can send one to
// CheckLockQuestInfo and, once the player agrees, the same one to UnlockQuest.
struct UnlockQuestReq {
  int questAreaMstId{}, useItemMstId{};

  RECORD(UnlockQuestReq, questAreaMstId, useItemMstId)
};

using CheckLockQuestInfoReq = UnlockQuestReq;

struct CheckLockQuestInfoRes {
  std::string certainMessage;  // to be confirmed before the key is used; empty: nothing

  RECORD(CheckLockQuestInfoRes, certainMessage)
};

struct UnlockRes {
  LockQuestInfoRecord lockQuestInfo;
  std::vector<Data::Item::ItemDataRecord> itemDataList;  // all that the player has

  RECORD(UnlockRes, lockQuestInfo, itemDataList)
};

struct GetVarekStageListReq {
  int questAreaMstId{}, battleNum{};

  RECORD(GetVarekStageListReq, questAreaMstId, battleNum)
};

// Not the answer of a call, but a part of GetVarekStageListRes.
struct NavigatorTalkRes {
  bool isNavigatorTalk{};
  int navigatorTalkMstId{};

  RECORD(NavigatorTalkRes, isNavigatorTalk, navigatorTalkMstId)
};

// The stages, missions, campaigns and inPossibleQuestStageList have tables. Everything else here,
// gveInfo included, lasts only as long as the caller keeps the answer.
struct GetVarekStageListRes {
  int questAreaMstId{}, specialCharacterAbilityMstId{};
  std::vector<StageListRecord> stageList;
  std::vector<QuestMissionRecord> questMissionList;
  std::vector<CampaignListRecord> campaignList;
  std::vector<InPossibleUnitQuestStageRecord> inPossibleQuestStageList;
  bool isHardView{};
  std::string boostCharacterName;
  NavigatorTalkRes navigatorTalkRes;
  int itemCount{};
  std::optional<QuestGveInfo> gveInfo;

  RECORD(GetVarekStageListRes, questAreaMstId, specialCharacterAbilityMstId, stageList, questMissionList, campaignList,
         inPossibleQuestStageList, isHardView, boostCharacterName, navigatorTalkRes, itemCount, gveInfo)
};

// It has no player row, which is why storing this answer deletes the local one.
struct SetStaminaRecoverRes {
  QuestAttentionDataRecord attentionData;
  QuestRankupResultDataRecord rankupResultData;

  RECORD(SetStaminaRecoverRes, attentionData, rankupResultData)
};

using IsQuestOpenRes = CommonRes;

struct UserQuestRetireRes {
  bool success{}, isRaidBossExist{};

  RECORD(UserQuestRetireRes, success, isRaidBossExist)
};

// --- Before the battle

struct GetStageDataReq {
  // Sent by GetStageData, GetStageReward and CheckQuestEvent alike, so a field added here goes out
  // with all three.
  int questStageMstId{};

  RECORD(GetStageDataReq, questStageMstId)
};

using GetStageRewardReq = GetStageDataReq;
using CheckQuestEventReq = GetStageDataReq;
using CheckQuestEventRes = CommonRes;

// Every record but fixedDeckInfo has a table. The campaigns share theirs with those of
// GetVarekStageListRes.
struct GetStageDataRes {
  StageDataRecord stageData;
  std::optional<StageNextRewardRecord> stageNextReward;
  std::vector<DropRewardListRecord> dropRewardList;
  std::vector<CampaignListRecord> campaignList;
  std::vector<DeckListRecord> deckList;
  std::vector<QuestUnitCardBonusRewardRecord> cardBonusRewardList;
  FixedDeckInfo fixedDeckInfo;

  RECORD(GetStageDataRes, stageData, stageNextReward, dropRewardList, campaignList, deckList, cardBonusRewardList,
         fixedDeckInfo)
};

struct GetStageRewardRes {
  int questStageMstId{}, clearCount{};
  bool completeStatus{};  // every stamp is earned
  std::vector<StampRewardRecord> stampRewardList;
  std::optional<StampNextRewardRecord> stampNextReward;

  RECORD(GetStageRewardRes, questStageMstId, clearCount, completeStatus, stampRewardList, stampNextReward)
};

// These friends are not stored, unlike the joinFriendList of GetUnitInfoRes.
struct GetFriendListRes {
  std::vector<QuestFriendRecord> friendList;

  RECORD(GetFriendListRes, friendList)
};

struct GetUnitInfoRes {
  // A plain number here; the storing step casts it to QuestJoinStatus.
  int joinStatus{};
  std::vector<QuestFriendRecord> joinFriendList;

  RECORD(GetUnitInfoRes, joinStatus, joinFriendList)
};

// The friends go out as four separate numbers, though they come back as a list in GetUnitInfoRes.
// A slot that is not set is sent as 0: with two friends chosen, joinFriend3 and joinFriend4 stay
// 0.
struct SetUnitInfoReq {
  int joinStatus{}, joinFriend1{}, joinFriend2{}, joinFriend3{}, joinFriend4{};

  RECORD(SetUnitInfoReq, joinStatus, joinFriend1, joinFriend2, joinFriend3, joinFriend4)
};

struct SetUnitInfoRes {
  bool isSuccess{};

  RECORD(SetUnitInfoRes, isSuccess)
};

struct GetUnitQuestListReq {
  int joinStatus{};

  RECORD(GetUnitQuestListReq, joinStatus)
};

// Nothing of this is stored, although GetVarekStageList keeps records of the type
// InPossibleUnitQuestStageRecord in a table.
struct GetUnitQuestListRes {
  std::vector<UnitQuestStageListRecord> unitQuestStageList;
  std::vector<InPossibleUnitQuestStageRecord> inPossibleUnitQuestStageList;
  std::vector<JobRoleTypeNumRecord> jobRoleTypeNum;

  RECORD(GetUnitQuestListRes, unitQuestStageList, inPossibleUnitQuestStageList, jobRoleTypeNum)
};

struct CheckQuestUnitReq {
  int battleNum{}, questDataId{};

  RECORD(CheckQuestUnitReq, battleNum, questDataId)
};

using CheckQuestUnitRes = CommonRes;

// --- After it

struct GetResultReq {
  int questDataId{};
  bool isFirstTime{};

  RECORD(GetResultReq, questDataId, isFirstTime)
};

struct GetTutorialResultReq {
  int questStageMstId{}, characterMstId{};

  RECORD(GetTutorialResultReq, questStageMstId, characterMstId)
};

// Names a stage and a deck, where GetResultReq names a questDataId.
struct QuestSkipReq {
  int questStageMstId{}, useItemMstId{}, amount{}, deckDataId{};

  RECORD(QuestSkipReq, questStageMstId, useItemMstId, amount, deckDataId)
};

// What the results of battles and of skips have in common.
struct QuestResultRes {
  QuestResultDataRecord resultData;
  RelationshipConfig relationshipInfo;
  DefaultRewardRecord defaultReward;
  std::vector<EnemyRewardRecord> enemyReward;
  std::vector<StageRoundRewardRecord> stageRoundReward;
  std::vector<StageRewardRecord> stageReward;
  std::vector<StageJoinRewardRecord> stageJoinReward;
  std::vector<QuestMissionRecord> questMissionList;
  std::vector<QuestMissionCompleteRewardRecord> questMissionCompleteReward;
  std::vector<QuestCardBonusRewardRecord> cardBonusReward;
  std::vector<QuestFriendRecord> friendRelationshipDataRecordList;
  // A single record in spite of its name. GetResult and GetTutorialResult pass it on to the effect
  // repository; QuestSkip does not.
  QuestOutBattleEffectRecord effectList;
  QuestRankupResultDataRecord rankupResultData;
  // May be absent, so check it before reading. It is what StoreGains passes on for the player's
  // row.
  std::optional<Data::User::UserDataRecord> userData;

  RECORD(QuestResultRes, resultData, relationshipInfo, defaultReward, enemyReward, stageRoundReward, stageReward,
         stageJoinReward, questMissionList, questMissionCompleteReward, cardBonusReward,
         friendRelationshipDataRecordList, effectList, rankupResultData, userData)
};

// Answers both GetResult and GetTutorialResult. RECORD names only the fields added here, as those
// of the base are in its own.
struct GetResultRes : QuestResultRes {
  std::vector<QuestMissionRewardRecord> questMissionReward;
  std::vector<Data::Item::ItemDataRecord> skipItemList;  // all that the player has
  FixedDeckInfoRes fixedDeckInfo;

  RECORD(GetResultRes, questMissionReward, skipItemList, fixedDeckInfo)
};

struct QuestSkipRes : QuestResultRes {
  // Plays the part that skipItemList has in GetResultRes. The names differ and neither is in the
  // base, so each call passes its list to StoreGains separately.
  std::vector<Data::Item::ItemDataRecord> itemDataList;  // all that the player has

  RECORD(QuestSkipRes, itemDataList)
};

}  // namespace Varek::Net::Http::QuestOutBattle

namespace Varek {
using namespace Net::Http::QuestOutBattle;
}  // namespace Varek
