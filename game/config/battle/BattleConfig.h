#pragma once
#include "game/data/battle/BattleTypes.h"
#include "game/model/card/CardTypes.h"

namespace Varek::Config::Battle {

// What the quest battle and the guild battle share.
struct BattleConfig {
  using CardAttribute = Model::Card::CardAttribute;

  enum class AttributeType { Void, Fire, Water, Wind };
  enum class EnemyType { Poyon = 1, Rapper, Wolf, Ghost, Plant, Mage, Golem, Dragon, GoldPoyon, MetalPoyon };
  enum class EnemySize { Small = 1, Middle, Large };
  enum class AttackType { None, Normal, Skill = 5 };
  enum class AttackPattern { Attack, Heal, BuffAT, BuffDF, MagicBuffAT, MagicBuffDF };
  enum class DamageEffectType { Blow, Slash };
  enum class RoleType { Attack = 1, Recovery, Support };
  enum class ActionEffectParentType { OwnerRoot = 1, Target, OwnerEffectRoot };
  enum class BuffVisualEffectType { Buff, DeBuff };

  static constexpr int AttackMeansRatio = 11;
  static constexpr float MyCharacterBuff1YPosOffset = 0.3f;
  static constexpr float MyCharacterDamageTextTimeFactor = 3;
  static constexpr float GvgBattleDamageSize = 1;
  static constexpr float GvgSiegeDamageSize = 2;
  static constexpr float GvgSiegeMyCharacterDamageSize = 1.5f;

  // What stands for names while a guild battle hides them for streaming.
  static constexpr const char* StreamingNgGuildName = "相手ギルド";
  static constexpr const char* StreamingNgUserName = "相手";
  static constexpr const char* StreamingNgOwnGuildName = "味方ギルド";
  static constexpr const char* StreamingNgOwnUserName = "味方";

  // Whether the camera goes near for the player's own skills; the player's settings, kept here for the battles.
  static inline bool QuestCameraZoom = false;
  static inline bool GvgCameraZoom = false;

  // The clock by which all buff icons move in step. A battle's display advances it once a frame.
  static constexpr float StatusAnimationTimeInSeconds = 3.5f;
  static inline float StatusAnimationNowTime = 0;
  static void AdvanceStatusAnimation(float seconds);

  // Fire beats wind, wind beats water, and water beats fire.
  static Validness CheckAttribute(CardAttribute offense, CardAttribute defense);
  // Whether a hit is rated by the target's defences rather than by attributes; no battle does that at present.
  static bool IsExecuteAttackMeansType(int defence, int magicDefence) { return false; }
  static Validness CheckAttackMeansType(AttackMeansType attackType, int defence, int magicDefence);
  static bool IsActionFlagBuff(ActionFlag actionFlag) {
    return actionFlag >= ActionFlag::AttackBuff && actionFlag <= ActionFlag::AllBuff;
  }
};

}  // namespace Varek::Config::Battle
