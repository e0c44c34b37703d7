#pragma once
#include "game/view/common/BattleArtViews.h"

namespace Varek::View::Common {
class EnemySpineManager;
}

namespace Varek::Manager::QuestBattle {

// Where a summoned nightmare crosses the display, in a quest and in the tutorial.
class SummonCutin : public Component {
 public:
  // Loads the nightmare of the art, tells that it begins, and ends when the closing flash has begun.
  Routine Play(bool isOwn, int artMstId, Callback<> onBegin);
  void SummonVisibleTimeEnd(bool isOwn);

 private:
  WIRED_TEMPLATE(View::Common::CutinNightmareView, cutinSummon);
  WIRED_TEMPLATE(Image, cutinSummonClear);
  AUTHORED(float, summonScale, 170);

  void Place(View::Common::EnemySpineManager& summon, SceneObject& parent) const;
};

}  // namespace Varek::Manager::QuestBattle
