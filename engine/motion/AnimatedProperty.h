#pragma once
#include "engine/core/SceneObject.h"
#include "engine/motion/Clip.h"

namespace Engine {

// Something of a scene object that a clip can drive:
//   position, offset (from where it stands otherwise), size, scale, rotation, active, color, alpha
class AnimatedProperty {
 public:
  // Finds it below the animator's object. Says so in the log when there is none; setting it then does nothing.
  void Find(SceneObject& root, const Track& track);

  AnimatedValue Get();
  void Set(const AnimatedValue& value);

  struct Access;

 private:
  Ref<SceneObject> object;
  const Access* access = nullptr;
  AnimatedValue offset{};  // as last set
};

}  // namespace Engine
