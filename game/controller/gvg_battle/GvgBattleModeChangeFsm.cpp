/*
 * Carries the battle from one mode to another. On begin, player acts are unhooked, incoming
 * situations are led to ShowSituation, and TransitionAsync takes over: it waits for the stage's
 * running action where the field is left, swaps the music, lets the derived class start its stage
 * and display routines, and calls Transition once both have given their signals. Derived classes
 * supply the target mode, the sound effect and Change. The two ways back to the field also hook
 * into the end of the change, to check the ship's health or to hide a character.
 */
#include "game/controller/gvg_battle/GvgBattleModeChangeFsm.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/device/FileMemory.h"
#include "game/manager/se/SeManager.h"

namespace Varek::Controller::GvgBattle {

static constexpr float menuSecondsAfterSiege = 2.5f, menuSecondsAfterRecovery = 1;

void GvgBattleModeChangeFsm::OnSetScreenDirection(Direction direction) {
  if (LeavesField()) GvgBattleShownFsm::OnSetScreenDirection(direction);
}

void GvgBattleModeChangeFsm::OnStateBegin() {
  Controller()->onUserAct = {};
  // ShowSituation is virtual, so this member pointer still reaches the override of
  // GvgBattleSiegeToFieldFsm.
  Controller()->onSystemScheduleInfo = {this, &GvgBattleModeChangeFsm::ShowSituation};
  Hud().LockModeButtons();
  if (LeavesField()) Hud().CounterVisiblePossible();
  StartTask(TransitionAsync());
}

// The order depends on the target. Recovery waits for the stage, then changes the music; Siege
// changes the music at once and waits afterwards; Field doesn't wait, since WaitActionAsync isn't
// started and isFinished would never be given.
Routine GvgBattleModeChangeFsm::TransitionAsync() {
  const Signal isFinished, isUiFinished, isPlayFinished;
  if (LeavesField()) StartTask(Stage().WaitActionAsync(isFinished.Give()));
  if (mode == GvgBattleSiegeMode::Recovery) co_await Until(isFinished.IsGiven());
  Music().bgmAsync.Stop();
  // Kept in bgmAsync so that the next mode change can stop it while it still waits for the special
  // mode to end. Otherwise two of these routines could each start music.
  Music().bgmAsync = Controller()->StartTask(PlayBgmAsync());
  if (LeavesField()) co_await Until(isFinished.IsGiven());
  Change(isUiFinished, isPlayFinished);
  // The lambda copies the signals, but the flags are read through pointers, so it sees what the
  // routines give later.
  co_await Until([=] { return *isUiFinished.isGiven && *isPlayFinished.isGiven; });
  OnChanged();
  ReleaseCode();  // what new shaders and layouts have left behind
  Transition(onFinish);
}

// The last piece of the battle goes on, whatever happens.
Routine GvgBattleModeChangeFsm::PlayBgmAsync() {
  const auto battle = CurrentBattle();
  // With a final section of 60 seconds, 60 left returns here and leaves the music alone, while 61
  // left goes on to the new mode's music.
  if ((battle.TimeLimit() - battle.Time()).TotalSeconds() <= Music().gvgBgmModel->finalBgm.sectionSecond) co_return;
  while (Stage().SpModeCheck()) co_await NextFrame();
  SoundManager::Instance()->StopBgmAll();
  playSe();
  Music().PlayBgmOf(mode);
}

void GvgBattleModeChangeFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  if (CheckAndDisplayResultForRealTimeSpectator(res)) return;
  // The stage is told only on the way to Recovery. On the other ways the display alone hears of
  // the situation, after the first delay.
  Controller()->StartTask(ScheduleAsync(res, mode == GvgBattleSiegeMode::Recovery));
  SetSupportForVOZTournament(res);
}

// --- To the enemy's ship

GvgBattleFieldToSiegeFsm::GvgBattleFieldToSiegeFsm()
    : GvgBattleModeChangeFsm(GvgBattleSiegeMode::Siege, true, SeManager::PlaySiegeToFieldBgmCoverSe) {}

void GvgBattleFieldToSiegeFsm::OnStateBegin() {
  // Clears the result before the siege starts; it is set to true when an act turns out to have
  // sunk the enemy's ship.
  Controller()->SiegeShipResult(false);
  GvgBattleModeChangeFsm::OnStateBegin();
}

// For a spectator whose own side is in Recovery, the siege on show is the enemy's, and the display
// is told so. The stage routine gives isPlayFinished, which the display takes as a condition, then
// the display gives isUiFinished.
void GvgBattleFieldToSiegeFsm::Change(const Signal& isUiFinished, const Signal& isPlayFinished) {
  const bool isEnemySiege = Controller()->IsSpectate() && OwnMode() == GvgBattleSiegeMode::Recovery;
  StartTask(Hud().SetBattleModeSiege(true, isPlayFinished.IsGiven(), isEnemySiege, isUiFinished.Give()));
  StartTask(Stage().SetBattleModeSiegeFromField(isPlayFinished.Give()));
}

// --- To the own ship, which the enemy besieges

GvgBattleFieldToRecoveryFsm::GvgBattleFieldToRecoveryFsm()
    : GvgBattleModeChangeFsm(GvgBattleSiegeMode::Recovery, false, SeManager::PlayFieldToRecoverySe) {}

void GvgBattleFieldToRecoveryFsm::Change(const Signal& isUiFinished, const Signal& isPlayFinished) {
  StartTask(Hud().SetBattleModeRecovery(true, isUiFinished.Give(), isPlayFinished.IsGiven()));
  // The second argument lets the stage set off an effect that the display creates.
  StartTask(Stage().SetBattleModeRecoveryFromField(isPlayFinished.Give(),
                                                   {&Hud(), &GvgBattleUiManager::CreateSoulDischarge02Effect}));
}

// --- Back

GvgBattleSiegeToFieldFsm::GvgBattleSiegeToFieldFsm()
    : GvgBattleModeChangeFsm(GvgBattleSiegeMode::Field, true, SeManager::PlaySiegeToFieldSe) {}

void GvgBattleSiegeToFieldFsm::OnStateEnd() {
  if (Controller() && Controller()->uiManager) Hud().GuildShipHpCheck();  // unless the screen goes
}

void GvgBattleSiegeToFieldFsm::Change(const Signal& isUiFinished, const Signal& isPlayFinished) {
  const auto screen = Controller();
  if (!screen->IsSpectate()) Hud().DeckAllRefresh();
  StartTask(Hud().SetBattleModeField(true, menuSecondsAfterSiege, isPlayFinished.IsGiven(), isUiFinished.Give()));
  // Reads the flag and clears it in one step, so the next return to the field starts from false.
  // For a participant the && stops first and the flag stays untouched.
  const bool wasEnemySiege = screen->IsSpectate() && std::exchange(screen->isEnemySiegeModeFlag, false);
  StartTask(wasEnemySiege ? Stage().SetBattleModeFieldFromEnemySiege(isPlayFinished.Give())
                          : Stage().SetBattleModeFieldFromSiege(isPlayFinished.Give()));
}

void GvgBattleSiegeToFieldFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  if (CheckAndDisplayResultForRealTimeSpectator(res)) return;
  // The computer's act may sink the ship when the way back has already begun, so the result is
  // noted here as well as in the siege state.
  if (res.systemAiAct && IsEnemyShipSunk(*res.systemAiAct)) Controller()->SiegeShipResult(true);
  GvgBattleModeChangeFsm::ShowSituation(res);
}

GvgBattleRecoveryToFieldFsm::GvgBattleRecoveryToFieldFsm()
    : GvgBattleModeChangeFsm(GvgBattleSiegeMode::Field, false, SeManager::PlayRecoveryToFieldSe) {}

void GvgBattleRecoveryToFieldFsm::Change(const Signal& isUiFinished, const Signal& isPlayFinished) {
  StartTask(Hud().SetBattleModeField(true, menuSecondsAfterRecovery, isPlayFinished.IsGiven(), isUiFinished.Give()));
  StartTask(Stage().SetBattleModeFieldFromRecovery(isPlayFinished.Give()));
  if (!Controller()->IsSpectate()) Hud().DeckAllRefresh();
}

// Runs after both signals and before the transition, so the character is hidden only once stage
// and display stand in the field.
void GvgBattleRecoveryToFieldFsm::OnChanged() { Stage().HideCharacter(Direction::Center); }

}  // namespace Varek::Controller::GvgBattle
