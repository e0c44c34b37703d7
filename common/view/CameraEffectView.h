#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/SceneObject.h"

namespace LuskoCommon {

class CameraEffectView : public Component {
 public:
  // Shakes the target, or this component's own object, and leaves it where it was. The shaking weakens over the last
  // quarter; it is repeated `count` times.
  TaskHandle CameraShakePlay(double duration, float magnitude, int count = 0, Ref<SceneObject> shakeTarget = {},
                             std::function<void()> callBack = {});

 private:
  static Routine Shake(double duration, float magnitude, int count, Ref<SceneObject> target,
                       std::function<void()> callBack);
};

}  // namespace LuskoCommon
