#pragma once
#include <array>
#include <unordered_map>

#include "engine/render/device/GraphicsDevice.h"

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

  // Of the shader of a call with a material.
  struct Habits {
    bool looksBehind{};  // it reads what was drawn before
    bool keepsClear{};   // it changes nothing where its picture is clear
  };
  // A list with the same picture, valid until the next call.
  const DrawList& Trim(const DrawList& list, const std::function<Habits(const Material&)>& habitsOf);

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

  using Triangle = std::array<uint32_t, 3>;

  void Trim(const DrawCall& call, const DrawList& list, const Map* map);
  bool Trim(Upright& quad, const DrawCall& call, const Map* map);
  void Trim(Triangle triangle, const Map* map);
  bool IsClear(const Triangle& triangle, const Map& map) const;
  Look LookAt(const Upright& quad, int row, const Map& map);
  void AddPieces(const Upright& quad);
  bool IsHidden(Vector2 a, Vector2 b, Vector2 c) const;

  std::unordered_map<TextureId, Map> maps;
  DrawList trimmed;
  Vector2 target;  // its size
  int cellSize{};
  float reach{};                    // how far beside its place the call at hand looks at its texture
  std::vector<Row> covered;         // by what is drawn later
  std::vector<Row> shown;           // of the rectangle at hand
  std::vector<uint8_t> mapColumns;  // the rows of a map that lie under one row of the target, as one
};

}  // namespace Engine
