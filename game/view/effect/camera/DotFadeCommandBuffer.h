#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/Tween.h"
#include "engine/stage/Camera.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Draws the picture through one material, from CreateBuffer to RemoveBuffer.
class PostCommandBufferBase : public ImageEffect {
 public:
  Ref<Camera> TargetCamera() const { return GetComponent<Camera>(); }
  virtual void Initialize();
  void CreateBuffer();
  void RemoveBuffer();

  void OnRenderImage(EffectChain& chain) override;

 protected:
  void OnCreate() override { Initialize(); }

  AUTHORED(std::string, shader);
  MaterialPtr material;

 private:
  bool isAttached{};
};

// Dots cover the picture or uncover it. The picture is untouched again when either play has ended.
class DotFadeCommandBuffer : public PostCommandBufferBase {
 public:
  AUTHORED(float, fadeEffect, 1.0f);  // 0: untouched, 1: covered
  AUTHORED(TexturePtr, detailTexture);

  void Initialize() override;
  void SetDetailTexture(TexturePtr detailTex);  // none: it keeps the one it has
  // Reverse covers. Without a time or a curve it takes its own.
  void PlayDotFade(bool reverse, Callback<> onComplete, float time = -1, std::optional<AnimationCurve> curve = {});
  void PlayDotFade(float fadeInTime, bool reverse, const AnimationCurve& curve, Callback<> onComplete);
  void StopFade();
  void SetMaterialProperties() { material->SetFloat("_FadeEffect", fadeEffect); }

  void OnRenderImage(EffectChain& chain) override;

 private:
  AUTHORED(float, DefaultFadeInTime, 1.2f);
  AUTHORED(float, DefaultFadeOutTime, 1.0f);
  AUTHORED(AnimationCurve, fadeEffectCurve, AnimationCurve{{{0, 0, 0, 0}, {0.3f, 0.56f, 0, 0}, {1, 1, 0, 0}}});
  std::vector<Tween> tweenerList;
};

}  // namespace Varek::View::Effect
