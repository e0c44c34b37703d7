#pragma once
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/deck/IDeckLimitBreakShortageConfirmPopupHideEventHandler.h"
#include "game/event_handler/login_bonus/ILoginBonusEventHandler.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// Close buttons of popups whose screens have more to do than close them. Each has an event of its own.
namespace Varek::View::Common {

class HideLoginBonusPopupButton : public HidePagePopupButton {
  void Execute(EventHandler::Common::IPopupHideEventHandler&) override {
    CurrentScreen::Send<ILoginBonusEventHandler>(
        [this](auto& screen) { screen.OnHideLoginBonusPopup(GetComponentInParent<PopupView>(), Action()); });
  }
};

class HideDeckLimitBreakShortageConfirmPopupButton : public HidePagePopupButton {
  void Execute(EventHandler::Common::IPopupHideEventHandler&) override {
    CurrentScreen::Send<IDeckLimitBreakShortageConfirmPopupHideEventHandler>([this](auto& screen) {
      screen.OnHideLimitBreakShortageConfirmPopup(GetComponentInParent<PopupView>(), Action(), {});
    });
  }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::HideDeckLimitBreakShortageConfirmPopupButton;
using View::Common::HideLoginBonusPopupButton;
}  // namespace Varek
