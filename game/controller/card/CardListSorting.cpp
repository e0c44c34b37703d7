/*
 * Puts cards and materials into the order that a page's settings ask for. Each public method picks
 * a key, OwnedKey for a card as the player has it or CatalogueKey for its highest values, and
 * GetSortingList does the sorting with it. Materials are first split into items and cards, because
 * only cards have keys. The collection is split into acquired cards and the rest, and only the
 * acquired ones follow the settings.
 */
#include <set>

#include "game/controller/card/CardListControllerExtension.h"
#include "game/util/SortedBy.h"

namespace Varek::ControllerExtension::Card {

namespace {

using Settings = CardListExtensionModel;

// A key is a number or a time, which is a text.
using Key = std::pair<int, std::string_view>;

// The stat of a card as it is, and at its highest level.
struct Stat {
  CardSortingType type;
  int (CardModel::*present)() const;
  int (CardModel::*highest)() const;
};
// A sorting type without a row here goes on to MasterKey, and without a case there it ends up as
// the master id. A new stat therefore needs its row, or it sorts by id without any error.
constexpr Stat stats[] = {
    {CardSortingType::Attack, &CardModel::Attack, &CardModel::MaxAttack},
    {CardSortingType::MagicAttack, &CardModel::MagicAttack, &CardModel::MaxMagicAttack},
    {CardSortingType::Defence, &CardModel::Defence, &CardModel::MaxDefence},
    {CardSortingType::MagicDefence, &CardModel::MagicDefence, &CardModel::MaxMagicDefence},
    {CardSortingType::TotalPower, &CardModel::TotalPower, &CardModel::MaxTotalPower},
    {CardSortingType::TotalAttack, &CardModel::TotalAttack, &CardModel::MaxAttackTotalPower},
    {CardSortingType::TotalDefence, &CardModel::TotalDefence, &CardModel::MaxDefenceTotalPower},
    {CardSortingType::AttackDefence, &CardModel::AttackDefence, &CardModel::MaxAttackDefence},
    {CardSortingType::MagicAttackMagicDefence, &CardModel::MagicAttackMagicDefence,
     &CardModel::MaxMagicAttackMagicDefence},
    {CardSortingType::AttackMagicDefence, &CardModel::AttackMagicDefence, &CardModel::MaxAttackMagicDefence},
    {CardSortingType::MagicAttackDefence, &CardModel::MagicAttackDefence, &CardModel::MaxMagicAttackDefence}};

int MasterKey(const CardModel& card, CardSortingType type) {
  switch (type) {
    case CardSortingType::Rarity: return card.Rarity();
    case CardSortingType::DeckCost: return card.DeckCost();
    case CardSortingType::Series: return card.SetEffectSeriesId();
    case CardSortingType::ProtectorSkillMstId: return card.ProtectorSkillMstId();
    case CardSortingType::CardDetailType: return static_cast<int>(card.CardDetailType());
    default: return card.CardMstId();
  }
}

Key OwnedKey(const CardModel& card, CardSortingType type) {
  // A time leaves the number at 0 and a number leaves the text empty, so comparing the pairs comes
  // down to the part in use. The key only views the text, which must outlive the sort.
  if (type == CardSortingType::AvailableTime || type == CardSortingType::Release) return {0, card.AvailableTime()};
  if (type == CardSortingType::Level) return {card.Level(), {}};
  const auto stat = std::ranges::find(stats, type, &Stat::type);
  // Attack finds its row and calls Attack() on the card, while Rarity finds none and is read by
  // MasterKey.
  return {stat == std::end(stats) ? MasterKey(card, type) : (card.*stat->present)(), {}};
}

Key CatalogueKey(const CardModel& card, CardSortingType type) {
  if (type == CardSortingType::AvailableTime) return {0, card.CollectionCreateTime()};
  // These two have no meaning for a catalogue entry. All keys are then equal, and the cards rise
  // by master id in either direction.
  if (type == CardSortingType::Level || type == CardSortingType::Release) return {};
  const auto stat = std::ranges::find(stats, type, &Stat::type);
  return {stat == std::end(stats) ? MasterKey(card, type) : (card.*stat->highest)(), {}};
}

const CardModel& CardOf(const Ptr<CardModel>& card) { return *card; }
// Works only for an entry that holds a card, so items have to be taken out before sorting.
const CardModel& CardOf(const Ptr<MaterialModel>& material) { return *material->CardModel(); }

// Within a series the protectors stand by skill and by part.
template <class Entry>
std::vector<Entry> GetSortingList(const std::vector<Entry>& list, const Settings& settings, auto keyOf) {
  const bool isBySeries = settings.sortingType == CardSortingType::Series;
  const auto key = [&](const Entry& entry) { return keyOf(CardOf(entry), settings.sortingType); };
  const auto ties = [&](const Entry& entry) {
    const CardModel& card = CardOf(entry);
    // Both branches must give the same tuple type, hence the 0 and None. Within series 5, a
    // protector with skill 3 stands before one with skill 7 even when the series descend.
    return isBySeries ? std::tuple(card.ProtectorSkillMstId(), card.CardDetailType(), card.CardMstId())
                      : std::tuple(0, CardDetailType::None, card.CardMstId());
  };
  return SortedBy(list, settings.sortingOrderType == CardOrderType::Descending, key, ties);
}

}  // namespace

CardModels CardListControllerExtension::SortingCardModelList(const CardModels& cardModelList,
                                                             const Settings& settings) {
  return GetSortingList(cardModelList, settings, OwnedKey);
}

MaterialModels CardListControllerExtension::SortingCardModelList(const MaterialModels& materialModelList,
                                                                 const Settings& settings) {
  MaterialModels sorted, cards;
  for (const auto& material : materialModelList) {
    if (material->CardModel()) cards.push_back(material);
    // Items keep the order in which they came; the settings only order the cards behind them.
    if (material->ItemModel()) sorted.push_back(material);
  }
  std::ranges::move(GetSortingList(cards, settings, OwnedKey), std::back_inserter(sorted));
  return sorted;
}

CardModels CardListControllerExtension::SortingCardModelListForSurplusEquipmentRecycl(const CardModels& cardModelList,
                                                                                      const Settings& settings) {
  return GetSortingList(cardModelList, settings, CatalogueKey);
}

CardModels CardListControllerExtension::SortingCardModelListForCollection(
    const CardModels& cardModelList, const std::vector<CollectionDataModel>& collectionDataModelList,
    const Settings& settings, bool sortByEnableFirst) {
  const bool isByTime = settings.sortingType == CardSortingType::AvailableTime;
  // The collection data matters only for times and for the split, so the plain case ends here.
  if (!isByTime && !sortByEnableFirst) return GetSortingList(cardModelList, settings, CatalogueKey);

  std::set<int> acquiredIds;
  std::map<std::pair<CollectionObjectType, int>, std::string> times;
  for (const auto& entry : collectionDataModelList) {
    acquiredIds.insert(entry.ObjectId());
    // If an object is listed twice, its first time stays.
    times.try_emplace({entry.ObjectType(), entry.ObjectId()}, entry.AvailableTime());
  }
  CardModels acquired, others;
  for (const auto& card : cardModelList) (acquiredIds.contains(card->CardMstId()) ? acquired : others).push_back(card);

  // A pair without an entry gets an empty text from the map, which sorts before any time. Adding
  // it doesn't move the other texts, so the keys that view them stay valid. The cast needs both
  // enums to number the kinds alike.
  CardModels sorted = GetSortingList(acquired, settings, [&](const CardModel& card, CardSortingType type) {
    return isByTime ? Key(0, times[{static_cast<CollectionObjectType>(card.CardType()), card.CardMstId()}])
                    : CatalogueKey(card, type);
  });
  // Cards not yet acquired rise by master id whatever the page's direction, and follow all
  // acquired ones.
  std::ranges::stable_sort(others, {}, [](const auto& card) { return card->CardMstId(); });
  std::ranges::move(others, std::back_inserter(sorted));
  return sorted;
}

}  // namespace Varek::ControllerExtension::Card
