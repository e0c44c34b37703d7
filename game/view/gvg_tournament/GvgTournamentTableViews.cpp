/*
 * Passes tournament data from a screen to its bracket and dresses the page around it. SetData must
 * come before SetUi in both views, since SetUi shows what was stored last.
 */
#include "game/view/gvg_tournament/GvgTournamentTableViews.h"

namespace Varek::View::GvgTournament {

void GvgTournamentMainTableView::SetData(const TournamentDataRes& data, GvgTournamentTableType type, bool isTabShown) {
  tournamentDataRes = data;
  gvgTournamentTableType = type;
  isShowDivisionTab = isTabShown;
}

void GvgTournamentMainTableView::SetUi(bool isReset) {
  using enum GvgTournamentTableType;
  // The button of the bracket already shown is hidden, so with tabs on, Ultimate32 offers only the
  // way to Self.
  ultimate32MenuButton->GetObject().SetActive(isShowDivisionTab && gvgTournamentTableType != Ultimate32);
  selfMenuButton->GetObject().SetActive(isShowDivisionTab && gvgTournamentTableType != Self);
  for (int i = 0; i < std::ssize(emblemImages); i++)
    emblemImages[i]->SetActive(i == static_cast<int>(gvgTournamentTableType));
  mainTableParts->SetLayer("MainUI");
  mainTableParts->SetData(tournamentDataRes, gvgTournamentTableType);
  // Reset stands between SetData and SetUi, so the old lines are gone before the new state is
  // shown.
  if (isReset) mainTableParts->Reset();
  mainTableParts->SetUi();
}

void GvgTournamentSubTableView::SetData(const std::string& group, int groupId, const TournamentDataRes& data,
                                        GvgTournamentTableType type) {
  groupName = group;
  subTableParts->SetData(groupId, data, type);
}

void GvgTournamentSubTableView::SetUi() {
  pageTitle->SetText(groupName);
  subTableParts->SetLayer("MainUI");
  subTableParts->SetUi();
}

}  // namespace Varek::View::GvgTournament
