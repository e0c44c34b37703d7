/*
 * Runs the polls from the season's day and the draws of FateOf: the event, the points and the
 * standing are worked out whenever they are needed, and only bets, stakes and the last event
 * visited are kept. The handlers reach a player's bets through BetsOf, which first settles a
 * former event and hands out new tickets. A bet also adds to the stakes shared by all players,
 * from which the odds follow. Once its day is settled, Collect turns it into medals, at most once.
 */
#include <algorithm>
#include <cmath>

#include "game/config/ObjectType.h"
#include "game/net/bookie/BookieApi.h"
#include "standin/championship/Bets.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// Bets on the suits of a guild event. It is held twice a season, on five days each time. A day begins at 5:00, takes
// bets until 20:00, and is settled when the next one begins. Guilds play for a suit each.
namespace Standin {

using namespace Varek::Net::Http::Bookie;
using namespace Varek::Config::Bookie;
using Engine::DateTime;
using Engine::TimeSpan;

struct SuitBet {
  // One record for each bet made, so the same day and number can occur several times.
  int eventId{}, dayNum{}, bookieNumber{}, tickets{};
  bool isEarly{};
  bool isPaid{};  // or has brought nothing, and the player has seen that
  RECORD(SuitBet, eventId, dayNum, bookieNumber, tickets, isEarly, isPaid)
};
// The event that the player last had to do with.
struct SuitBetsVisit {
  int eventId{};
  RECORD(SuitBetsVisit, eventId)
};

namespace {

constexpr int item = static_cast<int>(Varek::ObjectType::Item);
constexpr int ballotPebble = 17;
constexpr int eventDays = 5, earlyDays = 1, daysBetween = daysPerSeason / 2;
constexpr TimeSpan opening(5, 0, 0), openHours(15, 0, 0);
constexpr float earlyRate = 1.5f;

// --- The event

struct SuitEvent {
  int id;
  DateTime start;  // 5:00 of its first day

  DateTime DayStart(int dayNum) const { return start.AddDays(dayNum - 1); }
  DateTime DayClose(int dayNum) const { return DayStart(dayNum) + openHours; }
  // Days count from 1 and turn at 5:00: at 4:00 on the second date, floor(0.96) + 1 is still 1. A
  // time before the start also gives 1, and after the fifth day the count runs on, so callers
  // check the bounds themselves.
  int DayAt(DateTime time) const { return std::max(1, static_cast<int>(std::floor((time - start).TotalDays())) + 1); }
  bool IsSettled(int dayNum, DateTime time) const { return DayStart(dayNum + 1) <= time; }
  bool IsEarly(DateTime time) const { return time >= start && time < DayClose(earlyDays); }
  bool IsOpen(DateTime time) const {
    const int today = DayAt(time);
    return time >= start && today <= eventDays && time < DayClose(today);
  }
};

// The id is the number of whole days from 1 January 2020 to the start, the five hours being cut
// off: a start on 11 January 2020 gives 10. Later events thus have greater ids, which BetsOf
// relies on, and SettleFormerEvent can turn an id back into a start.
SuitEvent EventNow(World& world) {
  const int first = DayOfSeason(world) <= daysBetween ? 1 : daysBetween + 1;
  const DateTime start = SeasonDay(world, first) + opening;
  return {static_cast<int>((start - DateTime(2020, 1, 1)).TotalDays()), start};
}

// They are gathered all day long, sooner by some than by others.
int64_t PointsOf(const SuitEvent& event, int dayNum, int suit, DateTime time) {
  // A time outside the day is clamped, so a past day shows its full total. The exponent shapes the
  // way there: at half the day, an exponent of 1 gives half of the total and 0.6 about two thirds.
  // The offsets 10 and 20 in the calls of FateOf keep the draws for different purposes apart.
  const double part = std::clamp((time - event.DayStart(dayNum)).TotalDays(), 0.0, 1.0);
  const int total = 2'000'000 + FateOf(event.id, dayNum, suit, 4'000'000);
  return static_cast<int64_t>(total * std::pow(part, 0.6 + FateOf(event.id, dayNum, 10 + suit, 100) / 100.0));
}

// The suits of a day that is over, the best first.
std::vector<int> StandingOf(const SuitEvent& event, int dayNum) {
  // Taken at the end of the day, where the exponent no longer matters. Equal totals leave the
  // lower suit first. It gives an answer for an unfinished day too, so callers must make sure that
  // the day is settled.
  std::vector<int> suits{1, 2, 3, 4};
  std::ranges::stable_sort(suits, std::greater(),
                           [&](int suit) { return PointsOf(event, dayNum, suit, event.DayStart(dayNum + 1)); });
  return suits;
}

// Of the crowd and of all players.
int TicketsOn(World& world, int eventId, int dayNum, int bookieNumber) {
  const int crowd = IsSingleIcon(bookieNumber) ? 20 + FateOf(eventId, dayNum, 20 + bookieNumber, 30)
                                               : 5 + FateOf(eventId, dayNum, 20 + bookieNumber, 15);
  return crowd + StakeOn(world, eventId, dayNum, bookieNumber);
}

// All tickets on bets of the same kind, shared among those that have won.
int OddsOf(World& world, int eventId, int dayNum, int bookieNumber) {
  // Whole numbers only: 240 tickets in all with 50 on this bet give 4, and 90 with 50 would give
  // 1, which is raised to 2. The odds shift with each new stake until the day closes.
  int all = 0;
  for (const int bet : AllBets())
    if (IsSingleIcon(bet) == IsSingleIcon(bookieNumber)) all += TicketsOn(world, eventId, dayNum, bet);
  return std::max(2, all / TicketsOn(world, eventId, dayNum, bookieNumber));
}

// --- What has come of a bet

bool IsWon(const SuitEvent& event, const SuitBet& bet) {
  // Only as many places as the bet names are compared, and in order: suits 3 and 1 win if the
  // standing begins 3, 1, but not if it begins 1, 3.
  const auto named = SuitsOf(bet.bookieNumber), standing = StandingOf(event, bet.dayNum);
  return std::equal(named.begin(), named.end(), standing.begin());
}

// If it is right.
int MedalsFor(World& world, const SuitBet& bet) {
  // Ten tickets at odds of 5 bring 50 medals, or 75 if early. A fraction is dropped: 15 becomes
  // 22, not 22.5.
  const int medals = bet.tickets * OddsOf(world, bet.eventId, bet.dayNum, bet.bookieNumber);
  return bet.isEarly ? static_cast<int>(medals * earlyRate) : medals;
}

// The bet is marked before it is judged, so a lost one counts as seen and a second call brings 0.
// Call it only for a settled day.
int Collect(Player& player, const SuitEvent& event, SuitBet& bet) {
  return !std::exchange(bet.isPaid, true) && IsWon(event, bet) ? MedalsFor(player.world, bet) : 0;
}

// What is left of it goes to the presents.
void SettleFormerEvent(Player& player) {
  auto& bets = player.All<SuitBet>();
  int medals = 0;
  for (SuitBet& bet : bets)
    medals += Collect(player, {bet.eventId, DateTime(2020, 1, 1).AddDays(bet.eventId) + opening}, bet);
  if (medals) PutPresent(player, item, medalOfBets, medals, "Won with your ballots");
  bets.clear();
}

// Those of this event, which brings new tickets.
std::vector<SuitBet>& BetsOf(Player& player, const SuitEvent& event) {
  auto& bets = player.All<SuitBet>();
  // The visit is noted at once, so further calls for the same event neither settle nor give
  // tickets again. A new player has 0 here and gets tickets with nothing to settle.
  const int visited = std::exchange(player.One<SuitBetsVisit>().eventId, event.id);
  if (visited > event.id)  // the clock was corrected, and the event has moved with the season
    for (SuitBet& bet : bets) bet.eventId = event.id;
  if (visited >= event.id) return bets;
  SettleFormerEvent(player);
  GiveForBets(player, ballotPebble, ticketsPerEvent, "For the polls of the guild event");
  return bets;
}

// Of the days whose results the player has not seen, the first that was won; if all are lost, the last. 0: none.
int WaitingDay(Player& player, const SuitEvent& event) {
  // If day 1 is lost, 2 and 3 are won and 4 is lost, this gives 2. Once days 1 and 2 are collected
  // it gives 3, and then 4.
  int firstWon = 0, last = 0;
  for (const SuitBet& bet : BetsOf(player, event)) {
    if (bet.isPaid || !event.IsSettled(bet.dayNum, player.world.Now())) continue;
    last = std::max(last, bet.dayNum);
    if (IsWon(event, bet) && (!firstWon || bet.dayNum < firstWon)) firstWon = bet.dayNum;
  }
  return firstWon ? firstWon : last;
}

BookieResultStatus ResultOf(Player& player, const SuitEvent& event, int dayNum) {
  // With several bets on the day the best result counts, which needs the values of the enum to
  // rise from Lose through DefaultWin to SpecialWin. Day 0 matches no bet and stays None.
  auto result = dayNum ? BookieResultStatus::Lose : BookieResultStatus::None;
  for (const SuitBet& bet : BetsOf(player, event))
    if (bet.dayNum == dayNum && IsWon(event, bet))
      result = std::max(
          result, IsSingleIcon(bet.bookieNumber) ? BookieResultStatus::DefaultWin : BookieResultStatus::SpecialWin);
  return result;
}

// --- The calls

BookieInfoRecord InfoOf(Player& player, const SuitEvent& event) {
  const DateTime now = player.world.Now();
  const int today = event.DayAt(now), waiting = WaitingDay(player, event);
  const StoredGuild* guild = GuildOf(player);
  // Early is asked first, because the early hours are open hours too.
  const auto status = event.IsEarly(now)  ? BookieStatus::Bonus
                      : event.IsOpen(now) ? BookieStatus::Normal
                                          : BookieStatus::NoHold;
  return {.myBookieNumber = guild ? guild->Id() % suitCount + 1 : 0,
          .bookieStatus = static_cast<int>(status),
          .lastBookieTime = event.IsOpen(now) ? static_cast<int>((event.DayClose(today) - now).TotalSeconds()) : 0,
          .eventStart = event.start,
          .eventEnd = event.DayClose(eventDays),
          .earlyBookieTimeEnd = event.DayClose(earlyDays),
          .setBookieItemMstId = ballotPebble,
          .getBookieItemMstId = medalOfBets,
          .earlyBookieRate = earlyRate,
          .bookieRewardDayNum = waiting,
          .bookieRewardStatus = static_cast<int>(ResultOf(player, event, waiting)),
          .dayNum = today,
          .eventDayNum = eventDays};
}

const Handler list(BookieApi::GetBookieList.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const SuitEvent event = EventNow(world);
  const DateTime now = world.Now();
  BookieListRes answer{.bookieInfo = InfoOf(player, event)};
  const int today = answer.bookieInfo.dayNum;
  // The settled days are added in order from day 1, so the result of a day lies at dayNum - 1. The
  // sums for won bets below depend on that.
  for (int dayNum = 1; dayNum <= std::min(today, eventDays); dayNum++) {
    for (const int bet : AllBets())
      answer.bookieCalcData.push_back({.dayNum = dayNum,
                                       .bookieNumber = bet,
                                       .perGain = OddsOf(world, event.id, dayNum, bet),
                                       .guildPoint = IsSingleIcon(bet) ? PointsOf(event, dayNum, bet, now) : 0});
    if (event.IsSettled(dayNum, now)) answer.bookieResultInfo.push_back({.dayNum = dayNum});
  }
  for (const SuitBet& bet : BetsOf(player, event)) {
    constexpr int open = 2;
    const bool isSettled = event.IsSettled(bet.dayNum, now), isWon = isSettled && IsWon(event, bet);
    // An open bet shows what it would bring at the present odds, a lost one 0.
    const int medals = !isSettled || isWon ? MedalsFor(world, bet) : 0;
    answer.bookieData.push_back({.dayNum = bet.dayNum,
                                 .bookieNumber = bet.bookieNumber,
                                 .bookiePoint = bet.tickets,
                                 .isEarly = bet.isEarly,
                                 .gainReward = medals,
                                 .isToday = bet.dayNum == today,
                                 .isWin = isSettled ? isWon : open});
    if (!isWon) continue;
    BookieResultInfoRecord& result = answer.bookieResultInfo.at(bet.dayNum - 1);
    result.winBookiePoint += bet.tickets;
    result.totalGainReward += medals;
  }
  return answer;
});

// A bet that is not possible gets an empty answer, not an error. The new bet is added only after
// BetsOf has run, since settling a former event clears the list.
const Handler bet(BookieApi::BookieExec.url, [](const BookieExecReq& request, Player& player) {
  World& world = player.world;
  const SuitEvent event = EventNow(world);
  const DateTime now = world.Now();
  const bool isPossible = event.IsOpen(now) && std::ranges::count(AllBets(), request.bookieNumber) &&
                          request.bookiePoint > 0 && request.bookiePoint <= CountOf(player, ballotPebble);
  if (!isPossible) return BookieExecRes();
  const SuitBet made{event.id, event.DayAt(now), request.bookieNumber, request.bookiePoint, event.IsEarly(now)};
  BetsOf(player, event).push_back(made);
  AddStake(world, {made.eventId, made.dayNum, made.bookieNumber, made.tickets});
  return BookieExecRes{true, TakeItem(player, ballotPebble, request.bookiePoint)};
});

// The lost days before it are seen with it.
const Handler result(BookieApi::GetBookieResult.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  const SuitEvent event = EventNow(player.world);
  // Without a waiting day this is 0 and no bet is collected, as days begin at 1.
  const int waiting = WaitingDay(player, event);
  int medals = 0;
  for (SuitBet& bet : BetsOf(player, event))
    if (bet.dayNum <= waiting) medals += Collect(player, event, bet);
  GiveMedals(player, medals);
  return BookieResultRes{waiting > 0};
});

}  // namespace

// The night after the fifth day's close still counts, until 5:00.
bool IsDayOfSuits(World& world) { return EventNow(world).DayAt(world.Now()) <= eventDays; }

// The visit is not noted here, so BetsOf will still give the new tickets later. It then finds the
// bets cleared and pays nothing twice.
void SettleFormerSuits(Player& player) {
  if (player.One<SuitBetsVisit>().eventId < EventNow(player.world).id) SettleFormerEvent(player);
}

}  // namespace Standin
