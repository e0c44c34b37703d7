#pragma once
#include "game/view/common/battle/BattleArtList.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

namespace Varek::View::GvgBattle {

class GvgBattleArtListView : public Common::BattleArtList<GvgBattleShowConfirmArtButton> {
 public:
  bool isEnd{};       // the result is shown: nothing is asked any more
  bool isWatching{};  // who watches has no arts

 private:
  void Fetch(OnArts onArts) override;
  std::vector<Art> Arts() const override;
};

}  // namespace Varek::View::GvgBattle
