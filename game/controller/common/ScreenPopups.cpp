// The popups of BaseController, and the web pages in them.
#include "engine/core/Log.h"
#include "framework/http/BriscResContainer.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Common {

using EventHandler::WebView::WebPage;

void BaseController::SetUpPopups() {}

void BaseController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data, Callback<> callback,
                                 const std::string& path) {
  PENDING("opens popups");
}
void BaseController::OnHidePopup(Ref<View::Common::PopupView> popupView, Callback<> onComplete, Routine parallelAsync) {
  PENDING("closes popups");
}
void BaseController::OnHidePopupImmediate(Ref<View::Common::PopupView> popupView) {}
bool BaseController::IsOpenPopup() const { return false; }
void BaseController::AddAndroidBackKeyActionToLastPopup(Callback<> backKeyAction) {}
void BaseController::OnSetCommonPopup(const std::vector<std::string>& commonPopupViews) {}
void BaseController::OnUnsetCommonPopup(const std::vector<std::string>& commonPopupViews) {}
void BaseController::OnSendInstance(Ref<Manager::Common::BaseUiManager> baseUiManager) {}
// The reference is moved on, so baseUiManager's counterpart here, basePlayManager, is empty or
// unspecified afterwards and must not be read below.
void BaseController::OnSendInstance(Ref<Manager::Common::BasePlayManager> basePlayManager) {
  SetPlayManagerInstance(std::move(basePlayManager));
}

// Only the first error is passed on, so three errors lead to one call. With an empty list nothing
// happens, and okAction is dropped without being run.
void BaseController::OnShowErrorPopup(const std::vector<BriscResError>& errors, Callback<> okAction) {
  if (!errors.empty()) OnShowErrorPopup(errors.front(), std::move(okAction));
}
void BaseController::OnShowErrorPopup(const BriscResError& error, Callback<> okAction) {}

// A web page goes the way of any other popup, with the page as its initial data.
void BaseController::OnShowWebView(const std::string& pageWebViewName, const WebPage& page, Callback<> callback) {
  OnShowPopup(pageWebViewName, page, std::move(callback));
}

void BaseController::OnShowAnnounce(int announceMstId) {
  // For announcement 12 the address is formatted with 12 and a fixed 1.
  OnShowWebView(webViewPopupName, {.url = fmt::format(announceBodyUrl, announceMstId, 1)});
}

void BaseController::OnMaintenanceAnnounceButtonClick() { OnShowWebView(webViewPopupName, {.url = announceUrl}); }

void BaseController::OnHideWebView() {}

void BaseController::OnWebViewYesButtonClicked(Callback<> yesAction) {
  // The action is optional, and an empty one is skipped. The same holds for the No button.
  if (yesAction) yesAction();
}
void BaseController::OnWebViewNoButtonClicked(Callback<> noAction) {
  if (noAction) noAction();
}

}  // namespace Varek::Controller::Common
