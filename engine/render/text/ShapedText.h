#pragma once
#include <memory>

#include "engine/render/text/FontFace.h"
#include "engine/render/text/RichText.h"

namespace Engine {

struct TextStyle;

// Words as glyphs, before anybody asks for a size or a width. Lengths are in ems.
class ShapedText {
 public:
  struct Glyph {
    const FontFace* face;  // none: the line ends here
    uint32_t glyph;
    float advance;
    Vector2 offset;
    int index;  // of its first unit in the text without tags
    int span;
    bool isSpace;
  };

  static std::shared_ptr<const ShapedText> Of(std::string_view utf8, const TextStyle& style);

  const RichText& Source() const { return source; }
  const std::vector<Glyph>& Glyphs() const { return glyphs; }
  bool MayBreakBefore(int index) const;

 private:
  struct Piece;
  std::vector<Piece> Split(const std::string& font) const;
  static void Join(std::vector<Piece>& pieces, const Piece& next);
  void Shape(const Piece& piece);
  void AddLineEnd(int index, int span);

  RichText source;
  std::vector<Glyph> glyphs;
  mutable std::vector<bool> breaks;  // found when a text is too long for its line
};

}  // namespace Engine
