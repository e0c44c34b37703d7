/*
 * Checks the draw buttons and the popup that asks before a draw, each apart from the gacha's own
 * screen. The button tests change the records, put a view on the page, hand it the models and look
 * at its words, sizes and whether it takes a tap. The popup tests set the same records and then
 * call Ask, which gathers them into the popup's data. Since views get their values when they are
 * set up, records must be changed before that. The listener's last call tells whether a tap got
 * through.
 */
#include <gmock/gmock.h>

#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/view/gacha/GachaConfirmCommonPopupView.h"
#include "game/view/gacha/button/GachaCardDrawButtonViews.h"
#include "game/view/gacha/button/GachaSpecialButtonViews.h"
#include "tests/play/gacha/GachaDrawViews.h"

namespace Play {
namespace {

using namespace Varek::Data::Mst;

TEST_F(GachaDrawViews, ALimitedDrawIsCoveredWhenItIsUsedUpAndItsPageHasArrived) {
  draw.limitedCount = 3;
  draw.minRarity = 5;
  // With a limit of 3, one draw leaves 2 and three leave 0. The last case has a limit of 0, which
  // means none, so nine draws don't use it up.
  const struct {
    const char* name;
    int drawn;
    bool isLimited;
    const char* left;
    bool canDraw;
  } cases[] = {{"some", 1, true, "2</color> left", true},
               {"none", 3, true, "0</color> left", false},
               {"unlimited", 9, false, "", true}};
  float y = 400;
  for (const auto& [name, drawn, isLimited, left, canDraw] : cases) {
    SCOPED_TRACE(name);
    counts.drawTotalCount = drawn;
    draw.limitedCount = isLimited ? 3 : 0;
    const auto view = Put<GachaLimitedButtonView>(name, {0, y});
    // Views stay on the page for the picture, so each goes 240 lower: 400, 160, -80, and -320 for
    // the complete collection.
    y -= 240;
    view->SetUI(Draw(), "1 SS or better", "11 Draws", Counts(), !canDraw, false);
    // The cover of a used-up draw belongs to this second step, after SetUI has given the view its
    // values.
    view->SetUIAfterTransition();
    Pass(0.5);
    const std::string path = name;
    EXPECT_EQ(IsShown(path + "/limitedText"), isLimited);
    if (isLimited) SeeWords(left);
    // Emptied in each case, or the call from an earlier tap would still be there when no tap is
    // expected.
    screen->last = "";
    EXPECT_EQ(CanTap(path + "/button"), canDraw);
    EXPECT_EQ(IsShown(path + "/limitedButtonDisableText"), !canDraw);
    if (canDraw) Tap(path + "/button");
    EXPECT_EQ(screen->last, canDraw ? "OnGachaButtonClick" : "");
  }
  Shot("limited draws");

  // A complete collection isn't used up.
  draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::PaidCollection);
  counts.isCollectionComplete = true;
  const auto complete = Put<GachaPaidCollectionButtonView>("complete", {0, y});
  complete->SetUI(Series(), "1 SS or better", "11 Draws", Counts(), false, false);
  complete->SetUIAfterTransition();
  Pass(0.5);
  // It takes no tap, but the parts that mark a used-up draw stay hidden.
  EXPECT_FALSE(CanTap("complete/button"));
  EXPECT_FALSE(IsShown("complete/disableParts"));
  Shot("complete collection");
}

// Every kind of button, ready and used up.
TEST_F(GachaDrawViews, EachKindOfDrawSaysWhatItIsAndWhetherItCanBeMade) {
  const SpritePtr none;
  for (const bool canDraw : {true, false}) {
    // Both columns stay on the page, ready ones left and used-up ones right, so the names in the
    // second need an ending of their own.
    const std::string end = canDraw ? "" : "Used";
    const float x = canDraw ? -180 : 180;
    // Both records are replaced whole, because the steps below change them and the second pass
    // must not inherit that.
    draw = {.gachaMstId = 700, .gachaSeriesMstId = 700, .gachaType = 1, .repeatCount = 11, .payType = 1, .price = 3000};
    counts = {.gachaMstId = 700,
              .gachaSeriesMstId = 700,
              .drawTotalCount = canDraw ? 0 : 5,
              .drawDailyCount = !canDraw,
              .gachaType = 1};

    Put<GachaTenTimesButtonView>("ten" + end, {x, 560})->SetText(Draw(), "1 S or better", !canDraw);

    // Five in all and one a day. The used-up column has made 5 of 5 and 1 of 1, so 5 - 5 = 0
    // remain; the ready one has 5 - 0 = 5.
    draw.limitedCount = 5;
    draw.dailyLimitedCount = 1;
    draw.payType = 2;
    const auto free = Put<GachaFreeButtonView>("free" + end, {x, 350});
    free->SetUI(Series(), "Free once a day", false);
    free->SetUIAfterTransition();
    EXPECT_EQ(free->RemainingCount(), canDraw ? 5 : 0) << "the popup tells those of all days";

    draw.gachaType = 8;
    draw.dailyLimitedCount = 2;
    draw.milestoneRarityCount = 1;
    draw.minRarity = 5;
    draw.minRarityCount = 1;
    // Of two draws a day, one or both are made. The count until the promised card is 4 in the
    // ready column and 0 in the other, where the label says it comes next.
    counts.drawDailyCount = canDraw ? 1 : 2;
    counts.loopRemainCount = canDraw ? 4 : 0;
    Put<GachaLoopButtonView>("loop" + end, {x, 130})->SetUI(Draw(), Counts(), "1 Draw", !canDraw);
    SeeWords(canDraw ? "2 free a day" : "1 SR or better every day");
    SeeWords(canDraw ? "4 more, then" : "[Next]");

    // Assigned whole again, which also drops the limits and rarities set for the loop.
    draw = {.gachaMstId = 700,
            .gachaSeriesMstId = 700,
            .gachaType = 2,
            .repeatCount = 1,
            .payType = 3,
            .payItemId = 201,
            .price = 1};
    Put<GachaTicketButtonView>("ticket" + end, {x, -100})
        ->SetUI(Draw(), "", "1 Draw", ItemMstModelRepository::GetByItemMstId(201), 1200, false);
    SeeWords("Owned: 1,200");

    draw.gachaType = 5;
    master.gachaGroupId = 5;
    rest.maxStep = 5;
    rest.gachaSeriesDataRecord.lapLimit = 1;
    // In the used-up column the step is also free, so one view shows both a missing price and a
    // closed button.
    const GachaStepupDataRecord step{
        .step = 2, .price = canDraw ? 300 : 0, .repeatCount = 5, .catchPhrase = "The second flight is the steep one"};
    const auto stepup = Put<GachaStepupButtonView>("step" + end, {x, -320});
    stepup->SetUI(step, "5 Draws", "STEP 2", *Series());
    // The number comes from the step, which has 5, and not from the draw, which has 1.
    EXPECT_EQ(stepup->RepeatCount(), 5);
    EXPECT_EQ(IsShown("step" + end + "/priceText"), canDraw) << "a free step names no price";
    // Unlike draw and counts, these two aren't replaced at the top of the loop. The second pass
    // builds its free button from Series and needs them as they were.
    master.gachaGroupId = 3;
    rest = {};
    Pass(0.5);
    for (const char* kind : {"free", "loop", "step"}) EXPECT_EQ(CanTap(kind + end + "/button"), canDraw) << kind;
    // A ticket draw has no limit here and 1,200 tickets for a price of 1, so it can be made in
    // both columns.
    EXPECT_TRUE(CanTap("ticket" + end + "/button"));
  }
  Shot("all draws");
}

// With the last draw of the day the player watches a video first, unless that has been done.
TEST_F(GachaDrawViews, TheVideoOfTheDayBringsOneDrawMore) {
  // Stands in for the screen's answer about the video. It sits on the front object, above the
  // page, where the button can find it.
  struct Videos : Component, IGachaAdEventHandler {
    bool isViewed = false;
    bool IsViewedAdToday() const override { return isViewed; }
  };
  const auto videos = BaseController::Instance()->GetObject().AddComponent<Videos>();
  const auto view = Put<GachaLoopButtonView>("loop", {});
  draw = {.gachaMstId = 9001, .gachaType = 8, .limitedCount = 9, .dailyLimitedCount = 2, .payType = 2};
  // The daily limit of 2 counts the draw for the video. After 0 draws the free one is next; after
  // 1 only the last is left, which needs the video unless it has been viewed.
  const struct {
    int drawn;
    bool isViewed;
    const char* words;
  } cases[] = {{0, false, "1 Draw"}, {1, false, "Watch a video"}, {1, true, "1 Draw"}};
  for (const auto& [drawn, isViewed, words] : cases) {
    videos->isViewed = isViewed;
    counts.drawDailyCount = drawn;
    // The same view is set up three times, so the label must also change back once the video has
    // been viewed.
    view->SetUI(Draw(), Counts(), "1 Draw", false);
    SeeText("loop/countText", words);
  }
  SeeWords("1 free a day, 1 more for a video");
}

// The draws for which cards are chosen have labels of their own.
TEST_F(GachaDrawViews, ALabelHasRoomForWhatItSays) {
  // Measures the label's background, which has to grow with the text it holds.
  const auto sizeOf = [this](const char* view) {
    return ObjectAt(view + std::string("/rateParts"))->GetTransform().Size();
  };
  for (const int rarity : {4, 5}) {
    draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::Recycle);
    draw.minRarity = rarity;
    const std::string name = "recycle" + std::to_string(rarity);
    // Rarity 4 lands at a height of 4 * 200 - 600 = 200 and rarity 5 at 400, so the two don't
    // overlap.
    Put<GachaRecycleButtonView>(name, {-100, rarity * 200.f - 600})->SetUI(*Series(), "1 S or better", false);
    EXPECT_EQ(sizeOf(name.c_str()), Vector2(rarity == 4 ? 200 : 300, 50));
  }
  draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::LimitBreak);
  // The plain label has to come first: the bonus rows stay in the local table and would count for
  // every later view of this draw.
  for (const bool hasBonus : {false, true}) {
    if (hasBonus) GiveBonuses(1);
    const char* name = hasBonus ? "bonus" : "plain";
    Put<GachaLimitBreakButtonView>(name, {180, hasBonus ? -100.f : -400.f})->SetUI(*Series(), "1 SS or better", false);
    EXPECT_EQ(sizeOf(name), Vector2(310, hasBonus ? 75 : 45));
  }
  Shot("labels");
}

// Opens the popup for the draw as the records describe it, for a player with 3100 house credit
// that ends on a known day.
struct GachaConfirmation : GachaDrawViews {
  static constexpr int houseCredit = 203;

  void SetUp() override {
    GachaDrawViews::SetUp();
    Rdb::Instance().RegistrationDataAtLocalDB(
        std::vector<Data::Item::ItemDataRecord>{{.itemMstId = houseCredit, .num = 3100}});
    // The whole table is copied, one end time changed and all of it handed back, so the other
    // items stay as they were. The row must exist, since the result of find is used at once.
    const auto known = Rdb::Instance().GetDataSync<ItemMstRecord>();
    std::vector<ItemMstRecord> items(known.begin(), known.end());
    std::ranges::find(items, houseCredit, &ItemMstRecord::itemMstId)->endTime = DateTime(2027, 1, 9, 12, 0);
    Rdb::Instance().StoreTable(AnyRows::Of(std::move(items)), true);
  }
  // Reads the records at the moment of the call, so a test sets price, limits and notice before
  // it. The crystals are passed in and needn't match what the player owns.
  void Ask(int crystals) {
    GachaConfirmPopupView::InitialData data;
    data.gachaSeriesModel = Series();
    data.gachaMstModel = Draw();
    data.price = draw.price;
    data.repeatCount = draw.repeatCount;
    data.currentAmount = crystals;
    data.medalInfoStr = master.noticeMessage;
    // With a limit of 5 and nothing drawn, 5 remain.
    data.remainingCount = draw.limitedCount - counts.drawTotalCount;
    data.gachaMstContainer = masters;
    BaseController::Instance()->OnShowPopup(GachaDefine::GachaConfirmOKPopupName, data, {},
                                            GachaDefine::GachaPopupResourcesPath);
    SeePopup("GachaConfirmOKPopup");
    Pass(0.6);
  }
  // Looked up on each call, because every case closes its popup and opens another.
  Ref<GachaConfirmPopupView> Popup() { return ObjectAt("GachaConfirmOKPopup")->GetComponent<GachaConfirmPopupView>(); }
};

TEST_F(GachaConfirmation, OnlyWhoCanPayInBothWaysChooses) {
  // Credit is always 3100. If both suffice, crystals are taken first and the player may switch:
  // 5000 - 3000 = 2,000. If only credit suffices, it is taken without a choice: 3100 - 3000 = 100.
  // If neither does, the 1,500 crystals are shown untouched. At 3200 only crystals suffice,
  // leaving 1,800.
  const struct {
    int crystals, price;
    bool takesCredit, canChoose, canDraw;
    const char* left;
  } cases[] = {{5000, 3000, false, true, true, "2,000"},
               {1500, 3000, true, false, true, "100"},
               {1500, 3200, false, false, false, "1,500"},
               {5000, 3200, false, false, true, "1,800"}};
  // This second way to pay comes on top of the payType for crystals, and without it there would be
  // nothing to choose.
  draw.payItemId = houseCredit;
  // The doubled backslash puts a backslash and an n into the notice as two characters, not a line
  // break.
  master.noticeMessage = "What comes out of a door\\nstays out.";
  for (const auto& [crystals, price, takesCredit, canChoose, canDraw, left] : cases) {
    SCOPED_TRACE(testing::Message() << crystals << " crystals for " << price);
    draw.price = price;
    Ask(crystals);
    SeeWords(left);
    const auto seePayment = [&](const char* name) { EXPECT_THAT(TextOf("confirmText"), testing::HasSubstr(name)); };
    seePayment(takesCredit ? "House Credit" : "Magic Crystals");
    EXPECT_EQ(Popup()->UseOtherPayItem(), takesCredit);
    EXPECT_EQ(IsShown("checkImage"), takesCredit);
    ASSERT_EQ(CanTap("checkButton"), canChoose);
    if (canChoose) {
      Tap("checkButton");
      EXPECT_TRUE(Popup()->UseOtherPayItem());
      seePayment("House Credit");
      EXPECT_THAT(TextOf("endDateText"), testing::HasSubstr("1/9/2027 ")) << "without leading zeros";
      // Tapped a second time to show that the choice can be taken back, so the draw below is
      // confirmed with crystals.
      Tap("checkButton");
      EXPECT_FALSE(Popup()->UseOtherPayItem());
      seePayment("Magic Crystals");
    }
    screen->last = "";
    ASSERT_EQ(CanTap("okButton"), canDraw);
    if (canDraw) Tap("okButton");
    EXPECT_EQ(screen->last, canDraw ? "OnGachaButtonConfirmClick" : "");
    // Confirming only reaches the listener and leaves the popup open, so cancelBtn closes it in
    // every case.
    Tap("cancelBtn");
    SeeNoPopup();
  }
}

TEST_F(GachaConfirmation, MakesRoomForTheBonusesOfADraw) {
  draw.limitedCount = 5;
  draw.isGachaCountBonus = true;
  master.noticeMessage = "What comes out of a door stays out.";
  // This is the part's vertical position, not its size.
  const auto heightOf = [this](const char* part) { return ObjectAt(part)->GetTransform().AnchoredPosition().y; };
  // One and four bonuses need no extra room. Seven lift question and price by 120 and twelve by
  // 240, so the question stays 114 above the price.
  const struct {
    int bonuses;
    float question, price;
  } cases[] = {{1, 114, 0}, {4, 114, 0}, {7, 234, 120}, {12, 354, 240}};
  for (const auto& [bonuses, question, price] : cases) {
    SCOPED_TRACE(bonuses);
    GiveBonuses(bonuses);
    Ask(5000);
    EXPECT_EQ(CountRows("bonusItemParentObject"), bonuses);
    SeeWords("draws and their bonus items?");
    EXPECT_EQ(heightOf("confirmText"), question);
    EXPECT_EQ(heightOf("pricePartsView"), price);
    // The list hangs 78 below the price and moves up with it: -78, then 42 for seven bonuses and
    // 162 for twelve.
    EXPECT_EQ(heightOf("bonusItemParentObject"), price - 78) << "it covered the price";
    // The notice doesn't move, however many bonuses there are.
    EXPECT_EQ(heightOf("medalInfoText"), -230);
    Shot(fmt::format("{} bonuses", bonuses));
    Tap("cancelBtn");
    SeeNoPopup();
  }
}

TEST_F(GachaConfirmation, ItsNoticeHasAPlaceForEachKindOfDraw) {
  constexpr int beginnerSteps = 6, free = 2;
  master.noticeMessage = "What comes out of a door stays out.";
  // The first case has the fixture's own group and way of paying. The steps for beginners put the
  // notice 25 lower, and a free draw puts it at -230, where a draw with bonuses has it too.
  const struct {
    int group, payType;
    float notice;
  } cases[] = {{3, 1, -80}, {beginnerSteps, 1, -105}, {3, free, -230}};
  for (const auto& [group, payType, notice] : cases) {
    // Both values are set in every case, so the third is back in group 3 and differs from the
    // first only in how it is paid.
    master.gachaGroupId = group;
    draw.payType = payType;
    Ask(5000);
    EXPECT_EQ(ObjectAt("medalInfoText")->GetTransform().AnchoredPosition().y, notice);
    Shot(fmt::format("notice at {}", notice));
    Tap("cancelBtn");
    SeeNoPopup();
  }
}

}  // namespace
}  // namespace Play
