#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Card {

// The socket of one limit break. Its animator knows the number "state" and the trigger "shining".
class LimitBreakPip : public Component {
 public:
  enum class State { Open, Reached, Coming };

  WIRED_SELF(Animator, animator);

 private:
  WIRED(Image, gem);
};

// A card's limit breaks as a row of gems. Counts that the row can't show are refused.
class LimitBreakIcon : public Component {
 public:
  // Those between the two counts blink.
  void SetLimitBreakIconTypeView(int limitBreakCountNum, int afterCount);
  void SetLimitBreakIconTypeViewWithOutAnimator(int limitBreakCountNum);
  // Of all that are reached after the limit break.
  void ShineAnimation();

 protected:
  void OnStart() override;
  void OnEnable() override { ShowStates(); }  // the animators begin anew after a detail screen

 private:
  void ShowStates();

  WIRED_LIST(LimitBreakPip, limitBreakIconPartsList, 4);
  WIRED_LIST(Image, limitBreakOnIconPartsList, 4);
  // For screens that lay effects of their own over the gems.
  WIRED_LIST(SceneObject, limitBreakShiningEffectList, 0);
  WIRED_LIST(SceneObject, limitBreakShineEffectList, 0);

  int reachedCount = 0, afterLimitBreakCountNum = 0;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::LimitBreakIcon;
}
