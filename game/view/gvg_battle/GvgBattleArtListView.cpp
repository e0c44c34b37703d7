/*
 * Defines the methods of the guild battle's art list. Each one only calls NotYet, which raises the
 * PENDING notice: the arguments go unread and no state of the view changes.
 */
#include "game/view/gvg_battle/GvgBattleArtListView.h"

#include "engine/core/Log.h"

namespace Varek::View::GvgBattle {

static void NotYet() { PENDING("shows the player's arts in a guild battle"); }

void GvgBattleArtListView::ArtListRefresh() { NotYet(); }
void GvgBattleArtListView::SkillListRefresh() { NotYet(); }
void GvgBattleArtListView::UpdateArtCardStatus(bool artBlock, bool isRefresh) { NotYet(); }
void GvgBattleArtListView::ResetList() { NotYet(); }
void GvgBattleArtListView::GetArtData() { NotYet(); }
void GvgBattleArtListView::ClosePopup() { NotYet(); }

}  // namespace Varek::View::GvgBattle
