/*
 * Holds the ids chosen for each kind of slot and turns them into card and character objects. The
 * ids are the source, and the caches of models are derived from them by the Refresh methods.
 * Neither new ids nor a new card list refresh these caches here, so the lists have to be set first
 * and the refresh called afterwards.
 */
#include "game/controller/deck/EquipmentEditWork.h"

#include "game/config/ConfigModels.h"

namespace Varek::Controller::Deck {

// Card kinds are numbered from 1 and the array from 0, so a kind with the value 3 uses index 2.
// Types outside the range throw, which keeps them from reaching a wrong slot.
size_t EquipmentEditWork::IndexOfCards(Type type) {
  if (type < Type::MainWeapon || type > Type::SubArt)
    throw std::logic_error(std::string(NameOf(type)) + " is not implemented.");
  return static_cast<size_t>(type) - 1;
}

void EquipmentEditWork::InitializeCapacity(Type type, int capacity) {
  // Drops the former ids and leaves the given number of slots, all 0. A negative capacity gives no
  // slots.
  IdsOf(type).assign(static_cast<size_t>(std::max(capacity, 0)), 0);
}

// Empties the slots but keeps their number, unlike InitializeCapacity.
void EquipmentEditWork::ClearEquipmentIdsOf(Type type) { std::ranges::fill(IdsOf(type), 0); }

void EquipmentEditWork::DropLimitBreaksOfAbsentWeapons() {
  for (const bool isSubDeck : {false, true}) {
    const Ids& weapons = isSubDeck ? SubWeaponCardDataIds() : MainWeaponCardDataIds();
    // Each side is checked against its own weapons only: with weapons 11 and 13, limit breaks 11
    // and 12 shrink to 11.
    std::erase_if(LimitBreakCardIds(isSubDeck), [&](int id) { return !std::ranges::count(weapons, id); });
  }
}

void EquipmentEditWork::SetCardModelListCache(Cards list) {
  cardsById.clear();
  // If an id occurs twice, the first card wins. The entries must not be null, and the index is
  // built before the list is moved away.
  for (const auto& card : list) cardsById.try_emplace(card->CardDataId(), card);
  cardModelListCache = std::move(list);
}

void EquipmentEditWork::SetDeckConfigModelCache(const Config::DeckConfigModel& model) {
  // Stores a copy, so the caller's model need not outlive the call.
  deckConfigModelCache = MakePtr<Config::DeckConfigModel>(model);
}

Ptr<CardModel> EquipmentEditWork::FindCard(int cardDataId) const {
  const auto found = cardsById.find(cardDataId);
  return found == cardsById.end() ? nullptr : found->second;
}

// The getter is a parameter, so one search serves different kinds of id. The result is empty if no
// list has been set or nothing matches.
Ptr<CharacterModel> EquipmentEditWork::FindJob(int (CharacterModel::*key)() const, int id) const {
  if (!characterModelListCache) return {};
  for (const auto& job : *characterModelListCache)
    if (((*job).*key)() == id) return job;
  return {};
}

int EquipmentEditWork::GetCharacterUnitqueIdFromDataId() const {
  const auto job = MainJob();
  // Without a main job the answer is 0 instead of a failure.
  return job ? job->CharacterUniqueId() : 0;
}

EquipmentEditWork::Cards EquipmentEditWork::CardsOfSide(bool isSubDeck) const {
  Cards cards;
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
    if (kind.isSubDeck == isSubDeck) std::ranges::copy(CardModelsCacheOf(kind.type), std::back_inserter(cards));
  return cards;
}

void EquipmentEditWork::RefreshAllModelsCaches() {
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) RefreshCardModelsCacheOf(kind.type);
  RefreshSupportCharacterModelsCache();
}

void EquipmentEditWork::RefreshCardModelsCacheOf(Type type) {
  Cards& cards = slotCards[IndexOfCards(type)];
  cards.clear();
  // An id that is not found adds a null entry rather than none, so positions here match those of
  // the ids. Readers have to expect null.
  for (const int id : GetDeckCardDataIdsOf(type)) cards.push_back(FindCard(id));
}

void EquipmentEditWork::RefreshSupportCharacterModelsCache() {
  supportCharacterModelsCache.clear();
  for (const int id : DeckSupportJobMstIds())
    supportCharacterModelsCache.push_back(FindJob(&CharacterModel::CharacterMstId, id));
}

// Updates one total per call and leaves the others as they were. It adds the main weapon,
// protector and art parts, so 300, 200 and 100 give 600; sub cards are not counted.
void EquipmentEditWork::SetAwakeningAbilityTotalValue(Model::Card::JobAwakeningAbilityEffectType type,
                                                      const DeckModel& deckModel) {
  using enum Model::Card::JobAwakeningAbilityEffectType;
  const auto& deck = deckModel.Record();
  auto& totals = awakeningTotals;
  if (type == Attack)
    totals.attack = deck.totalAttackOnlyMainWeapon + deck.totalAttackOnlyMainProtector + deck.totalAttackOnlyMainArt;
  if (type == Defence)
    totals.defence =
        deck.totalDefenceOnlyMainWeapon + deck.totalDefenceOnlyMainProtector + deck.totalDefenceOnlyMainArt;
  if (type == MagicAttack)
    totals.magicAttack =
        deck.totalMagicAttackOnlyMainWeapon + deck.totalMagicAttackOnlyMainProtector + deck.totalMagicAttackOnlyMainArt;
  if (type == MagicDefence)
    totals.magicDefence = deck.totalMagicDefenceOnlyMainWeapon + deck.totalMagicDefenceOnlyMainProtector +
                          deck.totalMagicDefenceOnlyMainArt;
}

}  // namespace Varek::Controller::Deck
