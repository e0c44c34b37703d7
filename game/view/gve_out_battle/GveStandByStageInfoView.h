#pragma once
#include "game/view/gve_out_battle/GveButtons.h"
#include "game/view/gve_out_battle/summon/GveSummonStatusView.h"

namespace Varek::View::GveOutBattle {

// What a player reads of the boss before the battle.
class GveStandByStageInfoView : public Component {
 public:
  void SetUi(const StageInfo& stageInfo);

 private:
  WIRED(QuestBossDetailPopupButton, questBossDetailPopupButton);
  WIRED(Text, level);
  WIRED(Text, elapsedTime);
  WIRED(Text, battleScore);
  WIRED(SummonJoinMemberButton, summonJoinMemberButton);
};

}  // namespace Varek::View::GveOutBattle

namespace Varek {
using View::GveOutBattle::GveStandByStageInfoView;
}
