#pragma once

namespace Varek::EventHandler::GvgBattle {

// What the views that all battles share tell the screen of a guild battle.
class IGvgBattleUiEventHandler {
 public:
  virtual void OnShowSummonSkillDetail(int artMstId, bool isOwnSide, int artCallPlayerID, int guildIDCheck) = 0;
};

}  // namespace Varek::EventHandler::GvgBattle
