/*
 * Plays seven days in a row, each in a run of its own, with the clock set forward by a day in
 * between. The first day and the later ones have their own course, built from the steps of
 * NewcomerWalk. What the server holds at the end of a day is carried in an Evening and must be
 * found unchanged the next day. The story goes on wherever the server's records say it stopped, so
 * a lost stage is met again.
 */
#include <fmt/format.h>

#include "game/model/user/UserModel.h"
#include "partner/Identity.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/whole_game/NewcomerWalk.h"

namespace Play {

// A week of somebody who plays half an hour a day, by taps and with nothing arranged but the clock. Each day she takes
// what waits for her, draws, dresses and improves, looks into an event that she doesn't know yet, and goes on with the
// story. Only in ./test --long.
struct FirstWeekStory : NewcomerWalk {
  // The tap path leads to the stage on the event's own screen; the stage id is what the server is
  // asked about afterwards.
  struct Event {
    int questStageMstId, questAreaMstId;
    const char* stage;
  };
  // The default comparison covers all four values, so a single card or coin too many shows.
  struct Evening {
    int gold = 0, crystals = 0, rank = 0;
    size_t cards = 0;
    bool operator==(const Evening&) const = default;
  };

  // The order in these lists is the order of play, not that of the ids: 2301 comes before 2201,
  // which ends this arc.
  static constexpr StoryStage theMorningAfter[] = {{2101, 1, 0, 0, 0}, {2301, 1, 1, 0, 0}, {2201, 1, 0, 1, 0}};
  static constexpr StoryStage broadDaylight[] = {
      {2401, 2, 0, 0, 0}, {2402, 2, 0, 0, 1}, {2501, 2, 1, 0, 0}, {2601, 2, 0, 1, 0}, {2602, 2, 0, 1, 1}};
  static constexpr StoryStage bothAtOnce[] = {
      {2801, 3, 0, 0, 0}, {2802, 3, 0, 0, 1}, {2901, 3, 1, 0, 0}, {3001, 3, 0, 1, 0}, {3002, 3, 0, 1, 1}};
  static constexpr StoryStage theLastCandle[] = {{3101, 4, 0, 0, 0}, {3401, 4, 1, 0, 0}, {3201, 4, 0, 1, 0},
                                                 {3501, 4, 1, 1, 0}, {3301, 4, 0, 2, 0}, {3601, 4, 1, 2, 0},
                                                 {3701, 4, 0, 3, 0}};
  // From the second day on.
  static constexpr Event events[] = {{6101, 61, "spacesParent#0/button"},
                                     {6301, 63, "routeParent#0/questSelectStageButton"},
                                     {41, 4, "scroller#0/questSelectStageButton"},
                                     {6901, 69, "scroller#0/questSelectStageButton"},
                                     {7001, 70, "scroller#0/questSelectStageButton"},
                                     {6102, 61, "spacesParent#1/button"}};

  // What the server keeps.
  Evening Now() {
    // Filled inside the call to the server and returned by value, so it stays as it was while she
    // plays on.
    Evening now;
    OnServer([&](Player& ann) {
      const auto& user = Standin::UserDataOf(ann);
      now = {user.money, Standin::GemsOf(ann).Total(), user.level, Standin::CardsOf(ann).size()};
    });
    return now;
  }

  std::vector<StoryStage> LeftOfTheStory() {
    std::vector<StoryStage> left;
    // The first element spells out its type because the braced ones after it can't provide one.
    // Arcs and stages keep their order, so the front of the result is the next stage to play.
    for (const auto arc : {std::span<const StoryStage>(theLongestNight),
                           {theMorningAfter},
                           {broadDaylight},
                           {bothAtOnce},
                           {theLastCandle}})
      std::ranges::copy_if(arc, std::back_inserter(left),
                           [&](auto& stage) { return !IsCleared(stage.questStageMstId); });
    return left;
  }

  // Two stages a day, and no more than three defeats.
  void GoOnWithTheStory() {
    constexpr int dearest = 18;
    // Ends at two wins, at three defeats or when stamina falls below 18, whichever comes first.
    // Lost, won, lost, won makes four fights.
    for (int won = 0, lost = 0; won < 2 && lost < 3 && UserModelRepository::GetOwn()->Stamina() >= dearest;) {
      // Asked anew each time: a stage that was won drops out, a lost one stays in front and is
      // tried again.
      const auto left = LeftOfTheStory();
      if (left.empty()) break;
      FightFor(left.front());
      const bool isWon = IsCleared(left.front().questStageMstId);
      if (isWon)
        won++;
      else
        lost++;
      Tell(fmt::format("stage {} is {}", left.front().questStageMstId, isWon ? "won" : "lost"));
    }
  }

  void PlayFirstDay() {
    PlayTo(Road::Goal::Quest);
    GoHome();
    TakePresents();
    for (int step = 0; step < 3; step++) PlayTo(Road::Goal::Draw);
    WearWhatIsRecommended();
    // Each of the five is fought once and nobody asks how it ended. What was lost comes back in
    // GoOnWithTheStory.
    for (const StoryStage& stage : std::span(theLongestNight).first(5)) FightFor(stage);
    Sharpen();
    GoOnWithTheStory();
    GoHome();
    TakeMissions();
  }

  void PlayLaterDay(int day, const Evening& yesterday) {
    Follow(Road::Goal::Quest, home);
    // This has to come before GoOn and the presents, which may change what is compared.
    EXPECT_EQ(Now(), yesterday) << "on day " << day;
    GoOn();
    TakePresents();
    GoHome();
    TakeMissions();
    // Drawing comes before dressing, so that new cards can be among the recommended ones.
    DrawOfTheDay();
    WearWhatIsRecommended();
    GoHome();
    Sharpen();
    Tell("prepared");
    // Day 2 takes the first event and day 7 the sixth, so a longer week needs more entries.
    const Event& event = events[day - 2];
    FightInEvent(event.questAreaMstId, event.stage);
    EXPECT_TRUE(IsCleared(event.questStageMstId)) << "on day " << day;
    Tell("the event");
    GoOnWithTheStory();
    GoHome();
  }
};

TEST_F(FirstWeekStory, BringsSomethingNewEachDayAndTheDawn) {
  constexpr int days = 7;
  Evening evening;
  for (int day = 1; day <= days; day++) {
    // Day 1 is 26 December at 12:05, day 7 is 1 January.
    SetClock(DateTime(2026, 12, 25, 12, 5, 0).AddDays(day));
    EarlierRun([&] {
      fmt::print("day {}\n", day);
      StartAtTitle();
      if (day == 1) {
        PlayFirstDay();
      } else {
        // The identity is taken over before the day begins, since its first check already looks
        // her up on the server.
        uuid = HolvetGameLib::Identity::Current().uuid;
        PlayLaterDay(day, evening);
      }
      uuid = HolvetGameLib::Identity::Current().uuid;
      OnServer(ExpectClientsPurse);
    });
    uuid = HolvetGameLib::Identity::Current().uuid;
    // Read after the run has ended, so that the next day is compared with what was really kept.
    evening = Now();
  }
  OnServer([](Player& ann) {
    // Stages are fought in the order of the lists, so 2201 is reached only when the first arc and
    // the two stages before it are cleared.
    constexpr int dawn = 9, endOfTheMorningAfter = 2201;
    EXPECT_TRUE(Standin::IsStageCleared(ann, dawn));
    EXPECT_TRUE(Standin::IsStageCleared(ann, endOfTheMorningAfter));
  });
}

}  // namespace Play
