#pragma once
#include <array>
#include <span>

#include "game/data/deck/DeckDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Data::User {
struct UserDataRecord;
}

namespace Varek::Model::Deck {

ENUM(DeckSlotType, None, MainWeapon, MainProtector, MainArt, SubWeapon, SubProtector, SubArt, MainSupport)

// A slot of a stored deck that holds a card: slot->cardDataId, slot->position.
class DeckDetailModel : public Mst::MstModel<Data::Deck::DeckDetailDataRecord> {
 public:
  using Type = DeckSlotType;
  using MstModel::MstModel;

  // None for a material.
  static Type GetType(CardType cardType, bool isSubDeck);
};

// One that holds a support job: slot->characterMstId, slot->position.
using SupportJobModel = Mst::MstModel<Data::Deck::SupportJobDataRecord>;

// What is fixed for a kind of slots.
struct DeckSlotKind {
  DeckSlotType type;
  CardType cardType;  // None for the support jobs
  bool isSubDeck;
  int titleKey;  // of the screens that fill it with cards
  const char* japaneseTitle;

  // All seven in the order of their numbers, and the six of them that hold cards.
  static std::span<const DeckSlotKind> All();
  static std::span<const DeckSlotKind> OfCards() { return All().first(All().size() - 1); }
  // Throws for None.
  static const DeckSlotKind& Of(DeckSlotType type);

  int Capacity(const Data::User::UserDataRecord& user) const;
  std::string Title() const;
  // Which settings its lists are filtered and sorted by.
  CardPageType ListPage() const { return isSubDeck ? CardPageType::SubDeck : CardPageType::MainDeck; }
  CollectionObjectType ListObjectType() const;
};

// The parts that the four slots of the main protectors hold.
inline constexpr std::array protectorIndexArray{CardDetailType::ProtectorHead, CardDetailType::ProtectorBreast,
                                                CardDetailType::ProtectorArm, CardDetailType::ProtectorFoot};
// None for what is no such part.
std::optional<int> ProtectorIndexOf(CardDetailType part);

}  // namespace Varek::Model::Deck

namespace Varek {
using Model::Deck::DeckDetailModel;
using Model::Deck::DeckSlotKind;
using Model::Deck::DeckSlotType;
using Model::Deck::SupportJobModel;
}  // namespace Varek
