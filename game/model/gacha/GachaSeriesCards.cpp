/*
 * Keeps the cards chosen for a limit-break series and the one card given to a recycle series.
 * SetLimitBreakAssociatedCardModels turns the stored ids into card models;
 * SetLimitBreakGachaCardData then looks for those cards among what the player owns, so it has to
 * run again after the choice changes. The ids asked of a series of another kind come out empty or
 * 0.
 */
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/gacha/GachaSeriesModel.h"

// The cards that the player has chosen for a series.
namespace Varek::Model::Gacha {

void GachaSeriesModel::SetLimitBreakAssociatedCardModels(const SelectedCards& selectedCards) {
  limitBreakCardMstModelList.clear();
  const auto* ids = SelectedCards::GetAssociatedValue(selectedCards, GachaSeriesMstId());
  if (!ids || !IsLimitBreakGacha()) return;
  for (const int id : *ids) {
    const auto card = CardMstModelRepository::GetByCardMstId(id);
    // Ids 7, 7 and 9 leave the cards 7 and 9, in that order; an id without a card is dropped.
    const bool isKnown = std::ranges::count(limitBreakCardMstModelList, id, [](auto& card) { return card->cardMstId; });
    if (card && !isKnown) limitBreakCardMstModelList.push_back(card);
  }
}

std::vector<int> GachaSeriesModel::LimitBreakGachaCardMstIdList() const {
  std::vector<int> ids;
  if (IsLimitBreakGacha())
    for (const auto& card : limitBreakCardMstModelList) ids.push_back(card->cardMstId);
  return ids;
}
int GachaSeriesModel::LimitBreakGachaCardMstModelListCount() const {
  return static_cast<int>(LimitBreakGachaCardMstIdList().size());
}
// The count is 0 for other kinds of series, so the range check covers the kind as well.
CardMstModel GachaSeriesModel::GetLimitBreakGachaCardMstModelElement(int pos) const {
  return pos >= 0 && pos < LimitBreakGachaCardMstModelListCount() ? limitBreakCardMstModelList[pos] : CardMstModel();
}

void GachaSeriesModel::SetLimitBreakGachaCardData(const CardModels& possessionCardModelList,
                                                  const CardModels& storageCardModelList) {
  if (!IsLimitBreakGachaCardMstModelListSet()) return;
  limitBreakUniqueCardIdMaxCountMap.clear();
  limitBreakCardUniqueIdInDeckList.clear();
  // Every chosen card starts at 0, so the keys serve as the filter below, and a card that the
  // player doesn't own still has an entry.
  for (const auto& card : limitBreakCardMstModelList) limitBreakUniqueCardIdMaxCountMap[card->cardUniqueId] = 0;
  for (const auto* cards : {&possessionCardModelList, &storageCardModelList})
    for (const auto& card : *cards) {
      const auto chosen = limitBreakUniqueCardIdMaxCountMap.find(card->CardUniqueId());
      if (chosen == limitBreakUniqueCardIdMaxCountMap.end()) continue;
      // Copies at hand and in the warehouse share an entry: with limit breaks of 1 and 3 it ends
      // at 3.
      chosen->second = std::max(chosen->second, card->LimitBreakCount());
      if (card->IsDeck()) limitBreakCardUniqueIdInDeckList.push_back(chosen->first);
    }
}
bool GachaSeriesModel::IsLimitBreakGachaCardInDeck(int cardUniqueId) const {
  return std::ranges::count(limitBreakCardUniqueIdInDeckList, cardUniqueId) > 0;
}
// 0 stands both for a card that wasn't chosen and for one without a limit break.
int GachaSeriesModel::GetLimitBreakGachaCardMaxLimitBreakCount(int cardUniqueId) const {
  const auto chosen = limitBreakUniqueCardIdMaxCountMap.find(cardUniqueId);
  return chosen == limitBreakUniqueCardIdMaxCountMap.end() ? 0 : chosen->second;
}

int GachaSeriesModel::RecycleGachaCardDataId() const {
  return IsRecycleGacha() ? recycleCardDataModel.OrBlank().cardDataId : 0;
}
int GachaSeriesModel::RecycleGachaCardDataMstId() const {
  return IsRecycleGacha() ? recycleCardDataModel.OrBlank().cardMstId : 0;
}
Ptr<CardModel> GachaSeriesModel::RecycleGachaCardModel() const {
  return IsRecycleGachaCardDataModelSet() ? CardModelRepository::GetCardModel(recycleCardDataModel) : nullptr;
}

}  // namespace Varek::Model::Gacha
