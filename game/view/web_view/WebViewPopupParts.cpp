/*
 * Shows a web page in a popup and leaves it by a close button or by two answers, each with its own
 * action from the page's data. SetData fills the page that the opening task and the buttons read
 * later; each way out goes through Close.
 */
#include "game/view/web_view/WebViewPopupParts.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::WebView {

PREFAB("Prefab/Varek/CommonPopup/CommonWebViewPopupParts", WebViewPopupParts);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaWebViewPopupParts", GachaWebViewPopupParts);

bool WebViewPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  page = *initial;
  androidBackKeyAction = {this, &WebViewPopupParts::OnClickClose};
  closeButton->onClick.Add({this, &WebViewPopupParts::OnClickClose});
  yesButton->SetButtonText(page.yesButtonText);
  yesButton->SetAction([this] { Close(page.yesAction); });
  noButton->SetButtonText(page.noButtonText);
  noButton->SetAction([this] { Close(page.noAction); });
  webViewParts->SetYesButton(yesButton, page.url);

  const bool isQuestion = page.buttonType == EventHandler::WebView::eWebViewFooterButtonType::yesNoButton;
  closeButton->GetObject().SetActive(!isQuestion);
  yesButton->GetObject().SetActive(isQuestion);
  noButton->GetObject().SetActive(isQuestion);
  return true;
}

Routine WebViewPopupParts::OpenPage() {
  constexpr double timeToAppear = 0.3;
  co_await Seconds(timeToAppear);
  webViewParts->SetWebView(page.url, true);
}

// The waiting task ends first: a popup closed within its first 0.3 seconds would otherwise still
// load the page. The action is handed on to HidePopup, not run here.
void WebViewPopupParts::Close(Callback<> action) {
  opening.Stop();
  webViewParts->Stop();
  CurrentScreen::HidePopup(Ref(this), std::move(action));
}

}  // namespace Varek::View::WebView
