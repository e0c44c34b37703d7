#pragma once

namespace Engine {

// What happens to a control beside the fingers' own events. The control that was touched last is the selected one.
enum class ControlEvent {
  Select,
  Deselect,
  UpdateSelected,           // each frame
  Move,                     // an arrow key,
  Submit,                   // Enter,
  Cancel,                   // and Escape, for the selected control
  Drop,                     // a finger lets go of something over it
  Scroll,                   // the wheel turns over it
  InitializePotentialDrag,  // a finger touches what it could drag
};

// As with the fingers' events, the nearest object upwards hears of it that has an enabled component for them.
class IControlEvent {
 public:
  virtual void OnControlEvent(ControlEvent event) = 0;
};

}  // namespace Engine
