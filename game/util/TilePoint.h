#pragma once
#include <fmt/core.h>

#include <string>

namespace Varek::Util {

// A place on a grid.
struct TilePoint {
  int xTile = 0, yTile = 0;

  static constexpr TilePoint InvalidPoint() { return {-1, -1}; }
  constexpr auto operator<=>(const TilePoint&) const = default;
  std::string ToString() const { return fmt::format("x: {}  y: {}", xTile, yTile); }
};

}  // namespace Varek::Util
