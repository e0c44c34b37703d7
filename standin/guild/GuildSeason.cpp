/*
 * Runs the guild battles by the calendar: it draws up each day's battles, decides those whose time
 * is over, counts them for leagues, guilds and players, and tells what comes next. SeasonsOf
 * drives it, catching up on missed days in order, settling ended battles and matching new guilds;
 * code that reads battles goes through it first. A battle that players fight is announced by
 * BeginMatch and reported by EndMatch, and without a report in time it is decided by strength like
 * the rest. The shared GuildSeasons and the list of battles hold all of the state.
 */
#include "standin/guild/GuildSeason.h"

#include <algorithm>
#include <bit>
#include <set>

#include "game/net/config/GetConfigRes.h"
#include "standin/Dice.h"
#include "standin/Ticker.h"
#include "standin/WorldClock.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Raids.h"

namespace Standin {

using namespace Varek;

namespace {

// A new world begins this many seasons back, so that it has former leagues and rankings at once.
// BestGuildsOf depends on there being a league before the current one.
constexpr int pastSeasons = 2, daysKept = 31;
constexpr TimeSpan patience(0, 10, 0);  // with a battle that players fight

int StrengthOf(const StoredGuild& guild) { return 100 + 10 * guild.data.guildLevel; }

// After a new choice beforeGvgTimeType holds the hours that still apply, until Decide clears it
// after the guild's next battle. 0 means that no change is pending.
int TimeTypeInForce(const StoredGuild& guild) {
  return guild.data.beforeGvgTimeType ? guild.data.beforeGvgTimeType : guild.data.gvgTimeType;
}
// Each bit is a slot. Slot 5 alone, a mask of 32, becomes 33 with the day's first slot, while two
// or more chosen slots stay as they are.
int SlotsOf(int timeType) { return std::has_single_bit(static_cast<unsigned>(timeType)) ? timeType | 1 : timeType; }
int FirstOf(int slots) { return slots ? std::countr_zero(static_cast<unsigned>(slots)) : -1; }

// --- Who meets whom

// The battles of one day, and who is already taken.
class DayPlan {
 public:
  DayPlan(World& world, GuildSeasons& seasons, DateTime day)
      : world(world), seasons(seasons), day(day), slots(SlotsOn(world, day)) {
    // Battles that exist already count as taken: a final that was added the day before, or the
    // rest of today's when MatchNewcomers plans again.
    for (const GuildMatch& match : MatchesIn(world))
      if (match.startTime.Date() == day) Take(match);
  }

  void Add(int slot, gvgType type, int round, int guildA, int guildB) {
    // A slot that the timetable doesn't have gets no battle.
    if (slot < 0 || slot >= std::ssize(slots)) return;
    auto& matches = MatchesIn(world);
    // This can move the whole list, so no pointer or reference to a battle may be held across Add.
    matches.push_back({.gvgDataId = ++seasons.lastMatchId,
                       .slot = slot,
                       .startTime = slots[slot].start,
                       .endTime = slots[slot].end,
                       .type = static_cast<int>(type),
                       .round = round,
                       .guildA = guildA,
                       .guildB = guildB});
    Take(matches.back());
  }

  void AddFinals() {
    for (int league = 1; league <= leagueCount; league++) {
      std::vector<int> finalists;
      for (const LeagueEntry& entry : seasons.League().Ranking(league))
        if (entry.isFinalist) finalists.push_back(entry.guildDataId);
      // Neighbours in the ranking meet: 1st and 2nd, 3rd and 4th. The last of an odd number gets
      // 0, which stands for no opponent.
      for (size_t i = 0; i < finalists.size(); i += 2)
        Add(MainSlotOf(world), gvgType::UltimateGvg, 0, finalists[i], i + 1 < finalists.size() ? finalists[i + 1] : 0);
    }
  }

  void AddRound(int round) {
    // Who has no opponent in this round isn't taken, so Fill finds them an ordinary battle.
    for (const auto& [guild, opponent] : PairsOf(seasons.Tournament(), round))
      if (opponent) Add(guild.slot, gvgType::TournamentGvg, round, guild.guildDataId, opponent);
  }

  // Everybody who fights in a slot and has no battle there yet, of those slots that begin later than this.
  void Fill(DateTime now) {
    const int dayOfSeason = seasons.DayOfSeason(day);
    const gvgType type = dayOfSeason >= firstColosseumDay ? gvgType::SpecialGvg : gvgType::BaseGvg;
    for (int slot = 0; slot < std::ssize(slots); slot++) {
      if (slots[slot].start <= now) continue;
      std::vector<int> waiting = WaitingIn(slot);
      while (!waiting.empty()) {
        const int guild = waiting.front();
        // Taken out of the list before the search, or the guild could be matched with itself.
        waiting.erase(waiting.begin());
        const int opponent = OpponentFor(guild, slot, waiting);
        Add(slot, type, 0, guild, opponent);
        // Erasing does two things: it takes the opponent off the waiting list, and if they weren't
        // on it, they came from the resting guilds and are a guest. This relies on Add having just
        // appended the battle.
        MatchesIn(world).back().hasGuest = std::erase(waiting, opponent) == 0;
      }
    }
  }

 private:
  // Players have nothing else on the day of their guild's final: their header counts to that alone.
  void Take(const GuildMatch& match) {
    for (const int guildId : {match.guildA, match.guildB}) {
      const StoredGuild* guild = FindGuild(world, guildId);
      const bool isWholeDay = match.type == static_cast<int>(gvgType::UltimateGvg) && guild && HasPlayers(*guild);
      // Guilds with players are taken in all slots on the day of a final, others just in the
      // battle's own slot.
      for (int slot = 0; slot < std::ssize(slots); slot++)
        if (isWholeDay || slot == match.slot) taken.insert({slot, guildId});
    }
  }
  bool HasPlayers(const StoredGuild& guild) const {
    return std::ranges::any_of(guild.members, [&](const auto& member) { return world.Find(member.userId); });
  }
  bool IsFree(int slot, int guildId) const { return !taken.contains({slot, guildId}); }

  // In the preliminaries; 0 for who isn't in the league, and on all other days.
  int LeagueOf(int guildId) const {
    const int dayOfSeason = seasons.DayOfSeason(day);
    const LeagueEntry* entry = dayOfSeason >= 3 && dayOfSeason <= 5 ? seasons.League().Find(guildId) : nullptr;
    return entry ? entry->leagueId : 0;
  }
  // In the preliminaries a guild also keeps the slot in which its battles count, when it has chosen another since.
  bool Fights(const StoredGuild& guild, int slot) const {
    return SlotsInForce(guild) >> slot & 1 || (LeagueOf(guild.Id()) && seasons.League().Find(guild.Id())->slot == slot);
  }

  // Of those who fight in the slot neighbours are about as strong.
  std::vector<int> WaitingIn(int slot) { return FreeGuilds(slot, true, StrengthOf); }
  // Who usually rests at that hour, the best match first. Players are left their rest: their header counts to the hours
  // of their guild.
  std::vector<int> GuestsFor(int guildId, int slot) {
    const int strength = StrengthOf(*FindGuild(world, guildId));
    return FreeGuilds(slot, false, [&](const StoredGuild& guild) {
      // Without a value FreeGuilds leaves the guild out. For the others, a smaller difference in
      // strength means a better match.
      return HasPlayers(guild) ? std::nullopt : std::optional(std::abs(StrengthOf(guild) - strength));
    });
  }
  // Sorts by the value of place plus a roll, so that pairings differ from day to day. A level is
  // worth 10 in StrengthOf, which makes a whim of 150 weigh as much as 15 levels. With fights set
  // it looks among those who fight in the slot, otherwise among those who rest.
  std::vector<int> FreeGuilds(int slot, bool fights,
                              const std::function<std::optional<int>(const StoredGuild&)>& place) {
    constexpr int whim = 150;
    std::vector<std::pair<int, int>> order;
    for (const StoredGuild& guild : GuildsOf(world))
      if (Fights(guild, slot) == fights && IsFree(slot, guild.Id()))
        if (const auto found = place(guild)) order.emplace_back(*found + Roll(seasons.dice, whim), guild.Id());
    std::ranges::sort(order);
    std::vector<int> ids;
    for (const auto& [key, id] : order) ids.push_back(id);
    return ids;
  }

  // The nearest whom it hasn't met for some days, if there is one. In the preliminaries somebody of its league, if need
  // be a guest. 0 when there is nobody at all.
  int OpponentFor(int guild, int slot, const std::vector<int>& waiting) {
    constexpr int daysApart = 4;
    std::set<int> known;
    for (const GuildMatch& match : MatchesIn(world))
      if (match.Has(guild) && match.startTime.AddDays(daysApart) >= day) known.insert(match.OpponentOf(guild));
    const int league = LeagueOf(guild);
    // Outside the preliminaries LeagueOf is 0 for everybody, so all are peers then.
    const auto isPeer = [&](int other) { return LeagueOf(other) == league; };
    const auto isNewPeer = [&](int other) { return isPeer(other) && !known.contains(other); };
    const auto isAnybody = [](int) { return true; };
    int opponent = 0;
    // Besides telling whether it has found somebody, this sets opponent, which the chain of
    // searches below relies on.
    const auto find = [&](const std::vector<int>& others, const auto& suits) {
      const auto found = std::ranges::find_if(others, suits);
      if (found != others.end()) opponent = *found;
      return opponent > 0;
    };
    if (find(waiting, isNewPeer)) return opponent;
    // Outside the league, a recent opponent who is waiting anyway is preferred to waking a guest.
    // League guilds first look for a new peer among the guests.
    if (!league && find(waiting, isPeer)) return opponent;
    const std::vector<int> guests = GuestsFor(guild, slot);
    // The conditions loosen step by step: new peers, then peers met lately, and only at last
    // guilds of another league.
    const bool isFound = find(guests, isNewPeer) || find(waiting, isPeer) || find(guests, isPeer) ||
                         find(guests, isAnybody) || find(waiting, isAnybody);
    return isFound ? opponent : 0;
  }

  World& world;
  GuildSeasons& seasons;
  const DateTime day;
  const std::vector<SlotTimes> slots;
  std::set<std::pair<int, int>> taken;  // slot and guild
};

// --- How it ends

// Points bring feathers, too. Who is alone in a guild gets all of its points.
void AddColosseumPoints(World& world, const GuildSeasons& seasons, const GuildMatch& match,
                        const std::vector<MemberPoints>& deeds) {
  constexpr int item = 1, larksFeather = 102, pointsPerFeather = 10'000, mostInBattle = 5;
  for (const int guildId : {match.guildA, match.guildB}) {
    const StoredGuild* guild = FindGuild(world, guildId);
    if (!guild || guild->members.empty()) continue;
    for (const auto& member : guild->members) {
      Player* player = world.Find(member.userId);
      if (!player) continue;
      const auto deed = std::ranges::find(deeds, member.userId, &MemberPoints::userId);
      auto& earned = player->One<ColosseumPoints>();
      const int eventId = seasons.leagues.back().gvgEventId;
      // The first battle of a new event starts the count again from nothing.
      if (earned.eventId != eventId) earned = {.eventId = eventId};
      const int64_t feathersBefore = earned.points / pointsPerFeather;
      // There are three cases: the points listed for this player, nothing if others are listed but
      // not they, or an equal share of the guild's points if there is no list, as after
      // DecideByStrength.
      earned.points += deed != deeds.end() ? deed->points
                       : deeds.empty()     ? match.PointsOf(guildId) / std::ssize(guild->members)
                                           : 0;
      // Counts the steps of 10,000 that were passed: from 8,000 to 27,000 brings 2. What exceeds
      // five in a battle isn't made up later, because the next count starts from the new points.
      const int feathers = std::min(static_cast<int>(earned.points / pointsPerFeather - feathersBefore), mostInBattle);
      earned.feathers += feathers;
      if (feathers > 0) PutPresent(*player, item, larksFeather, feathers, "From the colosseum days");
    }
  }
}

void FollowRank(World& world, StoredGuild& guild, const GuildMatch& match) {
  if (match.IsDraw()) return;
  const bool isWon = match.IsWonBy(guild.Id());
  int& count = isWon ? guild.rankWins : guild.rankDefeats;
  if (++count < (isWon ? winsToRise : defeatsToFall)) return;
  count = 0;
  const int highest = static_cast<int>(GuildConfigOf(world).guildRank.size()) - 1;
  const int rank = std::clamp(guild.data.guildRank + (isWon ? 1 : -1), 0, highest);
  // A defeat at the lowest rank has only reset the defeats above, so the victories towards the
  // next rank are kept.
  const bool isNew = std::exchange(guild.data.guildRank, rank) != rank;
  // Victories make up for defeats also at the top, or no guild could stay there.
  if (isNew || isWon) guild.rankWins = guild.rankDefeats = 0;
}

// One level after a battle, also for a guild whose points would do for more.
void GrowByPoints(GuildDataRecord& guild) {
  constexpr int pointsOfFirstLevel = 225;  // with 90,000 a guild has level 20
  const int64_t next = guild.guildLevel + 1;
  if (guild.guildPoint >= pointsOfFirstLevel * next * next) guild.guildLevel++;
}

// The titles that tell what a guild has done. Others are rewards.
void GiveEarnedTitles(World& world, StoredGuild& guild, const GuildMatch& match) {
  constexpr int larks = 1, nightShift = 2, regulars = 3;
  constexpr int battlesTogether = 10, victoriesByNight = 100, bestPlaces = 10;
  constexpr int nightBegins = 22, nightEnds = 5;
  const GuildDataRecord data = GuildDataOf(world, guild);
  const int hour = WorldClock::Here(match.startTime).Hour();
  // The night goes past midnight, hence the "or": a start at 22:00 or 4:59 counts, one at 5:00
  // doesn't. Counted before the check below, so the hundredth victory itself brings the title.
  if (match.IsWonBy(guild.Id()) && (hour >= nightBegins || hour < nightEnds)) guild.nightWins++;
  if (data.gvgWin + data.gvgLose + data.gvgDraw >= battlesTogether) GiveGuildTitle(world, guild, larks);
  if (guild.nightWins >= victoriesByNight) GiveGuildTitle(world, guild, nightShift);
  if (data.ranking <= bestPlaces) GiveGuildTitle(world, guild, regulars);
}

void CountForGuild(World& world, const GuildMatch& match, int guildId) {
  StoredGuild* guild = FindGuild(world, guildId);
  if (!guild) return;
  // Those that players lead grow faster, or a new one would always be the last.
  const int pointsForBattle = IsLedByPlayer(world, *guild) ? 2'000 : 1'000;
  (match.IsDraw() ? guild->data.gvgDraw : match.IsWonBy(guildId) ? guild->data.gvgWin : guild->data.gvgLose)++;
  // CountedPointsOf is on the scale of ordinaryPoints, so a guild's share doesn't depend on how
  // high a battle was scored. A winner with 60% of the points gets about 1,466 here, or 2,933 if a
  // player leads the guild.
  guild->data.guildPoint += static_cast<int>(CountedPointsOf(match, guildId) * pointsForBattle / ordinaryPoints);
  GrowByPoints(guild->data);
  GiveEarnedTitles(world, *guild, match);
  FollowRank(world, *guild, match);
}

void Decide(World& world, GuildSeasons& seasons, GuildMatch& match, const GuildMatchResult& result) {
  // The points have to be in the battle first, since everything below asks it who has won.
  match.pointsA = result.pointsA;
  match.pointsB = result.pointsB;
  match.isDecided = true;
  std::erase(seasons.awaited, match.gvgDataId);
  // Counted also for the seasons before the founding day, or their leagues would have no ranking.
  CountForLeague(seasons.League(), match);
  if (match.startTime < seasons.FoundingDay()) return;  // the sample guilds' figures contain what was before
  CountForGuild(world, match, match.guildA);
  CountForGuild(world, match, match.guildB);
  if (seasons.DayOfSeason(match.startTime) >= firstColosseumDay)
    AddColosseumPoints(world, seasons, match, result.members);
  for (const int guildId : {match.guildA, match.guildB}) {
    StoredGuild* guild = FindGuild(world, guildId);
    if (!guild) continue;
    // Only after the points have been shared out, so that a member marked for removal still gets
    // their part.
    DismissReserved(world, *guild);
    guild->data.beforeGvgTimeType = 0;  // newly chosen hours count from here on
  }
}

GuildMatchResult DecideByStrength(World& world, GuildSeasons& seasons, const GuildMatch& match) {
  const auto pointsOf = [&](int guildId, int opponentId) -> int64_t {
    const StoredGuild *guild = FindGuild(world, guildId), *opponent = FindGuild(world, opponentId);
    if (!guild) return 0;
    const int own = StrengthOf(*guild), other = opponent ? StrengthOf(*opponent) : own;
    // Each side's share of the strength, varied by a roll. Levels 10 and 5 are strengths 200 and
    // 150, which gives 200/350 of twice ordinaryPoints, about 1.14 times it, before the roll. A
    // missing opponent counts as equally strong.
    return int64_t{ordinaryPoints} * 2 * own / (own + other) * (60 + Roll(seasons.dice, 80)) / 100;
  };
  GuildMatchResult result{match.gvgDataId, pointsOf(match.guildA, match.guildB), pointsOf(match.guildB, match.guildA)};
  // Battles decided here thus don't end in a draw.
  if (result.pointsA == result.pointsB) result.pointsA++;
  return result;
}

void AfterResults(World& world, GuildSeasons& seasons) {
  RankLeague(seasons.League());
  FinishRounds(world, seasons);
}

// Decides what has ended by then.
void Settle(World& world, GuildSeasons& seasons, DateTime time) {
  bool hasChanged = false;
  for (GuildMatch& match : MatchesIn(world)) {
    if (match.isDecided || match.endTime > time) continue;
    // An awaited battle that ended at 21:30 is left to its players until 21:40. After that it is
    // decided here as well.
    if (std::ranges::count(seasons.awaited, match.gvgDataId) && match.endTime + patience > time) continue;
    Decide(world, seasons, match, DecideByStrength(world, seasons, match));
    hasChanged = true;
  }
  // Ranking once after the loop is enough, as no decision reads the places.
  if (hasChanged) AfterResults(world, seasons);
}

// --- The calendar

void BeginDay(World& world, GuildSeasons& seasons, DateTime day) {
  // Settled first, because the steps below read yesterday's results. With the patience added,
  // awaited battles that ended by midnight are decided, too.
  Settle(world, seasons, day + patience);
  std::erase_if(MatchesIn(world), [&](const GuildMatch& match) { return match.startTime.AddDays(daysKept) < day; });
  const int dayOfSeason = seasons.DayOfSeason(day);
  if (dayOfSeason == 1) OpenLeague(world, seasons, day);
  if (dayOfSeason == 2) CloseEntries(world, seasons.League());
  if (dayOfSeason == finalDay - 1) ChooseFinalists(seasons.League());
  if (dayOfSeason == finalDay + 1) GiveLeagueRewards(world, seasons);
  if (dayOfSeason == firstTournamentDay) DrawTournament(world, seasons, day);

  // Planned only after the steps above, since leagues, slots and the tournament's draw decide who
  // may meet whom. Rounds come before Fill, which takes whoever is still free.
  DayPlan plan(world, seasons, day);
  if (dayOfSeason >= firstTournamentDay && dayOfSeason < firstTournamentDay + roundCount)
    plan.AddRound(dayOfSeason - firstTournamentDay + 1);
  // A moment before midnight, as Fill skips slots that start at or before the given time and one
  // may start at 0:00. Slots that are already over get their battles as well, and Settle decides
  // them.
  plan.Fill(day - TimeSpan(1));
  // Added a day ahead, so that NextMatchOf can tell the opponent and tomorrow's plan finds the
  // finalists taken.
  if (dayOfSeason == finalDay - 1) DayPlan(world, seasons, day.AddDays(1)).AddFinals();
  // Until here the day counts as not begun. Nothing that BeginDay calls may go through SeasonsOf,
  // which would begin the same day again.
  seasons.matchedDays++;
}

// A number that changes with the guilds' ids, their order or their hours in force, but not with
// their levels or points. It stays below 2 to the power of 48.
int64_t MarkOf(const std::vector<StoredGuild>& guilds) {
  uint64_t mark = guilds.size();
  for (const StoredGuild& guild : guilds)
    mark = (mark * 31 + guild.Id()) * 31 + static_cast<unsigned>(SlotsInForce(guild));
  return static_cast<int64_t>(mark % (uint64_t{1} << 48));
}

// Guilds have been founded or dissolved, or fight at another hour.
void MatchNewcomers(World& world, GuildSeasons& seasons, DateTime now) {
  const int64_t mark = MarkOf(GuildsOf(world));
  if (std::exchange(seasons.guildsMark, mark) == mark) return;
  // Drops ordinary battles that are still to come and have lost a side, either because the guild
  // is gone or because it no longer fights in that slot. A guest never did, so it only has to
  // exist. Rounds and finals stay.
  std::erase_if(MatchesIn(world), [&](const GuildMatch& match) {
    const auto comes = [&](int guildId, bool isGuest) {
      const StoredGuild* guild = FindGuild(world, guildId);
      return guild && (isGuest || SlotsInForce(*guild) >> match.slot & 1);
    };
    return match.startTime > now && match.round == 0 && match.type != static_cast<int>(gvgType::UltimateGvg) &&
           !(comes(match.guildA, false) && comes(match.guildB, match.hasGuest));
  });
  // The plan has to be made after the removal, as it marks the guilds of remaining battles as
  // taken.
  DayPlan(world, seasons, now.Date()).Fill(now);
}

GuildMatch* Find(World& world, int gvgDataId) {
  const auto found = std::ranges::find(MatchesIn(world), gvgDataId, &GuildMatch::gvgDataId);
  // Battles that were only foretold by NextMatchOf have no id, so ids below 1 find nothing.
  return gvgDataId < 1 || found == MatchesIn(world).end() ? nullptr : &*found;
}

// When the next battle ends or the next day begins.
DateTime NextTime(World& world, const GuildSeasons& seasons) {
  DateTime next = seasons.firstDay.AddDays(seasons.matchedDays);
  for (const GuildMatch& match : MatchesIn(world)) {
    const bool isAwaited = std::ranges::count(seasons.awaited, match.gvgDataId) > 0;
    // Awaited battles come up only when their patience is over, or the ticker would wake for them
    // in vain.
    if (!match.isDecided) next = std::min(next, isAwaited ? match.endTime + patience : match.endTime);
  }
  return next;
}

// A clock that was ahead has been corrected. The season moves with it: today follows the last day that it has seen, and
// what has counted stays as it is. Within a day it is caught up anyway.
void FollowCorrectedClock(World& world, GuildSeasons& seasons) {
  // If the next day to begin is the 21st and the clock now says the 10th, everything moves back by
  // 11 days, and the 10th is begun next. Both are dates, so battles keep their hours.
  const TimeSpan ahead = seasons.firstDay.AddDays(seasons.matchedDays) - world.Now().Date();
  // One day is normal, as the next day to begin is tomorrow.
  if (ahead <= TimeSpan::FromDays(2)) return;
  seasons.firstDay -= ahead;
  for (GuildLeague& league : seasons.leagues) league.firstDay -= ahead;
  for (GuildTournament& tournament : seasons.tournaments) tournament.firstDay -= ahead;
  for (GuildMatch& match : MatchesIn(world)) {
    match.startTime -= ahead;
    match.endTime -= ahead;
  }
  for (GuildRaid& raid : world.shared.All<GuildRaid>()) {
    raid.lastDeed -= ahead;
    raid.endTime -= ahead;
    for (RaidPlace& place : raid.places)
      if (place.questStageMstId) place.openTime -= ahead;
  }
}

// A season that somebody has asked about goes on by itself, so that rewards come when they are due.
const Ticker goOn([](World& world) {
  const GuildSeasons& seasons = world.shared.One<GuildSeasons>();
  if (!seasons.leagues.empty() && seasons.nextTime <= world.Now()) SeasonsOf(world);
});

}  // namespace

DateTime GuildSeasons::FoundingDay() const { return firstDay.AddDays(pastSeasons * daysPerSeason); }
int GuildSeasons::DayOfSeason(DateTime time) const {
  // Counts from 1 and starts over after each season. Times before the first day count as day 1.
  return std::max(0, static_cast<int>((time - firstDay).TotalDays())) % daysPerSeason + 1;
}

GuildSeasons& SeasonsOf(World& world) {
  GuildsOf(world);  // brings the seasons of an older world to today's slots, too
  GuildSeasons& seasons = world.shared.One<GuildSeasons>();
  const DateTime now = world.Now();
  if (seasons.leagues.empty()) seasons.firstDay = now.Date().AddDays(-pastSeasons * daysPerSeason);
  FollowCorrectedClock(world, seasons);
  // One day at a time, even after a long break, because each day builds on the results of the one
  // before. In a new world this runs through both past seasons and today.
  for (DateTime day; (day = seasons.firstDay.AddDays(seasons.matchedDays)) <= now;) BeginDay(world, seasons, day);
  // nextTime saves going through all battles on each call when nothing can have ended.
  if (seasons.nextTime <= now) Settle(world, seasons, now);
  MatchNewcomers(world, seasons, now);
  seasons.nextTime = NextTime(world, seasons);
  return seasons;
}

std::vector<SlotTimes> SlotsOn(World& world, DateTime day) {
  std::vector<SlotTimes> slots;
  const auto& config = world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig;
  if (!config) return slots;
  for (const auto& slot : config->timetable) {
    const DateTime start = day.Date() + slot.battleStartTime.TimeOfDay();
    const DateTime end = day.Date() + slot.battleEndTime.TimeOfDay();
    // An end that isn't after the start belongs to the next day: a slot from 23:30 to 0:10 ends
    // tomorrow.
    slots.push_back({start, end > start ? end : end.AddDays(1)});
  }
  return slots;
}

int MainSlotOf(World& world) {
  constexpr int evening = 21;
  const auto slots = SlotsOn(world, world.Now());
  const auto main = std::ranges::find_if(slots, [](const SlotTimes& slot) { return slot.start.Hour() >= evening; });
  // The first slot that starts at 21:00 or later, otherwise the last one. With an empty timetable
  // this is -1, which callers have to expect.
  return static_cast<int>(std::min<ptrdiff_t>(main - slots.begin(), std::ssize(slots) - 1));
}

std::vector<DateTime> NextStarts(World& world) {
  constexpr int minutesToGetReady = 15;
  const DateTime ready = world.Now().AddMinutes(minutesToGetReady);
  std::vector<DateTime> starts;
  // Less than 15 minutes are too few to get ready: at 20:50 the slot of 21:00 is given as
  // tomorrow's.
  for (const SlotTimes& slot : SlotsOn(world, ready))
    starts.push_back(slot.start < ready ? slot.start.AddDays(1) : slot.start);
  return starts;
}

bool IsByDay(DateTime time) {
  constexpr int morningEnds = 11, nightBegins = 23;
  const int hour = WorldClock::Here(time).Hour();
  return hour >= morningEnds && hour < nightBegins;
}

int SlotsInForce(const StoredGuild& guild) { return SlotsOf(TimeTypeInForce(guild)); }

// Reads the latest choice, even while SlotsInForce still follows the former hours.
int ChosenSlotOf(const StoredGuild& guild) { return FirstOf(guild.data.gvgTimeType); }

int WithSecondSlot(World& world, int slot) {
  const auto slots = SlotsOn(world, world.Now());
  // Slots by day come first, then those farthest from the given one around the clock: 14 hours
  // later is just 10 hours apart.
  const auto worth = [&](int other) {
    const TimeSpan gap = slots[std::max(slot, other)].start - slots[std::min(slot, other)].start;
    return std::pair(IsByDay(slots[other].start), std::min(gap, TimeSpan::FromDays(1) - gap));
  };
  // 0 is the day's first slot, which SlotsOf adds to a single one anyway, so another has to be
  // worth more. Only later slots are tried, because ChosenSlotOf reads the lowest bit back as the
  // one chosen.
  int second = 0;
  for (int other = slot + 1; other < std::ssize(slots); other++)
    if (worth(other) > worth(second)) second = other;
  return 1 << slot | (second ? 1 << second : 0);
}

void ChooseSlot(World& world, StoredGuild& guild, int slot) {
  if (slot == ChosenSlotOf(guild)) return;
  SeasonsOf(world);  // a battle that has ended by now isn't the next one
  // Has to be read before the new choice is stored. Who chooses twice before a battle keeps the
  // hours that are really in force.
  guild.data.beforeGvgTimeType = TimeTypeInForce(guild);
  guild.data.gvgTimeType = WithSecondSlot(world, slot);
}

std::vector<GuildMatch> MatchesOf(World& world, int guildDataId, DateTime day) {
  SeasonsOf(world);
  std::vector<GuildMatch> matches;
  for (const GuildMatch& match : MatchesIn(world))
    if (match.Has(guildDataId) && match.startTime.Date() == day.Date()) matches.push_back(match);
  std::ranges::sort(matches, {}, &GuildMatch::startTime);
  return matches;
}

GuildMatch NextMatchOf(World& world, int guildDataId) {
  const StoredGuild* guild = FindGuild(world, guildDataId);
  if (!guild) return {};
  const DateTime now = world.Now();
  // A battle that is still being fought counts as the next one.
  for (const GuildMatch& match : MatchesOf(world, guildDataId, now))
    if (match.endTime > now) return match;
  // Tomorrow's opponents are not known yet, but for those of a final.
  GuildSeasons& seasons = SeasonsOf(world);
  const DateTime tomorrow = now.AddDays(1);
  if (const auto finals = MatchesOf(world, guildDataId, tomorrow); !finals.empty()) return finals[0];
  // Round 1 is left out, as it is drawn only on its own day.
  const int dayOfSeason = seasons.DayOfSeason(tomorrow), round = dayOfSeason - firstTournamentDay + 1;
  const TournamentEntry* entry = round > 1 && round <= roundCount ? seasons.Tournament().Find(guildDataId) : nullptr;
  const auto slots = SlotsOn(world, tomorrow);
  const int own = FirstOf(SlotsInForce(*guild));
  // A round counts if it isn't later than the guild's own first slot. Otherwise the ordinary
  // battle comes before it.
  const bool isRound = entry && seasons.Tournament().HasOpponent(*entry, round) && (own < 0 || entry->slot <= own);
  const int slot = isRound ? entry->slot : own;
  if (slot < 0 || slot >= std::ssize(slots)) return {};
  // Only foretold and not in the list: it has neither an id nor an opponent.
  return {.slot = slot,
          .startTime = slots[slot].start,
          .endTime = slots[slot].end,
          .type = static_cast<int>(isRound                            ? gvgType::TournamentGvg
                                   : dayOfSeason >= firstColosseumDay ? gvgType::SpecialGvg
                                                                      : gvgType::BaseGvg),
          .round = isRound ? round : 0,
          .guildA = guildDataId};
}

std::optional<GuildMatch> FindMatch(World& world, int gvgDataId) {
  SeasonsOf(world);
  const GuildMatch* match = Find(world, gvgDataId);
  return match ? std::optional(*match) : std::nullopt;
}

void BeginMatch(World& world, int gvgDataId) {
  GuildSeasons& seasons = SeasonsOf(world);
  const GuildMatch* match = Find(world, gvgDataId);
  // Being awaited gives the battle ten more minutes after its end before Settle decides it.
  if (match && !match->isDecided && !std::ranges::count(seasons.awaited, gvgDataId))
    seasons.awaited.push_back(gvgDataId);
}

bool EndMatch(World& world, const GuildMatchResult& result) {
  GuildSeasons& seasons = SeasonsOf(world);
  GuildMatch* match = Find(world, result.gvgDataId);
  // SeasonsOf has just settled what was overdue, so a result that comes after the patience is
  // refused.
  if (!match || match->isDecided) return false;
  Decide(world, seasons, *match, result);
  AfterResults(world, seasons);
  return true;
}

int64_t CountedPointsOf(const GuildMatch& match, int guildId) {
  constexpr int64_t all = 2 * ordinaryPoints, prize = all / 3;
  // A third of the whole goes to the winner, the rest is split by points. If ordinaryPoints were
  // 1,500, a battle of 600 to 400 would give 1,200 + 1,000 and 800. The lower limit of 1 avoids
  // dividing by zero when neither side has scored.
  return (all - prize) * match.PointsOf(guildId) / std::max<int64_t>(1, match.pointsA + match.pointsB) +
         (match.IsWonBy(guildId) ? prize : 0);
}

std::map<int, GuildTally> TalliesSince(World& world, DateTime time) {
  SeasonsOf(world);
  std::map<int, GuildTally> tallies;
  for (const GuildMatch& match : MatchesIn(world)) {
    if (!match.isDecided || match.endTime < time) continue;
    for (const int guildId : {match.guildA, match.guildB}) {
      // The empty side of a battle without an opponent isn't a guild.
      if (guildId < 1) continue;
      GuildTally& tally = tallies[guildId];
      (match.IsDraw() ? tally.draws : match.IsWonBy(guildId) ? tally.wins : tally.defeats)++;
      // Those of players are nobody's guests, and would fall behind who fights more often.
      if (!match.hasGuest || guildId == match.guildA) tally.points += CountedPointsOf(match, guildId);
    }
  }
  return tallies;
}

int DayOfSeason(World& world) { return SeasonsOf(world).DayOfSeason(world.Now()); }

DateTime SeasonDay(World& world, int day) { return SeasonsOf(world).League().firstDay.AddDays(day - 1); }

std::vector<int> BestGuildsOf(World& world, size_t count) {
  GuildSeasons& seasons = SeasonsOf(world);
  const bool isOver = seasons.DayOfSeason(world.Now()) > finalDay;
  // Until the final is over the league before still tells who is best.
  const GuildLeague& league = isOver ? seasons.League() : seasons.leagues[seasons.leagues.size() - 2];
  std::vector<int> best;
  // League by league, so the last of league 1 comes before the first of league 2. Guilds that are
  // gone are passed over, and the next one moves up.
  for (int leagueId = 1; leagueId <= leagueCount; leagueId++)
    for (const LeagueEntry& entry : league.Ranking(leagueId))
      if (best.size() < count && FindGuild(world, entry.guildDataId)) best.push_back(entry.guildDataId);
  return best;
}

}  // namespace Standin
