#pragma once
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/view/common/button/BaseButton.h"

// The buttons of the list of guild battles' rewards.
namespace Varek::View::GvgResult {

using EventHandler::GvgOutBattle::IGvgRewardEventHandler;

class GvgRewardRankSelectButton : public ClickButton<&IGvgRewardEventHandler::OnShowRankSelectionPopup> {};

// Confirms the rank that its popup shows.
class GvgRewardRankOKButton : public BaseButton<IGvgRewardEventHandler> {
 public:
  void SetGuildRankType(int value) { guildRankType = value; }

 private:
  void Execute(IGvgRewardEventHandler& controller) override {
    controller.OnRankSelectionOKButtonClicked(guildRankType);
  }

  int guildRankType{};
};

}  // namespace Varek::View::GvgResult

namespace Varek {
using View::GvgResult::GvgRewardRankOKButton;
}
