/*
 * Ties buttons to the methods of the battle screens' handlers. The plain ones name their method as
 * a template argument; the others derive from OnceASecondButton, whose Execute drops taps that
 * come too soon and passes the rest to Tell. The two detail buttons send along ids that the art
 * views have written into their public fields beforehand.
 */
#pragma once
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/view/common/button/BaseButton.h"

// The buttons of the battles' questions and art timers.
namespace Varek::View::Common {

using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;

class QuestBattleLoseYesButtonView : public ClickButton<&IQuestBattleUiEventHandler::OnClickLose> {};
class QuestBattleMenuHomeButtonView : public ClickButton<&IQuestBattleUiEventHandler::OnClickShowRetirePopup> {};
class QuestBattleRetireYesButtonView : public ClickButton<&IQuestBattleUiEventHandler::OnClickRetire> {};
class QuestBattleStopAutoLapYesButton : public ClickButton<&IQuestBattleUiEventHandler::OnStopAutoLap> {};

// Lets one tap a second through.
template <class Handler>
class OnceASecondButton : public BaseButton<Handler> {
 protected:
  // Called only for taps that were let through.
  virtual void Tell(Handler& controller) = 0;

 private:
  bool clicked{};

  // Final, so that a derived button can't get round the wait; it says what to do in Tell.
  void Execute(Handler& controller) final {
    // A dropped tap doesn't prolong the wait: after a tap at 0, one at 0.4 is lost and one at 1.1
    // goes through.
    if (std::exchange(clicked, true)) return;
    this->Invoke("ClickReset", 1, [this] { clicked = false; });
    Tell(controller);
  }
};

class QuestBattleRevivalYesButtonView : public OnceASecondButton<IQuestBattleUiEventHandler> {
  void Tell(IQuestBattleUiEventHandler& controller) override { controller.OnClickConfirmContinueYes(); }
};

// These two open the detail of the art that has been summoned, in a quest and in a guild battle.
class QuestSummonSkillBuffButtonView : public OnceASecondButton<IQuestBattleUiEventHandler> {
 public:
  // BattleArtTimerView writes these for each new art; a tap sends whatever they hold at that
  // moment.
  int artMstId{}, usedPlayerID{};
  bool isOwn{};

 private:
  void Tell(IQuestBattleUiEventHandler& controller) override {
    controller.OnShowSummonSkillDetail(artMstId, isOwn, usedPlayerID);
  }
};

class BattleSummonSkillBuffButtonView : public OnceASecondButton<IGvgBattleUiEventHandler> {
 public:
  // BattleEternalArtView sets only the side and the guild and leaves the other two as they are,
  // while the timer view fills all four.
  int artMstId{}, artCallPlayerID{}, guildIDCheck{};
  bool isOwnSide{};

 private:
  void Tell(IGvgBattleUiEventHandler& controller) override {
    controller.OnShowSummonSkillDetail(artMstId, isOwnSide, artCallPlayerID, guildIDCheck);
  }
};

}  // namespace Varek::View::Common
