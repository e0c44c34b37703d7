/*
 * Gives the first draw its own button, page and opening. The button hands its stored model to the
 * handler, the page hangs that button under its main board, and the opening turns the gears in a
 * task beside its own wait.
 */
#include "game/view/tutorial/TutorialGachaViews.h"

#include "game/config/gacha/GachaDefine.h"

namespace Varek::View::Tutorial {

PREFAB("Prefab/Varek/Gacha/GachaAnimation/TutorialGachaPageContent", TutorialGachaTransitionView);

void TutorialGachaButton::SetMstModel(const GachaMstModel& value) {
  gachaMstModel = value;
  countText->SetText(GachaOneTimeButtonView::GetCountText(value->repeatCount));
}

void TutorialGachaButton::Execute(IGachaEventHandler& controller) {
  if (!IsInteractable()) return;
  // Comes before the call, so that a second tap ends at the check above and can't draw again.
  SetInteractable(false);
  controller.OnGachaButtonConfirmClick(gachaMstModel, {});
}

// It comes and goes with the board.
void TutorialGachaTransitionView::OnCreate() {
  GachaTransitionView::OnCreate();
  DrawButton()->GetObject().SetParent(&GachaMainPageView()->GetObject(), false);
}

void TutorialGachaStart::OnCreate() { tutorialGachaStart->SetActive(false); }

Routine TutorialGachaStart::Open() {
  StartTask(TurnGears());
  tutorialGachaStart->SetActive(true);
  co_await Seconds(navigatorTalkPartsWaitTime);
}

// With the authored defaults the gears turn fast from 0.4 to 2.0 seconds, which is just when the
// wait in Open ends.
Routine TutorialGachaStart::TurnGears() {
  const auto turnFast = [this](bool isFast) {
    tutorialGacha_gear_loop->SetBool(GachaDefine::TutorialGearLoopFastName, isFast);
  };
  turnFast(false);
  co_await Seconds(gearLoopFastWaitTime);
  turnFast(true);
  co_await Seconds(gearLoopWaitTime);
  turnFast(false);
}

}  // namespace Varek::View::Tutorial
