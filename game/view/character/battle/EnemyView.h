/*
 * Gives read access to the wired parts of an enemy and holds no logic of its own. The getters
 * reach through motionPos to the components of its figure, or return parts wired directly on the
 * view, so motionPos must be wired before the figure's getters are used.
 */
#pragma once
#include "engine/stage/HitBox.h"
#include "game/view/character/SpineMecanimEvents.h"
#include "game/view/common/figure/EnemySpineManager.h"

namespace Varek::View::Character {

// The parts of one enemy of the cleaning game and of the SP recovery.
class EnemyView : public Component {
 public:
  Ref<SceneObject> Selected() const { return selected; }
  Ref<SceneObject> MotionPos() const { return &motionPos->GetObject(); }
  Ref<LineRenderer> Line() const { return line; }
  Ref<Animator> EnemyAnimator() const { return animator; }
  Ref<Common::SpineEnemy> EnemySpineEnemy() const { return motionPos->spineEnemy; }
  Ref<HitBox> TouchArea() const { return motionPos->touchArea; }  // the whole picture, wherever it moves
  Ref<Animator> EnemySpineAnimator() const { return motionPos->spineAnimator; }
  Ref<Figure> EnemyMeshRenderer() const { return motionPos->meshRenderer; }
  Ref<SpineMecanimEventsInRecovery> EnemyMecanimEvents() const { return motionPos->mecanimEvents; }
  Ref<SceneObject> EnemyConnectNumber() const { return connectNumber; }

 private:
  // Its fields are different components of one object, "spineEnemy", so switching that object off
  // affects them together.
  class EnemyBody : public Component {
   public:
    WIRED(Common::SpineEnemy, spineEnemy);
    WIRED_AS(HitBox, touchArea, "spineEnemy");
    WIRED_AS(Animator, spineAnimator, "spineEnemy");
    WIRED_AS(Figure, meshRenderer, "spineEnemy");
    WIRED_AS(SpineMecanimEventsInRecovery, mecanimEvents, "spineEnemy");
  };

  WIRED(SceneObject, selected);
  WIRED(EnemyBody, motionPos);
  WIRED(LineRenderer, line);
  // The animator of the view's own object, distinct from spineAnimator, which belongs to the
  // figure.
  WIRED_SELF(Animator, animator);
  WIRED(SceneObject, connectNumber);
};

}  // namespace Varek::View::Character
