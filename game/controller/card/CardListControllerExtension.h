#pragma once
#include "game/model/card/CardListExtensionModel.h"
#include "game/model/card/MaterialModel.h"
#include "game/model/collection/CollectionDataModel.h"
#include "game/view/card/CardView.h"

namespace Varek::Model::Card {
class CardMstContainer;
}
namespace Varek::View::Card {
class CardViewList;
class MaterialViewList;
}  // namespace Varek::View::Card

namespace Varek::ControllerExtension::Card {

// What all lists of cards share: they are filtered, sorted and filled by the settings of their page. Every operation
// gives a new list.
//
//   const auto shown = cardList->SortingCardModelList(cardList->RefineCardList(cards, settings), settings);
//   cardList->SetCardList(cardViewList, shown, CardView::Type::Sale, settings.cardNumberViewType);
class CardListControllerExtension : public Component {
 public:
  using Settings = CardListExtensionModel;
  using Items = CardModel::Items;
  using Message = std::optional<std::string>;  // none leaves the label's text as it is

  // A card has to pass every family of filters in which an entry is on, and within a family any of these entries.
  // RefineCardList notes its list, in which it and IsRefined then look for the copies of a card. Each call prepares
  // the searches anew, so give a list as a whole.
  CardModels RefineCardList(const CardModels& cardModelList, const Settings& settings);
  bool IsRefined(const Ptr<CardModel>& cardModel, const Settings& settings) const;

  // Items pass the families that only cards can have.
  static MaterialModels RefineCardList(const MaterialModels& materialModelList, const Settings& settings);
  static bool IsRefined(const Ptr<MaterialModel>& materialModel, const Settings& settings);
  static bool IsRefineByCardType(const Ptr<MaterialModel>& materialModel, CardType cardRefineCardType);
  static bool IsRefined(const Ptr<ItemModel>& itemModel, CardType cardRefineCardType);

  // For one page of the collection, whose cards needn't have their skills and arts. Those whose masters lack one that
  // their kind must have are never shown.
  static CardModels RefineCollectionCardList(const CardModels& cardModelList, const Settings& settings,
                                             CardType cardType);
  static bool IsCollectionRefined(const Ptr<CardModel>& cardModel, const Settings& settings, CardType cardType);

  // Only the page's key follows the page's direction; ties rise by master id, and then keep their order.
  static CardModels SortingCardModelList(const CardModels& cardModelList, const Settings& settings);
  static MaterialModels SortingCardModelList(const MaterialModels& materialModelList,
                                             const Settings& settings);  // items first
  // These two go by the stats at a card's highest level.
  static CardModels SortingCardModelListForSurplusEquipmentRecycl(const CardModels& cardModelList,
                                                                  const Settings& settings);
  static CardModels SortingCardModelListForCollection(const CardModels& cardModelList,
                                                      const std::vector<CollectionDataModel>& collectionDataModelList,
                                                      const Settings& settings, bool sortByEnableFirst);

  static CardModels RefineByWhiteCardTypeList(CardModels cardModelList, const std::vector<CardType>& whiteList);
  static CardModels RefineByBlackCardTypeList(CardModels cardModelList, const std::vector<CardType>& blackList);
  static CardModels RefineByWhiteCardDetailTypeList(CardModels cardModelList,
                                                    const std::vector<CardDetailType>& whiteList);
  static CardModels RefineByBlackCardDetailTypeList(CardModels cardModelList,
                                                    const std::vector<CardDetailType>& blackList);
  static Items RefineByWhiteCardDetailTypeList(Items itemModelList, const std::vector<CardDetailType>& whiteList);
  static CardModels RefineMergeBaseCard(CardModels cardModelList);  // those that can still grow
  static CardModels RefineMergeMaterialCard(CardModels cardModelList, int baseCardDataId);
  // Both keep this very rarity, and no higher one.
  static CardModels RefineMinRaritCard(CardModels cardModelList, int recycleMinRarity);
  static CardModels RefineMinOriginalRarityCard(CardModels cardModelList, int recycleMinRarity);

  // The label that is shown while the list is empty, for screens that have one.
  void SetNoDataLabel(Ref<Text> label) { noDataText = std::move(label); }
  void SetNoDataText(const CardModels& cardModelList, const Message& noDataMessage = {});
  void SetNoDataText(const MaterialModels& materialModelList, const Message& noDataMessage = {});
  void SetCardList(const Ref<View::Card::CardViewList>& cardViewList, const CardModels& cardModelList,
                   CardView::Type cardViewType, CardNumberViewType cardNumberViewType,
                   const Message& noDataMessage = {});
  void SetCardList(const Ref<View::Card::MaterialViewList>& materialViewList, const MaterialModels& materialModelList,
                   CardView::Type cardViewType, CardNumberViewType cardNumberViewType,
                   const Message& noDataMessage = {});

  static std::string NothingPasses();  // the message where the filters hide all that the player has

  // The medal exchange's list narrows itself.
  static void SortMedalExchangeItemByCardType(const auto& medalTradeListScrollView, const auto& filterTypes,
                                              const Model::Card::CardMstContainer& cardMstContainer,
                                              const ItemModel::Masters& itemMstModelList) {
    medalTradeListScrollView->Filter(filterTypes, cardMstContainer, itemMstModelList);
  }

 private:
  void ShowNoDataText(bool isShown, const Message& noDataMessage);

  Ref<Text> noDataText;
  CardModels baseCardModelList;
};

}  // namespace Varek::ControllerExtension::Card

namespace Varek {
using ControllerExtension::Card::CardListControllerExtension;
}
