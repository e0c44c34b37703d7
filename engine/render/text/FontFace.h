#pragma once
#include <memory>
#include <string>
#include <vector>

struct FT_FaceRec_;
struct hb_font_t;
struct hb_blob_t;

namespace Engine {

// One opened font. The file stays on the disk; the system brings in the pages that are touched.
class FontFace {
 public:
  // None when the file cannot be read as a font.
  static std::unique_ptr<FontFace> Open(const std::string& path);
  ~FontFace();
  FontFace(const FontFace&) = delete;
  FontFace& operator=(const FontFace&) = delete;

  bool Has(char32_t character) const;
  FT_FaceRec_* Outlines() const { return outlines; }
  hb_font_t* Shapes() const { return shapes; }  // in units of one em = Em()
  int Em() const { return em; }
  int Id() const { return id; }
  // The font has no bold cut of its own: glyphs are thickened.
  bool needsBold = false;

 private:
  FontFace() = default;
  hb_blob_t* file{};
  FT_FaceRec_* outlines{};
  hb_font_t* shapes{};
  int em{}, id{};
};

// Finds the font for each character: first the one that a style names, then our own list for all languages of the game.
// Nothing is opened before a character needs it.
class FontLibrary {
 public:
  static FontLibrary& Get();

  bool Add(const std::string& name, const std::string& file);
  void Extend(const std::string& name, const std::string& file);
  // For all characters of the word if one font has them all, otherwise for its first one. None only when the machine
  // has no fonts.
  const FontFace* Find(const std::string& name, bool isBold, std::u32string_view word);

 private:
  struct Entry {
    std::string regular, bold;  // paths; no bold one: the regular is thickened
    std::unique_ptr<FontFace> faces[2]{};
    bool isTried[2]{};
  };

  FontLibrary();
  FontFace* Face(Entry& entry, bool isBold);

  std::vector<std::pair<std::string, Entry>> named;
  std::vector<Entry> fallbacks;
};

}  // namespace Engine
