/*
 * Gives each button of the header bar the handler method for its click, as a template argument,
 * and keeps the texts that go on it. Amounts come in through SetUI, while the guild button sets up
 * its own text when it is created.
 */
#pragma once
#include "engine/core/Wired.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/BaseButton.h"

namespace Varek::View::CommonCanvas {

using EventHandler::Header::IHeaderEventHandler;

class HeaderCoinButton : public ClickButton<&IHeaderEventHandler::OnHeaderCoinButtonClicked> {
 public:
  void SetUI(int coinCount);

 private:
  WIRED(Text, headerCoinValueText);
};

class HeaderGuildButton : public ClickButton<&IHeaderEventHandler::OnHeaderGuildButtonClicked> {
 public:
  void SetUI();
  // Can be called again with the same value; it only sets whether the object is active.
  void SetTapAnimation(bool isShown) { tapAnimation->SetActive(isShown); }

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, headerGuildNameButtonText);
  WIRED(SceneObject, tapAnimation);
};

class HeaderGvgButton : public ClickButton<&IHeaderEventHandler::OnHeaderGvgButtonClicked> {
 private:
  WIRED(Text, buttonText);
  WIRED(Text, timeTextObj);
};

}  // namespace Varek::View::CommonCanvas
