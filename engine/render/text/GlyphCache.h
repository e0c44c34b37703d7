#pragma once
#include <unordered_map>

#include "engine/render/AtlasPacker.h"
#include "engine/render/text/FontFace.h"

namespace Engine {

// What makes one picture of a glyph differ from another. Lengths are in 1/64 pixel.
struct GlyphKey {
  const FontFace* face;
  uint32_t glyph;
  uint16_t size;
  uint8_t phase;  // how far right of a whole pixel it stands, in quarters
  bool isItalic;
  uint16_t stroke;  // how much wider on all sides, for outlines
  bool operator==(const GlyphKey&) const = default;
};

struct GlyphPicture {
  AtlasSpot spot;        // with a clear border of one pixel; no width: nothing to see
  int left{}, bottom{};  // of the spot, from the place on the base line
  int lastFrame{};
};

// Pictures of glyphs in the atlas, each drawn by the font library once. When the atlas is full, those that were not on
// the screen lately make room.
class GlyphCache {
 public:
  static GlyphCache& Current();

  // Valid until Epoch changes.
  GlyphPicture& Get(const GlyphKey& key);
  int Epoch() const { return epoch; }

 private:
  struct Hash {
    size_t operator()(const GlyphKey& key) const;
  };
  GlyphCache();
  bool MakeRoom();

  std::unordered_map<GlyphKey, GlyphPicture, Hash> pictures;
  int generation = 0;
  int epoch = 0;
};

}  // namespace Engine
