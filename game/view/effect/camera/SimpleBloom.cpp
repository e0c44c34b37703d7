/*
 * Adds a glow to the picture from its bright parts. They are extracted at half size, then blurred
 * at a quarter and an eighth, and both blurred levels are combined with the source in the last
 * pass.
 */
#include "game/view/effect/camera/SimpleBloom.h"

namespace Varek::View::Effect {

static constexpr float levelIntensity = 1.2f;

void SimpleBloom::OnRenderImage(EffectChain& chain) {
  const TexturePtr source = chain.CopyOfPicture(), bright = chain.Temporary(2);
  BloomMaterial->SetVector("_Parameter", {blurSize * 0.5f, 0, threshold, intensity});
  chain.Blit(source, bright, BloomMaterial.get(), "DOWNSAMPLE");
  // The threshold is now 0, so the levels don't cut the bright parts a second time.
  BloomMaterial->SetVector("_Parameter", {blurSize * 0.5f, 0, 0, levelIntensity});
  // The far level is made from the near one, so their order matters.
  const TexturePtr near = BlurredLevel(chain, bright, 4), far = BlurredLevel(chain, near, 8);
  BloomMaterial->SetTexture("_BloomA", near);
  BloomMaterial->SetTexture("_BloomB", far);
  chain.Blit(source, nullptr, BloomMaterial.get());
  // The material outlasts this call and would otherwise hold on to the temporary textures.
  for (const char* level : {"_BloomA", "_BloomB"}) BloomMaterial->SetTexture(level, nullptr);
}

TexturePtr SimpleBloom::BlurredLevel(EffectChain& chain, const TexturePtr& source, int divisor) {
  const TexturePtr level = chain.Temporary(divisor), across = chain.Temporary(divisor);
  chain.Blit(source, level, BloomMaterial.get(), "DOWNSAMPLE");
  chain.Blit(level, across, BloomMaterial.get(), "HORIZONTAL");
  chain.Blit(across, level, BloomMaterial.get(), "VERTICAL");
  return level;
}

}  // namespace Varek::View::Effect
