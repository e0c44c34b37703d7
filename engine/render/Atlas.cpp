#include "engine/render/Atlas.h"

#include <algorithm>

#include "engine/render/GraphicsDevice.h"

namespace Engine {

static constexpr int FirstSize = 1024;
static constexpr int UsualSize = 2048;
static constexpr int LargestSize = 4096;
// The last doubling would cost 32 MB, and as much again while it is copied. So the atlas then grows by strips, and not
// for large pictures, which do well enough in textures of their own.
static constexpr int StripHeight = 512;
static constexpr int LargestForAStrip = 300;

Atlas& Atlas::Current() {
  static Atlas& atlas = *new Atlas;  // outlives the textures in other statics
  if (atlas.generation != GraphicsDevice::Generation()) {
    auto maker = std::move(atlas.makeRoom);
    atlas = Atlas();
    atlas.makeRoom = std::move(maker);
  }
  return atlas;
}

Atlas::Atlas() : packer(FirstSize, FirstSize) {
  auto& device = GraphicsDevice::Current();
  generation = GraphicsDevice::Generation();
  texture = device.CreateTexture(FirstSize, FirstSize, {});
  const std::vector<uint8_t> white(4 * 4 * 4, 255);
  Add(4, 4, white.data());
}

std::optional<AtlasSpot> Atlas::Add(int width, int height, const uint8_t* pixels) {
  const auto spot = FindRoom(width, height);
  if (spot) GraphicsDevice::Current().Upload(texture, spot->x, spot->y, width, height, pixels);
  return spot;
}

std::optional<AtlasSpot> Atlas::FindRoom(int width, int height) {
  if (std::max(width, height) > FirstSize) return std::nullopt;
  while (true) {
    if (const auto spot = packer.Add(width, height)) return spot;
    if (Grow(UsualSize) || (makeRoom && makeRoom())) continue;
    if (packer.Width() == LargestSize && std::max(width, height) > LargestForAStrip) return std::nullopt;
    if (!Grow(LargestSize)) return std::nullopt;
  }
}

bool Atlas::Grow(int limit) {
  auto& device = GraphicsDevice::Current();
  limit = std::min(limit, device.MaxTextureSize());
  const int oldWidth = packer.Width(), oldHeight = packer.Height();
  const int width = oldWidth > oldHeight ? oldWidth : oldWidth * 2;
  const int moreHeight = oldWidth == LargestSize ? StripHeight : oldHeight;
  const int height = oldWidth > oldHeight ? oldHeight + moreHeight : oldHeight;
  if (std::max(width, height) > limit) return false;
  texture = device.Enlarge(texture, oldWidth, oldHeight, width, height);
  packer.Enlarge(width, height);
  return true;
}

}  // namespace Engine
