/*
 * Offers tabs that tell the screen a card type and show which one is chosen. On a tap onClick
 * comes first and moves the mark, so it is already in place when OnSelectCardType is called.
 * SetButton moves the mark without telling the screen.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::EventHandler::Common {

class ISelectCardTypeEventHandler {
 public:
  virtual void OnSelectCardType(int cardType) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

class CardTypeSelectButton : public BaseButton<EventHandler::Common::ISelectCardTypeEventHandler> {
 public:
  int ButtonCardType() const { return cardType; }

 protected:
  void Execute(EventHandler::Common::ISelectCardTypeEventHandler& controller) override {
    controller.OnSelectCardType(cardType);
  }

 private:
  // The list also finds the tab to mark by this value, so two tabs with the same one would be
  // marked together.
  AUTHORED(int, cardType, 0);
};

class ToggleButton : public Component {
 public:
  WIRED(CardTypeSelectButton, selectButton);
  WIRED(Image, selectedImage);
};

// Tabs for the kinds of cards. The one that was touched last is marked.
class ToggleButtonList : public Component {
 public:
  void SetButton(int cardType);

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(ToggleButton, toggleButtonList, 4);
};

}  // namespace Varek::View::Common
