#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/Tween.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Tears what its camera shows into blocks and lines, and drains its colour.
class BlockNoise : public ImageEffect {
 public:
  static constexpr float DefaultFadeTime = 0.5f;

  AUTHORED(float, randomNoise, 1.0f);
  AUTHORED(float, randomNoiseSize, 10.0f);  // blocks across the screen
  AUTHORED(float, randomNoiseSpeed, 0.01f);
  AUTHORED(float, lineNoiseThreshold, 0.2f);
  AUTHORED(float, lineNoiseScale, 3.0f);
  AUTHORED(TexturePtr, lineNoiseTex);  // both only weigh the noise that the shader computes
  AUTHORED(TexturePtr, lineNoiseGlitchTex);
  AUTHORED(float, grayscale, 0.0f);

  void PlayGrayscaleNoise();
  void StopGrayscaleNoise();  // it switches itself off when it has faded
  void FadeGrayscaleNoise(float setRandomNoise, float setLineNoiseThreshold, float setGrayscale, float fadeTime,
                          Callback<> onComplete = {});
  void StopFade();
  void ActiveShader() { SetEnabled(true); }

  void OnRenderImage(EffectChain& chain) override;

 private:
  void OnCreate() override;

  MaterialPtr material;
  std::vector<Tween> tweenerList;
};

}  // namespace Varek::View::Effect
