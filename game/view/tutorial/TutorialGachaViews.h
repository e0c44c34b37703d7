#pragma once
#include "engine/motion/Animator.h"
#include "game/view/gacha/GachaTransitionView.h"
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

// What a new player's first draw has of its own.
namespace Varek::View::Tutorial {

// Draws without a question, as nothing is paid for it. After a tap it rests until the screen lets it go on.
class TutorialGachaButton : public BaseButton<IGachaEventHandler> {
 public:
  void SetMstModel(const GachaMstModel& value);

 protected:
  void Execute(IGachaEventHandler& controller) override;

 private:
  WIRED(Text, countText);
  GachaMstModel gachaMstModel;
};

// "TutorialGachaPageContent": a board, and below it nothing but the button.
class TutorialGachaTransitionView : public GachaTransitionView {
 public:
  Ref<TutorialGachaButton> DrawButton() const { return TenButtonsBackgroundImage; }

 protected:
  void OnCreate() override;

 private:
  WIRED(TutorialGachaButton, TenButtonsBackgroundImage);
};

class TutorialGachaGears : public Component {
  WIRED(Image, largeGear);
  WIRED(Image, smallGear);
  WIRED(Image, lowGear);
};

// The hall wakes up before the guides come: its gears begin to turn, fast for a while.
class TutorialGachaStart : public Component {
 public:
  // Ends when it is the guides' turn.
  Routine Open();
  void Leave() { animator->SetTrigger("isOver"); }

 protected:
  void OnCreate() override;

 private:
  Routine TurnGears();

  WIRED_SELF(Animator, animator);
  WIRED(SceneObject, tutorialGachaStart);
  WIRED(TutorialGachaGears, gears);
  WIRED_AS(Animator, tutorialGacha_gear_loop, "gears");
  AUTHORED(float, navigatorTalkPartsWaitTime, 2);
  AUTHORED(float, gearLoopFastWaitTime, 0.4f);
  AUTHORED(float, gearLoopWaitTime, 1.6f);
};

}  // namespace Varek::View::Tutorial
