/*
 * Checks the guild events: which league is shown, when a ranking is open, which tournament rounds
 * have been watched and which movies have been played. Times in the records are Japan's and are
 * converted by nine hours before use. Watched rounds and movies live in stored values, so within a
 * test each call sees what the former ones have left.
 */
#include "game/data/gvg_tournament/GvgTournamentCurrentClassValue.h"
#include "game/data/movie/MoviePlayOnceValue.h"
#include "game/model/gvg_event/GvgEventTopModel.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using GuildEvents = TablesFixture;
using Model::GvgEvent::GvgEventTopModel;
using Net::Http::GvgEvent::GetGvgEventDataRes;

TEST_F(GuildEvents, TheLeagueShownIsTheGuildsAsFarAsItIsHeld) {
  // The guild's own league is shown unless it is unknown, below the open one or out of range. With
  // league 2 open, an own league of 1 gives 2 and one of 3 gives 3; an open league of 0 counts as
  // 1, also when the own one is 9.
  const struct {
    int open;
    std::optional<int> own;
    int shown;
  } cases[] = {{0, {}, 1}, {0, 2, 2}, {0, 9, 1}, {2, {}, 2}, {2, 1, 2}, {2, 3, 3}, {3, {}, 3}, {3, 1, 3}};
  for (const auto& [open, own, shown] : cases) {
    GetGvgEventDataRes answer{.leagueOpen = open};
    // Left unset without a league of its own, which is not the same as a league with id 0.
    if (own) answer.gvgEventRankingData = {.leagueId = *own};
    EXPECT_EQ(GvgEventTopModel(answer).LeagueId(), shown) << open << " " << own.value_or(0);
  }
}

TEST_F(GuildEvents, TheRankingIsOpenBetweenItsTimesByJapansClock) {
  const std::pair<DateTime, DateTime> open{noon - hour, noon + hour}, cases[] = {open, {noon, noon + hour}};
  for (const auto& [start, end] : cases) {
    const Data::GvgEvent::GvgEventScheduleDataRecord calendar{.dispRankingStartDate = start, .dispRankingEndDate = end};
    // Only the first case starts an hour before noon, so only there is true expected.
    EXPECT_EQ(calendar.IsTodayRankingDisplay(), start == open.first);
  }
  const GvgEventTopModel top(GetGvgEventDataRes{.rankingMakeTimeStart = "2026-12-26 21:30:00"});
  // 21:30 in Japan is 12:30 in UTC. The end is not in the answer and stays the default DateTime.
  EXPECT_EQ(top.RankingMakeTimeStart(), DateTime(2026, 12, 26, 12, 30));
  EXPECT_EQ(top.RankingMakeTimeEnd(), DateTime());
}

TEST_F(GuildEvents, WatchedRoundsAreKeptUntilTheNextTournament) {
  using Watched = GvgTournamentCurrentClassValue;
  // A key is the event's number with one digit for the table behind it: 1231 is event 123 with
  // Self, 1230 the same event with Ultimate32.
  const auto keyOf = [](int event) { return Watched::GenerateKey(event, GvgTournamentTableType::Self); };
  Watched::SetCurrentClassNo(keyOf(123), 2);
  Watched::SetTargetGroupClassNo(Watched::GenerateKey(123, GvgTournamentTableType::Ultimate32), 4, 3);
  EXPECT_EQ(Watched::GetCurrentClassNo(1231), 2);
  EXPECT_EQ(Watched::GetTargetGroupCurrentClassNo(1230, 4), 3);
  EXPECT_EQ(Watched::GetTargetGroupCurrentClassNo(1230, 5), 0);

  // Even a write that finds no group moves the value on to event 124, which drops the rounds of
  // 123.
  Watched::SetTargetGroupClassNo(keyOf(124), 9, 3);  // no such group
  EXPECT_EQ(Watched::GetCurrentClassNo(1231), 0);
  Watched::SetCurrentClassNo(keyOf(123), 1);  // a former event harms no later one
  EXPECT_EQ(StoredValueBase::GetValue<Watched>().currentClassNoDic.size(), 2U);
}

TEST_F(GuildEvents, AMovieThatComesBackIsPlayedAgain) {
  // The name and the time together make the key, so the same movie with a new time counts as not
  // yet played.
  MoviePlayOnceValue::SetToPlaied("tournament", noon);
  EXPECT_TRUE(MoviePlayOnceValue::IsPlaied("tournament", noon));
  EXPECT_FALSE(MoviePlayOnceValue::IsPlaied("tournament", noon + hour));
  EXPECT_FALSE(MoviePlayOnceValue::IsPlaied("league", noon));
}

TEST_F(GuildEvents, HoursOfTheTournamentAreBits) {
  EXPECT_EQ(GvgTournamentDefine::LabelIndexOf(0), 0);
  // An hour is a single bit in the flags, while its label is a plain index, with 0 kept for no
  // hour.
  EXPECT_EQ(GvgTournamentDefine::LabelIndexOf(static_cast<int>(GvgTournamentTimeType::Time_23_00)), 13);
  EXPECT_EQ(GvgTournamentDefine::TimeTypeOf(4), static_cast<int>(GvgTournamentTimeType::Time_5_00));
}

}  // namespace Varek
