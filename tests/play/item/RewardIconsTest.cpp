/*
 * Draws reward icons and drops of many kinds on one bare screen and checks their counts, views and
 * the popups that a tap or a long press opens. An icon gets its data first and is then drawn at a
 * given size, while its picture may arrive later. The tests therefore let time pass before they
 * look at pictures, and one of them draws an icon again before the earlier picture has come.
 */
#include "game/controller/common/BaseController.h"
#include "game/global/ContentsBlocker.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/prize/DropRewardPartsView.h"
#include "tests/play/CallsFixture.h"

namespace Play {

// Stands for any screen with rewards.
class RewardsScreen : public BaseController {
 public:
  // The test below fills the 17 icons and 4 drops by index, so these numbers must not be smaller
  // than its tables.
  WIRED_LIST(ObjectPartView, icons, 17);
  WIRED_LIST(DropRewardPartsView, drops, 4);
};
SCENE("RewardsScreen", RewardsScreen);

struct RewardIcons : CallsFixture {
  static constexpr auto medium = ObjectPartView::ObjectImageSize::M;

  // The reference is good only while this screen stands.
  RewardsScreen& Open() {
    Start("RewardsScreen");
    SeeScreen("RewardsScreen");
    return *BaseController::Instance()->GetComponent<RewardsScreen>();
  }
  static void Draw(ObjectPartView& icon, int type, int id, int count = 1) {
    icon.SetData(type, id, count);
    icon.Instantiate(medium);
  }
};

TEST_F(RewardIcons, EveryKindHasItsIconAndItemsExplainThemselves) {
  RewardsScreen& screen = Open();
  ContentsBlocker::Instance().Initialize(R"({"NewCharacterVisualChange": true})");
  // The position in this table is the number in the names below: icons1 is the 1,200 cakes, icons7
  // the gold and icons16 the last entry. New rows belong at the end.
  constexpr int objects[][3] = {{2, 104, 2},  {1, 1, 1200}, {1, 401, 1}, {1, 501, 1}, {1, 601, 1}, {19, 5, 1},
                                {21, 1, 1},   {5, 0, 1234}, {114, 0, 5}, {20, 1, 1},  {22, 0, 3},  {101, 1, 1},
                                {201, 16, 2}, {203, 1, 1},  {20, 99, 1}, {999, 0, 1}, {23, 6, 1}};
  for (int i = 0; const auto& [type, id, count] : objects) Draw(*screen.icons[i++], type, id, count);
  constexpr int drops[][4] = {{2, 105, 1, 1}, {1, 301, 1, 1}, {5, 0, 100, 150}, {114, 0, 1, 1}};
  for (int i = 0; const auto& [type, id, count, withBonus] : drops) {
    // The last argument is true only where the two counts differ. Gold with 100 and 150 shows
    // both, while the card with 1 and 1 shows a single "x1".
    screen.drops[i]->SetData(type, id, count, withBonus, count != withBonus);
    screen.drops[i++]->Instantiate(medium);
  }
  SeeText("icons1", "x1,200");
  SeeText("icons7", "x1,234");
  SeeText("drops1", "x1");
  SeeText("drops2", "x100 | x150");
  // icons2 stands for a single whetstone, but icons10 hides its number although its count is 3.
  EXPECT_FALSE(IsShown("icons2/objectCount") || IsShown("icons10/objectCount"));
  See("drops3/viewBackgroundImage");  // crystals, whichever they are
  EXPECT_TRUE(screen.icons[6]->GetView<BattleCharacterMultipleView>());

  Pass(1);
  Shot("icons");
  See("icons16/stampIconImage");

  Tap("icons1");
  SeeText("commonObjectNameValueText", "Ember Cake");
  SeeNo("txtJobSkillListHead");
  Tap("closeButton");
  Hold("icons3");
  SeeText("txtJobSkillListHead", "Job skills that it unlocks");
  SeeText("characterSkillListView",
          "Trimmed Wick\nHP +200 | JLv.55 | The Forty-First Lamp\nP.ATK +150 in battle with a spear | JLv.60");
  PressBack();
  Tap("icons4");
  SeeText("txtJobSkillListHead", "Awakening skill that it unlocks");
}

TEST_F(RewardIcons, APictureThatComesLateIsDropped) {
  ObjectPartView& icon = *Open().icons[0];
  Draw(icon, 5, 0);
  const SpritePtr gold = icon.GetImageSprite();
  // Starts a second picture and goes back to gold at once. Waiting gives the set's picture time to
  // arrive, and it must not replace the gold.
  Draw(icon, 20, 1);
  Draw(icon, 5, 0);
  Pass(2);
  EXPECT_EQ(icon.GetImageSprite(), gold);
}

}  // namespace Play
