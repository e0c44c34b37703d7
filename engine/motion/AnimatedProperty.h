#pragma once
#include "engine/core/scene/SceneObject.h"
#include "engine/motion/Clip.h"

namespace Engine {

// Something of a scene object that a clip can drive:
//   position, offset (from where it stands otherwise), size, scale, turn, hidden, colour,
//   alpha (with everything below it),
//   or the name of an AUTHORED float, vector or colour of one of its components
class AnimatedProperty {
 public:
  // Finds it below the animator's object. Says so in the log when there is none; setting it then does nothing.
  void Find(SceneObject& root, const Track& track);

  AnimatedValue Get();
  void Set(const AnimatedValue& value);

  struct Access;

 private:
  void FindField(const std::string& name);
  void SetOffset(const AnimatedValue& value);

  Ref<SceneObject> object;
  const Access* access = nullptr;
  AnimatedValue offset{};  // as last set
  Ref<Component> owner;    // of the field, when it is one
  SceneField* field = nullptr;
};

}  // namespace Engine
