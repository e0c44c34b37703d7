#pragma once

namespace Varek::Model::Item {

enum class ItemType {
  None,
  StaminaRecover,
  Medal,
  GachaTicket,
  Evolve,
  Boost,
  CleaningOpen,
  AddCharacterPoint,
  ResetCharacterPoint,
  AddExp,
  AddJobExp,
  CharacterLimitBreak,  // an arcana
  CharacterBlood,
  Title,
  ChatStamp,
  SummonItem,
  VotingTicket,
  CleanItem = 18,
  Sugoroku,
  JobAwakened = 23,
  SkipTicket = 100
};

// An item with 0 or less has no effect.
enum class ItemEffectType {
  StaminaUp = 1,
  ExpBoost,
  JobExpBoo,
  GoldBoost,
  DropBoost,
  ExpUp,
  JobExpUp,
  ExpGoldDropBoost,
  QuestSkipBoostEnable = 100
};

// The boosts of quests, in the order in which they are shown. The double ones and the triple one exclude each other.
inline constexpr ItemEffectType questBoostTypes[] = {ItemEffectType::ExpBoost, ItemEffectType::GoldBoost,
                                                     ItemEffectType::DropBoost, ItemEffectType::ExpGoldDropBoost};
constexpr bool IsTripleBoost(ItemEffectType type) { return type == ItemEffectType::ExpGoldDropBoost; }
constexpr bool IsDoubleBoost(ItemEffectType type) {
  return type == ItemEffectType::ExpBoost || type == ItemEffectType::GoldBoost || type == ItemEffectType::DropBoost;
}
constexpr bool AreExclusiveBoosts(ItemEffectType a, ItemEffectType b) {
  return (IsDoubleBoost(a) && IsTripleBoost(b)) || (IsTripleBoost(a) && IsDoubleBoost(b));
}

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::ItemEffectType;
using Model::Item::ItemType;
}  // namespace Varek
