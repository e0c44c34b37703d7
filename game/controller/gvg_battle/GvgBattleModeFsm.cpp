/*
 * Runs the battle while it is on show: the wait before the start, the field, the siege and the
 * recovery. Each state hooks itself to the controller's callbacks on begin; situations then go to
 * stage and display after short delays, and player acts go to the stage together with a callback
 * for the display. What the player does travels the other way, to the relay's room, while the
 * display reacts without waiting for an answer. A state is left when the clock reaches the start
 * or when a situation arrives and OwnMode no longer fits it.
 */
#include "game/controller/gvg_battle/GvgBattleModeFsm.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "game/manager/se/SeManager.h"

namespace Varek::Controller::GvgBattle {

using Data::GvgBattle::GvgBattleUltimateArtStatusType;

// The second delay is added to the first: the stage hears of a situation after 0.2 seconds and the
// display after 0.7. Without the stage the display hears of it after 0.2.
static constexpr float beforeStageSeconds = 0.2f, beforeDisplaySeconds = 0.5f;
static constexpr float skillBlockSeconds = 2, startMenuSeconds = 0.1f, noHuntSeconds = 3;

void GvgBattleShownFsm::OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel,
                                              int type, Ref<SceneObject> target, bool isFront) {
  if (isFront || showsBackRow) Hud().ViewChatTextInStage(val, stampModel, type, target);
}

// The situation is taken by value because the routine sleeps beyond the caller's return, when a
// reference might no longer hold. The support rate is read after the first delay, so it is the one
// of that moment.
Routine GvgBattleShownFsm::ScheduleAsync(GvgBattleSystemScheduleInfoRes res, bool isForStage) {
  co_await Seconds(beforeStageSeconds);
  if (isForStage) {
    Stage().OnSystemScheduleInfo(res, mode, Controller()->CurrentSupportRate());
    co_await Seconds(beforeDisplaySeconds);
  }
  Hud().OnSystemScheduleInfo(res, mode, DieCallback());
}

// --- Before the battle

void GvgBattleEveFsm::OnStateBegin() {
  Controller()->onSystemScheduleInfo = {this, &GvgBattleEveFsm::ShowSituation};
  Stage().BackgroundOpen();
  Hud().HeaderInit();
  // Decks stay blocked until StartBattle lifts this.
  Hud().AllDeckTouchBlock(true);
  SeManager::PlayGvgStartSe();
}

void GvgBattleEveFsm::OnStateUpdate() {
  // The battle starts in the first update whose time equals or passes the start. Entering this
  // state late therefore leads to the field with the first update.
  if (CurrentBattle().StartTime() > CurrentBattle().Time()) return;
  StartBattle();
  Transition(onFinishToField);
}

void GvgBattleEveFsm::StartBattle() {
  // No stage change precedes the field here, so the condition that the display waits for is true
  // from the outset.
  StartTask(Hud().SetBattleModeField(false, startMenuSeconds, [] { return true; }));
  Stage().SetBattleModeFieldInitializable();
  Hud().StartBattleFlag(Controller()->IsRealTimeSpectator());
  Hud().AllDeckTouchBlock(false);
  Controller()->OnCloseVOZChat();
  // The situation that tells of the start may also tell of the computer's first card, which isn't played here.
  if (const auto own = Members::FindOwn(); own && own.IsAi()) ReadHand();
}

// Rows and decks are taken over at once, without the delays of ScheduleAsync, as there is no act
// to play on the stage yet.
void GvgBattleEveFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  PartySequenceChange();
  DeckChange();
  Hud().DataUpdate(Controller()->IsSpectate());
  Hud().SetDeckChangeButton();
  Hud().SetDeckChangeBadge();
  if (Controller()->IsRealTimeSpectator()) Hud().UpdateVOZTelopText(res);
  SetSupportForVOZTournament(res);
}

// --- All modes

void GvgBattleModeFsm::OnStateBegin() {
  Controller()->onUserAct = {this, &GvgBattleModeFsm::ShowAct};
  Controller()->onSystemScheduleInfo = {this, &GvgBattleModeFsm::TakeSituation};
}

// Stands before the ShowSituation of each mode: a situation that the result check has dealt with
// goes no further, so it can't start a mode change.
void GvgBattleModeFsm::TakeSituation(const GvgBattleSystemScheduleInfoRes& res) {
  if (!CheckAndDisplayResultForRealTimeSpectator(res)) ShowSituation(res);
}

void GvgBattleModeFsm::SendAttack() const {
  const auto screen = Controller();
  Send([&](auto& room) { room.AttackPlayer(screen->ownGuildTargetRank, screen->enemyGuildTargetRank); });
}

void GvgBattleModeFsm::ShowAct(const GvgBattleUserActRes& res) {
  if (!res.influence.empty()) Log::Debug("Player {} acts", res.influence.front().actionUserId);
  // The lambda holds its own copy of the act, since the stage calls it at a moment of its
  // choosing, after this method has returned.
  StartTask(PlayAct(res, Guarded(this, [this, res] { Hud().OnUserActUi(res, DieCallback()); })));
}

void GvgBattleModeFsm::OnUseRecoverySiegePlayer() {
  Recover(&GvgBattleReflectorRoom::RecoverySiegePlayer, mode == GvgBattleSiegeMode::Recovery);
}
void GvgBattleModeFsm::OnUseRecoveryPlayer() {
  Recover(&GvgBattleReflectorRoom::RecoveryPlayer, mode != GvgBattleSiegeMode::Recovery);
}
// The command that fits the mode goes through SendSafely, the other through Send. In Siege, for
// example, RecoveryPlayer takes SendSafely and RecoverySiegePlayer takes Send. Either way the
// display reacts at once and the button cools down for 3 seconds.
void GvgBattleModeFsm::Recover(void (GvgBattleReflectorRoom::*command)(), bool isSafe) {
  const auto send = [command](GvgBattleReflectorRoom& room) { (room.*command)(); };
  if (isSafe)
    SendSafely(send);
  else
    Send(send);
  StartTask(Hud().OnMyActionRecovery());
  Hud().SetSpRecoveryButtonCoolTime(noHuntSeconds);
}

// --- The field

void GvgBattleFieldFsm::OnStateBegin() {
  GvgBattleModeFsm::OnStateBegin();
  Hud().CounterVisiblePossible();
  Hud().ChangeRevivalButton();
  // Lifts the block that GvgBattleShipFsm sets when it leaves for the field. It outlasts the mode
  // change and ends 2 seconds after this state begins.
  StartTask(autoMaskClear(skillBlockSeconds));
  if (!Hud().SpModeCheck())
    Hud().SetUltimateArtEffectV2(Hud().UltimateStatusType() ==
                                 static_cast<int>(GvgBattleUltimateArtStatusType::PrePare));
}

void GvgBattleFieldFsm::OnStateEnd() {
  if (!Controller() || !Controller()->uiManager) return;  // the screen goes
  Hud().SetUltimateArtEffectV2(false);
  Hud().ChangeRevivalButton();
}

Routine GvgBattleFieldFsm::autoMaskClear(float delay) {
  co_await Seconds(delay);
  Hud().SkillBlock(false);
}

Routine GvgBattleFieldFsm::PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) {
  return Stage().OnUserActField(res, std::move(callbackUi));
}

void GvgBattleFieldFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  PartySequenceChange();
  DeckChange();
  Controller()->StartTask(ScheduleAsync(res, true));
  const auto& situation = res.gvgSituationHistory;
  // A situation without history or without an ultimate art counts as not preparing, which turns
  // the effect off below.
  const bool isPreparing = situation && situation->ultimateArt &&
                           situation->ultimateArt->Status() == GvgBattleUltimateArtStatusType::PrePare;
  if (!isPreparing)
    Hud().SetUltimateArtEffectV2(false);
  else if (!Hud().SpModeCheck())
    Hud().SetUltimateArtEffectV2Volume(true);
  // While OwnMode is Transition neither line applies, and the field stays until a later situation
  // names a mode.
  if (OwnMode() == GvgBattleSiegeMode::Recovery) Transition(onFinishToRecovery);
  if (OwnMode() == GvgBattleSiegeMode::Siege) Transition(onFinishToSiege);
  SetSupportForVOZTournament(res);
}

// Moves the aim to a random living member of the enemy's front row when the present target has 0
// hp. If nobody there lives, or the target isn't found, the aim stays; the check for an empty list
// also keeps the draw from having nothing to choose from.
void GvgBattleFieldFsm::CheckEnemyTargetAlive() {
  const int enemyGuildId = CurrentBattle().EnemyGuildDataId();
  const auto living = Members::AliveFrontMemberByGuildDataId(enemyGuildId);
  const auto target = Members::FindByMemberRank(Controller()->enemyGuildTargetRank, enemyGuildId);
  if (target && target->hp == 0 && !living.empty())
    SetEnemyTargetMemberRank(living[Random::Range(0, static_cast<int>(living.size()))]->memberRank);
}

void GvgBattleFieldFsm::OnUseNormalAttack() {
  // Has to come before SendAttack, which sends the target ranks as they stand at that moment.
  CheckEnemyTargetAlive();
  SendAttack();
  StartTask(Hud().OnMyActionField());
  Stage().ViewCharacterCoolTimeGauge();
}

// Returns true only if the card was sent. The display is asked last and may still refuse; the hand
// changes only after it agrees, so a refused card stays where it is.
bool GvgBattleFieldFsm::OnUseSkillAttack(int cardDataId) {
  const auto own = Members::FindOwn();
  if (!own || own->hp < 1) return false;  // the hand is hidden a moment after the fall
  CheckEnemyTargetAlive();
  const auto card = Cards::FindById(cardDataId);
  if (!card || card.Status() == Data::GvgBattle::StatusType::Dead) return false;
  if (!Hud().OnMyActionSkill(cardDataId, false)) return false;
  PlayCardFromHand(cardDataId);
  SendCard(cardDataId);
  Stage().ViewCharacterCoolTimeGauge();
  return true;
}

void GvgBattleFieldFsm::OnUseSkillAttackWhenAuto(int cardDataId) {
  CheckEnemyTargetAlive();
  if (!Hud().OnMyActionSkill(cardDataId, true)) return;
  PlayCardFromHand(cardDataId);
  Stage().ViewCharacterCoolTimeGauge();
}

// --- Siege and recovery

void GvgBattleShipFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  Controller()->StartTask(ScheduleAsync(res, true));
  // A change from Siege straight to Recovery also leads through the field: this state leaves
  // because the modes differ, and the field state moves on when its next situation still says
  // Recovery.
  if (const auto now = OwnMode(); now != mode && now != GvgBattleSiegeMode::Transition) {
    Hud().SkillBlock(true);  // until a while after the field is back
    Transition(onFinishToField);
  }
  Hud().SetUltimateArtEffectV2(false);
  SetSupportForVOZTournament(res);
}

// Who watches may see the enemy besiege the own ship.
void GvgBattleSiegeFsm::OnStateBegin() {
  GvgBattleModeFsm::OnStateBegin();
  if (!Controller()->IsSpectate() || OwnMode() != GvgBattleSiegeMode::Recovery) Stage().EnemyHideForFailSafe();
}

Routine GvgBattleSiegeFsm::PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) {
  if (IsEnemyShipSunk(res)) Controller()->SiegeShipResult(true);  // by a player, not by the computer
  return Stage().OnUserActSiege(res, Controller()->CurrentSupportRate(), std::move(callbackUi));
}

void GvgBattleSiegeFsm::ShowSituation(const GvgBattleSystemScheduleInfoRes& res) {
  // Noted before the base method runs, because that may already start the way back to the field.
  if (res.systemAiAct && IsEnemyShipSunk(*res.systemAiAct)) Controller()->SiegeShipResult(true);
  GvgBattleShipFsm::ShowSituation(res);
}

void GvgBattleSiegeFsm::OnUseNormalAttack() {
  SendAttack();
  StartTask(Hud().OnMyActionSiege());
  Stage().ViewCharacterCoolTimeGauge();
}

void GvgBattleSiegeFsm::OnUseNormalAttackSiege() {
  // An attack on the ship carries no target ranks, unlike SendAttack.
  SendSafely([](auto& room) { room.AttackSiegePlayer(); });
  StartTask(Hud().OnMyActionSiege());
  Stage().ViewCharacterCoolTimeGauge();
}

Routine GvgBattleRecoveryFsm::PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) {
  return Stage().OnUserActRecovery(res, std::move(callbackUi));
}

}  // namespace Varek::Controller::GvgBattle
