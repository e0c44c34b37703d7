/*
 * Plays through the choice of boost items on the stand-by screen before a quest, by tapping the
 * popup's rows and buttons. One walk follows a boost from its start through a second use to its
 * end. The other changes the player on the server between choosing and using, so that the refusal
 * comes from the server and its reason has to reach the popup.
 */
#include "game/data/item/ItemDataRecord.h"
#include "game/model/item/ItemTypes.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct BoostWalk : QuestPartyFixture {};

TEST_F(BoostWalk, TheTripleBoostClearsADoubleOneRunsAndEnds) {
  OpenStandBy(1);
  Tap("useItemButton");
  // Nothing is chosen yet when the popup opens, so there is nothing to use.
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

  // One minute past the 15 that the boost runs.
  MoveClock(TimeSpan::FromMinutes(16));
  Tap("useItemButton");
  EXPECT_TRUE(CanTap("scrollViewParent/content#1/SelectButton"));
}

TEST_F(BoostWalk, ABoostThatTheServerRefusesIsExplained) {
  const auto refuse = [&](const std::function<void(Player&)>& onAnotherDevice) {
    Tap("useItemButton");
    Tap("scrollViewParent/content#1/SelectButton");
    // The change comes after the row was chosen, so the popup still offers what the server will
    // now refuse.
    OnServer(onAnotherDevice);
    Tap("useButton");
    SeePopup("CommonOKPopup");
    const std::string reason = TextOf("descriptionText");
    Tap("okBtn");
    return reason;
  };
  OpenStandBy(1);
  EXPECT_EQ(
      refuse([](Player& ann) {
        const DateTime now = ann.world.Now();
        ann.All<Data::Item::BoostItemRecord>() = {{.effectType = static_cast<int>(ItemEffectType::ExpGoldDropBoost),
                                                   .effectItemMstId = 8,
                                                   .startTime = now,
                                                   .endTime = now.AddMinutes(15)}};
      }),
      "This can't be used together with the present boost.");
  // Ends the boost planted above. While it ran, the second refusal could give the first one's
  // reason.
  MoveClock(TimeSpan::FromMinutes(16));
  EXPECT_EQ(refuse([](Player& ann) { Standin::ItemsOf(ann).clear(); }), "That could not be done.");
  Tap("useItemButton");
  SeeText("scrollViewParent/content#1/countValueText", "0");
}

}  // namespace Play
