/*
 * Opens font files for both FreeType, which has the outlines, and HarfBuzz, which shapes text, and
 * chooses a font for each word. The library first only notes the paths of the fallback fonts;
 * Find() goes through the entries of the wanted name and then the fallbacks, and Face() opens a
 * file when its turn comes. Each entry keeps its regular and bold faces apart, and a missing bold
 * cut is replaced by the regular file, marked for thickening.
 */
#include "engine/render/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ot.h>

#include <algorithm>
#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/render/text/Font.h"

namespace Engine {

// In the order in which they are asked: a text in Japanese, Korean or English never opens more than the first.
static constexpr struct {
  const char *regular, *bold;
} fontFiles[] = {
    {"NotoSansCJK-Regular.ttc", "NotoSansCJK-Bold.ttc"},
    {"NotoSans-Regular.ttf", "NotoSans-Bold.ttf"},
    {"NotoSansThai-Regular.ttf", "NotoSansThai-Bold.ttf"},
    {"NotoSansDevanagari-Regular.ttf", "NotoSansDevanagari-Bold.ttf"},
    {"NotoSansSymbols-Regular.ttf", "NotoSansSymbols-Bold.ttf"},
    {"NotoSansSymbols2-Regular.ttf", ""},
    {"NotoSansMath-Regular.ttf", ""},
};

static FT_Library OutlineLibrary() {
  static const FT_Library library = [] {
    FT_Library made{};
    FT_Init_FreeType(&made);
    return made;
  }();
  return library;
}

std::unique_ptr<FontFace> FontFace::Open(const std::string& path) {
  std::unique_ptr<FontFace> face(new FontFace);
  face->file = hb_blob_create_from_file_or_fail(path.c_str());
  if (!face->file) return nullptr;
  unsigned length = 0;
  const auto* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(face->file, &length));
  // FreeType reads from these bytes without copying them, so the blob has to outlive the face.
  // Index 0 here and in hb_face_create() picks the same font of a collection, which keeps the
  // glyph numbers of both libraries in step.
  if (FT_New_Memory_Face(OutlineLibrary(), bytes, static_cast<FT_Long>(length), 0, &face->outlines) != 0) {
    return nullptr;
  }
  hb_face_t* tables = hb_face_create(face->file, 0);
  face->em = static_cast<int>(hb_face_get_upem(tables));
  face->shapes = hb_font_create(tables);
  // The font holds its own reference to the face, so ours can go.
  hb_face_destroy(tables);
  static int lastId = 0;
  face->id = ++lastId;
  return face;
}

// Also runs when Open() gives up halfway, hence the checks. The blob goes last because the
// outlines still read from it.
FontFace::~FontFace() {
  if (shapes) hb_font_destroy(shapes);
  if (outlines) FT_Done_Face(outlines);
  if (file) hb_blob_destroy(file);
}

// Glyph 0 is the one for missing characters.
bool FontFace::Has(char32_t character) const { return FT_Get_Char_Index(outlines, character) != 0; }

FontLibrary& FontLibrary::Get() {
  // Never destroyed: texts in other statics may still point into it.
  static FontLibrary& library = *new FontLibrary;
  return library;
}

static std::string FindFile(const std::string& name) {
  if (name.empty()) return {};
  // Those that come with the client, then the machine's.
  for (const std::string& folder : {DataFolders::Package() + "/fonts", std::string("/usr/share/fonts/opentype/noto"),
                                    std::string("/usr/share/fonts/truetype/noto")}) {
    // An absolute name replaces the folder here, so Extend() takes full paths too.
    const std::filesystem::path path = std::filesystem::path(folder) / name;
    std::error_code error;
    if (std::filesystem::exists(path, error)) return path.string();
  }
  return {};
}

FontLibrary::FontLibrary() {
  for (const auto& file : fontFiles) {
    const std::string regular = FindFile(file.regular);
    // A family without its regular file is left out, even if the bold one is there.
    if (!regular.empty()) fallbacks.push_back({.regular = regular, .bold = FindFile(file.bold)});
  }
  if (fallbacks.empty()) Log::Error("There are no fonts: {} is missing", fontFiles[0].regular);
}

bool FontLibrary::Add(const std::string& name, const std::string& file) {
  const std::string path = file.find('/') == file.npos ? FindFile(file) : file;
  auto face = FontFace::Open(path);
  if (!face) {
    Log::Error("The font {} cannot be read", file);
    return false;
  }
  // This removes what Extend() added under the name as well, so extensions have to come after
  // Add(). The faces of the removed entries are destroyed, and pointers to them end here.
  std::erase_if(named, [&](auto& entry) { return entry.first == name; });
  // Only the regular face counts as tried. The first bold text opens the same file a second time,
  // as a face of its own with needsBold set.
  named.emplace_back(name, Entry{.regular = path, .bold = {}, .faces = {std::move(face), nullptr}, .isTried = {true}});
  return true;
}

void FontLibrary::Extend(const std::string& name, const std::string& file) {
  if (const std::string path = FindFile(file); !path.empty()) named.emplace_back(name, Entry{.regular = path});
}

FontFace* FontLibrary::Face(Entry& entry, bool isBold) {
  if (!entry.isTried[isBold]) {
    // Set before opening, so a file that cannot be read is logged once and not tried for every
    // word.
    entry.isTried[isBold] = true;
    // Regular text has its cut in any case; only bold text without a bold path falls back to the
    // regular file.
    const bool hasCut = !isBold || !entry.bold.empty();
    const std::string& path = isBold && hasCut ? entry.bold : entry.regular;
    auto& face = entry.faces[isBold] = FontFace::Open(path);
    if (face) {
      face->needsBold = !hasCut;
    } else {
      Log::Error("The font {} cannot be read", path);
    }
  }
  return entry.faces[isBold].get();
}

const FontFace* FontLibrary::Find(const std::string& name, bool isBold, std::u32string_view word) {
  const auto find = [&](std::u32string_view characters) -> const FontFace* {
    const auto hasAll = [&](Entry& entry) {
      const FontFace* face = Face(entry, isBold);
      return face && std::ranges::all_of(characters, [&](char32_t c) { return face->Has(c); });
    };
    for (auto& [known, entry] : named) {
      // The name is compared first, so fonts of other names stay unopened. Entries of one name are
      // asked in the order they were added.
      if (known == name && hasAll(entry)) return entry.faces[isBold].get();
    }
    for (Entry& entry : fallbacks) {
      if (hasAll(entry)) return entry.faces[isBold].get();
    }
    return nullptr;
  };
  // If no font has both characters of a two-letter word, the second search settles for one that
  // has the first. The last search asks for no characters, which every font fulfils, and so yields
  // the first one that opens.
  if (const FontFace* face = find(word)) return face;
  if (const FontFace* face = find(word.substr(0, 1))) return face;
  return find({});
}

bool Font::Add(const std::string& name, const std::string& path) { return FontLibrary::Get().Add(name, path); }

void Font::Extend(const std::string& name, const std::string& path) { FontLibrary::Get().Extend(name, path); }

}  // namespace Engine
