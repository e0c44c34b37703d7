/*
 * Answers the calls on the championship's matches: the schedule, the way to a live match, and the
 * award with the deeds of the members. The dates of a round decide what its matches offer:
 * StatusAt turns them into waiting, live, award or replay, and the award and its documents are
 * refused before ResultTime. MatchNow finds the match that concerns a player now; AwardFor
 * describes it, and CallToAward sends the winners to the award. AwardCall, written there and by
 * the mvp handler, keeps a winner from being called again to the same match.
 */
#include <algorithm>

#include "engine/data/RecordJson.h"
#include "game/config/AppConfig.h"
#include "game/net/voz_mvp_award/VozMvpAwardApi.h"
#include "game/net/voz_tournament_schedule/VozMainScheduleApi.h"
#include "standin/championship/ChampionshipAward.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Documents.h"
#include "standin/server/Handler.h"

// The matches of the championship, to watch, and the award of each.
namespace Standin {

// The last award that the player has been called to.
struct AwardCall {
  GuildBattleId id;
  RECORD(AwardCall, id)
};

namespace {

using namespace Varek::Net::Http::VozTournamentSchedule;
using namespace Varek::Net::Http::VozMvpAward;
using Engine::DateTime;
using Varek::VozGvgPlayerContribution;
using Varek::VozGvgPlayerContributionRes;
using WatchStatus = MatchList::WatchStatus;

constexpr int firestoreShard = 1;  // they count from 1

int GuildIdOf(Player& player) {
  const StoredGuild* guild = GuildOf(player);
  return guild ? guild->Id() : 0;
}

// --- The schedule

TournamentGuildData SideOf(World& world, const ChampionshipGuild& guild) {
  const SamplePlayerRecord master = guild.Master();
  // Name and country come from the championship's record of the guild, the comment from the guild
  // as it is found now; if it isn't found, the comment is empty.
  const StoredGuild* now = FindAnyGuild(world, guild.Id());
  return {.guildDataId = guild.Id(),
          .guildName = guild.team.guildName,
          .guildMasterUserId = master.userId,
          .guildMasterName = master.name,
          .originApply = guild.originApply,
          .countryCode = guild.team.countryCode,
          .vozQualifierRanking = guild.qualifierRank,
          .guildMasterCharacterMstId = master.characterMstId,
          .comment = now ? now->data.guildDescription : ""};
}

// Each date is the first moment of the next state, so the tests must run from the earliest date to
// the latest. At ResultTime itself a match is no longer live but in its award.
WatchStatus StatusAt(DateTime now, const ChampionshipDates& dates, int round) {
  return now < dates.RoundStart(round)   ? WatchStatus::Status_Disable
         : now < dates.ResultTime(round) ? WatchStatus::Status_Realtime
         : now < dates.AwardEnd(round)   ? WatchStatus::Status_Mvp
                                         : WatchStatus::Status_Replay;
}

const Handler schedule(VozMainScheduleApi::GetVozTournamentScheduleInfoApi.url, [](const Korvo::BriscEmptyReq&,
                                                                                   Player& player) {
  World& world = player.world;
  const Championship& championship = ChampionshipOf(world);
  const ChampionshipDates dates = DatesOfChampionship(world);
  GetVozTournamentScheduleInfoRes answer{.watchingMessage = "Whose supporters do you sit with?"};
  if (championship.Find(GuildIdOf(player))) answer.selfGuildDataId = GuildIdOf(player);
  for (int round = 1; round <= championshipRounds; round++) {
    VozTournamentList list{round, dates.RoundStart(round)};
    const WatchStatus status = StatusAt(world.Now(), dates, round);
    for (const ChampionshipMatch& match : championship.MatchesIn(round))
      list.matchList.push_back({.watchStatus = static_cast<int>(status),
                                .isEnable = status == WatchStatus::Status_Realtime,
                                .matchMessage = "The gates open when the match begins.",
                                .matchTime = dates.RoundStart(round),
                                .tournamentGuildDataA = SideOf(world, *championship.Find(match.guildA)),
                                .tournamentGuildDataB = SideOf(world, *championship.Find(match.guildB))});
    if (!list.matchList.empty()) answer.vozTournamentList.push_back(std::move(list));
  }
  return answer;
});

// Turns a missing match into an error for the client, so the callers can use the result without a
// test. It refers to the match that was found and isn't a copy.
const ChampionshipMatch& RequireMatch(World& world, int round, int guildDataId) {
  const ChampionshipMatch* match = ChampionshipOf(world).FindMatch(round, guildDataId);
  if (!match) throw ApiError(noSuchGuildBattle, "There is no such match.");
  return *match;
}

const Handler watching(VozMainScheduleApi::GetVozMainWatchingInfo, [](const GetVozTournamentWatchingInfoReq& request,
                                                                      Player& player) {
  World& world = player.world;
  const ChampionshipMatch& match = RequireMatch(world, request.classNo, request.guildDataId);
  const bool isOn = StatusAt(world.Now(), DatesOfChampionship(world), match.round) == WatchStatus::Status_Realtime;
  // The match is opened before its numbers go out, and only while it is live. At other times the
  // client still gets the numbers, with isOn false.
  if (isOn) OpenMatch(world, match);
  return GetVozTournamentWatchingInfoRes{isOn, match.id.battleNum, match.id.gvgDataId, firestoreShard,
                                         match.Has(GuildIdOf(player))};
});

const Handler award(VozMainScheduleApi::GetVozTournamentMvpInfoApi.url, [](const GetVozTournamentMvpInfoReq& request,
                                                                           Player& player) {
  const ChampionshipMatch& match = RequireMatch(player.world, request.classNo, request.guildDataIdA);
  return GetVozTournamentMvpInfoRes{match.id.battleNum, match.id.gvgDataId};
});

// --- The award

// Who has earned the most points for the winners.
const GuildBattleMember& BestOf(const GuildBattleSide& side) {
  // Of members with equal points the first in the list wins. The list must not be empty, as the
  // iterator is read without a test.
  return *std::ranges::max_element(side.members, {}, &GuildBattleMember::guildPoint);
}

const Handler mvp(VozMvpAwardApi::GetGvgMvpData.url, [](const GetGvgMvpDataReq& request, Player& player) {
  World& world = player.world;
  // GuildBattleId takes gvgDataId first, whereas the answers here carry battleNum first.
  const GuildBattleId id{request.gvgDataId, request.battleNum};
  const Championship& championship = ChampionshipOf(world);
  const ChampionshipDates dates = DatesOfChampionship(world);
  const ChampionshipMatch* match = FindChampionshipMatch(world, id);
  // The winner is read only below this check, as the call ends in an error until ResultTime of the
  // round. The null test stands first because the second one reads the match.
  if (!match || world.Now() < dates.ResultTime(match->round))
    throw ApiError(guildBattleIsNotOver, "There is no award for this match yet.");
  const bool isWinner = GuildIdOf(player) == match->winner;
  if (isWinner) player.One<AwardCall>().id = id;  // who is there needn't be called
  const GuildBattleOutcome outcome = OutcomeOf(world, id);
  const GuildBattleMember& best = BestOf(outcome.SideOf(match->winner));
  const auto countryOf = [&](int guildDataId) { return championship.Find(guildDataId)->team.countryCode; };
  return GetGvgMvpDataRes{.eventId = championship.eventId,
                          .gvgData = {id.battleNum, id.gvgDataId, match->winner, firestoreShard},
                          .guildData = {.guildDataIdA = match->guildA,
                                        .guildNameA = outcome.SideOf(match->guildA).guildName,
                                        .countryCodeA = countryOf(match->guildA),
                                        .guildDataIdB = match->guildB,
                                        .guildNameB = outcome.SideOf(match->guildB).guildName,
                                        .countryCodeB = countryOf(match->guildB)},
                          .mvpUserData = {.userId = best.userId,
                                          .userName = best.name,
                                          .characterMstId = best.characterMstId,
                                          .countryCode = countryOf(match->winner)},
                          .endTime = dates.AwardEnd(match->round),
                          .isMvpGuildUser = isWinner};
});

// --- What the members have done: a document for each kind

using Value = std::function<int64_t(const GuildBattleMember&)>;

// The deeds are copied into a vector because the array behind an initializer_list may be gone
// while the returned function is still in use. An attack buff of 300 and a magic one of 200 give
// 500, summed in 64 bits.
Value Together(std::initializer_list<GuildDeed> deeds) {
  return [deeds = std::vector(deeds)](const GuildBattleMember& member) {
    int64_t total = 0;
    for (const GuildDeed deed : deeds) total += member.Total(deed).total;
    return total;
  };
}

// Who has done nothing of the kind has no line, and no rank.
std::vector<VozGvgPlayerContribution> LinesOf(const GuildBattleSide& side, int originApply, const Value& valueOf) {
  std::vector<VozGvgPlayerContribution> lines;
  for (const GuildBattleMember& member : side.members)
    if (const int64_t value = valueOf(member); value > 0) {
      VozGvgPlayerContribution& line = lines.emplace_back();
      line.userId = line.originUserId = member.userId;
      line.originApply = originApply;
      line.name = member.name;
      line.characterMstId = member.characterMstId;
      // Cut to what an int holds: 3000000000 is sent as 2147483647. The sort and the ranks use the
      // cut value, so two members beyond the limit share a rank.
      line.value = static_cast<int>(std::min<int64_t>(value, std::numeric_limits<int>::max()));
    }
  std::ranges::stable_sort(lines, std::greater(), &VozGvgPlayerContribution::value);
  // Equal values share a rank and the next one skips: 50, 40, 40, 10 become 1, 2, 2, 4. This needs
  // the sorted order, as each line is compared only with the one before.
  for (size_t i = 0; i < lines.size(); i++)
    lines[i].rank = i && lines[i].value == lines[i - 1].value ? lines[i - 1].rank : static_cast<int>(i) + 1;
  return lines;
}

VozGvgPlayerContributionRes DeedsOf(const GuildBattleSide& side, int originApply) {
  using enum GuildDeed;
  const auto lines = [&](const Value& value) { return LinesOf(side, originApply, value); };
  VozGvgPlayerContributionRes all;
  all.guildPoint = lines(&GuildBattleMember::guildPoint);
  all.hpRecover = lines(Together({Recovery}));
  all.buffAttack = lines(Together({AttackBuff, MagicAttackBuff}));
  all.buffDefence = lines(Together({DefenceBuff, MagicDefenceBuff}));
  all.debuffAttack = lines(Together({AttackDebuff, MagicAttackDebuff}));
  all.debuffDefence = lines(Together({DefenceDebuff, MagicDefenceDebuff}));
  all.combo = lines(&GuildBattleMember::comboCount);
  return all;
}

const MadeDocuments contributions(
    std::string(VozMvpAwardApi::VozGvgPlayerContributionPrefix) + "_",
    [](World& world, const std::string& numbers) -> MadeDocuments::Shared {
      GuildBattleId id;
      int guildDataId = 0;
      // The order is battleNum, gvgDataId, guildDataId: 12_345_678 asks for guild 678 in the match
      // with battleNum 12 and gvgDataId 345. With fewer than three numbers there are no documents.
      if (std::sscanf(numbers.c_str(), "%d_%d_%d", &id.battleNum, &id.gvgDataId, &guildDataId) != 3) return nullptr;
      const ChampionshipMatch* match = FindChampionshipMatch(world, id);
      if (!match || !match->Has(guildDataId) || world.Now() < DatesOfChampionship(world).ResultTime(match->round))
        return nullptr;
      const int originApply = ChampionshipOf(world).Find(guildDataId)->originApply;
      MadeDocuments::List documents;
      const auto categories = Engine::ToJson(DeedsOf(OutcomeOf(world, id).SideOf(guildDataId), originApply));
      // Each category becomes a document of its own, even with no lines in it, and the lines are
      // keyed by user ID. The JSON is held in a named variable because the loop goes over
      // references into it.
      for (const auto& [category, lines] : categories.Members()) {
        Engine::Json document = Engine::Json::Object();
        for (const auto& line : lines.Items()) document.Set(std::to_string(line["userId"].Int()), line);
        documents.all.emplace_back(category, std::move(document));
      }
      return std::make_shared<MadeDocuments::List>(std::move(documents));
    });

// --- The way there

struct MatchOfPlayer {
  // Null when no match concerns the player; isWon is then false, so a test of isWon covers both.
  const ChampionshipMatch* match{};
  bool isWon{};
};

// That which is being fought, or celebrated. Costs a match only for who is in one.
MatchOfPlayer MatchNow(Player& player) {
  World& world = player.world;
  const int guildDataId = GuildIdOf(player);
  const ChampionshipDates dates = DatesOfChampionship(world);
  const DateTime now = world.Now();
  // Asks for the round of half an hour ago, so the round just fought stays current for thirty
  // minutes after RoundAt moves on. If it moves on at 21:00, then at 21:20 the time asked for is
  // 20:50, still in the earlier round.
  const int round = dates.RoundAt(now - Engine::TimeSpan(0, 30, 0));
  if (!guildDataId || now < dates.RoundStart(round) || dates.AwardEnd(round) <= now) return {};
  if (!IsInChampionship(world, guildDataId)) return {};
  const ChampionshipMatch* match = ChampionshipOf(world).FindMatch(round, guildDataId);
  if (!match) return {};
  return {match, dates.RoundEnd(round) <= now && WinnerOf(world, match->id) == guildDataId};
}

}  // namespace

std::optional<Varek::Net::Http::MyPage::VozMvpAwardInfo> AwardFor(Player& player) {
  const auto [match, isWon] = MatchNow(player);
  if (!match) return std::nullopt;
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  // Both sides get the button until ResultTime, and from then on only the winners. isWon can be
  // true earlier, from RoundEnd.
  const bool isKnown = dates.ResultTime(match->round) <= player.world.Now();
  return Varek::Net::Http::MyPage::VozMvpAwardInfo{
      .isShowMvpButton = isWon || !isKnown,
      .isWinGuild = isWon,
      .mvpAwardStartTime = dates.ResultTime(match->round),
      .watchingInfo = Varek::Net::Http::MyPage::WatchingInfo{match->id.battleNum, match->id.gvgDataId, firestoreShard,
                                                             isWon ? match->winner : 0}};
}

void CallToAward(Player& player) {
  const auto [match, isWon] = MatchNow(player);
  // Without a match isWon is false, so match isn't read. The winner can be known from RoundEnd,
  // but nobody is called before ResultTime.
  if (!isWon || player.world.Now() < DatesOfChampionship(player.world).ResultTime(match->round)) return;
  const GuildBattleId id = match->id;
  // The ID is stored before the throw, so the same match calls a player once; this relies on the
  // record being kept although the call ends in an error. A winner who has opened the award
  // already is let through too, as the mvp handler stored the same ID.
  if (std::exchange(player.One<AwardCall>().id, id) == id) return;
  throw ApiError(Varek::Config::AppConfig::ForceTransitionMvpAward, fmt::format("{},{}", id.battleNum, id.gvgDataId));
}

}  // namespace Standin
