/*
 * Finds the past battles a player may look at and keeps a player's favourites among them.
 * OwnOutcome is the gate that KeepBattle passes before it stores anything. Each favourite is held
 * twice, in the player's own list with names and result, and in a list of the whole world that
 * tells IsKept whether anybody still wants the recording; KeepBattle and DropBattle change both
 * together.
 */
#include "standin/guild/GuildBattleResults.h"

#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;

// Recordings that players keep, once for each of them.
struct KeptBattle {
  GuildBattleId id;
  int userId{};

  RECORD(KeptBattle, id, userId)
};

static constexpr int timesPerDay = 100;  // at most

// Numbers from 100 on lose their last two digits, so 203 becomes 2, while 7 stays 7.
GuildBattleId KeptBattleId(int gvgDataId, int battleNum) {
  return {gvgDataId, battleNum < timesPerDay ? battleNum : battleNum / timesPerDay};
}

namespace {

// The list holds the clients' form of the number, so it is converted before it is compared. The
// pointer is good only until the list changes.
GvgFavoriteReplayDataRecord* FindFavourite(Player& player, GuildBattleId id) {
  for (auto& each : FavouriteBattlesOf(player))
    if (KeptBattleId(each.gvgDataId, each.battleNum) == id) return &each;
  return nullptr;
}

bool IsTooLong(const std::string& label) {
  constexpr size_t longest = 18 * 4;  // bytes of as many letters as the field takes
  return label.size() > longest;
}

GvgFavoriteReplayDataRecord FavouriteOf(Player& player, const GuildBattleOutcome& outcome) {
  // The order matters, as the values are stored: 0 lost, 1 won, 2 draw.
  enum Result { lost, won, draw };
  const GuildBattleSide& own = OwnSide(player, outcome);
  const GuildBattleSide& foe = outcome.OpponentOf(own.guildDataId);
  const auto result = own.guildPoint == foe.guildPoint ? draw : own.guildPoint > foe.guildPoint ? won : lost;
  return {.gvgDataId = outcome.id.gvgDataId,
          .battleNum = timesPerDay * outcome.id.battleNum + FindMatch(player.world, outcome.id.gvgDataId)->slot + 1,
          .firestoreId = 1,
          .result = result,
          .gvgGuildDataId = own.guildDataId,
          .gvgGuildName = own.guildName,
          .gvgGuildCountryCode = own.countryCode,
          .gvgEnemyGuildDataId = foe.guildDataId,
          .gvgEnemyGuildName = foe.guildName,
          .gvgEnemyGuildCountryCode = foe.countryCode,
          .createdTime = outcome.startTime};  // clients name its day beside the battle's hour
}

}  // namespace

GuildBattleOutcome OwnOutcome(Player& player, GuildBattleId id) {
  const StoredGuild* guild = GuildOf(player);
  const auto match = FindMatch(player.world, id.gvgDataId);
  // Being in one of the guilds now is enough, and so is a memory of the battle for who has since
  // left.
  const bool isOwn = (guild && match && match->Has(guild->Id())) || MemoryOf(player, id);
  if (!match || !isOwn || id != GuildBattleId{id.gvgDataId})
    throw ApiError(noSuchGuildBattle, "Your guild was in no such battle.");
  return OutcomeOf(player.world, id);
}

// The present guild goes first, then the side on which the player fought; who is on neither sees
// side A. The result refers into the outcome, which must outlive it.
const GuildBattleSide& OwnSide(Player& player, const GuildBattleOutcome& outcome) {
  const StoredGuild* guild = GuildOf(player);
  for (const auto* side : {&outcome.sideA, &outcome.sideB})
    if (guild && side->guildDataId == guild->Id()) return *side;
  return outcome.sideB.Find(player.account.userId) ? outcome.sideB : outcome.sideA;
}

bool IsCounted(World& world, Engine::DateTime battleEndTime) {
  constexpr int minutes = 5;
  // A battle that ended at 20:00 counts from 20:05 on, that minute included.
  return battleEndTime.AddMinutes(minutes) <= world.Now();
}

std::vector<GvgFavoriteReplayDataRecord>& FavouriteBattlesOf(Player& player) {
  return player.All<GvgFavoriteReplayDataRecord>();
}

bool KeepBattle(Player& player, GuildBattleId id, const std::string& label) {
  const GuildBattleOutcome outcome = OwnOutcome(player, id);
  // A known battle is only renamed, before the limit is looked at, so a full list doesn't prevent
  // it.
  if (FindFavourite(player, id)) return RenameBattle(player, id, label);
  auto& favourites = FavouriteBattlesOf(player);
  const GuildBattleMemory* memory = MemoryOf(player, id);
  if (!memory || !memory->isRecorded || favourites.size() >= mostFavouriteBattles || IsTooLong(label)) return false;
  // Inserting at the front keeps the latest first, and moves the others, so earlier pointers into
  // the list no longer hold.
  favourites.insert(favourites.begin(), FavouriteOf(player, outcome))->label = label;
  player.world.shared.All<KeptBattle>().push_back({id, player.account.userId});
  return true;
}

bool RenameBattle(Player& player, GuildBattleId id, const std::string& label) {
  auto* known = FindFavourite(player, id);
  if (!known || IsTooLong(label)) return false;
  known->label = label;
  return true;
}

bool DropBattle(Player& player, GuildBattleId id) {
  // Only this player's entry goes, so the battle stays kept while somebody else has it.
  std::erase_if(player.world.shared.All<KeptBattle>(),
                [&](const KeptBattle& each) { return each.id == id && each.userId == player.account.userId; });
  return std::erase_if(FavouriteBattlesOf(player),
                       [&](const auto& each) { return KeptBattleId(each.gvgDataId, each.battleNum) == id; }) > 0;
}

bool IsKept(World& world, GuildBattleId id) {
  return std::ranges::count(world.shared.All<KeptBattle>(), id, &KeptBattle::id) > 0;
}

}  // namespace Standin
