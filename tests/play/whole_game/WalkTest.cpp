#include "app/Road.h"
#include "standin/guild/GuildSeason.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"

namespace Play {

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
  constexpr int openDoor = 2;
  DateTime start;
  server.Run([&](World& world) { start = Standin::NextMatchOf(world, openDoor).startTime; });
  SetClock(start.AddMinutes(17));
  Follow(Road::Goal::Battle);
}

}  // namespace Play
