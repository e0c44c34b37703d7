#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/render/Material.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::QuestOutBattle {

// A blur in two passes over the picture, which is made smaller by the resolution first; 0 leaves it as it is.
class QuestGaussianBlurEffectView : public ImageEffect {
 public:
  float Resolution() const { return resolution; }
  void SetResolution(float value) { resolution = value; }
  // From the middle outwards; with those of the other side they add up to 1.
  static std::vector<float> CalcWeight(float dispersion, int count);

  void OnRenderImage(EffectChain& chain) override;

 protected:
  void OnCreate() override { material = Material::Of("Custom/GaussianBlur"); }

 private:
  AUTHORED(float, resolution);

  MaterialPtr material;
};

}  // namespace Varek::View::QuestOutBattle
