/*
 * Decides whether a touch counts and turns a hold into one press or a run of them. A tap or hold
 * has to pass IsOn before it reaches Click or Press, from which subclasses send their event.
 * Lifting the finger or sliding off stops the run through the task kept in pressing.
 */
#include "game/view/common/button/BaseButton.h"

#include "common/core/SoundEventTrigger.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/BaseButtonAndTransitionManager.h"

namespace Varek::View::Common {

void ScreenButton::SetLabel(const std::string& text) {
  if (const auto label = GetObject().Child("label")) label->GetComponent<Text>()->SetText(text);
}

bool ScreenButton::IsOn() const { return CanInteract() && BaseButtonAndTransitionManager::IsButtonEnabled(); }

Ref<SceneObject> ScreenButton::Target() const { return eventTarget ? eventTarget : CurrentScreen::Get(); }

void ScreenButton::TellScreen(Touch touch) {
  CurrentScreen::Send<IBaseButtonEventHandler>([touch](IBaseButtonEventHandler& handler) {
    if (touch == Touch::Click)
      handler.OnClickAnyButton();
    else
      handler.OnPressAnyButton();
  });
}

void PressButton::OnPointerClick(const Pointer& pointer) {
  if (IsOn()) Click();
}

void PressButton::OnPointerUp(const Pointer& pointer) {
  ScreenButton::OnPointerUp(pointer);
  pressing.Stop();
}

void PressButton::OnPointerExit(const Pointer& pointer) {
  ScreenButton::OnPointerExit(pointer);
  pressing.Stop();
}

void PressButton::OnLongPress(const Pointer& pointer) {
  if (!(pointer.pressed == &GetObject()) || !IsOn()) return;
  if (isPressKeeping) {
    pressing = StartTask(KeepPressing());
    return;
  }
  Press();
  SoundEventTrigger::Play(CommonSeType::SeButtonOpenClick);
}

// IsOn is asked again in each round, so a press that makes the button unusable also ends the run.
// At 0.05 seconds a round, a second of holding gives about 20 presses, and unscaled time keeps
// that pace while game time is slowed.
Routine PressButton::KeepPressing() {
  constexpr double interval = 0.05;
  while (IsOn()) {
    const auto sound = GetComponent<SoundEventTrigger>();
    Press();
    if (sound && sound->IsEnabled()) SoundEventTrigger::Play(sound->type);
    co_await UnscaledSeconds(interval);
  }
}

}  // namespace Varek::View::Common
