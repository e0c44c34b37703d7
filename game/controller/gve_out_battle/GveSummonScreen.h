#pragma once
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/event_handler/gve_out_battle/GveOutBattleEvents.h"

namespace Varek::Controller::GveOutBattle {

// The base of the screens that list bosses. Both have the ways to the summons of before and to the rewards.
class GveSummonScreen : public GveScreen<QuestOutBattle::QuestPartyScreen>,
                        public EventHandler::GveOutBattle::IGveSummonHistoryEventHandler,
                        public EventHandler::GveOutBattle::IGveRewardButtonEventHandler {
 public:
  void OnGveSummonHistoryButtonClicked() override { OnTransitionSceneStart(SceneType::GveSummonHistory); }
  void OnRewardButtonClicked() override { OnTransitionSceneStart(SceneType::GveReward); }

 protected:
  WIRED(QuestHeaderParts, questHeaderParts);
};

}  // namespace Varek::Controller::GveOutBattle
