#pragma once
#include <optional>

#include "engine/device/InputEvents.h"
#include "engine/ui/PointerEvents.h"

namespace Engine {

class Selectable;

// Brings the events of the window, or of a script in its place, to the objects on the screen.
class Input {
 public:
  // Asked once at the beginning of each frame. None: nothing comes.
  static void SetSource(std::unique_ptr<InputSource> source);
  // Everything that came, also what the screens have used; for those who wait for a pause, a lost focus or the end.
  static Event<const InputEvent&>& OnEvent();
  // True in the one frame in which the key went down. While a text is edited or a drop-down is open, the key ends that
  // instead.
  static bool IsBackKeyPressed();

  // For those who ask once a frame, whatever the finger is on. It goes down and up in different frames, however short
  // the touch was.
  struct Touch {
    Vector2 position;  // in pixels from the lower left corner; stays where the finger left
    Vector2 delta;     // its way in this frame
    bool isDown{};
    bool wentDown{}, wentUp{};  // in this frame
  };
  static const Touch& FirstFinger();
  static std::vector<Touch> FingersDown();  // in the order of their numbers

  // A run of taps belongs to the control that it began on. True while one of another, or of none, goes on where this
  // control is now.
  static bool IsRunOfAnother(const Selectable& control);

  // As if it had come from the source.
  static void Handle(const InputEvent& event);
  // Touches the active object of that name, or of that path ("popup/okBtn", parents may be left out), as a finger on
  // its middle would. False, with a line in the log, when there is none or something lies over it.
  static bool Tap(std::string_view path);
  // The middle of that object in pixels from the lower left corner, when a finger there would reach it. On the
  // stage that is the middle of its hit box.
  static std::optional<Vector2> PlaceOf(std::string_view path);

 private:
  friend class Stage;
  static void BeginFrame();
};

}  // namespace Engine
