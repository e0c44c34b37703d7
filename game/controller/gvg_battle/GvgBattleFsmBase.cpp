#include "game/controller/gvg_battle/GvgBattleFsmBase.h"

#include "engine/core/Log.h"

namespace Varek::Controller::GvgBattle {

static void NotYet() { PENDING("leads through a guild battle"); }

void GvgBattleFsmBase::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res) {
  if (onSystemScheduleInfo) onSystemScheduleInfo(res);
}
void GvgBattleFsmBase::OnUserAct(const GvgBattleUserActRes& res) {
  if (onUserAct) onUserAct(res);
}
void GvgBattleFsmBase::OnPartySequenceChange(int userId) { NotYet(); }
void GvgBattleFsmBase::OnPrepareArt(int artDataId) { NotYet(); }
void GvgBattleFsmBase::OnExecuteDeckChange(int deckDataId) { NotYet(); }
void GvgBattleFsmBase::NormalAttackCoolTime() { NotYet(); }
void GvgBattleFsmBase::ResetDeckChangeDic(DateTime restartTime) { NotYet(); }
void GvgBattleFsmBase::ClearSocketEvent() { NotYet(); }

void AddGvgBattleStates(StateGraph& graph) { NotYet(); }

}  // namespace Varek::Controller::GvgBattle
