/*
 * Keeps the latest picture in memory and uploads it when Current asks, so pictures replaced before
 * that cost no upload.
 */
#include "engine/render/MovingPicture.h"

#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

void MovingPicture::Set(int width, int height, std::vector<uint8_t> rgba) {
  if (Size() != Vector2{static_cast<float>(width), static_cast<float>(height)})
    texture = Texture::Target(width, height, "movie");
  pixels = std::move(rgba);
  uploadedTo = -1;
}

const TexturePtr& MovingPicture::Current() {
  // Uploads once after each Set and again when the device's generation changes, which is why the
  // pixels are kept.
  if (!texture || uploadedTo == GraphicsDevice::Generation()) return texture;
  uploadedTo = GraphicsDevice::Generation();
  if (const auto place = texture->AloneOnDevice(); place.texture)
    GraphicsDevice::Current().Upload(place.texture, 0, 0, static_cast<int>(place.area.width),
                                     static_cast<int>(place.area.height), pixels.data());
  return texture;
}

}  // namespace Engine
