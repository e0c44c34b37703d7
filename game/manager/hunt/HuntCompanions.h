#pragma once
#include <deque>

#include "engine/core/FixedSteps.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "game/Varek.h"

namespace Varek::Manager::Hunt {

// The figures that some jobs come with. They follow the hunter's trail, one after the other, run ahead to the next wave
// and join the special attack. Places are those of the stage.
class HuntCompanions {
 public:
  // A root that is moved, and the animator of the figure on it.
  struct PartnerUnit {
    Ref<SceneObject> character;
    Ref<Animator> animator;
  };

  // Under `parent`, for a job with this PartnerNum; below 0 it has none and keeps its own skin. The template holds one
  // figure, which gets its look by `dress`, told which of the companions it is.
  void Create(int partnerNum, SceneObject& rootTemplate, SceneObject& figure, SceneObject& parent, Vector2 baseScale,
              const std::function<void(SceneObject& figure, int index)>& dress);
  void Clear();
  const std::vector<PartnerUnit>& Units() const { return partnerUnitList; }

  // Each frame: while the hunter runs, their trail grows, and the companions go after it.
  void Follow(Vector3 hunter, bool isRunning, double seconds, Ease ease);
  void Stop();
  void ForgetTrail() { mainPosList.clear(); }

  void RunToNextWave();
  // To the place of the special attack, and there they strike, too.
  void RunToAttack(Vector3 place);
  void Strike();

 private:
  static constexpr int stepsApart = 10;

  std::vector<PartnerUnit> partnerUnitList;
  std::deque<Vector3> mainPosList;  // the trail, from its oldest place
  FixedSteps steps;
  Vector2 baseScale{1, 1};
};

}  // namespace Varek::Manager::Hunt
