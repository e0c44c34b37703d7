/*
 * Joins the relay's room and joins it again after errors, sends commands through it, and draws
 * from the pushed situations what live spectators are shown. joinRoomCoroutine holds the attempt
 * to join, by which OnCauseError sees whether one is under way. The room, the stage and the
 * display belong to the controller and are looked up there, and the room may be gone after a wait.
 * The last situation of a live battle goes through CheckAndDisplayResultForRealTimeSpectator to a
 * routine of the controller, which shows the result.
 */
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"

#include "engine/data/Format.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/LoadedConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattleSocketNames.h"

namespace Varek::Controller::GvgBattle {

GvgBattleUiManager::StatusCallback GvgBattleFsmBase::DieCallback() const {
  return {Controller().Get(), &GvgBattleController::OnCharacterDie};
}

GvgBattleSiegeMode GvgBattleFsmBase::OwnMode() {
  const auto guild = Guilds::FindOwn();
  return guild ? guild.SiegeMode() : GvgBattleSiegeMode::Field;
}

// Unless a state overrides this, the push goes to the controller's listener, and is dropped when
// none is set.
void GvgBattleFsmBase::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res) {
  if (const auto& show = Controller()->onSystemScheduleInfo) show(res);
}
void GvgBattleFsmBase::OnUserAct(const GvgBattleUserActRes& res) {
  if (const auto& show = Controller()->onUserAct) show(res);
}

// --- The relay

std::string GvgBattleFsmBase::RelayUrl() const {
  return Config::EnvironmentDefine::GetReflectorConnectionUrl(Config::ReflectorType::Gvg,
                                                              CurrentBattle().ReflectorServerId());
}

Routine GvgBattleFsmBase::JoinRoom(Callback<> callback) {
  // A reference to the controller's pointer and not a copy, so that the checks after the waits
  // below notice when the room has been taken away.
  const auto& room = Controller()->reflectorRoom;
  // A finished battle leads to Mypage, any other error to a new attempt. That one takes the
  // callback along, so whoever waits for it is served by whichever attempt succeeds.
  const auto retryOrLeave = [this, callback](const std::vector<BriscResError>& errors) {
    if (errors.empty()) return ShowDisconnectPopup();
    HideLoadingMask();
    const bool isOver = errors.front().code == GvgBattleController::battleIsOver;
    Controller()->OnShowErrorPopup(errors, Guarded(this, [this, callback, isOver] {
                                     if (isOver) return Controller()->OnTransitionSceneStart(SceneType::Mypage);
                                     joinRoomCoroutine = StartTask(JoinRoom(callback));
                                   }));
  };
  // The room is joined only after the AI mode has been switched off. If that fails, retryOrLeave
  // deals with the errors and this attempt just ends.
  if (!co_await GvgBattleApi::ChangeAiMode(false, {}, Guarded(this, retryOrLeave)) || !room) co_return;
  room->Join();
  const bool hasJoined = co_await WaitUntilJoined();
  if (!room) co_return;  // the battle has been left meanwhile
  if (!hasJoined) co_return ShowDisconnectPopup();
  if (callback) callback();
}

void GvgBattleFsmBase::OnCauseError(const Json& payload) {
  const Json& message = payload["error_message"];
  if (!payload.Has("error_message")) return;
  Controller()->OnShowErrorPopup(BriscResError{
      .reason = Format(LocalizationManager::LocalizeScript("エラーが発生しました\n{0}"), message.Text())});
  const auto& room = Controller()->reflectorRoom;
  // The popup is up by now; the rest decides about joining again. While an attempt is running no
  // other is started, as the two would run side by side.
  if (!message.IsText() || !room || joinRoomCoroutine.IsRunning()) return;
  using enum Net::Socket::GvgBattle::GvgBattleSocketReflectorErrorMessage;
  // Joins again when the message says that the player isn't in the room, or when the room itself
  // doesn't count as joined. Other messages end with the popup.
  if (message.Text() == NameOf(E_NOT_JOINED_ROOM) || !room->HasJoinedRoom()) joinRoomCoroutine = StartTask(JoinRoom());
}

// What the hand is now, the server knows.
void GvgBattleFsmBase::OnCauseAppError(const BriscResError& error) {
  Controller()->ShowErrors()({error});
  ReadHand();
}

void GvgBattleFsmBase::OnJoinRoomMember(const GvgBattleJoinRoomMemberRes& res) {
  if (res.showEffect && Members::FindByUserId(res.userId)) Stage().OnAddMember(res.userId);
}

void GvgBattleFsmBase::Send(const std::function<void(GvgBattleReflectorRoom&)>& command) const {
  if (const auto& room = Controller()->reflectorRoom) command(*room);
}

void GvgBattleFsmBase::SendSafely(std::function<void(GvgBattleReflectorRoom&)> command) {
  // The config can forbid reconnecting; then the command goes to the room as it is. Otherwise Send
  // runs after the check, and looks the room up only at that moment.
  if (LoadedConfig::Get<ConnectionConfigRes>().disableReflectorReconnect) return Send(command);
  StartTask(CheckAndReconnect([this, command = std::move(command)] { Send(command); }));
}

// --- Situations

// The number holds a guild and two levels of one digit: that guild's, and the other one's.
void GvgBattleFsmBase::SetSupportForVOZTournament(const Situation& res) {
  const auto screen = Controller();
  if (!screen->IsVOZTournament() || !res.gvgSituationHistory || res.gvgSituationHistory->guild.size() < 2) return;
  // 1234 is guild 12 with level 3, and level 4 for the other guild: if ownGuildId is 12, 3 is
  // taken, otherwise 4. From 0 to 99 there is no guild in the number, and it is taken whole. A
  // guild that isn't in this battle leaves the rate as it was.
  const int rate = res.watchUserNumLevel, guildDataId = rate / 100;
  const auto& guilds = res.gvgSituationHistory->guild;
  const auto take = [&](int level) {
    screen->SetCurrentSupportRate(static_cast<GvgBattleController::SupportRate>(level));
  };
  if (std::ranges::count(guilds, guildDataId, &Data::GvgBattle::GvgBattleSituationGuildData::guildDataId))
    take(guildDataId == screen->SpectateInitData()->ownGuildId ? rate / 10 % 10 : rate % 10);
  else if (guildDataId == 0)
    take(rate);
  Stage().SetSupportGreed(screen->CurrentSupportRate());
}

bool GvgBattleFsmBase::CheckAndDisplayResultForRealTimeSpectator(const Situation& res) {
  if (!Controller()->IsRealTimeSpectator() || !res.gvgSituationHistory ||
      res.gvgSituationHistory->gvgHistoryId < LAST_SITUATION_GVG_HISTORY_THRESHOLD_ID_FOR_REAL_TIME_BATTLE)
    return false;
  DisplayResultForRealTimeSpectator(res);
  return true;
}

void GvgBattleFsmBase::DisplayResultForRealTimeSpectator(const Situation& res) {
  const auto screen = Controller();
  // The result is started once per screen, though both a push and OnEnd may come with a last
  // situation.
  if (std::exchange(screen->isDisplayResultViewForRealTimeSpectator, true)) return;
  int own = 0, enemy = 0;
  const int ownGuildId = CurrentBattle().OwnGuildDataId();
  for (const auto& guild : res.gvgSituationHistory->guild)
    (guild.guildDataId == ownGuildId ? own : enemy) = guild.point;
  // Started on the controller and not on this state, because the routine waits for the end of the
  // battle, which may come under another state.
  screen->StartTask(screen->DisplayResultForRealTimeSpactator(own, enemy));
}

// A felled member is `killed`, too; a ship is none.
bool GvgBattleFsmBase::IsEnemyShipSunk(const GvgBattleUserActRes& act) {
  return std::ranges::any_of(act.influence, [](const auto& influence) {
    if (influence.killed < 1 || Members::FindByUserId(influence.receivedUserId)) return false;
    const auto member = Members::FindByUserId(influence.actionUserId);
    // The one who acted must be on our side; otherwise the sinking of our own ship would count,
    // too.
    return member && member.IsOurSide();
  });
}

}  // namespace Varek::Controller::GvgBattle
