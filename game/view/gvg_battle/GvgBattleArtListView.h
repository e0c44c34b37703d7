#pragma once
#include "game/view/common/BattleArtViews.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

namespace Varek::Manager::GvgBattle {
class GvgBattleUiManager;
}

namespace Varek::View::GvgBattle {

// The row of the player's arts, which takes turns with the hand.
class GvgBattleArtListView : public Common::ArtListViewBase, public Common::IArtListTabs {
 public:
  bool isEnd{};  // the result is shown: nothing is asked any more

  void Init(Ref<Manager::GvgBattle::GvgBattleUiManager> manager) { uiManager = std::move(manager); }
  void ArtListRefresh() override;
  void SkillListRefresh() override;
  void UpdateArtCardStatus(bool artBlock, bool isRefresh) override;
  void ResetList();
  void GetArtData();
  void ClosePopup();

 private:
  Ref<Manager::GvgBattle::GvgBattleUiManager> uiManager;
};

}  // namespace Varek::View::GvgBattle
