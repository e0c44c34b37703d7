#pragma once
#include "game/view/effect/camera/BlockNoise.h"
#include "game/view/effect/camera/RadialBlur.h"

// These play the values of a camera's effects along curves from time 0 to 1. Their tasks run on the current screen.
namespace Varek::View::Effect {

class RadialBlurContoroller : public Component {
 public:
  // The blur stays enabled after a play, so that a grey picture outlasts it.
  void PlayBlur(Ref<RadialBlur> radialBlur);
  void PlayGrayScale(Ref<RadialBlur> radialBlur);
  // These two go back to the start of their curves.
  void StopBlur();
  void StopGrayScale();
  // These leave the values where they are.
  void Stop();
  void StopRadialBlur() { radialBlurTask.Stop(); }
  void StopGrayscale() { grayscaleTask.Stop(); }
  void ActiveEffect(bool active);

 private:
  bool Take(Ref<RadialBlur> effect);

  AUTHORED(AnimationCurve, strengthCurve);
  AUTHORED(float, strengthTime, 1.0f);
  AUTHORED(Vector2, centerPos, Vector2{0.5f, 0.6f});
  AUTHORED(AnimationCurve, grayscaleCurve);
  AUTHORED(float, grayscaleTime, 1.0f);
  Ref<RadialBlur> radialBlur;
  TaskHandle radialBlurTask, grayscaleTask;
};

class ColiseumBlockNoiseController : public Component {
 public:
  void Play(Ref<BlockNoise> blockNoise, Callback<> onFinish = {});
  void Stop();  // back to the start of the curves, and off
  // These leave the values where they are.
  void StopNoise();
  void StopRandomNoise() { randomNoiseTask.Stop(); }
  void StopLineNoise() { lineNoiseTask.Stop(); }
  void StopGrayscale() { grayscaleTask.Stop(); }
  void ActiveEffect(bool active);

 private:
  AUTHORED(AnimationCurve, randomNoiseCurve);
  AUTHORED(AnimationCurve, lineNoiseCurve);
  AUTHORED(AnimationCurve, grayscaleCurve);
  AUTHORED(float, time, 1.0f);
  Ref<BlockNoise> blockNoise;
  TaskHandle randomNoiseTask, lineNoiseTask, grayscaleTask;
};

}  // namespace Varek::View::Effect
