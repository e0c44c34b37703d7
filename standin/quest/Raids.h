#pragma once
#include "game/net/gve_out_battle/GveRecords.h"
#include "standin/guild/Guilds.h"
#include "standin/quest/QuestBattles.h"

// The raids, which run for seven days of each season (GuildSeason.h). Members gather materials for their guild in the
// collection area, summon bosses with them, and fight these together; the guild collects the scores.
//
//   GuildRaid& raid = RequireRaid(player);                       // throws without a guild or outside the event
//   Summon(player, request);                                     // into one of the guild's places
//   EnterRaidBattle(player, request);                            // opens the battle, or lets the player into it
//
// Sample members gather and summon by themselves. RaidOf brings all that to the present, and books what has ended.
namespace Standin {

namespace QuestBattle {
struct Fighter;
}

using Varek::Net::Http::GveOutBattle::GveBattleHistory;
using Varek::Net::Http::GveOutBattle::GveEventStatus;
using Varek::Net::Http::GveOutBattle::GveSummonHistory;

constexpr int firstRaidDay = 4, lastRaidDay = 10;  // of the season; the entrance stays open a day longer
constexpr int raidRefused = 12'071;
constexpr int raidPlaces = 3, raidPartySize = 5;
constexpr int hoursBetweenSummons = 6;  // by sample members, who also fight that boss within this time

// --- The server's own tables

struct RaidBossMstRecord {
  int raidBossMstId{}, questStageMstId{}, clearScore{}, requiredItemNum{};
  std::string difficultyLevel;
  std::vector<int> bonusCharacterMstIds;  // jobs that bring more score
  int characterBonusPoint{};
  RECORD(RaidBossMstRecord, raidBossMstId, questStageMstId, clearScore, requiredItemNum, difficultyLevel,
         bonusCharacterMstIds, characterBonusPoint)
};
// What a stage of the collection area brings each time.
struct RaidMaterialMstRecord {
  int raidMaterialMstId{}, questStageMstId{}, num{};
  RECORD(RaidMaterialMstRecord, raidMaterialMstId, questStageMstId, num)
};
struct RaidSettingMstRecord {
  int collectAreaMstId{}, useItemMstId{};
  std::string boostInfo;
  RECORD(RaidSettingMstRecord, collectAreaMstId, useItemMstId, boostInfo)
};

// What each member of a guild gets when its total reaches a mark.
struct RaidTotalRewardMstRecord {
  int raidTotalRewardMstId{}, clearPoint{}, objectType{}, objectId{}, num{};
  RECORD(RaidTotalRewardMstRecord, raidTotalRewardMstId, clearPoint, objectType, objectId, num)
};
// What they get for its place after the event. Rows with the same last place belong together.
struct RaidRankingRewardMstRecord {
  int raidRankingRewardMstId{}, lastPlace{};
  std::string ranking;
  int objectType{}, objectId{}, num{};
  RECORD(RaidRankingRewardMstRecord, raidRankingRewardMstId, lastPlace, ranking, objectType, objectId, num)
};

// --- The event

struct RaidEvent {
  int eventId{};  // the season's number; that of the next one once this is over
  Engine::DateTime startTime, endTime;
  GveEventStatus status{};
  bool isEntranceOpen{};
};
RaidEvent RaidEventOf(World& world);

// --- What a guild has in one event

struct RaidPlace {
  int questStageMstId{};  // 0: nobody is summoned
  int openUserId{};
  std::string openUserName;
  Engine::DateTime openTime;
  int questDataId{};  // 0 until the battle has been opened
  RECORD(RaidPlace, questStageMstId, openUserId, openUserName, openTime, questDataId)
};

struct RaidBattle {
  int questDataId{};  // 0 for one that sample members have fought alone
  GveBattleHistory history;
  RECORD(RaidBattle, questDataId, history)
};

struct GuildRaid {
  int eventId{}, guildDataId{};
  int materials{};
  int totalScore{};
  std::vector<RaidPlace> places;          // a request's openNo counts them from 1
  std::vector<GveSummonHistory> summons;  // the latest first, like the battles
  std::vector<RaidBattle> battles;
  GveBattleHistory bestBattle;
  Engine::DateTime lastDeed;  // of sample members
  Engine::DateTime endTime;   // of the event
  bool isRewarded{};          // for its place in the ranking
  RECORD(GuildRaid, eventId, guildDataId, materials, totalScore, places, summons, battles, bestBattle, lastDeed,
         endTime, isRewarded)
};
// As it is now. Founds it for a guild that has none in this event; that makes references to others invalid.
GuildRaid& RaidOf(World& world, int guildDataId);
GuildRaid& RaidOf(World& world, int guildDataId, const RaidEvent& event);
GuildRaid& RequireRaid(Player& player);
inline bool HasSummoned(const GuildRaid& raid) { return std::ranges::any_of(raid.places, &RaidPlace::questStageMstId); }
bool IsRaidBossThere(Player& player);  // for the player's guild, now
// The collection area, with its hard one, and that of the bosses: they are open while the event runs.
bool IsRaidArea(World& world, int questAreaMstId);
// Counts what a stage of the collection area has brought; 0 for other stages, and for who may not gather now.
int GatherMaterials(Player& player, int questStageMstId);

// --- Bosses. What is refused throws ApiError and changes nothing.

bool DoBossesSleep(World& world);      // for two hours of each of the players' nights
bool IsSummoningClosed(World& world);  // then, and in the last minutes
Varek::Net::Http::GveOutBattle::ExecuteSummonRes Summon(
    Player& player, const Varek::Net::Http::GveOutBattle::ExecuteSummonReq& request);
// The orderNo of the boss who is in a place, or 0. The next one there gets another.
int SummonNumberOf(const GuildRaid& raid, const RaidPlace& place);
// Gives a QuestInitializeStageType. Members of the guild fight in the places that no player has taken.
int EnterRaidBattle(Player& player, const Varek::Net::Http::GveOutBattle::GveBattleInitializeStageReq& request);
// The members who have been there within a day; more of them bring more score.
int ActiveMembersOf(World& world, const StoredGuild& guild);
Varek::Net::Http::GveOutBattle::JoinUser RaidMemberOf(World& world, const QuestBattle::Fighter& fighter);

// --- Scores (RaidScores.cpp)

// The battle in this place has ended, for all who were in it: adds it to the guild's battles and score, and gives what
// the total has earned. Afterwards the place is free.
void BookRaidBattle(World& world, GuildRaid& raid, const RaidPlace& place);
// The guilds that have a score in the present event, by their best battles. It brings all of them to the present.
std::vector<const GuildRaid*> RaidRankingOf(World& world);
Varek::Net::Http::GveOutBattle::ScoreInfo RaidScoreOf(World& world, int guildDataId);

}  // namespace Standin
