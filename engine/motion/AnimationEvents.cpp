/*
 * Keeps one table of named operations, filled by static registrations, and runs those that fit an
 * event's name on the components of an object.
 */
#include "engine/motion/AnimationEvents.h"

#include <map>

#include "engine/core/Log.h"

namespace Engine {

namespace {
// Created on first use, because registrations run during static initialization in no fixed order.
// Several classes may share a name, hence the multimap.
std::multimap<std::string, AnimationEvents::Operation, std::less<>>& Operations() {
  static auto& operations = *new std::multimap<std::string, AnimationEvents::Operation, std::less<>>;
  return operations;
}
}  // namespace

void AnimationEvents::Add(const char* name, Operation operation) { Operations().emplace(name, std::move(operation)); }

void AnimationEvents::Call(const SceneObject& object, const ClipEvent& event) {
  const auto [first, last] = Operations().equal_range(event.operation);
  // An operation may change the object's components, so the loop runs over its own list of
  // references.
  std::vector<Ref<Component>> components;
  for (const auto& component : object.Components()) components.emplace_back(component.get());
  bool isKnown = false;
  for (const auto& component : components) {
    for (auto each = first; each != last && component; ++each)
      Protect("an animation event", [&] { isKnown |= each->second(*component, event); });
  }
  if (!isKnown) Log::Warning("Nothing on {} answers to the animation event {}", object.Name(), event.operation);
}

}  // namespace Engine
