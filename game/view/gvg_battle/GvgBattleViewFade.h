#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// Covers the stage, or uncovers it.
class GvgBattleViewFade : public Component {
 public:
  void Init(float duration, bool isFadeIn);  // not while another fade runs

 private:
  WIRED(SpriteRenderer, fadeSprite);
  bool isPlay{};
  float playTime{}, duration = 1;
  float beforeAlpha{}, afterAlpha{};

  void OnUpdate() override;
};

}  // namespace Varek::View::GvgBattle
