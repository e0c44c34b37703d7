/*
 * Switches the whole revival backdrop on or off through one call, Activate, which goes through the
 * sprites, the screen object and what hangs from the door.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// The backdrop before which the fallen wait for their revival.
class GvgBattleBackgroundRevivalView : public Component {
 public:
  void Activate(bool active) {
    doorWhiteBackSprite->SetEnabled(active);
    floorSprite->SetEnabled(active);
    screenObject->SetActive(active);
    // The door object itself isn't switched, only the pictures and particles under it, so both
    // loops are needed for the door to change.
    for (const auto& picture : doorObject->GetComponentsInChildren<SpriteRenderer>(true)) picture->SetEnabled(active);
    for (const auto& particles : doorObject->GetComponentsInChildren<Particles>(true)) {
      if (active)
        particles->Play();
      else
        particles->Stop();
    }
  }

 private:
  WIRED(SpriteRenderer, floorSprite);
  WIRED(SpriteRenderer, doorWhiteBackSprite);
  WIRED(SceneObject, screenObject);
  WIRED(SceneObject, doorObject);
};

}  // namespace Varek::View::GvgBattle
