#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct StandByWalk : QuestPartyFixture {};

TEST_F(StandByWalk, ItTellsOfTheStageAndTheDeck) {
  OpenStandBy(1);
  SeeText("questUnitStandByHeading/questStageNameValueText", "The Lantern Road The First Lamp");
  Tap("stageRoundRewardDetailButton");
  SeePopup("StageRoundRewardPopup");
  PressBack();
  Tap("questInfoScrollSnapSelector/nextCursor");
  Tap("questListBossDetailButton");
  SeePopup("QuestStageBossEnemyConfirmPopup");
  Tap("closeButton");
  Tap("questDeckDetailButton");
  WaitUntil("the deck's cards", [&] { return CountRows("protectorCardParts") >= 4; });
  Shot("deck");
  Tap("closeButton");
  Tap("questAutoLapButton");
  SeeWords("Complete the missions");
  Tap("okBtn");

  // Behind the last deck there is nothing to start with.
  Tap("selectDeckScrollSnapSelector/nextCursor");
  See("startOffButton");
  SeeNo("startOnButton");
}

TEST_F(StandByWalk, AQuestIsPlayedFromTheStartButtonBackToTheStages) {
  OpenStandBy(1);
  const auto before = FromServer(UserDataOf);
  Tap("startOnButton");
  WinBattleOnScreen();
  ReadFirstPage();
  SeeText("expValueText", "20");
  Pass(2);
  Shot("drops");
  Tap("okButton");
  See("questStageRewardParts");
  Pass(2);
  Tap("okButton");
  See("questUnitUserList#3");
  Tap("okButton");
  SeeScreen("QuestStageMenu");

  const auto after = FromServer(UserDataOf);
  EXPECT_EQ(after.stamina, before.stamina - 5);
  EXPECT_GE(after.money, before.money + 300);
  EXPECT_EQ(UserModelRepository::GetOwn()->money, after.money);
  EXPECT_FALSE(FromServer([](Player& ann) { return IsStageLocked(ann, 2); }));
}

}  // namespace Play
