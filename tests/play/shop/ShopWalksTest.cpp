#include "standin/PlayerRecords.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

struct ShopWalk : CrystalShopFixture {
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
  SeeText("afterRemainCoinText", "370");
  Tap("okBtn");
  SeeText("headerCoinButton", "370");
}

}  // namespace
}  // namespace Play
