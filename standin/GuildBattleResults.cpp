/*
 * Gives players the outcomes of their guild's battles and manages the recordings they keep. A kept
 * battle stands in two places: as a favourite among the player's records, and as a KeptBattle
 * among the shared ones, where IsKept finds it whoever keeps it. KeepBattle and DropBattle change
 * both, which have to stay in step.
 */
#include "standin/GuildBattleResults.h"

#include "standin/ApiError.h"

namespace Standin {

using namespace Varek;

// Recordings that players keep, once for each of them.
struct KeptBattle {
  GuildBattleId id;
  int userId{};

  RECORD(KeptBattle, id, userId)
};

namespace {

GvgFavoriteReplayDataRecord* FindFavourite(Player& player, GuildBattleId id) {
  for (auto& each : FavouriteBattlesOf(player))
    if (GuildBattleId{each.gvgDataId, each.battleNum} == id) return &each;
  return nullptr;
}

// Needs a player with a guild, which OwnOutcome has made sure of for KeepBattle. Names and
// countries are copied into the favourite, seen from the player's side.
GvgFavoriteReplayDataRecord FavouriteOf(Player& player, const GuildBattleOutcome& outcome) {
  enum Result { lost, won, draw };
  const GuildBattleSide& own = outcome.SideOf(GuildOf(player)->Id());
  const GuildBattleSide& foe = outcome.OpponentOf(own.guildDataId);
  // The order of the enum is what is stored: 300 points against 200 give 1, 200 against 300 give
  // 0, and equal points 2.
  const auto result = own.guildPoint == foe.guildPoint ? draw : own.guildPoint > foe.guildPoint ? won : lost;
  return {.gvgDataId = outcome.id.gvgDataId,
          .battleNum = outcome.id.battleNum,
          .firestoreId = 1,
          .result = result,
          .gvgGuildDataId = own.guildDataId,
          .gvgGuildName = own.guildName,
          .gvgGuildCountryCode = own.countryCode,
          .gvgEnemyGuildDataId = foe.guildDataId,
          .gvgEnemyGuildName = foe.guildName,
          .gvgEnemyGuildCountryCode = foe.countryCode,
          .createdTime = player.world.Now()};
}

}  // namespace

GuildBattleOutcome OwnOutcome(Player& player, GuildBattleId id) {
  const StoredGuild* guild = GuildOf(player);
  const auto match = FindMatch(player.world, id.gvgDataId);
  // The guild is tested before its id is used. The last test lets just one battle number pass, the
  // one an id has when it is made from gvgDataId alone.
  if (!guild || !match || !match->Has(guild->Id()) || id != GuildBattleId{id.gvgDataId})
    throw ApiError(noSuchGuildBattle, "Your guild was in no such battle.");
  return OutcomeOf(player.world, id);
}

bool IsCounted(World& world, Engine::DateTime battleEndTime) {
  // A battle that ends at 12:00 counts from 12:05 on, that minute included.
  constexpr int minutes = 5;
  return battleEndTime.AddMinutes(minutes) <= world.Now();
}

std::vector<GvgFavoriteReplayDataRecord>& FavouriteBattlesOf(Player& player) {
  return player.All<GvgFavoriteReplayDataRecord>();
}

bool KeepBattle(Player& player, GuildBattleId id, const std::string& label) {
  const GuildBattleOutcome outcome = OwnOutcome(player, id);
  // Comes before the limit, so that a favourite can get a new label even when the list is full.
  if (auto* known = FindFavourite(player, id)) {
    known->label = label;
    return true;
  }
  auto& favourites = FavouriteBattlesOf(player);
  const GuildBattleMemory* memory = MemoryOf(player, id);
  // Nothing has been changed up to here, so a refusal leaves both lists as they were.
  if (!memory || !memory->isRecorded || favourites.size() >= mostFavouriteBattles) return false;
  favourites.insert(favourites.begin(), FavouriteOf(player, outcome))->label = label;
  player.world.shared.All<KeptBattle>().push_back({id, player.account.userId});
  return true;
}

// Doesn't ask OwnOutcome, so a battle can be dropped even after the player has left the guild. The
// result tells whether it was a favourite.
bool DropBattle(Player& player, GuildBattleId id) {
  std::erase_if(player.world.shared.All<KeptBattle>(),
                [&](const KeptBattle& each) { return each.id == id && each.userId == player.account.userId; });
  return std::erase_if(FavouriteBattlesOf(player),
                       [&](const auto& each) { return GuildBattleId{each.gvgDataId, each.battleNum} == id; }) > 0;
}

// Each player has an entry of their own, so the battle stays kept until the last of them drops it.
bool IsKept(World& world, GuildBattleId id) {
  return std::ranges::count(world.shared.All<KeptBattle>(), id, &KeptBattle::id) > 0;
}

}  // namespace Standin
