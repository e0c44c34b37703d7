#pragma once
#include <limits>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

namespace Engine {

enum class AlignX { Left, Center, Right };
enum class AlignY { Top, Middle, Bottom };

// Everything about a text but its words, its box and its colour.
struct TextStyle {
  struct Outline {
    Color color = Color::Black();
    float width = 1;
    bool operator==(const Outline&) const = default;
  };
  struct Shadow {
    Color color = {0, 0, 0, 0.5f};
    Vector2 offset = {1, -1};
    bool operator==(const Shadow&) const = default;
  };

  std::string font;  // a file or family that was given to Font::Add; empty for the standard one
  float size = 24;
  bool isBold = false;
  bool isItalic = false;
  bool isRich = true;  // <color=#rrggbb>, <color=red>, <size=30>, <b>, <i>; other tags show as they are
  bool wraps = true;
  bool isTruncated = false;  // lines below the box are left out; otherwise they run over its edge
  AlignX alignX = AlignX::Left;
  AlignY alignY = AlignY::Top;
  float lineSpacing = 1;
  float letterSpacing = 0;
  // Best fit: the largest whole size between the two at which the text fits the box. `size` then has no say.
  bool fitsBox = false;
  float minSize = 10, maxSize = 40;
  std::optional<Outline> outline;
  std::optional<Shadow> shadow;

  bool operator==(const TextStyle&) const = default;
};

// Words with their places in a box, ready to be drawn again and again. Places are in units, y up, from the lower left
// corner of the box; indices count UTF-16 units of the text as given, tags included.
class TextLayout {
 public:
  static constexpr float Unlimited = std::numeric_limits<float>::infinity();

  // Layouts are kept for a while: asking for the same one again costs a look-up.
  static std::shared_ptr<const TextLayout> Of(std::string_view utf8, const TextStyle& style, Vector2 box);
  // What the text would like to have: its longest line, or the height it needs at that width.
  static Vector2 PreferredSize(std::string_view utf8, const TextStyle& style, float width = Unlimited);

  virtual ~TextLayout() = default;
  virtual Vector2 Box() const = 0;
  // The area that the lines take; within the box unless the text runs over.
  virtual Rect Bounds() const = 0;
  virtual float FontSize() const = 0;  // after best fit
  virtual int LineCount() const = 0;
  virtual bool IsComplete() const = 0;  // false when lines were left out

  // For input fields: a thin upright rectangle before the character, and the index nearest to a point.
  virtual Rect CaretAt(int index) const = 0;
  virtual int IndexAt(Vector2 point) const = 0;
};

using TextLayoutPtr = std::shared_ptr<const TextLayout>;

}  // namespace Engine
