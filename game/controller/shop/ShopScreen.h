#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Shop {

// The base of the shops' screens. They appear once everything is loaded; when that fails, the player reads why and goes
// back. After a later failure he stays, and can try again.
//
//   Routine Open() {
//     IEventMask::Instance()->Show(MaskType::Transition);
//     if (!co_await Load()) co_return;  // with ShowErrors()
//     co_await Appear();
//   }
class ShopScreen : public BaseController, public IItemShopEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnItemShopAnnounceButtonClick(int announceMstId) override;

 protected:
  Routine Appear();
  ApiErrors ShowErrors();
  void ShowMessage(const std::string& text);  // the same for any other reason; without a text, that there was an error

 private:
  Callback<> WayOn();
  Routine FollowDays();

  WIRED(TransitionSceneBackButton, backButton);
  bool hasAppeared = false;
};

}  // namespace Varek::Controller::Shop
