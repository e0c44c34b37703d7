/*
 * Declares what the raids' screens report, in small interfaces so that a screen implements just
 * the ones whose buttons it shows. Summoning runs through several of them: a place is picked on
 * the summon page, then a stage on the level selection, then the stage is confirmed. Joining a
 * battle or listing its members needs no such steps, as the stage's record comes with the call.
 */
#pragma once
#include "game/event_handler/gve_out_battle/IGveRankingEventHandler.h"
#include "game/net/gve_out_battle/GveRecords.h"

// What the raids' screens are told.
namespace Varek::EventHandler::GveOutBattle {

using Net::Http::GveOutBattle::GveBattleHistory;
using Net::Http::GveOutBattle::StageInfo;
using Net::Http::GveOutBattle::SummonStageInfo;

class IGveTopEventHandler {
 public:
  virtual void OnCollectionAreaButtonClicked() = 0;
  virtual void OnSummonTopButtonClicked() = 0;
  virtual void OnBattleHistoryButtonClicked() = 0;
};

// The raids' top leads further, and says why something is closed.
class IGveTopGuideEventHandler {
 public:
  virtual void OnDisableSummonTopButtonClicked() = 0;
  virtual void OnJoinGuildButtonClicked() = 0;
  virtual void OnRankingButtonClicked() = 0;
  virtual void OnHowToPlayButtonClicked() = 0;
};

// These two lie on several screens.
class IGveSummonHistoryEventHandler {
 public:
  virtual void OnGveSummonHistoryButtonClicked() = 0;
};
class IGveRewardButtonEventHandler {
 public:
  virtual void OnRewardButtonClicked() = 0;
};

class IGveSummonTopEventHandler {
 public:
  virtual void OnUpdateButtonClicked() = 0;
  // The place counts from 1, as in GveLevelSelectionInitialData, which takes it on to the level
  // selection.
  virtual void OnSummonButtonClicked(int openNo) = 0;
  virtual void OnJoinSummonBattleButtonClicked(const StageInfo& stageInfo) = 0;
};

class IGveSummonJoinMemberListEventHandler {
 public:
  virtual void OnJoinMemberListButtonClicked(const StageInfo& stageInfo) = 0;
};

class IGveLevelSelectionEventHandler {
 public:
  // Brings the same three values that GveSummonConfirmInitData holds for the popup. The OK that
  // follows names the stage alone, so the place to summon into has to be remembered from the
  // screen's opening data.
  virtual void OnSummonConfirmPopupButtonClicked(int stageNo, const SummonStageInfo& summonStageInfo,
                                                 int guildItemNum) = 0;
  virtual void OnSummonOkButtonClicked(int stageNo) = 0;
};

class IGveBattleHistoryEventHandler {
 public:
  virtual void OnDetialButton(const GveBattleHistory& history) = 0;
};

}  // namespace Varek::EventHandler::GveOutBattle
