// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CommonButtons.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Common {

// Swaps objects on screen when a state changes. Show keeps the state for GetEnable and leaves only
// the button to the other state visible, so "on" shows the off button. Execute starts a move to
// another scene and swaps its button for the target object in the callback.
void OnOffButtonView::Show(bool isOn) {
  currentState = isOn;
  onButton->GetObject().SetActive(!isOn);
  offButton->GetObject().SetActive(isOn);
}

void TransitionSceneButtonWithAction::Execute(ITransitionSceneStartEventHandler& controller) {
  // The screen is noted before the move starts, so that the callback can tell whether it has
  // changed.
  controller.OnTransitionSceneStart(sceneName, Mode(), Guarded(this, [this, from = CurrentScreen::Get()] {
                                      if (CurrentScreen::Get() == from) return;  // refused
                                      GetObject().SetActive(false);
                                      targetObj->SetActive(true);
                                    }));
}

}  // namespace Varek::View::Common
