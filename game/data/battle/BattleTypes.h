#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

// The words of battle records, views and rules, in quests and in guild battles.
namespace Varek::Config::Battle {

// In a quest the party stands left and the enemies right; records carry this number as their guildDataId.
enum class SideType { Lhs = 1, Rhs };

// How well a hit works on its target.
enum class Validness { Resist, Normal, Weak };

ENUM(AttackMeansType, None, Physics, Magic)

// What an action does to one member.
enum class ActionFlag {
  Damage = 1,
  Recovery,
  AttackBuff,
  DefenceBuff,
  MagicAttackBuff,
  MagicDefenceBuff,
  AllBuff,
  SpRecovery = 12,
  Revival,
  Miss,
  FourConsecutiveHits,
  None = 99
};

enum class ActionType {
  Default,
  NormalAttack,
  Art = 4,
  Skill,
  PrepareArt,
  PrepareUltimateArt = 32,
  Ultimate,
  GuildShip = 999
};

enum class AttackEffect { NearBlow = 1, LongRangeBlow, NearSlash, LongRangeSlash, NearMagic, LongRangeMagic };

enum class AttackModeCheck { Normal, Siege };

enum class CharacterState { None, Idle, Idle1, Idle2, Idle3, Attack, Damage, Dead, Run, RunPig, RunPigClean, Running };

enum class CharacterPositionMap { NormalFront, NormalBack, Recovery };

// The kinds of quest battle: the usual one, a raid, and two with looks of their own.
enum class QuestType { Quest, Gve, Pelq, Pig };

enum class StoryDisplayType { None = 1, DefeatStart };

}  // namespace Varek::Config::Battle

namespace Varek {
using Config::Battle::ActionFlag;
using Config::Battle::ActionType;
using Config::Battle::AttackMeansType;
using Config::Battle::CharacterPositionMap;
using Config::Battle::QuestType;
using Config::Battle::SideType;
using Config::Battle::Validness;
}  // namespace Varek
