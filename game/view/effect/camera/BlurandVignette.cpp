/*
 * Draws a small, blurred and vignetted copy of the picture, and moves its values along three
 * curves to open or close the view. ResetCurve puts the values at the start of a play and makes
 * the control ready; Open then starts one task per curve. The last task to finish sets the end
 * state and calls back.
 */
#include "game/view/effect/camera/BlurandVignette.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/Screen.h"

namespace Varek::View::Effect {

static AnimationCurve::Key EndOf(const AnimationCurve& curve, bool isLast) {
  if (curve.keys.empty()) return {};
  return isLast ? curve.keys.back() : curve.keys.front();
}

void GaussianBlurandVignette::OnRenderImage(EffectChain& chain) {
  // The default opening curve ends at 0, where the vignette is skipped along with the blur.
  if (resolution <= 0) return;
  material->SetVector("_PixelSize", {resolution / Screen::Size().x, resolution / Screen::Size().y, 0, 0});
  material->SetFloat("_VignetteSmooth", vignetteSmooth);
  material->SetFloat("_Vignette_Scale_x", vignette_Scale_x);
  material->SetFloat("_Vignette_Scale_y", vignette_Scale_y);
  material->SetFloat("_VignettThreshold", vignettThreshold);
  material->SetColor("_VignetteColor", vignetteColor);
  // The divisor is cut to a whole number of at least 1: 3.7 gives 3 and 0.5 gives 1.
  const int divisor = std::max(static_cast<int>(resolution.Get()), 1);
  const TexturePtr small = chain.CopyOfPicture(divisor), across = chain.Temporary(divisor);
  chain.Blit(small, across, material.get());
  chain.Blit(across, small, material.get(), "VERTICAL");
  chain.Blit(small, nullptr);
}

void BlurandVignetteControl::OnStart() {
  // A reset made before the start is kept, along with its direction.
  if (state == State::Init) ResetCurve(false);
  if (!playOnAwake) return;
  Invoke("Open", startDelay, [this] {
    // A play may have begun during the delay, so the state is tested again.
    if (state == State::Waite) Open({}, false);
  });
}

void BlurandVignetteControl::ResetCurve(bool close) {
  StopAllTasks();
  target->SetEnabled(true);
  state = State::Waite;
  // With the default curves an opening begins at 4, 0.05 and 0, a closing at 0, 0.3 and 1.1.
  target->resolution = EndOf(resolutionCurve, close).value;
  target->vignette_Scale_x = EndOf(vignetteScaleCurve, close).value;
  target->vignettThreshold = EndOf(vignetteThresholdCurve, close).value;
}

void BlurandVignetteControl::Open(Callback<> endEvent, bool close) {
  if (state != State::Waite && state != State::End) return;
  if (!target->IsEnabled()) ResetCurve(close);
  // This must come before the tasks start, as UpdateCurve returns without its callback while the
  // state is Waite.
  state = State::Open;
  // The tasks hold copies of this callback but share one counter, so only the third call gets past
  // the test. A closed view keeps its effect enabled, or the picture would show again.
  const auto onCurveEnd = [=, this, running = std::make_shared<int>(3)](bool) {
    if (--*running > 0) return;
    if (!close) target->SetEnabled(false);
    state = State::End;
    if (endEvent) endEvent();
    Log::Debug("瞼アニメーション終了");
  };
  UpdateCurveResolution(onCurveEnd, close);
  UpdateCurveVignetteScale(onCurveEnd, close);
  UpdateCurveVignetteThreshold(onCurveEnd, close);
}

void BlurandVignetteControl::UpdateCurveResolution(Callback<bool> endEvent, bool close) {
  StartTask(UpdateCurve(&resolutionCurve.Get(), &target->resolution, std::move(endEvent), close));
}

void BlurandVignetteControl::UpdateCurveVignetteScale(Callback<bool> endEvent, bool close) {
  StartTask(UpdateCurve(&vignetteScaleCurve.Get(), &target->vignette_Scale_x, std::move(endEvent), close));
}

void BlurandVignetteControl::UpdateCurveVignetteThreshold(Callback<bool> endEvent, bool close) {
  StartTask(UpdateCurve(&vignetteThresholdCurve.Get(), &target->vignettThreshold, std::move(endEvent), close));
}

// The curve is read at the share of its length that has passed, so one shorter than a second holds its end a while.
Routine BlurandVignetteControl::UpdateCurve(const AnimationCurve* curve, Authored<float>* value,
                                            Callback<bool> endEvent, bool close) {
  if (state == State::Waite) co_return;
  const float length = EndOf(*curve, true).time;
  // With a length of 0.8, the share reaches 0.8 after 0.64 seconds, and the end is held from
  // there. A length of zero goes straight to the end value.
  for (double passed = 0; length > 0 && passed <= length; passed += Time::Delta()) {
    const float share = static_cast<float>(passed) / length;
    *value = curve->Evaluate(close ? length - share : share);
    co_await NextFrame();
  }
  *value = EndOf(*curve, !close).value;
  if (endEvent) endEvent(true);
}

}  // namespace Varek::View::Effect
