#include "game/view/shop/ItemShopPartView.h"
#include "standin/Growth.h"
#include "standin/PlayerRecords.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

struct ItemShopWalk : CrystalShopFixture {
  static constexpr int token = 204;

  void Give(int gems, int gold = 0, int tokens = 0) {
    OnServer([=](Player& ann) {
      Standin::ChangeGems(ann, gems - GemsOf(ann).Total(), "Test");
      Standin::UserDataOf(ann).money = gold;
      if (tokens > 0) Standin::GiveObject(ann, 1, token, tokens);
    });
  }
  void OpenItems() {
    Start("ItemShopMain", ItemShopMainInitialData());
    See("itemShopScrollView");
  }
  // The row of an offer, also when it has to be scrolled to.
  std::string Row(const std::string& name) {
    const auto list = SceneObject::FindFirst<View::Shop::ItemShopListView>()->GetComponentInChildren<ListView>();
    for (int i = 0; i + 1 < list->CountCells(); i++)
      if (const std::string row = fmt::format("itemShopScrollView#{}", i); TextOf(row + "/itemShopNameText") == name)
        return row;
    return name + " isn't listed";
  }
};

TEST_F(ItemShopWalk, AnOfferIsBoughtForCrystalsAndTheOrdinaryOneTakesItsPlace) {
  Give(600);
  OpenItems();
  Tap(Row("Breakfast Basket, Half Price") + "/buyButtonObj");
  SeePopup("ItemShopMainBuyPopup");
  EXPECT_FALSE(CanTap("buyButton"));
  Tap("plusButton");
  EXPECT_FALSE(CanTap("plusButton")) << "there is one for each guest";
  Shot("the basket");
  TapAndGoOn("buyButton");
  Tap("okBtn");
  SeeText("headerCoinButton", "500");
  SeeText(Row("Breakfast Basket") + "/itemShopPriceText", "200");
}

}  // namespace
}  // namespace Play
