/*
 * Tries the list, the footer and the confirmation popup for pickups without the controller that
 * normally connects them. Open fills the two views with hand-picked cards, and a PickupsListener
 * on the current controller's object writes down the latest event that a button sends. The
 * listener does nothing else, so the tests themselves make the calls that should follow an event,
 * such as SetUI after a change of tab or SetFooterButtons after a change of the count.
 */
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionMainView.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card/CardMstContainer.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/gacha/card_choice/LimitBreakGachaSelectCardConfirmPopupView.h"
#include "tests/play/gacha/GachaDrawViews.h"

namespace Play {
namespace {

using PickupType = GachaContext::LimitBreakGachaPickupType;

// Stands in for the screen on which pickups are chosen.
struct PickupsListener : Component, ILimitBreakGachaMaterialSelectionEventHandler, ICollectionEventHandler {
  // Holds the newest event and is not cleared between taps, so two equal events in a row can't be
  // told apart.
  std::string last;
  void OnRefineButtonClick() override { last = "refine"; }
  void OnSortButtonClick() override { last = "sort"; }
  // A missing popup gets a text of its own, so a test that expects "ok" also proves that the
  // reference was passed along.
  void OnOkButtonClick(Ref<LimitBreakGachaSelectCardConfirmPopupView> popupView) override {
    last = popupView ? "ok" : "ok without its popup";
  }
  void OnReset() override { last = "reset"; }
  void OnConfirm() override { last = "confirm"; }
  void OnWeaponButtonClicked() override { last = "weapons"; }
  // The empty handlers leave last as it was, so a click on one of these tabs would go unnoticed.
  void OnProtectorButtonClicked() override {}
  void OnNightMareButtonClicked() override { last = "nightmares"; }
  void OnCharacterButtonClicked() override {}
  void OnBattleCharacterMultipleButtonClicked() override {}
};

struct LimitBreakPickups : GachaDrawViews {
  Ref<PickupsListener> choice;
  Ref<LimitBreakGachaMaterialSelectionMainView> cards;
  Ref<LimitBreakGachaMateriaSelectionFooterView> footer;

  void Open(PickupType type, CollectionObjectType kind) {
    // The listener comes first, so that it is in place when the views are created and set up.
    choice = BaseController::Instance()->GetObject().AddComponent<PickupsListener>();
    cards = Put<LimitBreakGachaMaterialSelectionMainView>("cards", {});
    cards->GetObject().GetTransform().Stretch(0, 0, 0, 420);
    footer = Put<LimitBreakGachaMateriaSelectionFooterView>("footer", {0, -385});

    LimitBreakGachaMaterialSelectionMainView::Cards given;
    std::vector<Data::Gacha::LimitBreakGachaPickupCardDataRecord> pickups;
    // The 24 candidates, 18 weapons and 6 nightmares, include the four targets: 102, 108 and 114
    // from the first range and 303 from the second.
    for (int id = 101; id <= 118; id++) given.candidates.push_back(CardModelRepository::GetCardModelByCardMstId(id));
    for (int id = 301; id <= 306; id++) given.candidates.push_back(CardModelRepository::GetCardModelByCardMstId(id));
    for (const int id : {102, 108, 114, 303}) {
      given.targets.push_back(CardModelRepository::GetCardModel(id));
      pickups.push_back({.cardMstId = id, .isPickup = true});
    }
    given.collectionDataModelList =
        CollectionDataModelRepository::CardMstModelToCollectionDataModel(given.targets, pickups);
    given.cardMstContainer = MakePtr<Model::Card::CardMstContainer>();
    // The keys are unique ids, not the master ids used above, hence the way through the models.
    // Card 102 gets 2, which is below the limit, and 108 gets 4 and is in a deck as well; 114 and
    // 303 have no entry and show the plain case.
    given.limitBreakUniqueCardIdMaxCountMap[given.targets[0]->CardUniqueId()] = 2;
    given.limitBreakUniqueCardIdMaxCountMap[given.targets[1]->CardUniqueId()] = 4;
    given.limitBreakCardUniqueIdInDeckList = {given.targets[1]->CardUniqueId()};
    // The cards are moved into the view, so given has to be complete by now and is not read
    // afterwards.
    cards->Init(type, std::move(given), kind, "Nothing here.");
    footer->Init(type);
    Pass(1);
  }
};

TEST_F(LimitBreakPickups, AreChosenFromTwoLists) {
  Open(PickupType::BothWeaponAndNightmare, CollectionObjectType::LimitBreakGachaWeapon);
  EXPECT_FALSE(CanTap("footer/cardResetButton") || CanTap("footer/confirmButton"));
  const SpritePtr picture = LocalImageAssetProvider::GetRarityImage(5),
                  other = LocalImageAssetProvider::GetRarityImage(4);
  // Places count from 1. The first picture differs from the other two, which later shows whether
  // the pictures move up.
  footer->SelectCard(1, picture);
  footer->SelectCard(2, other);
  footer->SelectCard(3, other);
  // Pictures and buttons are updated separately: the footer has to be told the count before
  // confirm can be tapped.
  footer->SetFooterButtons(3);
  // The numbers give the order of choice. Card 303 has the third, though it belongs to the other
  // tab.
  cards->SetCountValueView({{102, 1}, {108, 2}, {303, 3}});
  Pass(0.3);
  SeeText("footer/cardSelectNumberText", "<color=#a54410>3</color>/3");
  Shot("weapons");
  Tap("footer/confirmButton");
  EXPECT_EQ(choice->last, "confirm");

  Tap("tabs#2/offButton");
  EXPECT_EQ(choice->last, "nightmares");
  // The tab has merely reported its click; exchanging the list is the controller's part, done here
  // by hand.
  cards->SetUI(CollectionObjectType::LimitBreakGachaNightmare, "Nothing here.");
  Shot("nightmares");

  // Takes the first of three away. Rarities 5, 4, 4 become 4, 4 and an empty third place, so index
  // 0 must show the other picture and index 2 must be off.
  footer->DeselectCard(1, 3);
  footer->SetFooterButtons(2);
  EXPECT_EQ(footer->CardSelectImage()[0]->Sprite(), other) << "the others move up";
  EXPECT_FALSE(footer->CardSelectImage()[2]->IsEnabled());
  // Two of three are not enough to confirm, while reset, sort and refine below still work.
  EXPECT_FALSE(CanTap("footer/confirmButton"));
  Shot("one less");
  for (const auto& [button, event] :
       {std::pair("cardResetButton", "reset"), std::pair("sortButton", "sort"), std::pair("refineButton", "refine")}) {
    Tap(button);
    EXPECT_EQ(choice->last, event);
  }
}

TEST_F(LimitBreakPickups, AreChosenFromOneList) {
  Open(PickupType::WeaponOnly, CollectionObjectType::LimitBreakGachaWeapon);
  EXPECT_FALSE(IsShown("cards/tabView") || IsShown("footer/footerSelectCardGroup"));
  SeeText("OnlyOneCardSelectOnlyNumberText", "<color=#a54410>0</color>/3");
  // With one list the count is a text of the main view, so it is set through cards and not through
  // the footer.
  cards->UpdateOnlyOneViewCardSelectText(1);
  SeeText("OnlyOneCardSelectOnlyNumberText", "<color=#a54410>1</color>/3");
  Shot("one list");
}

TEST_F(LimitBreakPickups, AreShownBeforeTheyAreTaken) {
  choice = BaseController::Instance()->GetObject().AddComponent<PickupsListener>();
  // The warning depends on which chosen cards are at their limit: 102 alone names weapons, 108
  // with 303 names both kinds, and with none there is no warning at all.
  const struct {
    const char *name, *warning;
    std::vector<int> cards, atTheirLimit;
  } cases[] = {{"weapons", "Already at the highest limit break: Weapon", {102, 108, 114}, {102}},
               {"a nightmare", "Weapons and Nightmares", {108, 303}, {108, 303}},
               {"no warning", "", {102, 108, 114}, {}}};
  for (const auto& [name, warning, ids, atTheirLimit] : cases) {
    SCOPED_TRACE(name);
    LimitBreakGachaSelectCardConfirmPopupView::InitialData data;
    for (const int id : ids) data.cardModels.push_back(CardModelRepository::GetCardModel(id));
    // A value of 4 marks a card as at its limit. Chosen cards without an entry cause no warning.
    for (const int id : atTheirLimit)
      data.limitBreakUniqueCardIdMaxCountMap[CardModelRepository::GetCardModel(id)->CardUniqueId()] = 4;
    BaseController::Instance()->OnShowPopup(GachaDefine::LimitBreakGachaSelectCardConfirmPopupName, data, {},
                                            "Popup/LimitBreakGachaMaterialSelection/");
    SeePopup(GachaDefine::LimitBreakGachaSelectCardConfirmPopupName);
    Pass(1);
    EXPECT_EQ(IsShown("limitBreakWarningText"), !atTheirLimit.empty());
    // The case with an empty text is covered by the check of visibility above.
    if (*warning) SeeWords(warning);
    for (size_t i = 0; i < ids.size(); i++) {
      const CardModel& card = *data.cardModels[i];
      // Nightmares take both names from their arts and weapons from their skills, though the popup
      // shows them in the same two fields.
      const bool isNightmare = card.CardType() == CardType::Art;
      const std::string element = fmt::format("elements#{}/", i);
      SeeText(element + "questSkill/nameText", isNightmare ? card.QuestArtName() : card.QuestSkillName());
      SeeText(element + "gvgSkill/nameText", isNightmare ? card.GvGArtName() : card.FrontSkillName());
    }
    Shot(name);
    Tap("okButton");
    EXPECT_EQ(choice->last, "ok");
    // The listener does not close the popup on OK, so cancel has to do it before the next case
    // opens another.
    Tap("cancelButton");
    SeeNoPopup();
  }
}

}  // namespace
}  // namespace Play
