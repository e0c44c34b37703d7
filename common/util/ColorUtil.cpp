/*
 * Fades graphics and blends colours over time. The fades set a starting visibility and leave the
 * rest to the graphic's FadeTo; the versions for many start them all in the same call. The two
 * routines step through the blend themselves and wait between the steps.
 */
#include "common/util/ColorUtil.h"

#include <stdexcept>

namespace LuskoCommon {

namespace {
void Fade(const Ref<Graphic>& graphic, double duration, float from, float to) {
  // Set before the object becomes active, so that it doesn't appear with its old visibility.
  graphic->SetVisibility(from);
  graphic->GetObject().SetActive(true);
  graphic->FadeTo(to, duration);
}
}  // namespace

void ColorUtil::FadeIn(const Ref<Graphic>& graphic, double fadeDuration) { Fade(graphic, fadeDuration, 0, 1); }
void ColorUtil::FadeOut(const Ref<Graphic>& graphic, double fadeDuration) { Fade(graphic, fadeDuration, 1, 0); }

void ColorUtil::FadeInAll(const std::vector<Ref<Graphic>>& graphics, double fadeDuration) {
  for (const auto& graphic : graphics) FadeIn(graphic, fadeDuration);
}
void ColorUtil::FadeOutAll(const std::vector<Ref<Graphic>>& graphics, double fadeDuration) {
  for (const auto& graphic : graphics) FadeOut(graphic, fadeDuration);
}
void ColorUtil::FadeInAll(const SceneObject& parent, double fadeDuration) {
  FadeInAll(parent.GetComponentsInChildren<Graphic>(), fadeDuration);
}
void ColorUtil::FadeOutAll(const SceneObject& parent, double fadeDuration) {
  FadeOutAll(parent.GetComponentsInChildren<Graphic>(), fadeDuration);
}

Color ColorUtil::HexToColor(std::string_view hex, int alpha) {
  const auto color = hex.size() < 6 ? std::nullopt : Color::FromHtml(hex.substr(0, 6));
  if (!color) throw std::invalid_argument("not a colour: " + std::string(hex));
  // The cast comes before the division, which would otherwise give 0 for every alpha below 255. 51
  // becomes 0.2.
  return color->WithAlpha(static_cast<float>(alpha) / 255);
}

Routine ColorUtil::FadeAction(std::function<void(Color)> fadeAction, Color start, Color end, double delay,
                              double duration) {
  constexpr double interval = 0.02;
  if (delay > 0) co_await Seconds(delay);
  // A duration of 0.08 makes steps of 0.25, so the shares are 0, 0.25, 0.5 and 0.75. With a
  // duration of 0 the step is infinite, and the start colour is handed out once before the end.
  for (float share = 0; share < 1; share += static_cast<float>(interval / duration)) {
    fadeAction(Color::Lerp(start, end, share));
    co_await Seconds(interval);
  }
  fadeAction(end);
}

Routine ColorUtil::ColorTransition(Ref<Graphic> graphic, Transition transition, std::function<void()> action) {
  const auto step = static_cast<float>(transition.smoothness / transition.duration);
  for (float share = 0; share < 1; share += step) {
    graphic->SetColor(Color::Lerp(transition.start, transition.end, share));
    co_await Seconds(transition.smoothness);
  }
  if (transition.waitAfterwards > 0) co_await Seconds(transition.waitAfterwards);
  // An empty function would throw here, so callers must pass one.
  action();
}

}  // namespace LuskoCommon
