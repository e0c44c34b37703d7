#pragma once
#include "game/controller/card/CardListControllerExtension.h"
#include "game/view/card/CardPartsList.h"
#include "game/view/card/TileGrid.h"

namespace Varek::View::CardSale {

// The grid of the sale and of the three screens of the storage: the cards of one tab, filtered and sorted, with the
// numbers of those that are picked. The page says which id a card goes by, and which marks its tile shows.
class CardSaleMainView : public TileGrid {
 public:
  using Ids = CardView::Ids;

  void SetPage(CardPageType value) { page = value; }
  bool ListsStored() const { return page == CardPageType::StorageRestore || page == CardPageType::StorageSell; }
  int IdOf(const CardModel& card) const { return ListsStored() ? card.CardStorageDataId() : card.CardDataId(); }
  // False for a card that has been locked against a sale, or sent away, since it was picked.
  bool MayStayPicked(const CardModel& card) const {
    return !card.IsNightmareSearch() && !(IsSale() && card.IsProtect());
  }

  void SetData(CardModels cards) { rawCardModelList = std::move(cards); }
  void SetCardListExtensionModel(const CardListExtensionModel& model) { cardListExtensionModel = model; }
  void FilterDataByObjectType(CollectionObjectType objectType);  // leaves the rows as they are
  void SetCardDataByCardType(CollectionObjectType objectType);   // and shows them from the top
  void UpdateData(CardModels cards);
  void UpdateVisibleArea();  // the rows follow the list, and the grid keeps its place
  const CardModels& GetCardModel() const { return cardModelList; }

  void SetCountValueView(Ids selection);
  void SwitchView(CardNumberViewType type);
  Ref<CardView> GetCardSelect(int id) const;  // none while it is out of sight
  void JumpToCard(const Ptr<CardModel>& card);

  int CellCount(ListView&) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  bool IsSale() const { return page == CardPageType::Sale || page == CardPageType::StorageSell; }
  CardPartsList::Tiles VisibleTiles() const;
  void ShowNumber(CardView& tile) const;

  WIRED_TEMPLATE(CardPartsList, cardPartsList);
  WIRED(Text, noItemParts);
  WIRED_SELF(CardListControllerExtension, cardListControllerExtension);

  CardPageType page = CardPageType::Sale;
  CardModels rawCardModelList, cardModelList;
  Ids selectedIdList;
  CardListExtensionModel cardListExtensionModel;
};

}  // namespace Varek::View::CardSale

namespace Varek {
using View::CardSale::CardSaleMainView;
}
