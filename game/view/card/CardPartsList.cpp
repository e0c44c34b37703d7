/*
 * Fills a set of card tiles from lists of cards or card masters. The list methods first call
 * ShowFirst, which shows as many tiles as there are entries, hides the rest and returns the shown
 * ones, and then set up each tile for its use. SetCardModel and SetStorageCardModel instead fill
 * one tile by its index. Tiles are used again from call to call, so a pass has to set or clear
 * what the last one left, such as the selected number.
 */
#include "game/view/card/CardPartsList.h"

#include "game/model/card/CardModelRepository.h"
#include "game/model/collection/CollectionDataModel.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Card {

// The number shown is the place in the list of chosen ids, counted from 1: an id found third shows
// 3. Protectors of a main deck show their icon instead, and a card that isn't chosen loses the
// number it may still have from before.
void CardPartsList::ShowSelection(CardView& tile, const CardModel& card, const Ids& cardDataIdList, bool isMainDeck) {
  const auto place = std::ranges::find(cardDataIdList, card.CardDataId());
  if (place == cardDataIdList.end()) return tile.HideSelectedNumber();
  if (isMainDeck && IsProtector(card.CardDetailType())) return tile.ShowSelectedProtectorIcon(card.CardDetailType());
  tile.ShowSelectedNumber(static_cast<int>(place - cardDataIdList.begin()) + 1);
}

// With 20 tiles and 30 cards, all 20 are shown and the last 10 cards are left out. The span points
// into cardPartsTileList, so it holds only as long as that list isn't changed in size.
std::span<const Ref<CardView>> CardPartsList::ShowFirst(size_t count) {
  for (size_t i = 0; i < cardPartsTileList.size(); i++) ShowPart(cardPartsTileList[i], i < count);
  return {cardPartsTileList.data(), std::min(count, cardPartsTileList.size())};
}

void CardPartsList::SetCardList(std::span<const CardPtr> cardModelList, const Ids& cardDataIdList, CardView::Type type,
                                CardNumberViewType cardNumberViewType, bool isSelectingMax, bool isAllGrayout,
                                bool isMainDeck) {
  const auto tiles = ShowFirst(cardModelList.size());
  // Only grows here: after 10 cards, a list of 5 leaves all 10 tiles in it, the hidden ones too.
  if (tiles.size() > cardViewList.size()) cardViewList.assign(tiles.begin(), tiles.end());
  for (size_t i = 0; i < tiles.size(); i++) {
    CardView& tile = *tiles[i];
    ShowSelection(tile, *cardModelList[i], cardDataIdList, isMainDeck);
    InitializeTile(tile, cardModelList[i], type, cardDataIdList);
    tile.SwitchCardStatus(cardNumberViewType);
    // Graying out all goes before graying out just those not chosen.
    if (isAllGrayout) {
      tile.SetCardGrayout(true);
    } else if (isSelectingMax) {
      tile.SetGrayoutWithoutSelecting(cardDataIdList);
    }
  }
}

void CardPartsList::InitializeTile(CardView& tile, const CardPtr& card, CardView::Type type,
                                   const Ids& cardDataIdList) const {
  using enum CardView::Type;
  switch (type) {
    case CardList: return tile.Initialize(card, false);
    case DeckCardSelect: return tile.InitializeDeckCardSelect(card);
    case DeckMultiCardSelect: return tile.InitializeDeckMultiCardSelect(card);
    case CardMergeMaterialSelect: tile.InitializeMergeMaterial(card); return tile.SetSelfGrayout(cardDataIdList, caps);
    case CardMergeBaseSelect: return tile.InitializeMergeBase(card);
    case LimitBreakMaterialSelect: return tile.InitializeLimitBreakMaterial(card);
    case LimitBreakBaseSelect: return tile.InitializeLimitBreakBase(card);
    case EvolutionBaseSelect: return tile.InitializeEvolutionBase(card);
    case CustomizeParameterBaseSelect: return tile.InitializeParameterCustomizeBase(card);
    case CustomizeSkillBaseSelect: return tile.InitializeSkillCustomizeBase(card);
    case CardSale: return tile.InitializeCardSale(card);
    case NightmareSearch: return tile.InitializeNightmareSearch(card);
    // Takes back the number that ShowSelection may have just set.
    case RecycleGacha: tile.HideSelectedNumber(); return tile.InitializeRecycleGachaCardSelect(card);
    case SurplusEquipmentRecyclSelection: return tile.InitializeForSurplusEquipmentSelection(card);
    case SurplusEquipmentRecycl: return tile.InitializeForSurplusEquipment(card);
    case CardSelect:
    case DeckSetConfirm:
    case DeckDetail:
    case Storage: return;  // their screens fill the tiles themselves
  }
}

// Hidden tiles lose their number too, so that no old one turns up when they are shown again.
void CardPartsList::Reset() {
  ShowFirst(0);
  for (const auto& tile : cardPartsTileList) tile->HideSelectedNumber();
}

Ref<CardView> CardPartsList::SetCardModel(const CardPtr& cardModel, int index) {
  // An index outside the list makes at throw, a negative one included, since it turns into a huge
  // size_t.
  const auto tile = cardPartsTileList.at(static_cast<size_t>(index));
  tile->InitializeCardSale(cardModel);
  ShowPart(tile, true);
  return tile;
}

Ref<CardView> CardPartsList::SetStorageCardModel(const CardPtr& cardModel, int index) {
  const auto tile = cardPartsTileList.at(static_cast<size_t>(index));
  tile->InitializeStorageStoreCardSelection(cardModel);
  ShowPart(tile, true);
  return tile;
}

void CardPartsList::SetCardPartsView(std::span<const CardMstModel> cardMstModelList,
                                     const std::vector<CollectionDataModel>& collectionDataModelList,
                                     const Model::Card::CardMstContainer& cardMstContainer) {
  const auto tiles = ShowFirst(cardMstModelList.size());
  for (size_t i = 0; i < tiles.size(); i++) {
    CardView& tile = *tiles[i];
    const CardMstModel& master = cardMstModelList[i];
    const bool isCollected = std::ranges::any_of(collectionDataModelList, [&](const CollectionDataModel& entry) {
      // Type and id must both match; the id alone isn't enough.
      return static_cast<int>(entry.ObjectType()) == master->cardType && entry.ObjectId() == master->cardMstId;
    });
    // A card not collected gets no model here; its picture comes from the master in the next call.
    tile.InitializeCollection(
        isCollected ? CardModelRepository::GetCardModelByCardMstId(master->cardMstId, cardMstContainer) : nullptr);
    tile.SetCardImage(master);
    tile.ActivateButton(!isCollected);
    tile.SetInteractable(isCollected);
    if (const auto animation = tile.GetComponentInChildren<ButtonAnimationTrigger>(true))
      animation->SetEnabled(isCollected);
  }
}

void CardPartsList::SetLimitBreakGachaCardPartsView(std::span<const CardMstModel> cardMstModelList,
                                                    const std::vector<CardPtr>& targetCardModelList,
                                                    const std::map<int, int>& selectedCardDictionnary,
                                                    const Model::Card::CardMstContainer& cardMstContainer,
                                                    const std::map<int, int>& limitBreakUniqueCardIdMaxCountMap,
                                                    const Ids& limitBreakCardUniqueIdInDeckList) {
  const auto tiles = ShowFirst(cardMstModelList.size());
  for (size_t i = 0; i < tiles.size(); i++) {
    CardView& tile = *tiles[i];
    const CardMstModel& master = cardMstModelList[i];
    const int id = master->cardMstId;
    // One owned copy is enough. The model made below comes from the master id, not from that copy.
    const bool isOwned = std::ranges::any_of(targetCardModelList, [id](auto& card) { return card->CardMstId() == id; });
    tile.InitializeCollection(isOwned ? CardModelRepository::MakeCardModel(id, cardMstContainer) : nullptr);
    tile.InitializeLimitBreakGachaCardSelect(master, limitBreakUniqueCardIdMaxCountMap,
                                             limitBreakCardUniqueIdInDeckList);
    // The map holds the number to show for each chosen master id; it isn't a place in a list as in
    // ShowSelection.
    const auto chosen = selectedCardDictionnary.find(id);
    if (chosen == selectedCardDictionnary.end())
      tile.HideSelectedNumber();
    else
      tile.ShowSelectedNumber(chosen->second);
  }
}

}  // namespace Varek::View::Card
