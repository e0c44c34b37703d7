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

}  // namespace Play
