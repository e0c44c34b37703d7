#pragma once
#include "engine/core/scene/Component.h"

namespace Engine {

// On a control that pays or ends something: it takes no taps that began elsewhere.
class Deciding : public Component {};

}  // namespace Engine
