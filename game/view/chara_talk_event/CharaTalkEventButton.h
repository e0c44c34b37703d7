#pragma once
#include "game/event_handler/chara_talk_event/CharaTalkEventEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CharaTalkEvent {

using Controller::CharaTalkEvent::SECueName;

// A button that has its screen play one of the event's own sounds, and then sends its event.
template <class Handler, SECueName seCueName>
class CharaTalkEventButtonSE : public BaseButton<Handler> {
 protected:
  virtual void Tell(Handler& controller) = 0;

 private:
  void Execute(Handler& controller) final {
    controller.OnClickSeButton(seCueName);
    Tell(controller);
  }
};

template <auto Operation, SECueName seCueName>
class CharaTalkEventClickButton
    : public CharaTalkEventButtonSE<typename Common::OperationOf<decltype(Operation)>::Handler, seCueName> {
  void Tell(typename Common::OperationOf<decltype(Operation)>::Handler& controller) override {
    (controller.*Operation)();
  }
};

}  // namespace Varek::View::CharaTalkEvent
