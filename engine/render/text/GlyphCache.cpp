/*
 * Draws glyph outlines with FreeType and keeps the results as spots in the shared atlas, one for
 * each key. A request looks in the map first; on a miss the outline is loaded, slanted or widened
 * as the key says, turned into pixels and added to the atlas. The atlas can call back for room,
 * which drops pictures unused for a while. Whenever pictures are dropped the epoch rises, so that
 * holders of pointers to them know to ask again.
 */
#include "engine/render/text/GlyphCache.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <vector>

#include "engine/core/Log.h"
#include "engine/render/Atlas.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

static constexpr int FramesToKeep = 60;

GlyphCache& GlyphCache::Current() {
  static GlyphCache& cache = *new GlyphCache;
  // A new generation of the device empties the map without a call to the atlas.
  if (cache.generation != GraphicsDevice::Generation()) {
    cache.generation = GraphicsDevice::Generation();
    cache.pictures.clear();
    cache.epoch++;
  }
  return cache;
}

GlyphCache::GlyphCache() {
  Atlas::Current().SetRoomMaker([this] { return MakeRoom(); });
}

size_t GlyphCache::Hash::operator()(const GlyphKey& key) const {
  // A stroke of 4096 or more reaches into the bits of the size. That costs no more than a
  // collision, since the map compares whole keys.
  const uint64_t parts = static_cast<uint64_t>(key.glyph) << 32 | static_cast<uint64_t>(key.size) << 16 |
                         static_cast<uint64_t>(key.stroke) << 4 | static_cast<uint64_t>(key.phase) << 1 | key.isItalic;
  return (parts ^ static_cast<uint64_t>(key.face->Id()) << 56) * 0x9E3779B97F4A7C15ull >> 16;
}

bool GlyphCache::MakeRoom() {
  const int oldest = GraphicsDevice::Frame() - FramesToKeep;
  const size_t gone = std::erase_if(pictures, [&](const auto& entry) {
    const GlyphPicture& picture = entry.second;
    if (picture.lastFrame >= oldest) return false;
    if (picture.spot.width) Atlas::Current().Remove(picture.spot);
    return true;
  });
  if (gone) epoch++;
  return gone > 0;
}

static FT_Glyph LoadOutline(const GlyphKey& key) {
  FT_Face face = key.face->Outlines();
  // At 72 dots per inch a point is a pixel, so the size can stay in 1/64 pixel.
  FT_Set_Char_Size(face, 0, key.size, 72, 72);
  if (FT_Load_Glyph(face, key.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0) return nullptr;
  FT_Outline* outline = &face->glyph->outline;
  if (key.face->needsBold) FT_Outline_Embolden(outline, key.size / 24);
  if (key.isItalic) {
    // In 16.16 fixed point 0x3000 is 0.1875: a point 16 pixels above the base line moves 3 to the
    // right.
    const FT_Matrix slant = {0x10000, 0x3000, 0, 0x10000};
    FT_Outline_Transform(outline, &slant);
  }
  FT_Outline_Translate(outline, key.phase * 16, 0);
  FT_Glyph glyph{};
  FT_Get_Glyph(face->glyph, &glyph);
  return glyph;
}

static void Widen(FT_Glyph& glyph, FT_Fixed radius) {
  static const FT_Stroker stroker = [&] {
    FT_Stroker made{};
    FT_Stroker_New(glyph->library, &made);
    return made;
  }();
  FT_Stroker_Set(stroker, radius, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  // Replaces the glyph by its outer border and frees the old one, so the caller still has just one
  // to free.
  FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
}

// White, with the coverage as alpha, and one clear pixel around it.
static std::vector<uint8_t> ToPixels(const FT_Bitmap& bitmap) {
  const size_t width = bitmap.width + 2;
  std::vector<uint8_t> pixels(width * (bitmap.rows + 2) * 4);
  for (unsigned y = 0; y < bitmap.rows; y++) {
    const uint8_t* from = bitmap.buffer + static_cast<std::ptrdiff_t>(y) * bitmap.pitch;
    uint8_t* to = &pixels[((y + 1) * width + 1) * 4];
    for (unsigned x = 0; x < bitmap.width; x++, to += 4) to[0] = to[1] = to[2] = to[3] = from[x];
  }
  return pixels;
}

GlyphPicture& GlyphCache::Get(const GlyphKey& key) {
  if (const auto found = pictures.find(key); found != pictures.end()) {
    found->second.lastFrame = GraphicsDevice::Frame();
    return found->second;
  }
  GlyphPicture picture{.lastFrame = GraphicsDevice::Frame()};
  if (FT_Glyph glyph = LoadOutline(key)) {
    if (key.stroke) Widen(glyph, key.stroke);
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true) == 0) {
      const auto* image = reinterpret_cast<FT_BitmapGlyph>(glyph);
      const int width = static_cast<int>(image->bitmap.width), height = static_cast<int>(image->bitmap.rows);
      if (width > 0 && height > 0) {
        // The new picture is not in the map yet, as adding may run MakeRoom, which erases from it.
        const auto spot = Atlas::Current().Add(width + 2, height + 2, ToPixels(image->bitmap).data());
        if (!spot) Log::Warning("There is no room for another glyph");
        picture.spot = spot.value_or(AtlasSpot{});
        picture.left = image->left - 1;
        // With the top row 10 above the base line and 12 rows, the bitmap begins at -2 and the
        // spot, with its border, at -3.
        picture.bottom = image->top - height - 1;
      }
    }
    FT_Done_Glyph(glyph);
  }
  // Blank glyphs and failures are stored too, without a spot, so that they are not tried again at
  // each request.
  return pictures[key] = picture;
}

}  // namespace Engine
