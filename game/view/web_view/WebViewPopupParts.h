#pragma once
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::WebView {

// The frame around a page of the game's web site, with a button that closes it or with two answers
// ("CommonWebViewPopupParts"). Opened with a WebPage.
class WebViewPopupParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(SceneObject, webViewParts);  // the page's place
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, noButton);
  WIRED(HidePagePopupButton, yesButton);
};

}  // namespace Varek::View::WebView

namespace Varek {
using View::WebView::WebViewPopupParts;
}  // namespace Varek
