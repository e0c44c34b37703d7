#pragma once
#include <vector>

#include "engine/render/Painter.h"
#include "engine/render/PictureArea.h"

namespace Engine {

// One stretch of an image along an axis: where it lies, and what it shows of the sprite (0 to 1).
struct Stretch {
  float from, to;
  float shownFrom, shownTo;
};

// The columns and rows that an image with a border falls into.
class ImageParts {
 public:
  // The border keeps its size times the scale, unless the rectangle is too small for it. The inner part is stretched,
  // or repeated at its own size.
  void Divide(const Sprite& sprite, const Rect& rect, float scale, bool repeats);

  // The whole middle, when it is in one piece.
  bool HasMiddle() const { return columns.size() == 3 && rows.size() == 3; }
  Rect Middle() const { return Area(columns[1], rows[1]); }
  PictureArea MiddleOf(const PictureArea& area) const { return Shown(columns[1], rows[1], area); }
  void Draw(const Brush& brush, const PictureArea& area, bool hasMiddle) const;

 private:
  static void Divide(float start, float length, float pixels, float before, float after, float scale, bool repeats,
                     std::vector<Stretch>& out);
  static Rect Area(const Stretch& column, const Stretch& row) {
    return Rect::FromCorners({column.from, row.from}, {column.to, row.to});
  }
  static PictureArea Shown(const Stretch& column, const Stretch& row, const PictureArea& area) {
    return area.Part({column.shownFrom, row.shownFrom}, {column.shownTo, row.shownTo});
  }

  std::vector<Stretch> columns, rows;
};

// The part of a rectangle that a gauge or a timer shows.
void DrawFilled(const Brush& brush, const PictureArea& area, const Fill& fill);

}  // namespace Engine
