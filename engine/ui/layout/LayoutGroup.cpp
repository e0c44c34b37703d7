/*
 * Places the children of an object in a row, a column or a grid, and tells how much room that
 * takes. For a line, the children's wishes are gathered, divided into spans along each axis and
 * turned into places; the width comes first because heights depend on it. The wishes of a group
 * are built from the same steps as its arrangement, so nested groups agree on the result.
 * Positions are counted from the upper left corner until Place converts them.
 */
#include "engine/ui/layout/LayoutGroup.h"

#include "engine/core/scene/SceneObject.h"
#include "engine/ui/layout/LayoutElements.h"

namespace Engine {

namespace {

// How much of the free space lies before something that is aligned that way.
float Before(AlignX align) { return align == AlignX::Left ? 0 : align == AlignX::Center ? 0.5f : 1; }
// Counted from the top, as the rows are.
float Before(AlignY align) { return align == AlignY::Top ? 0 : align == AlignY::Middle ? 0.5f : 1; }

// The size that an object has, or that its fitter is going to give it.
float OwnSize(const SceneObject& object, bool isWidth, float width) {
  // A child's fitter runs only after its parent group has placed it, so the size on the transform
  // may be outdated. The fitter's result is worked out ahead here.
  const auto fitter = object.GetComponent<ContentSizeFitter>();
  const Vector2 size = object.GetTransform().Size();
  if (!fitter || !fitter->IsEnabled()) return isWidth ? size.x : size.y;
  const auto fit = isWidth ? fitter->Horizontal() : fitter->Vertical();
  if (fit == ContentSizeFitter::Fit::None) return isWidth ? size.x : size.y;
  const Wish wish = isWidth ? Layout::WidthWish(object) : Layout::HeightWish(object, width);
  return fit == ContentSizeFitter::Fit::Least ? wish.least : wish.preferred;
}

// Divides a room among members: first what each needs, then what it prefers, then the rest by their shares.
std::vector<float> Share(const std::vector<Wish>& wishes, float room) {
  Wish sum;
  for (const Wish& wish : wishes) {
    sum.least += wish.least;
    sum.preferred += wish.preferred;
    sum.share += wish.share;
  }
  // How far the room falls short of all preferred sizes, but no further than the least ones allow.
  // If even those don't fit, each member gets its least and the line runs over.
  const float missing = sum.preferred - std::max(room, sum.least);
  // Members with 20 to 60 and 40 to 100 in a room of 110 lack 50 of the 100 they can give up, so
  // each gives up half of its own: 40 and 70. The divisor can't be zero here, as something missing
  // means that preferred exceeds least.
  const float cut = missing > 0 ? missing / (sum.preferred - sum.least) : 0;
  // In a room of 200 the same two have 40 left over; shares of 1 and 3 make them 70 and 130.
  // Without shares the rest stays free.
  const float extra = missing < 0 && sum.share > 0 ? -missing / sum.share : 0;
  std::vector<float> lengths;
  for (const Wish& wish : wishes)
    lengths.push_back(wish.preferred - (wish.preferred - wish.least) * cut + wish.share * extra);
  return lengths;
}

}  // namespace

void LayoutGroup::SetPadding(const Padding& value) {
  if (value == padding) return;
  padding = value;
  Changed();
}
void LayoutGroup::SetAlign(AlignX x, AlignY y) {
  alignX = x;
  alignY = y;
  Changed();
}

void LayoutGroup::OnCopied(const Component& original) {
  const auto& other = static_cast<const LayoutGroup&>(original);
  padding = other.padding;
  alignX = other.alignX;
  alignY = other.alignY;
}

std::vector<SceneObject*> LayoutGroup::Members() const {
  std::vector<SceneObject*> members;
  for (auto* child : GetObject().Children()) {
    // Only the child's own switch counts.
    if (!child->IsActiveSelf()) continue;
    const auto element = child->GetComponent<LayoutElement>();
    if (!element || !element->IgnoresLayout()) members.push_back(child);
  }
  return members;
}

void LayoutGroup::Place(SceneObject& child, Vector2 corner, Vector2 size) const {
  auto& transform = child.GetTransform();
  // With both anchors in one point, the size delta is the size itself.
  transform.SetAnchors({0, 1}, {0, 1});
  transform.SetSizeDelta(size);
  const Vector2 pivot = transform.Pivot();
  // The y axis points up while the corner counts down, hence the minus. A corner at (10, 20) with
  // size (100, 40) and a central pivot gives (60, -40).
  transform.SetAnchoredPosition({corner.x + size.x * pivot.x, -corner.y - size.y * (1 - pivot.y)});
}

void LinearLayout::SetSpacing(float value) {
  if (value == spacing) return;
  spacing = value;
  Changed();
}
void LinearLayout::SetControls(bool width, bool height) {
  controlsWidth = width;
  controlsHeight = height;
  Changed();
}
void LinearLayout::SetExpands(bool width, bool height) {
  expandsWidth = width;
  expandsHeight = height;
  Changed();
}

// The members are unsigned, so subtracting 1 from none would wrap around to a huge number.
float LinearLayout::Gaps(size_t members) const { return members > 1 ? spacing * static_cast<float>(members - 1) : 0; }

std::vector<Wish> LinearLayout::Wishes(const std::vector<SceneObject*>& members, bool isWidth,
                                       const std::vector<Span>& widths) const {
  std::vector<Wish> wishes;
  for (size_t i = 0; i < members.size(); i++) {
    // For heights, the widths must hold one span for each member, in the same order.
    const float width = isWidth ? 0 : widths[i].length;
    if (isWidth ? controlsWidth : controlsHeight) {
      wishes.push_back(isWidth ? Layout::WidthWish(*members[i]) : Layout::HeightWish(*members[i], width));
    } else {
      const float size = OwnSize(*members[i], isWidth, width);
      // Least and preferred are equal and the share is 0, so a member that isn't controlled is
      // never squeezed or stretched.
      wishes.push_back({size, size});
    }
  }
  return wishes;
}

Wish LinearLayout::Together(const std::vector<Wish>& wishes, bool isMain) const {
  Wish all;
  for (const Wish& wish : wishes) {
    // Along the line the members add up, across it the largest decides: 50 and 70 with a spacing
    // of 10 need 130 in a row's width, but 70 in a column's.
    const auto add = [isMain](float& total, float one) { total = isMain ? total + one : std::max(total, one); };
    add(all.least, wish.least);
    add(all.preferred, wish.preferred);
    add(all.share, wish.share);
  }
  const float gaps = isMain ? Gaps(wishes.size()) : 0;
  all.least += gaps;
  all.preferred += gaps;
  return all;
}

std::vector<LinearLayout::Span> LinearLayout::Divide(const std::vector<Wish>& wishes, bool isWidth, float room) const {
  const bool isMain = isWidth == isRow, controls = isWidth ? controlsWidth : controlsHeight;
  const bool expands = isWidth ? expandsWidth : expandsHeight;
  const float before = isWidth ? Before(alignX) : Before(alignY);
  auto claims = wishes;
  // Expanding gives each member at least one share, so the slots take up the whole line.
  for (Wish& claim : claims)
    if (expands) claim.share = std::max(claim.share, 1.0f);

  // Across the line, each member has the full room to itself.
  std::vector<float> slots(wishes.size(), room);
  if (isMain) slots = Share(claims, room - Gaps(wishes.size()));
  float free = room - Gaps(wishes.size());
  for (const float slot : slots) free -= slot;

  std::vector<Span> spans;
  // What no slot has taken goes before the first member by the alignment. If the members run over,
  // this is negative and the excess is split in the same way.
  float at = isMain ? free * before : 0;
  for (size_t i = 0; i < wishes.size(); i++) {
    // Across the line, a controlled member fills the room only if it has a share; otherwise it
    // stops at its preferred size.
    const bool fills = controls && (isMain || claims[i].share > 0);
    const float length = fills      ? slots[i]
                         : controls ? std::clamp(slots[i], wishes[i].least, wishes[i].preferred)
                                    : wishes[i].preferred;
    // A member smaller than its slot is aligned within it. Two of 50 that expand in 300 without
    // spacing get slots of 150 and, when centred, start at 50 and 200.
    spans.push_back({at + (slots[i] - length) * before, length});
    if (isMain) at += slots[i] + spacing;
  }
  return spans;
}

void LinearLayout::Arrange() {
  auto members = Members();
  const Vector2 size = GetObject().GetTransform().Size();
  // Widths first: the heights are asked for at exactly these widths.
  const auto widths = Divide(Wishes(members, true, {}), true, size.x - padding.left - padding.right);
  const auto heights = Divide(Wishes(members, false, widths), false, size.y - padding.top - padding.bottom);
  for (size_t i = 0; i < members.size(); i++)
    Place(*members[i], {padding.left + widths[i].start, padding.top + heights[i].start},
          {widths[i].length, heights[i].length});
}

Wish LinearLayout::WidthWish() const {
  Wish wish = Together(Wishes(Members(), true, {}), isRow);
  wish.least += padding.left + padding.right;
  wish.preferred += padding.left + padding.right;
  return wish;
}

Wish LinearLayout::HeightWish(float width) const {
  const auto members = Members();
  // Divides the width as Arrange would, so the height fits the widths that the members are really
  // going to have.
  const auto widths = Divide(Wishes(members, true, {}), true, width - padding.left - padding.right);
  Wish wish = Together(Wishes(members, false, widths), !isRow);
  wish.least += padding.top + padding.bottom;
  wish.preferred += padding.top + padding.bottom;
  return wish;
}

void LinearLayout::OnCopied(const Component& original) {
  LayoutGroup::OnCopied(original);
  const auto& other = static_cast<const LinearLayout&>(original);
  spacing = other.spacing;
  controlsWidth = other.controlsWidth;
  controlsHeight = other.controlsHeight;
  expandsWidth = other.expandsWidth;
  expandsHeight = other.expandsHeight;
}

void GridLayout::SetCellSize(Vector2 value) {
  if (value == cellSize) return;
  cellSize = value;
  Changed();
}
void GridLayout::SetSpacing(Vector2 value) {
  if (value == spacing) return;
  spacing = value;
  Changed();
}
void GridLayout::SetColumns(int value) {
  if (value == columns) return;
  columns = value;
  Changed();
}

int GridLayout::ColumnsIn(float width) const {
  if (columns > 0) return columns;
  // A row has one gap less than cells, so one more spacing is added to count in whole steps: 320
  // wide with cells of 100 and gaps of 10 gives 330 / 110 = 3.
  const float room = width - padding.left - padding.right + spacing.x;
  // The small addition keeps rounding errors from losing a column that just fits. At least one
  // column remains, as the callers divide by the result.
  return std::max(1, static_cast<int>((room + 0.01f) / std::max(cellSize.x + spacing.x, 1.0f)));
}

void GridLayout::Arrange() {
  const auto members = Members();
  const int count = static_cast<int>(members.size());
  const Vector2 size = GetObject().GetTransform().Size(), step = cellSize + spacing;
  // Rounded up, so a partly filled row counts: 7 members in threes make 3 rows.
  const int inRow = ColumnsIn(size.x), rows = (count + inRow - 1) / inRow;
  const auto used = [](int cells, float each, float gap) { return static_cast<float>(cells) * each - gap; };
  // A single row that isn't full is aligned by the cells it has. With several rows the full width
  // counts, and the last one starts at the same left edge.
  const Vector2 free{size.x - padding.left - padding.right - used(std::min(inRow, count), step.x, spacing.x),
                     size.y - padding.top - padding.bottom - used(rows, step.y, spacing.y)};
  const Vector2 corner{padding.left + free.x * Before(alignX), padding.top + free.y * Before(alignY)};
  for (int i = 0; i < count; i++) {
    // Fills row by row: with 3 in a row, member 4 stands in column 1 of row 1, both counted from
    // 0.
    const Vector2 cell{static_cast<float>(i % inRow), static_cast<float>(i / inRow)};
    Place(*members[i], corner + cell * step, cellSize);
  }
}

Wish GridLayout::WidthWish() const {
  const int count = static_cast<int>(Members().size()), inRow = columns > 0 ? std::min(columns, count) : count;
  const float padded = padding.left + padding.right - spacing.x, step = cellSize.x + spacing.x;
  // With a free number of columns, one column is the least and all members side by side are
  // preferred: 5 cells of 100 with gaps of 10 give 100 and 540. Fixed columns leave no choice, so
  // both are equal.
  return {padded + step * (columns > 0 ? static_cast<float>(inRow) : 1.0f), padded + step * static_cast<float>(inRow)};
}

Wish GridLayout::HeightWish(float width) const {
  const int count = static_cast<int>(Members().size()), inRow = ColumnsIn(width);
  const auto rows = static_cast<float>((count + inRow - 1) / inRow);
  // Without members there is no gap to take away, so the limit at 0 leaves just the padding.
  const float height = padding.top + padding.bottom + std::max(0.0f, rows * (cellSize.y + spacing.y) - spacing.y);
  return {height, height};
}

void GridLayout::OnCopied(const Component& original) {
  LayoutGroup::OnCopied(original);
  const auto& other = static_cast<const GridLayout&>(original);
  cellSize = other.cellSize;
  spacing = other.spacing;
  columns = other.columns;
}

}  // namespace Engine
