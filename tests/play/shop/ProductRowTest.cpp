/*
 * Checks the texts and buttons of single shop rows without opening the shop. A row is created on
 * its own, initialized with a small JSON product and told to fill itself in, and then its children
 * are read; the formatting functions are called directly. Start comes first in the tests, and
 * times are set relative to the server's clock, not the device's.
 */
#include <gmock/gmock.h>

#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/shop/ItemShopCrystalHistoryViews.h"
#include "game/view/shop/ItemShopCrystalPartView.h"
#include "game/view/shop/ItemShopPartView.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace View::Shop;

// The device shows UTC, and the store's texts are Japan's.
struct ProductRow : PlayFixture {
  // The text about the time, and that about the count; "-" for one that isn't shown.
  static std::string Limits(std::initializer_list<std::pair<const char*, Json>> fields) {
    // Just the id is given, so a field that a test doesn't name is absent from the product, not
    // zero.
    Json product = Json::Object({{"product_id", "crystals.1"}});
    for (const auto& [name, value] : fields) product.Set(name, value);
    const auto row = SceneObject::Create("row")->AddComponent<ItemShopCrystalPartView>();
    row->Initialize(ItemShopCrystalPartView::Product(product), {}, "", "");
    row->SetCampaignInformation(ItemShopCrystalPartView::SaleTypeOf(row->GetProduct()));
    std::string shown;
    // The order fixes how results read: time first, then count. "--" means neither is shown, and
    // "-* Purchases left: 2" a count alone.
    for (const char* name : {"itemShopDayLimitText", "itemShopNumberLimitText"}) {
      const auto text = row->GetObject().Child(name);
      shown += text->IsActive() ? text->GetComponent<Text>()->GetText() : "-";
    }
    return shown;
  }
  // Writes a moment so many days from now in Japan's time, the form in which the store's dates
  // arrive.
  static std::string In(double days) { return ServerTime::JstNow().AddDays(days).ToString("yyyy-MM-dd HH:mm:ss"); }
};

TEST_F(ProductRow, TellsOnlyOfLimitsThatMatter) {
  Start();
  const char *end = "end_datetime", *limit = "limited_datetime", *count = "limited_count", *mode = "campaign_mode";
  const std::string nothing = "--";
  // A consumable doesn't tell of its dates, even with both only 5 days away.
  EXPECT_EQ(Limits({{"consumable", 1}, {end, In(5)}, {limit, In(5)}}), nothing);
  // An end 400 days off is too far to mention, one 364 days off isn't. EXPECT_NE asks just that
  // something is shown; the wording is checked in the next test.
  EXPECT_EQ(Limits({{end, In(400)}}), nothing);
  EXPECT_NE(Limits({{end, In(364)}}), nothing);
  // A date that can't be read counts as no limit.
  EXPECT_EQ(Limits({{end, "soon"}}), nothing);
  // With mode 9 the limited date is told at 50 days but not yet at 70.
  EXPECT_EQ(Limits({{limit, In(70)}, {mode, 9}}), nothing);
  EXPECT_NE(Limits({{limit, In(50)}, {mode, 9}}), nothing);
  EXPECT_EQ(Limits({{mode, 5}, {end, In(4'000)}}), nothing);
  EXPECT_NE(Limits({{mode, 5}, {end, In(40)}}), nothing);
  // The count is told even for a consumable, whose time stays hidden.
  EXPECT_EQ(Limits({{mode, 5}, {"consumable", 1}, {count, 2}}), "-* Purchases left: 2");
}

TEST_F(ProductRow, CountsTheDaysDownToSeconds) {
  Start();
  const DateTime now = ServerTime::Now().Date().AddHours(12);  // a whole second, as ends are
  // The server's time is set to the same moment the ends are counted from, so the seconds come out
  // exactly.
  ServerTime::SetNow(now);
  const auto left = [&](double seconds) {
    return ItemShopCrystalPartView::CreateDaysLeftText(now.AddSeconds(seconds));
  };
  constexpr double minute = 60, hour = 3'600, day = 86'400;
  // The largest unit that fits is used and the rest dropped: 364 days and an hour give 364 d, 23
  // hours and a minute 23 h, 9.5 seconds 9 s.
  for (const auto& [seconds, words] : {std::pair{364 * day + hour, "364</color> d left"},
                                       {23 * hour + minute, "23</color> h left"},
                                       {45 * minute + 9, "45</color> min left"},
                                       {9.5, "9</color> s left"}})
    EXPECT_EQ(left(seconds), std::string("<color=#B42F00>") + words);
  // The very moment of the end, 0 seconds, already counts as expired.
  for (const double seconds : {0.0, -5 * hour, -2 * day}) EXPECT_EQ(left(seconds), "Expired");
  // These round down too: 59 min 40 s gives 59, and 71 hours give 2 days.
  EXPECT_THAT(ItemShopPartView::DeadlineText(now.AddSeconds(hour - 20)), testing::HasSubstr(">59<"));
  EXPECT_THAT(ItemShopPartView::DeadlineText(now.AddSeconds(3 * day - hour)), testing::HasSubstr(">2<"));
}

// Another pass than the two.
TEST_F(ProductRow, TheGoldPassAndTheFirstOneDecideUntilWhenOthersAreSold) {
  Start();
  // Builds a row for "pass.1", which is in neither of the two flags, and reads from its buy button
  // whether it can be bought.
  const auto isForSale = [&](bool holdsGold, bool holdsFirst, DateTime goldSaleEnd) {
    const auto passes = MakePtr<const Model::Shop::RoyalUserServiceDataModel>(
        Net::Http::Shop::RoyalUserServiceRes{.isRoyalUser = holdsFirst,
                                             .shopItemList2 = {{{.productIdList = {"pass.1"}}}},
                                             .isGoldRoyalUser = holdsGold,
                                             .goldSaleEndTime = goldSaleEnd});
    const auto row = SceneObject::Create("row")->AddComponent<ItemShopCrystalPartView>();
    row->Initialize(ItemShopCrystalPartView::Product(Json::Object({{"product_id", "pass.1"}})), passes, "", "");
    row->SetCommonInformation();
    Pass(0.1);
    return row->GetObject().Child("buyButtonObj")->GetComponent<Button>()->IsInteractable();
  };
  const DateTime tomorrow = ServerTime::JstNow().AddDays(1), yesterday = tomorrow.AddDays(-2);
  EXPECT_TRUE(isForSale(false, false, {}));
  // The end of the gold sale matters only to a holder of both passes: with the first alone a past
  // end changes nothing, and with gold alone even a future end doesn't help.
  EXPECT_TRUE(isForSale(false, true, yesterday));
  EXPECT_TRUE(isForSale(true, true, tomorrow));
  EXPECT_FALSE(isForSale(true, true, yesterday));
  EXPECT_FALSE(isForSale(true, false, tomorrow));
}

TEST_F(ProductRow, AChangeOfCrystalsIsTold) {
  Start();
  using Change = ItemShopCrystalHistoryPartView;
  EXPECT_EQ(Change::AmountText(-1'100, 1), "-1,100");
  EXPECT_EQ(Change::AmountText(1'200, 2), "+1,200");
  // Zero gets no sign.
  EXPECT_EQ(Change::AmountText(0, 3), "0");
  // 9:05 in Japan is 0:05 in UTC, which the device shows; the hour has no leading zero.
  EXPECT_EQ(Change::DateText("2026-12-26 09:05:00"), "2026/12/26\n0:05");
  // Brackets go together with their contents, wide or plain, and so does the line break. The space
  // after the break stays, hence "drawof doors".
  EXPECT_EQ(Change::ReasonText("A draw（ten）of\n doors(all)"), "A drawof doors");
  // A reason that is a text key is replaced by its translation.
  EXPECT_EQ(Change::ReasonText("Server/present.welcome"), "Welcome to the road. Keep your lantern lit.");
  // Switched last, since the checks above expect English and the device's own time.
  LocalizationManager::SetLanguage(LanguageType::JP);
  EXPECT_EQ(Change::DateText("2026-12-26 09:05:00"), "2026/12/26\n9:05") << "Japan's time";
}

}  // namespace
}  // namespace Play
