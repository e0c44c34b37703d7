#include "game/view/web_view/WebViewPopupParts.h"

#include "engine/core/Log.h"
#include "engine/core/SceneManager.h"
#include "game/controller/common/BaseController.h"

namespace Varek::View::WebView {

using EventHandler::WebView::eWebViewFooterButtonType;
using EventHandler::WebView::WebPage;

PREFAB("Prefab/Varek/CommonPopup/CommonWebViewPopupParts", WebViewPopupParts);

bool WebViewPopupParts::SetData(const BaseInitialData& data) {
  const auto* page = data.As<WebPage>();
  if (!page) return false;
  const bool isQuestion = page->buttonType == eWebViewFooterButtonType::yesNoButton;
  closeButton->SetAction(page->closeAction);
  androidBackKeyAction = [this] { BaseController::Instance()->OnHidePopup(Ref(this), closeButton->Action()); };
  yesButton->SetUp(page->yesButtonText, page->yesAction);
  noButton->SetUp(page->noButtonText, page->noAction);
  closeButton->GetObject().SetActive(!isQuestion);
  yesButton->GetObject().SetActive(isQuestion);
  noButton->GetObject().SetActive(isQuestion);
  PENDING("shows a web page");
  return true;
}

}  // namespace Varek::View::WebView
