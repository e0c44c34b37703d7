/*
 * Turns SDL's event queue into the engine's input events. Read drains the queue and Translate
 * hands each event to the reader for its kind; places become pixels on the way. Mouse and fingers
 * meet in ReadPointer, which numbers them through the table `touches`. Steering keys also go
 * straight into HeldKeys, beside the edit events they cause. A change of pause cancels open
 * touches, and losing the focus releases the steering keys, without waiting for SDL to report
 * their end.
 */
#include "engine/device/SdlInput.h"

#include <SDL.h>

#include <algorithm>
#include <utility>

#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/device/HeldKeys.h"

namespace Engine {

SdlInput::SdlInput() {
  // The index in this table is the finger's number; None marks a free place.
  touches.fill(None);
  // Without this a composed word ends after 32 bytes, which is ten kana.
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
  // Otherwise SDL adds mouse events to those of a finger, and one touch would arrive as two.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  // The click that brings the window to the front is meant for the game, too.
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
  // SDL begins with both on: an input method that swallows keys, and a screen that never sleeps.
  SDL_StopTextInput();
  Device::SetNeverSleep(Device::IsNeverSleep());
}

void SdlInput::Read(std::vector<InputEvent>& events) {
  for (SDL_Event event; SDL_PollEvent(&event);) Translate(event, events);
}

// The window counts characters.
static void AddComposition(const char* text, int cursor, std::vector<InputEvent>& events) {
  int units = 0;
  // Characters above 0xffff take two UTF-16 units: with the cursor after two characters, one of
  // them an emoji, this gives 3. A cursor beyond the end counts the whole text.
  for (const char32_t character : ToCodePoints(text).substr(0, cursor)) units += character > 0xffff ? 2 : 1;
  events.push_back(TextEvent{text, true, units});
}

// Places of the mouse come in the window's units, which are not always pixels.
static std::pair<float, float> InPixels(uint32_t windowId, int x, int y) {
  int unitsX = 1, unitsY = 1, width = 1, height = 1;
  SDL_Window* window = SDL_GetWindowFromID(windowId);
  SDL_GetWindowSize(window, &unitsX, &unitsY);
  SDL_GetWindowSizeInPixels(window, &width, &height);
  // In a window 800 units and 1600 pixels wide, x = 100 becomes 200. The leading 1.f keeps the
  // division from cutting off fractions.
  return {1.f * x * width / unitsX, 1.f * y * height / unitsY};
}

static WheelEvent ReadWheel(const SDL_MouseWheelEvent& wheel) {
  const auto [x, y] = InPixels(wheel.windowID, wheel.mouseX, wheel.mouseY);
  // SDL counts upward turns as positive, the engine downward ones, hence the minus.
  return {x, y, wheel.preciseX, -wheel.preciseY};
}

void SdlInput::ReadMouse(PointerPhase phase, uint32_t windowId, int x, int y, std::vector<InputEvent>& events) {
  const auto [pixelX, pixelY] = InPixels(windowId, x, y);
  ReadPointer(phase, Mouse, pixelX, pixelY, events);
}

// Places of fingers come as shares of the window's size.
void SdlInput::ReadFinger(PointerPhase phase, const SDL_Event& event, std::vector<InputEvent>& events) {
  int width = 1, height = 1;
  SDL_GetWindowSizeInPixels(SDL_GetWindowFromID(event.tfinger.windowID), &width, &height);
  // A share of 0.5 in a window 1600 pixels wide is 800.
  ReadPointer(phase, event.tfinger.fingerId, event.tfinger.x * width, event.tfinger.y * height, events);
}

static void FollowHeldKey(const SDL_KeyboardEvent& key) {
  const bool isDown = key.type == SDL_KEYDOWN;
  switch (key.keysym.sym) {
    case SDLK_LEFT: return HeldKeys::Set(HeldKey::Left, isDown);
    case SDLK_RIGHT: return HeldKeys::Set(HeldKey::Right, isDown);
    case SDLK_SPACE: return HeldKeys::Set(HeldKey::Space, isDown);
  }
}

void SdlInput::Translate(const SDL_Event& event, std::vector<InputEvent>& events) {
  // Reads `event.button`, so it may be called for the two button events only. Buttons other than
  // the left one give nothing.
  const auto button = [&](PointerPhase phase) {
    if (event.button.button != SDL_BUTTON_LEFT) return;
    ReadMouse(phase, event.button.windowID, event.button.x, event.button.y, events);
  };
  switch (event.type) {
    case SDL_MOUSEBUTTONDOWN: return button(PointerPhase::Down);
    case SDL_MOUSEBUTTONUP: return button(PointerPhase::Up);
    // Sent on even with no button held; ReadPointer drops it then, since the mouse has no place in
    // `touches`.
    case SDL_MOUSEMOTION:
      return ReadMouse(PointerPhase::Move, event.motion.windowID, event.motion.x, event.motion.y, events);
    case SDL_MOUSEWHEEL: return events.push_back(ReadWheel(event.wheel));
    case SDL_FINGERDOWN: return ReadFinger(PointerPhase::Down, event, events);
    case SDL_FINGERMOTION: return ReadFinger(PointerPhase::Move, event, events);
    case SDL_FINGERUP: return ReadFinger(PointerPhase::Up, event, events);
    // The left arrow, for one, both steers and moves a text's cursor. Repeats set the same bit
    // again, which changes nothing.
    case SDL_KEYDOWN: FollowHeldKey(event.key); return ReadKey(event, events);
    case SDL_KEYUP: return FollowHeldKey(event.key);
    case SDL_TEXTINPUT: return events.push_back(TextEvent{event.text.text});
    case SDL_TEXTEDITING: return AddComposition(event.edit.text, event.edit.start, events);
    case SDL_TEXTEDITING_EXT:
      AddComposition(event.editExt.text, event.editExt.start, events);
      // The receiver owns this text; the event made above has its own copy by now.
      return SDL_free(event.editExt.text);
    case SDL_WINDOWEVENT: return ReadWindow(event, events);
    case SDL_QUIT: return events.push_back(QuitEvent{});
  }
}

// A Down takes the first free place: with touches at 0 and 1, once 0 is lifted the next one
// becomes 0 while the other stays 1. When no place is free, the touch is ignored, and so are its
// later moves and its end, because they find no place. The same goes for what SDL still reports of
// a touch that SetPaused has cancelled.
void SdlInput::ReadPointer(PointerPhase phase, int64_t touch, float x, float y, std::vector<InputEvent>& events) {
  auto place = std::find(touches.begin(), touches.end(), touch);
  if (phase == PointerPhase::Down && place == touches.end()) {
    place = std::find(touches.begin(), touches.end(), None);
    if (place != touches.end()) *place = touch;
  }
  if (place == touches.end()) return;
  const PointerEvent event{phase, static_cast<int>(place - touches.begin()), x, y};
  // Freed only after `event` has its number; a Down later in the same frame may use the place
  // again.
  if (phase == PointerPhase::Up) *place = None;

  // A mouse reports far more often than a frame comes; only where it got to matters.
  auto* last = events.empty() ? nullptr : std::get_if<PointerEvent>(&events.back());
  // Joins only neighbours of the same finger: Down, Move, Move, Up becomes Down, Move, Up. A move
  // after any other event stays separate, so the order between events is kept.
  const bool isOneMove = last && phase == PointerPhase::Move && last->phase == phase && last->finger == event.finger;
  if (isOneMove) events.pop_back();
  events.push_back(event);
}

void SdlInput::ReadKey(const SDL_Event& event, std::vector<InputEvent>& events) {
  const SDL_Keysym& key = event.key.keysym;
  const auto edit = [&](EditKey which) { events.push_back(EditKeyEvent{which, (key.mod & KMOD_SHIFT) != 0}); };
  // Combinations not listed here go on to the switch below, so Ctrl with an arrow still moves the
  // cursor. Plain letters give nothing in either; they arrive as SDL_TEXTINPUT.
  if (key.mod & KMOD_CTRL) {
    switch (key.sym) {
      case SDLK_a: return edit(EditKey::SelectAll);
      case SDLK_c: return edit(EditKey::Copy);
      case SDLK_x: return edit(EditKey::Cut);
      case SDLK_v: return events.push_back(TextEvent{Device::Clipboard()});
    }
  }
  switch (key.sym) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
      if (!event.key.repeat) events.push_back(BackKeyEvent{});
      return;
    case SDLK_BACKSPACE: return edit(EditKey::Backspace);
    case SDLK_DELETE: return edit(EditKey::Delete);
    case SDLK_LEFT: return edit(EditKey::Left);
    case SDLK_RIGHT: return edit(EditKey::Right);
    case SDLK_HOME: return edit(EditKey::Home);
    case SDLK_END: return edit(EditKey::End);
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return edit(EditKey::Enter);
  }
}

void SdlInput::ReadWindow(const SDL_Event& event, std::vector<InputEvent>& events) {
  switch (event.window.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: {
      // Asked of the window, because the event itself carries the size in window units.
      ResizeEvent size;
      SDL_GetWindowSizeInPixels(SDL_GetWindowFromID(event.window.windowID), &size.width, &size.height);
      return events.push_back(size);
    }
    case SDL_WINDOWEVENT_MINIMIZED: return SetPaused(true, events);
    // A maximised window that comes back says so instead of "restored".
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED: return SetPaused(false, events);
    // The end of the pause goes before the focus event. If there was no pause, only the focus is
    // reported.
    case SDL_WINDOWEVENT_FOCUS_GAINED: SetPaused(false, events); return events.push_back(FocusEvent{true});
    case SDL_WINDOWEVENT_FOCUS_LOST: HeldKeys::ReleaseAll(); return events.push_back(FocusEvent{false});
  }
}

void SdlInput::SetPaused(bool paused, std::vector<InputEvent>& events) {
  // Repeated news stops here, so maximising a window that wasn't paused doesn't cancel the touches
  // in it.
  if (isPaused == paused) return;
  isPaused = paused;
  // What was touched when the window went away is not let go of in it.
  for (size_t finger = 0; finger < touches.size(); ++finger)
    if (std::exchange(touches[finger], None) != None)
      events.push_back(PointerEvent{PointerPhase::Cancel, static_cast<int>(finger)});
  // Comes after the cancels, so listeners have seen every touch end before they learn of the
  // change.
  events.push_back(PauseEvent{paused});
}

}  // namespace Engine
