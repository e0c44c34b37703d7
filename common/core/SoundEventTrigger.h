#pragma once
#include "common/config/ICommonSeConfig.h"
#include "engine/ui/PointerEvents.h"
#include "engine/ui/control/ControlEvents.h"

namespace LuskoCommon {

// What can happen to a control: what fingers do, and then Engine::ControlEvent by the same names.
ENUM(EventTriggerType, PointerClick, PointerDown, PointerUp, PointerEnter, PointerExit, Drop, Select, Deselect, Scroll,
     Move, UpdateSelected, InitializePotentialDrag, Submit, Cancel)

// Lets the control on its object play one of the common effects. Scene data adds it with the word "sound".
class SoundEventTrigger : public Component,
                          public IPointerClick,
                          public IPointerDown,
                          public IPointerUp,
                          public IPointerEnter,
                          public IPointerExit,
                          public IControlEvent {
 public:
  EventTriggerType eventID = EventTriggerType::PointerClick;
  CommonSeType type = CommonSeType::SeButtonClick;

  static void Play(CommonSeType type);
  void Execute(EventTriggerType id);

  void OnPointerClick(const Pointer&) override { Execute(EventTriggerType::PointerClick); }
  void OnPointerDown(const Pointer&) override { Execute(EventTriggerType::PointerDown); }
  void OnPointerUp(const Pointer&) override { Execute(EventTriggerType::PointerUp); }
  void OnPointerEnter(const Pointer&) override { Execute(EventTriggerType::PointerEnter); }
  void OnPointerExit(const Pointer&) override { Execute(EventTriggerType::PointerExit); }
  void OnControlEvent(ControlEvent event) override;

 protected:
  virtual void PlaySound() { Play(type); }
  void OnCopied(const Component& original) override;

 private:
  bool Validate() const;

  bool wasUsable = false;  // when the finger was lifted: the click that follows may switch its control off
};

// The same with any cue, of a sheet that is loaded, and for clicks only.
class SoundEventTriggerWithCue : public SoundEventTrigger {
 public:
  std::string cueSheetName, cueName;

  void SafePlaySound();

 protected:
  void PlaySound() override;
  void OnCopied(const Component& original) override;
};

}  // namespace LuskoCommon
