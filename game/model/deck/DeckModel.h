/*
 * Holds an equipment set in layers: a record with its totals, the difference of a pending choice,
 * and notes that screens attach. Getters go through Record(), which falls back to a blank record,
 * so they need no check of their own. Some totals add the difference while they are read, and no
 * setter touches the record, so replacing the difference is enough to show another choice. The
 * main job isn't part of the record either: SetDeckCharacter has to come before CharacterModel and
 * IsMultipleCharacter can tell anything about it.
 */
#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/model/deck/DeckPower.h"

namespace Varek::Model::Deck {

// One of the player's equipment sets, in a Ptr: a stored one with the server's totals, or one under edit with those
// that the client has worked out. Without a record everything reads as 0 or empty.
//
//   const auto after = editing->CreateDeckModel(*work, chosenCards);
//   after->SetDifferenceTo(*editing->CreateDeckModel(*work));
class DeckModel {
 public:
  // Limits that are the same for every player; DeckSlotKind::Capacity takes the other ones from
  // the user's record. The four protector slots correspond to the four parts in
  // protectorIndexArray.
  static constexpr int MaxMainProtectorCardCount = 4, MaxMainArtCardCount = 5;

  // Called without an argument, this makes a deck without a record. It is explicit so that a
  // record doesn't silently turn into a deck.
  explicit DeckModel(std::optional<Data::Deck::DeckDataRecord> record = {}) : deckDataRecord(std::move(record)) {}
  // One that the server doesn't know: it has totals, and neither id nor name.
  explicit DeckModel(const DeckValues& values);

  // Tells a missing record from one whose values really are 0, which the getters below can't do.
  bool HasRecord() const { return deckDataRecord.has_value(); }
  // The reference points into this deck or to a blank record shared by all decks, so it mustn't be
  // kept longer than the deck.
  const Data::Deck::DeckDataRecord& Record() const;

  const std::string& DeckName() const { return Record().deckName; }
  int DeckDataId() const { return Record().deckDataId; }
  int UserId() const { return Record().userId; }
  int CharacterDataId() const { return Record().characterDataId; }
  // IsMultipleCharacter takes 0 to mean that no other character is set.
  int MultipleCharacterMstId() const { return Record().multipleCharacterMstId; }
  int DeckType() const { return Record().deckType; }
  int DeckCardNum() const { return Record().deckCardNum; }
  int MaxDeckCardNum() const { return Record().maxDeckCardNum; }
  int Index() const { return Record().index; }
  bool IsGvg() const { return Record().isGvg; }
  bool isGvgSubSet() const { return Record().isGvgSubSet; }
  bool IsQuest() const { return Record().isQuest; }
  bool IsRecommend() const { return Record().isRecommend; }
  bool IsDeleted() const { return Record().isDeleted; }
  const std::string& CreatedTime() const { return Record().createdTime; }
  const std::string& UpdatedTime() const { return Record().updatedTime; }

  // The totals, with the difference of a pending choice.
  int FireCardNum() const { return Record().fireCardNum + diff.fireCount; }
  int WaterCardNum() const { return Record().waterCardNum + diff.waterCount; }
  int WindCardNum() const { return Record().windCardNum + diff.windCount; }
  // A record with 1000 and a diff.attack of -50 reads as 950. AttackTotalPower adds the same
  // diff.attack to a different field, so one change moves both.
  int TotalAttack() const { return Record().totalAttack + diff.attack; }
  int TotalDefence() const { return Record().totalDefence + diff.defence; }
  // Has a difference of its own and isn't summed up from attack and defence. Whoever sets the
  // differences one by one has to set this one as well, or the total stays behind the others.
  int TotalPower() const { return Record().totalPower + diff.totalPower; }
  int AttackTotalPower() const { return Record().attackTotalPower + diff.attack; }
  int MagicAttackTotalPower() const { return Record().magicAttackTotalPower + diff.magicAttack; }
  int DefenceTotalPower() const { return Record().defenceTotalPower + diff.defence; }
  int MagicDefenceTotalPower() const { return Record().magicDefenceTotalPower + diff.magicDefence; }
  int MaxHp() const { return Record().maxHp + diff.hp; }

  // Those that no choice is added to.
  int TotalDeckCost() const { return Record().totalDeckCost; }
  int VsFireTotalAttack() const { return Record().vsFireTotalAttack; }
  int VsWaterTotalAttack() const { return Record().vsWaterTotalAttack; }
  int VsWindTotalAttack() const { return Record().vsWindTotalAttack; }
  int VsFireTotalDefence() const { return Record().vsFireTotalDefence; }
  int VsWaterTotalDefence() const { return Record().vsWaterTotalDefence; }
  int VsWindTotalDefence() const { return Record().vsWindTotalDefence; }
  int totalPowerColosseumWinBonus() const { return Record().totalPowerColosseumWinBonus; }
  int attackTotalPowerColosseumWinBonus() const { return Record().attackTotalPowerColosseumWinBonus; }
  int magicAttackTotalPowerColosseumWinBonus() const { return Record().magicAttackTotalPowerColosseumWinBonus; }
  int defenceTotalPowerColosseumWinBonus() const { return Record().defenceTotalPowerColosseumWinBonus; }
  int magicDefenceTotalPowerColosseumWinBonus() const { return Record().magicDefenceTotalPowerColosseumWinBonus; }
  int TotalAttackOnlyMainWeapon() const { return Record().totalAttackOnlyMainWeapon; }
  int TotalMagicAttackOnlyMainWeapon() const { return Record().totalMagicAttackOnlyMainWeapon; }
  int TotalDefenceOnlyMainWeapon() const { return Record().totalDefenceOnlyMainWeapon; }
  int TotalMagicDefenceOnlyMainWeapon() const { return Record().totalMagicDefenceOnlyMainWeapon; }
  int TotalAttackOnlyMainProtector() const { return Record().totalAttackOnlyMainProtector; }
  int TotalMagicAttackOnlyMainProtector() const { return Record().totalMagicAttackOnlyMainProtector; }
  int TotalDefenceOnlyMainProtector() const { return Record().totalDefenceOnlyMainProtector; }
  int TotalMagicDefenceOnlyMainProtector() const { return Record().totalMagicDefenceOnlyMainProtector; }
  int TotalAttackOnlyMainArt() const { return Record().totalAttackOnlyMainArt; }
  int TotalMagicAttackOnlyMainArt() const { return Record().totalMagicAttackOnlyMainArt; }
  int TotalDefenceOnlyMainArt() const { return Record().totalDefenceOnlyMainArt; }
  int TotalMagicDefenceOnlyMainArt() const { return Record().totalMagicDefenceOnlyMainArt; }

  // What of the totals comes from awakened jobs, and what the board of the job's character does beside them. Only a
  // deck under edit knows.
  int awakeningAbilityAddAttackPower() const { return awakening.attack; }
  int awakeningAbilityAddMagicAttackPower() const { return awakening.magicAttack; }
  int awakeningAbilityAddDefencePower() const { return awakening.defence; }
  int awakeningAbilityAddMagicDefencePower() const { return awakening.magicDefence; }
  // Comes with the DeckValues that the deck was built from. No setter changes it, so another bonus
  // needs a new deck.
  int GvgSpReductionLevel() const { return boardBonus.gvgSpReductionLevel; }
  int QuestSpReductionLevel() const { return boardBonus.questSpReductionLevel; }

  // The main job; none until a screen has attached it.
  const Ptr<Character::CharacterModel>& CharacterModel() const { return characterModel; }
  // An empty Ptr takes the job away again, and HasCharacter is false from then on. The type is
  // spelled with its namespace because the plain name is the getter inside this class.
  void SetDeckCharacter(Ptr<Character::CharacterModel> value) { characterModel = std::move(value); }
  bool HasCharacter() const { return static_cast<bool>(characterModel); }
  // The job appears as another character.
  bool IsMultipleCharacter() const;

  // The change that a pending choice would bring.
  void SetDifference(const DeckDifference& value) { diff = value; }
  // The difference alone. The totals above already contain it, so the value before the choice is
  // TotalAttack() - DiffAttack().
  int DiffAttack() const { return diff.attack; }
  // Replaces the earlier value and doesn't add to it: after 10 and then 15 the difference is 15.
  // It shows in both TotalAttack and AttackTotalPower.
  void SetDiffAttack(int value) { diff.attack = value; }
  int DiffDefence() const { return diff.defence; }
  // Shows in both TotalDefence and DefenceTotalPower.
  void SetDiffDefence(int value) { diff.defence = value; }
  int DiffMagicAttack() const { return diff.magicAttack; }
  // Shows in MagicAttackTotalPower alone; TotalAttack doesn't take it in.
  void SetDiffMagicAttack(int value) { diff.magicAttack = value; }
  int DiffMagicDefence() const { return diff.magicDefence; }
  void SetDiffMagicDefence(int value) { diff.magicDefence = value; }
  int DiffTotalPower() const { return diff.totalPower; }
  void SetDiffTotalPower(int value) { diff.totalPower = value; }
  int DiffFireCount() const { return diff.fireCount; }
  void SetDiffFireCount(int value) { diff.fireCount = value; }
  int DiffWaterCount() const { return diff.waterCount; }
  void SetDiffWaterCount(int value) { diff.waterCount = value; }
  int DiffWindCount() const { return diff.windCount; }
  void SetDiffWindCount(int value) { diff.windCount = value; }
  int DiffHp() const { return diff.hp; }
  // Like the other single setters, this is overwritten by a later SetDifference, which replaces
  // the whole difference. Single changes therefore have to come after it.
  void SetDiffHp(int value) { diff.hp = value; }

  // What screens note on a deck for their views. Weapons are counted by their CardDetailType.
  const std::vector<int>& WeaponCounts() const { return weaponCounts; }
  // Kept for views and given back as it is; no total in this class is worked out from it.
  void SetWeaponCounts(std::vector<int> value) { weaponCounts = std::move(value); }
  const std::vector<int>& DiffWeaponCounts() const { return diffWeaponCounts; }
  // Stands apart from the other differences: SetDifference leaves it alone, and WeaponCounts
  // doesn't include it, so a view that wants the sum has to add the two itself.
  void SetDiffWeaponCounts(std::vector<int> value) { diffWeaponCounts = std::move(value); }
  bool IsFrontRole() const { return isFrontRole; }
  void SetIsFrontRole(bool value) { isFrontRole = value; }
  bool SpecialWeaponEffect() const { return specialWeaponEffect; }
  void SetSpecialWeaponEffect(bool value) { specialWeaponEffect = value; }

 private:
  // Set by the constructors and by no other method. None and a blank record read the same through
  // the getters, and HasRecord keeps them apart.
  std::optional<Data::Deck::DeckDataRecord> deckDataRecord;
  Ptr<Character::CharacterModel> characterModel;
  // This and awakening are filled by the constructor that takes DeckValues. The one that takes a
  // record leaves them at their defaults.
  Data::CharacterBoard::CharacterBoardBonusDataListRecord boardBonus;
  DeckStats awakening;
  // Kept beside the record and not worked into it, so that a choice can be swapped for another
  // without reading the totals again.
  DeckDifference diff;
  std::vector<int> weaponCounts, diffWeaponCounts;
  // Given a value here because neither constructor sets them, and a screen may read them before
  // anyone has called the setters.
  bool isFrontRole = false, specialWeaponEffect = false;
};

}  // namespace Varek::Model::Deck

namespace Varek {
using Model::Deck::DeckModel;
}
