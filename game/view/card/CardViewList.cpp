/*
 * Feeds a scrolling grid of card tiles row by row and passes selection, number and veil changes on
 * to tiles already filled. CellAt fills a row from the stored fields, so the setters store what
 * later rows need before they go through the tiles in sight. cardViewList gathers filled tiles,
 * and TilesWithCards narrows it to those that count as showing a card.
 */
#include "game/view/card/CardViewList.h"

namespace Varek::View::Card {

void CardViewList::SetData(std::vector<CardPtr> cards, CardView::Type pageType, CardNumberViewType numberType) {
  cardModelList = std::move(cards);
  type = pageType;
  cardNumberViewType = numberType;
  // Comes last because CellAt reads the fields set above.
  ShowTiles(cardModelList.size());
}

Ref<SceneObject> CardViewList::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell(cardPartsList);
  row->SetLevelInfo(caps);
  row->SetCardList(RowOf(cardModelList, index), cardDataIdList, type, cardNumberViewType, false, false, isMainDeck);
  // The list hands out rows again, so a tile may come by more than once; it is entered only the
  // first time.
  for (const auto& tile : row->GetCardViewList())
    if (std::ranges::find(cardViewList, tile) == cardViewList.end()) cardViewList.push_back(tile);
  return &row->GetObject();
}

// A hidden tile, or one of a row that the list has put aside, still holds a card that may be in sight on another.
CardViewList::Tiles CardViewList::TilesWithCards() const {
  Tiles tiles;
  for (const auto& tile : cardViewList)
    if (IsPartShown(tile) && tile->GetObject().Parent()->IsActiveSelf() && tile->CardModel()) tiles.push_back(tile);
  return tiles;
}

void CardViewList::SetCountValueView(Ids selectedIds) {
  cardDataIdList = std::move(selectedIds);
  for (const auto& tile : TilesWithCards())
    CardPartsList::ShowSelection(*tile, *tile->CardModel(), cardDataIdList, isMainDeck);
}

void CardViewList::SetSelectValueView(Ids selectedIds) {
  cardDataIdList = std::move(selectedIds);
  // Labels go from all tiles first, so a card dropped from the selection loses its own; ids out of
  // sight are skipped.
  for (const auto& tile : TilesWithCards()) tile->HideSelectedNumber();
  for (const int id : cardDataIdList)
    if (const auto tile = GetCardSelect(id)) tile->ShowSelectedCard();
}

Ref<CardView> CardViewList::GetCardSelect(int cardDataId) const {
  for (const auto& tile : TilesWithCards())
    if (tile->CardModel()->CardDataId() == cardDataId) return tile;
  return {};
}

void CardViewList::SwitchCardViewStatus(CardNumberViewType numberType) {
  cardNumberViewType = numberType;
  for (const auto& tile : TilesWithCards()) tile->SwitchCardStatus(numberType);
}

void CardViewList::SetCardViewGrayout(const Ids& selectedCardDataIdList, const GrowthCaps& baseCaps) {
  caps = baseCaps;
  for (const auto& tile : TilesWithCards()) tile->SetSelfGrayout(selectedCardDataIdList, caps);
}

void CardViewList::ChangeView(CardView::View view) {
  // Reaches hidden tiles and those without a card too, unlike the changes that go through
  // TilesWithCards.
  for (const auto& tile : cardViewList)
    if (tile) tile->ChangeView(view);
}

void CardViewList::SetSortingCardViewList(Tiles tiles) {
  for (int index = 0; const auto& tile : tiles) tile->GetObject().SetSiblingIndex(index++);
  cardViewList = std::move(tiles);
}

}  // namespace Varek::View::Card
