/*
 * Binds each button of the cleaning game to the handler method that its tap calls.
 */
#pragma once
#include "game/event_handler/clean/CleanEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Clean {

class CleanPauseButton : public ClickButton<&ICleanUiEventHandler::OnClickPause> {};
class CleanResetPauseButton : public ClickButton<&ICleanUiEventHandler::OnClickResetPause> {};
class RankupResultEndButton : public ClickButton<&ICleanUiEventHandler::OnClickCleanRankupEnd> {};

// Switches itself off before it calls the handler, so it is already disabled while the handler
// runs. Nothing in this class enables it again.
class ResultEndButton : public ClickButton<&ICleanUiEventHandler::OnClickCleanEnd> {
 protected:
  void Execute(ICleanUiEventHandler& controller) override {
    SetEnabled(false);  // a second tap would come too late
    ClickButton::Execute(controller);
  }
};

}  // namespace Varek::View::Clean
