#pragma once
#include "common/LuskoCommon.h"
#include "engine/ui/Canvas.h"

namespace LuskoCommon {

class SceneObjectUtil {
 public:
  // The parent has no children from now on; they live until the end of the frame.
  static void DeleteAllChildren(SceneObject& parent);
  // Where an object's pivot lies on a canvas, from the canvas's own pivot.
  static Vector2 GetOrigin(const SceneObject& object, const Canvas& canvas);
};

}  // namespace LuskoCommon
