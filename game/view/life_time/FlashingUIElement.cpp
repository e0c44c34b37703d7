/*
 * Blends the graphic's colour back and forth between StartColor and EndColor in one looping task.
 * Enabling starts the loop after StartTime, Flash restarts it at once, and EndFlash replaces it
 * with a single blend to white. All three go through Run, which stops the former task first, so
 * two blends never fight over the colour.
 */
#include "game/view/life_time/FlashingUIElement.h"

#include "common/util/ColorUtil.h"
#include "engine/core/Random.h"

namespace Varek::View::LifeTime {

// Call it before enabling, because OnEnable reads StartTime just once; the loop reads Duration and
// the colours anew for each blend.
void FlashingUIElement::Set(float maxFlashingDuration) {
  constexpr float shortest = 0.05f, latestStart = 0.25f;
  Duration = Random::Range(shortest, maxFlashingDuration);
  StartTime = Random::Range(0.0f, latestStart);
  StartColor = Color::White();
  EndColor = Color::FromBytes(255, 255, 255, 100);
  WaitBetweenloop = false;
  WaitBeforeRepeating = Duration / static_cast<float>(Random::Range(2, 5));
}

void FlashingUIElement::OnEnable() { Run(KeepFlashing(StartTime)); }
void FlashingUIElement::Flash() { Run(KeepFlashing(0)); }
void FlashingUIElement::EndFlash() { Run(Blend(GetComponent<Graphic>()->Color(), Color::White())); }

void FlashingUIElement::OnDisable() {
  // Stopped first, or a later step of the blend could overwrite the colour restored below.
  flashing.Stop();
  ShowStartColor();
}

void FlashingUIElement::Run(Routine task) {
  flashing.Stop();
  flashing = StartTask(std::move(task));
}

Routine FlashingUIElement::KeepFlashing(double delay) {
  if (delay > 0) co_await Seconds(delay);
  for (;;) {
    co_await Blend(StartColor, EndColor);
    co_await Blend(EndColor, StartColor);
    if (WaitBetweenloop) co_await Seconds(WaitBeforeRepeating);
  }
}

Routine FlashingUIElement::Blend(Color from, Color to) {
  const auto graphic = GetComponent<Graphic>();
  co_await ColorUtil::ColorTransition(graphic,
                                      {.start = from, .end = to, .duration = Duration, .smoothness = Smoothness},
                                      [=] { graphic->SetColor(to); });
}

void FlashingUIElement::ShowStartColor() {
  if (const auto graphic = GetComponent<Graphic>()) graphic->SetColor(StartColor);
}

}  // namespace Varek::View::LifeTime
