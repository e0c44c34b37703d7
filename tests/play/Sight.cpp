/*
 * Turns paths like "scroller#1/joinButton" into live scene objects and tells whether a finger on
 * the middle of one would get through. FindAll narrows what Shown collects word by word and puts
 * the likeliest match first. Reach asks ObstacleTo about the matches, scrolls to the first of them
 * when none can be touched, and looks again. Nothing is remembered between calls, so an answer is
 * good only until the scene changes. Looking can itself move a list, because RowOf jumps to rows
 * that have no cell yet.
 */
#include "tests/play/Sight.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/stage/Camera.h"
#include "engine/stage/HitBox.h"
#include "engine/stage/Sorting.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "engine/ui/control/Selectable.h"
#include "engine/ui/layout/Layout.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/manager/common/SwipeSurfaceManager.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Play::Sight {

using namespace Varek;
using Objects = std::vector<SceneObject*>;

namespace {

// Instances of instances carry the ending more than once, so "Row(Clone)(Clone)" becomes "Row".
// The result is a view into the object's own name; callers that keep it copy it into a string.
std::string_view NameOf(const SceneObject& object) {
  std::string_view name = object.Name();
  while (name.ends_with("(Clone)")) name.remove_suffix(7);
  return name;
}

// Looks at the object alone, not at its parents: Collect takes care of those by not going below a
// hidden one. A canvas group that is disabled hides nothing, whatever its alpha.
bool IsShown(const SceneObject& object) {
  const auto group = object.IsActive() ? object.GetComponent<CanvasGroup>() : nullptr;
  return object.IsActive() && !(group && group->IsEnabled() && group->Alpha() <= 0);
}

// A parent comes before its children and a hidden object cuts off its whole branch. FindAll
// depends on this order when it prefers the last match.
void Collect(SceneObject& object, Objects& shown) {
  if (!IsShown(object)) return;
  shown.push_back(&object);
  for (auto* child : object.Children()) Collect(*child, shown);
}

Objects ShownOn(SceneObject& object) {
  Objects shown;
  Collect(object, shown);
  return shown;
}

Ref<PopupView> TopPopup() {
  const auto screen = BaseController::Instance();
  return screen ? screen->GetCurrentPopupView() : nullptr;
}

// The rows of a scroll view hang below its content, those of a plain list below the object itself.
// Inactive and dying rows are left out before counting, so "#1" is the second of the rows that
// remain.
Objects RowsOf(SceneObject& list) {
  const auto scroll = list.GetComponent<ScrollView>();
  Objects rows = (scroll ? *scroll->Content() : list).Children();
  std::erase_if(rows, [](const SceneObject* row) { return !row->IsActive() || row->IsDying(); });
  return rows;
}

// Null when the row has no cell at the moment, which does not mean that the list lacks it.
SceneObject* CellOf(ListView& list, int index) {
  const auto cell = std::ranges::find(list.VisibleCells(), index, &ListView::Cell::index);
  return cell == list.VisibleCells().end() ? nullptr : cell->object.Get();
}

// Counts from zero, and gives null past the end. A plain list has its rows as objects already,
// while a ListView may have to be moved first.
SceneObject* RowOf(SceneObject& object, int index) {
  const auto list = object.GetComponent<ListView>();
  if (!list) {
    const Objects rows = RowsOf(object);
    return index < std::ssize(rows) ? rows[index] : nullptr;
  }
  // The row exists but no cell shows it. The layout has to run after the jump, before the cells
  // are searched again.
  if (index < list->CountCells() && !CellOf(*list, index)) {
    list->JumpTo(index);
    Layout::Update();
  }
  return CellOf(*list, index);
}

// What one word of a path names among these.
Objects Named(const Objects& candidates, const std::string& word) {
  // "scroller#1" splits into "scroller" and "1"; without a mark the whole word is the name and the
  // number stays empty.
  const size_t mark = word.find('#');
  const std::string name = word.substr(0, mark), number = mark == word.npos ? "" : word.substr(mark + 1);
  Objects found;
  // Held as Refs because RowOf can move a list while later candidates are still waiting for their
  // turn, and plain pointers to them could dangle.
  for (const Ref<SceneObject>& each : std::vector<Ref<SceneObject>>(candidates.begin(), candidates.end())) {
    if (!each) continue;  // a list that jumped may have dropped it
    // For "buttons#2" an object that is itself called "buttons2" counts as it stands, and one
    // called "buttons" gives its row 2.
    if (NameOf(*each) == name + number) {
      found.push_back(each.Get());
    } else if (!number.empty() && NameOf(*each) == name) {
      if (auto* row = RowOf(*each, std::stoi(number))) found.push_back(row);
    }
  }
  return found;
}

// The likeliest first.
Objects FindAll(const std::string& path) {
  // The first word may match anywhere in the scenes, and a later one at any depth below the match
  // before it, so "a/b" also finds a grandchild b of a.
  Objects candidates = Shown(), found;
  for (const std::string& word : Split(path, "/")) {
    found = Named(candidates, word);
    candidates.clear();
    for (auto* parent : found)
      for (auto* child : parent->Children()) Collect(*child, candidates);
  }
  // Later objects go first, then those on the top popup move ahead without losing that order: a,
  // b, c, d with b and d on the popup become d, b, c, a.
  std::ranges::reverse(found);
  if (const auto popup = TopPopup())
    std::ranges::stable_partition(found, [&](const auto* each) { return each->IsChildOf(popup->GetObject()); });
  return found;
}

// Objects on a stage layer are seen through that layer's camera; for others the world transform
// already gives screen pixels.
Rect AreaOf(const SceneObject& object) {
  const auto stage = Sorting::StageLayerOf(const_cast<SceneObject&>(object));
  const Affine2 toScreen = stage ? Camera::LensFor(*stage).From(object) : object.GetTransform().World();
  return toScreen.Bounds(object.GetTransform().LocalRect());
}

// Each scroll view around the object brings it as near to its middle as it can.
void ScrollTo(const SceneObject& object) {
  // Goes from the innermost scroll view outward, as a list may itself lie in a scrolling page.
  for (auto* at = object.Parent(); at; at = at->Parent()) {
    const auto scroll = at->GetComponent<ScrollView>();
    // What belongs to the view but not to its content doesn't move with it, so scrolling would be
    // of no use.
    if (!scroll || !scroll->IsEnabled() || !object.IsChildOf(*scroll->Content())) continue;
    const Rect window = AreaOf(*at);
    if (window.Contains(MiddleOf(object))) continue;
    // Positions run from 0 to 1 over the part of the content that overhangs the window. With
    // content 1000 wide in a window of 400 the room is 600, and an object 150 off the centre moves
    // the position by 0.25. Without an overhang there is nothing to divide by, and the axis is
    // left alone.
    const Vector2 room = AreaOf(*scroll->Content()).Size() - window.Size(), way = MiddleOf(object) - window.Center();
    Vector2 position = scroll->NormalizedPosition();
    if (scroll->IsHorizontal() && room.x > 0) position.x = std::clamp(position.x + way.x / room.x, 0.0f, 1.0f);
    if (scroll->IsVertical() && room.y > 0) position.y = std::clamp(position.y + way.y / room.y, 0.0f, 1.0f);
    scroll->StopMovement();
    scroll->SetNormalizedPosition(position);
  }
}

// Empty when a finger on its middle reaches it and it reacts.
std::string ObstacleTo(const SceneObject& object) {
  const auto hit = Stage::ObjectAt(MiddleOf(object));
  // An object with a box on the stage is reached when no part of the interface lies over it. If
  // one does, the checks below judge that part instead.
  if (const auto box = HitBox::OnStage(object); box && !hit) return box->IsEnabled() ? "" : "it is switched off";
  if (!hit) return "it is out of sight or takes no touches";
  // Words and pictures pass a touch on to the button that they stand on.
  const bool isOnIt = object.IsChildOf(*hit) && hit->GetComponent<Selectable>() && !object.GetComponent<Selectable>();
  // A hit inside the object is as good as one on it, since the touch belongs to the same control.
  if (!hit->IsChildOf(object) && !isOnIt) return "the finger lands on " + PathOf(*hit);
  const auto control = hit->GetComponentInParent<Selectable>();
  if (control && !(control->IsEnabled() && control->CanInteract())) return "it is switched off";
  // This switch is for screen buttons only; other controls still react while it is off.
  if (hit->GetComponentInParent<View::Common::ScreenButton>() && !BaseButtonAndTransitionManager::IsButtonEnabled())
    return "all buttons are switched off";
  if (hit->GetComponentInParent<FooterCanvas>() && FooterCanvas::Instance()->IsLocked()) return "no tab reacts yet";
  return "";
}

// Keeps the order of the objects and skips texts that are disabled or empty, so no stray
// separators appear.
std::string Words(const Objects& objects) {
  std::vector<std::string> words;
  for (const auto* each : objects)
    if (const auto text = each->GetComponent<Text>(); text && text->IsEnabled() && !text->GetText().empty())
      words.push_back(text->GetText());
  return fmt::format("{}", fmt::join(words, " | "));
}

}  // namespace

std::string CurrentScreen() { return SceneManager::Loaded().empty() ? "" : SceneManager::Active()->Name(); }

std::string CurrentPopup() {
  const auto popup = TopPopup();
  return popup ? std::string(NameOf(popup->GetObject())) : "";
}

// Without a controller nothing counts as masked, and the mask isn't asked at all.
bool IsMasked() {
  return BaseController::Instance() &&
         (IEventMask::Instance()->CheckIsMask() || !BaseButtonAndTransitionManager::IsButtonEnabled());
}

Objects Shown() {
  Objects shown;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    Collect(root, shown);
    return true;
  });
  return shown;
}

Ref<SceneObject> Find(const std::string& path) {
  const Objects found = FindAll(path);
  return found.empty() ? nullptr : found.front();
}

// A box on the stage knows its own place on the screen; anything else is touched at the centre of
// its area.
Vector2 MiddleOf(const SceneObject& object) {
  const auto box = HitBox::OnStage(object);
  return box ? box->PlaceOnScreen() : AreaOf(object).Center();
}

// A match that can be touched as things stand wins over a likelier one that is covered, and
// nothing is scrolled for it. The obstacle is left unwritten in that case, so read it only when no
// place comes back.
std::optional<Vector2> Reach(const std::string& path, std::string& obstacle) {
  const Objects found = FindAll(path);
  for (const auto* each : found)
    if (ObstacleTo(*each).empty()) return MiddleOf(*each);
  if (found.empty()) {
    obstacle = "nothing of that name is shown";
    return std::nullopt;
  }
  ScrollTo(*found.front());
  // The checks below read positions, which are stale until the layout has followed the scrolling.
  Layout::Update();
  const auto object = Find(path);  // a list may show the row on another cell by now
  obstacle = object ? ObstacleTo(*object) : "it has been scrolled away";
  return obstacle.empty() ? std::optional(MiddleOf(*object)) : std::nullopt;
}

// A ListView counts rows that have no cell too, so 20 rows shown on 6 cells are 20. Other lists
// count their active children.
int CountRows(SceneObject& list) {
  const auto cells = list.GetComponent<ListView>();
  return cells ? cells->CountCells() : static_cast<int>(RowsOf(list).size());
}

std::string WordsOn(SceneObject& object) { return Words(ShownOn(object)); }
std::string AllWords() { return Words(Shown()); }

// Of a/b/c/d it gives "b/c/d", with the clone endings gone, so the result can be used as a path
// for Find.
std::string PathOf(const SceneObject& object) {
  constexpr int parents = 2;
  std::string path(NameOf(object));
  const SceneObject* at = object.Parent();
  for (int i = 0; i < parents && at; i++, at = at->Parent()) path = fmt::format("{}/{}", NameOf(*at), path);
  return path;
}

// The object has to listen by itself, so a label on a button isn't listed although a touch on it
// would reach the button.
Objects Reacting() {
  Objects objects = Shown();
  std::erase_if(objects, [](const SceneObject* each) {
    const bool listens = each->GetComponent<IPointerClick>() || each->GetComponent<IPointerDown>();
    return !listens || !ObstacleTo(*each).empty();
  });
  return objects;
}

bool CanSwipe() {
  return std::ranges::any_of(Shown(), [](const SceneObject* each) {
    return each->GetComponent<Varek::SwipeSurfaceManager>() && ObstacleTo(*each).empty();
  });
}

std::vector<std::string> Touchable() {
  std::vector<std::string> paths;
  for (const auto* each : Reacting()) paths.push_back(PathOf(*each));
  return paths;
}

std::string Describe() {
  const auto popup = TopPopup();
  std::string text = fmt::format("  screen: {}{}\n", CurrentScreen(), IsMasked() ? ", under a mask" : "");
  if (popup) text += fmt::format("  popup: {} \"{}\"\n", CurrentPopup(), WordsOn(popup->GetObject()));
  return text + fmt::format("  can be tapped: {}", fmt::join(Touchable(), ", "));
}

}  // namespace Play::Sight
