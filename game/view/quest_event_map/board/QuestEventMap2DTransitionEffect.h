#pragma once
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/quest_event_map/board/MapCatalog.h"

namespace Varek::View::QuestEventMap {

// Dots that cover the board, and uncover it again. Header and footer stay in sight.
//
//   effect->SetupTransitionEffect(catalog->FindTransition(group));
//   effect->PlayTransitionOut(leave);
class QuestEventMap2DTransitionEffect : public Component {
 public:
  // Without a transition, plays end at once.
  void SetupTransitionEffect(const Ref<MapTransition>& transition);
  // For the next play only, as a script has them: its time in hundredths of a second, then points of its curve, each a
  // time and a value in ten-thousandths.
  void SetParameter(const std::vector<int>& args);
  void PlayTransitionIn(Callback<> onEnd = {}) { Play(false, std::move(onEnd)); }
  void PlayTransitionOut(Callback<> onEnd = {}) { Play(true, std::move(onEnd)); }

 private:
  void Play(bool covers, Callback<> onEnd);
  void End();

  Ref<Effect::DotFadeCommandBuffer> dotFadeCommandBuffer;
  float fadeTime = -1;
  std::optional<AnimationCurve> curve;
  Callback<> onPlayEnd;
};

}  // namespace Varek::View::QuestEventMap
