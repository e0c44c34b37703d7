#pragma once
#include <string>
#include <variant>
#include <vector>

namespace Engine {

enum class PointerPhase { Down, Move, Up, Cancel };

// Fingers count from 0 in the order they touch; the lowest free number is used again. The mouse is finger 0.
// Places are pixels of the drawing area from its upper left corner. A move without a button held is not reported.
struct PointerEvent {
  PointerPhase phase{};
  int finger{};
  float x{}, y{};
};

// The mouse's wheel, at the place of its pointer; in notches towards the right and the lower end of a list.
struct WheelEvent {
  float x{}, y{};
  float right{}, down{};
};

// Escape or the system's back key; once a press, however long it is held.
struct BackKeyEvent {};

// What the player writes. While the system's input method composes a word, each event replaces the one shown before,
// and an empty one takes it away; `cursor` is the place in it, in UTF-16 units. Finished text takes the word's place.
struct TextEvent {
  std::string text;
  bool composing{};
  int cursor{};
};

// Keys that change a text instead of adding to it; held keys repeat. A paste arrives as text.
enum class EditKey { Backspace, Delete, Left, Right, Home, End, Enter, SelectAll, Copy, Cut };
struct EditKeyEvent {
  EditKey key{};
  bool selects{};  // with Shift: what the cursor passes is selected
};

struct FocusEvent {
  bool focused{};
};

// Minimised, or sent to the background; sent only when it changes.
struct PauseEvent {
  bool paused{};
};

// The new size of the drawing area in pixels.
struct ResizeEvent {
  int width{}, height{};
};

struct QuitEvent {};

using InputEvent = std::variant<PointerEvent, WheelEvent, BackKeyEvent, TextEvent, EditKeyEvent, FocusEvent, PauseEvent,
                                ResizeEvent, QuitEvent>;

// Where a frame gets its events from: the window (SdlInput), or a script that plays in its place (ScriptedInput).
class InputSource {
 public:
  virtual ~InputSource() = default;

  // What happened since the last call, oldest first. Once a frame, on the main thread.
  std::vector<InputEvent> Poll();

  // Off, as in most of the game: a finger that touches while another one does is not reported at all.
  static void SetMultiTouch(bool on);

 protected:
  virtual void Read(std::vector<InputEvent>& events) = 0;

 private:
  unsigned fingersIgnored = 0;
};

// Events given by hand, for tests and scripted walks. Each Poll takes the events of one frame.
class ScriptedInput : public InputSource {
 public:
  // Adds to the frame being written.
  void Add(InputEvent event);
  // What is added from here on comes a frame later.
  void NextFrame();

 protected:
  void Read(std::vector<InputEvent>& events) override;

 private:
  std::vector<std::vector<InputEvent>> frames{1};
};

}  // namespace Engine
