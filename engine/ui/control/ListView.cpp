/*
 * Shows a list of any length with objects for just the cells that touch the window. Measure asks
 * the source for all sizes and turns them into running offsets; UpdateCells searches these for the
 * first and last visible index, puts away what has left and has MakeCell ask the source for what
 * is new. Objects wander between inUse and spares, so that a cell that leaves can serve as one
 * that comes. Places and indexes rest on the offsets, so a new count or size needs Reload or
 * Resize; Refresh does not measure.
 */
#include "engine/ui/control/ListView.h"

#include <algorithm>
#include <ranges>

#include "engine/core/Time.h"
#include "engine/ui/looks/Counterpart.h"

namespace Engine {

namespace {
// Units a second below which a snapping list looks for its cell.
constexpr float SnapSpeed = 60;
// Seconds that the glide to the nearest cell takes.
constexpr double SnapTime = 0.2;
}  // namespace

// Rows that are all copies of one object.
class ListView::Rows final : public IListSource {
 public:
  Rows(const Ref<SceneObject>& original, int count, std::function<void(SceneObject&, int)> fill)
      : original(original), count(count), fill(std::move(fill)) {}
  int CellCount(ListView&) override { return count; }
  // All rows get the size that the original has at the time of measuring.
  float CellSize(ListView& list, int) override {
    const Vector2 size = original->GetTransform().Size();
    return list.IsLying() ? size.x : size.y;
  }
  Ref<SceneObject> CellAt(ListView& list, int index) override {
    const auto cell = list.TakeCell(original);
    fill(*cell, index);
    return cell;
  }

 private:
  Ref<SceneObject> original;
  int count;
  std::function<void(SceneObject&, int)> fill;
};

void ListView::ShowCells(const Ref<SceneObject>& original, int count, std::function<void(SceneObject&, int)> fill) {
  // The reference in source is made from a bare pointer, so rows keeps the object alive. The old
  // one goes here, which is why the new source has to be set right after.
  rows = std::make_shared<Rows>(original, count, std::move(fill));
  SetSource(Ref<IListSource>(rows.get(), this));
}

void ListView::SetSource(const Ref<IListSource>& value) {
  source = value;
  Reload();
}

void ListView::SetSpacing(float value, float newBefore, float newAfter) {
  spacing = value;
  before = newBefore;
  after = newAfter;
  Resize();
}

float ListView::Window() const { return IsLying() ? ViewArea().width : ViewArea().height; }

float ListView::Offset() const {
  const Rect view = ViewArea(), area = ContentArea();
  // From the start of the content to that of the window: left edges when lying, upper edges
  // otherwise. Content that reaches up to 500 in a view that ends at 380 is scrolled by 120.
  return IsLying() ? view.x - area.x : area.Max().y - view.Max().y;
}

void ListView::SetOffset(float value) {
  const float way = value - Offset();
  // The content moves against the offset: from 100 to 150 it goes 50 to the left, or 50 up.
  Shift(IsLying() ? Vector2{-way, 0} : Vector2{0, way});
}

void ListView::Measure() {
  const int count = source ? source->CellCount(*this) : 0;
  // Has one entry more than there are cells. With 10 before, a spacing of 5 and two cells of 40 it
  // is 10, 55, 100; the length takes off the last spacing and adds the margin after.
  offsets.assign(1, before);
  for (int i = 0; i < count; i++) offsets.push_back(offsets.back() + source->CellSize(*this, i) + spacing);
  const float length = offsets.back() - (count > 0 ? spacing : 0) + after;
  auto& transform = Content()->GetTransform();
  // Read before pivot and anchors change, as these move the content; the last line then puts it
  // back to the same offset.
  const float offset = Offset();
  transform.SetPivot(IsLying() ? Vector2{0, 0.5f} : Vector2{0.5f, 1});
  transform.SetAnchors(IsLying() ? Vector2{0, 0} : Vector2{0, 1}, IsLying() ? Vector2{0, 1} : Vector2{1, 1});
  transform.SetSizeDelta(IsLying() ? Vector2{length, 0} : Vector2{0, length});
  transform.SetAnchoredPosition(IsLying() ? Vector2{-offset, 0} : Vector2{0, offset});
}

void ListView::Reload(float position) {
  if (!Content()) return;
  // A glide or a swing that went on would carry the list away from the new position.
  glide.Stop();
  StopMovement();
  Measure();
  const float beyond = (IsLying() ? ContentArea().width : ContentArea().height) - Window();
  // Content of 1000 in a window of 400 leaves 600 to scroll, so 0.5 shows it from 300. Content
  // that fits stays at 0.
  SetOffset(std::max(0.0f, beyond) * position);
  // At the end of a long list a new row has moved the others up. They take their objects along, so that a finger taps
  // none that has come under it meanwhile.
  if (position == 1 && beyond > 0 && !cells.empty()) std::ranges::rotate(cells, cells.begin() + 1);
  Refresh();
}

void ListView::Resize() {
  if (!Content()) return;
  Measure();
  Refresh();
}

// The last one that was put away is taken first: each row gets its own object back, with the finger that is on it.
void ListView::Refresh() {
  // Put away from the last to the first, so that the first cell lies at the back of spares, where
  // TakeCell begins to look.
  for (Cell& cell : std::views::reverse(cells)) PutAway(cell);
  cells.clear();
  UpdateCells();
}

Ref<SceneObject> ListView::TakeCell(const Ref<SceneObject>& original) {
  const auto spare = std::find_if(spares.rbegin(), spares.rend(),
                                  [&](const Spare& one) { return one.original == original && one.object; });
  if (spare != spares.rend()) {
    inUse.push_back(*spare);
    // The base of a reverse iterator is one element further on, hence the next.
    spares.erase(std::next(spare).base());
  } else {
    inUse.push_back({original, SceneObject::Instantiate(*original, Content().Get())});
  }
  // A spare from an earlier pass has been switched off.
  inUse.back().object->SetActive(true);
  return inUse.back().object;
}

void ListView::PutAway(Cell& cell) {
  const auto used =
      std::find_if(inUse.begin(), inUse.end(), [&](const Spare& one) { return one.object == cell.object; });
  // An object that did not come from TakeCell is not in inUse; it is destroyed instead of kept.
  if (used == inUse.end()) {
    if (cell.object) cell.object->Destroy();  // made by the source itself
    return;
  }
  spares.push_back(*used);
  inUse.erase(used);
}

void ListView::UpdateCells() {
  // Filling a cell can lead back here, and a second pass would change the cells while the first
  // still walks over them.
  if (!source || isUpdating) return;
  isUpdating = true;
  const float start = Offset(), end = start + Window();
  const int count = CountCells();
  const auto indexAt = [&](float place) {
    // Finds the last cell that begins at or before the place: with offsets 0, 50, 100, 150 the
    // place 70 gives cell 1. A place in the margin before gives -1, which becomes 0.
    const auto at = std::upper_bound(offsets.begin(), offsets.end(), place) - offsets.begin();
    return std::clamp(static_cast<int>(at) - 1, 0, count);
  };
  // The end is exclusive: a window from 70 to 120 gives 1 and 3, so cells 1 and 2 are shown.
  const int first = indexAt(start), last = std::min(indexAt(end) + 1, count);
  // Those that have left go first, so that the ones that come can be made of them.
  std::erase_if(cells, [&](Cell& cell) {
    const bool isGone = cell.index < first || cell.index >= last;
    if (isGone) PutAway(cell);
    return isGone;
  });
  std::vector<Cell> now;
  for (int i = first; i < last; i++) {
    // A cell that is still visible is kept as it is, without asking the source again.
    const auto known = std::find_if(cells.begin(), cells.end(), [i](const Cell& cell) { return cell.index == i; });
    now.push_back(known != cells.end() ? *known : MakeCell(i));
  }
  cells = std::move(now);
  // Switched off at the very end and not in PutAway, so an object that is used again in the same
  // pass does not go off and on.
  for (const Spare& spare : spares)
    if (spare.object) spare.object->SetActive(false);
  isUpdating = false;
}

ListView::Cell ListView::MakeCell(int index) {
  Cell cell{index, {}};
  // Tells afterwards whether the source took a cell before it failed; that one is then the last in
  // inUse.
  const size_t taken = inUse.size();
  Protect("a list's cell", [&] { cell.object = source->CellAt(*this, index); });
  // One that could not be filled has its place all the same.
  if (!cell.object && inUse.size() > taken) cell.object = inUse.back().object;
  if (cell.object) Place(cell);
  return cell;
}

void ListView::Place(const Cell& cell) const {
  if (cell.object->Parent() != Content().Get()) cell.object->SetParent(Content().Get(), false);
  auto& transform = cell.object->GetTransform();
  const Vector2 size = transform.Size(), pivot = transform.Pivot();
  const float from = offsets[static_cast<size_t>(cell.index)];
  // Gives back the size that the source named, and the object is set to it along the list.
  const float length = offsets[static_cast<size_t>(cell.index) + 1] - from - spacing;
  transform.SetAnchors(IsLying() ? Vector2{0, 0.5f} : Vector2{0.5f, 1},
                       IsLying() ? Vector2{0, 0.5f} : Vector2{0.5f, 1});
  transform.SetSizeDelta(IsLying() ? Vector2{length, size.y} : Vector2{size.x, length});
  // Works for any pivot and centres the cell across the list. In an upright list, a cell from 55
  // with a length of 40 and a pivot in its middle lies at -75.
  transform.SetAnchoredPosition(IsLying() ? Vector2{from + length * pivot.x, size.y * (pivot.y - 0.5f)}
                                          : Vector2{size.x * (pivot.x - 0.5f), -from - length * (1 - pivot.y)});
}

void ListView::JumpTo(int index, double seconds) {
  if (CountCells() == 0) return;
  const float most = std::max(0.0f, (IsLying() ? ContentArea().width : ContentArea().height) - Window());
  // The last cells may not reach the beginning of the window: with 1000 of content and a window of
  // 400, a cell at 800 leads to 600.
  const float to = std::min(offsets[static_cast<size_t>(std::clamp(index, 0, CountCells() - 1))], most);
  glide.Stop();
  StopMovement();
  if (seconds > 0) {
    glide = StartTask(Glide(to, seconds));
  } else {
    SetOffset(to);
    // Makes VisibleCells fit the new place at once.
    UpdateCells();
  }
}

Routine ListView::Glide(float to, double seconds) {
  const float from = Offset();
  for (double passed = 0; passed < seconds && !IsDragging(); passed += Time::UnscaledDelta()) {
    const auto rest = static_cast<float>(1 - passed / seconds);
    // Slows down towards the end: halfway through the time a quarter of the way is left, so a
    // glide from 0 to 100 is at 75.
    SetOffset(to + (from - to) * rest * rest);
    co_await NextFrame();
  }
  // The steps stop short of the goal, so the last bit is set here; a finger that took over keeps
  // its own place.
  if (!IsDragging()) SetOffset(to);
}

void ListView::Snap() {
  const auto nearest = std::min_element(offsets.begin(), offsets.end(), [at = Offset()](float a, float b) {
    return std::abs(a - at) < std::abs(b - at);
  });
  // The nearest offset may be the entry for the end, which JumpTo limits to the last cell.
  JumpTo(static_cast<int>(nearest - offsets.begin()), SnapTime);
}

void ListView::OnLateUpdate() {
  const float speed = Velocity().Length();
  ScrollView::OnLateUpdate();
  // True just in the frame in which the speed falls through the limit: from 70 to 55 it snaps,
  // from 55 to 50 no more.
  if (isSnapping && !IsDragging() && speed >= SnapSpeed && Velocity().Length() < SnapSpeed) Snap();
}

void ListView::OnCopied(const Component& original) {
  ScrollView::OnCopied(original);
  const auto& other = static_cast<const ListView&>(original);
  // The cells came along; this list makes its own.
  std::vector<Ref<SceneObject>> copied;
  // All are looked up before the first is destroyed, so each search still meets the whole copied
  // tree.
  for (const auto* list : {&other.inUse, &other.spares})
    for (const Spare& spare : *list) copied.push_back(Counterpart(*this, original, spare.object));
  for (const auto& object : copied)
    if (object) object->DestroyNow();
  // Only settings are taken over. The copy has no source and no offsets of its own yet, so it
  // stays empty until it is given a source.
  spacing = other.spacing;
  before = other.before;
  after = other.after;
  isSnapping = other.isSnapping;
}

}  // namespace Engine
