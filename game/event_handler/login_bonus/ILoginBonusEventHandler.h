/*
 * Hands the popup's animators and the stamps' to the screen, and later the popup itself with an
 * action, which leaves playing and hiding to the implementer.
 */
#pragma once
#include "game/event_handler/common/ScreenEvents.h"

namespace Engine {
class Animator;
}

namespace Varek::EventHandler::LoginBonus {

class ILoginBonusEventHandler {
 public:
  virtual void OnChangeAnimation(Ref<Animator> popupAnimator, const std::vector<Ref<Animator>>& stampAnimators) = 0;
  virtual void OnHideLoginBonusPopup(Ref<View::Common::PopupView> popupView, Callback<> action) = 0;
};

}  // namespace Varek::EventHandler::LoginBonus

namespace Varek {
using EventHandler::LoginBonus::ILoginBonusEventHandler;
}  // namespace Varek
