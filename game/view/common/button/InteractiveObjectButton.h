/*
 * Reports a tap or a hold on an object as a type and an id. Both are read at the moment of the
 * touch, so the setters can point one button at another object. Taps and holds go through separate
 * interfaces.
 */
#pragma once
#include "engine/core/Log.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::EventHandler::Common {

// The type comes before the id. Both are int, so the compiler won't notice if they are swapped.
class IInteractiveObjectClickEventHandler {
 public:
  virtual void OnClick(int objectType, int objectId) = 0;
};
class IInteractiveObjectPressEventHandler {
 public:
  virtual void OnPress(int objectType, int objectId) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

// Tells the screen which object was touched. What types and ids there are is up to the screen.
class InteractiveObjectButton : public BaseButton<EventHandler::Common::IInteractiveObjectClickEventHandler,
                                                  EventHandler::Common::IInteractiveObjectPressEventHandler> {
 public:
  int ObjectId() const { return objectId; }
  void SetObjectId(int value) { objectId = value; }
  int ObjectType() const { return objectType; }
  void SetObjectType(int value) { objectType = value; }

 protected:
  void ExecuteClick(EventHandler::Common::IInteractiveObjectClickEventHandler& controller) override {
    Log::Warning("ExecuteClick");
    controller.OnClick(objectType, objectId);
  }
  // With isPressKeeping set this runs in each round of the hold, and the log line repeats with it.
  void ExecutePress(EventHandler::Common::IInteractiveObjectPressEventHandler& controller) override {
    Log::Warning("ExecutePress");
    controller.OnPress(objectType, objectId);
  }

 private:
  // A button left at its defaults reports type 0 and id 0; nothing here treats 0 as unset.
  AUTHORED(int, objectId, 0);
  AUTHORED(int, objectType, 0);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::InteractiveObjectButton;
}  // namespace Varek
