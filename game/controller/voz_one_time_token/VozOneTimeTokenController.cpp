/*
 * Requests a certification code from the server, shows it and lets the player copy it. Start
 * fetches the code and stores it in oneTimeToken before the screen appears, and the copy button
 * reads it from there. If the request fails, the player is led to the login scene.
 */
#include "engine/device/Device.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/net/voz_one_time_token/VozOneTimeTokenApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/voz_one_time_token/VozOneTimeTokenMainView.h"

namespace Varek::Controller::VozOneTimeToken {

// A code by which players prove outside the game who they are. It is shown and copied, and kept nowhere.
class VozOneTimeTokenController : public BaseController, public IVozOneTimeTokenEventHandler {
 public:
  // Start begins the transition itself, so the screen doesn't appear without its code.
  bool IsAutoTransition() const override { return false; }

  void OnClickCopy() override {
    constexpr TextKey hasBeenCopied{52343};
    Device::SetClipboard(oneTimeToken);
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = hasBeenCopied()});
  }

 private:
  void OnStart() override { StartTask(Start()); }

  Routine Start() {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto leave = ShowErrors([this] { OnTransitionSceneStart(SceneType::Login); });
    const auto answer = co_await VozOneTimeTokenApi::RequestGetCertificationCode({}, leave);
    if (!answer) co_return;
    // Kept in the member because the answer ends with this coroutine, while the copy button may be
    // pressed much later.
    oneTimeToken = answer->certificationCode;
    mainView->SetToken(oneTimeToken);
    StartTransitionInAnimation();
  }

  WIRED(View::VozOneTimeToken::VozOneTimeTokenMainView, mainView);
  std::string oneTimeToken;
};
SCENE("VozOneTimeToken", VozOneTimeTokenController);

}  // namespace Varek::Controller::VozOneTimeToken
