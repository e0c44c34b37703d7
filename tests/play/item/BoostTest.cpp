#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct BoostWalk : QuestPartyFixture {};

TEST_F(BoostWalk, TheTripleBoostClearsADoubleOneRunsAndEnds) {
  OpenStandBy(1);
  Tap("useItemButton");
  EXPECT_FALSE(CanTap("useButton"));
  Tap("scrollViewParent/content#1/SelectButton");
  SeeText("scrollViewParent/content#1/numWhenUsedText", "2");
  Tap("scrollViewParent/content#0/SelectButton");
  SeeNo("scrollViewParent/content#1/selectFrameImage");
  Tap("useButton");

  Tap("questBoostx3Button");
  SeeWords("A boost is running. Using this sets it back to 15 minutes.");
  EXPECT_FALSE(CanTap("scrollViewParent/content#1/SelectButton"));
  Tap("UseItemSelectListPopup/closeButton");

  MoveClock(TimeSpan::FromMinutes(16));
  Tap("useItemButton");
  EXPECT_TRUE(CanTap("scrollViewParent/content#1/SelectButton"));
}

}  // namespace Play
