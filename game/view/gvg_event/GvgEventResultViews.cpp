/*
 * Writes a guild's league standing into the result views of the preliminaries and the finals.
 * ShowFigures is the common first step: it writes league, ranks, wins and points, or dashes when
 * the ranking pointer is null. SetPreliminaryBattleUI and SetFinalBattleUI then show, hide or
 * overwrite parts of that, so they must call it first. GvgEventFinalBattleResultView puts its
 * pages under a snap selector on creation and later fills them according to the state of the
 * final. The information view stands apart and shows either one line of text or the
 * congratulations.
 */
#include "game/view/gvg_event/GvgEventResultViews.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgEvent {

namespace {

constexpr TextKey placesForTheFinals{20459}, placesWereForTheFinals{20473}, rankingIsMade{20458}, rankingHidden{20787},
    place{51167};

std::string Number(int64_t value) { return ToStringExtand::ToStringWithComma(value); }
// Ranks count from 1, and ShowFigures passes 0 for a guild without a row. So 0 gives a dash and 12
// gives the place text with 12 in it.
std::string Rank(int ranking) { return ranking < 1 ? "-" : place(Number(ranking)); }
std::string PlacesOrNone(int selectedGuildNum) { return selectedGuildNum == 0 ? "-" : Number(selectedGuildNum); }

}  // namespace

void GvgEventLeagueTitle::Show(int leagueId) {
  // The counter goes up once for each title, starting from 1. For leagueId 2 the three titles
  // compare 1, 2 and 3, and only the second shows; 0 matches none and hides them all.
  for (int league = 1; const auto& title : gvgEventleagueTitle) title->SetActive(league++ == leagueId);
}

// --- Figures

void GvgEventResultDataView::ShowFigures(const GvgEventRankingDataRecord* ranking) {
  leagueTitle->Show(ranking ? ranking->leagueId : 0);
  guildRankingValueText->SetText(Rank(ranking ? ranking->ranking : 0));
  rankingInBattleTermValueText->SetText(Rank(ranking ? ranking->rankingInBattleTerm : 0));
  // A guild that has a row but no wins gets a 0 here; the dash is kept for a guild without a row.
  winCountText->SetText(ranking ? Number(ranking->winPoint) + LocalizationManager::LocalizeScript("勝") : "-");
  guildPointText->SetText(ranking ? Number(ranking->point) + "pt" : "-");
}

void GvgEventResultDataView::SetPreliminaryBattleUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay) {
  // The ranking is optional in the model. The pointer leads into the model itself and is needed
  // only during this call.
  ShowFigures(gvgEventTopModel.gvgEventRankingData ? &*gvgEventTopModel.gvgEventRankingData : nullptr);
  // SetFinalBattleUI may have hidden the rank and shown the no-entry image on this same view, so
  // both are set back.
  guildRankingValueText->GetObject().SetActive(true);
  gvgEventNoEntryImage->SetActive(false);
  normalViewParts->GetObject().SetActive(!isLastDay);
  lastDayViewParts->GetObject().SetActive(isLastDay);
  const int places = gvgEventTopModel.selectedGuildNum;
  if (!isLastDay) {
    normalViewParts->rankingInBattleTermResultViewText->SetText(placesForTheFinals(PlacesOrNone(places)));
    normalViewParts->gvgEventResultViewText->SetText(
        rankingIsMade(gvgEventTopModel.RankingMakeTimeStart().ToString("HH:mm"),
                      gvgEventTopModel.RankingMakeTimeEnd().ToString("HH:mm")));
    return;
  }
  // On the last day both ranks are masked, which overwrites what ShowFigures has just written.
  // Wins and points stay readable.
  guildRankingValueText->SetText(place("?????"));
  rankingInBattleTermValueText->SetText(place("?????"));
  lastDayViewParts->rankingInBattleTermResultViewText->SetText(placesForTheFinals(Number(places)));
  // The date named is the day before the final starts: for a start on 1 June it is 31 May, written
  // in the pattern M/d.
  const DateTime dayBeforeFinal = gvgEventTopModel.gvgEventScheduleData.UltimateBattleStartDate().AddDays(-1);
  lastDayViewParts->gvgEventResultViewText->SetText(
      "(※ " + rankingHidden(LocalizeUtils::WriteDay(dayBeforeFinal, "M/d")) + ")");
}

// Without an entry, the guild's rank and the number of places give way to the no-entry image. The
// other figures stay visible, as dashes if the ranking is null. Only the first text of
// normalViewParts is used here.
void GvgEventResultDataView::SetFinalBattleUI(const GvgEventRankingDataRecord* ranking, int selectedGuildNum,
                                              bool hasEntered) {
  ShowFigures(ranking);
  guildRankingValueText->GetObject().SetActive(hasEntered);
  gvgEventNoEntryImage->SetActive(!hasEntered);
  const auto& places = normalViewParts->rankingInBattleTermResultViewText;
  places->GetObject().SetActive(hasEntered);
  places->SetText(placesWereForTheFinals(PlacesOrNone(selectedGuildNum)));
}

void GvgEventResultView::SetUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay) {
  const bool isFinished = gvgEventTopModel.isCalculateFinished;
  guildResultInProgressImage->SetActive(!isFinished);
  gvgEventResultDataView->GetObject().SetActive(isFinished);
  gvgEventNextPreBattleDateView->GetObject().SetActive(isFinished);
  // While the results are being calculated, only the in-progress image shows. The views below are
  // hidden, so they are not filled.
  if (!isFinished) return;
  gvgEventResultDataView->SetPreliminaryBattleUI(gvgEventTopModel, isLastDay);
  gvgEventNextPreBattleDateView->SetUI(gvgEventTopModel.NextSelectionScheduleModel(),
                                       gvgEventTopModel.gvgEventScheduleData.SelectionEndDate());
}

// --- The guild's final

void GvgEventBattleGuildResultView::SetUI(int guildDataId, const std::string& guildName, int guildPoint, int ranking,
                                          bool hasWon) {
  guildNameText->SetText(guildName.empty() ? "-" : WithoutEffect(guildName));
  guildPointText->SetText(Number(guildPoint));
  rankPointValueText->SetText(Rank(ranking));
  winImage->SetActive(hasWon);
  loseImage->SetActive(!hasWon);
  gvgEventGuildDetailButton->SetGuildDataId(guildDataId);
}

void GvgEventBattleGuildResultParentView::SetUI(const GvgEventTopModel::Schedule& match, int ownGuildDataId,
                                                const GvgEventRankingDataRecord* ranking) {
  leagueTitle->Show(ranking ? ranking->leagueId : 0);
  // Own and enemy are fixed views, so the sides are swapped into them. With own 7, A 3 and B 7, A
  // fills the enemy view and B the own one. B counts as own whenever A is not, so the match must
  // include the own guild. B's result is the reverse of A's, so exactly one side shows as the
  // winner.
  const bool isOwnA = ownGuildDataId == match.guildDataIdA, hasWonA = match.IsGuildAVictory();
  (isOwnA ? ownGuildResultView : enemyGuildResultView)
      ->SetUI(match.guildDataIdA, match.guildDataNameA, match.totalGuildPointA, match.rankingA, hasWonA);
  (isOwnA ? enemyGuildResultView : ownGuildResultView)
      ->SetUI(match.guildDataIdB, match.guildDataNameB, match.totalGuildPointB, match.rankingB, !hasWonA);
}

void GvgEventFinalBattleResultView::OnCreate() {
  // The pages have to lie in the selector's content to be scrolled. They go in with the figures
  // first, then the in-progress page, then the guild's final.
  for (SceneObject* page : {&gvgEventResultDataView->GetObject(), gvgEventBattleResultInProgressObject.Get(),
                            &gvgEventBattleGuildResultParentView->GetObject()})
    page->SetParent(scrollSnapSelector->Content().Get(), false);
}

void GvgEventFinalBattleResultView::SetUIForCollection(const GvgEventRankingDataRecord* ranking, int selectedGuildNum) {
  gvgEventResultDataView->SetFinalBattleUI(ranking, selectedGuildNum);
  // The in-progress page takes the second place here, so no match has to be passed.
  gvgEventBattleResultInProgressObject->SetActive(true);
  ShowPages();
}

void GvgEventFinalBattleResultView::SetUIForResult(const GvgEventRankingDataRecord* ranking, int selectedGuildNum,
                                                   const GvgEventTopModel::Schedule& selectionSchedule,
                                                   int ownGuildDataId) {
  gvgEventResultDataView->SetFinalBattleUI(ranking, selectedGuildNum);
  gvgEventBattleGuildResultParentView->SetUI(selectionSchedule, ownGuildDataId, ranking);
  gvgEventBattleGuildResultParentView->GetObject().SetActive(true);
  ShowPages();
}

void GvgEventFinalBattleResultView::ShowPages() {
  // The 2 is the number of pages: the figures and whichever second page the caller has just
  // activated.
  scrollSnapSelector->InitScrollSnapSelector(2, 1, 0, 0, true);
  scrollSnapSelector->SetScrollSnapPagerActive(true);
}

// --- In a line

void GvgEventBattleInformationView::Tell(const char* japanese) {
  // Undoes SetUIForUltimateBattle, as the line and the congratulations exclude each other. The
  // Japanese text itself is what LocalizeScript looks the translation up by.
  gvgEventCongratulationsParts->SetActive(false);
  informationText->GetObject().SetActive(true);
  informationText->SetText(LocalizationManager::LocalizeScript(japanese));
}

void GvgEventBattleInformationView::SetUIForNotEntry() { Tell("グランコロシアムに\nエントリーしませんでした"); }
void GvgEventBattleInformationView::SetUIForNoChance() {
  Tell("予選で上位入賞できなかったため、\n残念ながら本戦に出場できませんでした");
}
void GvgEventBattleInformationView::SetUIForUltimateBattleFinished() { Tell("グランコロシアム本戦は終了しました"); }

void GvgEventBattleInformationView::SetUIForUltimateBattle() {
  gvgEventCongratulationsParts->SetActive(true);
  informationText->GetObject().SetActive(false);
}

}  // namespace Varek::View::GvgEvent
