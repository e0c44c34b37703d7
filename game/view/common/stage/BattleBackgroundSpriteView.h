#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The background of a battle: six bands of one picture, which slide at their own speeds when the party moves on.
class BattleBackgroundSpriteView : public Component {
 public:
  WIRED(SpriteRenderer, slidingMaterailFarBack);
  WIRED(SpriteRenderer, slidingMaterailFarCenter);
  WIRED(SpriteRenderer, slidingMaterailFarFront);
  WIRED(SpriteRenderer, slidingMaterailGround);
  WIRED(SpriteRenderer, slidingMaterailNearBottom);
  WIRED(SpriteRenderer, slidingMaterailNearTop);
  WIRED_AS(SpriteRenderer, raidBattleBackgroundSpriteRenderer, "slidingMaterailFarBack");  // the sky

  // Lets it drop into its place. Either object may be none.
  void Init(Ref<SceneObject> groundParticleFast, Ref<SceneObject> groundParticleSlow);
  void SetSprite(const SpritePtr& sprite);  // of all bands
  void SlideBackground(float duration);
  void BackgroundVisibleSetup(bool set);
  void RaidBattleFarBgColorChange(float colorR, float colorG, float colorB);  // 0 to 255

 private:
  Ref<Particles> fast, slow;

  std::array<Ref<SpriteRenderer>, 6> Layers() const;
  void Blow(float fastSpeed, float slowSpeed);
  void SlideEnd() { Blow(-1, -0.5f); }
};

}  // namespace Varek::View::Common
