/*
 * Moves the bands by tweening the horizontal offset of their pictures, while the renderers stay in
 * place. Dust particles go along: SlideBackground speeds them up, and the end of the slide brings
 * them back to a slow drift. Both particle references come from Init and may be empty, which Blow
 * allows for.
 */
#include "game/view/common/stage/BattleBackgroundSpriteView.h"

#include "engine/motion/Tween.h"

namespace Varek::View::Common {

namespace {
constexpr float DropHeight = 5, DropDelay = 0.51f, DropTime = 0.2f;
constexpr float FarSpeed = 0.3f, NearSpeed = 1.5f;  // widths a second; the ground's is 1
}  // namespace

void BattleBackgroundSpriteView::Init(Ref<SceneObject> groundParticleFast, Ref<SceneObject> groundParticleSlow) {
  fast = groundParticleFast ? groundParticleFast->GetComponentInChildren<Particles>(true) : nullptr;
  slow = groundParticleSlow ? groundParticleSlow->GetComponentInChildren<Particles>(true) : nullptr;
  // Starts above its place and is down after 0.71 seconds, delay included.
  GetObject().GetTransform().SetAnchoredPosition({0, DropHeight});
  Tween::MoveY(this, 0, DropTime).SetDelay(DropDelay);
}

std::array<Ref<SpriteRenderer>, 6> BattleBackgroundSpriteView::Layers() const {
  return {slidingMaterailFarBack, slidingMaterailFarCenter,  slidingMaterailFarFront,
          slidingMaterailGround,  slidingMaterailNearBottom, slidingMaterailNearTop};
}

void BattleBackgroundSpriteView::SetSprite(const SpritePtr& sprite) {
  for (const auto& layer : Layers()) layer->SetSprite(sprite);
}

// Offsets grow from where they are, so slides add up. A duration of 2 moves the far centre by 0.6,
// the ground by 2 and the near top by 3 widths; the far back stays still.
void BattleBackgroundSpriteView::SlideBackground(float duration) {
  const auto slide = [duration](const Ref<SpriteRenderer>& layer, float to) {
    return Tween::Property(layer, &SpriteRenderer::OffsetX, &SpriteRenderer::SetOffsetX, to, duration)
        .SetEase(Ease::InOutSine);
  };
  Blow(-20, -15);
  // All slides last equally long, so one of them is enough to report the end.
  slide(slidingMaterailFarCenter, slidingMaterailFarCenter->OffsetX() + duration * FarSpeed)
      .OnComplete({this, &BattleBackgroundSpriteView::SlideEnd});
  // One end value for three bands brings them into line with the ground, even if their offsets
  // differed before.
  const float ground = slidingMaterailGround->OffsetX() + duration;
  slide(slidingMaterailGround, ground);
  slide(slidingMaterailFarFront, ground);
  slide(slidingMaterailNearBottom, ground);
  slide(slidingMaterailNearTop, slidingMaterailNearTop->OffsetX() + duration * NearSpeed);
}

void BattleBackgroundSpriteView::Blow(float fastSpeed, float slowSpeed) {
  if (fast) fast->SetSidewaysSpeed(fastSpeed);
  if (slow) slow->SetSidewaysSpeed(slowSpeed);
}

void BattleBackgroundSpriteView::BackgroundVisibleSetup(bool set) {
  // Works through the colour and leaves the objects active. It also resets the far back band to
  // white, so a tint from RaidBattleFarBgColorChange has to be set after this.
  for (const auto& layer : Layers()) layer->SetColor(Color::White().WithAlpha(set ? 1 : 0));
}

void BattleBackgroundSpriteView::RaidBattleFarBgColorChange(float colorR, float colorG, float colorB) {
  if (!raidBattleBackgroundSpriteRenderer) return Log::Error("raidBattleMaterailFarが未設定です");
  raidBattleBackgroundSpriteRenderer->SetColor({colorR / 255, colorG / 255, colorB / 255, 1});
}

}  // namespace Varek::View::Common
