#pragma once
#include "game/data/mst/NovelMstRecords.h"
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"
#include "standin/World.h"
#include "standin/player/PlayerRecords.h"

// How far a player has come in the quests. Only clears and missions are kept; all else follows from them.
//
//   StartStage(player, stageId);                   // throws when it is refused
//   …
//   BookClear(player, stageId, missionsMet, result);
//
// Within an area each stage needs the one before it, but for those with conditions of their own (QuestStageTermsMst).
// An area needs the one before it in any of its columns. An arc ends with the last area of its first column, and that
// opens its hard map and the next arc. Events follow their schedule, or are opened with a key (QuestAreaLockMst).
namespace Standin {

using Varek::Data::Mst::QuestStageMstRecord;
using Varek::Data::Mst::VarekQuestAreaGroupMstRecord;
using Varek::Data::Mst::VarekQuestAreaMstRecord;
using Varek::Data::Mst::VarekQuestMapMstRecord;

constexpr int questIsLocked = 12'001, eventIsOver = 12'002, notEnoughStamina = 12'003, cannotSkip = 12'004;

// --- Masters. An id without a row throws ApiError.

const QuestStageMstRecord& StageOf(World& world, int questStageMstId);
const VarekQuestAreaMstRecord& AreaOf(World& world, int questAreaMstId);
const VarekQuestMapMstRecord& MapOf(World& world, int questMapMstId);
const VarekQuestMapMstRecord& MapOfStage(World& world, int questStageMstId);
bool IsEvent(const VarekQuestMapMstRecord& map);
std::vector<QuestStageMstRecord> StagesOf(World& world, int questAreaMstId);
std::vector<Varek::Data::Mst::QuestStageRewardMstRecord> StampsOf(World& world,
                                                                  int questStageMstId);  // by their counts

// --- Progress

struct StageProgress {
  int questStageMstId{};
  int clearCount{};
  std::vector<int> clearedMissionMstIds;
  bool wasOnlyGuest{};  // the first reward waits for a battle of the player's own

  bool HasGotFirstReward() const { return clearCount > 0 && !wasOnlyGuest; }

  RECORD(StageProgress, questStageMstId, clearCount, clearedMissionMstIds, wasOnlyGuest)
};

StageProgress ProgressOf(Player& player, int questStageMstId);
std::vector<Varek::QuestMissionRecord> MissionsOf(Player& player, int questStageMstId);
bool IsStageCleared(Player& player, int questStageMstId);
bool IsStageComplete(Player& player, int questStageMstId);  // with all its missions
Varek::QuestStageStatueType StatusOf(Player& player, int questStageMstId);
bool IsAreaCleared(Player& player, int questAreaMstId);
bool IsMapCleared(Player& player, int questMapMstId);
// What an arc ends with, or none.
const Varek::Data::Mst::MovieResourceMstRecord* LastMovieOf(World& world, int questMapMstId);
// The next stage of the same area while that isn't cleared, else 0.
int NextStageOf(Player& player, int questStageMstId);
// For tests: as if the player had won these, without the rewards.
void SetCleared(Player& player, const std::vector<int>& questStageMstIds, bool withMissions = false);

// --- What is open

bool IsMapOpen(Player& player, const VarekQuestMapMstRecord& map);
bool IsPlaceOpen(Player& player, const VarekQuestAreaGroupMstRecord& place);
bool IsAreaOpen(Player& player, int questAreaMstId);  // for an event: whether it still runs
// The conditions of the tournament arc's noise, met or not.
std::vector<Varek::ImpossibleQuestAreaListRecord> NoiseOf(Player& player, int questAreaMstId);
// The conditions that the player has not met; none when there are none.
std::optional<Varek::InPossibleUnitQuestStageRecord> LockOf(Player& player, int questStageMstId);
bool IsStageLocked(Player& player, int questStageMstId);  // by its area or by a condition
// These throw the ApiError that says why not.
void RequireOpenArea(Player& player, int questAreaMstId);
void RequirePlayable(Player& player, int questStageMstId);

// --- Events

// The schedule by which an area is open now, or none.
const Varek::Data::Mst::QuestScheduleMstRecord* RunningSchedule(World& world, int questAreaMstId);
Engine::DateTime EndOf(const Varek::Data::Mst::QuestScheduleMstRecord& schedule, Engine::DateTime now);
std::vector<Varek::Data::Mst::QuestCampaignMstRecord> RunningCampaigns(World& world, int questAreaMstId);
// The weapons that bring more of an item there, by now.
std::vector<Varek::Data::Mst::QuestCardBonusRewardDropRateMstRecord> CardBonusesOf(World& world, int questAreaMstId);
std::vector<Varek::CampaignListRecord> CampaignListOf(World& world, int questAreaMstId);

struct QuestAreaLockMstRecord {
  int questAreaLockMstId{}, questAreaMstId{};
  int openType{}, openSeconds{}, limitPlayCount{};
  std::vector<int> useItemMstIdList;
  int announceMstId{};
  std::string assetBundleName, resourceName;
  std::string question;  // before the key is used up

  RECORD(QuestAreaLockMstRecord, questAreaLockMstId, questAreaMstId, openType, openSeconds, limitPlayCount,
         useItemMstIdList, announceMstId, assetBundleName, resourceName, question)
};

// An event whose last day has passed. Its stages can still be looked at.
bool HasEnded(World& world, int questAreaMstId);
const QuestAreaLockMstRecord* KeyLockOf(World& world, int questAreaMstId);  // none for an area that needs no key
Varek::LockQuestInfoRecord KeyStateOf(Player& player, const QuestAreaLockMstRecord& lock);
void OpenWithKey(Player& player, const QuestAreaLockMstRecord& lock);  // the key is the caller's to take

// --- Playing. What is refused throws ApiError, and changes nothing.

int StaminaCostOf(World& world, int questStageMstId);  // with the campaign that runs
// For who creates or joins a battle: takes the stamina, and a play of an area that counts them.
void StartStage(Player& player, int questStageMstId);
// The same for each of the tickets, and takes these; no more than a key still lasts for. Gives their number.
int StartSkip(Player& player, const Varek::QuestSkipReq& skip);

// What the player has no room for goes to the presents. Gives it back, marked when it is new to them.
template <class Reward>
Reward GiveReward(Player& player, Reward reward) {
  const Given given = GiveObject(player, reward.objectType, reward.objectId, reward.num);
  if (given.keptBack) PutPresent(player, reward.objectType, reward.objectId, given.keptBack, "From a quest");
  reward.isNew = given.isNew;
  return reward;
}

// Counts one clear, of a battle or of a ticket, and gives the first reward, the stamps and the rewards of those of
// these missions that are new; what the player has no room for goes to the presents. It adds all that to the result,
// with the stage, its missions, the next stage, and the effects of first clears, completions and newly opened areas and
// arcs. Experience, gold, drops and the release of features are the caller's. Where no result tells of the rewards,
// they are presents with a comment.
void BookClear(Player& player, int questStageMstId, const std::vector<int>& missionsMet, Varek::GetResultRes& result,
               bool isGuest = false, const std::string& comment = "");

}  // namespace Standin
