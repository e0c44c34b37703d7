/*
 * Divides a large rectangle into shelves, each with a list of its free gaps. A new rectangle goes
 * onto a shelf in use of nearly its height, else onto a new one cut from an empty shelf, else onto
 * one in use that is high enough. Removed ones become gaps again, and empty neighbours merge, so
 * that their height can serve other sizes.
 */
#include "engine/render/AtlasPacker.h"

#include <algorithm>

namespace Engine {

AtlasPacker::AtlasPacker(int width, int height) : width(width), height(height) {
  shelves.push_back({0, height, {{0, width}}});
}

static std::vector<int>::size_type FirstGap(const auto& gaps, int width) {
  return static_cast<size_t>(std::ranges::find_if(gaps, [&](const auto& gap) { return gap.width >= width; }) -
                             gaps.begin());
}

// The lowest shelf in use that is high enough, but not higher than `tallest`.
AtlasPacker::Shelf* AtlasPacker::FindShelf(int wanted, int lowest, int tallest) {
  Shelf* best = nullptr;
  for (Shelf& shelf : shelves) {
    if (shelf.height < lowest || shelf.height > tallest || IsEmpty(shelf)) continue;
    if (best && best->height <= shelf.height) continue;
    if (FirstGap(shelf.gaps, wanted) < shelf.gaps.size()) best = &shelf;
  }
  return best;
}

AtlasPacker::Shelf* AtlasPacker::OpenShelf(int wanted) {
  const auto found = std::ranges::find_if(shelves, [&](auto& s) { return IsEmpty(s) && s.height >= wanted; });
  if (found == shelves.end()) return nullptr;
  // Kept as a number, since the insertion may move the shelves in memory. The rest below copies
  // the one full gap and so counts as empty, too.
  const auto index = found - shelves.begin();
  if (found->height > wanted) {
    const Shelf rest{found->y + wanted, found->height - wanted, found->gaps};
    found->height = wanted;
    shelves.insert(found + 1, rest);
  }
  return &shelves[static_cast<size_t>(index)];
}

std::optional<AtlasSpot> AtlasPacker::Add(int w, int h) {
  // Rounding lets similar heights share a shelf: a height of 33 opens one of 40, but takes one in
  // use of up to 48.
  const int step = h <= 32 ? 4 : h <= 128 ? 8 : 32;
  const int shelfHeight = std::min((h + step - 1) / step * step, height);
  if (w > width || h > height || w <= 0 || h <= 0) return std::nullopt;
  Shelf* shelf = FindShelf(w, h, shelfHeight + step);
  if (!shelf) shelf = OpenShelf(shelfHeight);
  if (!shelf) shelf = FindShelf(w, h, height);
  if (!shelf) return std::nullopt;

  const size_t index = FirstGap(shelf->gaps, w);
  Gap& gap = shelf->gaps[index];
  const AtlasSpot spot{gap.x, shelf->y, w, h};
  gap.x += w;
  gap.width -= w;
  if (gap.width == 0) shelf->gaps.erase(shelf->gaps.begin() + static_cast<std::ptrdiff_t>(index));
  usedArea += w * h;
  return spot;
}

// The upper edge alone identifies the shelf, so the spot must come from Add and not have been
// removed yet.
void AtlasPacker::Remove(const AtlasSpot& spot) {
  const auto shelf = std::ranges::find_if(shelves, [&](auto& s) { return s.y == spot.y; });
  auto& gaps = shelf->gaps;
  auto next = std::ranges::find_if(gaps, [&](const Gap& gap) { return gap.x > spot.x; });
  next = gaps.insert(next, {spot.x, spot.width});
  // The right neighbour comes first, so that the gap on the left then takes in both.
  if (next + 1 != gaps.end() && next->x + next->width == (next + 1)->x) {
    next->width += (next + 1)->width;
    gaps.erase(next + 1);
  }
  if (next != gaps.begin() && (next - 1)->x + (next - 1)->width == next->x) {
    (next - 1)->width += next->width;
    gaps.erase(next);
  }
  usedArea -= spot.width * spot.height;
  if (IsEmpty(*shelf)) JoinEmptyShelves(static_cast<size_t>(shelf - shelves.begin()));
}

void AtlasPacker::JoinEmptyShelves(size_t index) {
  const auto join = [&](size_t upper) {
    if (upper + 1 >= shelves.size() || !IsEmpty(shelves[upper]) || !IsEmpty(shelves[upper + 1])) return;
    shelves[upper].height += shelves[upper + 1].height;
    shelves.erase(shelves.begin() + static_cast<std::ptrdiff_t>(upper) + 1);
  };
  join(index);
  if (index > 0) join(index - 1);
}

void AtlasPacker::Enlarge(int newWidth, int newHeight) {
  if (newWidth > width) {
    for (Shelf& shelf : shelves) {
      // Two gaps that touch would make an empty shelf look used, so one that ends at the old edge
      // grows instead. `width` must stay the old one until the loop ends.
      if (!shelf.gaps.empty() && shelf.gaps.back().x + shelf.gaps.back().width == width) {
        shelf.gaps.back().width += newWidth - width;
      } else {
        shelf.gaps.push_back({width, newWidth - width});
      }
    }
    width = newWidth;
  }
  if (newHeight > height) {
    shelves.push_back({height, newHeight - height, {{0, width}}});
    height = newHeight;
    if (shelves.size() > 1) JoinEmptyShelves(shelves.size() - 2);
  }
}

}  // namespace Engine
