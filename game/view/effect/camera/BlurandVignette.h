#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Blurs the picture and darkens it from its edges, as seen through heavy eyelids.
class GaussianBlurandVignette : public ImageEffect {
 public:
  AUTHORED(float, resolution, 4.0f);  // the blur works on a picture so many times smaller; 0 leaves it as it is
  AUTHORED(float, vignetteSmooth, 0.25f);
  AUTHORED(float, vignette_Scale_x, 0.05f);
  AUTHORED(float, vignette_Scale_y, 1.0f);
  AUTHORED(float, vignettThreshold);  // 0: shut
  AUTHORED(Color, vignetteColor, Color{23 / 255.0f, 17 / 255.0f, 7 / 255.0f, 1});

  void OnRenderImage(EffectChain& chain) override;

 private:
  MaterialPtr material = Material::Of("Rovizuvi/ImageEffect/GaussianBlurandVignette");
};

// Opens and closes those eyelids.
//
//   eyelids->ResetCurve(isClose);
//   eyelids->Open([] { … }, isClose);
class BlurandVignetteControl : public Component {
 public:
  enum class State { Init, Waite, Open, End };

  // Ends a running play without its callback, and goes to where an opening or a closing begins.
  void ResetCurve(bool close);
  void SetGaussianBlurandVignette(bool enable) { target->SetEnabled(enable); }
  // Ignored while a play runs, and before the first reset.
  void Open(Callback<> endEvent, bool close);
  void UpdateCurveResolution(Callback<bool> endEvent, bool close);
  void UpdateCurveVignetteScale(Callback<bool> endEvent, bool close);
  void UpdateCurveVignetteThreshold(Callback<bool> endEvent, bool close);

  WIRED_SELF(GaussianBlurandVignette, target);

 private:
  void OnStart() override;
  Routine UpdateCurve(const AnimationCurve* curve, Authored<float>* value, Callback<bool> endEvent, bool close);

  AUTHORED(AnimationCurve, resolutionCurve,
           AnimationCurve{{{0, 4, 0, 0}, {0.4f, 4, 0, 0}, {0.8f, 0, -18.6107f, -18.6107f}}});
  AUTHORED(
      AnimationCurve, vignetteScaleCurve,
      AnimationCurve{
          {{0, 0.05f, 0, 0}, {0.1f, 0.06410815f, 0.2912705f, 0.2912705f}, {0.4f, 0.3f, 0, 0}, {0.8f, 0.3f, 0, 0}}});
  AUTHORED(AnimationCurve, vignetteThresholdCurve, AnimationCurve{{{0, 0, 0, 0}, {0.8f, 1.1f, 0, 0}}});
  AUTHORED(bool, playOnAwake, true);
  AUTHORED(float, startDelay, 0.8f);
  State state = State::Init;
};

}  // namespace Varek::View::Effect
