/*
 * Walks through the shop by its buttons as a player would, and checks the screens, texts and
 * balances that follow. Crystals and story progress are set on the server first, then the game is
 * started and tapped through. The later tests make calls fail and check that the player still gets
 * on.
 */
#include "game/net/config/GetConfigRes.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

struct ShopWalk : CrystalShopFixture {
  // Changes the total by the difference, so that count is the whole balance afterwards and not an
  // addition to it.
  void GiveGems(int count) {
    OnServer([=](Player& ann) { Standin::ChangeGems(ann, count - GemsOf(ann).Total(), "Test"); });
  }
};

TEST_F(ShopWalk, EachDoorOfTheShopOpens) {
  GiveGems(1'000);
  Start();
  Tap("footerButtonViewList#5");
  Tap("shopButton");
  SeeScreen("ItemShopTop");
  Tap("crystalBuyButton");
  SeeScreen("ItemShopCrystal");
  Tap("historyButton");
  SeeScreen("ItemShopCrystalHistory");
  // The first tap leaves the history, the second the crystal screen, which brings back the top
  // with its other doors.
  Tap("backButton");
  Tap("backButton");
  Tap("itemBuyButton");
  SeeScreen("ItemShopMain");
  Tap("backButton");
  Tap("royalUserServiceButton");
  SeeScreen("ItemShopCrystal");
  Tap("backButton");
  Tap("extensionButton");
  SeeScreen("ItemShopExpand");
  Tap("backButton");
  Tap("storageExtensionButton");
  SeeScreen("ItemShopExpand");
}

TEST_F(ShopWalk, APouchIsBought) {
  GiveGems(50);
  OpenShop();
  EXPECT_EQ(Choose(pouch), question);
  EXPECT_EQ(Confirm(), result);
  SeeText("beforeRemainCoinText", "50");
  // 50 crystals, and the pouch adds 300 bought and 20 free ones: 370.
  SeeText("afterRemainCoinText", "370");
  Tap("okBtn");
  SeeText("headerCoinButton", "370");
}

// The story opens the storage, and its slots with it.
TEST_F(ShopWalk, SlotsAreSoldUpToTheirLimit) {
  GiveGems(1'000);
  // The locked state needs a run of its own, because the story progress is changed on the server
  // between this run and the next.
  EarlierRun([&] {
    OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t36 = false; });
    Start("ItemShopTop");
    Tap("storageExtensionLockButton");
    SeeWords("Unlocked by clearing");
  });
  OnServer([](Player& ann) {
    Standin::MiniTutorialsOf(ann).t36 = true;
    const auto limits = ann.world.config.One<Net::Http::Config::GetConfigRes>().cardExpandConfig.value();
    // Thirty places are left below the configured limit, so the plus button runs out after a few
    // taps whatever that limit is.
    Standin::UserDataOf(ann).maxStorageCard = limits.maxStorageCardNumLimit - 30;
  });
  Start("ItemShopTop");
  Tap("storageExtensionButton");
  Tap("extensionParts#3/expandButton");  // nobody should pay for places of materials, which are items
  SeeWords("These slots are as many as there can be.");
  Tap("okBtn");
  Tap("extensionParts#0/expandButton");
  // The back key has to close the dialog without buying; the balance at the end would show a
  // purchase made here.
  PressBack();
  SeeNoPopup();
  Tap("extensionParts#0/expandButton");
  for (int i = 0; i < 2; i++) Tap("plusButton");
  EXPECT_FALSE(CanTap("plusButton")) << "the last step leads beyond the limit";
  SeeWords("Your slots can't be expanded any further.");
  Shot("the last two steps");
  TapAndGoOn("okButton");
  // The second confirmation is tapped only if it is offered, so the walk holds with one step or
  // two.
  if (CanTap("okButton")) TapAndGoOn("okButton");
  SeeWords("Weapon slots in storage have been added.");
  Tap("returnButton");
  // The whole expansion cost 100 of the 1'000 crystals. The attempts on the materials and the one
  // left with the back key cost nothing.
  EXPECT_EQ(Gems(), 900);
  Tap("backButton");
  Tap("crystalBuyButton");
  Tap("historyButton");
  SeeWords("Storage slots");
}

TEST_F(ShopWalk, EachCallOfTheTopAndTheSlotsMayFail) {
  GiveGems(1'000);
  // The walk is handed over as a function, so that it can be run again for the calls that match
  // the pattern. It must therefore begin with its own Start.
  FailEachCall(
      [&] {
        Start("ItemShopTop");
        Tap("extensionButton");
        Tap("extensionParts#2/expandButton");
        Tap("plusButton");
        Tap("okButton");
        Tap("returnButton");
      },
      "/api/item_shop/*");
}

TEST_F(ShopWalk, EachCallOfAPurchaseMayFail) {
  FailEachCall(
      [&] {
        OpenShop();
        Buy(pouch);
      },
      "/partner/query*");
}

// A store that has nothing, one that doesn't know the player, and one that he may not use.
TEST_F(ShopWalk, AStoreWithoutProductsIsLeftAgain) {
  Start("ItemShopTop");
  // The fault has to be in place before the tap, since the tap is what leads to the query for
  // products.
  const auto open = [&](int code) {
    server.faults.Add({.path = "/partner/queryForProductList", .errorCode = code});
    Tap("crystalBuyButton");
  };
  open(17220);
  SeeWords("Your Google Play sign-in\ncould not be read.");
  Shot("no products");
  Tap("historyButton");
  See("resultEmpty");
  Shot("no history");
  Tap("backButton");
  See("productList");
  Tap("backButton");
  // Unlike the code above, which opens an empty shop, these two end at the top again once the
  // message is confirmed.
  for (const auto& [code, words] :
       {std::pair{17214, "Sign in to the Google Play Store"}, {15001, "An error has occurred."}}) {
    open(code);
    SeeWords(words);
    Tap("okBtn");
    SeeScreen("ItemShopTop");
    SeeThatPlayerCanGoOn();
  }
}

}  // namespace
}  // namespace Play
