// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/character/SpineMecanimEvents.h"
#include "game/view/common/figure/EnemySpineManager.h"

namespace Varek::View::Character {

// The figure of a summoned art.
class ArtSpineParts : public Component {
 public:
  WIRED(SceneObject, spineCharacter);
  WIRED_AS(Common::SpineEnemy, spineEnemy, "spineCharacter");
  WIRED(SceneObject, damagePos);

  void Init() {
    enemyTarget->SetActive(false);
    ownTarget->SetActive(false);
  }
  void SetSummon(bool isSummon) { spineMecanim->isSummon = isSummon; }
  Ref<Animator> SpineAnimator() const { return spineAnimator; }

 private:
  WIRED_AS(SpineMecanimEvents, spineMecanim, "spineCharacter");
  WIRED_AS(Animator, spineAnimator, "spineCharacter");
  WIRED(SceneObject, enemyTarget);
  WIRED(SceneObject, ownTarget);
};

}  // namespace Varek::View::Character
