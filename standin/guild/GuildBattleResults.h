#pragma once
#include "game/data/gvg_out_battle/GvgResultRecords.h"
#include "game/data/museum/GvgFavoriteReplayDataRecord.h"
#include "standin/guild/GuildBattles.h"

// Past battles of the season as the members of a guild look at them.
//
//   const GuildBattleOutcome outcome = OwnOutcome(player, {request.gvgDataId, request.battleNum});
//   const GuildBattleSide& own = OwnSide(player, outcome);
namespace Standin {

// Throws ApiError for a battle that there isn't, that isn't over, or in which neither the player nor their guild was.
// Who was marked for removal has left the guild as the battle ended.
GuildBattleOutcome OwnOutcome(Player& player, GuildBattleId id);
const GuildBattleSide& OwnSide(Player& player, const GuildBattleOutcome& outcome);
// As clients can read it.
inline int Whole(int64_t value) { return static_cast<int>(std::min<int64_t>(value, std::numeric_limits<int>::max())); }
// For some minutes after a battle the merits are still being counted, and answers leave them out.
bool IsCounted(World& world, Engine::DateTime battleEndTime);

// --- What a player has had of a battle. It is given when the battle ends, and remembered for a month.

struct GuildBattleMemory {
  GuildBattleId id;
  Engine::DateTime startTime;
  int partySequence{};
  bool isRecorded{};  // the guild wishes so
  bool hasTakenPart{};
  std::vector<int> gvgRewardMstIds;

  RECORD(GuildBattleMemory, id, startTime, partySequence, isRecorded, hasTakenPart, gvgRewardMstIds)
};
// None for who wasn't a member as it ended.
const GuildBattleMemory* MemoryOf(Player& player, GuildBattleId id);
// For each SP that a member has found, a piece of gold.
std::optional<Varek::Data::GvgOutBattle::UseSpReward> SpRewardOf(const GuildBattleMember& member);
// What the member's jobs have learned together by those that were used.
constexpr int spPerJobExp = 4;
int JobExpOf(const GuildBattleMember& member);

// --- Battles that players keep to watch them again, the latest first. Their recordings outlast the month.

constexpr size_t mostFavouriteBattles = 20;
// Clients know a kept battle by a number that ends with its place in the day's timetable: 104 is battle 1 at the fourth
// time. Other numbers stay as they are.
GuildBattleId KeptBattleId(int gvgDataId, int battleNum);
std::vector<Varek::GvgFavoriteReplayDataRecord>& FavouriteBattlesOf(Player& player);
// False when there is no recording for the player, or no room, or the name is too long. One that is there already gets
// the new name.
bool KeepBattle(Player& player, GuildBattleId id, const std::string& label);
bool RenameBattle(Player& player, GuildBattleId id, const std::string& label);
bool DropBattle(Player& player, GuildBattleId id);
bool IsKept(World& world, GuildBattleId id);  // by anybody

}  // namespace Standin
