/*
 * Gives the window's members bodies that share one PENDING message and do nothing beyond it.
 * Arguments are ignored and no state is kept, so the calls need no order among themselves. The two
 * queries answer with fixed values, and the two routines end without waiting for anything.
 */
#include "game/view/gvg_battle/GvgBattleUltimateSummonUiView.h"

#include "engine/core/Log.h"

namespace Varek::View::GvgBattle {

// One message for the whole class, so the log tells that the window was asked for something, but
// not which method was called.
static void NotYet() { PENDING("shows how a god is called in a guild battle"); }

void GvgBattleUltimateSummonUiView::Init(Ref<Manager::GvgBattle::GvgBattleUiManager> uiManager,
                                         const std::vector<Data::GvgBattle::GvgBattleUltimateArtInfo>&) {
  NotYet();
}
void GvgBattleUltimateSummonUiView::InitCondition(int artMstId, int ultimateArtMethodMstId) { NotYet(); }
void GvgBattleUltimateSummonUiView::UpdateCount(int ownCount, int enemyCount) { NotYet(); }
void GvgBattleUltimateSummonUiView::SetHeartBeatEffectObject(bool isSet) { NotYet(); }
void GvgBattleUltimateSummonUiView::SetArrowVectorEffect(bool isSet) { NotYet(); }
void GvgBattleUltimateSummonUiView::UltimateSummonChangeFace(SpritePtr face, SpritePtr circle,
                                                             Ref<GvgBattleUltimateBuffButtonView>,
                                                             Ref<GvgBattleUltimateBuffButtonView>) {
  NotYet();
}
void GvgBattleUltimateSummonUiView::PrepareUltimateArtMovie(int artMstId, bool isOwn) { NotYet(); }
void GvgBattleUltimateSummonUiView::PlayUltimateArtMovie() { NotYet(); }
void GvgBattleUltimateSummonUiView::UltimateArtMoviePlay(int godType, bool isOwn) { NotYet(); }
Routine GvgBattleUltimateSummonUiView::UltimateAttackEffect(float delay, int artMstId, bool isOwn) {
  NotYet();
  // Makes the body a coroutine: without a co_return there would be no Routine to hand back to who
  // awaits it. The delay isn't waited for.
  co_return;
}
Routine GvgBattleUltimateSummonUiView::StartAffect() {
  NotYet();
  co_return;
}
void GvgBattleUltimateSummonUiView::AnimatorSetStatus(int status) { NotYet(); }
int GvgBattleUltimateSummonUiView::AnimatorGetStatus() const {
  NotYet();
  // Independent of what AnimatorSetStatus was given before.
  return 0;
}
void GvgBattleUltimateSummonUiView::AnimatorReset() { NotYet(); }
bool GvgBattleUltimateSummonUiView::CheckAnimatorStatus(const std::string& statusName) const {
  NotYet();
  // True for whatever name is asked, so a loop that waits for a status ends at its first check.
  return true;
}
void GvgBattleUltimateSummonUiView::CheckSiegeModeRes(bool isField, int stateNum) { NotYet(); }
void GvgBattleUltimateSummonUiView::UltimateSuccessEffectView(bool enable) { NotYet(); }
void GvgBattleUltimateSummonUiView::ParticleViewSet(bool set) { NotYet(); }

}  // namespace Varek::View::GvgBattle
