/*
 * Softens a rendered picture by drawing it into smaller textures, once across and once down, and
 * stretching the result back. CalcWeight separately works out one half of a normalized Gaussian
 * kernel.
 */
#include "game/view/quest_out_battle/QuestBlurEffects.h"

#include <cmath>
#include <numeric>

namespace Varek::View::QuestOutBattle {

std::vector<float> QuestGaussianBlurEffectView::CalcWeight(float dispersion, int count) {
  std::vector<float> weights;
  for (int i = 0; i < count; ++i) weights.push_back(std::exp(-0.5f * i * i / dispersion));
  // The middle weight is exp(0) = 1 and has no twin, so doubling counts it once too often. With
  // dispersion 0.5 and count 2, the weights 1 and 0.368 give 1.736, and become 0.576 and 0.212.
  const float sum = 2 * std::accumulate(weights.begin(), weights.end(), 0.0f) - 1;
  for (float& weight : weights) weight /= sum;
  return weights;
}

void QuestGaussianBlurEffectView::OnRenderImage(EffectChain& chain) {
  if (resolution <= 0) return;
  // A fraction such as 0.4 rounds to 0, so it is raised to 1 to keep the divisor valid.
  const int divisor = std::max(static_cast<int>(std::lround(resolution.Get())), 1);
  const TexturePtr across = chain.Temporary(divisor), both = chain.Temporary(divisor);
  material->SetVector("_PixelSize", {1 / across->Size().x, 1 / across->Size().y, 0, 0});
  chain.Blit(chain.CopyOfPicture(), across, material.get(), "HORIZONTAL");
  chain.Blit(across, both, material.get(), "VERTICAL");
  chain.Blit(both, nullptr);
}

}  // namespace Varek::View::QuestOutBattle
