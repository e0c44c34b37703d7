/*
 * Shows a device camera's pictures within the object's area. Play opens the camera in the
 * background and hands it over on the main thread, OnUpdate takes the newest picture from it, and
 * Draw paints the last one taken.
 */
#include "engine/movie/CameraView.h"

#include <algorithm>

#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/render/MovingPicture.h"
#include "engine/render/Painter.h"

namespace Engine {

static void Mirror(CameraPicture& picture) {
  struct Pixel {
    uint8_t rgba[4];
  };
  auto* line = reinterpret_cast<Pixel*>(picture.rgba.data());
  // Whole pixels are swapped, not bytes, which keeps the channels in order. Rows have to follow
  // each other without padding.
  for (int y = 0; y < picture.height; y++, line += picture.width) std::reverse(line, line + picture.width);
}

CameraView::CameraView() = default;
CameraView::~CameraView() = default;

void CameraView::Play(int cameraIndex) {
  Stop();
  isOpening = true;
  opening = std::make_shared<char>();
  Background::Run([this, cameraIndex, wanted = std::weak_ptr(opening)] {
    const auto opened = std::make_shared<std::unique_ptr<DeviceCamera>>(DeviceCamera::Open(cameraIndex));
    MainThread::Post([this, opened, wanted] {
      // Stop, another Play or the view's end releases the token, so this has to be checked before
      // touching any member.
      if (wanted.expired()) return;  // this view may be gone
      camera = std::move(*opened);
      if (!camera) isOpening = false;
    });
  });
}

void CameraView::Stop() {
  opening.reset();
  isOpening = false;
  camera.reset();
  picture.reset();
}

void CameraView::OnUpdate() {
  if (!camera) return;
  if (auto newest = camera->Read()) {
    if (isMirrored) Mirror(*newest);
    if (!picture) picture = std::make_unique<MovingPicture>();
    picture->Set(newest->width, newest->height, std::move(newest->rgba));
    isOpening = false;
  }
  if (camera->IsLost()) Stop();
}

void CameraView::Draw(Painter& painter, const Paint& paint) const {
  if (!picture) return;
  const Rect area = GetObject().GetTransform().LocalRect();
  const Vector2 size = picture->Size();
  // The larger scale fills the area and crops the rest: a 400 by 400 picture in 200 by 100 shows
  // its full width and the middle half of its height.
  const float scale = std::max(area.width / size.x, area.height / size.y);
  const float width = area.width / (size.x * scale), height = area.height / (size.y * scale);
  painter.Picture(picture->Current(), area, paint, {(1 - width) / 2, (1 - height) / 2, width, height});
}

}  // namespace Engine
