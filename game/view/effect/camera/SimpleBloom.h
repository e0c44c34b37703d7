#pragma once
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Lets what is bright in the picture shine into its surroundings, near and far.
class SimpleBloom : public ImageEffect {
 public:
  AUTHORED(float, threshold, 0.5f);
  AUTHORED(float, intensity, 1.5f);
  AUTHORED(float, blurSize, 2.0f);

  void OnRenderImage(EffectChain& chain) override;

 private:
  TexturePtr BlurredLevel(EffectChain& chain, const TexturePtr& source, int divisor);

  MaterialPtr BloomMaterial = Material::Of("Rovizuvi/ImageEffect/SimpleBloom");
};

}  // namespace Varek::View::Effect
