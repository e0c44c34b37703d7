/*
 * Keeps the fixed facts about the kinds of deck slots in one table and answers from it. Lookups go
 * both ways: from a card type and main or sub to the slot type, and from a slot type to its row,
 * which then gives title, capacity and list type. Capacities come partly from constants and partly
 * from the user's record.
 */
#include "game/model/deck/DeckDetailModel.h"

#include "game/data/user/UserDataRecord.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/deck/DeckModel.h"

namespace Varek::Model::Deck {

namespace {

using enum DeckSlotType;
// OfCards takes all rows but the last, so MainSupport has to stay at the end and a new kind of
// card slot has to go before it.
constexpr DeckSlotKind kinds[] = {{MainWeapon, CardType::Weapon, false, 20523, "武器選択"},
                                  {MainProtector, CardType::Protector, false, 21576, "防具選択"},
                                  {MainArt, CardType::Art, false, 21578, "ナイトメア選択"},
                                  {SubWeapon, CardType::Weapon, true, 21575, "サブ武器選択"},
                                  {SubProtector, CardType::Protector, true, 21577, "サブ防具選択"},
                                  {SubArt, CardType::Art, true, 21579, "サブナイトメア選択"},
                                  {MainSupport, CardType::None, false, 0, ""}};

}  // namespace

DeckDetailModel::Type DeckDetailModel::GetType(CardType cardType, bool isSubDeck) {
  // Only the card rows are searched, because CardType::None with isSubDeck false would otherwise
  // match the row of MainSupport instead of giving None.
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
    if (kind.cardType == cardType && kind.isSubDeck == isSubDeck) return kind.type;
  return None;
}

std::span<const DeckSlotKind> DeckSlotKind::All() { return kinds; }

const DeckSlotKind& DeckSlotKind::Of(DeckSlotType type) {
  const auto* kind = std::ranges::find(kinds, type, &DeckSlotKind::type);
  if (kind == std::end(kinds)) throw std::logic_error("A deck has no slots for " + std::string(NameOf(type)));
  return *kind;
}

int DeckSlotKind::Capacity(const Data::User::UserDataRecord& user) const {
  switch (type) {
    case MainWeapon: return user.maxDeckCardNum;
    case MainProtector: return DeckModel::MaxMainProtectorCardCount;
    case MainArt: return DeckModel::MaxMainArtCardCount;
    case MainSupport: return user.maxSupportJob;
    // The sub kinds share one limit, which is returned after the switch.
    case None:
    case SubWeapon:
    case SubProtector:
    case SubArt: break;
  }
  return user.maxSubDeckCardNum;
}

std::string DeckSlotKind::Title() const {
  // Key 0 marks a kind without a title, such as MainSupport.
  return titleKey ? LocalizationManager::Localize(titleKey, japaneseTitle) : "";
}

CollectionObjectType DeckSlotKind::ListObjectType() const {
  // The cast needs weapon, protector and art to have the same numbers in both enums. Support jobs
  // have CardType::None in their row, so they are told apart by the slot type.
  return type == MainSupport ? CollectionObjectType::Character : static_cast<CollectionObjectType>(cardType);
}

// The index is the part's place in protectorIndexArray: ProtectorHead gives 0 and ProtectorArm
// gives 2.
std::optional<int> ProtectorIndexOf(CardDetailType part) {
  const auto found = std::ranges::find(protectorIndexArray, part);
  if (found == protectorIndexArray.end()) return std::nullopt;
  return static_cast<int>(found - protectorIndexArray.begin());
}

}  // namespace Varek::Model::Deck
