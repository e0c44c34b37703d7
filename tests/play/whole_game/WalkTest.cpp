#include "app/Road.h"
#include "standin/Board.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"

namespace Play {

constexpr int openDoor = 2;  // the first guild that a player finds

struct WalkOfTheCommandLine : PlayFixture {
  WalkOfTheCommandLine() { frameLength = 0.1; }

  void Follow(Road::Goal goal) {
    Road road(goal);
    for (; !road.HasArrived() && road.Failure().empty(); Pass(1)) {
      const std::string touched = road.Step();
      while (road.Glide()) Pass(frameLength);
      if (!touched.empty()) Shot(CurrentScreen() + "-" + touched);
    }
    Pass(1), Shot(Road::NameOf(goal));
    ASSERT_EQ(road.Failure(), "") << Road::NameOf(goal) << "\n" << Sight::Describe();
  }
};

// The end of what ./run does without a display.
TEST_F(WalkOfTheCommandLine, JoinsAGuildAndFightsItsBattle) {
  Start();
  Follow(Road::Goal::Guild);
  DateTime start;
  server.Run([&](World& world) { start = Standin::NextMatchOf(world, openDoor).startTime; });
  SetClock(start.AddMinutes(17));
  Follow(Road::Goal::Battle);
}

TEST_F(WalkOfTheCommandLine, LeadsFromAGuildsPageToTheQuests) {
  Start();
  Follow(Road::Goal::Guild);
  for (Road road(Road::Goal::Quest); CurrentScreen() != "QuestMenu"; Pass(1)) {
    road.Step();
    ASSERT_EQ(road.Failure(), "") << Sight::Describe();
  }
}

// A world in which everything happens that players meet. Who joined a guild on the first day comes back when its season
// is in the second week, and fights for it. With ./test --long he begins as a new player, whom the guides lead.
TEST_F(WalkOfTheCommandLine, ComesBackInTheSecondWeek) {
  const bool isNew = std::getenv("LONG_TESTS");
  server.Run([&](World& world) {
    world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = !isNew;
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = !isNew;
    world.config.One<Standin::GreetingSettings>().isOn = true;
    world.config.One<Standin::GuildLifeSettings>().isOn = true;
    world.config.One<Standin::BoardLifeSettings>().isOn = true;
  });
  EarlierRun([&] {
    isNew ? StartAtTitle() : Start();
    if (isNew) Follow(Road::Goal::Quest);
    Follow(Road::Goal::Guild);
  });
  MoveClock(TimeSpan::FromDays(8));
  DateTime start;
  server.Run([&](World& world) { start = Standin::NextMatchOf(world, openDoor).startTime; });
  SetClock(start.AddMinutes(17));
  StartAtTitle();
  Follow(Road::Goal::Battle);
}

}  // namespace Play
