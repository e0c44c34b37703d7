/*
 * Fades one sprite in a straight line between clear and opaque, from Init on, a step in each
 * OnUpdate.
 */
#include "game/view/gvg_battle/GvgBattleViewFade.h"

namespace Varek::View::GvgBattle {

void GvgBattleViewFade::Init(float seconds, bool isFadeIn) {
  if (isPlay) return;
  isPlay = true;
  playTime = 0;
  duration = seconds;
  beforeAlpha = isFadeIn ? 0 : 1;
  afterAlpha = 1 - beforeAlpha;
  fadeSprite->SetAlpha(beforeAlpha);
}

void GvgBattleViewFade::OnUpdate() {
  if (!isPlay) return;
  playTime += static_cast<float>(Time::Delta());
  // The last step sets afterAlpha exactly, and a duration of 0 never reaches the division.
  isPlay = playTime < duration;
  fadeSprite->SetAlpha(isPlay ? std::lerp(beforeAlpha, afterAlpha, playTime / duration) : afterAlpha);
}

}  // namespace Varek::View::GvgBattle
