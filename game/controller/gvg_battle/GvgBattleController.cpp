/*
 * Joins the parts of a guild battle: the stage, the display, the states of the battle, the
 * server's calls and the connection to the other players. The stage and the display each hand
 * themselves over through OnSendInstance, and from then on the screen passes events between them,
 * so neither has to know the other. What depends on the phase of the battle goes to the current
 * state. The same screen serves fighting, watching live and replays; the play type decides what is
 * allowed. Leaving closes the connections before anything else.
 */
#include "game/controller/gvg_battle/GvgBattleController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/controller/chat/BattleChatExtension.h"
#include "game/controller/chat/VozChatControllerExtension.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/controller/gvg_battle/GvgBattlePlayback.h"
#include "game/controller/gvg_out_battle/GvgGrowth.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/model/user/UserModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "game/view/common/button/TouchScreenButtonView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::GvgBattle {

SCENE("GvgBattleControllerVer2", GvgBattleController);
SCENE("GvgBattleController", GvgBattleController);  // its name while the server withholds "ColosseumV2"

static constexpr float recoveryCoolTime = 3;

void GvgBattleController::OnCreate() {
  BattleScreen::OnCreate();
  userModel = UserModelRepository::GetOwn();
  // The type is taken from the member itself, so each list starts as an empty container and not as
  // null.
  historyDataList = MakePtr<decltype(historyDataList)::element_type>();
  situationHistoryList = MakePtr<decltype(situationHistoryList)::element_type>();
  userDataHistoryList = MakePtr<decltype(userDataHistoryList)::element_type>();
  vozChat = GetObject().AddComponent<VozChatControllerExtension>();
  playback = GetObject().AddComponent<GvgBattlePlayback>();
  GetObject().AddComponent<GvgBattleMusic>();
  states = GetObject().AddComponent<StateGraph>();
  // The states are added last, when the lists and the helpers above are in place.
  AddGvgBattleStates(*states);
}

void GvgBattleController::OnDestroy() {
  // Finds nothing left to close if the screen was left by a transition, which has called it
  // already.
  ClearSocketEvent();
  for (const auto& [start, stop] : documentListeners) stop();
  // Puts the player's own volumes back, whatever the battle has set. The sound manager may already
  // be gone when the whole program ends, hence the test.
  const auto volume = VolumeConfigValue::GetVolumeConfigValue();
  if (const auto sound = SoundManager::Instance())
    sound->InitVolume(volume.bgmVolume, volume.seVolume, volume.voiceVolume);
}

void GvgBattleController::Initialize(const BaseInitialData& data) {
  // Stays empty for a battle that is fought, and the chat and the replay bar test for that.
  if (const auto* watched = data.As<SpectateInitialData>()) spectateInitData = *watched;
}

// Any play type but the normal one counts, yet only while the content "GvgRecord" is available.
// IsReplay and IsRealTimeSpectator don't ask for that, so they can be true while this is false.
bool GvgBattleController::IsSpectate() const {
  return PlayType() != GvgPlayType::Normal && ContentsBlocker::Instance().IsContentAvailable("GvgRecord");
}

bool GvgBattleController::IsReplay() const {
  using enum GvgPlayType;
  return PlayType() == OwnReplay || PlayType() == OtherReplay || PlayType() == SupportReplay;
}

// A delayed broadcast counts as watching live, not as a replay.
bool GvgBattleController::IsRealTimeSpectator() const {
  return PlayType() == GvgPlayType::RealTime || PlayType() == GvgPlayType::DelayPlay;
}

// The cast is unchecked: every state put into the graph must derive from GvgBattleFsmBase. The
// handlers use the result without a test, so a state must be current when they run.
Ref<GvgBattleFsmBase> GvgBattleController::FsmBase() const {
  return static_cast<GvgBattleFsmBase*>(states->CurrentState().Get());
}

bool GvgBattleController::IsOpenAnyWindow() const {
  const auto& chat = battleChat->Panel();
  // A missing chat panel or display counts as an open window, so whatever waits for a free view
  // also waits until both are there.
  return !chat || !uiManager || chat->IsOpen() || uiManager->IsPlayingUltiMovie || uiManager->IsOpenAnyWindow();
}

// All displays share the popups of the one for fighters.
void GvgBattleController::SetPopupMap() {
  popupList->AddPagePopupsOf(uiManager->GetObject().GetScene()->Name());
  popupList->AddPagePopupsOf("GvgBattleUIVer2");
}

// --- Leaving

void GvgBattleController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  ClearSocketEvent();
  // The cover stays if the same scene is loaded again, and goes when another one follows.
  if (sceneName != SceneName()) DropReplayCover();
  // Only after a battle the player took part in; watching one changes nothing for the guild's
  // growth.
  if (const auto battle = CurrentBattle(); battle && !IsSpectate()) GvgGrowth::FollowAfter(battle.TimeLimit());
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

// Can be called repeatedly: each member is emptied by the exchange before its object is closed, so
// a second call finds null. The handlers are cleared before Dispose and Close, so that closing
// can't call back into a screen that is being left.
void GvgBattleController::ClearSocketEvent() {
  if (const auto room = std::exchange(reflectorRoom, nullptr)) {
    room->OnJoinRoomMember.Clear();
    room->Connection->OnUnexpectedExeption.Clear();
    room->Connection->OnLogicalExeption.Clear();
    room->Dispose();
  }
  if (const auto client = std::exchange(socket, nullptr)) {
    client->OnUserAct.Clear();
    client->OnSystemScheduleInfo.Clear();
    client->Close();
  }
  // The screen's own handlers go too, so that nothing is delivered through them afterwards.
  onUserAct = {};
  onSystemScheduleInfo = {};
}

// The order of the tests matters. A replay that isn't ready and a running load block the key
// entirely; then a popup that handles the key gets it, even during an animation. Next an animation
// blocks it, then an open window takes it, and only when none of these apply does the key leave
// the battle or the playback.
void GvgBattleController::OnPressAndroidBackKey() {
  if (IsSpectate() && !isEnableAndroidBackForReplay) return Log::Debug("まだBackできない");
  if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
  // A popup that neither allows the key nor has an action for it doesn't stop the search; the
  // tests below go on.
  if (const auto popup = GetCurrentPopupView(); popup && (popup->isAndroidBackEnable || popup->androidBackKeyAction))
    return BaseController::OnPressAndroidBackKey();
  if (isAnimation) return Log::Debug("アニメーション中は無効");
  if (uiManager && uiManager->CloseWindow()) return;
  if (!IsSpectate()) {
    // Has to run before the transition, while the connection and the display are still there.
    if (GvgBattleModeCheck::isSpMode) OnSpRecoveryModeEnd();  // it books what has been won
    return OnTransitionSceneStart(SceneType::Mypage);
  }
  // While the playback is paused the key works like the pause button; only a running one is asked
  // to exit.
  if (playback->IsPaused())
    OnReplayClickPauseAndPlay();
  else
    OnReplayExitButton(false);
}

// --- What the battle's current state answers

void GvgBattleController::OnUseNormalAttack() { FsmBase()->OnUseNormalAttack(); }
GvgBattleSiegeMode GvgBattleController::OnGetSiegeMode() { return FsmBase()->OnGetSiegeMode(); }
void GvgBattleController::OnViewChatTextInStage(const std::string& val,
                                                const Model::Chat::ChatStampMstModel& stampModel, int type,
                                                Ref<SceneObject> target, bool isFront) {
  FsmBase()->OnViewChatTextInStage(val, stampModel, type, target, isFront);
}

void GvgBattleController::OnUseSkillAttack(int cardDataId) {
  // The other skills are locked only if the current state has accepted this one, so a refused tap
  // leaves them usable.
  if (FsmBase()->OnUseSkillAttack(cardDataId)) uiManager->LockOtherSkillUse();
}

// The cool time also goes to the state, which holds the normal attack back. OnSupplyCard sets the
// button alone and so leaves the attack free.
void GvgBattleController::OnSetSpRecoveryButtonCoolTime(float coolTime) {
  uiManager->SetSpRecoveryButtonCoolTime(coolTime);
  FsmBase()->NormalAttackCoolTime();
}

void GvgBattleController::OnSetScreenDirection(Direction direction) {
  FsmBase()->OnSetScreenDirection(direction);
  // The support effect belongs to the tournament and is shown while the view faces right.
  if (IsVOZTournament()) playManager->DisplayBackAttackSupportGreed(direction == Direction::Right);
}

// --- The server

void GvgBattleController::OnSupplyCard() {
  if (IsSpectate()) return;
  // Runs when the server has exchanged the hand: the cards are loaded again, then the delay of the
  // refresh is checked.
  const auto refresh = [this](const auto&) {
    StartTask(uiManager->DeckReloadFromServer(false));
    uiManager->DeckRefreshDelayTimeCheck();
  };
  // What the hand is now, the server knows.
  const auto readAnew = [this](const std::vector<BriscResError>& errors) {
    GvgBattleApi::GetCurrentDeckData(Guarded(this, [this](const auto&) { uiManager->DeckAllRefresh(); }), ShowErrors());
    ShowErrors()(errors);
  };
  GvgBattleApi::ReloadDeck(Guarded(this, refresh), Guarded(this, readAnew));
  // Set at once and not on the answer, so the button can't be pressed again while the call is
  // under way.
  uiManager->SetSpRecoveryButtonCoolTime(recoveryCoolTime);
}

void GvgBattleController::OnChangeAiMode() {
  if (IsSpectate()) return;
  // The button is drawn from the member's data as it stands when the answer arrives, not from the
  // value that was asked for.
  const auto show = [this](const auto&) { uiManager->AutoModeButtonActivate(Members::FindOwn().IsAi()); };
  GvgBattleApi::ChangeAiMode(!Members::FindOwn().IsAi(), Guarded(this, show), ShowErrors());
}

void GvgBattleController::OnGetSpRecoveryWaveInfo(Callback<> callback) {
  const auto hunt = [this, callback](const auto& wave) {
    // The stage gets the wave first, so the callback can rely on it. After a failure the callback
    // is not called at all.
    playManager->OnGetSpRecoveryWaveInfo(wave);
    if (callback) callback();
  };
  GvgBattleApi::GetSpRecoveryWaveInfo(Guarded(this, hunt), ShowErrors());
}

// Books the SP won in the hunt. On success exactly the reported amount is taken off the stage's
// count: after a report of 30, 30 is subtracted and the count isn't set to zero. On refusal the
// report is taken back and the error shown.
void GvgBattleController::OnEndSpRecovery(int recoverySpValue) {
  const auto refused = [=, this](const std::vector<BriscResError>& errors) {
    playManager->TakeBackSpReport(recoverySpValue);
    ShowErrors()(errors);
  };
  GvgBattleApi::EndSpRecovery(recoverySpValue,
                              Guarded(this, [=, this](const auto&) { playManager->AddSpValue(-recoverySpValue); }),
                              Guarded(this, refused));
}

// --- Recovering SP

void GvgBattleController::OnSpRecoveryModeStart(Ref<SceneObject> closeButton) {
  // A second tap while the mode is on must not start it again.
  if (uiManager->SpModeCheck()) return;
  closeButton->GetComponent<View::GvgBattle::GvgBattleCloseRecoverySP>()->viewCheck = true;
  uiManager->SpRecoveryMode(true, false);
}

void GvgBattleController::OnSpRecoveryModeEnd() {
  // The counterpart of the test at the start: outside the mode nothing is ended.
  if (uiManager->SpModeCheck()) uiManager->SpRecoveryMode(false, false);
}

// The hunt stands still while the player looks elsewhere or the relay is away.
void GvgBattleController::OnSpRecoveryUpdate(std::function<void()> act) {
  // The check is made on every call, so the hunt goes on by itself once the window is closed and
  // the relay is back.
  if (!IsOpenAnyWindow() && IsRelayOpen()) act();
}

// --- What takes both the stage and the display, or more than a call

void GvgBattleController::OnSendInstance(Ref<GvgBattleUiManager> manager) {
  // From here on the display can be used; handlers that may run earlier test uiManager first. The
  // flags below are copies taken at this moment, so the play type has to be known by now.
  uiManager = manager;
  uiManager->gvgType = gvgType;
  uiManager->IsSpectate = IsSpectate();
  uiManager->replayBar->isAllowSeek = !IsReplay();  // a replay has to begin first
  // True only for someone who joins a watched battle midway; a fought battle has no such data.
  uiManager->replayBar->isSeekBufferTime = spectateInitData && spectateInitData->isMiddlePlay;
}

void GvgBattleController::OnSendInstance(Ref<GvgBattlePlayManager> manager) {
  // The stage gets its flags the same way, plus whether the battle belongs to the tournament.
  playManager = manager;
  playManager->gvgType = gvgType;
  playManager->IsSpectate = IsSpectate();
  playManager->IsVOZTournament = IsVOZTournament();
}

void GvgBattleController::OnActivateOtherCameras(bool set, bool isPlayingUltiMovie, int artMstId, bool isOwn) {
  uiManager->ActivateOtherCameras(set);
  playManager->ActivateOtherCameras(set);
  // While this is set IsOpenAnyWindow is true, so the hunt for SP also stands still during the
  // movie.
  uiManager->IsPlayingUltiMovie = isPlayingUltiMovie;
  // The end of the art is told only when the cameras come back on and an art was named; 0 stands
  // for none.
  if (set && artMstId) uiManager->UltimateArtMovieEnd(artMstId, isOwn);
}

void GvgBattleController::OnDisplaySlide(bool isRight, Ref<SceneObject> touchScreenButtonObject) {
  // The directions are crossed on purpose: the right button is handled as a slide to the left, and
  // the left one as a slide to the right.
  touchScreenButtonObject->GetComponent<View::Common::TouchScreenButtonView>()->SlideButtonClicked(
      isRight ? Direction::Left : Direction::Right);
}

void GvgBattleController::OnShowActionValue(int receivedUserId, int damage, ActionFlag actionFlag, float typeSize,
                                            bool isOwns, bool isMyCharacter) {
  // The callback writes into this local, so it has to run before GetTargetPosition returns. If no
  // position is found, no number is shown.
  Vector3 place{};
  const auto keep = [&](Vector3 found) { place = found; };
  if (playManager->GetTargetPosition(receivedUserId, actionFlag, keep))
    uiManager->ShowActionValue(damage, actionFlag, typeSize, place, isOwns, isMyCharacter);
}

void GvgBattleController::OnShowSiegeActionValue(int damage, ActionFlag actionFlag, float typeSize,
                                                 bool isMyCharacter) {
  // A siege hits no single member, so the number appears at the stage's fixed damage point and
  // needs no search.
  const Vector3 place = playManager->SiegeDamagePos()->GetTransform().StagePosition();
  uiManager->ShowActionValue(damage, actionFlag, typeSize, place, true, isMyCharacter);
}

void GvgBattleController::OnPlaySeByCheckSpMode(const SoundPlayData& soundPlayData) {
  // Battle sounds are left out while the player hunts for SP.
  if (!playManager->SpModeCheck()) SoundManager::Instance()->Play(soundPlayData, false);
}

void GvgBattleController::OnSpineEventKeyGimmick(bool isEnemy) {
  Log::Error("コロシアムではGimmickはないです。Keyを見直してください。");
}

void GvgBattleController::OnShowSkillDetail(int cardDataId) {
  // An id that is no longer among the cards opens nothing.
  if (const auto card = Cards::FindById(cardDataId)) uiManager->SkillDetailInit(card->skillMstId, cardDataId);
}

void GvgBattleController::SiegeShipResult(bool isDestroyed) {
  // The display is told either way; the effects below are only for a destroyed ship.
  uiManager->enemyGuildShipDestroyed = isDestroyed;
  if (!isDestroyed) return;
  // The stage plays the destruction and gets the display's effect as a callback. The siege flag
  // picks the side: the left effect if the enemy's siege mode is set, the other one if not.
  playManager->SiegeDestroy(isEnemySiegeModeFlag
                                ? Callback<>(uiManager.Get(), &GvgBattleUiManager::CreateSoulDischarge01LeftEffect)
                                : Callback<>(uiManager.Get(), &GvgBattleUiManager::CreateSoulDischarge01Effect));
}

// --- For the stage

void GvgBattleController::OnPlayArtVoice() { playManager->PlayArtVoice(); }
void GvgBattleController::OnSetEffect(Ref<SceneObject> effObj, int) { playManager->SetEffect(effObj); }
void GvgBattleController::OnScreenCameraShakeWithTime(float term) { playManager->ScreenCameraShakeWithTime(term); }
void GvgBattleController::OnOpenSpRecovery() { playManager->OpenSpRecovery(); }
void GvgBattleController::OnCloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd) {
  playManager->CloseSpRecovery(siegeMode, isEnd);
}
void GvgBattleController::OnResetBuffType() { playManager->ResetBuffType(); }
void GvgBattleController::OnRevivalBackgroundActivate(bool enable) { playManager->RevivalBackgroundActivate(enable); }
void GvgBattleController::OnCameraMoveSpRecovery() { playManager->CameraMoveSpRecovery(); }
void GvgBattleController::OnCharacterDie(Ref<CharacterStatusUiView> characterStatus) {
  // The stage knows fighters by user id, so the status view is reduced to that.
  playManager->CharacterDie(characterStatus->UserId());
}
void GvgBattleController::OnCameraZoom(Vector3 attackerPos) { playManager->CameraZoom(attackerPos); }
void GvgBattleController::OnPlayCameraOffForDebug() { playManager->PlayCameraOffForDebug(); }
void GvgBattleController::OnPlayStatusOffForDebug() { playManager->PlayStatusOffForDebug(); }
void GvgBattleController::OnPlayAvatarOffForDebug() { playManager->PlayAvatarOffForDebug(); }
void GvgBattleController::OnBackgroundBigOffForDebug() { playManager->BackgroundBigOffForDebug(); }
void GvgBattleController::OnBackgroundEffectOffForDebug() { playManager->BackgroundEffectOffForDebug(); }
void GvgBattleController::OnBackgroundObjectOffForDebug() { playManager->BackgroundObjectOffForDebug(); }

// --- For the display

void GvgBattleController::OnArtPopupClose() { uiManager->OnArtPopupClose(); }
Direction GvgBattleController::OnGetScreenDirection() { return uiManager->GetScreenDirection(); }
void GvgBattleController::OnReportSelfUsedCardMstId(int cardMstId) { uiManager->ReportSelfUsedCardMstId(cardMstId); }
void GvgBattleController::OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) {
  uiManager->SetTargetPositionAtFrontCameraDelegate(std::move(getFunc));
}
void GvgBattleController::OnInstantiateStatusUi(const Model::GvgBattle::GvgBattleGuildMemberModel&,
                                                Avatar characterAction, StatusCallback callback) {
  uiManager->InstantiateStatusUi(characterAction, std::move(callback));
}
void GvgBattleController::OnSlideScreen(bool enable) { uiManager->SlideScreen(enable); }
void GvgBattleController::OnActivateArrowButton(bool enable) { uiManager->ActivateArrowButton(enable); }
void GvgBattleController::OnSkillNameView(int rare, const std::string& skillName) {
  uiManager->SkillNameView(rare, skillName);
}
void GvgBattleController::OnShowSiegeDamage(int attackDamage, bool isMyCharacter) {
  uiManager->ShowSiegeDamage(attackDamage, isMyCharacter);
}
void GvgBattleController::OnSpRecoveryMode(bool enable) { uiManager->SpRecoveryMode(enable, false); }
void GvgBattleController::OnSpRecoveryModeGetSp(int val) { uiManager->SpRecoveryModeGetSp(val); }
void GvgBattleController::OnSpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target) {
  uiManager->SpRecoveryGetSp(val, typeSize, target);
}
void GvgBattleController::OnSetSpRecoveryButton(bool interactable) { uiManager->SetSpRecoveryButton(interactable); }
void GvgBattleController::OnSetSpModeCloseButton(bool interactable) { uiManager->SetSpModeCloseButton(interactable); }
void GvgBattleController::OnLockUpdateHpData(const std::vector<int>& userIds) { uiManager->LockUpdateHpData(userIds); }
void GvgBattleController::OnUnlockUpdateHpData(const std::vector<int>& userIds) {
  // The display gets OnCharacterDie as a callback, so a death that shows up when the held-back HP
  // is released reaches the stage. The Spine key event below works the same way.
  uiManager->UnlockUpdateHpData(userIds, {this, &GvgBattleController::OnCharacterDie});
}
void GvgBattleController::OnSpineEventKeyCheck(const std::string& keyName, int userId) {
  uiManager->OnSpineEventKeyCheck(keyName, userId, {this, &GvgBattleController::OnCharacterDie});
}
void GvgBattleController::OnTestSinmaMovie(int num) { uiManager->TestSinmaMovie(num); }
void GvgBattleController::OnUiCameraOffForDebug() { uiManager->UiCameraOffForDebug(); }
void GvgBattleController::OnEndBattleForDebug() { uiManager->EndBattleForDebug(); }

}  // namespace Varek::Controller::GvgBattle
