/*
 * Sends noise and grey values to a material whenever the picture is rendered, and moves three of
 * them with tweens. PlayGrayscaleNoise and StopGrayscaleNoise first kill the tweens still in the
 * list, so that an earlier fade can't go on writing the same values.
 */
#include "game/view/effect/camera/BlockNoise.h"

#include "engine/core/Time.h"

namespace Varek::View::Effect {

static constexpr float grayscaleNoiseAmount = 0.3f;

void BlockNoise::OnCreate() {
  material = Material::Of("Rovizuvi/ImageEffect/BlockNoise");
  material->SetTexture("_LineNoiseTex", lineNoiseTex);
  material->SetTexture("_LineNoiseGlitchTex", lineNoiseGlitchTex);
}

void BlockNoise::OnRenderImage(EffectChain& chain) {
  material->SetFloat("_Grayscale", grayscale);
  material->SetFloat("_RandomNoise", randomNoise);
  material->SetFloat("_RandomNoiseSize", randomNoiseSize);
  material->SetFloat("_RandomNoiseSpeed", randomNoiseSpeed);
  material->SetFloat("_LineNoiseThreshold", lineNoiseThreshold);
  material->SetFloat("_LineNoiseScale", lineNoiseScale);
  chain.Blit(chain.CopyOfPicture(), nullptr, material.get());
}

void BlockNoise::PlayGrayscaleNoise() {
  StopFade();
  randomNoise = 0;
  lineNoiseThreshold = 0;
  grayscale = 0;
  // The wait goes into the list too, so StopFade also reaches a play that has not switched the
  // effect on yet.
  tweenerList.push_back(Tween::Delay(Time::UnscaledDelta()).SetUnscaled().SetTarget(this).OnComplete([this] {
    ActiveShader();
    FadeGrayscaleNoise(grayscaleNoiseAmount, grayscaleNoiseAmount, 1, DefaultFadeTime);
  }));
}

void BlockNoise::StopGrayscaleNoise() {
  StopFade();
  FadeGrayscaleNoise(0, 0, 0, DefaultFadeTime, [this] { SetEnabled(false); });
}

void BlockNoise::FadeGrayscaleNoise(float setRandomNoise, float setLineNoiseThreshold, float setGrayscale,
                                    float fadeTime, Callback<> onComplete) {
  const auto fade = [&](Authored<float>& value, float to) {
    // This refers to the member itself, so it outlives the call.
    const auto set = [&value](float now) { value = now; };
    return tweenerList.emplace_back(Tween::Value(value.Get(), to, fadeTime, set).SetTarget(this));
  };
  fade(randomNoise, setRandomNoise);
  fade(lineNoiseThreshold, setLineNoiseThreshold);
  // The three fades share one duration, so the last one's end stands for them.
  fade(grayscale, setGrayscale).OnComplete(std::move(onComplete));
}

void BlockNoise::StopFade() {
  // The list is emptied before the first kill, so the loop runs over its own copy.
  for (const Tween& tween : std::exchange(tweenerList, {})) tween.Kill();
}

}  // namespace Varek::View::Effect
