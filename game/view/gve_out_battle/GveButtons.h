#pragma once
#include "game/event_handler/gve_out_battle/GveOutBattleEvents.h"
#include "game/view/common/button/BaseButton.h"

// Buttons that lie on several screens of the raids.
namespace Varek::View::GveOutBattle {

using namespace EventHandler::GveOutBattle;

class GveRewardButton : public ClickButton<&IGveRewardButtonEventHandler::OnRewardButtonClicked> {};
class SummonHistoryButton : public ClickButton<&IGveSummonHistoryEventHandler::OnGveSummonHistoryButtonClicked> {};

// Who fights with a boss.
class SummonJoinMemberButton : public BaseButton<IGveSummonJoinMemberListEventHandler> {
 public:
  void SetJoinMemberList(const StageInfo& value) { stageInfo = value; }

 private:
  void Execute(IGveSummonJoinMemberListEventHandler& controller) override {
    controller.OnJoinMemberListButtonClicked(stageInfo);
  }

  StageInfo stageInfo;
};

}  // namespace Varek::View::GveOutBattle
