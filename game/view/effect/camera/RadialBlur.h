#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Blurs what its camera shows towards a point, and can drain its colour.
class RadialBlur : public ImageEffect {
 public:
  AUTHORED(int, radialCount, 10);
  AUTHORED(float, strength, 0.5f);
  AUTHORED(Vector2, centerPos, Vector2{0.5f, 0.5f});  // across the screen, from its lower left corner
  AUTHORED(float, pow, 1.0f);
  AUTHORED(float, speed, 10.0f);
  AUTHORED(float, grayscale, 0.0f);

  void SetRadialNoiseTexture(TexturePtr radialNoiseTex);  // none: it keeps the one it has
  void OnRenderImage(EffectChain& chain) override;

 private:
  AUTHORED(TexturePtr, radialNoiseTexture);
  MaterialPtr material = Material::Of("Rovizuvi/ImageEffect/RadialBlur");
};

}  // namespace Varek::View::Effect
