#pragma once
#include "common/core/StateMachineObservables.h"
#include "engine/core/scene/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// The announcement that opens a guild battle. It waits for the start, plays once, and goes. Who comes after the start
// doesn't see it.
class GvgBattleStartAnimationView : public Component {
 public:
  void StartAnimation(bool isSpectate, bool isRealTimeSpectator);

 private:
  WIRED(SceneObject, band);
  WIRED(Particles, sparks);
  WIRED(Text, words);
  WIRED_SELF(Animator, animator);
  WIRED_SELF(LuskoCommon::StateMachineObservables, observables);
  TaskHandle countDownCoroutine;

  void OnCreate() override;
  void OnDestroy() override { countDownCoroutine.Stop(); }
  Routine CountDown(bool isSpectate, bool isRealTimeSpectator);
};

}  // namespace Varek::View::GvgBattle
