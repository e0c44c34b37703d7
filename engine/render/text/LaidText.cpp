/*
 * Breaks shaped text into lines, places them in a box and turns them into meshes of atlas
 * pictures. The constructor settles the font size and the lines first, then balances them, then
 * gives them positions, as each step reads what the one before has left. Caret and hit tests walk
 * the finished lines and translate between places in the shown text and in the text as given.
 * Meshes are built on demand for a scale and kept until the glyph cache's epoch changes.
 */
#include "engine/render/text/LaidText.h"

#include <algorithm>
#include <utility>

#include "engine/data/Text.h"
#include "engine/render/FrameCache.h"
#include "engine/render/text/TextLines.h"

namespace Engine {

// A line in ems, so that capitals, kana and Hangul stand in its middle. The same for all fonts: a Thai word does not
// push the next line away.
static constexpr float Ascent = 0.97f;
// Below the base line remain 1.2 - 0.97 = 0.23 em, which is where the caret and the hit test have
// a line end.
static constexpr float LineHeight = 1.2f;

// Sizes in pixels. Smaller glyphs stand at quarters of a pixel, larger ones than the last are enlarged.
static constexpr float SmallestPicture = 7;
static constexpr float FinelyPlaced = 20;
static constexpr float LargestPicture = 400;

// Widths are sums of rounded numbers; without this slack a line that just fills the box could
// wrap.
static constexpr float Tolerance = 0.01f;

LaidText::LaidText(std::shared_ptr<const ShapedText> shaped, const TextStyle& style, Vector2 box)
    : text(std::move(shaped)), style(style), box(box), size(style.size) {
  if (style.fitsBox) {
    FindSize();
  } else {
    FillLines();
  }
  if (style.alignX == AlignX::Center && style.wraps) BalanceLines();
  PlaceLines();
}

// A size from a tag wins over that of the text, so FindSize does not shrink such glyphs.
float LaidText::SizeOf(const ShapedText::Glyph& glyph) const {
  const float own = text->Source().spans[static_cast<size_t>(glyph.span)].look.size;
  return own > 0 ? own : size;
}

// Advances are in ems: 0.5 at size 20 with a spacing of 1 gives 11. The mark at the end of a
// paragraph has no face and takes no room, not even the spacing.
float LaidText::AdvanceOf(const ShapedText::Glyph& glyph) const {
  return glyph.face ? glyph.advance * SizeOf(glyph) + style.letterSpacing : 0;
}

// Spaces may stand beyond the edge; the next line begins after them.
size_t LaidText::FindLineEnd(size_t first, float limit, bool& isWhole) const {
  const auto& glyphs = text->Glyphs();
  float width = 0;
  size_t end = first;
  while (end < glyphs.size() && glyphs[end].face) {
    width += AdvanceOf(glyphs[end]);
    if (width > limit && !glyphs[end].isSpace) break;
    end++;
  }
  // The rest of the paragraph fits, so no break is needed.
  if (end == glyphs.size() || !glyphs[end].face) return end;
  // Goes back from the first glyph that does not fit to a place where a break is allowed. In "ab
  // cd" with room for four glyphs it starts at the d and stops at the c, which leaves the space on
  // the first line. Glyphs with the same index belong together and are not parted.
  for (size_t i = end; i > first; i--) {
    if (glyphs[i].index != glyphs[i - 1].index && text->MayBreakBefore(glyphs[i].index)) return i;
  }
  // The flag is only ever cleared here, so callers set it before the first line. The tear moves
  // back to where a group of glyphs with one index begins, but at least one glyph is taken, or the
  // loop over the lines would not advance.
  isWhole = false;
  while (end > first && glyphs[end].index == glyphs[end - 1].index) end--;
  return std::max(end, first + 1);
}

// Gives at least one line, also for an empty paragraph, whose first glyph is already its end mark.
std::vector<LaidText::Line> LaidText::LinesOfParagraph(size_t first, float limit, bool& isWhole) const {
  const auto& glyphs = text->Glyphs();
  std::vector<Line> found;
  do {
    const size_t end = FindLineEnd(first, limit + Tolerance, isWhole);
    Line line{first, end, 0};
    float spaces = 0;
    for (size_t i = first; i < end; i++) {
      spaces += AdvanceOf(glyphs[i]);
      // Spaces count only once something visible follows: advances of 10, 10 and a last space of 5
      // make a width of 20.
      if (!glyphs[i].isSpace) line.width += std::exchange(spaces, 0);
    }
    found.push_back(line);
    first = end;
  } while (first < glyphs.size() && glyphs[first].face);
  return found;
}

bool LaidText::FillLines() {
  const auto& glyphs = text->Glyphs();
  bool isWhole = true;
  lines.clear();
  for (size_t first = 0; first < glyphs.size();) {
    for (const Line& line : LinesOfParagraph(first, style.wraps ? box.x : Unlimited, isWhole)) lines.push_back(line);
    first = lines.back().end;
    const bool isEnded = first < glyphs.size();
    first += isEnded;
    if (isEnded && first == glyphs.size()) lines.push_back({first, first, 0});
  }
  // Even an empty text has a line; Height, LineOf and IndexAt rely on it.
  if (lines.empty()) lines.push_back({0, 0, 0});
  return isWhole;
}

// Each paragraph becomes as narrow as it can without another line, so that no word stands alone below the others.
void LaidText::BalanceLines() {
  for (auto first = lines.begin(); first != lines.end();) {
    // Collects the lines of one paragraph, which follow each other without a gap.
    auto next = first + 1;
    while (next != lines.end() && next->first == std::prev(next)->end) next++;
    const auto count = next - first;
    // The width of the box is known to work and 0 is not. A paragraph of one line starts with both
    // at 0 and is skipped.
    float narrow = 0, wide = count > 1 ? box.x : 0;
    // Halves the range until it is within a quarter of the font size: a box of 300 at size 20
    // takes six tries, the first at 150.
    while (wide - narrow > size / 4) {
      const float middle = (narrow + wide) / 2;
      bool isWhole = true;
      const auto balanced = LinesOfParagraph(first->first, middle, isWhole);
      // With the same count the new lines can overwrite the old ones in place. A width that tears
      // a word is refused.
      if (isWhole && std::ssize(balanced) == count) {
        std::ranges::copy(balanced, first);
        wide = middle;
      } else {
        narrow = middle;
      }
    }
    first = next;
  }
}

float LaidText::Height() const {
  // The first line has its full height and the spacing applies to the others: three lines at size
  // 20 with spacing 1.5 make 24 * (1 + 2 * 1.5) = 96.
  return size * LineHeight * (1 + static_cast<float>(lines.size() - 1) * style.lineSpacing);
}

bool LaidText::Fits() {
  const bool isWhole = FillLines();
  // Needed where the text does not wrap, as lines are then filled without a limit.
  const auto isNarrow = [&](const Line& line) { return line.width <= box.x + Tolerance; };
  return isWhole && Height() <= box.y + Tolerance && std::ranges::all_of(lines, isNarrow);
}

// Searches whole sizes by halving, which supposes that what fits at one size fits at the smaller
// ones. If none fits, the smallest is used and the text overflows.
void LaidText::FindSize() {
  int low = static_cast<int>(style.minSize), high = std::max(low, static_cast<int>(style.maxSize));
  while (low < high) {
    // Rounds up, or a range such as 10 to 11 would try 10 forever.
    const int middle = (low + high + 1) / 2;
    size = static_cast<float>(middle);
    if (Fits()) {
      low = middle;
    } else {
      high = middle - 1;
    }
  }
  size = static_cast<float>(low);
  // The size tried last may have been too large, so the lines are filled again.
  FillLines();
}

void LaidText::PlaceLines() {
  const float step = size * LineHeight * style.lineSpacing;
  if (style.isTruncated && box.y < Height()) {
    // Lines of 24 in a box of 60 give 36 / 24 = 1 after the first, so two remain. The first line
    // stays even when it is too high itself.
    const auto room = static_cast<size_t>(std::max(0.0f, (box.y + Tolerance - size * LineHeight) / step)) + 1;
    if (room < lines.size()) {
      lines.resize(room);
      isComplete = false;
    }
  }
  // The height is taken anew, as lines may have been cut. When the text is too high, free is
  // negative: at the bottom it sticks out above, in the middle on both sides.
  const float height = Height(), free = box.y - height;
  const float top = box.y - (style.alignY == AlignY::Top ? 0 : style.alignY == AlignY::Middle ? free / 2 : free);
  float left = Unlimited, right = -Unlimited;
  for (size_t i = 0; i < lines.size(); i++) {
    Line& line = lines[i];
    // In a box without a limit there is no edge to align to, so lines start at 0.
    const float room = std::isfinite(box.x) ? box.x - line.width : 0;
    line.x = style.alignX == AlignX::Left ? 0 : style.alignX == AlignX::Center ? room / 2 : room;
    line.base = top - size * Ascent - static_cast<float>(i) * step;
    left = std::min(left, line.x);
    right = std::max(right, line.x + line.width);
  }
  bounds = {left, top - height, right - left, height};
}

int LaidText::StartOf(const Line& line) const {
  const auto& glyphs = text->Glyphs();
  // The empty last line has no glyph and starts at the end of the text.
  return line.first < glyphs.size() ? glyphs[line.first].index : static_cast<int>(text->Source().text.size());
}

// The last line that starts at or before the index, so a line end belongs to the line it closes.
const LaidText::Line& LaidText::LineOf(int index) const {
  size_t found = 0;
  for (size_t i = 1; i < lines.size(); i++)
    if (StartOf(lines[i]) <= index) found = i;
  return lines[found];
}

std::vector<int> LaidText::LineStarts() const {
  std::vector<int> starts;
  for (const Line& line : lines) starts.push_back(text->Source().sources[static_cast<size_t>(StartOf(line))]);
  return starts;
}

// Holds only for layouts from TextLayout::Of, which makes them as LaidText.
std::vector<int> LineStarts(const TextLayout& layout) { return static_cast<const LaidText&>(layout).LineStarts(); }

Rect LaidText::CaretAt(int index) const {
  const auto& sources = text->Source().sources;
  // An index inside a tag goes on to the next shown character: for "<b>ab</b>" the sources are 3,
  // 4 and 9, so 1 leads to place 0 and 5 to the end.
  const int place = static_cast<int>(std::ranges::lower_bound(sources, index) - sources.begin());
  const Line& line = LineOf(place);
  float x = line.x;
  for (size_t i = line.first; i < line.end && text->Glyphs()[i].index < place; i++) x += AdvanceOf(text->Glyphs()[i]);
  return {x - 1, line.base - size * (LineHeight - Ascent), 2, size * LineHeight};
}

int LaidText::IndexAt(Vector2 point) const {
  const auto isAbove = [&](const Line& line) { return point.y >= line.base - size * (LineHeight - Ascent); };
  auto line = std::ranges::find_if(lines, isAbove);
  // A point below all lines counts for the last; one above them has already met the first.
  if (line == lines.end()) line--;
  const auto& glyphs = text->Glyphs();
  size_t i = line->first;
  for (float x = line->x; i < line->end; i++) {
    const float advance = AdvanceOf(glyphs[i]);
    // The left half of a glyph means the place before it, the right half the one after.
    if (point.x < x + advance / 2) break;
    x += advance;
  }
  // A line that wraps ends before its last space, as the place after it is the start of the next line.
  if (i == line->end && i > line->first && i < glyphs.size() && glyphs[i].face) i--;
  const int index = i < glyphs.size() ? glyphs[i].index : static_cast<int>(text->Source().text.size());
  return text->Source().sources[static_cast<size_t>(index)];
}

// Text that is being scaled is drawn from the nearest pictures until it keeps its size for two frames.
const TextMesh& LaidText::Mesh(float scale) const {
  // At size 20 this allows scales from 0.35 to 20.
  scale = std::clamp(scale, SmallestPicture / size, LargestPicture / size);
  const int epoch = GlyphCache::Current().Epoch();
  // Their pointers may lead to pictures that are gone.
  std::erase_if(meshes, [&](const TextMesh& mesh) { return mesh.epoch != epoch; });
  for (const TextMesh& mesh : meshes) {
    if (std::abs(mesh.scale / scale - 1) < 0.002f) return mesh;
  }
  // A new scale is only noted at first and an older mesh stretched for it, if the ratio allows.
  // When the same scale comes again, its own mesh is built.
  if (!meshes.empty() && std::exchange(wantedScale, scale) != scale) {
    const float ratio = scale / meshes.back().scale;
    if (ratio > 0.5f && ratio < 1.25f) return meshes.back();
  }
  if (meshes.size() > 3) meshes.erase(meshes.begin());
  TextMesh mesh{.scale = scale};
  BuildMesh(mesh);
  // Building may have thrown out pictures, but none that this mesh uses.
  mesh.epoch = GlyphCache::Current().Epoch();
  return meshes.emplace_back(std::move(mesh));
}

void LaidText::BuildMesh(TextMesh& mesh) const {
  const float stroke = style.outline ? style.outline->width * mesh.scale : 0;
  const auto add = [&](std::vector<TextMesh::Glyph>& to, GlyphKey key, Vector2 place, const std::optional<Color>& color,
                       int index) {
    GlyphPicture& picture = GlyphCache::Current().Get(key);
    if (picture.spot.width == 0) return;
    // The pointer stays good while the map grows, as its entries do not move; only erasing ends
    // it.
    to.push_back({&picture, place + Vector2{static_cast<float>(picture.left), static_cast<float>(picture.bottom)},
                  color, index});
  };
  for (const Line& line : lines) {
    float pen = line.x;
    for (size_t i = line.first; i < line.end; i++) {
      const ShapedText::Glyph& glyph = text->Glyphs()[i];
      const RichText::Look& look = text->Source().spans[static_cast<size_t>(glyph.span)].look;
      const float glyphSize = SizeOf(glyph), pixels = glyphSize * mesh.scale;
      const Vector2 exact = (Vector2{pen, line.base} + glyph.offset * glyphSize) * mesh.scale;
      const float steps = pixels < FinelyPlaced ? 4 : 1;
      // In quarters, 10.3 becomes 10.25, which is place 10 with phase 1, and 10.9 becomes 11 with
      // phase 0.
      const float x = std::floor(exact.x * steps + 0.5f) / steps;
      const Vector2 place{std::floor(x), std::floor(exact.y + 0.5f)};
      // The scale is limited by the size of the whole text, so a tag can still ask for more. The
      // cap of 800 pixels gives 51200, which fits the 16 bits of the key.
      GlyphKey key{.face = glyph.face,
                   .glyph = glyph.glyph,
                   .size = static_cast<uint16_t>(std::min(pixels, LargestPicture * 2) * 64),
                   .phase = static_cast<uint8_t>((x - place.x) * 4),
                   .isItalic = look.isItalic,
                   .stroke = 0};
      add(mesh.fill, key, place, look.color, glyph.index);
      key.stroke = static_cast<uint16_t>(stroke * 64);
      if (key.stroke) add(mesh.outline, key, place, std::nullopt, glyph.index);
      // The pen keeps its unrounded place, so rounding does not add up along the line.
      pen += AdvanceOf(glyph);
    }
  }
}

namespace {

struct LayoutKey {
  std::string text;
  TextStyle style;
  Vector2 box;
  bool operator==(const LayoutKey&) const = default;
};
struct LayoutHash {
  size_t operator()(const LayoutKey& key) const {
    const std::hash<float> number;
    // The rest of the style is left to the comparison of the keys.
    return std::hash<std::string>()(key.text) ^ number(key.style.size) * 3 ^ number(key.box.x) * 5 ^
           number(key.box.y) * 7;
  }
};

}  // namespace

// Servers may send millions of letters, which would take minutes to lay out. Nobody reads as far as they are cut.
TextLayoutPtr TextLayout::Of(std::string_view utf8, const TextStyle& style, Vector2 box) {
  constexpr int longest = 10'000;
  // A character has at most four bytes in UTF-8, so this many bytes hold more than the longest
  // text.
  if (utf8.size() > longest * 4) return Of(Substring(utf8, 0, longest), style, box);
  static auto& cache = *new FrameCache<LayoutKey, LaidText, LayoutHash>;
  return cache.Get({std::string(utf8), style, box},
                   [&] { return std::make_shared<LaidText>(ShapedText::Of(utf8, style), style, box); });
}

Vector2 TextLayout::PreferredSize(std::string_view utf8, const TextStyle& style, float width) {
  if (utf8.empty()) return {};
  TextStyle natural = style;
  natural.alignX = AlignX::Left;
  natural.alignY = AlignY::Top;
  natural.fitsBox = natural.isTruncated = false;
  // A text that fits itself to its box is measured at the largest size it may take.
  if (style.fitsBox) natural.size = style.maxSize;
  const Vector2 size = Of(utf8, natural, {width, 0})->Bounds().Size();
  // Rounded up, so that a box of this size holds the text.
  return {std::ceil(size.x), std::ceil(size.y)};
}

}  // namespace Engine
