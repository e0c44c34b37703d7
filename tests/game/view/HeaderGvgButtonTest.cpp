/*
 * Checks the countdown to a guild's battles in two ways: in seconds, from a day's slots and
 * special battles, and as the status and text a button shows for one scheduled battle. The first
 * test changes copies of one plain day and asks each for the time to the next battle. The second
 * moves the clock past a single battle. The current time is handed in, so the results don't depend
 * on when the tests run.
 */
#include <gtest/gtest.h>

#include "game/view/common_canvas/header/HeaderGvgButton.h"

namespace Varek::View::CommonCanvas {
namespace {

DateTime At(int day, int hour, int minute = 0) { return DateTime(2026, 5, day, hour, minute); }
constexpr int hour = 3600;

// On the 10th, in a guild that fights at 20:00 and 22:00 for an hour.
GvgDay Day(DateTime now) {
  return {.now = now, .isInGuild = true, .slots = {{{At(10, 20), At(10, 21)}, 1}, {{At(10, 22), At(10, 23)}, 2}}};
}

}  // namespace

TEST(GvgDayTest, CountsToTheNextBattle) {
  using Tournament = GvgDay::Tournament;
  const GvgDay::Span evening{At(10, 21), At(10, 22)}, tomorrow{At(11, 21), At(11, 22)}, morning{At(10, 9), At(10, 10)};
  // Takes the day by value, so a change stays within its own case.
  const auto with = [](GvgDay day, auto change) {
    change(day);
    return day;
  };
  // From noon, 8 hours lead to the 20:00 slot and 32 hours to the same slot tomorrow, with today's
  // left out. At 21:00 an ultimate battle tomorrow comes before today's 22:00 slot, hence 24 hours
  // and not 1. A further tournament round today gives 0, though it starts 9 hours later.
  const struct {
    const char* name;
    GvgDay day;
    int seconds;
  } cases[] = {
      {"the first slot", Day(At(10, 12)), 8 * hour},
      {"the second slot", Day(At(10, 21)), hour},
      {"tomorrow's first slot", Day(At(10, 23)), 21 * hour},
      {"any slot, without a guild", with(Day(At(10, 21)), [](auto& day) { day.isInGuild = false; }), hour},
      {"without a guild the day begins with term 1",
       with(Day(At(10, 23)),
            [](auto& day) {
              day.isInGuild = false;
              day.slots[1].battleTerm = 1;
            }),
       23 * hour},
      {"an ultimate battle today", with(Day(At(10, 12)), [&](auto& day) { day.ultimate = evening; }), 9 * hour},
      {"one tomorrow doesn't count before today's battles",
       with(Day(At(10, 12)), [&](auto& day) { day.ultimate = tomorrow; }), 8 * hour},
      {"one tomorrow counts after the first", with(Day(At(10, 21)), [&](auto& day) { day.ultimate = tomorrow; }),
       24 * hour},
      {"after one there are no more today", with(Day(At(10, 12)), [&](auto& day) { day.ultimate = morning; }),
       32 * hour},
      {"a tournament round", with(Day(At(10, 12)), [&](auto& day) { day.tournament = Tournament{false, evening}; }),
       9 * hour},
      {"who has lost today fights tomorrow",
       with(Day(At(10, 12)), [&](auto& day) { day.tournament = Tournament{true, morning}; }), 32 * hour},
      {"the next round is on today",
       with(Day(At(10, 12)), [&](auto& day) { day.tournament = Tournament{false, morning, evening}; }), 0},
  };
  for (const auto& [name, day, seconds] : cases) EXPECT_EQ(day.SecondsToBattle(), seconds) << name;
  // 20:30 lies in the first slot and leaves 1800 seconds; 23:30 lies in none and gives 0.
  EXPECT_EQ(Day(At(10, 20, 30)).SecondsToEnd(), hour / 2);
  EXPECT_EQ(Day(At(10, 23, 30)).SecondsToEnd(), 0);
  EXPECT_EQ(with(Day(At(10, 9, 30)), [&](auto& day) { day.ultimate = morning; }).SecondsToEnd(), hour / 2);
}

TEST(HeaderGvgButtonTest, FollowsTheServersSchedule) {
  using enum CurrentGvgButtonStatus;
  DeviceClock::SetZone("Asia/Tokyo");
  HeaderGvgButton::CurrentGvgScheduleModel battle;
  battle.type = 2;
  battle.eveTime = At(10, 19, 55);
  battle.startTime = At(10, 20);
  battle.endTime = At(10, 21);
  using Look = HeaderGvgButton::Look;
  // Holds the battle by reference, so the change of type further down counts too.
  const auto look = [&](DateTime now) { return HeaderGvgButton::LookAt(now, battle); };
  EXPECT_EQ(look(At(10, 18)), (Look{normal, "2:00:00"}));
  EXPECT_EQ(look(At(10, 19, 56)), (Look{waitTime, "0:04:00"}));
  EXPECT_EQ(look(At(10, 20, 30)), (Look{inBattle, "30:00"}));
  EXPECT_EQ(look(At(10, 21, 1)), (Look{normal, "--:--:--"}));
  EXPECT_EQ(HeaderGvgButton::LookAt(At(10, 18), {}), (Look{normal, "--:--:--"}));
  battle.type = 1;  // nobody may fight
  // The status falls back to normal, but the countdown to the end goes on.
  EXPECT_EQ(look(At(10, 20, 30)), (Look{normal, "30:00"}));
}

}  // namespace Varek::View::CommonCanvas
