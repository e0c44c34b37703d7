/*
 * Runs the camera view, puts a drawn face in its place when no camera starts, and takes the
 * snapshot from the rendered screen instead of the camera, so that either can be photographed.
 */
#include "game/view/face_divination/WebCamParts.h"

#include "engine/motion/Tween.h"
#include "engine/render/Painter.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"

namespace Varek::View::FaceDivination {

// As this frame is going to show it. Of an earlier one a window keeps nothing.
static std::vector<uint8_t> DrawnScreen() {
  Painter painter;
  painter.Begin();
  Stage::Draw(painter);
  painter.End();
  return RenderDevice::Current().ReadPixels();
}

// The mode also indexes drawnFaces, so it has to be 0 or 1. Both faces are hidden first, or the
// one from the earlier mode would stay.
Routine WebCamParts::InitCamera(int mode) {
  cameraMode = mode;
  for (const auto& face : drawnFaces) face->GetObject().SetActive(false);
  webCamDisplay->SetMirrored(mode == 0);
  webCamDisplay->Play(mode);
  co_await Until([this] { return !webCamDisplay->IsOpening(); });
  if (!webCamDisplay->IsPlaying()) drawnFaces[static_cast<size_t>(mode)]->GetObject().SetActive(true);
}

Routine WebCamParts::ToggleCameraMode() { co_await InitCamera((cameraMode + 1) % static_cast<int>(drawnFaces.size())); }

// A drawn face counts as playing, too.
bool WebCamParts::IsPlaying() const {
  return webCamDisplay->IsPlaying() ||
         std::ranges::any_of(drawnFaces, [](const auto& face) { return face->GetObject().IsActive(); });
}

Routine WebCamParts::TakeSnapshot(std::function<void(FacePicture)> callback) {
  constexpr double flashTime = 1;
  webCamDisplayMask->SetAlpha(1);
  // Lets one frame show the mask at full strength before it fades.
  co_await NextFrame();
  co_await Tween::Fade(webCamDisplayMask, 0, flashTime);
  // The fade has to be over by now, as DrawnScreen draws the whole stage and would catch the mask.
  co_await EndOfFrame();
  callback(FacePicture::CutOut(DrawnScreen(), RenderDevice::Current().Size(), Screen::Picture(),
                               webCamFooter->GetTransform().Size().y));
}

void WebCamParts::Disable() { GetObject().SetActive(false); }

}  // namespace Varek::View::FaceDivination
