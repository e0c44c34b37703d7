#pragma once
#include "game/view/common/popup/PopupView.h"
#include "game/view/web_view/WebViewButtons.h"
#include "game/view/web_view/WebViewParts.h"

namespace Varek::View::WebView {

// A page of the game's web site in a frame, with a button that closes it or with two answers
// ("CommonWebViewPopupParts", and "GachaWebViewPopupParts" in the gacha).
class WebViewPopupParts : public PopupView {
 public:
  using InitData = EventHandler::WebView::WebPage;

  bool SetData(const BaseInitialData& data) override;
  void OnClickClose() { Close(page.closeAction); }

 protected:
  void OnStart() override { opening = StartTask(OpenPage()); }

 private:
  Routine OpenPage();
  void Close(Callback<> action);

  WIRED(WebViewParts, webViewParts);
  WIRED(Button, closeButton);
  WIRED(WebViewNoButton, noButton);
  WIRED(WebViewYesButton, yesButton);
  InitData page;
  TaskHandle opening;
};

using GachaWebViewPopupParts = WebViewPopupParts;

}  // namespace Varek::View::WebView

namespace Varek {
using View::WebView::GachaWebViewPopupParts;
using View::WebView::WebViewPopupParts;
}  // namespace Varek
