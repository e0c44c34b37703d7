/*
 * Draws the picture through a material whose circle follows the player and widens with a frame
 * counter that runs only after Play. Initialize has to come before the first render, which uses
 * both camera and player.
 */
#include "game/view/effect/EndingEffect.h"

#include "engine/ui/Screen.h"

namespace Varek::View::Effect {

static constexpr int frameCount = 50;
static constexpr float radiusStep = 0.1f, aboveFeet = 0.05f;

void EndingEffect::Initialize(Ref<SceneObject> playerTf, Ref<Camera> backSpriteCamera) {
  player = std::move(playerTf);
  camera = std::move(backSpriteCamera);
  frames = 0;
  isPlay = false;
}

void EndingEffect::OnUpdate() {
  // The radius is 4.9 after 49 counted updates; the 50th switches the component off.
  if (!isPlay || ++frames < frameCount) return;
  isPlay = false;
  SetEnabled(false);
}

void EndingEffect::OnRenderImage(EffectChain& chain) {
  // Pixels divided by the screen size give the offset as a share of the screen.
  const Vector2 offset = camera->WorldToScreen(player->GetTransform().StagePosition()) / Screen::Size();
  material->SetFloat("_Radius", static_cast<float>(frames) * radiusStep);
  material->SetFloat("_OffsetX", offset.x);
  material->SetFloat("_OffsetY", offset.y + aboveFeet);
  chain.Blit(chain.CopyOfPicture(), nullptr, material.get());
}

}  // namespace Varek::View::Effect
