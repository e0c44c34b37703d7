/*
 * Connects the footer's two art tabs with the list and animator they act on, and switches both
 * tabs together.
 */
#include "game/view/gvg_battle/GvgBattleFooterView.h"

namespace Varek::View::GvgBattle {

void GvgBattleFooterView::OnCreate() {
  // Both tabs need the same two targets: Open skips whichever is missing.
  for (GvgBattleArtListTab* tab : {closeArtTab.Get(), openArtTab.Get()}) {
    tab->ArtListView = skillGroup->artListViewGroup;
    tab->artListWindow = skillGroup->skillButtonGroupAnimator;
  }
}

void GvgBattleFooterView::SetArtTabsInteractable(bool value) {
  closeArtTab->SetInteractable(value);
  openArtTab->SetInteractable(value);
}

}  // namespace Varek::View::GvgBattle
