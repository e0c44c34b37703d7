/*
 * Runs the ring that empties over an avatar while it waits. SetTimeGauge starts the countdown,
 * OnUpdate draws the share that is left and then takes off the frame's time, and Stop hides
 * everything. Visibility follows checkTime, so that flag must be set before Show is called.
 */
#include "game/view/quest_battle/CoolTimeOnAvatarView.h"

#include "engine/core/Time.h"
#include "engine/render/Material.h"

namespace Varek::View::QuestBattle {

void CoolTimeOnAvatarView::OnCreate() {
  fill = Material::Of("CoolTimeRing");
  timeGuageRenderer->SetMaterial(fill);
  // The shader counts in the picture's own coordinates, so that must not lie in an atlas.
  static constexpr uint8_t white[] = {255, 255, 255, 255};
  timeGuageRenderer->SetSprite(Sprite::Of(Texture::FromPixels(1, 1, white, "ring", {.isShared = false})));
  Stop();
}

void CoolTimeOnAvatarView::SetTimeGauge(float timer) {
  viewTime = totalTime = timer;
  checkTime = true;
  Show(1);
}

void CoolTimeOnAvatarView::OnUpdate() {
  if (!checkTime) return;
  // A total of zero or less ends here, before the division below.
  if (viewTime < 0 || totalTime <= 0) return Stop();
  Show(viewTime / totalTime);
  viewTime -= Time::Delta();
}

void CoolTimeOnAvatarView::Show(float share) {
  fill->SetFloat("_Disp", share);
  // Turns the spark with the ring's end: a full share gives 0 degrees, a quarter left gives (0.25
  // - 1) * 360 = -270.
  timeGuageEffect->GetTransform().SetRotation((share - 1) * 360);
  timeGuageEffect->SetActive(checkTime);
  timeGuageRenderer->SetEnabled(checkTime);
}

void CoolTimeOnAvatarView::Stop() {
  viewTime = 0;
  checkTime = false;
  Show(0);
}

}  // namespace Varek::View::QuestBattle
