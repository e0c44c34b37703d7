/*
 * Shows the cards of a sale or of the storage as a scrolling grid. The raw list is cut down to a
 * tab, refined and sorted into cardModelList, and the list view then asks for rows by index and
 * gets cells filled from it. The selection and the number type are kept here as well, because a
 * tile scrolled into view later has to be drawn from them.
 */
#include "game/view/card_sale/CardSaleMainView.h"

#include "game/model/card_sale/CardPickRules.h"

namespace Varek::View::CardSale {

using Card::IsPartShown;
using Card::ShowPart;

// The sale's own tab of materials lists items, in another grid.
void CardSaleMainView::FilterDataByObjectType(CollectionObjectType objectType) {
  const bool isOfItems = page == CardPageType::Sale && objectType == CollectionObjectType::Material;
  // Starts from the raw list each time, so changing the tab or the filter never narrows an earlier
  // result.
  const auto cards = isOfItems ? CardModels() : Model::CardSale::CardsOfTab(rawCardModelList, objectType);
  cardModelList = CardListControllerExtension::SortingCardModelList(
      cardListControllerExtension->RefineCardList(cards, cardListExtensionModel), cardListExtensionModel);
}

void CardSaleMainView::SetCardDataByCardType(CollectionObjectType objectType) {
  FilterDataByObjectType(objectType);
  UpdateData(cardModelList);
}

void CardSaleMainView::UpdateData(CardModels cards) {
  cardModelList = std::move(cards);
  ShowTiles(cardModelList.size());
  ShowPart(noItemParts, cardModelList.empty());
}

void CardSaleMainView::UpdateVisibleArea() {
  scroller->Resize();
  scroller->Refresh();
  ShowPart(noItemParts, cardModelList.empty());
}

int CardSaleMainView::CellCount(ListView&) {
  // Rounds up, so a last row that is only partly filled counts too: with 5 cards to a cell, 11
  // cards need 3 cells and 0 cards need none.
  return (static_cast<int>(cardModelList.size()) + cardPartNumPerCell - 1) / cardPartNumPerCell;
}

Ref<SceneObject> CardSaleMainView::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell(cardPartsList);
  // Clears what the row showed before, as a short last row doesn't fill all its tiles.
  row->Reset();
  for (int place = 0; const auto& card : RowOf(cardModelList, index)) {
    const auto tile = IsSale() ? row->SetCardModel(card, place++) : row->SetStorageCardModel(card, place++);
    tile->SwitchCardStatus(cardListExtensionModel.cardNumberViewType);
    ShowNumber(*tile);
  }
  return &row->GetObject();
}

CardPartsList::Tiles CardSaleMainView::VisibleTiles() const {
  CardPartsList::Tiles tiles;
  for (const auto& cell : scroller->VisibleCells())
    std::ranges::copy_if(cell.object->GetComponent<CardPartsList>()->cardPartsTileList, std::back_inserter(tiles),
                         [](const auto& tile) { return IsPartShown(tile); });
  return tiles;
}

void CardSaleMainView::ShowNumber(CardView& tile) const {
  const auto place = std::ranges::find(selectedIdList, IdOf(*tile.CardModel()));
  if (place == selectedIdList.end()) return tile.HideSelectedNumber();
  // The number is the place in the order of picking, counted from 1.
  tile.ShowSelectedNumber(static_cast<int>(place - selectedIdList.begin()) + 1);
}

void CardSaleMainView::SetCountValueView(Ids selection) {
  selectedIdList = std::move(selection);
  // Every visible tile is renewed, not just the one that changed: when the first of three picks is
  // dropped, the other two move up to 1 and 2.
  for (const auto& tile : VisibleTiles()) ShowNumber(*tile);
}

void CardSaleMainView::SwitchView(CardNumberViewType type) {
  cardListExtensionModel.cardNumberViewType = type;
  for (const auto& tile : VisibleTiles()) tile->SwitchCardStatus(type);
}

Ref<CardView> CardSaleMainView::GetCardSelect(int id) const {
  for (const auto& tile : VisibleTiles())
    if (IdOf(*tile->CardModel()) == id) return tile;
  // Also the answer for a card that is in the list but scrolled out of view.
  return {};
}

void CardSaleMainView::JumpToCard(const Ptr<CardModel>& card) {
  // A card that the tab or the filter leaves out isn't found, and the list stays where it is.
  // Otherwise the index becomes a row: with 5 to a cell, index 12 is in row 2.
  const auto place = std::ranges::find(cardModelList, card);
  if (place != cardModelList.end())
    scroller->JumpTo(static_cast<int>(place - cardModelList.begin()) / cardPartNumPerCell);
}

}  // namespace Varek::View::CardSale
