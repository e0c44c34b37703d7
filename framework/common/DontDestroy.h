#pragma once
#include "engine/core/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

// Keeps its scene object when the scene goes.
class DontDestroy : public Component {
 protected:
  void OnCreate() override { GetObject().KeepAcrossScenes(); }
};

}  // namespace Korvo
