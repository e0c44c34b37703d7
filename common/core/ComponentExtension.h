#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/Component.h"

namespace LuskoCommon {

// Calls the action after some seconds of game time (in the next frame). It ends with the component's object: an
// inactive one starts nothing. Component::Invoke goes on in that case.
TaskHandle DelayExecute(Component& behaviour, double seconds, std::function<void()> action);
TaskHandle NextFrameExecute(Component& behaviour, std::function<void()> action);

}  // namespace LuskoCommon
