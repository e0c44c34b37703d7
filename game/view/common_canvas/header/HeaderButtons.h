/*
 * Declares the header's buttons for crystals and for the guild, each with the handler method for
 * its click as a template argument.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CommonCanvas {

using EventHandler::Header::IHeaderEventHandler;

// The player's crystals, and the way to more.
class HeaderCoinButton : public ClickButton<&IHeaderEventHandler::OnHeaderCoinButtonClicked> {
 public:
  void SetUI(int coinCount);

 private:
  WIRED(Text, headerCoinValueText);
};

class HeaderGuildButton : public ClickButton<&IHeaderEventHandler::OnHeaderGuildButtonClicked> {
 public:
  void SetUI();  // the guild's name
  void SetTapAnimation(bool isShown) { tapAnimation->SetActive(isShown); }

 protected:
  // Off until HeaderCanvas plays it for a while.
  void OnCreate() override { SetTapAnimation(false); }
  // Writes the name again, so one that changed while the button was off is shown.
  void OnEnable() override;

 private:
  WIRED(Text, headerGuildNameButtonText);
  WIRED(SceneObject, tapAnimation);
};

}  // namespace Varek::View::CommonCanvas
