#pragma once
#include <vector>

#include "engine/core/scene/SceneObject.h"

namespace Engine {

class Canvas;
class CanvasGroup;
class MaskBase;
class Graphic;
class MeshEffect;
class Sorting;

// What drawing and touching need to know of an object, kept from frame to frame and renewed only where something
// changed. This is what makes a large scene cheap: a part of it that stands still or out of sight costs one comparison.
struct Node : SceneObject::Companion {
  // Renews what has changed on the object and below it.
  static Node& Of(SceneObject& object);

  std::vector<Graphic*> graphics;  // the enabled ones
  std::vector<MeshEffect*> meshEffects;
  CanvasGroup* group = nullptr;
  MaskBase* mask = nullptr;
  Canvas* canvas = nullptr;
  Sorting* sorting = nullptr;
  bool isMadeForStage = false;  // one of its graphics is
  bool holdsPlanes = false;     // something that is drawn for itself is somewhere below

  Rect bounds;  // everything that may show, in the object's own space
  Rect placed;  // the same in its parent's space

  // It is drawn for itself and not with the objects around it: a canvas with a layer of its own, or a part of the
  // stage.
  bool IsPlane() const;
  // The object is seen through a camera, with everything below it.
  bool BeginsStage(const SceneObject& object) const;

 private:
  void FindComponents(const SceneObject& object);
  void Measure(SceneObject& object);
};

}  // namespace Engine
