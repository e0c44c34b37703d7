#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"

namespace Varek::View::CardMerge {

// The page on which a card grows: the card, large, its values, what the growth uses up, and the button for it.
template <class Frame, class Status, class Materials, class ExecuteButton>
class GrowthPage : public Component {
 public:
  // The card gathers light.
  void Animation() { animator->Play("BaseCardAnimation"); }
  bool IsAnimationAtEnd() const { return animator->CurrentState().IsName("BaseCardAnimationEnd"); }
  void ResetAnimation() { animator->Rebind(); }

  WIRED_SELF(Animator, animator);
  WIRED(Image, halo);
  WIRED(Frame, baseCardFrame);
  WIRED(Particles, gatheringLight);
  WIRED(Image, flash);
  WIRED(Status, cardStatus);
  WIRED(Materials, material);
  WIRED(ShowPagePopupButton, detailButton);
  WIRED(TransitionSceneButton, baseChangeButton);
  WIRED(ExecuteButton, executeButton);
};

// One with a panel for what becomes of the card's skills.
template <class Frame, class Status, class Skills, class Materials, class ExecuteButton>
class SkillGrowthPage : public GrowthPage<Frame, Status, Materials, ExecuteButton> {
 public:
  WIRED(Skills, skillStatus);
};

}  // namespace Varek::View::CardMerge
