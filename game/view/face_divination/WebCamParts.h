#pragma once
#include "engine/movie/CameraView.h"
#include "engine/ui/Image.h"
#include "game/model/face_divination/FacePicture.h"
#include "game/view/face_divination/FaceDivinationButtons.h"

namespace Varek::View::FaceDivination {

using Model::FaceDivination::FacePicture;

// The camera's live picture with its shutter. A device without a camera has a drawn face in its place, and so can be
// read, too.
class WebCamParts : public Component {
 public:
  // 0 is the camera that faces the player, 1 the next one.
  Routine InitCamera(int cameraMode);
  Routine ToggleCameraMode();
  bool IsPlaying() const;
  // With a flash. The picture is what the screen shows.
  Routine TakeSnapshot(std::function<void(FacePicture)> callback);
  void Disable();

 private:
  WIRED(CameraView, webCamDisplay);
  WIRED_LIST(Image, drawnFaces, 2);
  WIRED(Image, webCamDisplayMask);
  WIRED(SceneObject, webCamFooter);
  WIRED(FaceDivinationShutterButton, shutterButton);
  WIRED(FaceDivinationToggleButton, toggleButton);
  int cameraMode = 0;
};

}  // namespace Varek::View::FaceDivination
