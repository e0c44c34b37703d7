#include "app/Road.h"
#include "standin/Guides.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct WholeQuest : QuestPartyFixture {};

// Nothing is arranged on the server: the player only taps.
TEST_F(WholeQuest, IsPlayedByTapsFromTheTitleToItsResult) {
  Start();
  for (const char* button :
       {"footerButtonViewList#1", "storyQuestButton", "columns#0/questAreaButtonList#0/questAreaOpenButton",
        "scroller#0/questSelectStageButton", "startOnButton"})
    Tap(button);
  SeeFighting();
  for (int second = 0; second < 300 && CurrentScreen() != "QuestResult"; second++) {
    for (const char* button : {"deckCardGroup#0", "supplyCardButton"})
      if (CanTap(button)) TapAndGoOn(button);
    Pass(1);
  }
  ReadFirstPage();
  LeaveResult();
  EXPECT_FALSE(server.requests.All("*/skill_exec_player").empty());
  EXPECT_FALSE(FromServer([](Player& ann) { return IsStageLocked(ann, 2); }));
}

// What ./run plays without a display: a new device, and a player whom the guides haven't met.
TEST_F(WholeQuest, TheRoadOfTheCommandLineLeadsANewPlayerToTheResult) {
  server.Run([](World& world) { world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false; });
  frameLength = 0.1;
  StartAtTitle();
  Road road;
  for (; !road.HasArrived() && road.Failure().empty(); Pass(1))
    if (const std::string touched = road.Step(); !touched.empty()) Shot(touched);
  EXPECT_EQ(road.Failure(), "") << Sight::Describe();
}

TEST_F(WholeQuest, TheRoadOfTheCommandLineEndsAtAFailedLogin) {
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  frameLength = 0.1;
  Return();
  StartAtTitle();
  Road road;
  while (!road.HasArrived() && road.Failure().empty()) road.Step(), Pass(1);
  EXPECT_EQ(road.Failure(), "the player is back at the title");
}

}  // namespace Play
