#pragma once
#include "game/config/AppUrl.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/text/LegalParts.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::View::Shop {

// Below the crystals on sale: the way to the support, which moves up when the legal button isn't there, and to the
// player's history.
class CrystalShopButtonParts : public LegalParts {
 public:
  void SetLegalButtonActive() override {
    constexpr float loneX = -239;
    Transform& place = contactUsButton->GetObject().GetTransform();
    if (!Config::DeliveryCountryConfig::IsEU()) place.SetLocalPosition({loneX, place.LocalPosition().y});
    LegalParts::SetLegalButtonActive();
  }

 protected:
  void OnStart() override {
    contactUsButton->SetUrl(Config::AppUrl::GetContactUsUrl());
    LegalParts::OnStart();
  }

 private:
  WIRED(View::Common::OpenUrlButton, contactUsButton);
  WIRED(View::Common::TransitionSceneButton, historyButton);
  WIRED_AS(View::WebView::ShowWebViewPopupButton, legalPageButton, "legalButton");
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::CrystalShopButtonParts;
}  // namespace Varek
