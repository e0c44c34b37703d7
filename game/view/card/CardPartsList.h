#pragma once
#include <span>

#include "game/view/card/CardView.h"

namespace Varek::Model::Card {
class CardMstContainer;
}
namespace Varek::Model::Collection {
class CollectionDataModel;
}

namespace Varek::View::Card {

// A row of five card tiles, in a CardViewList or in any other TileGrid. Tiles beyond what it is given are hidden.
class CardPartsList : public Component {
 public:
  using CardPtr = CardView::CardPtr;
  using Ids = CardView::Ids;
  using Tiles = std::vector<Ref<CardView>>;

  static bool IsProtector(CardDetailType type) {
    return type >= CardDetailType::ProtectorHead && type <= CardDetailType::ProtectorArm;
  }
  // Shows the card's place among the chosen ones; in the main deck a protector shows its part instead.
  static void ShowSelection(CardView& tile, const Model::Card::CardModel& card, const Ids& cardDataIdList,
                            bool isMainDeck);

  void SetCardList(std::span<const CardPtr> cardModelList, const Ids& cardDataIdList, CardView::Type type,
                   CardNumberViewType cardNumberViewType, bool isSelectingMax, bool isAllGrayout, bool isMainDeck);
  void SetLevelInfo(const GrowthCaps& value) { caps = value; }
  const Tiles& GetCardViewList() const { return cardViewList; }  // that SetCardList has filled

  // The rows of sale and warehouse are emptied, and then filled tile by tile.
  void Reset();
  Ref<CardView> SetCardModel(const CardPtr& cardModel, int index);
  Ref<CardView> SetStorageCardModel(const CardPtr& cardModel, int index);

  // Of the collection: what was never had is veiled and takes no touches.
  void SetCardPartsView(std::span<const CardMstModel> cardMstModelList,
                        const std::vector<Model::Collection::CollectionDataModel>& collectionDataModelList,
                        const Model::Card::CardMstContainer& cardMstContainer);
  // Of the limit-break gacha, where a tile's number says how many of that master are chosen.
  void SetLimitBreakGachaCardPartsView(std::span<const CardMstModel> cardMstModelList,
                                       const std::vector<CardPtr>& targetCardModelList,
                                       const std::map<int, int>& selectedCardDictionnary,
                                       const Model::Card::CardMstContainer& cardMstContainer,
                                       const std::map<int, int>& limitBreakUniqueCardIdMaxCountMap,
                                       const Ids& limitBreakCardUniqueIdInDeckList);

  WIRED_LIST(CardView, cardPartsTileList, 5);

 private:
  std::span<const Ref<CardView>> ShowFirst(size_t count);
  void InitializeTile(CardView& tile, const CardPtr& card, CardView::Type type, const Ids& cardDataIdList) const;

  Tiles cardViewList;
  GrowthCaps caps;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::CardPartsList;
}
