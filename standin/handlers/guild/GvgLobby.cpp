// The lobby of guild battles, their results, and the battles that players keep.
#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/Sentences.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild/GuildEvents.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::GvgOutBattle;
using Engine::DateTime;
using Korvo::BriscEmptyReq;
using Varek::GuildDataRecord;
using Varek::GvgMvpRankingType;
using Varek::Data::Mst::GvgRewardMstRecord;

// --- A guild's battles

// 0 where the player wasn't.
int RowOf(Player& player, const GuildTeam& team, const GuildMatch& match) {
  // What was remembered of the battle goes first, as it holds the row the player really had. A
  // decided battle without a memory means absence; one still to be decided is judged by the
  // present team below.
  if (const auto* memory = MemoryOf(player, {match.gvgDataId})) return memory->partySequence;
  if (match.isDecided) return 0;
  constexpr int frontRow = 5;
  const auto own = std::ranges::find(team.members, player.account.userId, &SamplePlayerRecord::userId);
  // The first five of the team stand in front: index 4 is front, index 5 is back.
  return static_cast<int>(own - team.members.begin() < frontRow ? partySequenceType::front : partySequenceType::back);
}

// Adds up in 64 bits and narrows only the final sum, so that a team of strong members doesn't
// overflow on the way.
int PowerOf(const GuildTeam& team) {
  int64_t power = 0;
  for (const auto& member : team.members) power += member.totalPower;
  return Whole(power);
}

// Guilds of the league learn on its days whom they fight only as they meet.
bool IsSecret(World& world, const GuildMatch& match, int guildDataId) {
  // Both days are included. The secret also needs the guild to have a league entry in the slot of
  // this very match, so its other matches on those days stay open, and a decided match is open in
  // any case.
  constexpr int firstDay = 3, lastDay = 5;
  const int day = DayOfSeason(world);
  const LeagueEntry* entry = SeasonsOf(world).League().Find(guildDataId);
  return !match.isDecided && day >= firstDay && day <= lastDay && entry && entry->slot == match.slot;
}

// Tells the match from the guild's point of view: A is the guild itself and B its opponent, even
// where the match has them the other way round.
GvgScheduleRecord ScheduleOf(Player& player, const StoredGuild& guild, const GuildMatch& match) {
  World& world = player.world;
  const int opponent = match.OpponentOf(guild.Id());
  auto [own, other] = TeamsOf(world, match);
  // The teams come in the order of the match. If the guild is the second one there, they are
  // swapped, so that the power and the player's row are read from the right team.
  if (match.guildA != guild.Id()) std::swap(own, other);
  // The end is given as the last second that still belongs to the battle: a match until 21:00:00
  // ends here at 20:59:59.
  GvgScheduleRecord row{.battleStartTime = match.startTime,
                        .battleEndTime = match.endTime.AddSeconds(-1),
                        .gvgDataId = match.gvgDataId,
                        .battleNum = 1,
                        .guildDataIdA = guild.Id(),
                        .guildDataIdB = opponent,
                        .guildDataNameA = own.guildName,
                        .totalGuildPointA = Whole(match.PointsOf(guild.Id())),
                        .totalGuildPointB = Whole(match.PointsOf(opponent)),
                        .isPublishedA = guild.data.isPublished,
                        .isStreamingPermissionA = guild.data.isStreamingPermission,
                        .isParticipating = 1,
                        .partySequence = RowOf(player, own, match),
                        .isEndBattle = match.isDecided,
                        .isMatchingFinished = match.gvgDataId > 0,
                        .guildDataCountryCodeA = guild.data.guildCountryCode,
                        .totalGuildPowerA = PowerOf(own)};
  // From here on only the opponent's details are filled in. If they are secret, or there is no
  // opponent yet, the row goes out without a name, flags, country or power for B.
  row.enemyInfo = IsSecret(world, match, guild.Id());
  if (row.enemyInfo || opponent < 1) return row;
  // The id, the name and the rest are taken from the same face, so that they fit together; just
  // the power comes from the team.
  const GuildDataRecord face = FaceOf(world, opponent);
  row.guildDataIdB = face.guildDataId;
  row.guildDataNameB = face.guildName;
  row.isPublishedB = face.isPublished;
  row.isStreamingPermissionB = face.isStreamingPermission;
  row.guildDataCountryCodeB = face.guildCountryCode;
  row.totalGuildPowerB = PowerOf(other);
  return row;
}

GvgUltimateArtInfo GodsOf(World& world, const GuildMatch& match) {
  // The qualified name picks the function of the enclosing namespace, which works by battle id and
  // start time. This one pairs its answer with the id.
  return {match.gvgDataId, Standin::GodsOf(world, {match.gvgDataId}, match.startTime)};
}

// The latest first.
std::vector<GuildMatch> PastMatches(World& world, int guildDataId) {
  // Today counts as the first of the seven, so the loop reaches back six days.
  constexpr int days = 7;
  std::vector<GuildMatch> past;
  for (int ago = 0; ago < days; ago++) {
    const auto ofDay = MatchesOf(world, guildDataId, world.Now().AddDays(-ago));
    // Each day is read backwards as well, or the battles within a day would stand in the wrong
    // order. The lobby relies on this when it takes entry 0 for the last battle.
    for (auto match = ofDay.rbegin(); match != ofDay.rend(); ++match)
      if (match->isDecided) past.push_back(*match);
  }
  return past;
}

// --- Merits

// The names are looked up in the client's tables by these words.
struct MeritKind {
  GvgMvpRankingType type;
  const char* name;
  std::vector<GuildDeed> deeds;  // none: it has a figure of its own
};
// The order matters: guildPoint has to stay first, because the result handler takes the first
// ranking to name the best of both guilds.
const std::vector<MeritKind>& MeritKinds() {
  using enum GvgMvpRankingType;
  using enum GuildDeed;
  // Built at the first call and deliberately left undestroyed, so that references to the kinds
  // stay valid even while the program shuts down.
  static const auto& kinds = *new std::vector<MeritKind>{
      {guildPoint, "獲得イノチ", {}},
      {hpRecover, "回復量", {Recovery}},
      {buffAttack, "攻撃支援量", {AttackBuff, MagicAttackBuff}},
      {buffDefence, "防御支援量", {DefenceBuff, MagicDefenceBuff}},
      {debuffAttack, "攻撃妨害量", {AttackDebuff, MagicAttackDebuff}},
      {debuffDefence, "防御妨害量", {DefenceDebuff, MagicDefenceDebuff}},
      {comboCount, "コンボ数", {}},
  };
  return kinds;
}

// The two kinds without deeds are answered before the sum. Another kind without deeds would need
// its own branch here, or its merit would be 0 and nobody would be ranked in it.
int MeritOf(const GuildBattleMember& member, const MeritKind& kind) {
  if (kind.type == GvgMvpRankingType::guildPoint) return Whole(member.guildPoint);
  if (kind.type == GvgMvpRankingType::comboCount) return member.comboCount;
  int64_t merit = 0;
  for (const GuildDeed deed : kind.deeds) merit += member.Total(deed).total;
  return Whole(merit);
}

// Who has done anything of the kind, the best first.
std::vector<const GuildBattleMember*> Ranking(std::vector<const GuildBattleSide*> sides, const MeritKind& kind) {
  // Holds pointers into the sides, which must outlive the ranking. Members with equal merit stay
  // in the order of their side.
  std::vector<const GuildBattleMember*> ranking;
  for (const auto* side : sides)
    for (const auto& member : side->members)
      if (MeritOf(member, kind) > 0) ranking.push_back(&member);
  std::ranges::stable_sort(ranking, std::greater(), [&](const auto* member) { return MeritOf(*member, kind); });
  return ranking;
}

// Sets the two guilds next to each other, kind by kind. Each kind gets its five places even if
// nobody earned them, so a caller may read the first place without a check.
std::vector<GvgMvpRankVarekRecord> BestOf(const GuildBattleSide& own, const GuildBattleSide& foe) {
  constexpr size_t places = 5;
  std::vector<GvgMvpRankVarekRecord> rankings;
  for (const MeritKind& kind : MeritKinds()) {
    const auto ours = Ranking({&own}, kind), theirs = Ranking({&foe}, kind);
    auto& list = rankings.emplace_back(GvgMvpRankVarekRecord{static_cast<int>(kind.type), kind.name});
    for (size_t i = 0; i < places; i++) {
      // Either half may stay blank: with 3 ranked on our side and 7 on theirs, places 4 and 5 hold
      // only the B values.
      auto& place = list.gvgMvpRankDetailList.emplace_back(GvgMvpRankDetail{.rank = static_cast<int>(i) + 1});
      if (i < ours.size()) {
        place.userIdA = ours[i]->userId;
        place.nameA = ours[i]->name;
        place.valueA = MeritOf(*ours[i], kind);
      }
      if (i < theirs.size()) {
        place.userIdB = theirs[i]->userId;
        place.nameB = theirs[i]->name;
        place.valueB = MeritOf(*theirs[i], kind);
      }
    }
  }
  return rankings;
}

// 0 for who isn't in it.
int PlaceOf(int userId, const std::vector<const GuildBattleMember*>& ranking) {
  const auto found = std::ranges::find(ranking, userId, &GuildBattleMember::userId);
  return found == ranking.end() ? 0 : static_cast<int>(found - ranking.begin()) + 1;
}

// In the guild, and how many of it are ranked.
std::vector<SelfRankVarekRecord> PlacesOf(const GuildBattleSide& own, int userId) {
  std::vector<SelfRankVarekRecord> places;
  for (const MeritKind& kind : MeritKinds()) {
    const auto ranking = Ranking({&own}, kind);
    // A place of 0 leaves the kind out, so the player sees only rankings that include them.
    // Otherwise place - 1 is the index of the player's own entry.
    if (const int place = PlaceOf(userId, ranking))
      places.push_back({static_cast<int>(kind.type), kind.name, place, MeritOf(*ranking[place - 1], kind),
                        static_cast<int>(ranking.size())});
  }
  return places;
}

// --- The lobby

std::string WayToNextRank(World& world, const StoredGuild& guild) {
  // The rank is an index into the configured ranks, and the two conditions keep its neighbours
  // within the list. With five ranks, rank 0 has only the way up, rank 4 only the way down, and
  // those between have both, joined by a slash.
  const auto& ranks = GuildConfigOf(world).guildRank;
  const int rank = guild.data.guildRank;
  std::string way;
  if (rank + 1 < std::ssize(ranks))
    way = Sentence("Win {0} more: rank {1}", winsToRise - guild.rankWins, ranks[rank + 1]);
  if (rank > 0 && rank <= std::ssize(ranks))
    way += (way.empty() ? "" : "  /  ") +
           Sentence("Lose {0} more: rank {1}", defeatsToFall - guild.rankDefeats, ranks[rank - 1]);
  return way;
}

// A template over the answer, since both the lobby and a battle's result carry these fields. The
// bonus is set only when there is one, the next reward in either case.
void AddBonus(Player& player, auto& answer) {
  if (const auto days = BattleDaysOf(player); days.gvgLoginBonusMstId) answer.gvgLoginBonusData = days;
  answer.nextGvgLoginBonusRewardMstId = NextBattleDayReward(player);
}

// The day's battles; when they are over, also the one that comes next.
std::vector<GuildMatch> ListedMatches(World& world, int guildDataId) {
  auto matches = MatchesOf(world, guildDataId, world.Now());
  const GuildMatch next = NextMatchOf(world, guildDataId);
  // A next match of today is already among the day's matches and would be listed twice, so only
  // one from a later date is added. A type of 0 means that there is none.
  if (next.type && next.startTime.Date() > world.Now().Date()) matches.push_back(next);
  return matches;
}

const Handler top(GvgOutBattleApi::GetTopUrl, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const StoredGuild& guild = RequireOwnGuild(player);
  // isCalculateFinished starts as true, and that stands for a guild without a past battle; only
  // the check of the last battle below can turn it off.
  GetTopRes answer{.isInBattle = IsInGuildBattle(player),
                   .isCalculateFinished = true,
                   .rank = guild.data.guildRank,
                   .winCount = guild.rankWins,
                   .loseCount = guild.rankDefeats,
                   .gvgRankSubMsg = WayToNextRank(world, guild),
                   .nextGvgTime = NextMatchOf(world, guild.Id()).startTime,
                   .guildData = GuildDataOf(world, guild)};
  // During a battle the answer ends here, without schedule, last result or bonus.
  if (answer.isInBattle) return answer;
  for (const GuildMatch& match : ListedMatches(world, guild.Id())) {
    answer.gvgSchedule.push_back(ScheduleOf(player, guild, match));
    // Gods are asked for only when the match has an id and an opponent, though its row in the
    // schedule is there regardless.
    if (match.gvgDataId && match.OpponentOf(guild.Id())) answer.gvgUltimateArtInfoList.push_back(GodsOf(world, match));
  }
  if (const auto past = PastMatches(world, guild.Id()); !past.empty()) {
    answer.lastGvgDataId = past[0].gvgDataId;
    answer.isCalculateFinished = IsCounted(world, past[0].endTime);
    // The player's places need two things: the last battle must be counted, and the player must
    // have a memory of it.
    if (answer.isCalculateFinished && MemoryOf(player, {past[0].gvgDataId})) {
      const auto outcome = OutcomeOf(world, {past[0].gvgDataId});
      answer.selfRank = PlacesOf(outcome.SideOf(guild.Id()), player.account.userId);
    }
  }
  AddBonus(player, answer);
  return answer;
});

const Handler pastResults(GvgOutBattleApi::GetPastResultListUrl, [](const BriscEmptyReq&, Player& player) {
  const StoredGuild& guild = RequireOwnGuild(player);
  GetResultListRes answer;
  for (const GuildMatch& match : PastMatches(player.world, guild.Id())) {
    auto& row = answer.history.emplace_back(GvgResultListRecord{ScheduleOf(player, guild, match)});
    // A match without an opponent stays in the list but gets no gods.
    if (match.OpponentOf(guild.Id())) row.gvgUltimateArtInfoList = GodsOf(player.world, match);
  }
  return answer;
});

// --- A battle's result

GvgResultRecord ResultOf(World& world, const GuildBattleOutcome& outcome, const GuildBattleSide& own,
                         const GuildBattleSide& foe, int userId) {
  // Null for a player who wasn't in the battle; the row below is then 0.
  const GuildBattleMember* member = own.Find(userId);
  return {.gvgDataId = outcome.id.gvgDataId,
          .selfGuildDataId = own.guildDataId,
          .selfGuildName = own.guildName,
          .selfTotalGuildPoint = Whole(own.guildPoint),
          .selfComboCount = own.comboCount,
          .enemyGuildDataId = FaceOf(world, foe.guildDataId).guildDataId,
          .enemyGuildName = foe.guildName,
          .enemyTotalGuildPoint = Whole(foe.guildPoint),
          .enemyComboCount = foe.comboCount,
          .battleCount = 1,
          .battleStartTime = outcome.startTime,
          .battleEndTime = outcome.endTime.AddSeconds(-1),
          .partySequence = member ? member->partySequence : 0,
          .scheduleNo = FindMatch(world, outcome.id.gvgDataId)->slot + 1,
          .selfGuildCountryCode = own.countryCode,
          .enemyGuildCountryCode = foe.countryCode,
          .selfSiegeWinCount = own.siegeWinCount,
          .enemySiegeWinCount = foe.siegeWinCount};
}

// Takes one place of a ranking and copies both halves, A as the own guild and B as the enemy. The
// rank is shared by the two.
void NameTheBest(GvgResultRecord& result, const GvgMvpRankDetail& best) {
  result.selfRankUserId = best.userIdA;
  result.selfRankUserName = best.nameA;
  result.selfRankGuildPoint = best.valueA;
  result.enemyRankUserId = best.userIdB;
  result.enemyRankUserName = best.nameB;
  result.enemyRankGuildPoint = best.valueB;
  result.selfRankNum = result.enemyRankNum = best.rank;
}

ReplayData ReplayOf(Player& player, GuildBattleId id) {
  StoredGuild* guild = GuildOf(player);
  const GuildBattleMemory* memory = MemoryOf(player, id);
  const auto& favourites = FavouriteBattlesOf(player);
  // Three things must hold: the player remembers the battle, that memory is marked as recorded,
  // and the world still has the recording.
  const bool isRecording = memory && memory->isRecorded && HasRecording(player.world, id);
  const bool isKept = std::ranges::count(favourites, id.gvgDataId, &Varek::GvgFavoriteReplayDataRecord::gvgDataId) > 0;
  // isFavorite tells whether the battle can still be kept: it has a recording, isn't kept yet, and
  // the list is below its limit. Whether it is kept already is said by isAlreadyFavorite.
  return {.isRecording = isRecording,
          .firestoreShardId = isRecording,
          .isFavorite = isRecording && !isKept && favourites.size() < mostFavouriteBattles,
          .isGuildMaster = guild && guild->RoleOf(player.account.userId) == Varek::guildMasterRole,
          .isAlreadyFavorite = isKept};
}

const Handler result(GvgOutBattleApi::GetResultUrl, [](const GetResultReq& request, Player& player) {
  World& world = player.world;
  const GuildBattleOutcome outcome = OwnOutcome(player, {request.gvgDataId, std::max(request.battleNum, 1)});
  const GuildBattleSide& own = OwnSide(player, outcome);
  const GuildBattleSide& foe = outcome.OpponentOf(own.guildDataId);
  const int userId = player.account.userId;
  // The rewards start as a list that is present but empty, so the loop below can append to it, and
  // a player without rewards gets an empty list rather than none.
  GetResultVarekRes answer{.gvgResult = ResultOf(world, outcome, own, foe, userId),
                           .gvgReward{std::in_place},
                           .gvgUltimateArtInfo = GvgUltimateArtInfo{outcome.id.gvgDataId, outcome.gods},
                           .replayData = ReplayOf(player, outcome.id)};
  // The gods' counts are stored by the sides of the battle, while the answer has the own guild as
  // A. If the player's guild was side B, the counts trade places.
  if (&own == &outcome.sideB)
    for (auto& god : answer.gvgUltimateArtInfo->gvgUltimateArtDataList) std::swap(god.guildACount, god.guildBCount);
  // Rewards come from the player's memory of the battle. Ids without a row in the master data are
  // skipped.
  if (const auto* memory = MemoryOf(player, outcome.id))
    for (const int id : memory->gvgRewardMstIds)
      if (const auto* row = world.Master().Find(&GvgRewardMstRecord::gvgRewardMstId, id))
        answer.gvgReward->push_back(*row);
  const GuildBattleMember* member = own.Find(userId);
  if (member) answer.useSpReward = SpRewardOf(*member);
  // Until the battle is counted, the rankings and the names of the best are left out; the totals
  // and rewards above are given either way.
  if (IsCounted(world, outcome.endTime)) {
    answer.gvgMvpRank = BestOf(own, foe);
    answer.selfRank = PlacesOf(own, userId);
    // Entry 0 is the guild points and its first detail is place 1. Both exist because BestOf fills
    // in every kind and place.
    NameTheBest(answer.gvgResult, answer.gvgMvpRank[0].gvgMvpRankDetailList[0]);
    // Also for who wasn't there: without a row the battle is still being counted.
    answer.selfRank.push_back(
        {.type = static_cast<int>(GvgMvpRankingType::useSp), .point = member ? JobExpOf(*member) : 0});
  }
  AddBonus(player, answer);
  return answer;
});

// --- Battles to watch again

const Handler keep(GvgOutBattleApi::SetFavoriteUrl, [](const SetUserFavoriteLabelReq& request, Player& player) {
  // A missing label is passed on as an empty one.
  return SetUserFavoriteDataRes{
      KeepBattle(player, {request.gvgDataId, request.battleNum}, request.labelStr.value_or(""))};
});

const Handler drop(GvgOutBattleApi::UnSetFavoriteUrl, [](const SetUserFavoriteLabelReq& request, Player& player) {
  // The numbers go through KeptBattleId first, unlike in keep, which uses them directly.
  return SetUserFavoriteDataRes{DropBattle(player, KeptBattleId(request.gvgDataId, request.battleNum))};
});

}  // namespace
}  // namespace Standin
