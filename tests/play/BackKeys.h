#pragma once
#include "engine/device/InputEvents.h"
#include "engine/ui/Input.h"

namespace Play {

// In frames that follow each other, so that nothing has answered the first press yet. The walk goes on with Pass.
inline void PressBackAtOnce(int presses = 1) {
  auto keys = std::make_unique<Engine::ScriptedInput>();
  for (int press = 0; press < presses; press++) {
    keys->Add(Engine::BackKeyEvent{});
    keys->NextFrame();
  }
  Engine::Input::SetSource(std::move(keys));
}
inline void PressBackTwice() { PressBackAtOnce(2); }

}  // namespace Play
