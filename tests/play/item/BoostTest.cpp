#include "game/data/item/ItemDataRecord.h"
#include "game/model/item/ItemTypes.h"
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

TEST_F(BoostWalk, ABoostThatTheServerRefusesIsExplained) {
  const auto choose = [&](int boost) {
    Tap("useItemButton");
    Tap(fmt::format("scrollViewParent/content#{}/SelectButton", boost));
  };
  OpenStandBy(1);
  choose(1);
  OnServer([](Player& ann) { Standin::ItemsOf(ann).clear(); });  // another device has spent them
  Tap("useButton");
  SeeWords("That could not be done.");
  Tap("okBtn");

  OnServer([](Player& ann) {
    const DateTime now = ann.world.Now();
    ann.All<Data::Item::BoostItemRecord>() = {{.effectType = static_cast<int>(ItemEffectType::ExpGoldDropBoost),
                                               .effectItemMstId = 8,
                                               .startTime = now,
                                               .endTime = now.AddMinutes(15)}};
  });
  choose(1);
  Tap("useButton");
  SeeWords("This can't be used together with the present boost.");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
