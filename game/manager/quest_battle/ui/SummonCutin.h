#pragma once
#include "game/model/card/CardMstModel.h"
#include "game/view/common/battle/BattleArtViews.h"

namespace Varek::View::Common {
class EnemySpineManager;
}

namespace Varek::Manager::QuestBattle {

// Where a summoned nightmare crosses the display, in all battles and in the tutorial.
class SummonCutin : public Component {
 public:
  // Loads the nightmare, tells that it begins, and ends when the closing flash has begun. That of the enemy comes from
  // the other side. Without a card nothing happens.
  Routine Play(bool isOwn, int artMstId, Model::Card::CardMstModel nightmare, Callback<> onBegin);
  void SummonVisibleTimeEnd(bool isOwn);

 private:
  WIRED_TEMPLATE(View::Common::CutinNightmareView, cutinSummon);
  WIRED_TEMPLATE(Image, cutinSummonClear);
  AUTHORED(float, summonScale, 170);
  AUTHORED(bool, startsBlack, false);  // else the nightmare keeps its colours

  void Place(View::Common::EnemySpineManager& summon, SceneObject& parent, bool isOwn) const;
};

}  // namespace Varek::Manager::QuestBattle
