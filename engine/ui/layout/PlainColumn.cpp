/*
 * Stacks objects in rows and, when its own size is fixed, spreads the rows over several columns
 * and shrinks them to fit. Rows collects what is still to be placed, and the wishes, Arrange and
 * IsEmpty all start from it, so an object that is hidden or taken over drops out everywhere at
 * once. Arrange then either sizes the object to its rows or leaves the work to PlaceIntoRoom,
 * which tries column counts through Divide; Place does the positioning in both cases.
 */
#include "engine/ui/layout/PlainColumn.h"

#include <algorithm>

#include "engine/core/scene/SceneObject.h"
#include "engine/ui/looks/Backdrop.h"
#include "engine/ui/looks/Counterpart.h"

namespace Engine {

namespace {
constexpr float Gap = 10, Padding = 16, Caption = 26, WidestRow = 470;
constexpr float Bar = 130;
constexpr int MostColumns = 4;
}  // namespace

void PlainColumn::Add(SceneObject& member, bool continuesRow) {
  members.push_back({&member, continuesRow});
  // Stays true even when TakeOver has emptied the members; otherwise Rows would fall back to
  // arranging all children.
  hasMembers = true;
}

void PlainColumn::TakeOver(SceneObject& object, bool isPlaced) {
  if (const auto own = object.GetComponent<PlainColumn>()) own->KeepSize();
  const auto column = object.Parent() && isPlaced ? object.Parent()->GetComponent<PlainColumn>() : Ref<PlainColumn>();
  if (!column) return;
  std::erase_if(column->members, [&](const Member& member) { return member.object == &object; });
  // A column without members finds its objects among the children, so it has to remember which
  // ones to pass over.
  if (!column->hasMembers) column->placed.emplace_back(&object);
  if (column->members.empty() && column->panel) std::exchange(column->panel, {})->SetEnabled(false);
}

void PlainColumn::Dissolve(SceneObject& object) {
  // Children come first, so the columns deeper down are ended before this one.
  for (auto* child : object.Children()) Dissolve(*child);
  const auto column = object.GetComponent<PlainColumn>();
  if (!column) return;
  column->SetEnabled(false);
  if (column->panel) column->panel->SetEnabled(false);
  for (const Member& member : std::exchange(column->members, {})) {
    if (!member.object) continue;
    member.object->GetTransform().SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    member.object->GetTransform().SetAnchoredPosition({});
  }
}

PlainColumn::Column PlainColumn::Rows() const {
  Column rows;
  const auto add = [&rows](SceneObject& object, bool continuesRow) {
    if (!object.IsActiveSelf()) return;
    const Vector2 size = object.GetTransform().Size();
    // A row starts at -Gap because each object adds a Gap before itself: widths 100 and 50 give
    // -10 + 110 + 60 = 160, with one gap between them.
    if (!continuesRow || rows.empty() || rows.back().size.x + size.x > WidestRow) rows.push_back({{}, {-Gap, 0}});
    Row& row = rows.back();
    row.objects.push_back(&object);
    row.size = {row.size.x + Gap + size.x, std::max(row.size.y, size.y)};
  };
  for (const Member& member : members)
    if (member.object) add(*member.object, member.continuesRow);
  if (!hasMembers)
    for (auto* child : GetObject().Children())
      if (std::ranges::find(placed, Ref(child)) == placed.end()) add(*child, false);
  return rows;
}

Wish PlainColumn::WidthWish() const {
  float width = 0;
  for (const Row& row : Rows()) width = std::max(width, row.size.x);
  return {width + Padding * 2, width + Padding * 2};
}

Wish PlainColumn::HeightWish(float) const {
  // Each row brings its own Gap, the last one too: two rows 44 high make 26 + 16 + 54 + 54 = 150.
  float height = Caption + Padding;
  for (const Row& row : Rows()) height += row.size.y + Gap;
  return {height, height};
}

void PlainColumn::Arrange() {
  const auto rows = Rows();
  if (rows.empty()) return;
  auto& transform = GetObject().GetTransform();
  if (keepsSize) return PlaceIntoRoom(rows, transform.Size());
  transform.SetSize({WidthWish().preferred, HeightWish(0).preferred});
  Place(rows, {Padding, Caption, transform.Size().x - Padding * 2, 0}, 1);
}

// The area's y counts downwards from the upper edge of the object.
void PlainColumn::Place(const Column& rows, const Rect& area, float scale) const {
  float y = area.y, widest = 0;
  for (const Row& row : rows) widest = std::max(widest, row.size.x);
  for (const Row& row : rows) {
    // The block of rows is centred by its widest row, while the rows within it all begin at the
    // same x.
    float x = area.x + (area.width - widest * scale) / 2;
    for (auto* object : row.objects) {
      auto& transform = object->GetTransform();
      // The size is read before the anchors change, since it depends on them. Once both anchors
      // meet in one point, the size delta alone is the size.
      const Vector2 size = transform.Size(), pivot = transform.Pivot();
      transform.SetAnchors({0, 1}, {0, 1});
      transform.SetSizeDelta(size);
      transform.SetScale({scale, scale});
      // Centres lower objects in their row. With y 26, scale 1, a row 44 high and an object 20
      // high with pivot 0.5, above is 12 and the position is -(26 + 12 + 10) = -48, the middle of
      // the row.
      const float above = (row.size.y - size.y) / 2;
      transform.SetAnchoredPosition({x + size.x * scale * pivot.x, -y - (above + size.y * (1 - pivot.y)) * scale});
      x += (size.x + Gap) * scale;
    }
    y += (row.size.y + Gap) * scale;
  }
}

Vector2 PlainColumn::SizeOf(const Column& rows) {
  Vector2 size;
  for (const Row& row : rows) size = {std::max(size.x, row.size.x + Gap), size.y + row.size.y + Gap};
  return size;
}

// Into at most that many columns of about the same height.
std::vector<PlainColumn::Column> PlainColumn::Divide(const Column& rows, int count) {
  const float each = SizeOf(rows).y / static_cast<float>(count);
  std::vector<Column> columns(1);
  float filled = 0;
  for (const Row& row : rows) {
    // Breaks where more than half of the next row would pass the equal share. Four rows of 40
    // total 200 with gaps, so two columns get 100 each and the third row starts the second one.
    // The last column takes whatever remains.
    if (static_cast<int>(columns.size()) < count && filled > 0 && filled + row.size.y / 2 > each) {
      columns.emplace_back();
      filled = 0;
    }
    columns.back().push_back(row);
    filled += row.size.y + Gap;
  }
  return columns;
}

// With the number of columns that lets everything stay largest.
void PlainColumn::PlaceIntoRoom(const Column& rows, Vector2 room) const {
  const float top = isScreen ? Bar : Padding;
  room = room - Vector2{Padding, top} * 2;
  float best = 0;
  std::vector<Column> chosen;
  for (int count = 1; count <= MostColumns; count++) {
    auto columns = Divide(rows, count);
    Vector2 size;
    for (const Column& column : columns) size = {size.x + SizeOf(column).x, std::max(size.y, SizeOf(column).y)};
    const float scale = std::min({1.0f, room.x / size.x, room.y / size.y});
    // On a tie the smaller count stays. In a room of 900 by 400, one column of 300 by 800 gets
    // scale 0.5, two of 300 by 400 get 1, and no further count can beat that.
    if (scale <= best) continue;
    best = scale;
    chosen = std::move(columns);
  }
  const float each = room.x / static_cast<float>(chosen.size());
  for (size_t i = 0; i < chosen.size(); i++)
    Place(chosen[i], {Padding + each * static_cast<float>(i), top, each, 0}, best);
}

void PlainColumn::OnCopied(const Component& original) {
  const auto& other = static_cast<const PlainColumn&>(original);
  for (const Member& member : other.members)
    members.push_back({Counterpart(*this, original, member.object), member.continuesRow});
  // The original's panel belongs to the original's object, so the copy takes the Backdrop on its
  // own.
  if (other.panel) panel = GetObject().GetComponent<Backdrop>();
  hasMembers = other.hasMembers;
  keepsSize = other.keepsSize;
  isScreen = other.isScreen;
}

}  // namespace Engine
