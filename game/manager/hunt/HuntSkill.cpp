/*
 * Sorts weapons into the few kinds of special attack by a plain switch, with a logged fallback for
 * what has no kind.
 */
#include "game/manager/hunt/HuntSkill.h"

#include "engine/core/Log.h"

namespace Varek::Manager::Hunt {

SkillEffectType SkillEffectOf(View::Character::WeaponType weapon, bool hasThrow) {
  using enum View::Character::WeaponType;
  // There is no default case, so a compiler can warn when a new weapon is not handled.
  switch (weapon) {
    case WHI:
    case HAR:
    case VIO:
    case GTR: return SkillEffectType::MUSIC;
    case BOK:
    case MUG:
    case CAN: return SkillEffectType::MAGIC;
    case SWD:
    case KAT:
    case DAG:
    case LAR:
    case TWS: return SkillEffectType::SWORD;
    case HAM:
    case CLU:
    case AXE: return SkillEffectType::HAMMER;
    case View::Character::WeaponType::GUN:
    case RIF: return SkillEffectType::GUN;
    case BOG:
    case BOW: return SkillEffectType::ARROW;
    case SPE:
    case HAL:
    case SIC:
    case LAN: return SkillEffectType::SPEAR;
    case GLV: return SkillEffectType::UPPER;
    case THR:
      // Without an effect for throwing, THR takes the same way as NONE: a line in the log, then
      // MUSIC.
      if (hasThrow) return SkillEffectType::THROW;
      [[fallthrough]];
    case NONE: break;
  }
  Log::Error("WeaponType NotFound");
  return SkillEffectType::MUSIC;
}

}  // namespace Varek::Manager::Hunt
