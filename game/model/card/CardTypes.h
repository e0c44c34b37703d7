#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"
#include "game/data/mst/MstColumnTypes.h"

namespace Varek::Model::Card {

// An art is what players call a nightmare. Everything after it is material.
ENUM(CardType, None, Weapon, Protector, Art, LimitBreakMaterial, MergeMaterial, SellMaterial, SkillMaterial,
     LimitBreakWeapon, LimitBreakCommonWeapon, LimitBreakProtectorSeries, LimitBreakProtectorParts,
     LimitBreakCommonProtector, LimitBreakCommonArt, LimitBreakMonthlyWeapon)

// Most materials for limit breaks can't be sold, be they cards or items.
constexpr bool IsNotForSale(CardType type) {
  return type >= CardType::LimitBreakWeapon && type <= CardType::LimitBreakCommonArt &&
         type != CardType::LimitBreakProtectorSeries;
}

// The kind of a weapon, the part that a protector covers, or what a material is good for.
ENUM(CardDetailType, None, Instrument, Grimoire, Talisman, Stick, Sword, Hammer, Gun, Spear, SkillMergeMaterial = 18,
     ProtectorHead = 21, ProtectorBreast, ProtectorFoot, ProtectorArm, WeaponMergeMaterial = 31, ProtectorMergeMaterial,
     ArtMergeMaterial, FrontSkillMergeMaterial = 41, AutoSkillMergeMaterial = 43, QuestSkillMergeMaterial,
     ProtectorSkillMergeMaterial, WeaponAllSkillMergeMaterial, WeaponLimitBreakMaterial = 51,
     ProtectorLimitBreakMaterial, ArtLimitBreakMaterial, Art = 61, SellMaterial = 71)

ENUM(CardAttribute, None, Fire, Water, Wind)

ENUM(CardRarity, C = 1, B, A, S, SS, L, LL)

enum class CardProtect { None = -1, UnProtected, Protected };

enum class CardRoleType { Attack = 1, Recovery, SupportBuff, SupportDebuff };

enum class CardAttackType { None, Physic, Magic };

// The four stats, for rules that treat them alike.
enum class CardStat { Attack, MagicAttack, Defence, MagicDefence };

using Data::Mst::CardShaderType;
using Data::Mst::JobAwakeningAbilityEffectType;

// The screens that list cards. Each remembers its own order and filters.
enum class CardPageType {
  Collection = 1,
  Sale,
  MainDeck,
  SubDeck,
  MergeBase,
  MergeMaterial,
  LimitBreakBase,
  LimitBreakMaterial,
  EvolutionBase,
  ParameterCustomizeBase,
  SkillCustomizeBase,
  NightmareSearch,
  RoyalUserServiceMedal,
  RecycleGacha,
  StorageStore,
  StorageRestore,
  StorageSell,
  DeckDetail,
  LimitBreakGacha,
  SurplusEquipmentRecyclSelection,
  SurplusEquipmentRecycl
};

// The value that the tiles of a list show.
enum class CardNumberViewType {
  None,
  Level,
  PhysicalAttack,
  MagicalAttack,
  Cost,
  PhysicalDefence,
  MagicalDefence,
  QuestSkillLevel,
  QuestSupportSkillLevel,
  GvgSkillLevel,
  GvgSupportSkillLevel,
  TotalPower,
  All,
  TotalAttack,
  TotalDefence,
  AttackDefence,
  MagicAttacksMagicDefence,
  AttackMagicDefence,
  MagicAttackDefence
};

// What a list or an entry of the collection holds. The first three have the numbers of their card types.
enum class CollectionObjectType {
  Weapon = 1,
  Protector,
  NightMare,
  Character,
  Material,
  NightmareSearch,
  RoyalUserService,
  RecycleGacha,
  LimitBreakGachaWeapon,
  LimitBreakGachaNightmare,
  BattleCharacterMultiple
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardAttackType;
using Model::Card::CardAttribute;
using Model::Card::CardDetailType;
using Model::Card::CardNumberViewType;
using Model::Card::CardPageType;
using Model::Card::CardProtect;
using Model::Card::CardRarity;
using Model::Card::CardRoleType;
using Model::Card::CardShaderType;
using Model::Card::CardStat;
using Model::Card::CardType;
using Model::Card::CollectionObjectType;
}  // namespace Varek
