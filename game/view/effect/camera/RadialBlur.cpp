/*
 * Passes the blur's values to its material and draws a copy of the picture back through it.
 */
#include "game/view/effect/camera/RadialBlur.h"

namespace Varek::View::Effect {

void RadialBlur::SetRadialNoiseTexture(TexturePtr radialNoiseTex) {
  if (radialNoiseTex) radialNoiseTexture = std::move(radialNoiseTex);
}

void RadialBlur::OnRenderImage(EffectChain& chain) {
  material->SetTexture("_RadialNoiseTex", radialNoiseTexture);
  material->SetFloat("_Grayscale", grayscale);
  material->SetFloat("_RadialCount", static_cast<float>(std::max(radialCount.Get(), 1)));
  // A radialCount below 2 turns the blur off but keeps the grey; 0 is sent as a count of 1.
  material->SetFloat("_Strength", radialCount < 2 ? 0 : strength.Get());
  material->SetFloat("_Pow", pow);
  material->SetFloat("_Speed", speed);
  material->SetVector("_CenterPos", {centerPos->x, centerPos->y, 0, 0});
  chain.Blit(chain.CopyOfPicture(), nullptr, material.get());
}

}  // namespace Varek::View::Effect
