#pragma once
#include <functional>

#include "engine/render/AtlasPacker.h"
#include "engine/render/Texture.h"

namespace Engine {

// The texture that small pictures and all glyphs share, so that a whole screen draws in a few calls. What is in it
// never moves.
class Atlas {
 public:
  // Stands for the atlas in a draw call until the list is drawn, as growing replaces the texture.
  static constexpr TextureId Id = 0xffffffff;

  // That of the current device, empty after the device was lost.
  static Atlas& Current();
  // Touches the first one's memory beside the main thread, which takes some time to open a device.
  static void Prepare();

  // Premultiplied r, g, b, a. None when it is full.
  std::optional<AtlasSpot> Add(int width, int height, const uint8_t* pixels);
  // The spot has a border that repeats the outermost pixels, so that smoothing never mixes in a neighbour. The atlas
  // doesn't grow for a picture, which can have a texture of its own instead.
  std::optional<AtlasSpot> AddPicture(int width, int height, const uint8_t* pixels);
  void Remove(const AtlasSpot& spot) { packer.Remove(spot); }
  // Asked for room before the atlas grows; false when it has none to give.
  void SetRoomMaker(std::function<bool()> maker) { makeRoom = std::move(maker); }

  TextureId Texture() const { return texture; }
  // A white place, for plain areas.
  Vector2 White() const { return {2, 2}; }

 private:
  Atlas();
  std::optional<AtlasSpot> FindRoom(int width, int height);
  bool Grow();

  int generation;
  TextureId texture;
  AtlasPacker packer;
  std::function<bool()> makeRoom;
};

}  // namespace Engine
