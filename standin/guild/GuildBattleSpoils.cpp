// What a battle between guilds brings to them and their members.
#include "game/model/gvg_reward/GvgRewardModel.h"
#include "standin/Sentences.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildRewards.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

using namespace Varek;
using Data::Mst::GvgRewardMstRecord;
using Engine::DateTime;

namespace {

// Hands out what a finished battle between guilds is worth. giveSpoils takes both sides in turn:
// players among the members go through GiveToPlayer, then the guild through GiveToGuild, and both
// let Merits::Earn judge the table's reward rows. What a player earned is kept as a
// GuildBattleMemory, which marks the battle as settled for them and lets HasReached count the
// season's battles. So a battle is judged against the older memories and joins them only when all
// has been given.
constexpr int win = GvgRewardModel::win, defeat = GvgRewardModel::lose;
// After how many battles of a season each step is given, by the rows' result.
constexpr std::array battlesOfStep{13, 10, 7, 4, 1};

// --- Which rows have been earned

// The league of that season, which the guild has entered; or none.
GuildLeague* LeagueOf(World& world, DateTime battleTime, int guildDataId) {
  // A season runs up to, but not including, firstDay plus daysPerSeason. The first league that
  // fits decides: if the guild isn't entered there, the answer is null and no other is tried.
  for (GuildLeague& league : SeasonsOf(world).leagues)
    if (battleTime >= league.firstDay && battleTime < league.firstDay.AddDays(daysPerSeason))
      return league.Find(guildDataId) ? &league : nullptr;
  return nullptr;
}

// It counts for the guild's place in the league.
bool IsOfLeague(World& world, const GuildBattleOutcome& outcome, int guildDataId) {
  constexpr int firstDay = 3, lastDay = 5;
  GuildLeague* league = LeagueOf(world, outcome.startTime, guildDataId);
  const auto match = FindMatch(world, outcome.id.gvgDataId);
  const int day = SeasonsOf(world).DayOfSeason(outcome.startTime);
  // League and match are tested before they are followed. Find can't be null here, as LeagueOf
  // only returns a league that has the guild.
  return league && match && day >= firstDay && day <= lastDay && match->slot == league->Find(guildDataId)->slot;
}

// The player's battles in that season before this one. Its own times hold, as it moves with a corrected clock.
std::vector<GuildBattleMemory> BattlesOfSeason(Player& player, const GuildLeague& league, DateTime battleTime) {
  // This is a copy, so that the erasing below leaves the player's stored memories as they are.
  auto battles = player.All<GuildBattleMemory>();
  std::erase_if(battles, [&](const auto& memory) {
    const auto match = FindMatch(player.world, memory.id.gvgDataId);
    const DateTime startTime = match ? match->startTime : memory.startTime;
    return !memory.hasTakenPart || startTime < league.firstDay || startTime >= battleTime;
  });
  return battles;
}

// Judges reward rows for one side of one battle. It holds references, so world and outcome have to
// outlive it. isOfLeague is worked out from own and has to stay declared after it, since members
// are initialised in that order.
struct Merits {
  World& world;
  const GuildBattleOutcome& outcome;
  const GuildBattleSide &own = outcome.sideA, &foe = outcome.sideB;
  Player* player = nullptr;  // none: what the guild has earned
  bool hasTakenPart = false;
  const bool isOfLeague = IsOfLeague(world, outcome, own.guildDataId);

  bool HasResult(int result) const {
    return result == win ? own.guildPoint > foe.guildPoint : result == defeat && own.guildPoint < foe.guildPoint;
  }
  bool HasCombo(int step) const {
    const auto* row = world.Master().Find(&GuildComboStepRecord::result, step);
    return row && own.comboCount >= row->comboCount;
  }
  // A step that was taken before the guild had entered the league counts with the next battle.
  bool HasReached(const GvgRewardMstRecord& row) const {
    const GuildLeague* league = LeagueOf(world, outcome.startTime, own.guildDataId);
    // A guild has no player and so takes no step. The range check keeps result - 1 within the
    // array, where result 1 stands for 13 battles and result 5 for one.
    if (!player || !league || !hasTakenPart || row.result < 1 || row.result > std::ssize(battlesOfStep)) return false;
    const auto before = BattlesOfSeason(*player, *league, outcome.startTime);
    // This battle is added to the earlier ones. With three before it the count is 4, which reaches
    // result 4 (4 battles) and result 5 (1 battle) but not result 3 (7). Result 5 is still refused
    // if one of those three brought it.
    return std::ssize(before) + 1 >= battlesOfStep.at(row.result - 1) &&
           std::ranges::none_of(before, [&](const GuildBattleMemory& battle) {
             return std::ranges::count(battle.gvgRewardMstIds, row.gvgRewardMstId) > 0;
           });
  }

  bool Earn(const GvgRewardMstRecord& row) const {
    if (row.rank != own.guildRank && row.rank != GvgRewardModel::everyRank && row.rank != GvgRewardModel::noRank)
      return false;
    // The row's period is compared with the end of the battle, not its start; one that ends
    // exactly at row.endTime is too late.
    if (outcome.endTime < row.startTime || outcome.endTime >= row.endTime) return false;
    using enum GvgRewardType;
    switch (static_cast<GvgRewardType>(row.rewardType)) {
      case winLose: return HasResult(row.result);
      case destruction: return own.siegeWinCount > 0;
      case participation: return hasTakenPart;
      case eventParticipationCount: return HasReached(row);
      case eventWinLose: return isOfLeague && HasResult(row.result);
      case eventDestruction: return isOfLeague && own.siegeWinCount > 0;
      case eventParticipation: return isOfLeague && hasTakenPart;
      case combo: return HasCombo(row.result);
      case eventCombo: return isOfLeague && HasCombo(row.result);
      // Stamps share the titles' case: both need a victory, whatever the row's result says.
      case stamp:
      case guildTitle: return HasResult(win);
    }
    return false;
  }
};

bool IsForGuild(const GvgRewardMstRecord& row) {
  return row.objectType == static_cast<int>(ObjectType::GuildShipPt) ||
         row.objectType == static_cast<int>(ObjectType::typeGuildTitle);
}

Merits MeritsOf(World& world, const GuildBattleOutcome& outcome, const GuildBattleSide& own) {
  return {.world = world, .outcome = outcome, .own = own, .foe = outcome.OpponentOf(own.guildDataId)};
}

GuildBattleMemory MemoryFor(Player& player, const GuildBattleOutcome& outcome) {
  const int userId = player.account.userId;
  const GuildBattleSide& own = outcome.sideB.Find(userId) ? outcome.sideB : outcome.sideA;
  const GuildBattleMember* member = own.Find(userId);
  Merits merits = MeritsOf(player.world, outcome, own);
  merits.player = &player;
  merits.hasTakenPart = member && member->hasTakenPart;
  const StoredGuild* guild = FindGuild(player.world, own.guildDataId);
  GuildBattleMemory memory{.id = outcome.id,
                           .startTime = outcome.startTime,
                           .partySequence = member ? member->partySequence : 0,
                           .isRecorded = guild && guild->data.isRecording,
                           .hasTakenPart = merits.hasTakenPart};
  // Rows for the guild are noted here, too; GiveToPlayer leaves them out when it gives, and
  // GiveToGuild judges them anew for the guild as a whole.
  for (const auto& row : player.world.Master().All<GvgRewardMstRecord>())
    if (member && merits.Earn(row)) memory.gvgRewardMstIds.push_back(row.gvgRewardMstId);
  return memory;
}

// --- Giving them

void GiveToGuild(World& world, const GuildBattleOutcome& outcome, const GuildBattleSide& own) {
  StoredGuild* guild = FindGuild(world, own.guildDataId);
  if (!guild) return;
  const Merits merits = MeritsOf(world, outcome, own);
  for (const auto& row : world.Master().All<GvgRewardMstRecord>()) {
    if (!IsForGuild(row) || !merits.Earn(row)) continue;
    if (row.objectType == static_cast<int>(ObjectType::typeGuildTitle))
      GiveGuildTitle(world, *guild, row.objectId);
    else
      guild->ship.fitted.guildShipPt += row.num;
  }
}

// What comes while a player is away is one present of each kind, in its old place: weeks of it would hide all others.
void AddToPresent(Player& player, const GvgRewardMstRecord& row) {
  // The text is also the key by which the present is found again, so other presents of the same
  // item are left alone. Three missed battles worth 10 each make one present of 30; once that is
  // received, the next battle starts a new one.
  constexpr const char* comment = "From your guild's battles without you";
  for (auto& present : PresentsOf(player))
    if (present.receivedDataId == 0 && present.objectType == row.objectType && present.objectId == row.objectId &&
        present.comment == comment) {
      present.num += row.num;
      return;
    }
  PutPresent(player, row.objectType, row.objectId, row.num, comment);
}

void GiveToPlayer(Player& player, const GuildBattleOutcome& outcome, const GuildBattleSide& own,
                  const GuildBattleMember& member) {
  World& world = player.world;
  GuildBattleMemory memory = MemoryFor(player, outcome);
  const std::string comment = Sentence("From the battle against {0}", outcome.OpponentOf(own.guildDataId).guildName);
  for (const int id : memory.gvgRewardMstIds) {
    const auto* row = world.Master().Find(&GvgRewardMstRecord::gvgRewardMstId, id);
    if (IsForGuild(*row)) continue;
    if (row->objectType == static_cast<int>(ObjectType::ChatStamp))
      GiveObject(player, row->objectType, row->objectId, row->num);
    else if (member.hasTakenPart)
      PutPresent(player, row->objectType, row->objectId, row->num, comment);
    else
      AddToPresent(player, *row);
  }
  if (const auto sp = SpRewardOf(member)) PutPresent(player, sp->objectType, sp->objectId, sp->num, comment);
  if (member.hasTakenPart) {
    CountBattleDay(player, outcome.startTime);
    const bool isColosseumDay = SeasonsOf(player.world).DayOfSeason(outcome.startTime) >= firstColosseumDay;
    CountDeed(player, Deed::gvgParticipating, isColosseumDay);  // some missions count only those
    // One comparison decides, so that exactly one of the three counters rises: 700 to 500 is a
    // win, 500 to 500 a draw.
    const auto ahead = own.guildPoint <=> outcome.OpponentOf(own.guildDataId).guildPoint;
    auto& user = UserDataOf(player);
    (ahead > 0 ? user.gvgWin : ahead < 0 ? user.gvgLose : user.gvgDraw)++;
    if (ahead > 0) CountDeed(player, Deed::gvgWinWhenMypageAccess);
    for (const auto [jobMstId, exp] : member.jobExp)
      if (auto* job = FindJob(player, jobMstId)) GiveJobExp(world, *job, exp);
    FollowDeckPower(player);
  }
  auto& memories = player.All<GuildBattleMemory>();
  // A battle is forgotten once its start is more than 31 days past. The new memory is added even
  // for a member who stayed away, since giveSpoils takes it as the sign that this player has had
  // their share.
  std::erase_if(memories, [&](const auto& each) { return each.startTime.AddDays(31) < world.Now(); });
  memories.push_back(std::move(memory));
}

// Members without an account are passed over, as are players who already have a memory of the
// battle. The guild's own share has no such mark and relies on this being run once for each
// battle.
const AfterGuildBattle giveSpoils([](World& world, const GuildBattleOutcome& outcome) {
  for (const GuildBattleSide* side : {&outcome.sideA, &outcome.sideB}) {
    for (const GuildBattleMember& member : side->members)
      if (Player* player = world.Find(member.userId); player && !MemoryOf(*player, outcome.id))
        GiveToPlayer(*player, outcome, *side, member);
    GiveToGuild(world, outcome, *side);
  }
});

}  // namespace

// None for who wasn't there or recovered no SP. Otherwise each SP recovered is worth one Money:
// 120 SP bring 120.
std::optional<Data::GvgOutBattle::UseSpReward> SpRewardOf(const GuildBattleMember& member) {
  if (!member.hasTakenPart || member.recoveredSp <= 0) return std::nullopt;
  return Data::GvgOutBattle::UseSpReward{static_cast<int>(ObjectType::Money), 0, member.recoveredSp,
                                         member.recoveredSp};
}

// Whole-number division drops the rest, so less than spPerJobExp of used SP gives no experience.
int JobExpOf(const GuildBattleMember& member) { return member.hasTakenPart ? member.usedSp / spPerJobExp : 0; }

// The pointer leads into the player's own list, so it holds only until memories are added or
// erased there, as GiveToPlayer does.
const GuildBattleMemory* MemoryOf(Player& player, GuildBattleId id) {
  const auto& memories = player.All<GuildBattleMemory>();
  const auto found = std::ranges::find(memories, id, &GuildBattleMemory::id);
  return found == memories.end() ? nullptr : &*found;
}

}  // namespace Standin
