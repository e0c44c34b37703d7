/*
 * Drives a component through its life: SceneObject calls Wake, Disable and End, SetEnabled comes
 * in from outside, and all of them guard the hooks with isCreated and isRunning. Both flags change
 * before their hook runs, so a hook that switches its own component cannot make the same hook run
 * twice.
 */
#include "engine/core/scene/Component.h"

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Tasks.h"

namespace Engine {

void ThrowNullReference(const char* type) {
  const std::string_view text = type;
  const auto start = text.find("[T = ");
  // The name starts 5 characters after the match and the closing bracket is dropped: in "f() [T =
  // Door]" start is 4 and the length 14 - 4 - 6 = 4.
  throw NullReference(start == text.npos ? std::string(text)
                                         : std::string(text.substr(start + 5, text.size() - start - 6)));
}

std::string DottedName(std::string_view full) {
  std::string name;
  for (size_t i = 0; i < full.size(); i++) {
    const bool isSeparator = full.substr(i, 2) == "::";
    name += isSeparator ? '.' : full[i];
    i += isSeparator;
  }
  return name;
}

std::string_view Component::Name() const { return object->Name(); }

bool Component::IsActiveAndEnabled() const { return isEnabled && object->IsActive(); }

void Component::SetEnabled(bool value) {
  if (value == isEnabled) return;
  isEnabled = value;
  object->Note(SceneObject::Parts | SceneObject::Measures);
  // Before creation only the flag is kept; Wake reads it later.
  if (!isCreated || !object->IsActive()) return;
  if (value)
    Enable();
  else
    Disable();
}

void Component::Wake() {
  if (!isCreated) {
    isCreated = true;
    try {
      OnCreate();
    } catch (...) {
      LogCurrentException(("OnCreate of " + std::string(type->name)).c_str());
    }
  }
  // Asked after OnCreate, which may itself have disabled the component or deactivated its object.
  if (isEnabled && object->IsActive()) Enable();
}

void Component::Enable() {
  if (isRunning) return;
  isRunning = true;
  Frame::List(*this);
  try {
    OnEnable();
  } catch (...) {
    LogCurrentException(("OnEnable of " + std::string(type->name)).c_str());
  }
}

void Component::Disable() {
  if (!isRunning) return;
  isRunning = false;
  try {
    OnDisable();
  } catch (...) {
    LogCurrentException(("OnDisable of " + std::string(type->name)).c_str());
  }
}

void Component::End() {
  Disable();
  if (object->hasTasks) Tasks::EndAllOf(*this);
  if (isCreated) {
    try {
      OnDestroy();
    } catch (...) {
      LogCurrentException(("OnDestroy of " + std::string(type->name)).c_str());
    }
  }
  Frame::Unlist(*this);
  // Comes last, so that Refs to the component still work in its own hooks.
  EndLife();
}

TaskHandle Component::StartTask(Routine routine) { return Tasks::Start(std::move(routine), *this); }
void Component::StopAllTasks() { Tasks::EndAllOf(*this); }

}  // namespace Engine
