/*
 * Drives the title's loading gauge and the popups that interrupt or end a login. The functions
 * keep no state of their own: they act on the shared EventMaskCanvas, which holds masks and gauge,
 * and on the current BaseController, which opens popups. Popups opened here first clear the
 * canvas, so a step that goes on afterwards has to bring the gauge back with Show. Failures lead
 * through CommonUITools::GoToTitle to a new title.
 */
#include "game/controller/login/LoginProgress.h"

#include "game/controller/common/BaseController.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::Controller::Login {

void LoginProgress::InitializeConnectSequenceGauge() {
  // The length is the value of Complete, 14, as the enum counts on from ClientResourceManagement =
  // 12. DownloadUserData (1) thus stands at 1 of 14.
  EventMaskCanvas::Instance()->SetLoadingImage(LoadingImageType::connect);
  EventMaskCanvas::Instance()->InitializeGauge(static_cast<int>(ConnectSequenceType::Complete));
}

// Checks and downloads in between give the gauge a picture and a length of their own.
void LoginProgress::SetConnectSequenceGauge(ConnectSequenceType step) {
  // Picture and length are set anew at each step, since a download before it may have changed
  // both.
  InitializeConnectSequenceGauge();
  Show();
  EventMaskCanvas::Instance()->SetGauge(static_cast<int>(step));
}

void LoginProgress::SetGaugeComplete() {
  // With a length of 1 and a value of 1 the gauge is full, whatever length it had before.
  EventMaskCanvas::Instance()->InitializeGauge(1);
  EventMaskCanvas::Instance()->SetGauge(1);
}

void LoginProgress::Show() {
  if (BaseController::Instance()->IsOpenPopup()) return;
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  EventMaskCanvas::Instance()->ShowGauge();
}

void LoginProgress::ShowPopup(const char* name, int textKey, Callback<> okAct) {
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup(
      name,
      GeneralPopupView::InitData{.description = LocalizationManager::Localize(textKey), .okAct = std::move(okAct)});
}

void LoginProgress::ShowFailure(int textKey) {
  ShowPopup(BaseController::CommonOKPopupName, textKey, CommonUITools::GoToTitle);
}

void LoginProgress::ShowErrors(const std::vector<BriscResError>& errors) {
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowErrorPopup(errors, CommonUITools::GoToTitle);
}

// Most popups lead there by themselves, which ends this task.
Routine LoginProgress::ReturnToFreshTitle(const char* popupName, std::string reason) {
  constexpr double popupTime = 1;
  const auto isPopupOpen = [] { return BaseController::Instance()->IsOpenPopup(); };
  // Two frames pass before the check for an open popup, so that one asked for just before still
  // counts.
  co_await NextFrame();
  co_await NextFrame();
  EventMaskCanvas::Instance()->HideGauge();
  if (!isPopupOpen()) {
    EventMaskCanvas::Instance()->HideAll();
    BaseController::Instance()->OnShowPopup(
        popupName, GeneralPopupView::InitData{.description = std::move(reason), .okAct = CommonUITools::GoToTitle});
  }
  co_await Until([&] { return !isPopupOpen(); });
  // Runs on unscaled time, so a changed game speed doesn't alter this second.
  co_await UnscaledSeconds(popupTime);
  CommonUITools::GoToTitle();
}

RoutineOf<bool> LoginProgress::Ask(std::string question, Callback<> onCancel) {
  // Shared with both button callbacks, because they can outlive this routine if its task is
  // stopped while the popup is open. Empty means that the player hasn't answered yet.
  const auto answer = std::make_shared<std::optional<bool>>();
  EventMaskCanvas::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup(BaseController::CommonQuestionPopupName,
                                          GeneralPopupView::InitData{.description = std::move(question),
                                                                     .okAct = [=] { *answer = true; },
                                                                     .cancelAct =
                                                                         [=] {
                                                                           *answer = false;
                                                                           // The caller's own step comes before the change to
                                                                           // the title, which may end what is running here.
                                                                           if (onCancel) onCancel();
                                                                           CommonUITools::GoToTitle();
                                                                         }});
  co_await Until([&] { return answer->has_value(); });
  if (**answer) Show();
  co_return **answer;
}

}  // namespace Varek::Controller::Login
