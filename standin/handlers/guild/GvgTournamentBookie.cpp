/*
 * Takes the players' ballots on the guilds and groups of Ultimate32 and pays medals for the right
 * ones. A bet is kept twice: as a CupBet with the player, and as a stake in a pool of the world
 * from which OddsOf works out what a ticket pays. The gain isn't stored with the bet but worked
 * out anew from its stage and round whenever it is needed. BetsOf settles former tournaments and
 * hands out new tickets, so it has to run before tickets are counted. GetBookieResult pays for a
 * decided tournament, and SettleLate for one whose result was never fetched.
 */
#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "standin/Sentences.h"
#include "standin/championship/Bets.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// Bets on the best bracket of the guilds' tournament. They are taken from its first morning until the final begins.
// Whoever bets before the first or the second round wins more, and can also bet on a group.
namespace Standin {

using namespace Varek::Net::Http::GvgTournament;
using namespace Varek::Config::GvgTournamentBookie;
using Engine::DateTime;
using Engine::TimeSpan;
using Varek::GvgTournamentDefine;

// After it is made, only isPaid of a bet changes. GainOf needs stage and round to find the rate
// and the odds again.
struct CupBet {
  int eventId{}, targetType{}, targetId{}, tickets{};
  int stage{};  // a BookieStatus
  int round{};  // that came next; 0, in older worlds, is as good as the first
  bool isPaid{};
  RECORD(CupBet, eventId, targetType, targetId, tickets, stage, round, isPaid)
};
// The tournament that the player last had to do with.
struct CupBetsVisit {
  // BetsOf compares it with the present tournament; a difference means that the new tickets
  // haven't been given yet.
  int eventId{};
  RECORD(CupBetsVisit, eventId)
};

namespace {

constexpr int item = static_cast<int>(Varek::ObjectType::Item);
constexpr int cupBallot = 1320, ultimateBlock = 1;
constexpr int group = static_cast<int>(TargetType::Group), guild = static_cast<int>(TargetType::Guild);
constexpr TimeSpan opening(5, 0, 0);

// --- Stages

struct Stage {
  BookieStatus status;
  const char* name;
  int rate;        // times the medals
  int untilRound;  // begins
};
// Must stay in rising order of untilRound, because StageNow takes the first stage that hasn't
// ended. The last one also serves StageOf as the answer to an unknown status.
constexpr Stage stages[] = {{BookieStatus::First, "Early bird", 3, 1},
                            {BookieStatus::Second, "Second early bird", 2, 2},
                            {BookieStatus::Normal, "Ordinary votes", 1, roundCount}};

// A status that isn't in the table counts as the last stage, so such a bet still pays, at rate 1.
const Stage& StageOf(int status) {
  const auto found = std::ranges::find(stages, static_cast<BookieStatus>(status), &Stage::status);
  return found == std::end(stages) ? std::end(stages)[-1] : *found;
}

// All bets follow the main slot's hour. A day without hours counts from its own beginning.
DateTime RoundStart(World& world, const GuildTournament& tournament, int round) {
  const DateTime day = tournament.DayOfRound(round);
  const auto slots = SlotsOn(world, day);
  return slots.empty() ? day : slots[MainSlotOf(world)].start;
}

// Null while no bets are taken.
const Stage* StageNow(World& world, const GuildTournament& tournament) {
  const DateTime now = world.Now();
  if (now < tournament.DayOfRound(1) + opening || tournament.Winner()) return nullptr;
  // The first stage whose closing round is still to begin. Between the starts of round 2 and the
  // final, the first two are over and the ordinary one is found; from the start of the final on,
  // none fits.
  for (const Stage& stage : stages)
    if (now < RoundStart(world, tournament, stage.untilRound)) return &stage;
  return nullptr;
}

// The period is told at any time, but name, rate and end only while a stage is open; otherwise the
// status is NoHold.
BookieStatusInfo StatusOf(World& world, const GuildTournament& tournament) {
  const Stage* stage = StageNow(world, tournament);
  BookieStatusInfo info{
      .bookieStatus = static_cast<int>(stage ? stage->status : BookieStatus::NoHold),
      .bookieOpeningPeriod = {tournament.DayOfRound(1) + opening, RoundStart(world, tournament, roundCount)}};
  if (!stage) return info;
  info.bookieStatusName = stage->name;
  info.bookieStatusBonusRate = stage->rate;
  info.bookieStatusEndTime = RoundStart(world, tournament, stage->untilRound);
  return info;
}

// --- Targets

struct Target {
  // A group's id counts from 1 and a guild's is its guildDataId, so only type and id together name
  // a target.
  int type, id;
  int priority;  // how well a guild has done before; 0 for groups
  bool isOut;
  int wins;  // a group's are those of its best
};

// The groups, and then the guilds, the best of the leagues first.
std::vector<Target> TargetsOf(const GuildTournament& tournament) {
  std::vector<Target> targets;
  // The groups must come first and without gaps, since the loop below finds them by position. They
  // start as out, and each guild that is still in clears that.
  for (int id = 1; id <= GvgTournamentDefine::groupCount; id++) targets.push_back({group, id, 0, true, 0});
  for (const TournamentEntry& entry : tournament.entries) {
    if (entry.blockId != ultimateBlock) continue;
    // The size is read before the new target is added: with only the groups in the list, the first
    // guild gets priority 1, the next one 2.
    targets.push_back({guild, entry.guildDataId, static_cast<int>(targets.size()) - GvgTournamentDefine::groupCount + 1,
                       entry.isOut, entry.wins});
    // Taken only after push_back, which may move the targets and would leave an earlier reference
    // dangling.
    Target& home = targets[entry.GroupId() - 1];
    // So a group is out only when all its guilds are, and one without guilds stays out.
    home.isOut &= entry.isOut;
    home.wins = std::max(home.wins, entry.wins);
  }
  return targets;
}

// Groups count from 1, the keys of the dictionary from 0.
std::string GroupName(int id) { return Sentence("Group {0}", GvgTournamentDefine::GroupNameDic.at(id - 1)); }

// The type is the last digit and has to stay below 10: id 45 with type 1 gives 451. This keeps a
// group and a guild with the same id in separate pools.
int PoolOf(int type, int id) { return id * 10 + type; }  // as one number

// Of the crowd, which believes in what has been, and of all players.
int TicketsOn(World& world, int eventId, const Target& target) {
  // For guilds the crowd's share falls with the priority: 1 gets 3 + 160 / 4 = 43, 5 gets 23 and
  // 32 gets 7.
  const int crowd = target.type == group ? 30 + FateOf(eventId, 0, target.id, 20) : 3 + 160 / (target.priority + 3);
  return crowd + StakeOn(world, eventId, 0, PoolOf(target.type, target.id));
}

// Before that round. Whoever had bet on others bets anew on those who are left, so these pay less each day.
int OddsOf(World& world, const GuildTournament& tournament, const Target& target, int round) {
  // Divides all tickets on targets of this type by those on the target plus its equal share of
  // what lies on the beaten ones. Of 400 tickets, 20 on the target pay 400 / 20 = 20 before round
  // 1. If later 160 lie on beaten guilds and 16 are left, it is 400 / (20 + 10) = 13.
  int all = 0, onBeaten = 0, left = 0;
  for (const Target& each : TargetsOf(tournament)) {
    if (each.type != target.type) continue;
    const int tickets = TicketsOn(world, tournament.eventId, each);
    // Asks for wins and not for isOut, so that the odds of a past round can still be found after
    // the target or others have lost. Before round 3 those with at least 2 wins were left; for
    // round 0 or 1 all of them are.
    const bool isLeft = each.wins >= round - 1;
    all += tickets;
    left += isLeft;
    onBeaten += isLeft ? 0 : tickets;
  }
  // The fraction is dropped, and the odds never fall below 2. The inner max avoids a division by
  // zero when nobody has enough wins.
  return std::max(2, all / (TicketsOn(world, tournament.eventId, target) + onBeaten / std::max(1, left)));
}

// Once the final is decided there is no further round, and this stays at the final.
int NextRound(const GuildTournament& tournament) { return std::min(tournament.decidedRounds + 1, roundCount); }

// Empty for an unknown type or id, and also for a guild outside Ultimate32, as TargetsOf leaves
// those out.
std::optional<Target> FindTarget(const GuildTournament& tournament, int type, int id) {
  for (const Target& target : TargetsOf(tournament))
    if (target.type == type && target.id == id) return target;
  return std::nullopt;
}

// For guilds only. The entry is used without a test for the end, so the target must come from this
// tournament; for groups the callers use an empty BookieGuildData instead.
BookieGuildData FaceOf(World& world, const GuildTournament& tournament, const Target& target) {
  const Varek::GuildDataRecord face = Standin::FaceOf(world, target.id);
  const auto entry = std::ranges::find(tournament.entries, target.id, &TournamentEntry::guildDataId);
  return {.guildDataId = target.id,
          .guildName = face.guildName,
          .guildMasterUserId = face.guildMasterUserId,
          .guildMasterName = face.masterName,
          .guildMasterImg = face.masterCharacterMstId,
          .priority = target.priority,
          .isLose = target.isOut,
          .groupId = entry->GroupId(),
          .guildCountryCode = face.guildCountryCode};
}

// --- What has come of a bet

bool IsWon(const GuildTournament& tournament, const CupBet& bet) {
  // Without a winner this is false, so an open bet looks like a lost one here. A bet on a group is
  // right if the winner comes from it.
  const TournamentEntry* winner = tournament.Winner();
  return winner && bet.targetId == (bet.targetType == group ? winner->GroupId() : winner->guildDataId);
}

// For each ticket, if it is right: the odds of that round, which later tickets still change.
int GainOf(World& world, const GuildTournament& tournament, const CupBet& bet) {
  const auto target = FindTarget(tournament, bet.targetType, bet.targetId);
  // Odds of 13 in the second early stage, with rate 2, make 26 for a ticket. A target that isn't
  // found gives 0.
  return target ? OddsOf(world, tournament, *target, bet.round) * StageOf(bet.stage).rate : 0;
}
// With a gain of 26, 5 tickets bring 130. Whether the bet is right isn't asked here, so callers
// check IsWon first.
int MedalsFor(World& world, const GuildTournament& tournament, const CupBet& bet) {
  return bet.tickets * GainOf(world, tournament, bet);
}

// A tournament that nobody remembers gives the tickets back.
void SettleLate(Player& player, const CupBet& bet) {
  // Nothing here marks the bet as paid. The caller has to remove it afterwards, or the next call
  // would pay again.
  if (bet.isPaid) return;
  const auto& tournaments = SeasonsOf(player.world).tournaments;
  const auto tournament = std::ranges::find(tournaments, bet.eventId, &GuildTournament::eventId);
  if (tournament == tournaments.end())
    return PutPresent(player, item, cupBallot, bet.tickets, "From a lost ballot box");
  // A bet that wasn't right ends here without a present.
  if (IsWon(*tournament, bet))
    PutPresent(player, item, medalOfBets, MedalsFor(player.world, *tournament, bet), "Won with your ballots");
}

// Those of this tournament, which brings new tickets.
std::vector<CupBet>& BetsOf(Player& player, const GuildTournament& tournament) {
  // Comes first, so that the list returned below holds only bets on the present tournament.
  SettleFormerTournaments(player);
  // The exchange stores the new id and yields the old one in one step, so the tickets are given on
  // the first call of a tournament and not on later ones.
  if (std::exchange(player.One<CupBetsVisit>().eventId, tournament.eventId) != tournament.eventId)
    GiveObject(player, item, cupBallot, ticketsPerEvent);
  return player.All<CupBet>();
}

// All on one target together, in the order in which they were first made. Each stage has a line for each of its odds.
std::vector<BookieData> HistoryOf(Player& player, const GuildTournament& tournament) {
  World& world = player.world;
  std::vector<BookieData> history;
  for (const CupBet& bet : BetsOf(player, tournament)) {
    auto line = std::ranges::find_if(history, [&](const BookieData& each) {
      return each.targetType == bet.targetType && each.targetId == bet.targetId;
    });
    const auto target = FindTarget(tournament, bet.targetType, bet.targetId);
    if (!target) continue;
    if (line == history.end()) {
      const bool isGroup = bet.targetType == group;
      const auto face = isGroup ? BookieGuildData() : FaceOf(world, tournament, *target);
      // Growing the list may invalidate line, so it is set to what insert returns. Until there is
      // a winner a target counts as lost once it is out; after that, whenever the bet isn't right.
      line = history.insert(line, {.targetType = bet.targetType,
                                   .targetId = bet.targetId,
                                   .name = isGroup ? GroupName(bet.targetId) : std::string(face.guildName),
                                   .isLose = tournament.Winner() ? !IsWon(tournament, bet) : target->isOut,
                                   .countryCode = face.guildCountryCode});
    }
    // A lost target shows no medals, but still what a ticket would have paid.
    const int gain = GainOf(world, tournament, bet), medals = line->isLose ? 0 : bet.tickets * gain;
    // The ordinary stage spans several rounds, so bets on one target can differ in their odds and
    // then need separate lines. Bets of 3 and 2 tickets with the same stage and gain become one
    // line of 5.
    const auto same = std::ranges::find_if(line->bookieInfoList, [&](const BookieData::BookieInfo& info) {
      return info.earlyBonusType == bet.stage && info.perGain == gain;
    });
    if (same != line->bookieInfoList.end()) {
      same->bookiePoint += bet.tickets;
      same->gainReward += medals;
    } else {
      line->bookieInfoList.push_back({.bookiePoint = bet.tickets,
                                      .earlyBonusType = bet.stage,
                                      .earlyBonusTypeName = StageOf(bet.stage).name,
                                      .perGain = gain,
                                      .gainReward = medals});
    }
  }
  return history;
}

OwnedItemData TicketsOf(Player& player, const GuildTournament& tournament) {
  // Called for its effect: it may hand out the tickets of a new tournament, which the count has to
  // include.
  BetsOf(player, tournament);
  return {cupBallot, CountOf(player, cupBallot)};
}

// --- The calls

const Handler top(GvgTournamentApi::GetBookieTop.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const GuildTournament& tournament = SeasonsOf(world).Tournament();
  BookieTopRes answer{.bookieStatusInfo = StatusOf(world, tournament), .ownedItemData = TicketsOf(player, tournament)};
  for (const Target& target : TargetsOf(tournament))
    if (target.type == guild) answer.gvgTournamentGuildDataList.push_back(FaceOf(world, tournament, target));
  const TournamentEntry* winner = tournament.Winner();
  if (!winner) return answer;
  // Dereferenced without a test, so the winner has to be one of the guilds of Ultimate32.
  const Target target = *FindTarget(tournament, guild, winner->guildDataId);
  // Shows each stage with the odds of the round that ends it: the first, the second and the final.
  // The ordinary stage therefore appears with the odds before the final, even if a player's own
  // ordinary votes came earlier.
  const auto gainOf = [&](const Stage& stage) {
    return OddsOf(world, tournament, target, stage.untilRound) * stage.rate;
  };
  answer.winnerGuildData.guildDataId = winner->guildDataId;
  answer.winnerPerGain = {gainOf(stages[0]), gainOf(stages[1]), gainOf(stages[2])};
  // TicketsOf has already cleared the bets of former tournaments above, so this speaks of the
  // present one only.
  answer.isRewardExist = HasTournamentResult(player);
  return answer;
});

const Handler odds(GvgTournamentApi::GetBookieCalcData.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const GuildTournament& tournament = SeasonsOf(world).Tournament();
  BookieCalcDataRes answer{.bookieStatusInfo = StatusOf(world, tournament),
                           .ownedItemData = TicketsOf(player, tournament)};
  const auto& bets = BetsOf(player, tournament);
  for (const Target& target : TargetsOf(tournament)) {
    const bool isGroup = target.type == group;
    const auto face = isGroup ? BookieGuildData() : FaceOf(world, tournament, target);
    // perGain is given without the bonus of the stage; its rate is in bookieStatusInfo.
    answer.bookieCalcDataList.push_back(
        {.targetType = target.type,
         .targetId = target.id,
         .perGain = OddsOf(world, tournament, target, NextRound(tournament)),
         .name = isGroup ? GroupName(target.id) : std::string(face.guildName),
         .priority = target.priority,
         .isLose = target.isOut,
         .isBet = std::ranges::any_of(
             bets, [&](const CupBet& bet) { return bet.targetType == target.type && bet.targetId == target.id; }),
         .countryCode = face.guildCountryCode});
  }
  return answer;
});

const Handler bet(GvgTournamentApi::SetBookie.url, [](const SetBookieReq& request, Player& player) {
  World& world = player.world;
  const GuildTournament& tournament = SeasonsOf(world).Tournament();
  // Must run before the ballots are counted below, as a vote may be the first thing that a player
  // does in a new tournament.
  auto& bets = BetsOf(player, tournament);
  const Stage* stage = StageNow(world, tournament);
  const auto target = FindTarget(tournament, request.targetType, request.targetId);
  // A refusal is an ordinary answer with a text. All checks come before the first change, so a
  // refused vote takes no ballots and leaves no stake.
  if (!stage) return SetBookieRes{false, "Voting is closed."};
  if (!target || target->isOut) return SetBookieRes{false, "They can't win the cup any more."};
  // Rate 1 is how the ordinary stage is recognized here; another stage with that rate would shut
  // out groups too.
  if (target->type == group && stage->rate == 1)
    return SetBookieRes{false, "Votes for groups are only taken with an early bonus."};
  // The lower bound is needed as well, since 0 or a negative number would pass the comparison with
  // the count.
  if (request.bookiePoint < 1 || request.bookiePoint > CountOf(player, cupBallot))
    return SetBookieRes{false, "You don't have so many ballots."};
  TakeItem(player, cupBallot, request.bookiePoint);
  // The stage follows the clock, but the round follows the decided results. A vote cast while
  // round 1 is being fought is therefore stored as a second early bird with round 1.
  bets.push_back({tournament.eventId, target->type, target->id, request.bookiePoint, static_cast<int>(stage->status),
                  NextRound(tournament)});
  // From now on these tickets count in the odds of all bets on targets of the same type, this one
  // included.
  AddStake(world, {tournament.eventId, 0, PoolOf(target->type, target->id), request.bookiePoint});
  return SetBookieRes{true, "Your vote is in. You can see it under Your Votes."};
});

const Handler history(GvgTournamentApi::GetBookieHistory.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  const GuildTournament& tournament = SeasonsOf(player.world).Tournament();
  const auto stage =
      tournament.decidedRounds > 0 ? BookieHistoryDisplayType::AfterFirstRound : BookieHistoryDisplayType::FirstRound;
  return BookieHistoryRes{HistoryOf(player, tournament), static_cast<int>(stage)};
});

const Handler result(GvgTournamentApi::GetBookieResult.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const GuildTournament& tournament = SeasonsOf(world).Tournament();
  const TournamentEntry* winner = tournament.Winner();
  // Has to come before the answer is built, which dereferences winner.
  Require(winner, "The tournament isn't decided yet.");
  BookieResultRes answer{
      .bookieDataList = HistoryOf(player, tournament),
      .winnerGuildData = FaceOf(world, tournament, *FindTarget(tournament, guild, winner->guildDataId))};
  auto status = answer.bookieDataList.empty() ? BookieResultStatus::None : BookieResultStatus::Lose;
  int due = 0;
  for (CupBet& bet : BetsOf(player, tournament)) {
    const int medals = IsWon(tournament, bet) ? MedalsFor(world, tournament, bet) : 0;
    // A lost bet is marked as paid too, so that HasTournamentResult stops announcing a result. On
    // a second call the sums below are the same, but due stays 0 and payReward isn't set.
    if (!std::exchange(bet.isPaid, true)) {
      answer.payReward = true;
      due += medals;
    }
    if (!medals) continue;
    // Relies on the order of the enum's values: SpecialWin must be above DefaultWin, and both
    // above Lose. Then a right guild outranks a right group, whichever was bet on first.
    status =
        std::max(status, bet.targetType == guild ? BookieResultStatus::SpecialWin : BookieResultStatus::DefaultWin);
    answer.bookieResultInfo.winBookiePoint += bet.tickets;
    answer.bookieResultInfo.totalGainReward += medals;
  }
  GiveMedals(player, due);
  answer.bookieRewardStatus = static_cast<int>(status);
  return answer;
});

}  // namespace

void SettleFormerTournaments(Player& player) {
  const int present = SeasonsOf(player.world).Tournament().eventId;
  // The predicate runs once for each bet, so paying inside it happens once, and the bet is gone
  // afterwards. A second call finds nothing left to settle.
  std::erase_if(player.All<CupBet>(), [&](const CupBet& bet) {
    if (bet.eventId == present) return false;
    SettleLate(player, bet);
    return true;
  });
}

bool HasTournamentResult(Player& player) {
  const GuildTournament& tournament = SeasonsOf(player.world).Tournament();
  // True also for lost bets, until GetBookieResult has marked them. Without any bets all_of is
  // true, so the answer is false.
  return tournament.Winner() && !std::ranges::all_of(player.All<CupBet>(), &CupBet::isPaid);
}

}  // namespace Standin
