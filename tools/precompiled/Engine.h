// Whatever changes here or in one of these headers has the whole game compiled again: nothing of game/ belongs here.
#include "tools/precompiled/Standard.h"
// After it, as it instantiates templates that these use.
#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/core/Ptr.h"
#include "engine/core/Routine.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "framework/http/brisc/BriscDataAPI.h"

template class Engine::Callback<>;
template class Engine::Event<>;
template class Engine::Wired<Engine::Button>;
template class Engine::Wired<Engine::Image>;
template class Engine::Wired<Engine::SceneObject>;
template class Engine::Wired<Engine::Text>;
template class Engine::Authored<float>;
template class Engine::Authored<int>;
template class Engine::Authored<bool>;
