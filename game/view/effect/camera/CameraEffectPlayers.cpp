/*
 * Plays effect values along curves in tasks, with one handle per value so that each can be stopped
 * alone. PlayCurveAsync does the writing; the controllers choose the effect, stop the task that
 * wrote the same value before, and switch the effect on. Stopping has to come before a value is
 * set by hand, or a running task would overwrite it on its next frame.
 */
#include "game/view/effect/camera/CameraEffectPlayers.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Effect {

namespace {

// The value belongs to the effect.
Routine PlayCurveAsync(Ref<Component> effect, Authored<float>* value, AnimationCurve curve, float time,
                       Callback<> onFinish) {
  if (curve.keys.size() < 2) Log::Debug("キーが２つ以上必要です");
  // With a time of 2, the curve is read at 0.25 after half a second. The effect is tested again
  // after every wait, because the pointer leads into it. A time of zero skips to the end value.
  for (double passed = 0; passed < time && effect; passed += Time::Delta()) {
    *value = curve.Evaluate(static_cast<float>(passed / time));
    co_await NextFrame();
  }
  // The loop ends before it reads the curve at 1, so the end is written here. The callback runs
  // even if the effect is gone.
  if (effect) *value = curve.Evaluate(1);
  if (onFinish) onFinish();
}

TaskHandle PlayCurve(Component& effect, Authored<float>& value, const AnimationCurve& curve, float time,
                     Callback<> onFinish = {}) {
  return CurrentScreen::Run(PlayCurveAsync(&effect, &value, curve, time, std::move(onFinish)));
}

}  // namespace

// Without an effect the former one is kept, and false tells the caller to play nothing.
bool RadialBlurContoroller::Take(Ref<RadialBlur> effect) {
  if (!effect) {
    Log::Debug("RadialBlurがありません");
    return false;
  }
  radialBlur = std::move(effect);
  ActiveEffect(true);
  return true;
}

void RadialBlurContoroller::PlayBlur(Ref<RadialBlur> effect) {
  // This comes before the test in Take, so a call without an effect still ends the running blur.
  StopRadialBlur();
  if (!Take(std::move(effect))) return;
  radialBlur->centerPos = centerPos.Get();
  radialBlurTask = PlayCurve(*radialBlur, radialBlur->strength, strengthCurve, strengthTime);
}

void RadialBlurContoroller::PlayGrayScale(Ref<RadialBlur> effect) {
  StopGrayscale();
  if (Take(std::move(effect)))
    grayscaleTask = PlayCurve(*radialBlur, radialBlur->grayscale, grayscaleCurve, grayscaleTime);
}

void RadialBlurContoroller::StopBlur() {
  StopRadialBlur();
  if (radialBlur) radialBlur->strength = strengthCurve->Evaluate(0);
}

void RadialBlurContoroller::StopGrayScale() {
  StopGrayscale();
  if (radialBlur) radialBlur->grayscale = grayscaleCurve->Evaluate(0);
}

void RadialBlurContoroller::Stop() {
  StopRadialBlur();
  StopGrayscale();
}

void RadialBlurContoroller::ActiveEffect(bool active) {
  // Only switching on has an effect here; false changes nothing.
  if (radialBlur && active) radialBlur->SetEnabled(true);
}

void ColiseumBlockNoiseController::Play(Ref<BlockNoise> effect, Callback<> onFinish) {
  if (!effect) {
    Log::Debug("BlockNoisがありません");
    // The callback still comes, so a caller waiting for it can go on. A noise already playing is
    // left alone.
    if (onFinish) onFinish();
    return;
  }
  blockNoise = effect;
  StopNoise();
  // The effect's own fades write the same three values as the tasks below.
  effect->StopFade();
  ActiveEffect(true);
  lineNoiseTask = PlayCurve(*effect, effect->lineNoiseThreshold, lineNoiseCurve, time);
  grayscaleTask = PlayCurve(*effect, effect->grayscale, grayscaleCurve, time);
  // The three tasks share one time, so only this one carries the callback.
  randomNoiseTask = PlayCurve(*effect, effect->randomNoise, randomNoiseCurve, time, [effect, onFinish] {
    if (effect) effect->SetEnabled(false);  // first, as the callback may play it again
    if (onFinish) onFinish();
  });
}

void ColiseumBlockNoiseController::Stop() {
  if (!blockNoise) return Log::Debug("BlockNoisがありません");
  StopNoise();
  blockNoise->randomNoise = randomNoiseCurve->Evaluate(0);
  blockNoise->lineNoiseThreshold = lineNoiseCurve->Evaluate(0);
  blockNoise->grayscale = grayscaleCurve->Evaluate(0);
  ActiveEffect(false);
}

void ColiseumBlockNoiseController::StopNoise() {
  StopRandomNoise();
  StopLineNoise();
  StopGrayscale();
}

void ColiseumBlockNoiseController::ActiveEffect(bool active) {
  if (blockNoise) blockNoise->SetEnabled(active);
}

}  // namespace Varek::View::Effect
