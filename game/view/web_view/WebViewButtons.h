#pragma once
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::WebView {

using EventHandler::WebView::IWebViewEventHandler;

// Opens a page of the game's web site in a popup. Scene data or the screen says which.
class ShowWebViewPopupButton : public BaseButton<IWebViewEventHandler> {
 public:
  void SetWebViewUrl(const std::string& urlParameter) { url = urlParameter; }
  void SetPagePopUpName(const std::string& webViewName) { pageWebViewName = webViewName; }
  void SetParameters(const std::string& urlParams) {}

 protected:
  void Execute(IWebViewEventHandler& controller) override {
    controller.OnShowWebView(pageWebViewName, {.url = url, .yesButtonText = "はい", .noButtonText = "いいえ"});
  }

 private:
  AUTHORED(std::string, url);
  AUTHORED(std::string, pageWebViewName, ScreenNames::webViewPopupName);
};

// For pages of the publisher's platform, which this edition doesn't have.
class ShowPlimbWebViewPopupButton : public ShowWebViewPopupButton {
  void Execute(IWebViewEventHandler&) override {}
};

template <void (IWebViewEventHandler::*Tell)(Callback<>)>
class WebViewAnswerButton : public BaseButton<IWebViewEventHandler> {
 public:
  void SetAction(Callback<> value) { action = std::move(value); }
  void SetButtonText(const std::string& text) {
    if (!text.empty()) SetLabel(text);
  }

 private:
  void Execute(IWebViewEventHandler& controller) override { (controller.*Tell)(action); }

  Callback<> action;
};

class WebViewYesButton : public WebViewAnswerButton<&IWebViewEventHandler::OnWebViewYesButtonClicked> {};
class WebViewNoButton : public WebViewAnswerButton<&IWebViewEventHandler::OnWebViewNoButtonClicked> {};

}  // namespace Varek::View::WebView

namespace Varek {
using View::WebView::ShowWebViewPopupButton;
}  // namespace Varek
