/*
 * Hands both of the card's calls to one shared function, which passes a single message to PENDING.
 */
#include "game/view/gvg_battle/GvgBattleSkillCardButtonView.h"

#include "engine/core/Log.h"

namespace Varek::View::GvgBattle {

static void NotYet() { PENDING("plays the cards of a guild battle"); }

void GvgBattleSkillCardButtonView::SkillBuffEffect() { NotYet(); }
void GvgBattleSkillCardButtonView::AutoExecute() { NotYet(); }

}  // namespace Varek::View::GvgBattle
