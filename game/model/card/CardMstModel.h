/*
 * Reads a card's master row through typed accessors and answers questions about its kind, its
 * rarity and its use as material. The accessors cast the raw numbers to enums without checking
 * their range, and the tests build on them, partly by comparing the order of enum values.
 * CardMstModelRepository finds the rows and may return an empty model, so test it before calling a
 * method that reads the row.
 */
#pragma once
#include "game/data/mst/CardMstRecords.h"
#include "game/model/card/CardTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Card {

// What a card is, whoever has it: card->name, card.Rarity(), card.IsWeapon().
class CardMstModel : public Mst::MstModel<Data::Mst::CardMstRecord> {
 public:
  using MstModel::MstModel;

  // The method hides the enum of the same name inside this class, so the return type needs Card::
  // in front. A name before :: is never taken for a function, so CardType::Weapon below still
  // means the enum.
  Card::CardType CardType() const { return static_cast<Card::CardType>((*this)->cardType); }
  Card::CardDetailType CardDetailType() const { return static_cast<Card::CardDetailType>((*this)->cardDetailType); }
  CardRarity Rarity() const { return static_cast<CardRarity>((*this)->rarity); }
  CardAttribute Attribute() const { return static_cast<CardAttribute>((*this)->attribute); }
  CardShaderType ShaderType() const { return static_cast<CardShaderType>((*this)->shaderType); }

  bool IsWeapon() const { return CardType() == CardType::Weapon; }
  bool IsProtector() const { return CardType() == CardType::Protector; }
  bool IsArt() const { return CardType() == CardType::Art; }
  // Depends on the order of the enum: a new type placed after Art would count as a material.
  bool IsMaterial() const { return CardType() > CardType::Art; }

  bool IsARarity() const { return Rarity() == CardRarity::A; }
  bool IsSRarity() const { return Rarity() == CardRarity::S; }
  bool IsSSRarity() const { return Rarity() == CardRarity::SS; }
  // This test and IsOverSSRarity take in higher rarities as well, while the three above match
  // exactly one.
  bool IsRareCard() const { return Rarity() >= CardRarity::S; }
  bool IsOverSSRarity() const { return Rarity() >= CardRarity::SS; }

  // The tests that go through Is need both columns to fit, so a row with the right detail but
  // another type is refused.
  bool IsWeaponMaterial() const { return Is(CardType::MergeMaterial, CardDetailType::WeaponMergeMaterial); }
  bool IsProtectorMaterial() const { return Is(CardType::MergeMaterial, CardDetailType::ProtectorMergeMaterial); }
  bool IsArtMaterial() const { return Is(CardType::MergeMaterial, CardDetailType::ArtMergeMaterial); }
  bool IsFrontSkillMaterial() const { return Is(CardType::SkillMaterial, CardDetailType::FrontSkillMergeMaterial); }
  bool IsAutoSkillMaterial() const { return Is(CardType::SkillMaterial, CardDetailType::AutoSkillMergeMaterial); }
  bool IsQuestSkillMaterial() const { return Is(CardType::SkillMaterial, CardDetailType::QuestSkillMergeMaterial); }
  bool IsProtectorSkillMaterial() const {
    return Is(CardType::SkillMaterial, CardDetailType::ProtectorSkillMergeMaterial);
  }
  bool IsSellMaterial() const { return Is(CardType::SellMaterial, CardDetailType::SellMaterial); }
  // The monthly weapon is none of these.
  bool IsLimitBreakMaterial() const {
    // A type added between these two ends would be included.
    return CardType() >= CardType::LimitBreakWeapon && CardType() <= CardType::LimitBreakCommonArt;
  }

  // Tells what the master row offers. A player's card has a limitBreakSkillMstId in its own
  // record, which SlotsOf prefers.
  bool HasLimitBreakSkill() const { return (*this)->limitBreakSkillMstId > 0; }
  // Looks only at the kind of card. Whether a break is possible now, given the count and the
  // materials, is for CardModel::CheckCanLimitBreak to say.
  bool CanLimitBreakCard() const { return IsWeapon() || IsArt(); }

  // The row has the stats at the highest level; each level below it takes one step away.
  int StatAt(CardStat stat, int level) const;
  // The highest level before any limit break.
  int OriginalMaxLevel() const;

  static std::string GetRoleLabel(int roleType);  // of a CardRoleType
  static std::string SkillRangeTypeSingleString();
  static std::string SkillRangeTypeWholeString();

 private:
  bool Is(Card::CardType type, Card::CardDetailType detail) const {
    return CardType() == type && CardDetailType() == detail;
  }
};

// A lookup gives the first row that fits, or none.
struct CardMstModelRepository : Mst::MstRepository<CardMstModel> {
  static CardMstModel GetByCardMstId(int cardMstId);
  static CardMstModel GetByArtMstId(int artMstId);
  static CardMstModel GetByQuestArtMstId(int artMstId);
  // All forms of one card: its evolutions and variants.
  static std::vector<CardMstModel> GetItrByUniqueID(int cardUniqueId);
  static std::vector<CardMstModel> GetSameUniqueItr(int cardMstId);
  // Empties the whole local table, so lookups find nothing until it is filled again.
  static void DebugDeleteCardMstRecord();
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardMstModel;
using Model::Card::CardMstModelRepository;
}  // namespace Varek
