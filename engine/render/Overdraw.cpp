/*
 * Walks each pass from its last call to its first and notes in a grid of bits which cells of the
 * target are covered by solid rectangles drawn later. AddTexture, Learn and CopyTexture keep the
 * coarse maps of ink and gaps; Trim reads them along with the grid to drop or cut up rectangles
 * and triangles. What isn't known counts as having both ink and gaps, so doubt leads to drawing.
 * The grid and the scratch vectors are members that the steps share, so calls to Trim must not
 * overlap.
 */
#include "engine/render/Overdraw.h"

#include <bit>
#include <cmath>
#include <numeric>

namespace Engine {

// In pixels. A target's cells are larger when it is too wide for a Row.
static constexpr int MapCell = 8, SmallestCell = 16, CellsInRow = 64;
// Smaller rectangles are drawn whole or not at all.
static constexpr float SmallestToCut = 4'000;
// Triangles are halved until no side is longer than this: in pixels of the target, and in those of their texture.
static constexpr float LongestSide = 72, LongestSideOnTexture = 32;
// The square of how much longer a side can sensibly be; beyond that there would be no end of halves.
static constexpr float MostExcess = 64 * 64;
// Smoothing mixes in the neighbouring pixel of a texture, and a shader may look two further.
static constexpr float Reach = 1, ShaderReach = 3;

namespace {

// From the first cell up to, but without, the end.
struct Cells {
  int first, end;

  // Rounds outwards, so a cell that is touched at all counts: 10 to 100 in cells of 16 gives 0 up
  // to 7. Something wholly outside gives an empty range.
  static Cells Touching(float from, float to, int size, int count) {
    const auto cell = [&](float at) { return static_cast<int>(std::clamp(at, 0.0f, static_cast<float>(count))); };
    return {cell(std::floor(from / static_cast<float>(size))), cell(std::ceil(to / static_cast<float>(size)))};
  }
  // The last cell may reach beyond the target, where nothing needs to be filled.
  static Cells Within(float from, float to, float limit, int size) {
    const auto side = static_cast<float>(size);
    // Rounds inwards, since only a cell that is filled completely may hide what is behind it: 10
    // to 100 in cells of 16 gives 1 up to 6, which is pixels 16 to 96.
    return {static_cast<int>(std::ceil(std::clamp(from, 0.0f, limit) / side)),
            static_cast<int>(to >= limit ? std::ceil(limit / side) : std::max(to, 0.0f) / side)};
  }
  // Beyond its edge a texture goes on as it ends.
  static Cells Sampled(float a, float b, int count, float reach) {
    const Cells cells = Touching(std::min(a, b) - reach, std::max(a, b) + reach, MapCell, count);
    // A range wholly outside the texture still gets the cell at that edge, so the result isn't
    // empty.
    return {std::min(cells.first, count - 1), std::max(cells.end, 1)};
  }
  // Cells 2 up to 5 give the bits 11100. The empty range is handled first because it would shift
  // by 64, which is undefined.
  uint64_t Bits() const { return end <= first ? 0 : ~uint64_t{0} >> (CellsInRow - (end - first)) << first; }
};

}  // namespace

// A rectangle of one colour whose picture stands as upright as itself.
struct Overdraw::Upright {
  // Two corners are enough, as Of accepts only rectangles whose other two combine their
  // coordinates. The cells are filled in by Trim before LookAt and AddPieces use them.
  DrawVertex low, high;
  Cells columns{}, rows{};

  // As DrawRecorder::Upright writes it.
  static std::optional<Upright> Of(const DrawList& list, const uint32_t* index) {
    const uint32_t first = index[0], pattern[] = {first, first + 1, first + 2, first, first + 2, first + 3};
    if (!std::ranges::equal(pattern, std::span(index, 6))) return std::nullopt;
    const DrawVertex* corner = &list.vertices[first];
    const auto takes = [&](const DrawVertex& v, const DrawVertex& x, const DrawVertex& y) {
      return v.position == Vector2{x.position.x, y.position.y} && v.uv == Vector2{x.uv.x, y.uv.y} &&
             v.place[0] == x.place[0] && v.place[1] == y.place[1] && v.color == x.color && v.color == y.color;
    };
    if (!takes(corner[1], corner[2], corner[0]) || !takes(corner[3], corner[0], corner[2])) return std::nullopt;
    // Strictly ascending, so At never divides by zero. A mirrored rectangle fails here and is
    // handled as two triangles.
    if (!(corner[0].position.x < corner[2].position.x && corner[0].position.y < corner[2].position.y))
      return std::nullopt;
    return Upright{corner[0], corner[2]};
  }

  // The nearest place within it.
  DrawVertex At(int x, int y) const {
    // The colour is the same at all corners, so only position, picture and place are interpolated.
    // Clamping keeps pieces made of whole cells from reaching beyond the rectangle.
    DrawVertex v = low;
    v.position = {std::clamp(static_cast<float>(x), low.position.x, high.position.x),
                  std::clamp(static_cast<float>(y), low.position.y, high.position.y)};
    const Vector2 part = (v.position - low.position) / (high.position - low.position);
    v.uv += (high.uv - low.uv) * part;
    v.place[0] += (high.place[0] - low.place[0]) * part.x;
    v.place[1] += (high.place[1] - low.place[1]) * part.y;
    return v;
  }
};

void Overdraw::AddTexture(TextureId texture, int width, int height) {
  const int columns = (width + MapCell - 1) / MapCell, rows = (height + MapCell - 1) / MapCell;
  // Until Learn has seen a cell it is Mixed, which neither lets anything be dropped nor hides
  // anything.
  maps[texture] = {width, height, columns, rows, std::vector<uint8_t>(static_cast<size_t>(columns * rows), Mixed)};
}

// Joins one row of pixels into the running OR and AND of each column. The copy is there because
// the bytes need not be aligned for a 32-bit read.
[[clang::no_sanitize("address", "undefined")]] static void Gather(const uint8_t* row, int width, uint32_t* any,
                                                                  uint32_t* all) {
  for (int x = 0; x < width; x++) {
    uint32_t pixel;
    __builtin_memcpy(&pixel, row + x * 4, 4);
    any[x] |= pixel;
    all[x] &= pixel;
  }
}

// Judges only cells that the upload covers fully. With y 4 and height 20, the cells at 8 and 16
// are judged and the one at 0 becomes Mixed. The rectangle must lie within the texture's size, as
// the cells are indexed directly.
void Overdraw::Learn(TextureId texture, int x, int y, int width, int height, const uint8_t* pixels) {
  const auto found = maps.find(texture);
  if (found == maps.end()) return;
  Map& map = found->second;
  std::vector<uint32_t> any, all;  // the bits that the pixels of a column have
  for (int top = y / MapCell * MapCell; top < y + height; top += MapCell) {
    // The last cell ends with the texture, so a partial one at the edge can still be judged.
    const int bottom = std::min(top + MapCell, map.height);
    const bool hasRows = top >= y && bottom <= y + height;
    any.assign(static_cast<size_t>(width), 0);
    all.assign(static_cast<size_t>(width), ~0u);
    for (int row = top; hasRows && row < bottom; row++)
      Gather(pixels + static_cast<size_t>(row - y) * static_cast<size_t>(width) * 4, width, any.data(), all.data());
    for (int left = x / MapCell * MapCell; left < x + width; left += MapCell) {
      const int right = std::min(left + MapCell, map.width);
      uint8_t& cell = map.cells[static_cast<size_t>(top / MapCell * map.columns + left / MapCell)];
      cell = Mixed;  // when it is shared with a neighbour in the atlas
      if (!hasRows || left < x || right > x + width) continue;
      const uint32_t ink = std::reduce(any.data() + (left - x), any.data() + (right - x), 0u, std::bit_or());
      const uint32_t common = std::reduce(all.data() + (left - x), all.data() + (right - x), ~0u, std::bit_and());
      // Premultiplied pixels that are clear are 0 in all bytes, so any bit is ink. The top byte is
      // alpha; it stays 255 in the AND only if every pixel is fully opaque.
      cell = (ink ? Ink : 0) | (common >> 24 == 255 ? 0 : Gaps);
    }
  }
}

void Overdraw::CopyTexture(TextureId from, TextureId to) {
  if (!maps.contains(from) || !maps.contains(to)) return;
  const Map& old = maps[from];
  Map& larger = maps[to];
  // Dividing rounds down to whole cells. A partial cell at the old edge says nothing about the
  // rest of that cell in the larger texture, so it isn't copied.
  for (int row = 0; row < old.height / MapCell; row++)
    std::copy_n(old.cells.begin() + row * old.columns, old.width / MapCell,
                larger.cells.begin() + row * larger.columns);
}

// Goes from the front to the back, so the indices are gathered backwards and turned around at the end.
const DrawList& Overdraw::Trim(const DrawList& list, const std::function<Habits(const Material&)>& habitsOf) {
  // The old vertices keep their numbers and new ones go behind them, so indices from the list stay
  // valid.
  trimmed.vertices = list.vertices;
  trimmed.passes = list.passes;
  trimmed.indices.clear();
  for (DrawPass& pass : trimmed.passes) {
    // The pass changes this texture, so its map would no longer be true for calls that show it
    // later.
    Forget(pass.target);
    // A width of 1920 needs cells of 32, which makes 60 columns; up to 1024 they stay at 16. More
    // than 64 would not fit the bits of a Row.
    cellSize = SmallestCell * std::max(1, (pass.width + SmallestCell * CellsInRow - 1) / (SmallestCell * CellsInRow));
    covered.assign(static_cast<size_t>((pass.height + cellSize - 1) / cellSize), 0);
    target = {static_cast<float>(pass.width), static_cast<float>(pass.height)};
    const auto start = static_cast<uint32_t>(trimmed.indices.size());
    for (auto call = pass.calls.rbegin(); call != pass.calls.rend(); ++call) {
      const size_t before = trimmed.indices.size();
      const Habits habits = call->material ? habitsOf(*call->material) : Habits{.keepsClear = true};
      // Clear parts may be left out only if drawing them changes nothing. An opaque call
      // overwrites what is behind it even there, so it gets no map.
      const auto map = habits.keepsClear && !call->isOpaque ? maps.find(call->texture) : maps.end();
      reach = call->material ? ShaderReach : Reach;
      Trim(*call, list, map == maps.end() ? nullptr : &map->second);
      call->indexCount = static_cast<uint32_t>(trimmed.indices.size() - before);
      // The shader may read anything drawn before it, even what later calls cover. So the earlier
      // calls, which come next in this walk, must be kept in full.
      if (call->indexCount > 0 && habits.looksBehind) std::ranges::fill(covered, 0);
    }
    std::reverse(trimmed.indices.begin() + start, trimmed.indices.end());
    std::erase_if(pass.calls, [](const DrawCall& call) { return call.indexCount == 0; });
    // Empty calls are gone by now, so the rest follow each other without gaps: counts of 6 and 12
    // begin at start and start + 6.
    for (uint32_t next = start; DrawCall & call : pass.calls)
      call.firstIndex = std::exchange(next, next + call.indexCount);
  }
  return trimmed;
}

// Rectangles begin at every sixth index, as a driver may look for them there: a single triangle gets an empty one
// beside it.
void Overdraw::Trim(const DrawCall& call, const DrawList& list, const Map* map) {
  auto& indices = trimmed.indices;
  // Counted from the call's own start. As it also runs at the end, each call adds a multiple of
  // six, and turning the indices around keeps rectangles aligned.
  const auto makeEven = [&, start = indices.size()] {
    if ((indices.size() - start) % 6) indices.insert(indices.end(), 3, 0);
  };
  const uint32_t* first = &list.indices[call.firstIndex];
  for (const uint32_t* end = first + call.indexCount; end > first;) {
    if (auto quad = end - first >= 6 ? Upright::Of(list, end - 6) : std::nullopt) {
      makeEven();
      // When this is false, the pieces that remain have been added already, or there are none.
      if (Trim(*quad, call, map))
        indices.insert(indices.end(), std::reverse_iterator(end), std::reverse_iterator(end - 6));
      end -= 6;
    } else {
      end -= 3;
      Trim(Triangle{end[0], end[1], end[2]}, map);
    }
  }
  makeEven();
}

static DrawVertex Halfway(DrawVertex v, const DrawVertex& other) {
  v.position = (v.position + other.position) * 0.5f;
  v.uv = (v.uv + other.uv) * 0.5f;
  // Averages four bytes at once: the shared bits plus half of the differing ones. The mask drops
  // bits that slide in from the next byte. For 3 and 6 that is 2 + 2 = 4.
  v.color = (v.color & other.color) + ((v.color ^ other.color) >> 1 & 0x7f7f7f7f);
  for (int i : {0, 1}) v.place[i] = (v.place[i] + other.place[i]) / 2;
  return v;
}

// Whether a side is halved depends on that side alone, so neighbours get the same corners and no crack opens.
void Overdraw::Trim(Triangle triangle, const Map* map) {
  // Triangles hold indices, not references, because adding a vertex may move them all.
  const auto corner = [&](size_t i) -> const DrawVertex& { return trimmed.vertices[triangle[i % 3]]; };
  if (IsHidden(corner(0).position, corner(1).position, corner(2).position) || (map && IsClear(triangle, *map))) return;
  size_t side = 0;
  float longest = 0;
  // Without a map, smaller triangles could not be found clear, so nothing is halved.
  for (size_t i = 0; map && i < 3; i++) {
    const Vector2 way = corner(i + 1).position - corner(i).position, onTexture = corner(i + 1).uv - corner(i).uv;
    const float square = Vector2::Dot(way, way), squareOnTexture = Vector2::Dot(onTexture, onTexture);
    // A side counts as too long only if it is so on both: 144 pixels showing 64 of the texture
    // gives 4 and is halved once, but showing 16 it gives 0.25 and stays.
    const float excess =
        std::min(square / (LongestSide * LongestSide), squareOnTexture / (LongestSideOnTexture * LongestSideOnTexture));
    if (excess > longest) {
      longest = excess;
      side = i;
    }
  }
  // Each halving divides the excess by 4, so a side is halved at most six times. Infinite or
  // undefined lengths also end here, and the triangle is kept whole.
  if (!(longest > 1 && longest < MostExcess)) {
    trimmed.indices.insert(trimmed.indices.end(), triangle.rbegin(), triangle.rend());
    return;
  }
  const auto middle = static_cast<uint32_t>(trimmed.vertices.size());
  trimmed.vertices.push_back(Halfway(corner(side), corner(side + 1)));
  const uint32_t opposite = triangle[(side + 2) % 3];
  // In each half the middle takes the place of one end, so both turn the same way round as the
  // whole.
  Trim({triangle[side], middle, opposite}, map);
  Trim({middle, triangle[(side + 1) % 3], opposite}, map);
}

bool Overdraw::IsClear(const Triangle& triangle, const Map& map) const {
  const auto uv = [&](size_t i) { return trimmed.vertices[triangle[i]].uv; };
  const auto [left, right] = std::minmax({uv(0).x, uv(1).x, uv(2).x});
  const auto [top, bottom] = std::minmax({uv(0).y, uv(1).y, uv(2).y});
  // Coordinates that aren't finite can't be turned into cells, so the triangle is kept.
  if (!std::isfinite(left + right + top + bottom)) return false;
  const Cells columns = Cells::Sampled(left, right, map.columns, reach);
  const Cells rows = Cells::Sampled(top, bottom, map.rows, reach);
  for (int y = rows.first; y < rows.end; y++)
    for (int x = columns.first; x < columns.end; x++)
      if (map.cells[static_cast<size_t>(y * map.columns + x)] & Ink) return false;
  return true;
}

bool Overdraw::IsHidden(Vector2 a, Vector2 b, Vector2 c) const {
  const auto [left, right] = std::minmax({a.x, b.x, c.x});
  const auto [bottom, top] = std::minmax({a.y, b.y, c.y});
  if (!std::isfinite(left + right + bottom + top)) return false;
  // Also true for what lies wholly outside the target, as no cell is left to be uncovered.
  const Row columns = Cells::Touching(left, right, cellSize, CellsInRow).Bits();
  const Cells rows = Cells::Touching(bottom, top, cellSize, static_cast<int>(covered.size()));
  for (int row = rows.first; row < rows.end; row++)
    if (columns & ~covered[static_cast<size_t>(row)]) return false;
  return true;
}

// True when it is to be drawn as it is; otherwise what is left of it has been added.
bool Overdraw::Trim(Upright& quad, const DrawCall& call, const Map* map) {
  const Vector2 low = quad.low.position, high = quad.high.position;
  // Returns before the cover is updated, so small rectangles hide nothing.
  if ((high.x - low.x) * (high.y - low.y) < SmallestToCut) return !IsHidden(low, high, high);
  quad.columns = Cells::Touching(low.x, high.x, cellSize, CellsInRow);
  quad.rows = Cells::Touching(low.y, high.y, cellSize, static_cast<int>(covered.size()));
  shown.assign(covered.size(), 0);
  // A material, a mask or a colour that isn't fully opaque may let through what is behind.
  const bool canCover = !call.material && !call.mask && quad.low.color >> 24 == 255;
  const Row fullColumns = Cells::Within(low.x, high.x, target.x, cellSize).Bits();
  const Cells fullRows = Cells::Within(low.y, high.y, target.y, cellSize);
  bool isWhole = true;
  for (int y = quad.rows.first; y < quad.rows.end; y++) {
    const auto row = static_cast<size_t>(y);
    // Without a map everything may have ink, but it is solid only if there is no texture or the
    // call is opaque.
    Look look{.inked = quad.columns.Bits(), .solid = call.texture && !call.isOpaque ? 0 : quad.columns.Bits()};
    // A row that is covered already needs no look at the map.
    if (map && look.inked & ~covered[row]) look = LookAt(quad, y, *map);
    shown[row] = look.inked & ~covered[row];
    isWhole = isWhole && shown[row] == quad.columns.Bits();
    // Comes after the row's shown cells are worked out, or the rectangle would hide itself.
    if (canCover && y >= fullRows.first && y < fullRows.end) covered[row] |= look.solid & fullColumns;
  }
  if (!isWhole) AddPieces(quad);
  return isWhole;
}

Overdraw::Look Overdraw::LookAt(const Upright& quad, int row, const Map& map) {
  const Cells rows =
      Cells::Sampled(quad.At(0, row * cellSize).uv.y, quad.At(0, (row + 1) * cellSize).uv.y, map.rows, reach);
  const Cells all = Cells::Sampled(quad.low.uv.x, quad.high.uv.x, map.columns, reach);
  mapColumns.assign(static_cast<size_t>(map.columns), 0);
  // Joins the map's rows under this row of the target first, so that each column below needs only
  // a single pass over them.
  uint8_t* const joined = mapColumns.data();
  for (int y = rows.first; y < rows.end; y++) {
    const uint8_t* cells = map.cells.data() + y * map.columns;
    for (int x = all.first; x < all.end; x++) joined[x] |= cells[x];
  }
  Look look{};
  float from = quad.low.uv.x;
  for (int column = quad.columns.first; column < quad.columns.end; column++) {
    const float to = quad.At((column + 1) * cellSize, 0).uv.x;
    // The right edge of one column becomes the left edge of the next. The reach makes neighbouring
    // ranges overlap, as smoothing reads across the border.
    const Cells under = Cells::Sampled(std::exchange(from, to), to, map.columns, reach);
    const int content = std::reduce(joined + under.first, joined + under.end, 0, std::bit_or());
    if (content & Ink) look.inked |= Row{1} << column;
    // Exactly Ink means that no cell under it has gaps.
    if (content == Ink) look.solid |= Row{1} << column;
  }
  return look;
}

// Each run of cells reaches up as far as the rows above have all of it.
void Overdraw::AddPieces(const Upright& quad) {
  for (int bottom = quad.rows.first; bottom < quad.rows.end; bottom++) {
    while (const Row cells = shown[static_cast<size_t>(bottom)]) {
      // Takes the lowest run of set bits: 1101110 gives cells 1 up to 4, and 5 and 6 come in the
      // next turn.
      const int left = std::countr_zero(cells), right = left + std::countr_one(cells >> left);
      const Row run = Cells{left, right}.Bits();
      int top = bottom;
      // Cells are cleared as they are taken, so pieces don't overlap and half-clear pixels aren't
      // blended twice. The bottom row holds the whole run, so each turn clears something and the
      // loop ends.
      for (; top < quad.rows.end && (shown[static_cast<size_t>(top)] & run) == run; top++)
        shown[static_cast<size_t>(top)] &= ~run;
      const auto first = static_cast<uint32_t>(trimmed.vertices.size());
      for (const auto& [x, y] : {std::pair{left, bottom}, {right, bottom}, {right, top}, {left, top}})
        trimmed.vertices.push_back(quad.At(x * cellSize, y * cellSize));
      // Written backwards, so that after the turn they have the pattern that Upright::Of looks
      // for.
      trimmed.indices.insert(trimmed.indices.end(), {first + 3, first + 2, first, first + 2, first + 1, first});
    }
  }
}

}  // namespace Engine
