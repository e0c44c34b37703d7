/*
 * Filters what a source has read before the game gets it, and plays scripted frames in place of a
 * window. Poll calls the subclass's Read, then drops the events of fingers that are ignored.
 */
#include "engine/device/InputEvents.h"

#include <algorithm>

namespace Engine {

static bool multiTouch = true;

void InputSource::SetMultiTouch(bool on) { multiTouch = on; }

std::vector<InputEvent> InputSource::Poll() {
  std::vector<InputEvent> events;
  Read(events);
  std::erase_if(events, [this](const InputEvent& event) {
    auto* pointer = std::get_if<PointerEvent>(&event);
    if (!pointer) return false;
    // One bit a finger: finger 2 is 4.
    const unsigned finger = 1u << pointer->finger;
    // Decided once for each touch, so that switching in the middle never leaves a finger without its end.
    if (pointer->phase == PointerPhase::Down)
      fingersIgnored = !multiTouch && pointer->finger > 0 ? fingersIgnored | finger : fingersIgnored & ~finger;
    return (fingersIgnored & finger) != 0;
  });
  return events;
}

void ScriptedInput::Add(InputEvent event) { frames.back().push_back(std::move(event)); }

void ScriptedInput::NextFrame() { frames.emplace_back(); }

void ScriptedInput::Read(std::vector<InputEvent>& events) {
  events = std::move(frames.front());
  frames.erase(frames.begin());
  // Add writes to the last frame, so there must always be one.
  if (frames.empty()) frames.emplace_back();
}

}  // namespace Engine
