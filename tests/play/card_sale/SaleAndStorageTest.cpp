/*
 * Walks through the screens that sell, store and restore cards and items by tapping what a player
 * would tap, and compares what they show with the records of the test server. A test usually
 * prepares the player's records first, then opens a scene, picks tiles, confirms a popup and
 * checks the result. Cards are named by their data id and found by their present place in the
 * grid. A parameterised fixture runs the same tests over selling, storing, restoring and selling
 * from the storage.
 */
#include <gmock/gmock.h>

#include "engine/data/Format.h"
#include "engine/ui/Input.h"
#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/model/card_sale/CardPickRules.h"
#include "game/net/card/CardApi.h"
#include "game/net/storage/StorageApi.h"
#include "game/view/card_sale/CardSaleMainView.h"
#include "standin/card/Growth.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Net::Http::Storage;
using Data::Card::CardDataRecord;
using Standin::CardOf;
using Standin::CardsOf;
using Standin::UserDataOf;

constexpr int silverMedal = 4;
constexpr int goldSnuffer = 399, ember = 405;  // a material that is made to be sold, and one that can't be

struct SaleAndStorageWalk : PlayFixture {
  Ref<CardSaleMainView> Grid() { return ObjectAt("mainView")->GetComponent<CardSaleMainView>(); }
  // A row of the scroller holds five tiles, so place 17 becomes "scroller#3" and tile "#2" within
  // it.
  static std::string TileAt(const std::string& grid, const std::string& row, size_t place) {
    return fmt::format("{}/scroller#{}/{}#{}", grid, place / 5, row, place % 5);
  }
  // The place is the card's index in the grid's current model, so the path has to be asked for
  // again after a sale or a filter. Without a match the index equals the number of cards, and the
  // path names a tile behind the last one.
  std::string Tile(const std::function<bool(const CardModel&)>& isWanted) {
    const auto& cards = Grid()->GetCardModel();
    const auto card = std::ranges::find_if(cards, [&](const auto& card) { return isWanted(*card); });
    return TileAt("mainView", "cardPartsTileList", card - cards.begin());
  }
  std::string Tile(int cardDataId) {
    return Tile([=](const CardModel& card) { return card.CardDataId() == cardDataId; });
  }
  int Give(int cardMstId, bool isProtect = false) {
    int id = 0;
    OnServer([&](Player& ann) {
      // The 7 is the level, which the storage test looks for again after a card has been stored
      // and taken out.
      auto& card = Standin::GiveCard(ann, cardMstId, 7);
      card.isProtect = isProtect;
      id = card.cardDataId;
    });
    return id;
  }
  // Calls the server without a screen. A failed ASSERT_TRUE leaves just this function, so the
  // calling test runs on. A stored card keeps its data id, by which Tile finds it, but requests to
  // sell or restore it use a separate number, counted from 1.
  void Store(const std::vector<int>& ids) {
    ASSERT_TRUE(CallAs<StoreCardRes>(uuid, StorageApi::StoreCard.url, StoreCardReq{ids}).success);
  }
  int Gold() {
    int gold = 0;
    OnServer([&](Player& ann) { gold = UserDataOf(ann).money; });
    return gold;
  }
  void SeePicks(const std::string& count) { SeeText("materialSelectCountValueText", count); }
  // The button may also be the okBtn of a popup that comes in between, as it is for rare cards:
  // the tap merely has to bring up the named popup.
  void Confirm(const std::string& button, const std::string& popup) {
    Tap(button);
    SeePopup(popup);
    Tap("okButton");
  }
};

// Twenty cards are given, as many as one sale takes, and the recommendation does the choosing. The
// last check, that the 109 is gone, shows that it was among the chosen.
TEST_F(SaleAndStorageWalk, TheRecommendedCardsAreSoldOnce) {
  const int onlyKnife = Give(109);
  for (int i = 0; i < 19; i++) Give(101);
  Start("MergeMenu");
  Tap("saleButton");
  SeeScreen("Sale");
  const auto before = Grid()->GetCardModel().size();
  const int gold = Gold();
  Tap(Tile([](auto& card) { return card.IsProtect(); }));
  SeePopup("CardLockCannotSelectPopupParts");
  Tap("okBtn");
  Tap(Tile([](auto& card) { return card.IsDeck() && !card.IsProtect(); }));
  SeePopup("CardInUseDeckCannotSelectPopupParts");
  PressBack();
  Tap("cardRecommendButton");
  SeePicks("<color=#B42F00>20</color>/20");
  EXPECT_FALSE(CanTap("cardRecommendButton"));
  Tap("cardSaleButton");
  SeePopup("CardSaleConfirmPopupParts");
  SeeNo("goldLimitText");
  const std::string promised = TextOf("giftItemList#0/giftValueText");
  TapAndGoOn("okButton");
  // A second tap on the same button straight after the first. The request count of 1 below shows
  // that it sent no second sale.
  Input::Tap("okButton");
  SeePicks("0/20");
  WaitUntil("the cards are gone", [&] { return Grid()->GetCardModel().size() == before - 20; });
  EXPECT_EQ(Format("{0:N0}", Gold() - gold), promised);
  SeeWords(Format("{0:N0}", Gold()));
  SeeNoPopup();
  EXPECT_EQ(server.requests.All(CardApi::CardSellUrl).size(), 1u);
  EXPECT_TRUE(CardDataModelRepository::GetByCardDataIdList({onlyKnife}).empty());
}

// The first run locks one of three equal cards and sells the other two. The second start then
// shows that the lock, the loss of the cards and the gold all outlast the run.
TEST_F(SaleAndStorageWalk, WhatASearchFindsIsLockedOrSoldForGood) {
  const int kept = Give(111), first = Give(111), second = Give(111), gold = Gold();  // their "Breach" reduces P.DEF
  EarlierRun([&] {
    Start("Sale");
    Hold(Tile(kept));
    Tap("lockIconOpenButton");
    PressBack();
    Tap("refineButton");
    Type("freeWord/inputField", "Breach Courage");
    Tap("buffDebuffWeponTypeList/buttons#5");
    Tap("okButton");
    for (const auto& card : Grid()->GetCardModel())
      EXPECT_THAT(card->FrontSkillDescription(), testing::HasSubstr("P.DEF"));
    Tap(Tile(kept));
    Tap("okBtn");
    for (const int id : {first, second}) Tap(Tile(id));
    Tap("cardSaleButton");
    Confirm("okBtn", "CardSaleConfirmPopupParts");
    SeePicks("0/20");
  });
  Start("Sale");
  See(Tile(kept) + "/cardProtectedIconImage");
  EXPECT_TRUE(CardDataModelRepository::GetByCardDataIdList({first, second}).empty());
  SeeWords(Format("{0:N0}", gold + 2 * CardMstModelRepository::GetByCardMstId(111)->defaultSellPrice));
}

TEST_F(SaleAndStorageWalk, ACardWithoutItsMasterLeavesListsThatWork) {
  Start();
  // The masters are copied by value, and this has to happen before the records are deleted. All
  // but 115 are then registered again.
  std::vector<Data::Mst::CardMstRecord> others;
  for (const auto& master : CardMstModelRepository::GetAll())
    if (master->cardMstId != 115) others.push_back(*master);  // one of these is the deck's first weapon
  CardMstModelRepository::DebugDeleteCardMstRecord();
  Rdb::Instance().RegistrationDataAtLocalDB(others);
  BaseController::Instance()->OnTransitionSceneStart("Sale");
  SeeScreen("Sale");
  for (int tab = 3; tab >= 0; tab--) Tap(fmt::format("categoryViewList#{}", tab));
  Tap("footerButtonViewList2");
  SeeScreen("DeckTop");
  BaseController::Instance()->OnTransitionSceneStart("DeckDetail", DeckDetailInitialData{.deckDataId = 1});
  Hold("grids0#0");
  SeeThatPlayerCanGoOn();
}

TEST_F(SaleAndStorageWalk, APlayerWithoutCardsIsToldSo) {
  OnServer([](Player& ann) { CardsOf(ann).clear(); });
  Start("Sale");
  See("noItemParts");
  Tap("footerButtonViewList2");
  SeeScreen("DeckTop");
  SeeThatPlayerCanGoOn();
}

TEST_F(SaleAndStorageWalk, TheCardsMayFailToLoad) {
  FailEachCall([&] { Start("Sale"); }, "/api/card_info/*");
}

TEST_F(SaleAndStorageWalk, ThreeOfAnItemAreSold) {
  // Items lie five to a row like the cards: place 4 ends the first row, and place 5 is
  // "scroller#1/materialPartsViewList#0".
  const auto item = [](int place) {
    return TileAt("materialSaleMainView", "materialPartsViewList", place) + "/materialItemView";
  };
  const std::string manual = item(3), candlesticks = item(4), limitBreaker = item(5);
  OnServer([](Player& ann) { Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), 405, 5); });
  Start("Sale");
  const int gold = Gold();
  server.faults.Add(
      {.path = "/assetbundle/*item*", .times = Fault::Always, .httpStatus = 404});  // nor need they be seen
  Tap("categoryViewList#3");
  SeeNo("cardSaleButton");
  Tap(limitBreaker);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Tap(manual);
  SeePopup("MaterialHighRarityIncludedPopup");
  Tap("okBtn");
  SeePopup("MaterialItemSalePopup");
  PressBack();
  Tap(candlesticks);
  // The amount starts at zero, where the sale button is dead. Three taps on plus make it three,
  // worth 3 * 3000 = 9000 gold.
  EXPECT_FALSE(CanTap("saleButton"));
  for (int i = 0; i < 3; i++) Tap("plusButton");
  // Read before the sale, because it is the amount that should remain and must match the amount
  // held when the item is opened again.
  const std::string left = TextOf("resultNumText");
  Tap("saleButton");
  SeeWords(Format("{0:N0}", gold + 3 * 3000));
  Tap(candlesticks);
  SeeText("currentNumText", left);
}

// Sixty cards fill at least twelve rows, so the list can be scrolled. Place 17 is the third tile
// of the fourth row, and its sale must leave the offset exactly as it was set.
TEST_F(SaleAndStorageWalk, AfterASaleALongListStaysWhereItWas) {
  constexpr float place = 100;
  OnServer([](Player& ann) {
    for (int i = 0; i < 60; i++) Standin::GiveCard(ann, 101);
  });
  Start("Sale");
  Grid()->scroller->SetOffset(place);
  Tap(TileAt("mainView", "cardPartsTileList", 17));
  Confirm("cardSaleButton", "CardSaleConfirmPopupParts");
  SeePicks("0/20");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Grid()->scroller->Offset(), place);
}

// Ten units are held in each case. With room for 250 and a price of 100, two units make 200 and
// the third crosses the limit, so the answer is 3; with room for 100 the first unit reaches it
// exactly. No room gives 0, room for fifty units is cut to the ten held, and a price of 0 also
// gives ten.
TEST(ItemSale, EndsWithTheUnitThatReachesTheGoldLimit) {
  const struct {
    int price, room, units;
  } cases[] = {{100, 250, 3}, {100, 100, 1}, {100, 0, 0}, {100, 5000, 10}, {0, 1, 10}};
  for (const auto [price, room, units] : cases)
    EXPECT_EQ(Model::CardSale::UnitsUpToGoldLimit(10, price, 9999 - room, 9999), units) << price << " " << room;
}

TEST_F(SaleAndStorageWalk, CardsAreStoredUntilThereIsNoRoomAndTakenOutWhole) {
  const int locked = Give(104, true), plain = Give(101), third = Give(101);
  // With room for two, the tap on the third card brings a question in place of a pick. Cancelling
  // it leaves the first two picked, one of them locked, and these are stored.
  OnServer([](Player& ann) { UserDataOf(ann).maxStorageCard = 2; });
  Start("StorageMenu");
  Tap("storeButton");
  Tap(Tile([](auto& card) { return card.IsDeck(); }));
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  for (const int id : {locked, plain, third}) Tap(Tile(id));
  SeePopup("CommonQuestionPopup");
  Tap("cancelBtn");
  Confirm("cardButton", "StorageStoreConfirmPopup");
  Tap("okBtn");
  SeeWords("2/2");
  Tap("backButton");
  Tap("restoreButton");
  SeeText("cardCountValue", "2/2");
  Tap(Tile(locked));
  Confirm("cardButton", "StorageRestoreConfirmPopup");
  Tap("okBtn");
  SeeText("cardCountValue", "1/2");
  OnServer([&](Player& ann) { EXPECT_TRUE(CardOf(ann, locked).isProtect && CardOf(ann, locked).level == 7); });
  PressBack();
  SeeScreen("MergeMenu");
}

TEST_F(SaleAndStorageWalk, TheStorageSellsAllButWhatIsLocked) {
  const int locked = Give(goldSnuffer, true), rare = Give(104);
  Store({locked, Give(goldSnuffer), rare});
  Start("StorageSellCardSelection");
  const int gold = Gold();
  Tap("categoryViewList#3");
  Tap(Tile(locked));
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Tap("cardRecommendButton");
  Confirm("cardSaleButton", "StorageSellConfirmPopup");
  SeeWords(Format("{0:N0}", gold + 20'000));
  SeeText("cardCountValue", "1/2,000");
  Tap("categoryViewList#0");
  Tap(Tile(rare));
  Tap("cardSaleButton");
  SeePopup("StorageHighRarityIncludedPopup");
  Confirm("okBtn", "StorageSellConfirmPopup");
  // The locked material is still stored, but it belongs to tab 3, so the list of tab 0 is empty.
  See("noItemParts");
}

TEST_F(SaleAndStorageWalk, TheServerRefusesAndChangesNothing) {
  const int plain = Give(101);
  int equipped = 0;
  Store({Give(101, true), Give(ember), Give(101)});  // these become 1, 2 and 3
  std::vector<int> many;
  for (int i = 0; i < 21; i++) many.push_back(Give(101));
  OnServer([&](Player& ann) {
    equipped = std::ranges::find(CardsOf(ann), true, &CardDataRecord::isDeck)->cardDataId;
    // The limit is now below the number of cards held, so the restore further down finds no room.
    UserDataOf(ann).maxCard = 1;
  });
  for (const auto& ids : {{}, {plain, plain}, {plain, 9999}, {plain, equipped}, many})
    EXPECT_FALSE(CallAs<StoreCardRes>(uuid, StorageApi::StoreCard.url, StoreCardReq{ids}).success);
  // Number 3 could be sold by itself, and its companion spoils each request: 1 is locked, 2 is the
  // ember that can't be sold, 3 repeats itself and 4 doesn't exist. The count of three at the end
  // shows that nothing was sold in part.
  for (const auto& ids : std::vector<std::vector<int>>{{3, 1}, {3, 2}, {3, 3}, {3, 4}})
    EXPECT_FALSE(CallAs<StorageCardSellRes>(uuid, StorageApi::SellCard.url, StorageCardSellReq{ids}).success);
  EXPECT_FALSE(CallAs<RestoreCardRes>(uuid, StorageApi::RestoreCard.url, RestoreCardReq{{3}}).success);
  OnServer([](Player& ann) { EXPECT_EQ(ann.All<CardStorageDataRecord>().size(), 3u); });
}

struct Errand {
  const char *scene, *button, *popup;
  // True where the cards must lie in the storage before the scene opens.
  bool isOfStored;
  // GoogleTest finds this through the argument's type and prints the scene for a parameter, in
  // place of its raw bytes.
  friend void PrintTo(const Errand& errand, std::ostream* out) { *out << errand.scene; }
};
struct EachErrand : SaleAndStorageWalk, testing::WithParamInterface<Errand> {
  void SetUp() override {
    ids = {Give(101), Give(101)};
    if (GetParam().isOfStored) Store(ids);
  }
  void Pick() {
    Start(GetParam().scene);
    for (const int id : ids) Tap(Tile(id));
  }
  std::vector<int> ids;
};
// The lambda at the end makes the scene a part of each test's name, so the scenes must differ and
// consist of characters that a test name allows.
INSTANTIATE_TEST_SUITE_P(
    SaleAndStorage, EachErrand,
    testing::Values(Errand{"Sale", "cardSaleButton", "CardSaleConfirmPopupParts", false},
                    Errand{"StorageStoreCardSelection", "cardButton", "StorageStoreConfirmPopup", false},
                    Errand{"StorageRestoreCardSelection", "cardButton", "StorageRestoreConfirmPopup", true},
                    Errand{"StorageSellCardSelection", "cardSaleButton", "StorageSellConfirmPopup", true}),
    [](const auto& info) { return info.param.scene; });

// The first card vanishes from the server after both were picked, so the client asks for one that
// no longer exists. The whole errand is refused and the second pick stays, hence 1/20.
TEST_P(EachErrand, AfterARefusalThePicksThatStillExistStay) {
  Pick();
  OnServer([&](Player& ann) {
    // Stored cards can be read as CardDataRecord too, so one condition serves both lists, and the
    // list without that card stays as it is.
    const auto isFirst = [&](const CardDataRecord& card) { return card.cardDataId == ids[0]; };
    std::erase_if(CardsOf(ann), isFirst);
    std::erase_if(ann.All<CardStorageDataRecord>(), isFirst);
  });
  Confirm(GetParam().button, GetParam().popup);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeePicks("1/20");
  SeeThatPlayerCanGoOn();
}

// The tap gives up the first pick and the hold opens its details. From there the player pages to
// the second card, which is still picked, and locks it. A sale must drop it, which leaves 2 - 1 -
// 1 = 0, while storing and restoring accept locked cards and keep 1.
TEST_P(EachErrand, APickThatIsLockedInItsDetailsIsDroppedFromASaleOnly) {
  Pick();
  Tap(Tile(ids[0]));  // a picked tile can't be held: the player pages to its card
  Hold(Tile(ids[0]));
  SeeScreen("CardDetail");
  Tap("rightButton");
  Tap("lockIconOpenButton");
  See("lockIconCloseButton");
  PressBack();
  SeeScreen(GetParam().scene);
  // The std::string makes this a comparison of text; two char pointers would compare addresses.
  SeePicks(GetParam().button == std::string("cardSaleButton") ? "0/20" : "1/20");
}

TEST_P(EachErrand, AfterAnErrorNoMaskStaysAndBackLeadsAway) {
  Pick();
  server.faults.Add({.path = "/api/card_*/*_card", .errorCode = 10'001});
  Confirm(GetParam().button, GetParam().popup);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeePicks(GetParam().scene == std::string("Sale") ? "2/20" : "0/20");  // the storage's screens start anew
  Tap("backButton");
  SeeScreen("Mypage");
}

// The answer breaks off and the same request is sent again. The cards must leave once: the grid
// ends two tiles shorter, and the player isn't stopped by an error over cards that are already
// gone.
TEST_P(EachErrand, ACutConnectionMovesNothingTwice) {
  Pick();
  const auto before = Grid()->GetCardModel().size();
  server.faults.Add({.path = "/api/card_*/*_card", .delivery = Delivery::CutInTheMiddle});
  Confirm(GetParam().button, GetParam().popup);
  Tap("okBtn");  // asks again
  WaitUntil("the cards are gone", [&] { return Grid()->GetCardModel().size() == before - 2; });
  SeeThatPlayerCanGoOn();
}

// The first fault is spent on the first visit, so the second visit loads the items and gets as far
// as the sale, which fails and must leave the gold alone.
TEST_F(SaleAndStorageWalk, TheItemsMayFailToLoadAndToBeSold) {
  Start("MergeMenu");
  server.faults.Add({.path = "/api/item/get_item_data_list", .errorCode = 10'001});
  Tap("saleButton");
  Tap("okBtn");
  Tap("backButton");
  SeeScreen("MergeMenu");

  Tap("saleButton");
  Tap("categoryViewList#3");
  const int gold = Gold();
  server.faults.Add({.path = "/api/item/sell_item", .errorCode = 10'001});
  Tap(TileAt("materialSaleMainView", "materialPartsViewList", 0) + "/materialItemView");
  Tap("plusButton");
  Tap("saleButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Gold(), gold);
}

TEST_F(SaleAndStorageWalk, APassAddsSlotsADispatchedCardStaysAndAFullPurseOnlyWarns) {
  const int plain = Give(101), away = Give(101);
  OnServer([&](Player& ann) {
    auto& user = UserDataOf(ann);
    user.maxCard = 300;
    user.goldRoyalCardWeaponAdd = 25;
    // The clock is set back before the pass is dated, so the pass ends an hour from the server's
    // now, but 23 hours ago by the device's clock. The 300 + 25 = 325 slots appear if the client
    // goes by the server's time.
    ann.world.SetNow(ann.world.Now().AddDays(-1));  // the device's clock is ahead
    user.goldRoyalVaildTime = ann.world.Now().AddHours(1);
    // One below the limit, so a sale can add just 1, and the screen and the popup both have to
    // show that.
    user.money = 999999999 - 1;
    CardOf(ann, away).isNightmareSearch = true;
  });
  Start("Sale");
  SeeText("cardCountValue", fmt::format("{}/325", Grid()->GetCardModel().size()));
  Tap(Tile(away));
  SeePopup("CardNightmareSearcCannotSelectPopupParts");
  Tap("okBtn");
  Tap(Tile(plain));
  SeeText("acquireMoneyValue", "<color=#B42F00FF>1</color>");  // what still fits
  Tap("cardSaleButton");
  See("goldLimitText");
  SeeText("giftItemList#0/giftValueText", "1");
  Tap("okButton");
  SeePicks("0/20");
}

TEST_F(SaleAndStorageWalk, TheNoticeOfTheGoldLimitIsReadAndClosed) {
  Start("Sale");
  BaseController::Instance()->OnShowPopup("CardGoldLimitCannotSelectPopupParts");  // no sample card is worth that much
  Pass(0.5);
  SeeWords("Your gold would reach its limit.");
  Shot("notice");
  Tap("okBtn");
  SeeNoPopup();
}

TEST_F(SaleAndStorageWalk, AnEmptyStorageSaysSoAndBracketsAreOnlyWords) {
  Start("StorageSellCardSelection");
  See("noItemParts");
  EXPECT_FALSE(CanTap("cardRecommendButton") || CanTap("cardSaleButton"));
  BaseController::Instance()->OnTransitionSceneStart("Sale");
  SeeScreen("Sale");
  Tap("refineButton");
  // As a search pattern these brackets would be unbalanced; taken as plain words they match no
  // card.
  Type("freeWord/inputField", "(( [a )(");
  Tap("okButton");
  See("noItemParts");
  SeeThatPlayerCanGoOn();
}

TEST_F(SaleAndStorageWalk, TheStorageMayFailToLoadBeforeAndAfterAMove) {
  const int card = Give(101);
  const auto walk = [&] {
    Start("StorageStoreCardSelection");
    Tap(Tile(card));
    Confirm("cardButton", "StorageStoreConfirmPopup");
  };
  // The pattern fits the calls that fetch the storage but not the one that stores, so the move
  // itself goes through.
  FailEachCall(walk, "/api/card_storage/get_*");
}

TEST_F(SaleAndStorageWalk, AFilterClearsThePicksAndAnotherNumberKeepsThem) {
  const int pole = Give(115), hammer = Give(112);  // both of fire
  Start("Sale");
  const auto medals = [] { return ItemModelRepository::GetByItemMstId(silverMedal)->Count(); };
  const int medalsBefore = medals();
  Tap(Tile(pole));
  Tap("refineButton");
  Tap("attributeParts/buttons#0");
  Tap("okButton");
  SeePicks("0/20");
  for (const auto& card : Grid()->GetCardModel()) EXPECT_EQ(card->Attribute(), CardAttribute::Fire);
  Tap(Tile(hammer));
  Tap("numberValueChangeButton");
  Tap("numberValueButtonList/buttons#2");
  Tap("okButton");
  SeePicks("1/20");
  Tap("cardSaleButton");
  Tap("okBtn");
  SeeText("giftItemList#1/giftValueText", "3");
  Tap("okButton");
  EXPECT_EQ(medals(), medalsBefore + 3);
}

TEST_F(SaleAndStorageWalk, TheCustomizeMenuExplainsItselfAndLeadsBackToTheGrowthMenu) {
  Start("CustomizeMenu");
  Tap("announceButton");
  SeePopup("CommonWebViewPopupParts");
  Tap("closeButton");
  Tap("backButton");
  SeeScreen("MergeMenu");
}

}  // namespace
}  // namespace Play
