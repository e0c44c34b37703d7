/*
 * Plays a sound when a chosen event reaches a control, and registers the word "sound" by which
 * scene data sets this up. Pointer and control events end in Execute, which compares them with
 * eventID, asks Validate whether something on the object can be operated, and calls the virtual
 * PlaySound. The base class plays a common effect from the container's config, the subclass a cue
 * of a named sheet.
 */
#include "common/core/SoundEventTrigger.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/ui/control/Selectable.h"
#include "engine/ui/looks/Looks.h"
#include "framework/common/DefaultContainer.h"

namespace LuskoCommon {

void SoundEventTrigger::Play(CommonSeType type) {
  const auto config = DefaultContainer::Find<ICommonSeConfig>();
  // Without a bound config, or without a sound for the type, data is empty and the sound manager
  // isn't asked.
  if (const auto data = config ? config->GetSoundPlayData(type) : std::nullopt) SoundManager::Instance()->Play(*data);
}

void SoundEventTrigger::Execute(EventTriggerType id) {
  // Runs for each event, whatever eventID is, and replaces the flag, so a lift counts only for the
  // event right after it. PointerUp on a usable button stores true; the PointerClick that follows
  // reads true, stores false, and sounds even if the button has just been disabled. With another
  // event in between, the click depends on Validate again.
  const bool followsLift = std::exchange(wasUsable, id == EventTriggerType::PointerUp && Validate());
  if (id == eventID && ((followsLift && id == EventTriggerType::PointerClick) || Validate())) PlaySound();
}

void SoundEventTrigger::OnControlEvent(ControlEvent event) {
  switch (event) {
    using enum ControlEvent;
    case Select: return Execute(EventTriggerType::Select);
    case Deselect: return Execute(EventTriggerType::Deselect);
    case UpdateSelected: return Execute(EventTriggerType::UpdateSelected);
    case Move: return Execute(EventTriggerType::Move);
    case Submit: return Execute(EventTriggerType::Submit);
    case Cancel: return Execute(EventTriggerType::Cancel);
    case Drop: return Execute(EventTriggerType::Drop);
    case Scroll: return Execute(EventTriggerType::Scroll);
    case InitializePotentialDrag: return Execute(EventTriggerType::InitializePotentialDrag);
  }
}

// A control that can be operated, or anything else that listens to fingers.
bool SoundEventTrigger::Validate() const {
  return std::ranges::any_of(GetObject().Components(), [](const auto& held) {
    Component* component = held.get();
    // Triggers are passed over because they take pointer events themselves: each would otherwise
    // find itself and count as something usable.
    if (!component->IsEnabled() || dynamic_cast<SoundEventTrigger*>(component)) return false;
    if (const auto* control = dynamic_cast<Selectable*>(component)) return control->CanInteract();
    // A component that takes only presses counts just where no Selectable is beside it; with one,
    // that control's own state decides.
    return dynamic_cast<IPointerClick*>(component) != nullptr ||
           (dynamic_cast<IPointerDown*>(component) && !component->GetComponent<Selectable>());
  });
}

// wasUsable is left out, so a copy starts with no lift behind it.
void SoundEventTrigger::OnCopied(const Component& original) {
  const auto& other = static_cast<const SoundEventTrigger&>(original);
  eventID = other.eventID;
  type = other.type;
}

// Execute has already matched the event with eventID, so this test silences any trigger set to
// something other than a click. SafePlaySound called directly skips it.
void SoundEventTriggerWithCue::PlaySound() {
  if (eventID == EventTriggerType::PointerClick) SafePlaySound();
}

void SoundEventTriggerWithCue::SafePlaySound() {
  if (cueSheetName.empty() || cueName.empty()) return Log::Error("Invalid cueSheetName or cueName");
  SoundManager::Instance()->Play(cueSheetName, cueName);
}

void SoundEventTriggerWithCue::OnCopied(const Component& original) {
  SoundEventTrigger::OnCopied(original);
  const auto& other = static_cast<const SoundEventTriggerWithCue&>(original);
  cueSheetName = other.cueSheetName;
  cueName = other.cueName;
}

namespace {

template <class E>
E Choose(const std::string& name) {
  const auto value = ValueOf<E>(name);
  if (!value) throw std::runtime_error("\"sound\" doesn't know \"" + name + "\"");
  return *value;
}

// Takes the place of the sound that the theme or a style has given.
void SetSound(SceneObject& object, const Json& value) {
  // Turns off triggers of both kinds first, so that an earlier sound doesn't play along with the
  // new one. An empty text ends here and leaves the control without a sound.
  for (const auto& component : object.Components())
    if (dynamic_cast<SoundEventTrigger*>(component.get())) component->SetEnabled(false);
  if (value.IsText() && value.Text().empty()) return;
  if (value.Has("cue")) {
    const auto trigger = object.NeedComponent<SoundEventTriggerWithCue>();
    trigger->cueSheetName = value["sheet"].Text();
    trigger->cueName = value["cue"].Text();
    return trigger->SetEnabled(true);
  }
  const auto trigger = object.NeedComponent<SoundEventTrigger>();
  // A plain text is the type itself; an object gives it under "type" and may choose another event
  // under "on". An unknown name throws.
  trigger->type = Choose<CommonSeType>(value.Text(value["type"].Text()));
  trigger->eventID = Choose<EventTriggerType>(value["on"].Text("PointerClick"));
  trigger->SetEnabled(true);
}

// The variable exists for its initialiser, which registers the word while statics are constructed.
[[maybe_unused]] const bool isAdded = (Looks::AddWord("sound", SetSound), true);

}  // namespace

}  // namespace LuskoCommon
