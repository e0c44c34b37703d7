/*
 * Takes over a popup to be hidden, along with an action and a routine for the implementer to use.
 */
#pragma once
#include "game/event_handler/common/ScreenEvents.h"

namespace Varek::EventHandler::Deck {

class IDeckLimitBreakShortageConfirmPopupHideEventHandler {
 public:
  // Both action and parallelAsync come by value, so they belong to the implementer.
  virtual void OnHideLimitBreakShortageConfirmPopup(Ref<View::Common::PopupView> popupView, Callback<> action,
                                                    Routine parallelAsync) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek {
using EventHandler::Deck::IDeckLimitBreakShortageConfirmPopupHideEventHandler;
}  // namespace Varek
