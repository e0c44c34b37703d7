#pragma once
#include "engine/device/InputEvents.h"
#include "engine/ui/Input.h"

namespace Play {

// In two frames that follow each other, so that nothing has answered the first press yet. The walk goes on with Pass.
inline void PressBackTwice() {
  auto keys = std::make_unique<Engine::ScriptedInput>();
  for (int press = 0; press < 2; press++) {
    keys->Add(Engine::BackKeyEvent{});
    keys->NextFrame();
  }
  Engine::Input::SetSource(std::move(keys));
}

}  // namespace Play
