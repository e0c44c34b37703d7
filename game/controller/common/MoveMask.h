#pragma once
#include "game/event_handler/common/IEventMask.h"

namespace Varek::ControllerExtension::Common {

// The mask over a screen that fetches something before it leaves. Once the move has begun it is the move's to lift.
//
//   MoveMask mask;
//   if (!co_await Fetch()) co_return;
//   mask.LeaveToMove();
//   CurrentScreen::GoTo(…);
class MoveMask {
 public:
  MoveMask() { IEventMask::Instance()->Show(MaskType::Transition); }
  ~MoveMask() {
    if (!isLeft) IEventMask::Instance()->Hide(MaskType::Transition);
  }
  MoveMask(const MoveMask&) = delete;
  MoveMask& operator=(const MoveMask&) = delete;
  void LeaveToMove() { isLeft = true; }

 private:
  bool isLeft = false;
};

}  // namespace Varek::ControllerExtension::Common
