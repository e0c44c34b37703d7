/*
 * Supplies the fixed choices from which a card list is ordered and filtered, as plain scoped enums
 * with no logic of their own. One enum sets the sort key and one the direction, and the rest each
 * hold the entries of one filter. In most filters All is 0, so a zeroed value filters nothing out.
 * Several enums jump to explicit numbers, and those numbers have to stay put, because pages
 * remember the chosen entries. The block at the end lifts the names into Varek, so callers needn't
 * spell out the inner namespace.
 */
#pragma once
#include "game/model/card/CardTypes.h"

namespace Varek::Model::Card {

// The order of a list. A stored key of 0 is no choice, which orders by master id.
enum class CardSortingType {
  // Counting starts at 1 to leave 0 free for no choice, and runs on to MagicAttackDefence at 19. A
  // new key belongs at the end, since one put in the middle would shift the meaning of stored
  // keys.
  AvailableTime = 1,
  Level,
  Rarity,
  Attack,
  MagicAttack,
  DeckCost,
  Defence,
  MagicDefence,
  Release,
  TotalPower,
  Series,
  ProtectorSkillMstId,
  CardDetailType,
  TotalAttack,
  TotalDefence,
  AttackDefence,
  MagicAttackMagicDefence,
  AttackMagicDefence,
  MagicAttackDefence
};
// A zeroed value means Ascending.
enum class CardOrderType { Ascending, Descending };

// The entries of the filters that a page remembers.
enum class CardRefineAttribute { All, Fire, Water, Wind, None = 9 };
// Numbered without gaps from All at 0 to Spear at 8.
enum class CardRefineWeapon { All, Instrument, Grimoire, Talisman, Stick, Sword, Hammer, Gun, Spear };
// Only Head is given a number, and the others count on from it: Breast is 22, Foot 23 and Arm 24.
enum class CardRefineProtector { All, Head = 21, Breast, Foot, Arm };
enum class CardRefineRarity { All, C, B, A, S, SS, L, LL };
// There is no All here, so 0 already means WeaponMergeMaterial and can't stand for an unset
// filter.
enum class CardReineMaterialType {
  WeaponMergeMaterial,
  ProtectorMergeMaterial,
  ArtMergeMaterial,
  FrontSkillMergeMaterial,
  AutoSkillMergeMaterial,
  QuestSkillMergeMaterial,
  ProtectorSkillMergeMaterial
};
enum class CardRefineLock { All, Lock, UnLock };
enum class CardRefineSpecialEffect { All, SpecialEffect, NotSpecialEffect };
enum class CardRefineRaidSpecialEffect { All, SpecialEffect, NotSpecialEffect };
enum class CardRefineInfiniteEvolution { All, InfiniteEvolution, NotInfiniteEvolution };
enum class CardRefineWeaponAnniversary { All, Anniversary, NotAnniversary };
enum class CardRefineProtectorAnniversary { All, Anniversary, NotAnniversary };
// The shortcuts take 1 to 6, and InputSkillText sits far above them at 1000, so more shortcuts can
// be added without moving it.
enum class CardRefineWeponAutoSkillType {
  All,
  ShortCutSkill_1,
  ShortCutSkill_2,
  ShortCutSkill_3,
  ShortCutSkill_4,
  ShortCutSkill_5,
  ShortCutSkill_6,
  InputSkillText = 1000
};
enum class CardRefineWeponFrontSkillType { All, ShortCutSkill_1, InputSkillText = 1000 };
enum class CardRefineWeponLimitBreakSkillBaseType { All, Quest = 100, Gvg = 200, None = 300 };
enum class CardRefineWeponLimitBreakSkillEffectType {
  All,
  PhysicalAttack,
  PhysicalDefence,
  MagicalAttack,
  MagicalDefence
};
enum class CardRefineProtectorSetEffectType {
  All,
  Beast,
  Plant,
  Golem,
  Bird,
  Ghost,
  Lizard,
  Oak,
  Spider,
  Wisp,
  Snake,
  Satan,
  Human,
  Other = 1000
};
enum class CardRefineNightmareEffectType {
  All,
  Story,
  Gvg,
  Buff,
  Debuff,
  AttributeUp,
  AttributeDown,
  WeaponUp,
  WeaponDown,
  SPSupport,
  SkillAuxiliary,
  Other = 1000
};
// Front follows Quest and is 101, while Auto is set to 103, so 102 belongs to no entry.
enum class CardRefineSkillKindType { All, Quest = 100, Front, Auto = 103 };
enum class CardRefineBuffDeBuffSkillEffectType {
  All,
  PhysicalAttackUp,
  PhysicalDefenceUp,
  MagicalAttackUp,
  MagicalDefenceUp,
  PhysicalAttackDown,
  PhysicalDefenceDown,
  MagicalAttackDown,
  MagicalDefenceDown
};
// The value is a position and not a number of targets: Two is 4 and Three is 6.
enum class CardRefineMaxTargetNumberType { All, One, One_Two, One_Three, Two, Two_Three, Three, Three_Four };

// What the filter popups tell apart besides.
enum class CardRefineType { Attribute = 1, Weapon, Protector, Rarity, Lock, CardType };
enum class CardRefineRole { All, Attack, Recovery, Support };
enum class CardRefineFavoriteMember { All, First, Second, Third };
enum class CardRefineConsonant { All, A, Ka, Sa, Ta, Na, Ha, Ma, Ya };
enum class CardRefineCardType {
  All,
  Weapon,
  Protector,
  Art,
  LimitBreakMaterial,
  MergeMaterial,
  SellMaterial,
  SkillMergeMaterial
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardOrderType;
using Model::Card::CardRefineAttribute;
using Model::Card::CardRefineBuffDeBuffSkillEffectType;
using Model::Card::CardRefineCardType;
using Model::Card::CardRefineConsonant;
using Model::Card::CardRefineFavoriteMember;
using Model::Card::CardRefineInfiniteEvolution;
using Model::Card::CardRefineLock;
using Model::Card::CardRefineMaxTargetNumberType;
using Model::Card::CardRefineNightmareEffectType;
using Model::Card::CardRefineProtector;
using Model::Card::CardRefineProtectorAnniversary;
using Model::Card::CardRefineProtectorSetEffectType;
using Model::Card::CardRefineRaidSpecialEffect;
using Model::Card::CardRefineRarity;
using Model::Card::CardRefineRole;
using Model::Card::CardRefineSkillKindType;
using Model::Card::CardRefineSpecialEffect;
using Model::Card::CardRefineType;
using Model::Card::CardRefineWeapon;
using Model::Card::CardRefineWeaponAnniversary;
using Model::Card::CardRefineWeponAutoSkillType;
using Model::Card::CardRefineWeponFrontSkillType;
using Model::Card::CardRefineWeponLimitBreakSkillBaseType;
using Model::Card::CardRefineWeponLimitBreakSkillEffectType;
using Model::Card::CardReineMaterialType;
using Model::Card::CardSortingType;
}  // namespace Varek
