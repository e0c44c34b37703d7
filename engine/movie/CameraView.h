#pragma once
#include "engine/device/DeviceCamera.h"
#include "engine/ui/Graphic.h"

namespace Engine {

class MovingPicture;

// Shows live what one of the device's cameras sees, so that it fills its object. It films only while it is shown.
//
//   view->Play(0);
//   co_await Until([this] { return !view->IsOpening(); });
//   if (!view->IsPlaying()) …  // there is none
class CameraView : public Graphic {
 public:
  CameraView();
  ~CameraView() override;

  void Play(int cameraIndex);
  void Stop();
  bool IsOpening() const { return isOpening; }
  bool IsPlaying() const { return picture != nullptr; }  // something is to be seen
  // As in a mirror, which is how people know their own face.
  void SetMirrored(bool value) { isMirrored = value; }

  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnUpdate() override;
  void OnDisable() override { Stop(); }

 private:
  std::unique_ptr<DeviceCamera> camera;
  std::unique_ptr<MovingPicture> picture;
  std::shared_ptr<char> opening;  // whose camera is still wanted
  bool isOpening = false, isMirrored = false;
};

}  // namespace Engine
