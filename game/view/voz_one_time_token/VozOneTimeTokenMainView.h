/*
 * Shows a one-time token with a button to copy it. The tap goes to the event handler, and the view
 * itself copies nothing: SetToken only writes the text on the page.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::EventHandler::VozOneTimeToken {

class IVozOneTimeTokenEventHandler {
 public:
  // Brings no token with it, and the view offers no way to read one back, so the handler must know
  // it from elsewhere.
  virtual void OnClickCopy() = 0;
};

}  // namespace Varek::EventHandler::VozOneTimeToken

namespace Varek::View::VozOneTimeToken {

class VozOneTimeTokenCopyButton
    : public ClickButton<&EventHandler::VozOneTimeToken::IVozOneTimeTokenEventHandler::OnClickCopy> {};

class VozOneTimeTokenMainView : public Component {
 public:
  void SetToken(const std::string& token) { oneTimeTokenText->SetText(token); }

 private:
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, explanationText);
  WIRED(Text, oneTimeTokenText);
  WIRED(VozOneTimeTokenCopyButton, copyButton);
};

}  // namespace Varek::View::VozOneTimeToken

namespace Varek {
using EventHandler::VozOneTimeToken::IVozOneTimeTokenEventHandler;
}
