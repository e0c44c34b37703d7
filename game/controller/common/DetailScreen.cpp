/*
 * Tells going back from a forward move. OnTransitionSceneBackStart raises isGoingBack around the
 * base's call, and a PreTransitionSequence reached within it takes the plain way back instead of
 * the deck's handling.
 */
#include "game/controller/common/DetailScreen.h"

#include "game/view/common/Copies.h"

namespace Varek::Controller::Common {

static Routine DetailSequence(Routine wayBack, Callback<> onBack) {
  // The callback waits for the whole way back, and may be empty.
  co_await std::move(wayBack);
  if (onBack) onBack();
}

void DetailScreen::OnTransitionSceneBackStart() {
  isGoingBack = true;
  BaseController::OnTransitionSceneBackStart();
  // The flag covers just the call above: a PreTransitionSequence that came later would count as a
  // forward move.
  isGoingBack = false;
}

void DetailScreen::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  if (isGoingBack) {
    Fadeout();
    return BaseController::PreTransitionSequence(sceneName,
                                                 DetailSequence(std::move(transitionSequence), onBackTransition));
  }
  if (onForwardTransition) onForwardTransition();
  deckEditingControllerExtension->PreTransitionSequence(work, sceneName, std::move(transitionSequence));
}

// Only now is it certain that no check has kept the player here.
Routine DetailScreen::TransitionSequence(Transition transition) {
  if (SceneManager::IsKnown(transition.sceneName)) Fadeout();
  co_await BaseController::TransitionSequence(std::move(transition));
}

Routine DetailScreen::PlayStoryOpening() {
  const auto effect = AddCopy<View::Common::EffectDel>(openStoryEffectPref);
  openStoryMask->GetObject().SetActive(true);
  openStoryMask->GetObject().SetAsLastSibling();
  // The effect has to go by itself; the mask stays up until the reference to it is empty.
  co_await Until([&] { return !effect; });
  openStoryMask->GetObject().SetActive(false);
}

}  // namespace Varek::Controller::Common
