#include "engine/ui/Input.h"

#include <array>
#include <deque>
#include <limits>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/ControlEvents.h"
#include "engine/ui/control/Deciding.h"
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Selectable.h"

namespace Engine {

namespace {

constexpr double LongPressTime = 0.5;
// Units that a finger may stray before it is a drag.
constexpr float DragThreshold = 10;
// Seconds without a touch that end a run of taps, and units that a finger strays from one touch of it to the next.
constexpr double PauseBetweenRuns = 0.8;
constexpr float StrayOfTaps = 60;
// Units that a list moves for a notch of the wheel.
constexpr float WheelStep = 110;

template <class Interface>
Ref<SceneObject> HandlerOf(SceneObject* from) {
  for (auto* at = from; at; at = at->Parent())
    for (const auto& component : at->Components())
      if (component->IsEnabled() && dynamic_cast<Interface*>(component.get())) return at;
  return {};
}

template <class Interface, class F>
void Tell(const Ref<SceneObject>& object, F&& call) {
  if (object && object->IsActive()) SendEvent<Interface>(*object, call);
}

void Report(const Ref<SceneObject>& object, ControlEvent event) {
  if (!object || !object->IsActive()) return;
  SendEventUpwards<IControlEvent>(object.Get(), [event](auto& handler) { handler.OnControlEvent(event); });
}

// The control that was touched last.
Ref<SceneObject>& Selected() {
  static auto& selected = *new Ref<SceneObject>;
  return selected;
}

void SelectControlAt(SceneObject* touched) {
  auto* at = touched;
  while (at && !at->GetComponent<Selectable>()) at = at->Parent();
  const Ref<SceneObject> control = at;
  if (control == Selected()) return;
  Report(std::exchange(Selected(), control), ControlEvent::Deselect);
  Report(control, ControlEvent::Select);
}

// The last touch that belongs to a run of taps.
struct LastTouch {
  Vector2 place;
  Ref<Selectable> owner;  // of the run: what took its first touch; none when that was no control
  double runEnd = 0;      // until then the next touch belongs to the same run of taps
  double returnEnd = 0;   // the same for a touch near the place: those elsewhere that began no run were no pause
};
LastTouch& Last() {
  static auto& last = *new LastTouch;
  return last;
}

// True while the run of another control was last on this one, or at most so many units beside it.
bool IsAnotherAt(const Selectable& control, float beside) {
  if (Time::UnscaledNow() >= Last().runEnd || Last().owner == &control) return false;
  const auto& transform = control.GetObject().GetTransform();
  const auto [x, y, width, height] = transform.LocalRect();
  const Rect around{x - beside, y - beside, width + 2 * beside, height + 2 * beside};
  return around.Contains(transform.World().Inverse().Apply(Last().place));
}

// By any of the fingers.
bool IsDragged(const Ref<SceneObject>& object);

class Finger {
 public:
  void Down(int number, Vector2 position) {
    if (isDown) Cancel();
    isDown = true;
    pointer = {.finger = number, .position = position, .pressPosition = position, .pressTime = Time::UnscaledNow()};
    pointer.hit = Stage::ObjectAt(position);
    if (EndEditElsewhere()) pointer.hit = Stage::ObjectAt(position);
    NoteRun();
    Cross();
    clickable = HandlerOf<IPointerClick>(pointer.hit.Get());
    draggable = HandlerOf<IDrag>(pointer.hit.Get());
    pointer.canClick = static_cast<bool>(clickable);
    for (auto at = draggable; at; at = at->Parent()) Tell<IDrag>(at, [&](auto& handler) { handler.OnTouch(pointer); });
    Report(draggable, ControlEvent::InitializePotentialDrag);
    SelectControlAt(pointer.hit.Get());
    pointer.pressed =
        SendEventUpwards<IPointerDown>(pointer.hit.Get(), [&](auto& handler) { handler.OnPointerDown(pointer); });
  }

  void Move(Vector2 position) {
    if (!isDown) return;
    MoveTo(position);
    if (!pointer.isDragging && draggable &&
        (position - pointer.pressPosition).Length() > DragThreshold * Screen::Scale())
      BeginDrag();
    if (pointer.isDragging) Tell<IDrag>(draggable, [&](auto& handler) { handler.OnDrag(pointer); });
  }

  void Up(Vector2 position) {
    if (!isDown) return;
    MoveTo(position);
    Release();
    if (pointer.canClick && HandlerOf<IPointerClick>(pointer.hit.Get()) == clickable)
      Tell<IPointerClick>(clickable, [&](auto& handler) { handler.OnPointerClick(pointer); });
    if (pointer.isDragging) Report(pointer.hit, ControlEvent::Drop);
    Leave();
  }

  void Cancel() {
    if (!isDown) return;
    Release();
    Leave();
  }

  bool Drags(const Ref<SceneObject>& object) const { return pointer.isDragging && draggable == object; }

  void CheckLongPress() {
    if (!isDown || pointer.isDragging || wasHeld || Time::UnscaledNow() - pointer.pressTime < LongPressTime) return;
    wasHeld = true;
    if (SendEventUpwards<ILongPress>(pointer.hit.Get(), [&](auto& handler) { handler.OnLongPress(pointer); }))
      pointer.canClick = false;
  }

 private:
  void MoveTo(Vector2 position) {
    pointer.delta = position - pointer.position;
    pointer.position = position;
    pointer.hit = Stage::ObjectAt(position);
    Cross();
  }

  // Tells the objects that the finger has left or reached, with all their parents.
  void Cross() {
    std::vector<Ref<SceneObject>> now;
    for (auto* at = pointer.hit.Get(); at; at = at->Parent()) now.emplace_back(at);
    const auto before = std::exchange(under, now);
    const auto isIn = [](const auto& list, const auto& one) {
      return std::find(list.begin(), list.end(), one) != list.end();
    };
    for (const auto& object : before)
      if (!isIn(now, object)) Tell<IPointerExit>(object, [&](auto& handler) { handler.OnPointerExit(pointer); });
    for (const auto& object : now)
      if (!isIn(before, object)) Tell<IPointerEnter>(object, [&](auto& handler) { handler.OnPointerEnter(pointer); });
  }

  // The end of an edit comes before whatever this touch leads to, and may put another button under the finger.
  bool EndEditElsewhere() const {
    const auto field = InputField::Current();
    if (!field || (pointer.hit && pointer.hit->IsChildOf(field->GetObject()))) return false;
    field->StopEditing();
    return true;
  }

  // What a mask or a panel swallows begins no run: near the last touch it is meant for what lay there, however slow the
  // line, and elsewhere for what is about to appear. Nor does a touch that a deciding control refuses.
  void NoteRun() {
    const auto control = pointer.hit ? pointer.hit->GetComponentInParent<Selectable>() : nullptr;
    const bool isTaken = !pointer.hit || control || HandlerOf<IPointerClick>(pointer.hit.Get());
    const bool isNear = (pointer.position - Last().place).Length() <= StrayOfTaps * Screen::Scale();
    const bool goesOn = isNear && (!isTaken || Time::UnscaledNow() < Last().returnEnd);
    const auto deciding = control ? control->GetComponent<Deciding>() : nullptr;
    const bool isRefused = deciding && deciding->IsEnabled() && IsAnotherAt(*control, 0);
    isInRun = goesOn || (isTaken && !isRefused);
    constexpr auto whileDown = std::numeric_limits<double>::infinity();
    if (isInRun) Last() = {pointer.position, goesOn ? Last().owner : control, whileDown, whileDown};
  }

  // The nearest object that wants such a drag, or else the nearest one.
  Ref<SceneObject> ChooseDraggable() const {
    for (auto at = draggable; at; at = HandlerOf<IDrag>(at->Parent())) {
      bool isWanted = false;
      Tell<IDrag>(at, [&](const auto& handler) { isWanted |= handler.WantsDrag(pointer); });
      if (isWanted) return at;
    }
    return draggable;
  }

  void BeginDrag() {
    draggable = ChooseDraggable();
    if (!(clickable == draggable)) pointer.canClick = false;
    // What one finger drags no other one does.
    if (IsDragged(draggable)) {
      draggable = nullptr;
      return;
    }
    pointer.isDragging = true;
    pointer.dragged = draggable;
    if (!(pointer.pressed == draggable)) Release();
    Tell<IBeginDrag>(draggable, [&](auto& handler) { handler.OnBeginDrag(pointer); });
  }

  void Release() {
    const auto pressed = std::exchange(pointer.pressed, {});
    Tell<IPointerUp>(pressed, [&](auto& handler) { handler.OnPointerUp(pointer); });
  }

  void Leave() {
    if (pointer.isDragging) Tell<IEndDrag>(draggable, [&](auto& handler) { handler.OnEndDrag(pointer); });
    pointer.isDragging = pointer.canClick = isDown = wasHeld = false;
    pointer.hit = nullptr;
    const double end = Time::UnscaledNow() + PauseBetweenRuns;
    if (isInRun) Last().runEnd = Last().returnEnd = end;
    if (pointer.pressTime < Last().returnEnd) Last().returnEnd = std::max(end, Last().returnEnd);
    Cross();
  }

  Pointer pointer;
  bool isDown = false, wasHeld = false, isInRun = false;
  Ref<SceneObject> clickable, draggable;
  std::vector<Ref<SceneObject>> under;
};

std::array<Finger, 10>& Fingers() {
  static auto& fingers = *new std::array<Finger, 10>;
  return fingers;
}

bool IsDragged(const Ref<SceneObject>& object) {
  return std::ranges::any_of(Fingers(), [&](const Finger& finger) { return finger.Drags(object); });
}

std::unique_ptr<InputSource>& Source() {
  static auto& source = *new std::unique_ptr<InputSource>;
  return source;
}

// Hands a finger's events to the frames, at most one press or release to each.
class PolledFinger {
 public:
  const Input::Touch& Now() const { return touch; }

  void Note(PointerPhase phase, Vector2 position) {
    // Of several touches between two frames the last one counts.
    if (phase == PointerPhase::Down) steps.erase(std::ranges::find(steps, phase, &Step::phase), steps.end());
    steps.push_back({phase, position});
  }

  void BeginFrame() {
    touch.wentDown = touch.wentUp = false;
    Vector2 before = touch.position;
    for (; !steps.empty() && !touch.wentDown && !touch.wentUp; steps.pop_front()) {
      const auto [phase, position] = steps.front();
      if (phase != PointerPhase::Cancel) touch.position = position;
      if (phase == PointerPhase::Move) continue;
      touch.wentDown = phase == PointerPhase::Down;
      touch.wentUp = touch.isDown && !touch.wentDown;
      touch.isDown = touch.wentDown;
      if (touch.wentDown) before = position;
    }
    touch.delta = touch.position - before;
  }

 private:
  struct Step {
    PointerPhase phase;
    Vector2 position;
  };
  std::deque<Step> steps;
  Input::Touch touch;
};

std::array<PolledFinger, 10>& Polled() {
  static auto& fingers = *new std::array<PolledFinger, 10>;
  return fingers;
}

bool isBackKeyPressed = false;

struct Handler {
  void operator()(const PointerEvent& event) const {
    if (event.finger < 0 || event.finger >= static_cast<int>(Fingers().size())) return;
    Finger& finger = Fingers()[event.finger];
    const Vector2 position{event.x, Screen::Size().y - event.y};
    Polled()[event.finger].Note(event.phase, position);
    if (event.phase == PointerPhase::Down) finger.Down(event.finger, position);
    if (event.phase == PointerPhase::Move) finger.Move(position);
    if (event.phase == PointerPhase::Up) finger.Up(position);
    if (event.phase == PointerPhase::Cancel) finger.Cancel();
  }
  void operator()(const WheelEvent& event) const {
    const Vector2 way = Vector2{event.right, event.down} * WheelStep;
    const auto hit = Stage::ObjectAt({event.x, Screen::Size().y - event.y});
    Report(hit, ControlEvent::Scroll);
    for (auto at = hit; at; at = at->Parent())
      if (const auto view = at->GetComponent<ScrollView>(); view && view->IsEnabled() && view->OnWheel(way)) return;
  }
  void operator()(const BackKeyEvent&) const {
    if (const auto field = InputField::Current()) return field->StopEditing();
    if (const auto dropdown = Dropdown::Current()) return dropdown->Close();
    Report(Selected(), ControlEvent::Cancel);
    isBackKeyPressed = true;
  }
  void operator()(const TextEvent& event) const {
    if (const auto field = InputField::Current()) field->Write(event);
  }
  void operator()(const EditKeyEvent& event) const {
    using enum EditKey;
    if (const auto field = InputField::Current()) return field->Press(event);
    if (event.key == Enter) Report(Selected(), ControlEvent::Submit);
    if (event.key == Left || event.key == Right) Report(Selected(), ControlEvent::Move);
  }
  void operator()(const auto&) const {}
};

// The frontmost active object with that path: its last word names it, the words before some of its parents.
Ref<SceneObject> FindByPath(SceneObject& at, std::string_view path) {
  if (!at.IsActive()) return {};
  const auto slash = path.find('/');
  const bool isNext = at.Name() == path.substr(0, slash);
  if (isNext && slash == path.npos) return &at;
  const auto rest = isNext ? path.substr(slash + 1) : path;
  for (size_t i = at.Children().size(); i-- > 0;)
    if (auto found = FindByPath(*at.Children()[i], rest)) return found;
  return {};
}

std::optional<Vector2> FindPlace(std::string_view path, std::string& obstacle) {
  Ref<SceneObject> object;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    if (auto found = FindByPath(root, path)) object = found;
    return true;
  });
  obstacle = "there is no active object of that name";
  if (!object) return std::nullopt;
  const auto& transform = object->GetTransform();
  const auto box = HitBox::OnStage(*object);
  const Vector2 place = box ? box->PlaceOnScreen() : transform.World().Apply(transform.LocalRect().Center());
  const auto hit = Stage::ObjectAt(place);
  if (hit ? hit->IsChildOf(*object) : box && box->IsEnabled()) return place;
  obstacle = hit ? hit->Name() + " lies over it" : "it is out of sight or takes no touches";
  return std::nullopt;
}

}  // namespace

void Input::SetSource(std::unique_ptr<InputSource> source) { Source() = std::move(source); }

Event<const InputEvent&>& Input::OnEvent() {
  static auto& event = *new Event<const InputEvent&>;
  return event;
}

bool Input::IsBackKeyPressed() { return isBackKeyPressed; }

const Input::Touch& Input::FirstFinger() { return Polled().front().Now(); }

std::vector<Input::Touch> Input::FingersDown() {
  std::vector<Touch> touches;
  for (const PolledFinger& finger : Polled())
    if (finger.Now().isDown) touches.push_back(finger.Now());
  return touches;
}

void Input::Handle(const InputEvent& event) {
  std::visit(Handler{}, event);
  OnEvent()(event);
}

void Input::BeginFrame() {
  isBackKeyPressed = false;
  Report(Selected(), ControlEvent::UpdateSelected);
  for (Finger& finger : Fingers()) finger.CheckLongPress();
  if (Source())
    for (const InputEvent& event : Source()->Poll()) Handle(event);
  for (PolledFinger& finger : Polled()) finger.BeginFrame();
}

std::optional<Vector2> Input::PlaceOf(std::string_view path) {
  std::string obstacle;
  return FindPlace(path, obstacle);
}

bool Input::IsRunOfAnother(const Selectable& control) { return IsAnotherAt(control, StrayOfTaps); }

bool Input::Tap(std::string_view path) {
  std::string obstacle;
  const auto place = FindPlace(path, obstacle);
  if (!place) {
    Log::Warning("\"{}\" can't be tapped: {}", path, obstacle);
    return false;
  }
  const float x = place->x, y = Screen::Size().y - place->y;
  Handle(PointerEvent{PointerPhase::Down, 0, x, y});
  Handle(PointerEvent{PointerPhase::Up, 0, x, y});
  return true;
}

}  // namespace Engine
