/*
 * Declares the top page of a guild event as one parent view, three phase views and two sets of
 * buttons. GvgEventTopView::SetUI is the entry point: it shows what belongs to the phase and calls
 * one of its private Show methods, which in turn calls a setter of the phase view. The phase views
 * hold wired scene parts and no state of their own, so each call has to bring the model again. The
 * guild model is just declared here, as it is used by reference.
 */
#pragma once
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gvg_event/GvgEventResultViews.h"

namespace Varek::Model::Guild {
class GuildModel;
}
namespace Varek {
using Model::Guild::GuildModel;
}

// What the league's top shows of each phase.
namespace Varek::View::GvgEvent {

// Before the battles: when they are, and the guild's entry.
class GvgEventTopPreEventView : public Component {
 public:
  void SetUIForEntryGuildNotOpen(const GvgEventTopModel& gvgEventTopModel);
  void SetUIForEntryGuildNotJoin(const GvgEventTopModel& gvgEventTopModel);
  void SetUIForEntryGuild(const GvgEventTopModel& gvgEventTopModel, const GuildModel& ownGuildModel);
  // ShowEntry calls this when the model has tournament data; otherwise the parts stay as they are.
  void SetGvgTournamentPartsActive(bool isActive) { gvgTournamentParts->SetActive(isActive); }

 private:
  // Shared by the two cases in which the player can't enter for want of a guild. The reason gives
  // way to gvgEventJoinExpiredParts once entry has expired.
  void ShowInPlaceOfEntry(const GvgEventTopModel& gvgEventTopModel, SceneObject& reason);

  WIRED(SceneObject, gvgEventTopHeaderParts);
  WIRED(GvgEventScheduleView, gvgEventScheduleView);
  WIRED(GvgEventTimeView, gvgEventScheduleTimeParts);
  WIRED(SceneObject, gvgEventScheduleTimePartsGuildNotJoin);
  WIRED(SceneObject, gvgEventScheduleTimePartsGuildNotOpen);
  WIRED(SceneObject, gvgEventJoinExpiredParts);
  WIRED(SceneObject, gvgTournamentParts);  // this league selects the guilds of the tournament
};

// Both setters fill the schedule the same way and differ in what stands beside it: the guild's
// results, or the view for those who take no part.
class GvgEventTopPreliminaryBattleView : public Component {
 public:
  void SetUIForNotEntry(const GvgEventTopModel& gvgEventTopModel, bool isLastDay);
  void SetUIForPreliminaryBattle(const GvgEventTopModel& gvgEventTopModel, bool isLastDay);

 private:
  WIRED(GvgEventScheduleView, gvgEventScheduleView);
  WIRED(SceneObject, gvgEventTopHeaderParts);
  WIRED(GvgEventResultView, gvgEventResultView);
  WIRED(GvgEventGuildNotJoinView, gvgEventGuildNotJoinView);
};

// Covers the finals from before the last battle to the result. The five setters exclude one
// another and ShowFinals picks one per call; isFinished exists on the two that serve both running
// and finished finals.
class GvgEventTopFinalBattleView : public Component {
 public:
  void SetUIForNotEntry(const GvgEventTopModel& gvgEventTopModel, bool isFinished);
  void SetUIForNoChance(const GvgEventTopModel& gvgEventTopModel, bool isFinished);
  void SetUIForCollection(const GvgEventTopModel& gvgEventTopModel);
  void SetUI(const GvgEventTopModel& gvgEventTopModel);  // the guild has reached the final
  void SetUIForResult(const GvgEventTopModel& gvgEventTopModel, int ownGuildDataId);

 private:
  // Called first by each of the setters, so the date of the final shows in every case.
  void ShowDate(const GvgEventTopModel& gvgEventTopModel);

  WIRED(GvgEventFinalBattleDateView, gvgEventFinalBattleDateView);
  WIRED(SceneObject, gvgEventTopHeaderParts);
  WIRED(GvgEventUltimateBattleDetailButton, gvgEventUltimateBattleDetailButton);
  WIRED(GvgEventBattleInformationView, gvgEventBattleInformationView);
  WIRED(GvgEventFinalBattleResultView, gvgEventFinalBattleResultView);
};

// The ways on, before the battles begin and from then on.
class GvgEventPreMainButtons : public Component {
  WIRED(TransitionSceneButton, gvgEventTitleButton);
  WIRED(TransitionSceneButton, gvgEventRewardButton);
};

// Inherits the title and reward buttons, so these exist once in each set, as separate objects
// wired separately. The members are public because GvgEventTopView switches them directly.
class GvgEventMainButtons : public GvgEventPreMainButtons {
 public:
  WIRED(GvgEventRankingButton, gvgEventRankingButton);
  WIRED(SceneObject, gvgEventRankingOffButton);
  WIRED(GvgEventBattleListButton, gvgEventBattleListButton);
  WIRED(GvgEventBattleListButton, gvgEventResultButton);
  WIRED(TransitionSceneButton, gvgTournamentButton);
};

class GvgEventTopView : public Component {
 public:
  // Expects a guild model even for a player without a guild: membership is asked of it through
  // IsAffiliation.
  void SetUI(const GvgEventTopModel& gvgEventTopModel, const GuildModel& ownGuildModel, bool hasGuildReleased);

 private:
  void ShowEntry(const GvgEventTopModel& top, const GuildModel& ownGuild, bool hasGuildReleased);
  void ShowPreliminaries(const GvgEventTopModel& top, bool takesPart);
  void ShowFinals(const GvgEventTopModel& top, const GuildModel& ownGuild, bool takesPart);

  WIRED(GvgEventTopPreEventView, gvgEventTopPreEventView);
  // On during entry and expired entry, off from the preliminaries on.
  WIRED(SceneObject, noticeIconObj);
  WIRED(GvgEventTopPreliminaryBattleView, gvgEventTopPreliminaryBattleView);
  WIRED(GvgEventTopFinalBattleView, gvgEventTopFinalBattleView);
  WIRED(GvgEventPreMainButtons, preMainButtonParts);
  WIRED(GvgEventMainButtons, mainButtonParts);
  // SetUI doesn't touch these three buttons, so they stay the same in every phase.
  WIRED(GvgEventHowToPlayGvgButton, gvgEventHowToPlayGvgButton);
  WIRED(GvgEventHowToGuildPointButton, gvgEventHowToGuildPointButton);
  WIRED(GvgEventRuleButton, gvgEventRuleButton);
};

}  // namespace Varek::View::GvgEvent
