/*
 * Describes characters and what they gain or may do. Abilities, boosts, stories, other motions and
 * the battle party rule all point to a CharacterMstRecord by characterMstId. A boost also names
 * the ability that it raises. The experience table alone names no character, so it has one set of
 * steps for all of them.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One playable character (one variant of a heroine).
struct CharacterMstRecord : CachedRecordBase {
  int characterMstId{};
  std::string name;
  // Variants of a heroine are rows with their own characterMstId, so what they have in common has
  // to be found by another field, such as characterUniqueId.
  int characterUniqueId{}, characterVoiceId{};
  std::string characterUniqueName;
  int collaborationId{};
  std::string collaborationName;
  int rolePosition{}, motionType{}, shaderType{}, spineAvatarType{}, avatarGroupId{}, scale{}, partnerNum{}, maxLevel{};
  std::string description;
  int favoriteWeapon{};
  bool isSpirit{};
  // disableStanding is an int, though the flags around it are bools.
  int spiritType{}, disableStanding{};
  bool isAvailable{};
  std::string assetBundleName, resourceName, characterVoice;
  // The two ends of a range, both zero until the row is filled.
  int mypageMinVoice{}, mypageMaxVoice{};
  // A start without an end; isAvailable is a separate switch.
  DateTime displayStartTime;

  RECORD(CharacterMstRecord, characterMstId, name, characterUniqueId, characterVoiceId, characterUniqueName,
         collaborationId, collaborationName, rolePosition, motionType, shaderType, spineAvatarType, avatarGroupId,
         scale, partnerNum, maxLevel, description, favoriteWeapon, isSpirit, spiritType, disableStanding, isAvailable,
         assetBundleName, resourceName, characterVoice, mypageMinVoice, mypageMaxVoice, displayStartTime)
  PRIMARY_KEY(characterMstId)
};

// One ability a character gains with its level.
struct CharacterAbilityMstRecord : CachedRecordBase {
  // A character has one row for each ability, so characterMstId repeats.
  int characterAbilityMstId{}, characterMstId{};
  std::string name;
  int releaseLevel{}, skillType{}, effectType{}, effectValue{}, cardDetailType{};

  RECORD(CharacterAbilityMstRecord, characterAbilityMstId, characterMstId, name, releaseLevel, skillType, effectType,
         effectValue, cardDetailType)
};

// A time-limited boost of one ability.
struct CharacterAbilitySpecialEffectMstRecord : CachedRecordBase {
  // Names both the ability and its character, though the ability's row already has a
  // characterMstId; the two have to agree. addEffectValue goes with the effectValue of that
  // ability.
  int characterAbilitySpecialEffectMstId{}, characterMstId{}, characterAbilityMstId{}, battleType{}, addEffectValue{};
  DateTime startTime, endTime;
  bool isDeleted{};
  DateTime createdTime;

  RECORD(CharacterAbilitySpecialEffectMstRecord, characterAbilitySpecialEffectMstId, characterMstId,
         characterAbilityMstId, battleType, addEffectValue, startTime, endTime, isDeleted, createdTime)
  PRIMARY_KEY(characterAbilitySpecialEffectMstId)
};

// One step of the character experience table.
struct CharacterLevelUpExpMstRecord : CachedRecordBase {
  // There is no id: level itself tells the rows apart.
  int level{}, levelUpExp{};

  RECORD(CharacterLevelUpExpMstRecord, level, levelUpExp)
};

// A story text of a character.
struct CharacterStoryMstRecord : CachedRecordBase {
  int characterStoryMstId{}, characterMstId{}, releaseLevel{};
  std::string story;

  RECORD(CharacterStoryMstRecord, characterStoryMstId, characterMstId, releaseLevel, story)
};

// An alternative motion for one character with one weapon model.
struct CharacterWeaponAnotherMotionMstRecord : CachedRecordBase {
  // Character and weapon type together pick the row; anotherMotionIndex is what it yields.
  int characterWeaponAnotherMotionMstId{}, characterMstId{}, weaponType{}, anotherMotionIndex{};

  RECORD(CharacterWeaponAnotherMotionMstRecord, characterWeaponAnotherMotionMstId, characterMstId, weaponType,
         anotherMotionIndex)
};

// A rule that lets a character variant join a battle party as an extra figure.
struct BattleCharacterMultipleMstRecord : CachedRecordBase {
  // rangeValue has a meaning only along with range.
  int battleCharacterMultipleMstId{}, characterMstId{}, range{}, rangeValue{}, type{};
  DateTime displayStartTime;

  RECORD(BattleCharacterMultipleMstRecord, battleCharacterMultipleMstId, characterMstId, range, rangeValue, type,
         displayStartTime)
  PRIMARY_KEY(battleCharacterMultipleMstId)
};

}  // namespace Varek::Data::Mst
