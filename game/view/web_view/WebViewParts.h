#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/control/Selectable.h"
#include "engine/web/PageView.h"
#include "game/Varek.h"

namespace Varek::View::WebView {
class WebViewParts;
}

namespace Varek::EventHandler::WebView {

// For screens that play the movies of pages.
class IWebViewMovieEventHandler {
 public:
  // The page is hidden until the screen calls its SetWebViewDisplayBlock.
  virtual void OnPlayMovieFromWebViewButtonClick(int movieResourceMstId,
                                                 Ref<View::WebView::WebViewParts> webViewParts) = 0;
  virtual void OnPlayMovieFromAnnounceWebViewButtonClick(int movieResourceMstId, const std::string& afterMovieUrl) = 0;
};

}  // namespace Varek::EventHandler::WebView

namespace Varek::View::WebView {

// A page of the game's web site, which fills this object. The site learns the player's session, country and language,
// and its pages can give the game commands.
//
//   WIRED(WebViewParts, webViewParts);
//   webViewParts->SetWebView("/web/announce", true);
class WebViewParts : public Component {
 public:
  void SetWebView(const std::string& url, bool isTransparent);
  void SetWebViewDisplayBlock() { SetHidden(false); }
  // Beside the page of the terms it can't be pressed until the page says so.
  void SetYesButton(Ref<Selectable> button, const std::string& url);
  void Stop();
  static void Link(const std::string& url);
  static void OnPressAndroidBackKey();

 protected:
  void OnDisable() override { Stop(); }

 private:
  void CreateWebView();
  void SyncSessionId();
  void OnPageFinished();
  void OnPageErrorReceived(int errorCode, const std::string& errorMessage);
  void ShowDisconnectPopup();
  void OnReceivedMessage(const PageView::Message& message);
  void Transition(const PageView::Message& message);
  void PlayMovie(int movieResourceMstId);
  void SetYesButtonEnable(bool isEnable);
  void SetHidden(bool isHidden);
  bool IsOnTitle() const;

  Ref<PageView> webView;
  Ref<Selectable> webViewYesButton;
};

}  // namespace Varek::View::WebView

namespace Varek {
using EventHandler::WebView::IWebViewMovieEventHandler;
using View::WebView::WebViewParts;
}  // namespace Varek
