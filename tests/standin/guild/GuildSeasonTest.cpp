/*
 * Checks the rules of the guild season on a World of its own, without a client or a login. A test
 * moves the world's clock, lets the season catch up, and compares standings, matches, presents and
 * kept data with the calendar. Where the result of SeasonsOf is dropped, it is called for that
 * catching up, before stored guilds or presents are read. Battles are either begun and ended by
 * hand, left to the season to decide, or reported straight to AfterGuildBattle as an outcome. The
 * last tests write a world to JSON, unset a marker and read it again, to see older data converted.
 */
#include <gmock/gmock.h>

#include <bit>

#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/model/guild/GuildModel.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "tests/standin/guild/TwinGuilds.h"

namespace Standin {

using Engine::DateTime;
using Engine::TimeSpan;

// Days count from 1 at firstDay, through all seasons: with 14 days to a season, day 15 is the
// first day of the second.
class GuildSeasonRules : public testing::Test {
 protected:
  // The clock is set before the seasons are first asked for, because the first season begins on
  // the day that the world then has.
  GuildSeasonRules() {
    world.SetNow(firstDay.AddHours(12));
    SeasonsOf(world);
  }
  // Hours may be fractions: GoTo(6, 21.5) is 21:30 on 31 December, five days after firstDay.
  void GoTo(int day, double hour = 12) { world.SetNow(firstDay.AddDays(day - 1).AddHours(hour)); }
  int Found(const std::string& name = "Moths") { return FoundGuild(ann, name).Id(); }
  // Every battle that the guild fights until then ends so.
  void FightUntil(int guildId, int day, double hour, int64_t own, int64_t others) {
    const DateTime end = firstDay.AddDays(day - 1).AddHours(hour);
    // NextMatchOf still returns a match at its start and moves on once it is over, so the loop
    // advances by setting the clock to endTime. The limit applies to the start of a battle, not to
    // its end.
    for (auto match = NextMatchOf(world, guildId); match.startTime < end; match = NextMatchOf(world, guildId)) {
      world.SetNow(match.startTime);
      // Asked again at the start, since the plan may have changed when the clock reached it.
      match = NextMatchOf(world, guildId);
      if (match.startTime >= end) break;  // the day of the final has no other battle
      BeginMatch(world, match.gvgDataId);
      world.SetNow(match.endTime);
      const bool isA = match.guildA == guildId;
      // EndMatch takes the points of side A before those of side B, so they are swapped when the
      // guild is B. A failed ASSERT leaves just this function, not the test that called it.
      ASSERT_TRUE(EndMatch(world, {match.gvgDataId, isA ? own : others, isA ? others : own}));
    }
    GoTo(day, hour);
  }
  void WinUntil(int guildId, int day, double hour = 0) { FightUntil(guildId, day, hour, 300'000, 0); }
  // What these battles bring Ann for their number in the season.
  std::vector<int> FightOn(int guildId, std::initializer_list<int> days) {
    // The outcome goes directly to AfterGuildBattle, without BeginMatch and EndMatch. Of the
    // reward ids that Ann's memory of the battle then holds, those from 13 to 17 are kept, in the
    // order of the days given; the others don't depend on the number of battles.
    constexpr int thirteenBattles = 13, firstBattle = 17;
    std::vector<int> given;
    for (const int day : days) {
      GoTo(day);
      const GuildMatch match = NextMatchOf(world, guildId);
      GuildBattleOutcome outcome{.id = {match.gvgDataId}, .startTime = match.startTime, .endTime = match.endTime};
      outcome.sideA = {.guildDataId = guildId, .members = {{.userId = ann.account.userId, .hasTakenPart = true}}};
      AfterGuildBattle::RunAll(world, outcome);
      for (const int id : MemoryOf(ann, outcome.id)->gvgRewardMstIds)
        if (id >= thirteenBattles && id <= firstBattle) given.push_back(id);
    }
    return given;
  }

  const DateTime firstDay{2026, 12, 26};
  // Members are built in this order: the world needs the relay, and ann refers into the world.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  Player& ann = world.FindOrAdd("ann");
};

TEST_F(GuildSeasonRules, ANewWorldHasAPastToShow) {
  GuildSeasons& seasons = SeasonsOf(world);
  EXPECT_EQ(DayOfSeason(world), 1);
  EXPECT_EQ(SeasonDay(world, 1), firstDay);
  // On its first day the season already shows a tournament with all rounds decided.
  EXPECT_EQ(seasons.Tournament().decidedRounds, roundCount);
  EXPECT_TRUE(seasons.Tournament().Winner());
  EXPECT_EQ(seasons.Tournament().Bracket(1).size(), 32u);
  std::set<int> groups;
  for (const auto& entry : seasons.Tournament().Bracket(2)) groups.insert(entry.GroupId());
  EXPECT_EQ(groups.size(), 4u);
  EXPECT_EQ(BestGuildsOf(world, 8).size(), 8u);
  // At noon some battles of the first day may have been decided already. Their wins are taken off,
  // so that what remains is the number the guild started with.
  const int winsToday = TalliesSince(world, firstDay)[1].wins;
  EXPECT_EQ(FindGuild(world, 1)->data.gvgWin - winsToday, 60) << "as in its table";
}

TEST_F(GuildSeasonRules, TheCalendarRepeats) {
  using enum GvgEventStateType;
  // Day 7 appears twice because its phase changes between 21:12 and 21:30. Day 15 has the phase of
  // day 1 again, and 14 * 5 + 3 = 73 is the third day of the sixth season.
  const struct {
    int day;
    double hour;
    GvgEventStateType phase;
  } cases[] = {{1, 0, Entry},
               {2, 0, EntryExpired},
               {3, 0, PreliminaryBattle},
               {4, 23, PreliminaryBattle},
               {5, 0, PreliminaryBattleLastDay},
               {6, 21.5, BeforeUltimateBattle},
               {7, 21.2, BeforeUltimateBattle},
               {7, 21.5, AfterUltimateBattle},
               {8, 0, Result},
               {14, 23.9, Result},
               {15, 0, Entry},
               {14 * 5 + 3, 0, PreliminaryBattle}};
  for (const auto& [day, hour, phase] : cases) {
    GoTo(day, hour);
    EXPECT_EQ(PhaseOf(world), phase) << "day " << day << ", hour " << hour;
  }
}

// It stood still until the old time was reached.
TEST_F(GuildSeasonRules, GoesOnAfterACorrectedClockAndCountsEachBattleOnce) {
  const int moths = Found();
  GoTo(20);
  const int day = DayOfSeason(world), eventId = SeasonsOf(world).League().gvgEventId;
  for (int today = 3; today <= 6; today++) {
    GoTo(today);
    // Going back from day 20 to day 3 counts as one day forward: on day 3 the season is at day +
    // 1, on day 6 at day + 4. That is still the same season, hence the same event id.
    EXPECT_EQ(DayOfSeason(world), day + today - 2);
    EXPECT_EQ(SeasonsOf(world).League().gvgEventId, eventId);
    const GuildMatch next = NextMatchOf(world, moths);
    EXPECT_GT(next.endTime, world.Now());
    EXPECT_LT(next.startTime, world.Now().AddDays(2));
    const auto& guild = FindGuild(world, moths)->data;
    // The guild's own counters must equal its decided matches, so a battle that is lost or counted
    // again after the clock went back shows up here.
    const auto counts = [&](const GuildMatch& match) { return match.isDecided && match.Has(moths); };
    EXPECT_EQ(guild.gvgWin + guild.gvgLose + guild.gvgDraw, std::ranges::count_if(MatchesIn(world), counts));
  }
}

// The first battle after it isn't the season's first.
TEST_F(GuildSeasonRules, ACorrectedClockBringsNoRewardOfTheSeasonTwice) {
  const int moths = Found();
  GoTo(15);
  EnterLeague(ann, true);
  // Reward 17 belongs to the first battle. It comes once, although the clock goes back from day 18
  // to day 3 before the last of the four.
  EXPECT_THAT(FightOn(moths, {16, 17, 18, 3}), testing::ElementsAre(17, 16));
}

TEST_F(GuildSeasonRules, TheFirstBattleIsRewardedAlsoWhenTheGuildEntersOnlyAfterIt) {
  const int moths = Found();
  EnterLeague(ann, true);
  // Day 15 opens a new season, into which the entry from day 1 carries over. It is withdrawn at
  // midnight, so the battle reported for that day finds the guild outside the league.
  GoTo(15, 0);
  EnterLeague(ann, false);
  EXPECT_THAT(FightOn(moths, {15}), testing::IsEmpty());
  // The clock still stands at day 15, the one day of this season on which entry is open; by day 16
  // it would be refused.
  EnterLeague(ann, true);
  EXPECT_THAT(FightOn(moths, {16}), testing::ElementsAre(17));
  EXPECT_THAT(FightOn(moths, {17}), testing::IsEmpty());
}

TEST_F(GuildSeasonRules, EveryGuildMeetsSomebodyInEachOfItsSlots) {
  for (const int day : {1, 3, 8, 13}) {
    GoTo(day, 0);
    for (const StoredGuild& guild : GuildsOf(world)) {
      const auto matches = MatchesOf(world, guild.Id(), world.Now());
      ASSERT_FALSE(matches.empty()) << guild.Id();
      EXPECT_NE(matches[0].OpponentOf(guild.Id()), 0);
      EXPECT_NE(matches[0].OpponentOf(guild.Id()), guild.Id());
    }
    // The pair holds the slot but no day, so it tells battles apart as long as the matches still
    // to come belong to a single day.
    std::set<std::pair<int, int>> taken;
    for (const GuildMatch& match : MatchesIn(world))
      if (match.startTime >= world.Now())
        for (const int guild : {match.guildA, match.guildB})
          EXPECT_TRUE(taken.emplace(match.slot, guild).second) << "two battles at once";
  }
}

TEST_F(GuildSeasonRules, ThePreliminariesAreFoughtWithinALeagueAgainstChangingOpponents) {
  std::map<std::pair<int, int>, int> meetings;
  for (const int day : {3, 4, 5}) {
    GoTo(day, 0);
    GuildLeague& league = SeasonsOf(world).League();
    for (const GuildMatch& match : MatchesIn(world)) {
      // Matches before midnight are skipped, as they were counted on their own day or don't belong
      // to the preliminaries.
      if (match.startTime < world.Now()) continue;
      EXPECT_EQ(league.Find(match.guildA)->leagueId, league.Find(match.guildB)->leagueId) << "on day " << day;
      // minmax puts the smaller id first, so A against B and B against A share one count. Over the
      // three days a pair may meet twice at most.
      EXPECT_LE(++meetings[std::minmax(match.guildA, match.guildB)], 2);
    }
  }
}

TEST_F(GuildSeasonRules, AGuildThatIsFoundedTodayFightsToday) {
  const int guild = Found();
  // The guild is founded at noon, where the constructor put the clock, and still gets the battle
  // at 21:00.
  const GuildMatch match = NextMatchOf(world, guild);
  EXPECT_EQ(match.startTime, firstDay.AddHours(21));
  ASSERT_NE(match.OpponentOf(guild), 0);
  Dissolve(world, match.OpponentOf(guild));
  EXPECT_TRUE(FindGuild(world, NextMatchOf(world, guild).OpponentOf(guild))) << "a dissolved opponent is replaced";
}

// The header counted to the new hour while the old one's battle was still to come, and after that came another.
TEST_F(GuildSeasonRules, AnotherHourCountsAfterTheNextBattle) {
  // These are slot numbers; the bit of slot n in gvgTimeType is 1 << n, so nine stands for 1 <<
  // 11.
  constexpr int nine = 11, halfPastTen = 12;
  StoredGuild& guild = FoundGuild(ann, "Moths");
  const auto next = [&] {
    const int slot = NextMatchOf(world, guild.Id()).slot;
    // Bit 0 is masked out because the guild also fights in slot 0, which isn't the hour under
    // test.
    return std::pair(SlotsInForce(guild) & ~1, slot);
  };
  SeasonsOf(world);
  ChooseSlot(world, guild, halfPastTen);
  EXPECT_EQ(next(), std::pair(1 << nine, nine));
  EXPECT_EQ(ChosenSlotOf(guild), halfPastTen) << "the league's battles begin in two days";
  // The battle at nine is over by 21:30, so the hour chosen at noon comes into force and brings
  // another battle the same evening.
  GoTo(1, 21.5);
  EXPECT_EQ(next(), std::pair(1 << halfPastTen, halfPastTen));
  GoTo(1, 23);
  ChooseSlot(world, guild, nine);
  // The choice made at 23:00 waits as well: tomorrow's battle in slot 0 comes first, and until
  // then the former hour stays in force.
  EXPECT_EQ(next(), std::pair(1 << halfPastTen, 0));  // tomorrow's first
  GoTo(2, 3);
  EXPECT_EQ(next(), std::pair(1 << nine, nine));
  EXPECT_EQ(MatchesOf(world, guild.Id(), world.Now()).back().slot, nine) << "none is left at the former hour";
  // Choosing the hour that is already in force must keep the other bit, here 13.
  guild.data.gvgTimeType |= 1 << 13;
  ChooseSlot(world, guild, nine);  // as the settings show it
  EXPECT_EQ(guild.data.gvgTimeType, 1 << nine | 1 << 13);
}

// It fought once a day, all others twice.
TEST_F(GuildSeasonRules, AGuildFightsAtTheHourThatItsLeaderChoosesAndAtTheSecondThatClientsShow) {
  StoredGuild& guild = FoundGuild(ann, "Moths");
  const int slots = std::ssize(SlotsOn(world, world.Now()));
  for (int slot = 0; slot < slots; slot++) {
    ChooseSlot(world, guild, slot);
    // Moving on to the next midnight lets a battle pass after the choice, so that the new hour is
    // in force when the day's matches are read.
    GoTo(slot + 2, 0);
    std::set<int> fought;
    for (const GuildMatch& match : MatchesOf(world, guild.Id(), world.Now())) fought.insert(match.slot);
    // This is the client's own conversion. It has to list the chosen slot first and the second
    // battle after it, or players would be shown hours at which their guild doesn't fight.
    const auto shown = Varek::GuildModel::ConvertGvgTimeTypeBitToList(guild.data.gvgTimeType, slots);
    EXPECT_EQ(shown[0], slot);
    // A superset is enough, since league or tournament battles may come on top of the two daily
    // ones.
    EXPECT_THAT(fought, testing::IsSupersetOf({slot, shown.size() > 1 ? shown[1] : 0}));
    EXPECT_GE(fought.size(), 2u) << slot;
  }
}

TEST_F(GuildSeasonRules, ABattleThatIsFoughtCountsAsItEnded) {
  const int guild = Found();
  const GuildMatch match = NextMatchOf(world, guild);
  const bool isA = match.guildA == guild;
  world.SetNow(match.startTime);
  BeginMatch(world, match.gvgDataId);
  // A match that was begun isn't decided by the season right after its end, as EndMatch may still
  // bring the real result.
  world.SetNow(match.endTime.AddMinutes(1));
  EXPECT_FALSE(FindMatch(world, match.gvgDataId)->isDecided) << "the season waits";
  EXPECT_TRUE(EndMatch(world, {match.gvgDataId, isA ? 7 : 3, isA ? 3 : 7}));
  EXPECT_FALSE(EndMatch(world, {match.gvgDataId, 0, 0})) << "nothing is decided twice";
  EXPECT_TRUE(FindMatch(world, match.gvgDataId)->IsWonBy(guild));
  EXPECT_EQ(FindGuild(world, guild)->data.gvgWin, 1);
  // The tally depends on the victory alone: 7 to 3 brings 16 tenths of ordinaryPoints, as a larger
  // score would.
  EXPECT_EQ(TalliesSince(world, match.startTime)[guild].points, ordinaryPoints * 16 / 10)
      << "however many points there were";

  GoTo(2, 21.1);
  const GuildMatch next = NextMatchOf(world, guild);
  BeginMatch(world, next.gvgDataId);
  // Nobody calls EndMatch this time. One minute after the end the season still waited; eleven
  // minutes after it, it has decided the match itself.
  world.SetNow(next.endTime.AddMinutes(11));
  EXPECT_TRUE(FindMatch(world, next.gvgDataId)->isDecided) << "who fights must come to an end";
}

// At the lowest rank five defeats once took a guild's victories, and at the highest five victories left its defeats.
TEST_F(GuildSeasonRules, VictoriesCountAtBothEndsOfTheRanks) {
  const int moths = Found();
  const auto fight = [&](bool isWon) {
    world.SetNow(NextMatchOf(world, moths).startTime);
    const GuildMatch match = NextMatchOf(world, moths);
    // Side A gets the 500 points if Ann's guild is A and shall win, or is B and shall lose.
    const bool isForA = isWon == (match.guildA == moths);
    BeginMatch(world, match.gvgDataId);
    world.SetNow(match.endTime);
    EXPECT_TRUE(EndMatch(world, {match.gvgDataId, isForA ? 500 : 0, isForA ? 0 : 500}));
    const StoredGuild& guild = *FindGuild(world, moths);
    return std::array{guild.data.guildRank, guild.rankWins, guild.rankDefeats};
  };
  // With four of each, the next battle completes five either way. The fifth defeat at rank 0
  // clears the defeats and leaves the four victories, so the one victory that follows lifts the
  // guild to rank 1 and clears both counts.
  FindGuild(world, moths)->rankWins = FindGuild(world, moths)->rankDefeats = 4;
  EXPECT_THAT(fight(false), testing::ElementsAre(0, 4, 0));
  EXPECT_THAT(fight(false), testing::ElementsAre(0, 4, 1));
  EXPECT_THAT(fight(true), testing::ElementsAre(1, 0, 0));
  StoredGuild& guild = *FindGuild(world, moths);
  // The chained assignment also puts the guild at the highest rank. A fifth victory can't raise it
  // further, but clears both counts all the same.
  const int highest = guild.data.guildRank = static_cast<int>(GuildConfigOf(world).guildRank.size()) - 1;
  guild.rankWins = guild.rankDefeats = 4;
  EXPECT_THAT(fight(true), testing::ElementsAre(highest, 0, 0));
}

// It stayed at the first for ever.
TEST_F(GuildSeasonRules, AGuildsLevelGrowsWithItsPoints) {
  const int moths = Found();
  const auto level = [&] { return FindGuild(world, moths)->data.guildLevel; };
  EXPECT_EQ(level(), 1);
  WinUntil(moths, 3);
  EXPECT_EQ(level(), 4);
  // Without the points left over from before, the one battle until noon has to earn the fifth
  // level alone, and it doesn't.
  FindGuild(world, moths)->data.guildPoint = 0;
  WinUntil(moths, 3, 12);
  EXPECT_EQ(level(), 4) << "the points of one battle don't do for the fifth";
}

// A guild of fifteen earns twice as much as one of six, and led the rankings also with defeats.
TEST_F(GuildSeasonRules, RankingsFollowVictoriesAndNotTheNumberOfMembers) {
  const int moths = Found();
  // Returns how many guilds have more points over the last season, so 0 is the first place. The
  // guild fights up to midnight of day 15 or 29, and the tally reaches back exactly one season
  // from there.
  const auto placeAfter = [&](int season, int64_t own, int64_t others) {
    const int firstDayAfter = season * daysPerSeason + 1;
    FightUntil(moths, firstDayAfter, 0, own, others);
    auto tallies = TalliesSince(world, world.Now().AddDays(-daysPerSeason));
    return std::ranges::count_if(tallies, [&](const auto& each) { return each.second.points > tallies[moths].points; });
  };
  // Losing 300,000 to 330,000 leaves more than 35 guilds ahead, while winning with just 45,000 to
  // 40,000 leaves fewer than five.
  EXPECT_GT(placeAfter(1, 300'000, 330'000), 35);
  EXPECT_LT(placeAfter(2, 45'000, 40'000), 5);
}

TEST_F(GuildSeasonRules, BattlesThatNobodySeesBringAsManyPoints) {
  using namespace GuildBattle;
  constexpr int battles = 3;
  int64_t fought = 0, unseen = 0;
  for (int seed = 1; seed <= battles; seed++) {
    StoredBattle start = BattleOfTwins(world, firstDay, seed);
    // Points grow with the number of members, so both teams are set to seven before the battle is
    // played.
    for (GuildTeam* team : {&start.teamA, &start.teamB}) team->members.resize(7);
    Battle battle(start, world.Master());
    PassTo(battle, start.endTime);
    // Three battles with two sides make six shares, so fought ends up as the average of one side
    // in one battle. The unseen battles are averaged per side in the same way, and the two may
    // differ by half at most.
    for (const Side& side : battle.sides) fought += battle.PointsOf(side) / (2 * battles);
  }
  const auto& matches = MatchesIn(world);
  const int64_t decided = std::ranges::count_if(matches, &GuildMatch::isDecided);
  for (const GuildMatch& match : matches) unseen += (match.pointsA + match.pointsB) / (2 * decided);
  EXPECT_GT(unseen, fought * 2 / 3);
  EXPECT_LT(unseen, fought * 3 / 2);
}

TEST_F(GuildSeasonRules, AnEntryHoldsUntilItIsWithdrawn) {
  int guild = Found();
  const auto takesPartOn = [&](int day) {
    GoTo(day);
    return SeasonsOf(world).League().Find(guild) != nullptr;
  };
  // The guild was founded on day 1 and never entered by hand, yet it takes part in the next
  // season. Days 15, 29, 43, 57 and 71 each open a season.
  EXPECT_TRUE(takesPartOn(15));
  EnterLeague(ann, false);
  EXPECT_FALSE(takesPartOn(29));
  EnterLeague(ann, true);
  EXPECT_TRUE(takesPartOn(43));
  // Day 46 is the fourth of its season, when entry is closed, so the new guild can't take part
  // before day 57.
  GoTo(46);
  Dissolve(world, guild);
  guild = Found("Larks");  // which had no day to enter on
  EXPECT_TRUE(takesPartOn(57));
  Dissolve(world, guild);
  guild = Found("Wrens");
  EnterLeague(ann, true);
  EnterLeague(ann, false);
  EXPECT_FALSE(takesPartOn(71)) << "withdrawn on the day it was founded";
}

TEST_F(GuildSeasonRules, WhoWinsComesFromTheLastPlaceIntoTheFinalAndIsRewardedOnce) {
  const int guild = Found();
  const auto standing = [&] { return *SeasonsOf(world).League().Find(guild); };
  EnterLeague(ann, true);
  GoTo(3, 0);
  // League 3 is where the new guild starts, and whose final it has to reach.
  EXPECT_EQ(standing().leagueId, 3);
  WinUntil(guild, 6, 12);
  // One league battle on each of days 3, 4 and 5 makes three wins; the guild's other battles don't
  // count here.
  EXPECT_EQ(standing().wins, 3);
  EXPECT_EQ(standing().rankingInSlot, 1);
  EXPECT_TRUE(standing().isFinalist);
  GoTo(finalDay, 0);
  EXPECT_EQ(MatchesOf(world, guild, world.Now()).size(), 1u) << "the header would count past the others";
  const size_t presents = PresentsOf(ann).size();
  WinUntil(guild, 8, 12);
  EXPECT_THAT(FinalsOf(world, 3),
              testing::Contains(testing::Truly([&](const auto& final) { return final.IsWonBy(guild); })));
  const size_t rewarded = PresentsOf(ann).size();
  EXPECT_GT(rewarded, presents);
  EXPECT_FALSE(ann.One<LeagueNotice>().finalRewards.empty());
  EXPECT_FALSE(FindGuild(world, guild)->titles.empty());
  GoTo(9, 0);
  EXPECT_EQ(PresentsOf(ann).size(), rewarded);
}

// After forty days they filled seven pages of presents.
TEST_F(GuildSeasonRules, BattlesWithoutThePlayerBringOnePresentOfEachKind) {
  const int guild = Found();
  const size_t before = PresentsOf(ann).size();
  std::vector<std::pair<size_t, int>> given;  // how many presents, and how much of the last
  for (const int day : {2, 3}) {
    GoTo(day);
    const GuildMatch match = NextMatchOf(world, guild);
    GuildBattleOutcome outcome{.id = {match.gvgDataId}, .startTime = match.startTime, .endTime = match.endTime};
    outcome.sideA = {.guildDataId = guild, .guildPoint = 1, .members = {{.userId = ann.account.userId}}};
    AfterGuildBattle::RunAll(world, outcome);
    // The pair must keep its first number while the second doubles: if the first battle left two
    // presents with 5 in the last, the second leaves two with 10.
    given.emplace_back(PresentsOf(ann).size() - before, PresentsOf(ann).back().num);
  }
  EXPECT_GT(given[0].first, 0u);
  EXPECT_EQ(given[1], std::pair(given[0].first, 2 * given[0].second));
}

TEST_F(GuildSeasonRules, TenBattlesTogetherBringATitle) {
  constexpr int larks = 1;
  const int moths = Found();
  int battles = 0;
  for (int day = 2; battles < 12; day++) {
    GoTo(day);
    SeasonsOf(world);
    const StoredGuild& guild = *FindGuild(world, moths);
    battles = guild.data.gvgWin + guild.data.gvgLose + guild.data.gvgDraw;
    // The count is compared with a bool, so the title must be missing below ten battles and
    // present exactly once from ten on, however many follow.
    EXPECT_EQ(std::ranges::count(guild.titles, larks, &Varek::GuildTitleDataRecord::guildTitleMstId), battles >= 10)
        << battles;
  }
}

TEST_F(GuildSeasonRules, ARoundHalvesTheTournamentAndTheLastLeavesAChampion) {
  // Thirteen guilds in groups of 4, 3, 3 and 3 leave two per group, then one. The four group
  // winners have nobody to meet in the third round, so four remain; then two, then one.
  constexpr int left[][2] = {{16, 8}, {8, 4}, {4, 4}, {2, 2}, {1, 1}};  // of 32 guilds, and of 13 in four groups
  for (int round = 1; round <= roundCount; round++) {
    GoTo(firstTournamentDay + round - 1, 23.5);
    GuildTournament& tournament = SeasonsOf(world).Tournament();
    EXPECT_EQ(tournament.decidedRounds, round);
    for (const int block : {1, 2}) {
      const auto bracket = tournament.Bracket(block);
      EXPECT_EQ(std::ranges::count(bracket, false, &TournamentEntry::isOut), left[round - 1][block - 1]) << round;
      // Whoever is still in has as many wins as there were rounds, so a round passed without an
      // opponent counts as won.
      for (const auto& entry : bracket) EXPECT_EQ(entry.wins == round, !entry.isOut);
    }
  }
  // A knockout puts one guild out per match, so 32 guilds need 31.
  EXPECT_EQ(TournamentMatches(world, 1).size(), 31u);
  EXPECT_TRUE(SeasonsOf(world).Tournament().Winner());
}

// The page of the rewards promises both.
TEST_F(GuildSeasonRules, WhoseGuildWasInTheFinalsHasAStampAndABetterBonusForTwoMonths) {
  using Stamp = Varek::Data::ChatStampSetting::ChatStampDataListRecord;
  const auto stamp = [&] {
    const auto& all = ann.All<Stamp>();
    const auto found = std::ranges::find(all, 15, &Stamp::chatStampMstId);
    // A default DateTime stands for a stamp that Ann doesn't have.
    return found == all.end() ? DateTime() : found->validTime;
  };
  GoTo(firstTournamentDay);
  // Joining on the first day of the tournament is enough: Ann shares in the reward without having
  // been a member before.
  Admit(world, *FindGuild(world, SeasonsOf(world).Tournament().Bracket(1).front().guildDataId), ann.account.userId);
  EXPECT_EQ(stamp(), DateTime());
  GoTo(firstTournamentDay + roundCount);
  SeasonsOf(world);
  EXPECT_EQ(stamp(), SeasonDay(world, firstTournamentDay).AddDays(daysPerSeason));
  // The better bonus, 2, holds in February and March and ends by April.
  for (const auto& [month, bonus] : {std::pair{1, 1}, {2, 2}, {3, 2}, {4, 1}}) {
    world.SetNow({2027, month, 10});
    EXPECT_EQ(BattleDaysOf(ann).gvgLoginBonusMstId, bonus) << "month " << month;
  }
}

TEST_F(GuildSeasonRules, AfterTheLastBattleOfADayTomorrowsIsKnownByItsKind) {
  const auto kindOf = [&](int guildId) { return static_cast<gvgType>(NextMatchOf(world, guildId).type); };
  GoTo(firstTournamentDay, 23.5);
  const auto entries = SeasonsOf(world).Tournament().entries;
  const auto find = [&](bool isOut, bool isEarly) {  // who fights before the round begins
    return *std::ranges::find_if(entries, [&](const TournamentEntry& entry) {
      // The comparison with < binds first, so isEarly is matched against whether the guild's own
      // hour lies before its slot in the tournament.
      return entry.isOut == isOut && isEarly == ChosenSlotOf(*FindGuild(world, entry.guildDataId)) < entry.slot;
    });
  };
  const auto left = find(false, false), early = find(false, true), out = find(true, false);
  EXPECT_EQ(kindOf(left.guildDataId), gvgType::TournamentGvg);
  EXPECT_EQ(NextMatchOf(world, left.guildDataId).slot, left.slot);
  EXPECT_EQ(kindOf(early.guildDataId), gvgType::BaseGvg);
  EXPECT_EQ(kindOf(out.guildDataId), gvgType::BaseGvg);
  GoTo(firstColosseumDay - 1, 23.5);
  // On the eve of the colosseum even a guild that is out of the tournament sees the special battle
  // as its next.
  EXPECT_EQ(kindOf(out.guildDataId), gvgType::SpecialGvg);
}

TEST_F(GuildSeasonRules, AGuildThatChangesItsHourStillFightsForTheLeague) {
  const int guild = Found();
  EnterLeague(ann, true);
  GoTo(2, 23.5);
  const int slot = SeasonsOf(world).League().Find(guild)->slot;
  // The field is set directly, past ChooseSlot, so the hour doesn't wait for a battle. The league
  // keeps the slot from the entry, which gives the guild three battles a day: slot 0, the league's
  // and the new one.
  RequireGuild(world, guild).data.gvgTimeType = 1 << (slot + 1);
  GoTo(4, 0);
  std::vector<int> slots;
  for (const GuildMatch& match : MatchesOf(world, guild, world.Now())) slots.push_back(match.slot);
  EXPECT_THAT(slots, testing::ElementsAre(0, slot, slot + 1));
}

TEST_F(GuildSeasonRules, ARefusedEntryChangesNothing) {
  const auto refuses = [&](bool isEntry) {
    EXPECT_THROW(EnterLeague(ann, isEntry), ApiError);
    return true;
  };
  refuses(true);  // without a guild
  const int guild = Found();
  EnterLeague(ann, true);
  // Ann founded the guild alone, so members[0] is she. As an ordinary member she can't withdraw
  // it, and the refusal must leave the entry standing.
  FindGuild(world, guild)->members[0].guildRoleMstId = Varek::guildMemberRole;
  refuses(false);
  FindGuild(world, guild)->members[0].guildRoleMstId = Varek::guildMasterRole;
  EXPECT_TRUE(SeasonsOf(world).League().Find(guild));
  EnterLeague(ann, false);
  EXPECT_FALSE(SeasonsOf(world).League().Find(guild));
  GoTo(2, 0);
  refuses(true);
}

TEST_F(GuildSeasonRules, AWorldWhoseDayHadFiveSlotsKeepsItsHours) {
  constexpr int before = 3, now = 11;  // 21:00
  const int guild = Found();
  EnterLeague(ann, true);
  GoTo(3);
  SeasonsOf(world).League().Find(guild)->slot = before;
  FindGuild(world, guild)->data.gvgTimeType = 1 << before;
  // This wish holds the slot plus one, so 4 has to become 12. The next one is a mask, in which all
  // five bits have to become all slots of the present day.
  GuildSettingsOf(ann).invitationGvgTimeType = before + 1;
  GuildSettingsOf(ann).rearguardGvgTimeType = 0b11111;  // always
  Engine::Json kept = world.Write();
  // With the marker unset, Read takes the hours for those of the older day and converts them.
  kept.Edit("shared").Edit("GuildRegister").Set("fightsRoundTheClock", false);
  world.Read(kept);
  // Ann is looked up by name, so that the check doesn't rest on the reference taken before Read.
  const auto wishes = GuildSettingsOf(*world.Find("ann"));
  EXPECT_EQ(wishes.invitationGvgTimeType, now + 1);
  EXPECT_EQ(wishes.rearguardGvgTimeType, (1 << SlotsOn(world, world.Now()).size()) - 1);
  EXPECT_EQ(SeasonsOf(world).League().Find(guild)->slot, now);
  EXPECT_EQ(ChosenSlotOf(*FindGuild(world, guild)), now);
}

TEST_F(GuildSeasonRules, AGuildThatFoughtOnceADayInAnOlderWorldFightsTwice) {
  const int guild = Found();
  // Bit 0 alone means one battle a day, in slot 0. Reading has to add a second slot and keep 0 as
  // the chosen one.
  FindGuild(world, guild)->data.gvgTimeType = 1;
  Engine::Json kept = world.Write();
  kept.Edit("shared").Edit("GuildRegister").Set("fightsTwice", false);
  world.Read(kept);
  EXPECT_EQ(std::popcount(static_cast<unsigned>(SlotsInForce(*FindGuild(world, guild)))), 2);
  EXPECT_EQ(ChosenSlotOf(*FindGuild(world, guild)), 0);
}

TEST_F(GuildSeasonRules, AnOlderWorldLearnsWhoWasAGuest) {
  Found();
  GoTo(13);
  SeasonsOf(world);
  // This is a copy, which keeps the right marks while those in the world are cleared below.
  const auto matches = MatchesIn(world);
  for (GuildMatch& match : MatchesIn(world)) match.hasGuest = false;
  Engine::Json kept = world.Write();
  kept.Edit("shared").Edit("GuildRegister").Set("marksGuests", false);
  world.Read(kept);
  SeasonsOf(world);
  for (size_t i = 0; i < matches.size(); i++) ASSERT_EQ(MatchesIn(world).at(i).hasGuest, matches[i].hasGuest) << i;
}

TEST_F(GuildSeasonRules, TheSampleGuildsOfAnOlderWorldMoveAbroadAndHersStays) {
  constexpr int lastPages = 26, thailand = 764, emberfall = 901;
  const int guild = Found();
  FindGuild(world, guild)->data.guildCountryCode = emberfall;
  // The sample guild's country is cleared so that the check proves Read filled it in, while Ann's
  // guild has to keep the one it chose.
  FindGuild(world, lastPages)->data.guildCountryCode = 0;
  Engine::Json kept = world.Write();
  kept.Edit("shared").Edit("GuildRegister").Set("comesFromEverywhere", false);
  world.Read(kept);
  EXPECT_EQ(FindGuild(world, lastPages)->data.guildCountryCode, thailand);
  EXPECT_EQ(FindGuild(world, guild)->data.guildCountryCode, emberfall);
}

TEST_F(GuildSeasonRules, AWorldThatWasKeptGoesOnAsItWouldHave) {
  GoTo(5);
  SeasonsOf(world);
  World kept{Engine::DataFolders::Package() + "/standin/data", "", relay};
  kept.Read(world.Write());
  for (World* each : {&world, &kept}) {
    // Both worlds go from day 5 to day 41 separately, across two changes of season. They agree
    // only if what decides the battles, chance included, is kept with the world or follows from
    // it.
    each->SetNow(firstDay.AddDays(40));
    SeasonsOf(*each);
  }
  EXPECT_TRUE(Engine::ToJson(SeasonsOf(kept)).Write() == Engine::ToJson(SeasonsOf(world)).Write());
  EXPECT_EQ(MatchesIn(kept).size(), MatchesIn(world).size());
  for (size_t i = 0; i < MatchesIn(world).size(); i++)
    ASSERT_EQ(MatchesIn(kept)[i].pointsA, MatchesIn(world)[i].pointsA) << i;
}

}  // namespace Standin
