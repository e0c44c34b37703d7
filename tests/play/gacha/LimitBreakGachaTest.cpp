/*
 * Plays the choice of cards for a limit break draw on its screens, from opening the lists to the
 * draw and the loss of the choice afterwards. Open starts the selection screen with pickups built
 * by hand, Tile turns a card into the path of its tile so that it can be tapped, and Stored reads
 * what a confirmed choice has left for the series. What the server knows is changed inside
 * OnServer, and has to agree with the pickups offered to the screen, or the screen answers with a
 * popup.
 */
#include <gmock/gmock.h>

#include "common/data/Rdb.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionController.h"
#include "standin/gacha/GachaOdds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/MasterRows.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Controller::Gacha::LimitBreakGachaMaterialSelectionController;
using PickupType = GachaContext::LimitBreakGachaPickupType;
using Value = Data::Gacha::LimitBreakGachaSelectedCardValue;

constexpr int mirrorDoor = 10;
// The first three are weapons and stand under tab 0; steward is the one nightmare and stands under
// tab 2.
constexpr int fiddle = 102, staff = 108, ledger = 114, steward = 303;

// The player chooses three cards and draws for them.
struct LimitBreakGacha : PlayFixture {
  // Each pickup model gets just its objectId, and the other fields keep their defaults, so tests
  // can't rely on dates or series here.
  static LimitBreakGachaMaterialSelectionInitialData Offer(PickupType type, const std::vector<int>& pickups) {
    LimitBreakGachaMaterialSelectionInitialData data{.gachaSeriesMstId = mirrorDoor, .pickupType = type};
    for (const int id : pickups)
      data.gachaPickupMstModelList.push_back(Model::Gacha::GachaPickupMstModel(
          MakePtr<Data::Mst::GachaPickupMstRecord>(Data::Mst::GachaPickupMstRecord{.objectId = id})));
    return data;
  }
  void Open(PickupType type, const std::vector<int>& pickups = {fiddle, staff, ledger, steward}) {
    Start("LimitBreakGachaMaterialSelection", Offer(type, pickups));
  }
  // The path is looked up anew for each tap, because the place of a card changes with tab, filter
  // and scrolling. Tiles without a card are counted too, which keeps the number equal to the index
  // in the view's list.
  static std::string Tile(int cardMstId) {
    int place = 0;
    for (const auto& tile : SceneObject::FindFirst<LimitBreakGachaMaterialSelectionMainView>()->GetCardViewList()) {
      if (tile->CardModel() && tile->CardModel()->CardMstId() == cardMstId)
        return fmt::format("cardPartsTileList#{}", place);
      place++;
    }
    ADD_FAILURE() << "No tile for card " << cardMstId;
    return "?";
  }
  // The choice is held by series. A null pointer, for a series without an entry, becomes an empty
  // vector, so tests can compare the result directly.
  static std::vector<int> Stored() {
    const auto value = Value::GetValue();
    const auto* ids = Value::GetAssociatedValue(value, mirrorDoor);
    return ids ? *ids : std::vector<int>();
  }
};

TEST_F(LimitBreakGacha, ThreeCardsAreChosen) {
  Open(PickupType::BothWeaponAndNightmare);
  Shot("the lists");
  Tap(Tile(fiddle));
  Tap(Tile(staff));
  Shot("two");
  Tap("tabs#2/offButton");
  Tap(Tile(steward));
  Shot("three");
  Tap("tabs#0/offButton");
  Tap(Tile(ledger));
  // Fiddle, staff and steward already make 3 across both tabs, so the tap on ledger is refused and
  // the count stays. Ledger gets in after a second tap on staff has given a place back.
  SeeText("cardSelectNumberText", "<color=#a54410>3</color>/3");
  Tap(Tile(staff));
  Tap(Tile(ledger));
  Tap("confirmButton");
  SeePopup("LimitBreakGachaSelectCardConfirmPopup");
  Shot("the question");
  Tap("okButton");
  SeeScreen("Mypage");
  // The order is that of the taps with the gap closed: fiddle, staff, steward, then without staff,
  // then ledger at the end.
  EXPECT_EQ(Stored(), (std::vector{fiddle, steward, ledger}));
}

TEST_F(LimitBreakGacha, WhatIsNoPickupNowCantBeChosen) {
  Open(PickupType::WeaponOnly);
  EXPECT_FALSE(IsShown("tabView") || IsShown("footerSelectCardGroup"));
  Tap(Tile(fiddle));
  Tap(Tile(staff));
  SeeText("OnlyOneCardSelectOnlyNumberText", "<color=#a54410>2</color>/3");
  Shot("one list");
  // Card 110 is not among the offered pickups. Its click goes straight to the controller, which
  // must refuse it by itself.
  BaseController::Instance()->OnClickCard(110, 0, {});
  SeePopup("GachaCommonPopup");
  Tap("okBtn");
  // Holding a tile opens the card's details, where a tap would choose the card.
  Hold(Tile(ledger));
  SeePopup("CardDetailPopup");
  PressBack();
  Tap("cardResetButton");
  SeeText("OnlyOneCardSelectOnlyNumberText", "<color=#a54410>0</color>/3");
  EXPECT_FALSE(CanTap("confirmButton"));
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(LimitBreakGacha, ThreeOfHundredsAreChosenAtTheListsEnd) {
  using namespace Data::Mst;
  std::vector<CardMstRecord> cards;
  std::vector<int> ids{fiddle, staff, ledger, steward};
  // The new ids 9001 to 9300 have to appear in the card rows, in the pickups of the series and in
  // the odds. With the four usual cards that makes 304 pickups.
  OnServer([&](Player& ann) {
    // The row is copied by value, so the copy stays valid when the table grows below.
    CardMstRecord card = *ann.world.Master().Find(&CardMstRecord::cardMstId, fiddle);
    for (int id = 9'001; id <= 9'300; id++) {
      card.cardMstId = card.cardUniqueId = id;
      cards.push_back(card);
      ids.push_back(id);
      MasterRows<GachaPickupMstRecord>(ann).push_back(
          {.gachaSeriesMstId = mirrorDoor, .objectId = id, .endTime = DateTime(2099, 1, 1)});
    }
    auto& known = MasterRows<CardMstRecord>(ann);
    known.insert(known.end(), cards.begin(), cards.end());
    MasterRows<Standin::GachaOddsRecord>(ann).push_back(
        {.gachaRateId = 6, .rarity = 5, .rate = 1000, .cardMstIds = ids});
  });
  Start("DeckTop");
  // OnServer has changed the server's rows alone. The client reads its own database, so it needs
  // the same cards there before the screen opens.
  Rdb::Instance().RegistrationDataAtLocalDB(cards);
  BaseController::Instance()->OnTransitionSceneStart("LimitBreakGachaMaterialSelection",
                                                     Offer(PickupType::WeaponOnly, ids));
  SeeScreen("LimitBreakGachaMaterialSelection");
  SeeThatPlayerCanGoOn();
  const auto view = SceneObject::FindFirst<LimitBreakGachaMaterialSelectionMainView>();
  // Position 0 is the end of the list. The tiles then show other cards, so places 0 to 2 below
  // mean cards near the end.
  view->GetObject().GetComponentsInChildren<ListView>().at(0)->SetNormalizedPosition({0, 0});
  Pass(0.5);
  Shot("the end of the list");
  for (int place = 0; place < 3; place++) Tap(fmt::format("cardPartsTileList#{}", place));
  Tap("confirmButton");
  Tap("okButton");
  SeeScreen("DeckTop");
  // Which tiles come first at the end depends on the layout, so the last fifty ids, 9251 to 9300,
  // are accepted. Cards from the start of the list would fail this.
  EXPECT_THAT(Stored(), testing::AllOf(testing::SizeIs(3), testing::Each(testing::Gt(9'250))));
}

TEST_F(LimitBreakGacha, AListIsEmptyByAFilterOrBecauseTheSeriesHasNoSuchCards) {
  Open(PickupType::BothWeaponAndNightmare);
  Tap("tabs#2/offButton");
  Tap("sortButton");
  See("sortOptionButtonList/buttons#0");
  SeeNo("sortOptionButtonList/buttons#5");  // by release, which these cards don't have
  PressBack();
  Tap("refineButton");
  // The filter shuts out steward, the one card under this tab. The text differs from the one
  // below, where the series has no nightmare to begin with.
  Tap("attributeParts/buttons#0");
  Tap("okButton");
  SeeText("noDataText", "There is nothing to show.");
  PressBack();

  // Leaving steward out of the offer is not enough: the next test shows a popup naming card 303
  // when the server still has it among the pickups. A different rarity on the server lets the
  // screen open.
  OnServer([](Player& ann) {
    for (auto& card : MasterRows<Data::Mst::CardMstRecord>(ann))
      if (card.cardMstId == steward) card.rarity = 7;
  });
  BaseController::Instance()->OnTransitionSceneStart(
      "LimitBreakGachaMaterialSelection", Offer(PickupType::BothWeaponAndNightmare, {fiddle, staff, ledger}));
  SeeScreen("LimitBreakGachaMaterialSelection");
  Tap("tabs#2/offButton");
  SeeText("noDataText", "You don't have any\nfeatured gear (Nightmare).");
  Shot("no nightmares");
}

TEST_F(LimitBreakGacha, PickupsThatTheSeriesLacksLeadBackToTheGacha) {
  // Card 303 is missing from the offer, so the selection screen can't be filled and gives way to
  // the gacha page.
  Open(PickupType::NightmareOnly, {fiddle, staff, ledger});
  SeePopup("CommonOKPopup");
  SeeWords("CardMstId : 303");
  Tap("okBtn");
  SeeScreen("GachaAnimation");
}

TEST_F(LimitBreakGacha, TheChoiceIsDrawnForAndStays) {
  constexpr int item = 1, houseCredit = 203;
  OnServer([](Player& ann) {
    // With the gems brought down to zero, the draw has to be paid with house credit, which the
    // question must then name.
    Standin::ChangeGems(ann, -Standin::GemsOf(ann).Total(), "Test");
    Standin::GiveObject(ann, item, houseCredit, 1'000);
  });
  Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = mirrorDoor});
  Shot("without cards");
  Tap("limitBreakButtonView/button");
  SeePopup("LimitBreakGachaWarningPopup");
  Shot("a warning");
  PressBack();
  Tap("limitBreakButtonView/cardSelectButtons#0/cardSelectButton");
  SeeScreen("LimitBreakGachaMaterialSelection");
  // The order differs from that of the ids, so the comparison after the way back also shows that
  // the order of choice is kept.
  for (const int id : {staff, ledger, fiddle}) Tap(Tile(id));
  Tap("confirmButton");
  Tap("okButton");
  SeeScreen("GachaAnimation");
  SeeThatPlayerCanGoOn();
  Pass(2);
  Shot("with cards");
  Tap("limitBreakButtonView/button");
  SeePopup("LimitBreakGachaConfirmOKPopup");
  SeeWords("House Credit");
  Shot("the question");
  Tap("okButton");
  See("ropeSwipeSurfaceManager");
  Pass(1);
  Drag("ropeSwipeSurfaceManager", {0, -300}, true);
  Pass(10);
  See("openAllView");

  // Who comes back finds his cards again, until the day's last draw takes them.
  BaseController::Instance()->OnTransitionSceneStart("DeckTop");
  SeeScreen("DeckTop");
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeScreen("GachaAnimation");
  // The reference is taken after the way back, because Instance() stands for the screen that is
  // current at that moment.
  auto& screen = dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  EXPECT_EQ(screen.models->currentGachaSeriesModel->LimitBreakGachaCardMstIdList(),
            (std::vector{staff, ledger, fiddle}));
  // Called directly in place of drawing up to the day's limit. It must empty the stored choice as
  // well as the page, so the button warns again.
  screen.limitBreak->ClearCurrentGachaSeriesAllLimitBreakData();
  Pass(1);
  Shot("taken");
  EXPECT_TRUE(Stored().empty());
  Tap("limitBreakButtonView/button");
  SeePopup("LimitBreakGachaWarningPopup");
}

TEST_F(LimitBreakGacha, EachCallOfTheChoiceMayFail) {
  FailEachCall([&] { Open(PickupType::BothWeaponAndNightmare); }, "*card*");
}

}  // namespace
}  // namespace Play
