/*
 * Answers the calls about the bets on the championship: the top of the polls, the page for voting,
 * the vote, the odds and the history. What is open isn't stored but worked out at each call from
 * the clock and the dates, and the vote handler checks a request against the same DataOf that
 * fills the pages. A vote is kept in the player's records and found again by type and round.
 * Winnings are paid when the player asks for the history, which collects them before it fills its
 * answer.
 */
#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "standin/championship/ChampionshipPolls.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// The polls of the championship. There is one event at a time, so a call that names another one means it; only a vote
// has to name it rightly.
namespace Standin {
namespace {

using namespace Varek::Net::Http::VozTournamentBookie;
using namespace Varek::Config::VozTournamentBookie;
using Engine::DateTime;

constexpr int winningsFilm = 711;

std::map<int, int> WinsOf(const Championship& championship) {
  std::map<int, int> wins;
  for (const ChampionshipGuild& guild : championship.guilds) wins[guild.Id()] = guild.wins;
  return wins;
}

// --- What is open

BookieData::BookieInfo InfoOf(Player& player, BookieType type, int round, BookieStatus status) {
  // Rounds count from 1 and timeListIdx from 0: round 2 goes out as 1, and the vote handler adds
  // the 1 again. For the champion polls the round is the number of the poll, 1 or 2.
  return {.bookieType = static_cast<int>(type),
          .bookieStatus = static_cast<int>(status),
          .timeListIdx = round - 1,
          .isVote = FindVote(player, type, round) != nullptr};
}

// The polls' top shows the first dates, and the page for voting the second ones of the second vote.
BookieData::BookieInfo ChampionPoll(Player& player, const ChampionshipDates& dates) {
  const DateTime now = player.world.Now();
  const VotingPeriod first = PeriodOf(dates, 1), second = PeriodOf(dates, 2);
  // The end of a period is exclusive: at the very moment of first.end the second poll takes over,
  // as Before until second.start, as Open until second.end and as End from then on.
  auto info = now < first.end ? InfoOf(player, BookieType::ChampionFirst, 1, BookieStatus::Open)
                              : InfoOf(player, BookieType::ChampionSecond, 2,
                                       now < second.start ? BookieStatus::Before
                                       : now < second.end ? BookieStatus::Open
                                                          : BookieStatus::End);
  // Chosen by the same test as the poll above, so the dates fit its type. From first.end on, both
  // pairs of dates are those of the second poll.
  const VotingPeriod& shown = now < first.end ? first : second;
  info.predictionStartDate1 = shown.start;
  info.predictionEndDate1 = shown.end;
  info.predictionStartDate2 = second.start;
  info.predictionEndDate2 = second.end;
  return info;
}

// While a round is fought, the next one's period is announced.
BookieData::BookieInfo MatchPoll(Player& player, const ChampionshipDates& dates) {
  const DateTime now = player.world.Now();
  const int round = dates.RoundAt(now);
  const VotingPeriod period = PeriodOf(dates, round);
  auto info = InfoOf(player, BookieType::Winner, round, now < period.end ? BookieStatus::Open : BookieStatus::End);
  info.predictionStartDate1 = period.start;
  info.predictionEndDate1 = period.end;
  // The last round has no next one, so PeriodOf must not be asked for it and the second pair of
  // dates isn't filled.
  if (now < period.end || round == championshipRounds) return info;
  const VotingPeriod next = PeriodOf(dates, round + 1);
  info.predictionStartDate2 = next.start;
  info.predictionEndDate2 = next.end;
  return info;
}

BookieData DataOf(Player& player, const Championship& championship) {
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  const bool isOver = championship.decidedRounds == championshipRounds;
  return {championship.eventId,
          static_cast<int>(isOver ? EventStatus::Close : EventStatus::Open),
          {ChampionPoll(player, dates), MatchPoll(player, dates)}};
}

// VotesOf comes first and its result is dropped, so the ballots are counted after whatever it does
// to the player's records.
BookieItemData BallotsOf(Player& player) {
  VotesOf(player);
  return {championshipBallot, CountOf(player, championshipBallot), ballotsPerVote};
}

std::vector<EntryGuildData> EntriesOf(Player& player, const Championship& championship) {
  const auto isChosen = [&](int guildDataId) {
    // Only votes for the champion, from either poll, mark a guild here; the picks for single
    // matches are shown by BattlesIn.
    return std::ranges::any_of(VotesOf(player), [&](const ChampionshipVote& vote) {
      return vote.type != static_cast<int>(BookieType::Winner) && std::ranges::count(vote.guildIds, guildDataId);
    });
  };
  std::vector<EntryGuildData> entries;
  for (const ChampionshipGuild& guild : championship.guilds)
    entries.push_back({.guildDataId = guild.Id(),
                       .characterMstId = guild.Master().characterMstId,
                       .guildName = guild.team.guildName,
                       .qualifierRank = guild.qualifierRank,
                       .rank = championship.RankOf(guild),
                       .originApply = guild.originApply,
                       .guildCountryCode = guild.team.countryCode,
                       .isLose = guild.isOut,
                       .isVote = isChosen(guild.Id())});
  if (championship.decidedRounds == championshipRounds) std::ranges::stable_sort(entries, {}, &EntryGuildData::rank);
  return entries;
}

const Handler top(VozTournamentBookieApi::GetBookieTop.url, [](const BookieTopReq&, Player& player) {
  const Championship& championship = RequireChampionship(player.world);
  return BookieTopRes{BallotsOf(player), DataOf(player, championship), EntriesOf(player, championship),
                      HasVoteResults(player), championship.decidedRounds + 1};
});

// --- Voting

std::vector<BookieInfoRes::BookieBattleData> BattlesIn(Player& player, const Championship& championship, int round) {
  const ChampionshipVote* vote = FindVote(player, BookieType::Winner, round);
  std::vector<BookieInfoRes::BookieBattleData> battles;
  for (const ChampionshipMatch& match : championship.MatchesIn(round)) {
    // Nodes count from 1 through the round, two for a match: the first match has 1 and 2, the
    // second 3 and 4. CheckWinners compares a vote with these numbers, so the order of MatchesIn
    // must not change between page and vote.
    const int node = static_cast<int>(battles.size()) * 2 + 1;
    const auto isChosen = [&](int id) { return vote && std::ranges::count(vote->guildIds, id) > 0; };
    // Without a vote for this round, vote is null and the choice goes out as 0. A stored vote
    // names one guild of each match, so A and B can't both be chosen.
    battles.push_back({.guildDataIdA = match.guildA,
                       .guildDataIdB = match.guildB,
                       .voteGuildDataId = isChosen(match.guildA)   ? match.guildA
                                          : isChosen(match.guildB) ? match.guildB
                                                                   : 0,
                       .classNo = round,
                       .nodeNoA = node,
                       .nodeNoB = node + 1});
  }
  return battles;
}

const Handler information(VozTournamentBookieApi::GetBookieInfo.url, [](const BookieInfoReq&, Player& player) {
  const Championship& championship = RequireChampionship(player.world);
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  const int round = dates.RoundAt(player.world.Now());
  return BookieInfoRes{BallotsOf(player), DataOf(player, championship), EntriesOf(player, championship),
                       BattlesIn(player, championship, round), dates.RoundStart(round)};
});

void CheckChampion(const Championship& championship, const SetBookieReq& request) {
  Require(request.targetData.size() == 1, "Choose one guild.");
  const ChampionshipGuild* guild = championship.Find(request.targetData[0].guildDataId);
  Require(guild && !guild->isOut, "That guild can't win any more.");
}

// One guild of each match, at its place.
void CheckWinners(Player& player, const Championship& championship, const SetBookieReq& request, int round) {
  const auto battles = BattlesIn(player, championship, round);
  // Each match needs exactly one target with the right round, guild and node. With two matches,
  // guild A of the first at node 1 and guild B of the second at node 4 pass; guild B of the second
  // at node 3 fails.
  const bool isComplete = std::ranges::all_of(battles, [&](const auto& battle) {
    return 1 == std::ranges::count_if(request.targetData, [&](const auto& target) {
             return target.classNo == round &&
                    ((target.guildDataId == battle.guildDataIdA && target.nodeNo == battle.nodeNoA) ||
                     (target.guildDataId == battle.guildDataIdB && target.nodeNo == battle.nodeNoB));
           });
  });
  // The sizes must agree too, or a target that fits no match would go unnoticed beside the right
  // ones.
  Require(isComplete && request.targetData.size() == battles.size(), "Choose a winner in every match.");
}

const Handler vote(VozTournamentBookieApi::SetBookie.url, [](const SetBookieReq& request, Player& player) {
  Championship& championship = RequireChampionship(player.world);
  // All checks come before anything is changed. DataOf holds one poll for the champion, the
  // present one, so a request for the first poll finds nothing once the second has taken over.
  const BookieData open = DataOf(player, championship);
  const auto poll = std::ranges::find(open.bookieInfo, request.bookieType, &BookieData::BookieInfo::bookieType);
  Require(request.eventId == open.eventId && poll != open.bookieInfo.end() &&
              poll->IsBookieStatus(BookieStatus::Open) && request.timeListIdx == poll->timeListIdx,
          "This vote is closed.");
  // One vote for each type and round, so a player may vote in both champion polls and again in
  // each round.
  Require(!poll->isVote, "You have voted already.");
  Require(request.votes >= 1 && request.votes <= ballotsPerVote, "That is not a number of ballots for one vote.");
  const int round = poll->timeListIdx + 1;
  if (poll->IsBookieType(BookieType::Winner))
    CheckWinners(player, championship, request, round);
  else
    CheckChampion(championship, request);

  // The ballots are taken before the vote is stored, so if TakeItem throws, no unpaid vote is left
  // behind.
  TakeItem(player, championshipBallot, request.votes);
  ChampionshipVote vote{.eventId = open.eventId, .type = request.bookieType, .round = round, .ballots = request.votes};
  for (const auto& target : request.targetData) vote.guildIds.push_back(target.guildDataId);
  VotesOf(player).push_back(std::move(vote));
  championship.hasVotes = true;
  return Varek::CommonRes{.success = true};
});

const Handler odds(VozTournamentBookieApi::GetBookieRate.url, [](const BookieRateReq&, Player& player) {
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  const auto present = static_cast<BookieType>(ChampionPoll(player, dates).bookieType);
  const auto ofRound = [](int round) { return OddsOf(BookieType::Winner, round); };
  // The present round comes before rounds 2 to 4, which are sent whatever the date; in round 3 the
  // third and the fifth value ask for the same odds.
  return BookieRateRes{OddsOf(present, 1),
                       OddsOf(BookieType::ChampionSecond, 2),
                       ofRound(dates.RoundAt(player.world.Now())),
                       ofRound(2),
                       ofRound(3),
                       ofRound(4)};
});

// --- What has come of it

// Booked with this answer, after which the client reads its items anew.
bool Collect(Player& player, const Championship& championship) {
  int medals = 0;
  for (ChampionshipVote& vote : VotesOf(player)) {
    const VoteResult result = ResultOf(vote, WinsOf(championship), championship.decidedRounds);
    // A vote is marked as paid in the same step that adds its medals, and isDecided is tested
    // first so that an undecided vote stays unmarked. Two decided votes worth 30 and 0 give one
    // gift of 30, and both are marked, so neither counts at the next call.
    if (result.isDecided && !std::exchange(vote.isPaid, true)) medals += result.medals;
  }
  if (!medals) return false;
  GiveForBets(player, medalOfBets, medals, "Won at the championship's polls");
  return true;
}

// The history passes the end of the voting as begin: a vote is Before until the voting ends, then
// Open while its result is awaited, and End as soon as it is decided, whatever the time.
HistoryStatus StatusOf(const ChampionshipVote& vote, const VoteResult& result, DateTime begin, DateTime now) {
  return result.isDecided ? HistoryStatus::End : now < begin ? HistoryStatus::Before : HistoryStatus::Open;
}

const Handler history(VozTournamentBookieApi::GetBookieHistory.url, [](const BookieHistoryReq&, Player& player) {
  const Championship& championship = RequireChampionship(player.world);
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  // Must come before the answer is built, so that its counts are read after the payment. The film
  // goes with the answer only when medals have just been given.
  const int film = Collect(player, championship) ? winningsFilm : 0;
  BookieHistoryRes answer{BallotsOf(player), DataOf(player, championship), {}, {}, film};
  for (const ChampionshipVote& vote : VotesOf(player)) {
    const VoteResult result = ResultOf(vote, WinsOf(championship), championship.decidedRounds);
    const VotingPeriod period = PeriodOf(dates, vote.round);
    const auto fill = [&](BookieHistoryRes::PredictionHistory& line) {
      line = {vote.ballots, result.hits, result.medals,
              period.start, period.end,  static_cast<int>(StatusOf(vote, result, period.end, player.world.Now()))};
    };
    if (vote.type == static_cast<int>(BookieType::Winner)) {
      auto& line = answer.winnerPredictionHistory.emplace_back();
      fill(line);
      for (const int id : vote.guildIds) {
        // Find isn't tested for null: each stored ID must belong to a guild of this championship,
        // as the vote handler checked when the vote was cast.
        const ChampionshipGuild& guild = *championship.Find(id);
        // A guild plays on only while it wins, so its wins tell the rounds: with 2 wins a pick for
        // round 2 is a hit and one for round 3 is not, or not yet.
        const bool isHit = guild.wins >= vote.round;
        line.predictionGuildList.push_back(
            {id, guild.team.guildName, guild.team.countryCode, isHit, isHit, vote.round, 0});
      }
    } else {
      auto& line = answer.championPredictionHistory.emplace_back();
      fill(line);
      for (const int id : vote.guildIds) {
        const ChampionshipGuild& guild = *championship.Find(id);
        line.targetGuildList.push_back({id, guild.team.guildName, guild.team.countryCode, championship.RankOf(guild),
                                        guild.wins == championshipRounds});
      }
    }
  }
  // The latest first.
  std::ranges::reverse(answer.championPredictionHistory);
  std::ranges::reverse(answer.winnerPredictionHistory);
  return answer;
});

}  // namespace
}  // namespace Standin
