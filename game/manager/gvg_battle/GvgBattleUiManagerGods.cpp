/*
 * Answers the battle UI's calls about ultimate arts, their effects and the greyed-out image in one
 * common way: each body is a single call to the local NotYet, which passes a fixed text to
 * PENDING. No argument is read and no member of the manager is changed here.
 */
#include "game/manager/gvg_battle/GvgBattleUiManager.h"

namespace Varek::Manager::GvgBattle {

namespace {

void NotYet() { PENDING("calls a god in a guild battle"); }

}  // namespace

void GvgBattleUiManager::CheckUltimateArt(const GvgBattleUltimateArtValue& status, GvgBattleSiegeMode siegeModeCheck) {
  NotYet();
}
void GvgBattleUiManager::UltimateCountUpSkillView(bool enable,
                                                  const Model::UltimateArt::UltimateArtMethodMstModel* recordData) {
  NotYet();
}
void GvgBattleUiManager::UltimateArtAffectToCard(bool onOff, int ultimateArtMstId) { NotYet(); }
void GvgBattleUiManager::UltimateArtMovieEnd(int artMstId, bool isOwn) { NotYet(); }
void GvgBattleUiManager::TestSinmaMovie(int sinmaNum) { NotYet(); }
void GvgBattleUiManager::SetUltimateArtEffectV2(bool isSet) { NotYet(); }
void GvgBattleUiManager::SetUltimateArtEffectV2Volume(bool isSet) { NotYet(); }
void GvgBattleUiManager::SetGrayOutImage(bool isSet) { NotYet(); }

}  // namespace Varek::Manager::GvgBattle
