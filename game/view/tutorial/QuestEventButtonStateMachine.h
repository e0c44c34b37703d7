#pragma once
#include "engine/motion/Animator.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/tutorial/TutorialEvents.h"

namespace Varek::View::Tutorial {

// Stands beside the animator of the quest menu's entry for events, and tells the screen when that has opened.
class QuestEventButtonStateMachine : public Component, public IAnimatorListener {
 public:
  void OnStateExit(Animator&, const AnimatorStateInfo& state, int) override {
    if (!state.IsName(stateName.Get())) return;
    CurrentScreen::Send<IMiniTutorialQuestEventButtonEventHandler>(
        [](auto& screen) { screen.WhenQuestEventButtonAnimationFinished(); });
  }

  AUTHORED(std::string, stateName, "Open");  // the state that shows the opening
};

}  // namespace Varek::View::Tutorial

namespace Varek {
using View::Tutorial::QuestEventButtonStateMachine;
}  // namespace Varek
