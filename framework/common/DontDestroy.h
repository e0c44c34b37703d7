#pragma once
#include "engine/core/scene/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

// Keeps its scene object when the scene goes. There is one: the object of a second one is destroyed.
class DontDestroy : public Component {
 protected:
  void OnCreate() override {
    static auto& first = *new Ref<DontDestroy>;
    if (first && !first->GetObject().IsDying()) return GetObject().Destroy();
    first = this;
    GetObject().KeepAcrossScenes();
  }
};

}  // namespace Korvo
