#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::View::Tips {

class IShowAchievementEventHandler {
 public:
  virtual void OnShowAchievementButton() = 0;
};

class ShowAchievementButton : public ClickButton<&IShowAchievementEventHandler::OnShowAchievementButton> {
 public:
  WIRED(Text, caption);
  WIRED(Image, gamesControllerIconLoggedIn);
  WIRED(Image, gamesControllerIconLoggedOut);
};

// The entries of the tips menu.
class MenuButtonView : public Component {
 public:
  // Who isn't signed in to the platform's game service is only signed in, and taps again.
  void OnClickAchievement();

  WIRED(Common::OpenUrlButton, twitterButton);
  WIRED(ShowAchievementButton, achievementButton);
  WIRED(Button, legalDocumentButton);
  WIRED(Common::OpenUrlButton, personalInformationButton);
  WIRED(ShowWebViewPopupButton, tradingAndPaymentDocumentButton);
  WIRED(ShowWebViewPopupButton, messageAgreementButtonParts);
  WIRED(ShowPagePopupButton, transferButton);

 protected:
  void OnStart() override { ShowSignIn(); }

 private:
  void ShowSignIn();
};

}  // namespace Varek::View::Tips
