#pragma once
#include "game/view/card/CardPartsList.h"
#include "game/view/card/TileGrid.h"

namespace Varek::View::Card {

// The grid of the screens on which cards are picked. What changes for the whole list reaches the tiles that exist, and
// holds for the rows that come into sight later.
//
//   cardViewList->ClearCard();
//   cardViewList->SetData(sortedCards, CardView::Type::CardMergeBaseSelect, CardNumberViewType::Level);
//   cardViewList->SetCountValueView(chosenCardDataIds);
class CardViewList : public TileGrid {
 public:
  using CardPtr = CardView::CardPtr;
  using Ids = CardView::Ids;
  using Tiles = CardPartsList::Tiles;

  static bool IsProtector(CardDetailType type) { return CardPartsList::IsProtector(type); }

  void SetData(std::vector<CardPtr> cards, CardView::Type pageType, CardNumberViewType numberType);
  void ClearCard() { cardViewList.clear(); }

  // The chosen cards, in the order of their choice: with numbers, or with a label.
  void SetCountValueView(Ids selectedIds);
  void SetSelectValueView(Ids selectedIds);
  Ref<CardView> GetCardSelect(int cardDataId) const;  // none while it is out of sight
  void SwitchCardViewStatus(CardNumberViewType numberType);
  void SetCardViewGrayout(const Ids& selectedCardDataIdList, const GrowthCaps& baseCaps);
  void ChangeView(CardView::View view);

  void SetSortingCardViewList(Tiles tiles);
  void SetRefineCardViewList(Tiles tiles) { cardViewList = std::move(tiles); }
  Tiles GetCardViewList() const { return GetObject().GetComponentsInChildren<CardView>(); }

  // Kept for the screen.
  int MaxSelectCount() const { return maxSelectCount; }
  void SetMaxSelectCount(int value) { maxSelectCount = value; }
  bool IsAllGrayout() const { return isAllGrayout; }
  void SetIsAllGrayout(bool value) { isAllGrayout = value; }

  Ref<SceneObject> CellAt(ListView& list, int index) override;

  AUTHORED(bool, isMainDeck, false);  // chosen protectors show their part, and no number

 private:
  Tiles TilesWithCards() const;

  WIRED_TEMPLATE(CardPartsList, cardPartsList);

  std::vector<CardPtr> cardModelList;
  CardView::Type type{};
  CardNumberViewType cardNumberViewType = CardNumberViewType::Level;
  Ids cardDataIdList;
  GrowthCaps caps;
  Tiles cardViewList;  // that have been filled
  int maxSelectCount = 0;
  bool isAllGrayout = false;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::CardViewList;
}
