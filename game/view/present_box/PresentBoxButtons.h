/*
 * Ties each button of the present box and its history to one call on an event handler, so that the
 * decisions stay with the handler. Where the call needs nothing from the button, its method is
 * simply named as an argument of ClickButton. The others override Execute and pass on a field of
 * their own or something found in a parent.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/event_handler/present_box/PresentBoxEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::PresentBox {

class PresentBoxReceiveAllButton : public ClickButton<&IPresentBoxEventHandler::OnReceiveAllPresentButtonClick> {};
class PresentBoxHistoryTransitionButton : public ClickButton<&IPresentBoxEventHandler::OnHistoryTransitionButtonClick> {
};
class PresentBoxOrderNewOffButton
    : public ClickButton<&IPresentBoxEventHandler::OnPresentBoxOrderFromNewestOffButtonClick> {};
class PresentBoxOrderOldOffButton
    : public ClickButton<&IPresentBoxEventHandler::OnPresentBoxOrderFromOldestOffButtonClick> {};
class PresentBoxStorageSelectButton : public ClickButton<&IPresentBoxEventHandler::OnStorageSelectButtonClick> {};
// Calls another method than the button above, so a tap in the off state is answered separately.
class PresentBoxStorageSelectOffButton : public ClickButton<&IPresentBoxEventHandler::OnClickLockCautionButton> {};

// Lit while any filter is on.
class PresentBoxRefineButton : public ClickButton<&IPresentBoxEventHandler::OnPresentBoxRefineButtonClick> {
 public:
  void SetRefineButton(const Model::PresentBox::PresentBoxRefineDic& presentBoxRefineDic);

 private:
  WIRED(Image, onMark);
};

// Receives the present of the row that it stands in.
class PresentBoxReceiveOneButton : public BaseButton<IPresentBoxEventHandler> {
 protected:
  void Execute(IPresentBoxEventHandler& controller) override;
};

// Receives what is picked in the popup that it stands in.
class PresentStorageOKButton : public BaseButton<IPresentBoxEventHandler> {
 protected:
  void Execute(IPresentBoxEventHandler& controller) override {
    // Asks for the interface and not for a certain popup, so any parent that implements it will
    // do, but there has to be one.
    controller.OnStorageOKButtonClick(*GetComponentInParent<IPresentStorageSelection>());
  }
};

// Takes no second tap until the move has come to nothing.
class PresentBoxTransitionExpandButton : public BaseButton<IPresentBoxEventHandler> {
 public:
  // Replaces the authored value, which holds until the first call.
  void SetExpandType(TransitionExpandType value) { transitionExpandType = value; }

 protected:
  void Execute(IPresentBoxEventHandler& controller) override;

 private:
  Routine WaitForMove();

  AUTHORED(TransitionExpandType, transitionExpandType, TransitionExpandType::Expand);
};

// With the method as a template argument, one body serves both the box and the history, though
// their handlers have different types.
template <class Handler, void (Handler::*turn)(bool)>
class PresentArrowButton : public BaseButton<Handler> {
 protected:
  void Execute(Handler& controller) override { (controller.*turn)(isLeftArrow); }

 private:
  // The two directions share one class and differ only in this value, which goes to the handler as
  // it is: true for left.
  AUTHORED(bool, isLeftArrow, false);
};
class PresentBoxArrowButton
    : public PresentArrowButton<IPresentBoxEventHandler, &IPresentBoxEventHandler::OnPresentBoxArrowClick> {};
class PresentHistoryArrowButton
    : public PresentArrowButton<IPresentHistoryEventHandler, &IPresentHistoryEventHandler::OnPresentHistoryArrowClick> {
};

}  // namespace Varek::View::PresentBox
