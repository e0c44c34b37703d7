/*
 * Draws the picture through a material while attached, and tweens the strength of a dot pattern
 * over it. The longer PlayDotFade prepares the material, kills older tweens, sets the starting
 * value and attaches the effect before it hands over to the shorter one. That one runs the tween,
 * waits briefly, detaches and calls back.
 */
#include "game/view/effect/camera/DotFadeCommandBuffer.h"

#include "engine/core/Time.h"

namespace Varek::View::Effect {

void PostCommandBufferBase::Initialize() {
  // An existing material is kept, so this can run again before every play.
  if (!material) material = Material::Of(shader);
}

void PostCommandBufferBase::CreateBuffer() {
  isAttached = true;
  SetEnabled(true);
}

void PostCommandBufferBase::RemoveBuffer() {
  // A second call does nothing, and neither does one before CreateBuffer.
  if (std::exchange(isAttached, false)) SetEnabled(false);
}

void PostCommandBufferBase::OnRenderImage(EffectChain& chain) {
  if (isAttached) chain.Blit(chain.CopyOfPicture(), nullptr, material.get());
}

void DotFadeCommandBuffer::Initialize() {
  // The name must be set before the base class makes the material from it.
  if (shader->empty()) shader = "Rovizuvi/ImageEffect/DotFade";
  PostCommandBufferBase::Initialize();
  SetDetailTexture(nullptr);
}

void DotFadeCommandBuffer::SetDetailTexture(TexturePtr detailTex) {
  if (detailTex) detailTexture = std::move(detailTex);
  // Without a new texture this still hands the present one to the material.
  if (material) material->SetTexture("_DetailTex", detailTexture);
}

void DotFadeCommandBuffer::PlayDotFade(bool reverse, Callback<> onComplete, float time,
                                       std::optional<AnimationCurve> curve) {
  Initialize();
  // An older tween would overwrite the starting value below, and its end would detach the new
  // play.
  StopFade();
  fadeEffect = reverse ? 0 : 1;
  // The default of -1 gives 1 second for covering and 1.2 for uncovering.
  if (time <= 0) time = reverse ? DefaultFadeOutTime.Get() : DefaultFadeInTime.Get();
  CreateBuffer();
  PlayDotFade(time, reverse, curve.value_or(fadeEffectCurve.Get()), std::move(onComplete));
}

// It starts from the present fadeEffect and doesn't attach anything itself.
void DotFadeCommandBuffer::PlayDotFade(float fadeInTime, bool reverse, const AnimationCurve& curve,
                                       Callback<> onComplete) {
  const auto finish = [=, this] {
    RemoveBuffer();
    if (onComplete) onComplete();
  };
  tweenerList.push_back(
      Tween::Value(fadeEffect.Get(), reverse ? 1.0f : 0.0f, fadeInTime, [this](float value) { fadeEffect = value; })
          .SetTarget(this)
          .SetEase([curve](float share) { return curve.Evaluate(share); })
          .OnComplete([=, this] {  // the last value is still to be drawn
            tweenerList.push_back(Tween::Delay(Time::UnscaledDelta()).SetUnscaled().SetTarget(this).OnComplete(finish));
          }));
}

void DotFadeCommandBuffer::StopFade() {
  for (const Tween& tween : std::exchange(tweenerList, {})) tween.Kill();
}

void DotFadeCommandBuffer::OnRenderImage(EffectChain& chain) {
  SetMaterialProperties();
  PostCommandBufferBase::OnRenderImage(chain);
}

}  // namespace Varek::View::Effect
