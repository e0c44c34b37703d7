/*
 * Checks how SdlInput translates SDL's events into those of the engine. The fixture pushes made-up
 * events into SDL's own queue, Poll lets SdlInput drain it as one frame would, and Overloads
 * writes each result as a short line. A test can thus compare a whole sequence, order included,
 * with one list.
 */
#include <SDL.h>
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/device/Device.h"
#include "engine/device/SdlInput.h"

using namespace Engine;

namespace {

// Handed to std::visit, which picks the function by the event's type; the one taking auto catches
// the kinds that have none of their own.
struct Overloads {
  std::string operator()(const PointerEvent& e) const {
    // The phase's number picks the letter, so the letters must stand in the order of PointerPhase.
    return fmt::format("{}{} {},{}", "DMUC"[static_cast<int>(e.phase)], e.finger, e.x, e.y);
  }
  std::string operator()(const TextEvent& e) const {
    return e.text + (e.composing ? fmt::format("|{}", e.cursor) : "");
  }
  std::string operator()(const EditKeyEvent& e) const {
    return fmt::format("edit {}{}", static_cast<int>(e.key), e.selects ? " selecting" : "");
  }
  std::string operator()(const PauseEvent& e) const { return e.paused ? "pause" : "resume"; }
  std::string operator()(const BackKeyEvent&) const { return "back"; }
  std::string operator()(const QuitEvent&) const { return "quit"; }
  std::string operator()(const auto&) const { return "other"; }
};

class SdlInputTest : public testing::Test {
 protected:
  SdlInputTest() {
    // The hint must come before SDL_Init, which chooses the driver; the dummy one needs no screen.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    SDL_Init(SDL_INIT_VIDEO);
    window = SDL_CreateWindow("", 0, 0, 400, 800, SDL_WINDOW_HIDDEN);
    input.emplace();
    // Throws away what opening the window has put into the queue, so that a test sees its own
    // events alone.
    input->Poll();
  }
  ~SdlInputTest() override { SDL_Quit(); }

  void Mouse(uint32_t type, int x, int y) {
    // SDL_Event is a union: the window set through button is also the one that motion reads.
    SDL_Event event{type};
    event.button.windowID = SDL_GetWindowID(window);
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = x;
    event.button.y = y;
    if (type == SDL_MOUSEMOTION) {
      event.motion.x = x;
      event.motion.y = y;
    }
    SDL_PushEvent(&event);
  }
  void Finger(uint32_t type, int64_t id, float x, float y) {
    SDL_Event event{type};
    event.tfinger.windowID = SDL_GetWindowID(window);
    event.tfinger.fingerId = id;
    // SDL gives touches as fractions of the window: at 400 by 800, (.25, .5) becomes 100,400.
    event.tfinger.x = x;
    event.tfinger.y = y;
    SDL_PushEvent(&event);
  }
  void Key(SDL_Keycode key, bool repeat, uint16_t held = KMOD_NONE) {
    SDL_Event event{SDL_KEYDOWN};
    event.key.keysym.sym = key;
    event.key.keysym.mod = held;
    event.key.repeat = repeat;
    SDL_PushEvent(&event);
  }
  void Window(uint8_t what) {
    SDL_Event event{SDL_WINDOWEVENT};
    event.window.windowID = SDL_GetWindowID(window);
    event.window.event = what;
    SDL_PushEvent(&event);
  }
  std::vector<std::string> Poll() {
    std::vector<std::string> lines;
    for (const InputEvent& event : input->Poll()) lines.push_back(std::visit(Overloads(), event));
    return lines;
  }

  SDL_Window* window;
  std::optional<SdlInput> input;
};

using Lines = std::vector<std::string>;

TEST_F(SdlInputTest, FingersAreNumberedByTouchAndTheMouseMovesOnceAFrame) {
  Mouse(SDL_MOUSEMOTION, 1, 1);
  Mouse(SDL_MOUSEBUTTONDOWN, 10, 20);
  Mouse(SDL_MOUSEMOTION, 11, 20);
  Mouse(SDL_MOUSEMOTION, 12, 20);
  Mouse(SDL_MOUSEBUTTONUP, 12, 20);
  // The movement before the press is dropped, and those to 11 and 12 become one, placed before the
  // release.
  EXPECT_EQ(Poll(), (Lines{"D0 10,20", "M0 12,20", "U0 12,20"}));

  Finger(SDL_FINGERDOWN, 77, .5f, .5f);
  Finger(SDL_FINGERDOWN, 78, .25f, .5f);
  Finger(SDL_FINGERUP, 77, .5f, .5f);
  // Lifting 77 has freed number 0, which 79 now takes, while 78 keeps number 1.
  Finger(SDL_FINGERDOWN, 79, 0, 0);
  Finger(SDL_FINGERMOTION, 78, .5f, 1);
  EXPECT_EQ(Poll(), (Lines{"D0 200,400", "D1 100,400", "U0 200,400", "D0 0,0", "M1 200,800"}));
}

TEST_F(SdlInputTest, AHeldBackKeyCountsOnce) {
  Key(SDLK_ESCAPE, false);
  Key(SDLK_ESCAPE, true);
  // Unlike Escape, a held Backspace goes on counting, so this repeat comes through.
  Key(SDLK_BACKSPACE, true);
  EXPECT_EQ(Poll(), (Lines{"back", "edit 0"}));
}

TEST_F(SdlInputTest, KeysWithControlCopyAndPaste) {
  Device::SetClipboard("copied");
  // Pressed alone these keys give no event here. With Control, a, c and x give edit keys, and v
  // gives the clipboard as typed text.
  for (const SDL_Keycode key : {SDLK_a, SDLK_c, SDLK_x, SDLK_v}) {
    Key(key, false);
    Key(key, false, KMOD_RCTRL);
  }
  Key(SDLK_LEFT, false, KMOD_LSHIFT);
  EXPECT_EQ(Poll(), (Lines{"edit 7", "edit 8", "edit 9", "copied", "edit 2 selecting"}));
}

TEST_F(SdlInputTest, MinimisingLetsGoOfEverythingAndPausesOnce) {
  Mouse(SDL_MOUSEBUTTONDOWN, 10, 20);
  Window(SDL_WINDOWEVENT_MINIMIZED);
  Window(SDL_WINDOWEVENT_MINIMIZED);
  Window(SDL_WINDOWEVENT_RESTORED);
  Mouse(SDL_MOUSEBUTTONUP, 10, 20);
  Window(SDL_WINDOWEVENT_MAXIMIZED);
  // The held button is cancelled before the pause. Its later release finds no finger down, and a
  // window that is not paused does not resume again.
  EXPECT_EQ(Poll(), (Lines{"D0 10,20", "C0 0,0", "pause", "resume"}));
}

// A composed word longer than 32 bytes arrives whole, in an event that owns its text.
TEST_F(SdlInputTest, ComposesLongWords) {
  const std::string word = "𠮷野家のぎゅうどんをたべたいとおもいます";
  SDL_Event event{SDL_TEXTEDITING_EXT};
  // Allocated by SDL, since whoever takes the event gives the text back with SDL_free.
  event.editExt.text = SDL_strdup(word.c_str());
  event.editExt.start = 2;
  SDL_PushEvent(&event);
  // SDL counts the cursor in characters, the engine in UTF-16 units: the first character takes
  // two, so 2 becomes 3.
  EXPECT_EQ(Poll(), Lines{word + "|3"});
}

}  // namespace
