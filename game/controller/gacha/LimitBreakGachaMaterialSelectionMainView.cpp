/*
 * Shows the cards that are offered for a limit-break gacha and marks the chosen ones with their
 * place. Init takes over the card lists from the controller and sets up the first list; SetUI
 * changes between weapons and nightmares. The choice belongs to the controller, which hands over a
 * fresh copy through SetCountValueView. That copy serves the tiles that exist at the time as well
 * as the rows that are built later while scrolling.
 */
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionMainView.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardMstContainer.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::Controller::Gacha {

using View::Card::ShowPart;

// What the list says of its order lies on the button that changes it.
void LimitBreakGachaMaterialSelectionMainView::OnCreate() {
  CollectionParts::OnCreate();
  // The last sibling is drawn over the others, so the two parts are moved behind the button in the
  // order and not hidden by it.
  for (const auto& part : {&refineButtonOnImage->GetObject(), &sortValueText->GetObject()}) part->SetAsLastSibling();
}

void LimitBreakGachaMaterialSelectionMainView::Init(PickupType pickupType, Cards cards, CollectionObjectType objectType,
                                                    const std::string& noDataMessage) {
  currentPageType = CardPageType::LimitBreakGacha;
  titleText->SetText(GachaDefine::LimitBreakGachaMaterialSelectionTitleText());
  SetPickupView(pickupType);
  SetCardScrollData(std::move(cards.collectionDataModelList), std::move(cards.cardMstContainer));
  // Must be filled before SetUI, which searches this list for the kind to show. The targets and
  // the two lists by unique id are needed as soon as a row is built.
  cardModelList = std::move(cards.candidates);
  targetCardModelList = std::move(cards.targets);
  limitBreakUniqueCardIdMaxCountMap = std::move(cards.limitBreakUniqueCardIdMaxCountMap);
  limitBreakCardUniqueIdInDeckList = std::move(cards.limitBreakCardUniqueIdInDeckList);
  SetUI(objectType, noDataMessage);
}

// The message speaks of a series without such cards, not of filters that hide them all.
void LimitBreakGachaMaterialSelectionMainView::SetUI(CollectionObjectType objectType,
                                                     const std::string& noDataMessage) {
  const auto type = objectType == CollectionObjectType::LimitBreakGachaNightmare ? CardType::Art : CardType::Weapon;
  // Looks at all candidates, chosen or not. If there is one of this kind, an empty list can only
  // come from the filters and gets the other message.
  const bool hasCards =
      std::ranges::any_of(cardModelList, [type](const auto& card) { return card->CardType() == type; });
  CollectionParts::SetUI(objectType, hasCards ? CardListControllerExtension::NothingPasses() : noDataMessage, true);
}

void LimitBreakGachaMaterialSelectionMainView::SetPickupView(PickupType pickupType) {
  // The tabs and the two texts take turns: a single kind needs no tabs and shows the count of
  // chosen cards instead.
  const bool hasTabs = pickupType == PickupType::BothWeaponAndNightmare;
  ShowPart(tabView, hasTabs);
  ShowPart(OnlyOneCardSelectNumberText, !hasTabs);
  ShowPart(OnlyOneCardSelectOnlyNumberText, !hasTabs);
  OnlyOneCardSelectNumberText->SetText(GachaDefine::LimitBreakGachaMaterialSelectionCardSelectOnlyText());
  UpdateOnlyOneViewCardSelectText(0);
}

// Called for each change of the choice, even when tabs are shown and the text is hidden. The
// wording is the footer's, so both counts read alike.
void LimitBreakGachaMaterialSelectionMainView::UpdateOnlyOneViewCardSelectText(int count) {
  OnlyOneCardSelectOnlyNumberText->SetText(LimitBreakGachaMateriaSelectionFooterView::CountText(count));
}

void LimitBreakGachaMaterialSelectionMainView::SetCountValueView(Selection selection) {
  // Kept for GetCardListPartsCellView, since a chosen card may have no tile at the moment.
  selectedCardDictionnary = std::move(selection);
  const auto cardViewList = GetCardViewList();
  // All numbers are cleared first. A card that was just deselected is not in the map any more, so
  // the loop below would not reach its tile.
  for (const auto& tile : cardViewList) tile->HideSelectedNumber();
  for (const auto& [cardMstId, order] : selectedCardDictionnary) {
    const auto tile = std::ranges::find_if(cardViewList, [id = cardMstId](const Ref<CardView>& each) {
      // A tile may be without a card, hence the test before its id is read.
      return each->CardModel() && each->CardModel()->CardMstId() == id;
    });
    if (tile != cardViewList.end()) (*tile)->ShowSelectedNumber(order);
  }
}

// Builds the row for a cell that comes into view. It gets the targets, the current choice and the
// deck data along with its cards, so the marks are right without another call of
// SetCountValueView.
Ref<SceneObject> LimitBreakGachaMaterialSelectionMainView::GetCardListPartsCellView(int cellIndex) {
  const auto row = scrollView->TakeCell(Ref<View::Card::CardPartsList>(cardPartsList));
  row->SetLimitBreakGachaCardPartsView(CardsOf(cellIndex), targetCardModelList, selectedCardDictionnary,
                                       *cardMstContainer, limitBreakUniqueCardIdMaxCountMap,
                                       limitBreakCardUniqueIdInDeckList);
  return &row->GetObject();
}

}  // namespace Varek::Controller::Gacha
