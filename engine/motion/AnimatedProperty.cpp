/*
 * Resolves a track's path and property name to something that can be read and written as four
 * floats, then moves values to and from it. Find has to run first: it looks the name up in a fixed
 * table and, failing that, among the fields of the target's components. Get and Set prefer the
 * field, then the table row; with neither, reading gives zeros and writing does nothing. The
 * offset is the exception: its value is remembered here and applied as a difference.
 */
#include "engine/motion/AnimatedProperty.h"

#include <algorithm>

#include "engine/core/IColored.h"
#include "engine/core/Log.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/CanvasGroup.h"

namespace Engine {

// A getter leaves the places it doesn't use at 0, and a setter ignores them.
struct AnimatedProperty::Access {
  std::string_view name;
  AnimatedValue (*get)(SceneObject&);
  void (*set)(SceneObject&, const AnimatedValue&);
};

namespace {

AnimatedValue Of(Vector2 v) { return {v.x, v.y}; }
AnimatedValue Of(const Color& c) { return {c.r, c.g, c.b, c.a}; }

template <Vector2 (Transform::*get)() const, void (Transform::*set)(Vector2)>
constexpr AnimatedProperty::Access OfTransform(std::string_view name) {
  return {name, [](SceneObject& o) { return Of((o.GetTransform().*get)()); },
          [](SceneObject& o, const AnimatedValue& v) { (o.GetTransform().*set)({v[0], v[1]}); }};
}

// Adds the group when there is none, so even reading alpha can give the object a new component.
CanvasGroup& GroupOf(SceneObject& object) {
  if (const auto group = object.GetComponent<CanvasGroup>()) return *group;
  return *object.AddComponent<CanvasGroup>();
}

constexpr std::string_view offsetName = "offset";

// The offset row is there to be found by name; Get and Set branch off before they would call its
// functions. Hidden takes effect from 0.5 up: 0.4 leaves the object active, 0.5 switches it off.
const AnimatedProperty::Access table[] = {
    OfTransform<&Transform::AnchoredPosition, &Transform::SetAnchoredPosition>("position"),
    OfTransform<&Transform::AnchoredPosition, &Transform::SetAnchoredPosition>(offsetName),
    OfTransform<&Transform::SizeDelta, &Transform::SetSizeDelta>("size"),
    OfTransform<&Transform::Scale, &Transform::SetScale>("scale"),
    {"turn", [](SceneObject& o) { return AnimatedValue{o.GetTransform().Rotation()}; },
     [](SceneObject& o, const AnimatedValue& v) { o.GetTransform().SetRotation(v[0]); }},
    {"hidden", [](SceneObject& o) { return AnimatedValue{o.IsActiveSelf() ? 0.0f : 1.0f}; },
     [](SceneObject& o, const AnimatedValue& v) { o.SetActive(v[0] < 0.5f); }},
    {"colour",
     [](SceneObject& o) {
       const auto colored = o.GetComponent<IColored>();
       return colored ? Of(colored->Color()) : AnimatedValue{};
     },
     [](SceneObject& o, const AnimatedValue& v) {
       if (const auto colored = o.GetComponent<IColored>()) colored->SetColor({v[0], v[1], v[2], v[3]});
     }},
    {"alpha", [](SceneObject& o) { return AnimatedValue{GroupOf(o).Alpha()}; },
     [](SceneObject& o, const AnimatedValue& v) { GroupOf(o).SetAlpha(v[0]); }},
};

}  // namespace

void AnimatedProperty::Find(SceneObject& root, const Track& track) {
  const Ref<SceneObject> target = track.path.empty() ? Ref(&root) : root.Child(track.path);
  // The remembered offset belongs to the object it was added to. Kept for another, it would make
  // the next SetOffset subtract a shift that object never got.
  if (target != object) offset = {};
  object = target;
  const auto found = std::ranges::find(table, track.property, &Access::name);
  access = found == std::end(table) ? nullptr : found;
  if (object && !access) FindField(track.property);
  if (!access && !owner)
    Log::Warning("An animation of {} finds no {} of \"{}\"", root.Name(), track.property, track.path);
}

void AnimatedProperty::FindField(const std::string& name) {
  owner = nullptr;
  for (const auto& component : object->Components()) {
    for (auto* each = component->Fields(); each; each = each->Next()) {
      // A field without floats is passed over even if its name fits, so a later component can
      // still supply one.
      if (name != each->Name() || each->Floats().empty()) continue;
      owner = component.get();
      field = each;
      return;
    }
  }
}

AnimatedValue AnimatedProperty::Get() {
  AnimatedValue value{};
  if (owner) {
    // A field may have four floats at most, or this would write past the value.
    std::ranges::copy(field->Floats(), value.begin());
  } else if (object && access) {
    value = access->name == offsetName ? offset : access->get(*object);
  }
  return value;
}

void AnimatedProperty::Set(const AnimatedValue& value) {
  if (owner) {
    const auto floats = field->Floats();
    std::copy_n(value.begin(), floats.size(), floats.begin());
  } else if (object && access) {
    if (access->name == offsetName)
      SetOffset(value);
    else
      access->set(*object, value);
  }
}

// Whoever else moves the object meanwhile is not undone.
void AnimatedProperty::SetOffset(const AnimatedValue& value) {
  // With the object at 190 and a last offset of 80, a new offset of 60 moves it by -20 to 170; its
  // place without the offset stays 110.
  auto& transform = object->GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() + Vector2{value[0] - offset[0], value[1] - offset[1]});
  offset = value;
}

}  // namespace Engine
