#pragma once
#include <array>

#include "engine/device/InputEvents.h"

union SDL_Event;

namespace Engine {

// The events of the window. Made after the window, on the main thread.
class SdlInput : public InputSource {
 public:
  SdlInput();

 protected:
  void Read(std::vector<InputEvent>& events) override;

 private:
  void Translate(const SDL_Event& event, std::vector<InputEvent>& events);
  void ReadKey(const SDL_Event& event, std::vector<InputEvent>& events);
  void ReadWindow(const SDL_Event& event, std::vector<InputEvent>& events);
  void ReadMouse(PointerPhase phase, uint32_t windowId, int x, int y, std::vector<InputEvent>& events);
  void ReadFinger(PointerPhase phase, const SDL_Event& event, std::vector<InputEvent>& events);
  void ReadPointer(PointerPhase phase, int64_t touch, float x, float y, std::vector<InputEvent>& events);
  void SetPaused(bool paused, std::vector<InputEvent>& events);

  static constexpr int64_t None = -1, Mouse = -2;
  // The touch that each finger number stands for.
  std::array<int64_t, 10> touches;
  bool isPaused = false;
};

}  // namespace Engine
