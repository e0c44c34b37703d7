/*
 * Describes what the raids' calls send and bring: the event, the places for bosses, the histories,
 * the rewards and the ranking. States travel as plain ints and are compared with the enumerations
 * by a cast. A summon is requested by positions in the lists of GetSummonTopRes, and a finished
 * battle is a GveBattleHistory, which both the history and the ranking use. The few methods only
 * write text or test a value.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/guild/GuildItemInfo.h"
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"

// A guild's raids: bosses that its members summon with what they have gathered, and fight together. All times are
// Japan's.
namespace Varek::Net::Http::GveOutBattle {

using Data::Guild::GuildItemInfo;

// Counts from 1, so an eventStatus left at 0 matches none of these.
enum class GveEventStatus { beforeEvent = 1, InEvent, afterEvent };
enum class SummonButtonStatus { normal, bossExist, locked };
// The answers carry these as bare numbers, so the order must stay: started has to remain 2 for
// elapsedTime to recognise a running battle.
enum class SummonStatus { none, opened, started, canNotSummon, retirement };
enum class GveRankingTypeEnum { Top, Self };  // whose page a ranking opens with

// --- The event

struct OpenPeriod {
  DateTime startTime, endTime;

  std::string Text() const;  // "4/12 19:00～4/18 23:00"

  RECORD(OpenPeriod, startTime, endTime)
};

struct ScoreInfo {
  int totalScore{}, highScore{}, guildRanking{};

  RECORD(ScoreInfo, totalScore, highScore, guildRanking)
};

struct GuildInfo {
  int guildDataId{};  // below 1: the player has none
  PlayersText guildName;
  ScoreInfo scoreInfo;
  GuildItemInfo itemInfo;

  RECORD(GuildInfo, guildDataId, guildName, scoreInfo, itemInfo)
};

struct GetEventTopRes {
  int eventId{};
  // A number that the enumeration doesn't name is kept as it came, so a switch over it needs a
  // default.
  int eventStatus{};  // a GveEventStatus
  GveOutBattle::OpenPeriod openPeriod;
  GuildInfo guildInfo;
  int summonButtonStatus{};  // a SummonButtonStatus
  std::string summonButtonLockMessage, assetBundleName, resourceName;
  int collectAreaMstId{};

  RECORD(GetEventTopRes, eventId, eventStatus, openPeriod, guildInfo, summonButtonStatus, summonButtonLockMessage,
         assetBundleName, resourceName, collectAreaMstId)
};

// --- Summoning

struct JoinUser {
  // A list of these can hold empty places, so count the entries with an id above 0 rather than
  // take the list's size.
  int userId{};  // 0 or less: an empty place
  PlayersText userName;
  int level{}, characterMstId{}, totalPower{};
  std::string loginTime;

  RECORD(JoinUser, userId, userName, level, characterMstId, totalPower, loginTime)
};

// Has no stageNo of its own; its position in questStageList supplies it.
struct SummonStageInfo {
  int questAreaMstId{}, questStageMstId{}, clearScore{}, useItemMstId{}, requiredItemNum{};
  std::string difficultyLevel;

  RECORD(SummonStageInfo, questAreaMstId, questStageMstId, clearScore, useItemMstId, requiredItemNum, difficultyLevel)
};

// One of the guild's places for bosses.
struct StageInfo {
  int orderNo{};
  int stageStatus{};  // a SummonStatus
  int questAreaMstId{};
  int questStageMstId{};  // 0 or less: nobody is summoned
  PlayersText openUserName;
  int maxUserNum{}, currentUserNum{};
  std::vector<JoinUser> userList;
  // Read by elapsedTime only while stageStatus is started.
  DateTime battleStartTime;
  int clearScore{};
  std::string difficultyLevel;
  std::vector<int> bonusCharacterMstIds, ownedBonusCharacterMstIds;
  int characterBonusPoint{}, activeMemberNum{};

  // Minutes and seconds since the battle began.
  std::string elapsedTime() const;

  RECORD(StageInfo, orderNo, stageStatus, questAreaMstId, questStageMstId, openUserName, maxUserNum, currentUserNum,
         userList, battleStartTime, clearScore, difficultyLevel, bonusCharacterMstIds, ownedBonusCharacterMstIds,
         characterBonusPoint, activeMemberNum)
};

// Keep both lists in the order in which they came, or remember the first positions: after sorting,
// an index would name another boss or place in the request.
struct GetSummonTopRes {
  std::vector<SummonStageInfo> questStageList;  // the n-th, from 1, is a request's stageNo
  GuildItemInfo guildItemInfo;
  std::vector<StageInfo> stageInfoList;  // the n-th, from 1, is a request's openNo
  ScoreInfo scoreInfo;
  std::string boostInfo;

  RECORD(GetSummonTopRes, questStageList, guildItemInfo, stageInfoList, scoreInfo, boostInfo)
};

struct ExecuteSummonReq {
  // Both count from 1. To summon the boss at index 2 of questStageList into the place at index 0
  // of stageInfoList, send openNo 1 and stageNo 3.
  int openNo{}, stageNo{};
  RECORD(ExecuteSummonReq, openNo, stageNo)
};
struct ExecuteSummonRes {
  // An answer alone doesn't mean that a boss was summoned; success has to be tested as well.
  bool success{};
  std::string message;
  RECORD(ExecuteSummonRes, success, message)
};

struct GveBattleInitializeStageReq {
  // Names the place and the deck, but not the boss, which the place already has.
  int orderNo{}, deckDataId{};
  RECORD(GveBattleInitializeStageReq, orderNo, deckDataId)
};

// --- What has happened. Pages count from 0.

struct GveSummonHistory {
  PlayersText userName;
  std::string stageName;
  DateTime createdTime;
  int useItemMstId{}, useItemNum{};

  RECORD(GveSummonHistory, userName, stageName, createdTime, useItemMstId, useItemNum)
};

struct GetSummonHistoryReq {
  // The default 0 is the first page.
  int pageNo{};
  RECORD(GetSummonHistoryReq, pageNo)
};
struct GetSummonHistoryRes {
  std::vector<GveSummonHistory> history;
  int pageNo{}, maxPageNo{};
  RECORD(GetSummonHistoryRes, history, pageNo, maxPageNo)
};

// A line of how a score was made up.
struct GveScoreResult {
  // gveScoreResultList fills these by position. All four are strings, so a changed order would
  // compile and show texts in the wrong columns.
  std::string bounsName, score, resultTitle, result;
};

struct GveBattleHistory {
  int guildDataId{}, questStageMstId{}, point{};
  int result{};  // 1: won
  // At 0 or less, clearTime gives the dash even for a win.
  int spendSeconds{};
  DateTime createdTime;
  int clearPoint{};
  std::string difficultyLevel;
  // Points stand beside what earned them: activeMemberNumPoint with activeMemberNum,
  // resistLethalArtPoint with isResistLethalArt, and clearTimePoint with spendSeconds above.
  int clearTimePoint{}, activeMemberNumPoint{}, activeMemberNum{}, resistLethalArtPoint{};
  bool isResistLethalArt{};
  int killEnemyPoint{}, killEnemyNum{}, surviveMemberNumPoint{}, surviveMemberNum{};
  int characterBonusNumPoint{}, characterBonusNum{};
  std::vector<JoinUser> memberList;

  // Every number but 1 counts as not won, including the default 0, and hides the clear time and
  // five of the bonuses.
  bool isWin() const { return result == 1; }
  std::string clearTime() const;  // minutes and seconds
  // Gives the dash below 1, so a battle without points doesn't read 0.
  std::string pointStr() const;
  std::vector<GveScoreResult> gveScoreResultList() const;

  RECORD(GveBattleHistory, guildDataId, questStageMstId, point, result, spendSeconds, createdTime, clearPoint,
         difficultyLevel, clearTimePoint, activeMemberNumPoint, activeMemberNum, resistLethalArtPoint,
         isResistLethalArt, killEnemyPoint, killEnemyNum, surviveMemberNumPoint, surviveMemberNum,
         characterBonusNumPoint, characterBonusNum, memberList)
};

using GetBattleHistoryReq = GetSummonHistoryReq;
// Is asked for with the summon history's request under another name, so a change to that request
// reaches both calls.
struct GetBattleHistoryRes {
  std::vector<GveBattleHistory> history;
  int pageNo{}, maxPageNo{};
  RECORD(GetBattleHistoryRes, history, pageNo, maxPageNo)
};

struct GetResultReq {
  int questDataId{};
  RECORD(GetResultReq, questDataId)
};
// As after any quest, with the score.
struct GetResultRes : QuestOutBattle::QuestResultRes {
  std::vector<Data::QuestOutBattle::QuestMissionRewardRecord> questMissionReward;
  Data::QuestOutBattle::GveResultHistoryRecord gveResultHistory;

  // Lists just the two fields added here; userData, which StoreResult reads, comes from the base.
  RECORD(GetResultRes, questMissionReward, gveResultHistory)
};

// --- Rewards

struct Reward {
  int objectType{}, objectId{}, num{};
  RECORD(Reward, objectType, objectId, num)
};
struct TotalPointReward {
  int clearPoint{};
  GveOutBattle::Reward reward;
  bool isClear{};
  RECORD(TotalPointReward, clearPoint, reward, isClear)
};
struct RankingReward {
  // This is text, unlike the number in RankingList, so it can't be compared with a guild's rank
  // directly.
  std::string ranking;
  std::vector<Reward> rewardList;
  RECORD(RankingReward, ranking, rewardList)
};
struct GveRewardTopRes {
  std::vector<RankingReward> rankingReward;
  std::vector<TotalPointReward> totalPointReward;
  bool canGetReward{};
  std::string message, messageRed;
  RECORD(GveRewardTopRes, rankingReward, totalPointReward, canGetReward, message, messageRed)
};

// --- The ranking. Pages count from 1.

struct RankingList {
  int guildDataId{}, ranking{}, totalPoint{}, highestPoint{};
  PlayersText guildName;
  int currentCharacterMstId{};  // the master's
  int guildRank{}, guildLevel{}, joinMember{};
  DateTime highestPointTime;
  int userId{};  // the master's
  PlayersText guildMasterName;
  // A full battle record, so its clear time and score lines can be written here as in the history.
  GveBattleHistory battleResult;  // the best battle

  RECORD(RankingList, guildDataId, ranking, totalPoint, highestPoint, guildName, currentCharacterMstId, guildRank,
         guildLevel, joinMember, highestPointTime, userId, guildMasterName, battleResult)
};
struct RankingTopReq {
  // Has to be set: the default 0 lies before the first page, unlike in the histories.
  int pageNo{};
  // The default 0 is Top.
  int type{};  // a GveRankingTypeEnum
  RECORD(RankingTopReq, pageNo, type)
};
struct RankingTopRes {
  std::vector<RankingList> rankingList;
  int pageNo{}, maxPageNo{};
  RECORD(RankingTopRes, rankingList, pageNo, maxPageNo)
};

}  // namespace Varek::Net::Http::GveOutBattle
