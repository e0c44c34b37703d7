#pragma once
#include "engine/core/scene/SceneObject.h"

namespace Engine {

class Painter;

// The canvases of all loaded scenes, and what stands on the stage between them, as the player sees them: draws them
// from the back to the front, and tells what lies under a finger.
class Stage {
 public:
  // From now on each frame asks the input source, lays out what has changed, and draws and presents the picture.
  static void Open();

  // Off, frames are not drawn unless somebody asks for a picture with DrawFrame.
  static void SetDrawsEveryFrame(bool value);
  static void DrawFrame();
  // This frame isn't drawn, so the last picture stays for as long.
  static void KeepPicture();
  // For a program that will soon draw figures and effects: their shaders are tried out during its first frames.
  static void RehearseShaders();

  static void Draw(Painter& painter);
  // The foremost object that takes touches there; none where only unseen or untouchable things are. In pixels from the
  // lower left corner.
  static Ref<SceneObject> ObjectAt(Vector2 position);
  // That one and all that it covers, from the front to the back.
  static std::vector<Ref<SceneObject>> ObjectsAt(Vector2 position);
};

}  // namespace Engine
