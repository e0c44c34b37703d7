// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardSortFilter.h"

namespace Varek::ControllerExtension::Card {

using Manager::Card::CardFilterSortManager;

// Orders a list by one card key, and hands a controller's list through the shared manager. Sort
// works on its own copy, so the caller's list keeps its order. OnSortCard doesn't use
// CardSortFilter: it sets no filter, and the manager's Sort only returns what it holds, so the
// list comes back as it was.
CardModels CardSortFilter::Sort(CardModels cardModelList) const {
  // An order type other than these two leaves the list alone. Descending isn't the reverse of
  // ascending: levels 3a, 5, 3b become 5, 3a, 3b, because equal cards keep their order both ways.
  const auto sortBy = [&](auto property) {
    const auto key = [property](const Ptr<CardModel>& card) { return ((*card).*property)(); };
    if (cardOrderType == CardOrderType::Ascending) std::ranges::stable_sort(cardModelList, std::less(), key);
    if (cardOrderType == CardOrderType::Descending) std::ranges::stable_sort(cardModelList, std::greater(), key);
  };
  using enum CardSortingType;
  static constexpr std::pair<CardSortingType, int (CardModel::*)() const> numbers[] = {
      {Level, &CardModel::Level},
      {Rarity, &CardModel::Rarity},
      {Attack, &CardModel::Attack},
      {MagicAttack, &CardModel::MagicAttack},
      {DeckCost, &CardModel::DeckCost},
      {Defence, &CardModel::Defence},
      {MagicDefence, &CardModel::MagicDefence},
      {AttackDefence, &CardModel::AttackDefence},
      {MagicAttackMagicDefence, &CardModel::MagicAttackMagicDefence},
      {AttackMagicDefence, &CardModel::AttackMagicDefence},
      {MagicAttackDefence, &CardModel::MagicAttackDefence}};
  // Two sorting types share this key, which stands outside the table.
  if (cardSortingType == AvailableTime || cardSortingType == Release) sortBy(&CardModel::AvailableTime);
  for (const auto& [type, property] : numbers)
    if (type == cardSortingType) sortBy(property);
  return cardModelList;
}

void CardFilterSortControllerPlugin::OnSortCard() {
  cardModelList = CardFilterSortManager::Instance().Filter(cardModelList).Sort();
  if (onFinish) onFinish(cardModelList);
}

}  // namespace Varek::ControllerExtension::Card
