/*
 * Turns the current phase of a guild event into what its top page shows. GvgEventTopView::SetUI
 * switches the button sets and phase views, works out whether the player's guild takes part, and
 * hands over to ShowEntry, ShowPreliminaries or ShowFinals. Those pick one setter of the phase
 * view, which fills its child views from the same model and stores nothing itself. The checks on
 * phase, guild and match are made before a setter is called, so the setters rely on the right one
 * being chosen.
 */
#include "game/view/gvg_event/top/GvgEventTopView.h"

#include "game/model/guild/GuildModel.h"

namespace Varek::View::GvgEvent {

namespace {

// Null when the model holds no ranking. The pointer is borrowed from the model, so it is for use
// during the call, not for keeping.
const GvgEventRankingDataRecord* RankingOf(const GvgEventTopModel& top) {
  return top.gvgEventRankingData ? &*top.gvgEventRankingData : nullptr;
}

}  // namespace

// --- Before the battles

void GvgEventTopPreEventView::ShowInPlaceOfEntry(const GvgEventTopModel& gvgEventTopModel, SceneObject& reason) {
  gvgEventScheduleView->SetUIForEntry(gvgEventTopModel);
  // An expired entry outranks the reason passed in: with the guild feature not open and the phase
  // EntryExpired, gvgEventJoinExpiredParts appears and gvgEventScheduleTimePartsGuildNotOpen is
  // not touched. Nothing is switched off here, so the alternatives have to be hidden beforehand.
  const bool isExpired = gvgEventTopModel.EventStateType() == GvgEventStateType::EntryExpired;
  (isExpired ? *gvgEventJoinExpiredParts : reason).SetActive(true);
}

void GvgEventTopPreEventView::SetUIForEntryGuildNotOpen(const GvgEventTopModel& gvgEventTopModel) {
  ShowInPlaceOfEntry(gvgEventTopModel, *gvgEventScheduleTimePartsGuildNotOpen);
}

void GvgEventTopPreEventView::SetUIForEntryGuildNotJoin(const GvgEventTopModel& gvgEventTopModel) {
  ShowInPlaceOfEntry(gvgEventTopModel, *gvgEventScheduleTimePartsGuildNotJoin);
}

void GvgEventTopPreEventView::SetUIForEntryGuild(const GvgEventTopModel& gvgEventTopModel,
                                                 const GuildModel& ownGuildModel) {
  gvgEventScheduleView->SetUIForEntry(gvgEventTopModel);
  gvgEventTopHeaderParts->SetActive(true);
  gvgEventScheduleTimeParts->GetObject().SetActive(true);
  // This path runs in Entry and EntryExpired alike and does not go through ShowInPlaceOfEntry, so
  // the phase is passed along with the entry status.
  gvgEventScheduleTimeParts->SetUI(gvgEventTopModel.EventStateType(), gvgEventTopModel.EntryStatus(),
                                   ownGuildModel.HaveAuthority(), ownGuildModel.GetSettingGvgTimetable());
}

// --- The preliminaries

void GvgEventTopPreliminaryBattleView::SetUIForNotEntry(const GvgEventTopModel& gvgEventTopModel, bool isLastDay) {
  gvgEventScheduleView->SetUIForPreliminaryBattle(gvgEventTopModel);
  // Filled before it is switched on, so it doesn't appear with old contents. The header parts stay
  // untouched on this path; they go with the guild's own results.
  gvgEventGuildNotJoinView->SetUI(gvgEventTopModel, isLastDay);
  gvgEventGuildNotJoinView->GetObject().SetActive(true);
}

void GvgEventTopPreliminaryBattleView::SetUIForPreliminaryBattle(const GvgEventTopModel& gvgEventTopModel,
                                                                 bool isLastDay) {
  gvgEventTopHeaderParts->SetActive(true);
  gvgEventScheduleView->SetUIForPreliminaryBattle(gvgEventTopModel);
  gvgEventResultView->SetUI(gvgEventTopModel, isLastDay);
  gvgEventResultView->GetObject().SetActive(true);
}

// --- The finals

void GvgEventTopFinalBattleView::ShowDate(const GvgEventTopModel& gvgEventTopModel) {
  gvgEventFinalBattleDateView->SetUI(gvgEventTopModel.gvgEventScheduleData.UltimateBattleStartDate());
}

// For a guild that takes no part, during the finals and after them. The result view gets just the
// selected guild number here, while the other setters of this class also pass the ranking.
void GvgEventTopFinalBattleView::SetUIForNotEntry(const GvgEventTopModel& gvgEventTopModel, bool isFinished) {
  ShowDate(gvgEventTopModel);
  if (isFinished)
    gvgEventBattleInformationView->SetUIForUltimateBattleFinished();
  else
    gvgEventBattleInformationView->SetUIForNotEntry();
  gvgEventFinalBattleResultView->SetUIForNotEntry(gvgEventTopModel.selectedGuildNum);
}

void GvgEventTopFinalBattleView::SetUIForNoChance(const GvgEventTopModel& gvgEventTopModel, bool isFinished) {
  ShowDate(gvgEventTopModel);
  if (isFinished)
    gvgEventBattleInformationView->SetUIForUltimateBattleFinished();
  else
    gvgEventBattleInformationView->SetUIForNoChance();
  // RankingOf may give null here, so the result view has to cope with a missing ranking.
  gvgEventFinalBattleResultView->SetUIForNoChance(RankingOf(gvgEventTopModel), gvgEventTopModel.selectedGuildNum);
}

// For AfterUltimateBattle, when the guild had a match in the final but the phase isn't Result yet.
// The information view already gets its finished state.
void GvgEventTopFinalBattleView::SetUIForCollection(const GvgEventTopModel& gvgEventTopModel) {
  ShowDate(gvgEventTopModel);
  gvgEventBattleInformationView->SetUIForUltimateBattleFinished();
  gvgEventFinalBattleResultView->SetUIForCollection(RankingOf(gvgEventTopModel), gvgEventTopModel.selectedGuildNum);
}

// The one setter of this class that switches on the header and the detail button.
void GvgEventTopFinalBattleView::SetUI(const GvgEventTopModel& gvgEventTopModel) {
  ShowDate(gvgEventTopModel);
  gvgEventTopHeaderParts->SetActive(true);
  gvgEventUltimateBattleDetailButton->GetObject().SetActive(true);
  gvgEventBattleInformationView->SetUIForUltimateBattle();
  gvgEventFinalBattleResultView->SetUIBeforeUltimateBattle(RankingOf(gvgEventTopModel),
                                                           gvgEventTopModel.selectedGuildNum);
}

void GvgEventTopFinalBattleView::SetUIForResult(const GvgEventTopModel& gvgEventTopModel, int ownGuildDataId) {
  ShowDate(gvgEventTopModel);
  gvgEventBattleInformationView->SetUIForUltimateBattleFinished();
  // Dereferences the selected match without a check. ShowFinals comes here after finding it
  // non-null; another caller has to do the same.
  gvgEventFinalBattleResultView->SetUIForResult(RankingOf(gvgEventTopModel), gvgEventTopModel.selectedGuildNum,
                                                *gvgEventTopModel.SelectionScheduleModel(), ownGuildDataId);
}

// --- The whole

void GvgEventTopView::SetUI(const GvgEventTopModel& gvgEventTopModel, const GuildModel& ownGuildModel,
                            bool hasGuildReleased) {
  using enum GvgEventStateType;
  const GvgEventStateType phase = gvgEventTopModel.EventStateType();
  // The two button sets are exact opposites on this flag, so one of them is always on, whatever
  // the phase.
  const bool isBeforeBattles = phase == Entry || phase == EntryExpired;
  preMainButtonParts->GetObject().SetActive(isBeforeBattles);
  mainButtonParts->GetObject().SetActive(!isBeforeBattles);
  // Without tournament data the button keeps the state it had. With it, the button needs both a
  // phase from PreliminaryBattle on and an event that counts for the tournament. The >=
  // comparisons in this method depend on the order of GvgEventStateType, so a new phase must be
  // placed with care.
  if (const auto& tournament = gvgEventTopModel.gvgTournament)
    mainButtonParts->gvgTournamentButton->GetObject().SetActive(phase >= PreliminaryBattle &&
                                                                tournament->isTargetGvgEvent);
  gvgEventTopPreEventView->GetObject().SetActive(isBeforeBattles);
  noticeIconObj->SetActive(isBeforeBattles);
  const bool isPreliminary = phase == PreliminaryBattle || phase == PreliminaryBattleLastDay;
  gvgEventTopPreliminaryBattleView->GetObject().SetActive(isPreliminary);
  gvgEventTopFinalBattleView->GetObject().SetActive(phase >= BeforeUltimateBattle);
  // All three must hold: guilds are released for the player, the player belongs to one, and it has
  // entered. A player without a guild is thus treated in the battles like one whose guild never
  // entered.
  const bool takesPart = hasGuildReleased && ownGuildModel.IsAffiliation() &&
                         gvgEventTopModel.EntryStatus() == GvgEventEntryStatus::Entried;
  if (isBeforeBattles) return ShowEntry(gvgEventTopModel, ownGuildModel, hasGuildReleased);
  if (isPreliminary) return ShowPreliminaries(gvgEventTopModel, takesPart);
  // Tested again, not assumed: a phase outside the entry and preliminary ones but below
  // BeforeUltimateBattle shows the main buttons and no phase view.
  if (phase >= BeforeUltimateBattle) ShowFinals(gvgEventTopModel, ownGuildModel, takesPart);
}

void GvgEventTopView::ShowEntry(const GvgEventTopModel& top, const GuildModel& ownGuild, bool hasGuildReleased) {
  if (top.gvgTournament) gvgEventTopPreEventView->SetGvgTournamentPartsActive(top.gvgTournament->isTargetGvgEvent);
  // Release is checked before membership, so a player who has neither is told that guilds aren't
  // open, not that one should be joined.
  if (!hasGuildReleased) return gvgEventTopPreEventView->SetUIForEntryGuildNotOpen(top);
  if (!ownGuild.IsAffiliation()) return gvgEventTopPreEventView->SetUIForEntryGuildNotJoin(top);
  gvgEventTopPreEventView->SetUIForEntryGuild(top, ownGuild);
}

void GvgEventTopView::ShowPreliminaries(const GvgEventTopModel& top, bool takesPart) {
  const bool isLastDay = top.EventStateType() == GvgEventStateType::PreliminaryBattleLastDay;
  // The last day overrides the schedule: even if IsTodayRankingDisplay is true, the ranking button
  // gives way to its off version. The two are set from opposite values, so exactly one shows.
  const bool hasRanking = !isLastDay && top.gvgEventScheduleData.IsTodayRankingDisplay();
  mainButtonParts->gvgEventRankingButton->GetObject().SetActive(hasRanking);
  mainButtonParts->gvgEventRankingOffButton->SetActive(!hasRanking);
  if (takesPart)
    gvgEventTopPreliminaryBattleView->SetUIForPreliminaryBattle(top, isLastDay);
  else
    gvgEventTopPreliminaryBattleView->SetUIForNotEntry(top, isLastDay);
}

// Without a match in the finals the guild hasn't reached them.
void GvgEventTopView::ShowFinals(const GvgEventTopModel& top, const GuildModel& ownGuild, bool takesPart) {
  // Result alone counts as finished. In AfterUltimateBattle this is still false, so the battle
  // list button is used and a guild without a match gets the unfinished text.
  const bool isFinished = top.EventStateType() == GvgEventStateType::Result;
  const auto& list = isFinished ? mainButtonParts->gvgEventResultButton : mainButtonParts->gvgEventBattleListButton;
  list->GetObject().SetActive(true);
  // The badge marks results not opened yet; it is left out once the repository has recorded a
  // click on the result button.
  if (isFinished && !Model::GvgEvent::GvgEventTopModelRepository::GetUltimateBattleResultButtonClicked())
    list->ActivateNewBadge();

  auto& finals = *gvgEventTopFinalBattleView;
  // The order narrows the cases: no part taken, then no match in the final, then by phase. The
  // match must be looked at before SetUIForResult, which dereferences it.
  if (!takesPart) return finals.SetUIForNotEntry(top, isFinished);
  const auto* match = top.SelectionScheduleModel();
  if (!match || !match->isUltimateBattle) return finals.SetUIForNoChance(top, isFinished);
  if (isFinished) return finals.SetUIForResult(top, ownGuild.GuildDataModel().guildDataId);
  // What remains after this is BeforeUltimateBattle and other phases from there on that are
  // neither AfterUltimateBattle nor Result; they get the view of a final still open.
  if (top.EventStateType() == GvgEventStateType::AfterUltimateBattle)
    finals.SetUIForCollection(top);
  else
    finals.SetUI(top);
}

}  // namespace Varek::View::GvgEvent
