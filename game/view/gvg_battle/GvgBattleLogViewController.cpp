/*
 * Hands the log window's five calls to one shared function with a single PENDING message; they
 * read no argument and leave isOpen alone, so IsOpen() stays false.
 */
#include "game/view/gvg_battle/GvgBattleLogViewController.h"

#include "engine/core/Log.h"

namespace Varek::View::GvgBattle {

static void NotYet() { PENDING("shows the log of a guild battle"); }

void GvgBattleLogViewController::DispLoading() { NotYet(); }
void GvgBattleLogViewController::OpenWindow() { NotYet(); }
void GvgBattleLogViewController::CloseWindow() { NotYet(); }
void GvgBattleLogViewController::TabSelected(int num) { NotYet(); }
void GvgBattleLogViewController::Init(const Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes& data) { NotYet(); }

}  // namespace Varek::View::GvgBattle
