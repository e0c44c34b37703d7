/*
 * Shows a panel over the board and takes it away again in timed steps. Opening brings the panel
 * and its close button up and sets the animator's flag; closing removes the button at once and
 * leaves the rest to a routine, which waits, starts the closing animation, waits again and hides
 * the panel.
 */
#include "game/view/character_board/EffectCharacterNewOpenEffectView.h"

#include "game/util/ViewUtil.h"

namespace Varek::View::CharacterBoard {

void EffectCharacterNewOpenEffectView::OnCreate() {
  effectNewOpen->GetObject().SetActive(false);
  effectNewOpen->effectQuestNewEffectCloseButton->onClick.Add(
      {this, &EffectCharacterNewOpenEffectView::OnSetNewCloseEffect});
}

void EffectCharacterNewOpenEffectView::OnEnable() {
  constexpr float beyondSafeArea = -145;
  if (Util::ViewUtil::IsIphoneX()) GetObject().GetTransform().Stretch(0, 0, beyondSafeArea, beyondSafeArea);
}

void EffectCharacterNewOpenEffectView::OnSetNewOpenEffect() {
  GetObject().SetAsLastSibling();  // above the board
  effectNewOpen->GetObject().SetActive(true);
  effectNewOpen->newEffectMove->SetBool("isOpen", true);
  CloseButton().SetActive(true);
}

void EffectCharacterNewOpenEffectView::OnSetNewCloseEffect() {
  CloseButton().SetActive(false);
  // A second request starts the waiting over, so two closing routines never run side by side.
  StopAllTasks();
  StartTask(Close());
}

Routine EffectCharacterNewOpenEffectView::Close() {
  co_await Seconds(waitTime);
  effectNewOpen->newEffectMove->SetBool("isClose", true);
  // Leaves the animation time to play, since hiding the object would cut it short.
  co_await Seconds(waitTime);
  effectNewOpen->GetObject().SetActive(false);
}

}  // namespace Varek::View::CharacterBoard
