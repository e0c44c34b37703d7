#pragma once
#include <optional>
#include <string>

#include "engine/core/Geometry.h"
#include "game/config/battle/BattleTypes.h"

namespace Varek::EventHandler::GvgBattle {

// What the fighters of a guild battle ask of the stage that they stand on.
class IGvgBattleStage {
 public:
  virtual bool SpModeCheck() const = 0;          // the hunt for SP covers it
  virtual bool EffectHideTimeCheck() const = 0;  // false while nothing is played yet
  virtual bool IsEndBattle() const = 0;          // from then on nothing is played any more
  // The place with this number, from 1, in a formation of the own guild; the enemies' are mirrored. 0 is the last one.
  virtual std::optional<Vector3> StandPosition(CharacterPositionMap map, int number) const = 0;

  virtual void ScreenCameraShakeWithTime(float term) = 0;
  virtual void SkillNameView(int rare, const std::string& skillName) = 0;
  virtual void SiegeDamage() = 0;
  virtual void ShowSiegeDamage(int attackDamage, bool isMyCharacter) = 0;

 protected:
  ~IGvgBattleStage() = default;
};

}  // namespace Varek::EventHandler::GvgBattle
