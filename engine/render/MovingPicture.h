#pragma once
#include "engine/render/Texture.h"

namespace Engine {

// A texture whose pixels change from frame to frame. They go to the device only when it is drawn.
class MovingPicture {
 public:
  // Rows from top to bottom, 4 opaque bytes (r, g, b, a) a pixel.
  void Set(int width, int height, std::vector<uint8_t> rgba);
  Vector2 Size() const { return texture ? texture->Size() : Vector2(); }
  // To be painted at once. None before the first picture.
  const TexturePtr& Current();

 private:
  TexturePtr texture;
  std::vector<uint8_t> pixels;
  int uploadedTo = -1;  // the generation of the device that has these pixels
};

}  // namespace Engine
