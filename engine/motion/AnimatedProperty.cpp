#include "engine/motion/AnimatedProperty.h"

#include <algorithm>

#include "engine/core/IColored.h"
#include "engine/core/Log.h"

namespace Engine {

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

constexpr std::string_view offsetName = "offset";

const AnimatedProperty::Access table[] = {
    OfTransform<&Transform::AnchoredPosition, &Transform::SetAnchoredPosition>("position"),
    OfTransform<&Transform::AnchoredPosition, &Transform::SetAnchoredPosition>(offsetName),
    OfTransform<&Transform::SizeDelta, &Transform::SetSizeDelta>("size"),
    OfTransform<&Transform::Scale, &Transform::SetScale>("scale"),
    {"rotation", [](SceneObject& o) { return AnimatedValue{o.GetTransform().Rotation()}; },
     [](SceneObject& o, const AnimatedValue& v) { o.GetTransform().SetRotation(v[0]); }},
    {"active", [](SceneObject& o) { return AnimatedValue{o.IsActiveSelf() ? 1.0f : 0.0f}; },
     [](SceneObject& o, const AnimatedValue& v) { o.SetActive(v[0] >= 0.5f); }},
    {"color",
     [](SceneObject& o) {
       const auto colored = o.GetComponent<IColored>();
       return colored ? Of(colored->Color()) : AnimatedValue{};
     },
     [](SceneObject& o, const AnimatedValue& v) {
       if (const auto colored = o.GetComponent<IColored>()) colored->SetColor({v[0], v[1], v[2], v[3]});
     }},
    {"alpha",
     [](SceneObject& o) {
       const auto fadeable = o.GetComponent<IFadeable>();
       return AnimatedValue{fadeable ? fadeable->Alpha() : 1};
     },
     [](SceneObject& o, const AnimatedValue& v) {
       if (const auto fadeable = o.GetComponent<IFadeable>()) fadeable->SetAlpha(v[0]);
     }},
};

}  // namespace

void AnimatedProperty::Find(SceneObject& root, const Track& track) {
  const Ref<SceneObject> target = track.path.empty() ? Ref(&root) : root.Child(track.path);
  if (target != object) offset = {};
  object = target;
  const auto found = std::ranges::find(table, track.property, &Access::name);
  access = found == std::end(table) ? nullptr : found;
  if (!object || !access)
    Log::Warning("An animation of {} finds no {} of \"{}\"", root.Name(), track.property, track.path);
}

AnimatedValue AnimatedProperty::Get() {
  if (!object || !access) return {};
  return access->name == offsetName ? offset : access->get(*object);
}

void AnimatedProperty::Set(const AnimatedValue& value) {
  if (!object || !access) return;
  if (access->name != offsetName) return access->set(*object, value);
  // Whoever else moves the object meanwhile is not undone.
  const AnimatedValue position = access->get(*object);
  access->set(*object, {position[0] + value[0] - offset[0], position[1] + value[1] - offset[1]});
  offset = value;
}

}  // namespace Engine
