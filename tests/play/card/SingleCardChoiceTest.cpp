/*
 * Walks through the screens on which a single card is chosen: the base for a merge, a limit break,
 * an evolution or a customisation, the card for a deck slot, and one for recycling. A test opens a
 * screen, picks by tile or by card id, and checks the next screen or where the choice ended up.
 * For bases that is the id kept in CardDataModelRepository, for decks the EquipmentEditWork shared
 * with the test, and for recycling the initial data added to the scene returned to.
 */
#include "engine/ui/control/ListView.h"
#include "game/controller/card/RecycleGachaMaterialSelectionController.h"
#include "game/controller/deck/EquipmentEditWork.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "standin/card/Growth.h"
#include "standin/player/Guides.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using Page = CardBaseSelectionInitialData::PageType;
using Bases = CardDataModelRepository;

struct SingleCardChoiceWalk : DeckFixture {
  static std::string Tile(int column) { return fmt::format("scroller#0/cardPartsTileList#{}", column); }
  // Wherever it stands in the list.
  void Choose(int cardDataId) {
    // Hands the id to the current controller instead of tapping a tile, then lets a second pass so
    // that a popup or the next screen can come up.
    BaseController::Instance()->OnClickCard(0, cardDataId, {});
    Pass(1);
  }
  int Give(int cardMstId, int level = 1) {
    int id = 0;
    // The id is written through a reference to this frame, so OnServer has to run the function
    // before it returns.
    OnServer([&](Player& ann) { id = Standin::GiveCard(ann, cardMstId, level).cardDataId; });
    return id;
  }
  void OpenDeck() {
    work->SetDeckDataId(1);
    work->SetCharacterDataId(1);
    // The screens get the test's own work object, so what they put into a slot can be read from it
    // directly.
    Start("DeckDetail", DeckDetailInitialData{.deckDataId = 1, .characterDataId = 1, .Work = work});
  }
  void OpenSlot(const std::string& slot) {
    Tap(slot);
    SeeScreen("CardSelection");
  }
  void Equip(int cardDataId) {
    Choose(cardDataId);
    Tap("deckCardSelectCompleteButton");
    SeeScreen("DeckDetail");
  }

  Ptr<EquipmentEditWork> work = MakePtr<EquipmentEditWork>();
};

TEST_F(SingleCardChoiceWalk, AMergeBaseIsChosenFromTheMenu) {
  Start("MergeMenu");
  Tap("cardMergeButton");
  SeeScreen("CardBaseSelection");
  Tap("toggleButtonList1/selectButton");
  Tap(Tile(0));
  EXPECT_EQ(CardModelRepository::GetCardModel(Bases::GetByCardDataId(Bases::GetCardMergeBaseCardDataId()))->CardType(),
            CardType::Protector);
  EXPECT_EQ(Bases::GetCardMergeBaseCardType(), CardType::Protector);
  SeeScreen("CardMerge");
  Tap("backButton");
  SeeScreen("CardBaseSelection");
  // The way back carries the chosen type in the initial data, so the player returns to the
  // protectors.
  EXPECT_EQ(BaseController::GetCurrentSceneInitialData().As<CardBaseSelectionInitialData>()->cardType,
            CardType::Protector);
  PressBack();
  SeeScreen("MergeMenu");
}

TEST_F(SingleCardChoiceWalk, TheNextBaseIsLookedForWhereTheLastOneWas) {
  for (int i = 0; i < 50; i++) Give(knife);
  const auto place = [&] { return ObjectAt("scroller")->GetComponent<ListView>()->Offset(); };
  Start("CardBaseSelection");
  // Looking for row 7 scrolls the list down to it; the offset left behind is what each way back
  // must restore, give or take 1.
  See("scroller#7/cardPartsTileList#0");
  const float left = place();
  EXPECT_GT(left, 500);
  for (const char* wayBack : {"backButton", "baseChangeButton", "backButton"}) {
    Tap("scroller#8/cardPartsTileList#0");
    SeeScreen("CardMerge");
    Tap(wayBack);
    SeeScreen("CardBaseSelection");
    EXPECT_NEAR(place(), left, 1) << wayBack;
  }
  Tap("toggleButtonList1/selectButton");
  EXPECT_EQ(place(), 0);
}

TEST_F(SingleCardChoiceWalk, ABannerToTheFirstMergeLeadsToTheWeapons) {
  Start("MergeMenu");
  BaseController::Instance()->OnTransitionSceneStart(SceneType::CardMerge);
  SeeScreen("CardBaseSelection");
  See("toggleButtonList0/selectedImage");
  See(Tile(0));
}

TEST_F(SingleCardChoiceWalk, ALesserCopyIsABaseOnlyAfterAQuestion) {
  Start("CardBaseSelection", CardBaseSelectionInitialData{Page::LimitBreak});
  Choose(Owned(knife));
  SeePopup("CommonOKPopup");  // it has broken all its limits
  Tap("okBtn");
  Choose(Owned(spear, false));
  Tap("cancelBtn");
  // Neither the refused knife nor the cancelled question has set a base.
  EXPECT_EQ(Bases::GetLimitBreakBaseCardDataId(), 0);
  Choose(Owned(spear, false));
  Tap("okBtn");
  EXPECT_EQ(Bases::GetLimitBreakBaseCardDataId(), Owned(spear, false));
}

TEST_F(SingleCardChoiceWalk, AnEvolutionSaysWhatIsMissing) {
  constexpr int moonstone = 301, levelForIt = 60;
  OnServer([](Player& ann) {
    // Takes away the cards with master ids from 300 to 399, so the third tab is empty at the end.
    // The fiddle's level is raised to rule that out as an obstacle, and five moonstones are left
    // so that material is short.
    std::erase_if(Standin::CardsOf(ann), [](const auto& card) { return card.cardMstId / 100 == 3; });
    for (auto& card : Standin::CardsOf(ann))
      if (card.cardMstId == fiddle) card.level = levelForIt;
    Standin::TakeItem(ann, moonstone, Standin::CountOf(ann, moonstone) - 5);
  });
  Start("CardBaseSelection", CardBaseSelectionInitialData{Page::Evolution});
  Choose(Owned(fiddle, false));
  SeePopup("MaterialShortageConfirmPopUpParts");
  See("itemViewParts0/itemLeftValueText");
  SeeWords("Quest chests and the Toll House have more.");
  SeeText("materialShortageCostMoneyValueText", "4,000G");
  See("itemViewParts1");
  Shot("shortage");
  SeeNo("itemViewParts2");
  Tap("closeButton");
  Choose(Owned(crossbow));
  SeeWords("Its level is too low to evolve.\nQuest chests and the Toll House have materials.");
  Tap("closeButton");
  Tap("toggleButtonList2/selectButton");
  SeeText("noDataText", "You have nothing to evolve.");
  EXPECT_EQ(Bases::GetEvolutionBaseCardDataId(), 0);
}

TEST_F(SingleCardChoiceWalk, OnlyWeaponsThatAllowItAreCustomised) {
  const int kindledClapper = Give(clapper + 1000);
  Start("CustomizeCardSelection", CardBaseSelectionInitialData{Page::ParameterCustomize});
  // The evolved clapper is the only weapon of the player that allows it, so there is a single
  // tile.
  SeeNo(Tile(1));
  Tap(Tile(0));
  EXPECT_EQ(Bases::GetParameterCustomizeBaseCardDataId(), kindledClapper);
}

TEST_F(SingleCardChoiceWalk, TheCustomisingMovesInBehindItsMovie) {
  const int kindledClapper = Give(clapper + 1000);
  Start("CustomizeMenu");
  TapAndGoOn("parameterButton");
  Tap("tutorialMovieTransparencyImage");
  SeeScreen("CustomizeCardSelection");
  Tap(Tile(0));
  EXPECT_EQ(Bases::GetParameterCustomizeBaseCardDataId(), kindledClapper);
  SeeScreen("ParameterCustomize");
  Tap("backButton");
  SeeScreen("CustomizeCardSelection");
  Tap("backButton");
  SeeScreen("CustomizeMenu");
}

TEST_F(SingleCardChoiceWalk, TheGuidesExplainAMergeAndANightmare) {
  // Marks two guides as unread, so one comes up over the list and another over the details of the
  // held card.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t07 = Standin::MiniTutorialsOf(ann).t05 = false; });
  const auto listen = [&] {
    SeePopup("MiniTutorialPopupParts");
    ReadGuides();
    SeeNoPopup();
  };
  Start("CardBaseSelection", CardBaseSelectionInitialData{.cardType = CardType::Art});
  listen();
  Hold(Tile(0));
  listen();
  See("artSkillButtonList#0");
}

TEST_F(SingleCardChoiceWalk, EachLoadOfTheBasesMayFail) {
  FailEachCall(
      [&] {
        Start("CardBaseSelection", CardBaseSelectionInitialData{Page::LimitBreak});
        See(Tile(0));
      },
      "/api/*_data_*");
}

TEST_F(SingleCardChoiceWalk, AWeaponIsSwappedAndASlotEmptied) {
  const int blade = Give(117), beanpole = Give(118);
  OpenDeck();
  const std::vector<int> before = work->MainWeaponCardDataIds();
  OpenSlot("grids0#1");
  Choose(before[2]);  // stands in another slot
  SeeNoPopup();
  Choose(blade);
  // The screen shows the difference in power between the new card and the one in the slot; its
  // sign is not checked, as the search is for the absolute number.
  const int gain = work->FindCard(blade)->TotalPower() - work->FindCard(before[1])->TotalPower();
  SeeWords(std::to_string(std::abs(gain)));
  Shot("differences");
  Tap("deckCardSelectCompleteButton");
  SeeScreen("DeckDetail");
  EXPECT_EQ(work->MainWeaponCardDataIds()[1], blade);

  OpenSlot("grids0#2");
  // The blade now in slot 1 stands in the way of the beanpole. The first tile then empties this
  // slot, which leaves the id 0, without a confirming tap. In slot 1 the beanpole replaces the
  // blade, so the limit is kept.
  Choose(beanpole);
  SeeWords("Your main deck can hold");
  Tap("okBtn");
  Tap(Tile(0));
  SeeScreen("DeckDetail");
  EXPECT_EQ(work->MainWeaponCardDataIds()[2], 0);
  OpenSlot("grids0#1");
  Equip(beanpole);  // in place of the other one it may
}

TEST_F(SingleCardChoiceWalk, AProtectorSlotOffersItsPartAndTheSwitchLeavesNoTrace) {
  OpenDeck();
  Tap("tabs1/offButton");
  OpenSlot("grids1#0");
  See(Tile(1));
  const auto tiles = ObjectAt("cardViewList")->GetComponent<CardViewList>()->GetCardViewList();
  for (const auto& tile : tiles)
    if (const auto card = tile->CardModel()) EXPECT_EQ(card->CardDetailType(), CardDetailType::ProtectorHead);
  Tap("multiButton");
  SeeScreen("DeckMultiCardSelection");
  // Back from the multiple choice leads to the deck and not to the single choice it was opened
  // from.
  Tap("backButton");
  SeeScreen("DeckDetail");
}

TEST_F(SingleCardChoiceWalk, AWeaponWithoutALimitBreakSkillSaysSo) {
  OpenDeck();
  Tap("selectLimitBreakSkillButtonNormal");
  Tap("grids0#4");
  SeePopup("DeckLimitBreakShortageConfirmPopupParts");
  See("nothingParts");
  Tap("closeButton");
  SeeNoPopup();
}

// Receives the chosen card when the selection hands it to the scene it returns to. The pointer
// leads to a variable of the test, since the object itself is only passed to Start. An empty
// optional means that nothing has been handed over yet, 0 that the card was taken back.
struct GachaData {
  std::optional<int>* handedOver;
  void AddInitialData(const BaseInitialData& added) {
    *handedOver = added.As<RecycleCardChoice>()->recycleCardDataModel.OrBlank().cardDataId;
  }
};

TEST_F(SingleCardChoiceWalk, ARecycleCardIsHandedOverAndTakenBack) {
  constexpr int thinBook = 104, evolved = 1000;  // weapons keep their rarity when they evolve
  const int spare = Give(fiddle + evolved), book = Give(thinBook + evolved);
  std::optional<int> handedOver;
  Start("MergeMenu", GachaData{&handedOver});
  const auto open = [&](int current) {
    BaseController::Instance()->OnTransitionSceneStart("RecycleGachaMaterialSelection",
                                                       RecycleGachaMaterialSelectionInitialData{current, 5});
    SeeScreen("RecycleGachaMaterialSelection");
  };
  open(0);
  for (const int ofAnotherRarity : {Owned(knife, false), book}) Choose(ofAnotherRarity);
  for (const auto& refuse : {Script([&] { Tap("cancelButton"); }), Script([&] { PressBack(); })}) {
    Choose(spare);
    SeePopup("RecycleGachaSelectCardConfirmPopup");
    refuse();
    SeeNoPopup();
  }
  Choose(spare);
  Pass(1);
  Shot("a card for recycling");
  Tap("okButton");
  SeeScreen("MergeMenu");
  EXPECT_EQ(handedOver, spare);
  open(spare);
  PressBack();
  SeeScreen("MergeMenu");
  open(spare);
  // When a card is already in place, the first tile takes it back and hands over a blank one,
  // whose id is 0.
  Tap(Tile(0));
  SeeScreen("MergeMenu");
  EXPECT_EQ(handedOver, 0);
}

}  // namespace
}  // namespace Play
