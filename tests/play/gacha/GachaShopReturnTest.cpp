/*
 * Walks from a refused draw to the crystal shop and back, and checks that the page left behind
 * opens again with what had been chosen on it. Each test reaches a draw button in its own way,
 * hands over to one shared trip through the shop, then looks at the series that is open.
 */
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionController.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/BannerButton.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;

// Whoever lacks crystals for a draw buys some, and finds the very page that he left.
struct GachaShopReturn : CrystalShopFixture {
  // The cast throws when another screen is current, so call this only once GachaAnimation is
  // there.
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  static int OpenSeries() { return Screen().models->currentGachaSeriesModel->GachaSeriesMstId(); }

  // From the refusal of a draw, or the question whether to go to the shop, and back by the button or the back key.
  void BuyAChestAndComeBack(bool byKey) {
    // Expects the refusal to be open already. It returns when the gacha page takes touches again,
    // so the caller can go straight on.
    SeePopup("GachaRefusePopup");
    Tap("okButton");
    SeeScreen("ItemShopCrystal");
    EXPECT_EQ(Buy("crystals.chest.1"), "bought");
    if (byKey)
      PressBack();
    else
      Tap("backButton");
    SeeScreen("GachaAnimation");
    SeeThatPlayerCanGoOn();
    Pass(2);
  }
};

TEST_F(GachaShopReturn, FromADrawThatCostsTooMuch) {
  constexpr int fiveFlights = 3;
  Start();
  Tap("footerButtonViewList#4");
  Tap(BannerButton(fiveFlights));
  Tap("gachaStepupButtonView/button");
  BuyAChestAndComeBack(true);
  EXPECT_EQ(OpenSeries(), fiveFlights);
  // The same touch that was refused before now asks for confirmation, which shows that the bought
  // crystals are counted.
  Tap("gachaStepupButtonView/button");
  SeePopup("GachaConfirmOKPopup");
}

TEST_F(GachaShopReturn, FromAPageBehindTwoBanners) {
  // Banner 45 leads to a list, and banner 43 in that list leads to series 8.
  constexpr int secondChances = 45, banner = 43, series = 8;
  Start();
  Tap("footerButtonViewList#4");
  Tap(BannerButton(secondChances));
  Tap(BannerButton(banner));
  Tap("gachaMainPageView/shopButton");
  BuyAChestAndComeBack(false);
  EXPECT_EQ(OpenSeries(), series);
  // Back must lead to the list and not to the first banners, so the way in has survived the shop
  // as well.
  PressBack();
  See("gachaStepupBannerScrollView/scrollRect");
}

TEST_F(GachaShopReturn, TheThreeChosenPickupsAreThereAgain) {
  constexpr int mirrorDoor = 10;
  // Deliberately not in ascending order, because the list read after the shop must keep the order
  // of choice.
  const std::vector<int> chosen{108, 114, 102};
  Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = mirrorDoor});
  Tap("limitBreakButtonView/cardSelectButtons#0/cardSelectButton");
  SeeScreen("LimitBreakGachaMaterialSelection");
  for (const int id : chosen) {
    int place = 0;
    for (const auto& tile : SceneObject::FindFirst<LimitBreakGachaMaterialSelectionMainView>()->GetCardViewList()) {
      if (tile->CardModel() && tile->CardModel()->CardMstId() == id) Tap(fmt::format("cardPartsTileList#{}", place));
      // Tiles without a card are counted too, since the path of a tile goes by its place in the
      // whole list.
      place++;
    }
  }
  Tap("confirmButton");
  Tap("okButton");
  SeeScreen("GachaAnimation");
  SeeThatPlayerCanGoOn();
  Pass(2);
  Tap("limitBreakButtonView/button");
  BuyAChestAndComeBack(false);
  EXPECT_EQ(OpenSeries(), mirrorDoor);
  EXPECT_EQ(Screen().models->currentGachaSeriesModel->LimitBreakGachaCardMstIdList(), chosen);
  Shot("the three cards again");
  Tap("limitBreakButtonView/button");
  SeePopup("LimitBreakGachaConfirmOKPopup");
}

}  // namespace
}  // namespace Play
