#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/option/IOptionEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Option {

class CouponInputButtonView : public ClickButton<&IAccountOptionEventHandler::OnShowCouponInputPopup> {};

// The publisher's account with which the player is signed in.
class AccountOptionView : public Component {
 public:
  void SetUI(int memType);
  void SetButtonLinkedState(bool linked);

 private:
  class Link : public ClickButton<&IAccountOptionEventHandler::OnClickLinkAccountButton> {};
  class Unregister : public ClickButton<&IAccountOptionEventHandler::OnClickUnregisterService> {};
  class Logout : public ClickButton<&IAccountOptionEventHandler::ShowLogoutPopup> {};

  WIRED(Text, LoginInfo);
  WIRED(Link, AccountLinkButton);
  WIRED(Unregister, UnregisterButton);
  WIRED(Logout, LogoutButton);
};

// A way to the title, hidden until somebody shows it.
class GotoTitleComponent : public Button {
 protected:
  void OnCreate() override;

 private:
  static void OnClick_GotoTitle();
};

}  // namespace Varek::View::Option
