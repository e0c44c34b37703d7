#pragma once
#include <vector>

#include "engine/render/text/GlyphCache.h"
#include "engine/render/text/ShapedText.h"
#include "engine/render/text/TextLayout.h"

namespace Engine {

// The glyphs of a text at one size in pixels, as they lie in the atlas.
struct TextMesh {
  struct Glyph {
    GlyphPicture* picture;
    Vector2 position;  // of the picture's lower left corner from that of the box
    std::optional<Color> color;
    int index;  // in the text
  };
  float scale;  // pixels of a unit
  int epoch;    // of the glyph cache
  std::vector<Glyph> fill, outline;
};

class LaidText final : public TextLayout {
 public:
  LaidText(std::shared_ptr<const ShapedText> text, const TextStyle& style, Vector2 box);

  Vector2 Box() const override { return box; }
  Rect Bounds() const override { return bounds; }
  float FontSize() const override { return size; }
  int LineCount() const override { return static_cast<int>(lines.size()); }
  bool IsComplete() const override { return isComplete; }
  Rect CaretAt(int index) const override;
  int IndexAt(Vector2 point) const override;
  std::vector<int> LineStarts() const;

  const TextStyle& Style() const { return style; }
  // Valid while the picture is painted.
  const TextMesh& Mesh(float scale) const;

 private:
  struct Line {
    size_t first, end;  // glyphs
    float width;        // without the spaces at its end
    float x{}, base{};
  };

  float SizeOf(const ShapedText::Glyph& glyph) const;
  float AdvanceOf(const ShapedText::Glyph& glyph) const;
  // False when a word had to be torn apart.
  bool FillLines();
  void BalanceLines();
  std::vector<Line> LinesOfParagraph(size_t first, float limit, bool& isWhole) const;
  size_t FindLineEnd(size_t first, float limit, bool& isWhole) const;
  void FindSize();
  bool Fits();
  float Height() const;
  void PlaceLines();
  void BuildMesh(TextMesh& mesh) const;
  const Line& LineOf(int index) const;
  int StartOf(const Line& line) const;  // in the text without tags

  std::shared_ptr<const ShapedText> text;
  TextStyle style;
  Vector2 box;
  float size;
  Rect bounds;
  bool isComplete = true;
  std::vector<Line> lines;
  mutable std::vector<TextMesh> meshes;
  mutable float wantedScale = 0;
};

}  // namespace Engine
