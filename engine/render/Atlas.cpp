#include "engine/render/Atlas.h"

#include <algorithm>
#include <cstring>
#include <future>

#include "engine/render/HugePages.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

// To grow means to copy all of it, which would stall a frame for a tenth of a second. So it begins as large as a
// sitting needs it, and only glyphs, which have no other place, add strips to it. Rows whose length is a power of two
// would all compete for the same lines of the processor's cache.
static constexpr int Width = 4000, FirstHeight = 1500, StripHeight = 512, LargestHeight = 4096;
// Large pictures do well enough in textures of their own, and leave the last part of the room to small ones.
static constexpr int LargestSmallSide = 300;
static constexpr double FullForLargePictures = 0.65;

static int Bearable(int side) { return std::min(side, GraphicsDevice::Current().MaxTextureSize()); }

Atlas& Atlas::Current() {
  static Atlas& atlas = *new Atlas;  // outlives the textures in other statics
  if (atlas.generation != GraphicsDevice::Generation()) {
    auto maker = std::move(atlas.makeRoom);
    atlas = Atlas();
    atlas.makeRoom = std::move(maker);
  }
  return atlas;
}

static std::future<TextureRoom>& PreparedRoom() {
  static std::future<TextureRoom> room;  // waits for its thread at the program's end
  return room;
}

void Atlas::Prepare() {
  PreparedRoom() = std::async(std::launch::async, [] { return TextureRoom(Width, FirstHeight); });
}

Atlas::Atlas() : packer(Bearable(Width), Bearable(FirstHeight)) {
  generation = GraphicsDevice::Generation();
  TextureRoom room = PreparedRoom().valid() ? PreparedRoom().get() : TextureRoom();
  room.OfferDuring([&] { texture = GraphicsDevice::Current().CreateTexture(packer.Width(), packer.Height(), {}); });
  const std::vector<uint8_t> white(4 * 4 * 4, 255);
  Add(4, 4, white.data());
}

std::optional<AtlasSpot> Atlas::Add(int width, int height, const uint8_t* pixels) {
  auto spot = FindRoom(width, height);
  while (!spot && std::max(width, height) <= StripHeight * 2 && Grow()) spot = packer.Add(width, height);
  if (spot) GraphicsDevice::Current().Upload(texture, spot->x, spot->y, width, height, pixels);
  return spot;
}

std::optional<AtlasSpot> Atlas::AddPicture(int width, int height, const uint8_t* pixels) {
  const bool isCrowded = packer.UsedArea() > FullForLargePictures * packer.Width() * packer.Height();
  if (isCrowded && std::max(width, height) > LargestSmallSide) return std::nullopt;
  const auto spot = FindRoom(width + 2, height + 2);
  if (!spot) return std::nullopt;
  auto& device = GraphicsDevice::Current();
  const auto at = [&](int x, int y) { return pixels + (std::clamp(y, 0, height - 1) * width + x) * 4; };
  device.Upload(texture, spot->x + 1, spot->y + 1, width, height, pixels);
  for (const int y : {-1, height}) device.Upload(texture, spot->x + 1, spot->y + 1 + y, width, 1, at(0, y));
  std::vector<uint8_t> column(static_cast<size_t>(height + 2) * 4);
  for (const int x : {-1, width}) {
    for (int y = -1; y <= height; y++) std::memcpy(column.data() + (y + 1) * 4, at(std::clamp(x, 0, width - 1), y), 4);
    device.Upload(texture, spot->x + 1 + x, spot->y, 1, height + 2, column.data());
  }
  return spot;
}

std::optional<AtlasSpot> Atlas::FindRoom(int width, int height) {
  const auto spot = packer.Add(width, height);
  return !spot && makeRoom && makeRoom() ? packer.Add(width, height) : spot;
}

bool Atlas::Grow() {
  const int height = packer.Height() + StripHeight;
  if (height > Bearable(LargestHeight)) return false;
  texture = GraphicsDevice::Current().Enlarge(texture, packer.Width(), packer.Height(), packer.Width(), height);
  packer.Enlarge(packer.Width(), height);
  return true;
}

}  // namespace Engine
