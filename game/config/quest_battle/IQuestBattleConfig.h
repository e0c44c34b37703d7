#pragma once
#include "game/Varek.h"

namespace Varek::Config::QuestBattle {

// The timings (in seconds) and the price of the quest battle; bound in the container.
class IQuestBattleConfig {
 public:
  virtual ~IQuestBattleConfig() = default;
  virtual float WaveChangeDuration() const { return 2; }
  // How long the buttons rest after an action of the player.
  virtual float SkillAttackActionDuration() const { return 4; }
  virtual float NormalAttackActionDuration() const { return 4; }
  // What it costs to stand up again.
  virtual int CrystalCountToRecovery() const { return 20; }
};

}  // namespace Varek::Config::QuestBattle
