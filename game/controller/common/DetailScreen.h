#pragma once
#include "engine/ui/Image.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::Controller::Common {

// The base of the screens that show one card or job above the screen that opened them. Going back there is free; any
// other move leaves that screen too, and so passes the checks of a deck that is being edited.
class DetailScreen : public BaseController {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::NoChange; }
  void OnTransitionSceneBackStart() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  Routine TransitionSequence(Transition transition) override;

 protected:
  // The screen is leaving: hides what doesn't fade with the page.
  virtual void Fadeout() {}
  // The effect with which a new part of a story opens. No touch gets through meanwhile.
  Routine PlayStoryOpening();

  Callback<> onBackTransition;  // once the opener is back
  Callback<> onForwardTransition;
  Ptr<Deck::EquipmentEditWork> work;

 private:
  WIRED_SELF(DeckEditingControllerExtension, deckEditingControllerExtension);
  WIRED_TEMPLATE(View::Common::EffectDel, openStoryEffectPref);
  WIRED(Image, openStoryMask);
  bool isGoingBack = false;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::DetailScreen;
}
