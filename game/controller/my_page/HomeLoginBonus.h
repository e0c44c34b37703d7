#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/login_bonus/ILoginBonusEventHandler.h"
#include "game/view/my_page/popup/LoginBonusPopups.h"

namespace Varek::Controller::MyPage {

// Presents the bonuses that came with this visit: the joined ones together, then each of the others.
class HomeLoginBonus : public HomeStep, public ILoginBonusEventHandler {
 public:
  Routine ExecuteLoginBonusProcess();

  void OnChangeAnimation(Ref<Animator> popupAnimator, const std::vector<Ref<Animator>>& stampAnimators) override {}
  void OnHideLoginBonusPopup(Ref<View::Common::PopupView> popupView, Callback<> action) override;
};

}  // namespace Varek::Controller::MyPage
