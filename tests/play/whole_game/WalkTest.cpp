#include "standin/Board.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Greetings.h"
#include "standin/shop/Purse.h"
#include "tests/play/whole_game/RoadWalk.h"

namespace Play {

constexpr int openDoor = 2;  // the guild that a player finds in the evening

struct WalkOfTheCommandLine : RoadWalk {
  void GoToEndOfNextBattle() {
    DateTime start;
    server.Run([&](World& world) {
      const auto* guild = Standin::GuildOf(*world.Find(uuid));
      start = Standin::NextMatchOf(world, guild ? guild->Id() : openDoor).startTime;
    });
    SetClock(start.AddMinutes(17));
  }
};

// The end of what ./run does without a display.
TEST_F(WalkOfTheCommandLine, JoinsAGuildAndFightsItsBattle) {
  Start();
  Follow(Road::Goal::Guild);
  GoToEndOfNextBattle();
  Follow(Road::Goal::Battle);
}

TEST_F(WalkOfTheCommandLine, FindsAGuildOnTheWayToItsBattle) {
  Start();
  GoToEndOfNextBattle();
  Follow(Road::Goal::Battle);
}

// The first banner's second draw has a price, which led into the crystal shop for good.
TEST_F(WalkOfTheCommandLine, DrawsWhatAPlayerWithoutCrystalsCanPay) {
  OnServer([](Player& ann) { Standin::ChangeGems(ann, -Standin::GemsOf(ann).Total(), "Spent"); });
  Start();
  Follow(Road::Goal::Draw);
  GoHome();
  Follow(Road::Goal::Draw);
}

TEST_F(WalkOfTheCommandLine, LeadsFromAGuildsPageToTheQuests) {
  Start();
  Follow(Road::Goal::Guild);
  Follow(Road::Goal::Quest, "QuestMenu");
}

// Who joined a guild on the first day comes back when its season is in the second week, and fights for it.
TEST_F(WalkOfTheCommandLine, ComesBackInTheSecondWeek) {
  server.Run([&](World& world) {
    world.config.One<Standin::GreetingSettings>().isOn = true;
    world.config.One<Standin::GuildLifeSettings>().isOn = true;
    world.config.One<Standin::BoardLifeSettings>().isOn = true;
  });
  EarlierRun([&] {
    Start();
    Follow(Road::Goal::Guild);
  });
  MoveClock(TimeSpan::FromDays(8));
  GoToEndOfNextBattle();
  StartAtTitle();
  Follow(Road::Goal::Battle);
  GoHome();
  Tap("footerButtonViewList#4");
  SeeScreen("GachaAnimation");
  Do("door 52");     // for who was away
  SeeWords("Free");  // once a day
}

}  // namespace Play
