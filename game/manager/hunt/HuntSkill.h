#pragma once
#include "game/data/character/AvatarTypes.h"

// What the mini-games have in common in which the player's character hunts waves of small enemies.
namespace Varek::Manager::Hunt {

// The look and sound of a special attack, by the weapon in hand.
enum class SkillEffectType { MUSIC, MAGIC, SWORD, HAMMER, GUN, ARROW, SPEAR, UPPER, THROW };

// Music for a weapon that has none; with a line in the log. Only some hunts have one for what is thrown.
SkillEffectType SkillEffectOf(View::Character::WeaponType weapon, bool hasThrow);

// These strike each enemy on both layers: before it and behind it.
inline bool StrikesFromAfar(SkillEffectType type) {
  return type == SkillEffectType::MAGIC || type == SkillEffectType::ARROW || type == SkillEffectType::THROW;
}

}  // namespace Varek::Manager::Hunt
