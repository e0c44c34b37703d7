#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::EventHandler::GvgBattle {

// What the fighters of a guild battle ask of the stage that they stand on.
class IGvgBattleStage {
 public:
  virtual bool SpModeCheck() const = 0;          // the hunt for SP covers it
  virtual bool EffectHideTimeCheck() const = 0;  // false while nothing is played yet
  virtual bool IsEndBattle() const = 0;          // from then on nothing is played any more

  virtual void ScreenCameraShakeWithTime(float term) = 0;
  virtual void SkillNameView(int rare, const std::string& skillName) = 0;
  virtual void SiegeDamage() = 0;
  virtual void ShowSiegeDamage(int attackDamage, bool isMyCharacter) = 0;

 protected:
  ~IGvgBattleStage() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
