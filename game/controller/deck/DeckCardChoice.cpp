/*
 * Keeps the player's choice of cards for one kind of deck slots apart from the deck being edited,
 * until WriteToWork puts it there. The constructor copies the lists of both sides from the work,
 * and Toggle and Replace then change only these copies. A card chosen here that stands on the
 * other side is taken from there, and deckMoveCardList remembers its place for the way back.
 * RefusalOf has to be asked before Toggle adds a card, as Toggle itself checks no limits.
 */
#include "game/controller/deck/DeckCardChoice.h"

#include "game/config/card/CardConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"

namespace Varek::Controller::Deck {

namespace {

constexpr TextKey sameCardText{51258}, secondEndlessText{22898}, fullText{51247};

}  // namespace

DeckCardChoice::DeckCardChoice(Ptr<EquipmentEditWork> work, DeckSlotType editType)
    : work(std::move(work)), kind(DeckSlotKind::Of(editType)) {
  for (const DeckSlotKind& each : DeckSlotKind::OfCards()) selectedCardDataIdListDic[each.type] = InWork(each.type);
}

// Ids without a card, such as those of empty slots, are dropped: 5, 0, 7 becomes 5, 7. Positions
// in these lists are therefore not slot numbers.
DeckCardChoice::Ids DeckCardChoice::InWork(DeckSlotType type) const {
  Ids ids = work->GetDeckCardDataIdsOf(type);
  std::erase_if(ids, [this](int id) { return !work->FindCard(id); });
  return ids;
}

CardModels DeckCardChoice::CardsOf(DeckSlotType type) const {
  CardModels cards;
  for (const int id : Of(type)) cards.push_back(work->FindCard(id));
  return cards;
}

CardModels DeckCardChoice::CardsOfSide(bool isSubDeck) const {
  CardModels cards;
  for (const DeckSlotKind& each : DeckSlotKind::OfCards())
    if (each.isSubDeck == isSubDeck) std::ranges::move(CardsOf(each.type), std::back_inserter(cards));
  return cards;
}

int DeckCardChoice::Limit() const { return kind.Capacity(*work->UserModelCache()); }

// Main weapons alone count towards the cost, whichever kind is being edited.
int DeckCardChoice::GetDeckCostTotal() const {
  int cost = 0;
  for (const auto& weapon : CardsOf(DeckSlotType::MainWeapon)) cost += weapon->DeckCost();
  return cost;
}

// A kind that was empty in the work already isn't reported, since the player hasn't emptied it.
std::vector<CardType> DeckCardChoice::EmptiedKinds() const {
  std::vector<CardType> emptied;
  for (const DeckSlotKind& each : DeckSlotKind::OfCards())
    if (each.isSubDeck == kind.isSubDeck && Of(each.type).empty() && !InWork(each.type).empty())
      emptied.push_back(each.cardType);
  return emptied;
}

// A chosen card is never refused, so it can always be let go. Another copy with the same
// CardUniqueId is refused on either side, but the very same card on the other side is not, because
// Toggle moves it over. Being full comes last and doesn't matter to a main protector that replaces
// the one worn on its part.
std::optional<std::string> DeckCardChoice::RefusalOf(const CardModel& card) const {
  if (std::ranges::count(Chosen(), card.CardDataId())) return {};
  for (const bool isSubDeck : {false, true})
    for (const auto& other : CardsOfSide(isSubDeck))
      if (other->CardDataId() != card.CardDataId() && other->CardUniqueId() == card.CardUniqueId())
        return sameCardText();
  if (auto refusal = OnePerDeckRefusalOf(card)) return refusal;
  if (std::ssize(Chosen()) >= Limit() && !ProtectorInPlaceOf(card)) return fullText();
  return {};
}

std::optional<std::string> DeckCardChoice::OnePerDeckRefusalOf(const CardModel& card) const {
  if (kind.isSubDeck) return {};
  const CardModels chosen = CardsOf(kind.type);
  // The two rules exclude each other. Where the content is available, one card per positive
  // DeckDuplicateType is allowed, and 0 or less means no limit. Otherwise only a second card of
  // infinite evolution is refused.
  if (ContentsBlocker::Instance().IsContentAvailable("CheckDeckDeplicate")) {
    const int type = card.DeckDuplicateType();
    if (type > 0 && std::ranges::count(chosen, type, [](const auto& each) { return each->DeckDuplicateType(); }))
      return Config::Card::CardConfig::GetDeckDeplicateMessage(type);
  } else if (card.IsInfiniteEvolution() &&
             std::ranges::any_of(chosen, [](const auto& each) { return each->IsInfiniteEvolution(); })) {
    return secondEndlessText();
  }
  return {};
}

Ptr<CardModel> DeckCardChoice::ProtectorInPlaceOf(const CardModel& card) const {
  if (kind.type != DeckSlotType::MainProtector) return {};
  for (const auto& worn : CardsOf(kind.type))
    if (worn->CardDetailType() == card.CardDetailType()) return worn;
  return {};
}

void DeckCardChoice::Toggle(const CardModel& card) {
  const int id = card.CardDataId();
  if (std::ranges::count(Chosen(), id)) return Remove(id);
  // The worn protector leaves through Remove, so it returns to the other side if it had come from
  // there.
  if (const auto worn = ProtectorInPlaceOf(card)) Remove(worn->CardDataId());
  selectedCardDataIdListDic[kind.type].push_back(id);
  CheckOtherDeck(id);
}

void DeckCardChoice::Remove(int cardDataId) {
  std::erase(selectedCardDataIdListDic[kind.type], cardDataId);
  UndoDeckMoveCard(cardDataId);
}

// The card that was taken last goes back first, which restores the order over there.
void DeckCardChoice::Replace(Ids ids) {
  // The loop runs over a copy, because UndoDeckMoveCard erases from deckMoveCardList. Cards that
  // stay chosen keep their record.
  for (const DeckMoveCard& moved : std::vector(deckMoveCardList.rbegin(), deckMoveCardList.rend()))
    if (!std::ranges::count(ids, moved.cardDataId)) UndoDeckMoveCard(moved.cardDataId);
  selectedCardDataIdListDic[kind.type] = std::move(ids);
}

void DeckCardChoice::CheckOtherDeck(int cardDataId) {
  const DeckSlotType other = DeckDetailModel::GetType(kind.cardType, !kind.isSubDeck);
  Ids& ids = selectedCardDataIdListDic[other];
  const auto found = std::ranges::find(ids, cardDataId);
  if (found == ids.end()) return;
  // The index is the one at the moment of taking, with earlier takings already gone from the list.
  deckMoveCardList.push_back({other, static_cast<size_t>(found - ids.begin()), cardDataId});
  ids.erase(found);
}

void DeckCardChoice::UndoDeckMoveCard(int cardDataId) {
  const auto moved = std::ranges::find(deckMoveCardList, cardDataId, &DeckMoveCard::cardDataId);
  if (moved == deckMoveCardList.end()) return;
  Ids& ids = selectedCardDataIdListDic[moved->type];
  // The place may lie beyond a list that has shrunk since. From 8, 9 first 9 is taken at 1, then 8
  // at 0; when 9 returns first, the list is empty and 1 becomes 0. Then 8 goes in before it.
  ids.insert(ids.begin() + static_cast<ptrdiff_t>(std::min(moved->index, ids.size())), cardDataId);
  deckMoveCardList.erase(moved);
}

// Main protectors stand in the slots of their parts, all others from the first slot on.
void DeckCardChoice::WriteToWork() const {
  for (const auto& [type, ids] : selectedCardDataIdListDic) {
    work->ClearEquipmentIdsOf(type);
    Ids& slots = work->GetDeckCardDataIdsOf(type);
    for (int next = 0; const auto& card : CardsOf(type)) {
      const auto place =
          type == DeckSlotType::MainProtector ? Model::Deck::ProtectorIndexOf(card->CardDetailType()) : next++;
      // Place 0 is valid, as the first test only asks whether there is a place at all. A card
      // without one, or beyond the last slot, isn't written.
      if (place && *place < std::ssize(slots)) slots[static_cast<size_t>(*place)] = card->CardDataId();
    }
  }
  // Both steps need all the lists in place: the first compares with the weapons now in the deck,
  // and the caches must show the result of both.
  work->DropLimitBreaksOfAbsentWeapons();
  work->RefreshAllModelsCaches();
}

}  // namespace Varek::Controller::Deck
