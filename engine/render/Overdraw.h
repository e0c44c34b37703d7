#pragma once
#include <unordered_map>

#include "engine/render/GraphicsDevice.h"

namespace Engine {

// Takes out of a draw list what cannot change the picture: the clear parts of large pictures, and what later lies
// under something solid. A screen is several layers deep, and filling their pixels is most of a frame's cost.
// For that it keeps a coarse map of every texture, which the device feeds with whatever it uploads.
class Overdraw {
 public:
  void AddTexture(TextureId texture, int width, int height);
  // Premultiplied r, g, b, a.
  void Learn(TextureId texture, int x, int y, int width, int height, const uint8_t* pixels);
  // The new texture has the old one's content in its upper left corner.
  void CopyTexture(TextureId from, TextureId to);
  // It is gone, or the device itself draws on it.
  void Forget(TextureId texture) { maps.erase(texture); }

  // A list with the same picture, valid until the next call. `looksBehind` names the calls whose shader reads what was
  // drawn before them.
  const DrawList& Trim(const DrawList& list, const std::function<bool(const DrawCall&)>& looksBehind);

 private:
  // What an area has. Without ink it is clear, without gaps it is solid.
  enum Content : uint8_t { Ink = 1, Gaps = 2, Mixed = Ink | Gaps };
  struct Map {
    int width{}, height{}, columns{}, rows{};
    std::vector<uint8_t> cells;
  };
  // The cells of one row of the target, a bit for each.
  using Row = uint64_t;
  struct Look {
    Row inked, solid;
  };
  struct Upright;

  void Trim(const DrawCall& call, const DrawList& list);
  bool Trim(Upright& quad, const DrawCall& call);
  Look LookAt(const Upright& quad, int row, const Map& map);
  void AddPieces(const Upright& quad);
  bool IsHidden(Vector2 a, Vector2 b, Vector2 c) const;

  std::unordered_map<TextureId, Map> maps;
  DrawList trimmed;
  Vector2 target;  // its size
  int cellSize{};
  std::vector<Row> covered;         // by what is drawn later
  std::vector<Row> shown;           // of the rectangle at hand
  std::vector<uint8_t> mapColumns;  // the rows of a map that lie under one row of the target, as one
};

}  // namespace Engine
