/*
 * Holds the settings for merging cards: bonus rates for a card and for its skills, prices by
 * rarity, and experience tables. Each struct is a stored value in its own right, and the rarity
 * list nests one such value per rarity. The lists start empty, so check their size before
 * indexing.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::CardMerge {

// What a card gains when another is merged into it. The rates are added.
struct CardMergeConfigValue : StoredValueBase {
  float sameAttr{}, sameName{}, limitBreakBonus{}, evolBonus{};
  // RECORD names this field too, so a rename has to change both places.
  int copllectMaxRarity{};
  float greatSuccessBonus{};
  int greatSuccessBonusRate{};

  RECORD(CardMergeConfigValue, sameAttr, sameName, limitBreakBonus, evolBonus, copllectMaxRarity, greatSuccessBonus,
         greatSuccessBonusRate)
};

struct SkillMergeConfigValue : StoredValueBase {
  // Skills have their own rates, without the limit break and great success figures that cards
  // have.
  float sameAttr{}, sameName{}, evolBonus{};

  RECORD(SkillMergeConfigValue, sameAttr, sameName, evolBonus)
};

struct CardRarityValue : StoredValueBase {
  std::string label, labelSimple;
  int coefficient{}, mergeBasePrice{}, mergeUpPrice{}, evolPrice{};

  RECORD(CardRarityValue, label, labelSimple, coefficient, mergeBasePrice, mergeUpPrice, evolPrice)
};

struct CardRarityConfigValue : StoredValueBase {
  std::vector<CardRarityValue> rarity;  // by the number of the rarity

  RECORD(CardRarityConfigValue, rarity)
};

struct CardLevelupExpConfigValue : StoredValueBase {
  std::vector<int> levelupExp;  // by level

  RECORD(CardLevelupExpConfigValue, levelupExp)
};

struct SkillLevelupExpConfigValue : StoredValueBase {
  std::vector<int> levelupExp;

  RECORD(SkillLevelupExpConfigValue, levelupExp)
};

}  // namespace Varek::Data::CardMerge
