/*
 * Declares the buttons for choosing, recommending and selling cards, and one for a locked menu
 * entry. Most just name, as a template argument, the controller method that a press calls. The
 * locked one holds a value of its own and passes it with the press, so that one handler method can
 * serve different entries.
 */
#pragma once
#include "game/event_handler/card/CardSelectionEvents.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Card {

class CardSelectModeMultiButton
    : public ClickButton<&ICardSelectModeMultiEventHandler::OnCardSelectModeMultiButtonClick> {};
class CardSelectModeSingleButton
    : public ClickButton<&ICardSelectModeSingleEventHandler::OnCardSelectModeSingleButtonClick> {};
class CardRecommendButton : public ClickButton<&ICardRecommendEventHandler::OnClickCardRecommend> {};
class CardSaleOnButton : public ClickButton<&ICardSaleOnEventHandler::OnClickCardSaleButton> {};

// Stands in place of an entry of the growth menu that is not open yet.
class CardMenuLockButton : public BaseButton<IMergeMenuEventHandler> {
 public:
  using LockButtonType = EventHandler::Card::LockButtonType;

 protected:
  void Execute(IMergeMenuEventHandler& controller) override { controller.OnClickLockCautionButton(lockButtonType); }

 private:
  // Tells the controller which entry is locked; CardCustomize unless another is authored.
  AUTHORED(LockButtonType, lockButtonType, LockButtonType::CardCustomize);
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::CardMenuLockButton;
using View::Card::CardRecommendButton;
using View::Card::CardSaleOnButton;
using View::Card::CardSelectModeMultiButton;
using View::Card::CardSelectModeSingleButton;
}  // namespace Varek
