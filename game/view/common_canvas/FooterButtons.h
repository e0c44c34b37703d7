/*
 * Buttons of the footer, each of which hands its tap to a handler. The template argument of
 * BaseButton names the interface that Execute receives: scene changes for the tabs, common events
 * for the chat.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CommonCanvas {

using EventHandler::Common::ICommonEventHandler;
using EventHandler::Common::ITransitionSceneStartEventHandler;

// Leads to a main area of the game.
class FooterButtonView : public BaseButton<ITransitionSceneStartEventHandler> {
 public:
  // Serves both as the destination given to the controller and as the name that Execute compares
  // with the current screen.
  AUTHORED(std::string, sceneName);

  // Highlighted while the player is in its area.
  void SetForegroundState(bool isCurrent) { foregroundFooterImage->GetObject().SetActive(isCurrent); }
  // The picture's own active flag is the state; no second copy has to be kept in step.
  bool IsForeground() const { return foregroundFooterImage->GetObject().IsActiveSelf(); }

 protected:
  void Execute(ITransitionSceneStartEventHandler& controller) override;

 private:
  WIRED(Image, foregroundFooterImage);
  WIRED(Image, footerIcon);
  WIRED(Text, captionText);
};

class FooterChatButton : public BaseButton<ICommonEventHandler> {
 public:
  void SetBadge(bool isActive) { badgeImage->GetObject().SetActive(isActive); }

 protected:
  void Execute(ICommonEventHandler& controller) override;

 private:
  WIRED(Image, footerIcon);
  WIRED(Image, badgeImage);
};

}  // namespace Varek::View::CommonCanvas
