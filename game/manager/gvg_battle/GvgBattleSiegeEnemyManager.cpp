/*
 * Takes the calls that move a guild's ship on and off the stage, and reports back to the caller.
 * Leaving and opening run their callbacks before they return or end; the calls that bring a ship
 * in or destroy it leave theirs alone.
 */
#include "game/manager/gvg_battle/GvgBattleSiegeEnemyManager.h"

namespace Varek::Manager::GvgBattle {

namespace {

void NotYet() { PENDING("shows a guild's ship on the stage"); }

}  // namespace

void GvgBattleSiegeEnemyManager::Activate(float delay, int guildDataId) { NotYet(); }
// createDestroyEffect is not a sign of completion and is not run here; wait for the routine
// instead.
Routine GvgBattleSiegeEnemyManager::ActivateWaitAsync(float delay, int guildDataId, std::function<bool()> waitFunc,
                                                      Callback<> createDestroyEffect) {
  NotYet();
  co_return;
}
void GvgBattleSiegeEnemyManager::Pause(Callback<> callback) {
  NotYet();
  if (callback) callback();
}
// waitFunc is not asked, so the callback does not depend on its answer.
Routine GvgBattleSiegeEnemyManager::PauseWaitAsync(std::function<bool()> waitFunc, Callback<> callback) {
  NotYet();
  if (callback) callback();
  co_return;
}
Routine GvgBattleSiegeEnemyManager::Damaged() {
  NotYet();
  co_return;
}
void GvgBattleSiegeEnemyManager::DestroyShip(Callback<> createEffect) { NotYet(); }
void GvgBattleSiegeEnemyManager::EnableEffect(bool view) { NotYet(); }
void GvgBattleSiegeEnemyManager::DisplayGuildShip(bool enable) { NotYet(); }
void GvgBattleSiegeEnemyManager::ActionGuildshipOpeningBySky(bool isOwn, Callback<> callback) {
  NotYet();
  if (callback) callback();
}
void GvgBattleSiegeEnemyManager::ActionGuildshipOpeningByField(bool isOwn, Callback<> displayCharacter,
                                                               Callback<> callback) {
  NotYet();
  // The characters come before the general callback, so code in the latter can count on
  // displayCharacter having run. Either may be empty without holding up the other.
  if (displayCharacter) displayCharacter();
  if (callback) callback();
}

}  // namespace Varek::Manager::GvgBattle
