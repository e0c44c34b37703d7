#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// Small views of a guild battle.
namespace Varek::View::GvgBattle {

std::string NameOfWeaponKind(int kind);  // from 1; empty for any other

// What a guild has to do for a god to come.
class GvgBattleConditionView : public Component {
 public:
  Ref<Image> ConditionIcon() const { return conditionIcon; }
  Ref<Text> ConditionText() const { return conditionText; }

 private:
  WIRED(Image, conditionIcon);
  WIRED(Text, conditionText);
};

// Tells that the enemy's ship has been sunk, and how many there were.
class GuildShipDestroyedCutin : public Component {
 public:
  void SetLocalPosition();
  void SetWinCount(int winCount);

 private:
  WIRED(Image, image1Rect);
  WIRED(Text, image2Rect);
  WIRED(Text, countText);
  WIRED_SELF(Animator, animator);
};

}  // namespace Varek::View::GvgBattle
