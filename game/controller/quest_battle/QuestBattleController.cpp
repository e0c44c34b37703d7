/*
 * Runs the battle scene as the hub between the stage in playManager, the display in uiManager and
 * the state graph. Events from one side are handed to the other here, and what the player decides
 * goes to the current state through Behaviour. The managers arrive by OnSendInstance, and most
 * forwarders use them directly, so both have to report before battle events flow. The last summon
 * of the own player is kept here because several later steps of the ending depend on it. Leaving
 * the scene first closes the connection.
 */
#include "game/controller/quest_battle/QuestBattleController.h"

#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/chat/BattleChatExtension.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/WebUrlLoader.h"
#include "game/manager/quest_battle/ui/QuestBattleAssetManager.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common_canvas/SystemCanvas.h"
#include "game/view/quest_battle/QuestBattleArtPopupParams.h"

namespace Varek::Controller::QuestBattle {

using Data::QuestBattle::QuestBattleWaveGimmickType;

// Gives each quest type a class that can be created without arguments, so the same controller can
// stand under several scene names.
template <QuestType kind>
struct QuestBattleControllerOf : QuestBattleController {
  QuestBattleControllerOf() : QuestBattleController(kind) {}
};

SCENE("QuestBattleController", QuestBattleController);
SCENE("GveBattleController", QuestBattleControllerOf<QuestType::Gve>);
SCENE("PelqQuestBattleController", QuestBattleControllerOf<QuestType::Pelq>);
SCENE("PigQuestBattleController", QuestBattleControllerOf<QuestType::Pig>);

// The graph has to exist with its states before anything asks Behaviour, which reads it on each
// call.
void QuestBattleController::OnCreate() {
  BattleScreen::OnCreate();
  GetObject().AddComponent<Manager::QuestBattle::QuestBattleAssetManager>();
  states = GetObject().AddComponent<StateGraph>();
  AddQuestBattleStates(*states);
}

// The two tests are independent. Data that matches neither leaves start and pigStageConfig as they
// were.
void QuestBattleController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) start = *initial;
  if (const auto* pig = data.As<PigInitialData>()) pigStageConfig = pig->pigStageConfig;
}

// The static cast holds only while each state in the graph derives from QuestBattleFsmBase, so a
// new one must do so too. The current state can change between calls, which is why callers ask
// again instead of keeping the result.
Ref<QuestBattleFsmBase> QuestBattleController::Behaviour() const {
  return static_cast<QuestBattleFsmBase*>(states->CurrentState().Get());
}

// Before the display has reported, this says yes: nobody should act on a screen that isn't there
// yet. The test also has to stand first, as the others go through uiManager.
bool QuestBattleController::IsOpenAnyWindow() const {
  return !uiManager || uiManager->BattleChatTop()->IsOpen() || uiManager->IsOpenAnyWindow();
}

// Retiring, using an art, opening a summon's details and the back key all ask this first, so that
// nothing disturbs an outcome that is settled.
bool QuestBattleController::IsDecided() const { return isEnding || CurrentBattle().IsWin(); }

// The answer depends on the own character, its rank and the last own summon with its wave. It can
// therefore change during the battle and is asked when the wave ends.
bool QuestBattleController::IsWhiteFadeout() const {
  const auto own = Members::FindOwn();
  return LoadedConfig::IsWhiteFadeoutQuestStageMstId(QuestStageMstId(), own->characterMstId, own->memberRank,
                                                     summonCutinArtInfo.useWaveMstId, summonCutinArtInfo.artMstId);
}

BaseController::BackType QuestBattleController::ViewBackType() const {
  return EndingQuest::IsEndingQuestStage10(QuestStageMstId()) ? BackType::White : BackType::Default;
}

// The connection goes before the scene does, so no message or error reaches a screen on its way
// out. PrepareTransition does the same for its way out, and clearing twice does no harm because
// the second call finds nothing.
void QuestBattleController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  ClearSocketEvent();
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void QuestBattleController::PrepareTransition(const Callback<>& transition) {
  ClearSocketEvent();
  transition();
}

// The client goes with its listeners; the connection may be held by the chat a while longer.
void QuestBattleController::ClearSocketEvent() {
  // The exchange empties the member before anything is torn down, so a call that comes back in
  // meanwhile finds null and does nothing. The listeners go before Dispose, or closing on purpose
  // could be reported as an error.
  if (const auto room = std::exchange(reflectorRoom, nullptr)) {
    room->Connection->OnUnexpectedExeption.Clear();
    room->Connection->OnLogicalExeption.Clear();
    room->Dispose();
  }
  if (const auto client = std::exchange(socket, nullptr)) client->Close();
}

// One press does one thing, and the order decides which: masks and animations swallow it, an open
// popup comes next, then the chat, then the art window. Only when nothing is left to close does it
// offer to retire.
void QuestBattleController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
  if (isAnimation) return Log::Debug("アニメーション中は無効");
  if (const auto popup = GetCurrentPopupView()) {
    // An error's OK is all that leads out of a battle that has broken down.
    if (!ConfirmMessage(*this, popup)) BaseController::OnPressAndroidBackKey();
    return;
  }
  // This stands below the popup branch on purpose, so popups can still be closed after the battle
  // is decided, while the retire question no longer appears.
  if (!uiManager || IsDecided()) return;
  if (const auto chat = uiManager->BattleChatTop(); chat->IsOpen())
    chat->CloseChatField();
  else if (uiManager->IsArtWindowOpend())
    uiManager->CloseArtTab();
  else
    OnClickShowRetirePopup();
}

// For Quest the list holds the popups of uiScene alone. For Gve, say, it holds those and the ones
// of QuestBattleUI, so the shared popups open there as well.
void QuestBattleController::SetupPopupMap(const std::string& uiScene) {
  popupList->AddPagePopupsOf(uiScene);
  if (questType != QuestType::Quest) popupList->AddPagePopupsOf("QuestBattleUI");
  // Display and controller look up popups in the same list.
  uiManager->popupList = popupList;
}

// Shows only the first of the errors and then leads to Login. An empty list does nothing. The
// guard is needed because a request can fail after the screen has gone.
QuestBattleController::Errors QuestBattleController::ShowErrorsAndLeave() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    if (!errors.empty()) Behaviour()->ShowFarewell(errors.front().Message(), SceneType::Login);
  });
}

// --- What the battle's current state answers

void QuestBattleController::OnUseNormalAttack() { Behaviour()->OnClickNormalAttack(); }
void QuestBattleController::OnUseSkillAttack(int cardDataId) { Behaviour()->OnClickUseSkillCard(cardDataId); }
void QuestBattleController::OnSupplyCard() { Behaviour()->OnClickSupplyCard(); }
void QuestBattleController::OnClickConfirmContinueYes() { Behaviour()->OnClickContinue(); }
// Losing, running out of time and retiring name their target state themselves, whereas the clicks
// above leave it to the current state what follows.
void QuestBattleController::OnClickLose() { Behaviour()->TransitionDirect(QuestBattleState::LoseTextDrama); }
void QuestBattleController::OnTimeOver() { Behaviour()->TransitionDirect(QuestBattleState::TimeOverTextDrama); }

void QuestBattleController::OnClickRetire() {
  if (IsDecided()) return;
  const bool hasRetireText = ContentsBlocker::Instance().IsContentAvailable("SpringCamp");
  // Without that content, retiring ends with the same text drama as losing.
  Behaviour()->TransitionDirect(hasRetireText ? QuestBattleState::RetireTextDrama : QuestBattleState::LoseTextDrama);
  // With the state already changed, the mask keeps the player from tapping on in a battle that has
  // been given up.
  uiManager->ActivateMask();
}

// The state learns of the new mode at once, but the deck is reloaded only after the server has
// answered. The guard drops that answer if the screen is gone by then.
void QuestBattleController::OnChangeAiMode() {
  Behaviour()->OnClickChangeAiMode();
  QuestBattleApi::GetCurrentDeckData(
      Guarded(this, [this](const auto&) { uiManager->StartTask(uiManager->DeckReloadFromServer(true)); }),
      ShowErrors());
}

// The state acts on the art first, then the display leaves the list of arts. After the outcome is
// settled neither happens.
void QuestBattleController::OnClickUseArt(int artMstId) {
  if (IsDecided()) return;
  Behaviour()->OnClickUseArt(artMstId);
  uiManager->SkillButtonListChange(false);
}

void QuestBattleController::OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon,
                                                 bool isOwnSummoned) {
  Behaviour()->OnClickShowArtDetail(artMstId, isSameKindSummoned, isNowOnSummon, isOwnSummoned);
}

// --- Popups

void QuestBattleController::OnClickShowRetirePopup() { OnShowPopup("RetireOnMenuPopup"); }
void QuestBattleController::OnClickAutoLapOffView() { OnShowPopup("QuestBattleConfirmStopAutoLapPopup"); }

void QuestBattleController::OnShowSummonSkillDetail(int artMstId, bool isOwn, int usedPlayerID) {
  if (IsDecided()) return;
  OnShowPopup("QuestUsedSummonDetailPopup",
              View::QuestBattle::QuestBattleConfirmUsedArtPopupParam{artMstId, isOwn, usedPlayerID});
}

void QuestBattleController::OnShowWebViewPopup() {
  constexpr const char* page = "/web/legal_document/get_trading_and_payment_document";
  // If no localized address is found, the bare path is passed on instead.
  OnShowWebView("CommonWebViewPopupParts", {.url = WebUrlLoader::Instance().GetLocalizedURL(page).value_or(page),
                                            .yesButtonText = "はい",
                                            .noButtonText = "いいえ"});
}

// --- What takes both the stage and the display, or more than a call

void QuestBattleController::OnSendInstance(Ref<QuestBattleUiManager> manager) {
  // The display gets what the scene was started with, so Initialize must have run before the
  // manager reports. The other overload does the same for the stage, which needs only the quest
  // type.
  uiManager = manager;
  uiManager->questType = questType;
  uiManager->pigStageConfig = pigStageConfig;
  uiManager->isAutoLap = start.isAutoLap;
}

void QuestBattleController::OnSendInstance(Ref<QuestBattlePlayManager> manager) {
  playManager = manager;
  playManager->questType = questType;
}

void QuestBattleController::OnStopAutoLap() {
  // Both copies are cleared: the display's for now, and the one in start so that a manager
  // reporting later isn't told to go on with laps.
  uiManager->isAutoLap = start.isAutoLap = false;
  uiManager->SwitchActiveAutoLapUI(false);
}

// Summons by others leave the record alone. For the own player it keeps the art together with the
// wave it was used in, and a later summon replaces both. IsWhiteFadeout, OnConversationEnd and the
// boss wave's winning motion read the pair.
void QuestBattleController::OnSummonCutinStart(int artMstId, int userId) {
  // A white end starts only once the boss is down: the battle may go on for long after this.
  if (userId == Members::FindOwn()->userId)
    summonCutinArtInfo = {.artMstId = artMstId, .useWaveMstId = CurrentBattle().CurrentWaveMstId()};
}

void QuestBattleController::OnSpineEventKeyGimmick(bool isEnemy) {
  const auto gimmick = QuestBattleDataManager::Instance().WaveGimmickType();
  // A wave without a gimmick is normal and passes quietly. Another gimmick than NoUseArt, or one
  // set off by somebody who isn't an enemy, points to wrong data and is logged.
  if (gimmick == QuestBattleWaveGimmickType::None) return;
  if (gimmick != QuestBattleWaveGimmickType::NoUseArt)
    return Log::Error("設定されていないGimmickです。\nGimmickType:{}", static_cast<int>(gimmick));
  if (!isEnemy) return Log::Error("敵以外がナイトメア発動禁止ギミックを発動しようとしています。");
  // The stage plays the noise and gets two callbacks into the display, so the skill's name and the
  // chained summon button follow the effect's timing, not this call's.
  StartTask(
      playManager->PlayGrayScaleNoise({this, &QuestBattleController::OnNoUseArtSkillNameView},
                                      {this, &QuestBattleController::OnChangeImageNoUseArtChainOnSummonButtonView}));
}

// One key can stand for several users. For each of them the stage is told before the display, and
// a user is finished before the next begins.
void QuestBattleController::OnUnionSpineEventKeyCheck(const std::string& keyName, const std::vector<int>& userIdList) {
  for (const int userId : userIdList) {
    playManager->OnSpineEventKeyCheck(keyName, userId);
    OnSpineEventKeyCheck(keyName, userId);
  }
}

// The values are captured by copy because the lambda runs only after viewDelay, when this call's
// arguments are gone.
void QuestBattleController::OnShowActionValueWithDelay(float viewDelay, int receivedUserId, int damage,
                                                       ActionFlag actionFlag, Validness validness,
                                                       AttackMeansType attackMeansType, float typeSize, bool isOwns,
                                                       bool isMainCharacter) {
  StartTask(QuestBattleFsmBase::WaitExecuteAsync(
      [=, this] {
        // The place is looked up after the delay, so the number appears where the target is by
        // then. If the stage finds no target, nothing is shown.
        Vector3 position{};
        const auto keep = [&](Vector3 found) { position = found; };
        // The flag for the main character is passed on only if it is also the player's own, while
        // the display below gets both flags apart.
        if (!playManager->GetTargetPosition(receivedUserId, actionFlag, keep, isMainCharacter && isOwns)) return;
        uiManager->ShowActionValue(damage, actionFlag, validness, attackMeansType, typeSize, position, FrontCamera(),
                                   isOwns, isMainCharacter);
      },
      viewDelay));
}

void QuestBattleController::OnQuestCharacterDie(Status characterStatus) {
  // Both values are read before the stage is told of the death, so the last line doesn't depend on
  // the status still being there.
  const int userId = characterStatus->UserId();
  const bool isBoss = characterStatus->IsBoss;
  playManager->QuestCharacterDie(characterStatus->IsOwn, userId, CurrentBattle().IsLastWave());
  if (isBoss) StartTask(uiManager->BossConversationCheck(userId));
}

void QuestBattleController::OnQuestCharacterLive(Status characterStatus) {
  playManager->QuestCharacterLive(characterStatus->IsOwn, characterStatus->UserId());
}

void QuestBattleController::OnConversationEnd(int userId) {
  // The wave and art of the last own summon go along, the same pair that decides about the white
  // end.
  playManager->ConversationEnd(userId, CurrentBattle().IsLastWave(), summonCutinArtInfo.useWaveMstId,
                               summonCutinArtInfo.artMstId);
}

// The gauge on the stage and the cool time in the current state start together. Starting only one
// would let what is shown drift from what is allowed.
void QuestBattleController::OnViewCharacterCoolTimeGauge(float coolTime) {
  playManager->ViewCharacterCoolTimeGauge(coolTime);
  Behaviour()->NormalAttackCoolTime();
}

void QuestBattleController::OnScreenAroundDarkEffect(Ref<SceneObject> effect, Vector3 pos) {
  playManager->ScreenAroundDarkEffect(effect, pos);
  playManager->SetEffect(effect);
}

// Builds a text about an enemy's act when showEnemySkill is on. Acts of our own side and of actors
// no longer found are left out.
void QuestBattleController::OnSendInfluenceForDebug(
    const std::vector<Data::QuestBattle::QuestBattleUserActInfluenceData>& informations) {
  const auto system = SystemCanvas::Instance();
  if (!system || !system->showEnemySkill || informations.empty()) return;
  // The actor, skill and attack type are read from the first entry for the whole list, so the list
  // has to belong to a single act.
  const auto& first = informations.front();
  const auto actor = Members::FindByUserId(first.actionUserId);
  if (!actor || actor.IsOurSide()) return;
  auto text = fmt::format(
      "<color=#FFFF00>enemy name</color> : {} \n<color=#FF7F00>skillMstId</color> : {} "
      "\n<color=#7FFF00>AttackType</color> : {} ",
      actor->name, first.skillMstId, NameOf(first.AttackType()));
  // Adds one line per receiver and skips those not found: three influences with one unknown
  // receiver give two lines.
  for (const auto& influence : informations)
    if (const auto receiver = Members::FindByUserId(influence.receivedUserId))
      text += fmt::format("\n<color=#007fFF>receivedUser name</color> : {} ", receiver->name);
  system->SetEnemySkill(text);
}

// The function holds the stage, not this controller, so whoever keeps it doesn't need the
// controller to stay alive. It works only if the stage had reported when it was made.
QuestBattleController::ToFrontCamera QuestBattleController::FrontCamera() const {
  return [stage = playManager](Vector3 place) { return stage->GetTargetPositionAtFrontCamera(place); };
}

// --- For the stage

void QuestBattleController::OnPlayArtVoice() { playManager->PlayArtVoice(); }
void QuestBattleController::OnSetEffect(Ref<SceneObject> effObj, int) { playManager->SetEffect(effObj); }
void QuestBattleController::OnSetFrontScreenEffect(Ref<SceneObject> effObj) {
  playManager->SetFrontScreenEffect(effObj);
}
// The answer goes back through the reference, as the event has no return value.
void QuestBattleController::OnLiveEnemyCount(int& aliveEnemyCount) { aliveEnemyCount = playManager->LiveEnemyCount(); }
void QuestBattleController::OnScreenCameraShakeWithTime(float term) { playManager->ScreenCameraShakeWithTime(term); }
void QuestBattleController::OnSendRaidbossPartsDead(int userId) { playManager->RaidBossPartsDead(userId); }
void QuestBattleController::OnSendRaidbossPartsAllDead() { playManager->RaidBossPartsAllDead(); }
void QuestBattleController::OnGetRewardItem(Ref<SceneObject> target, int rewardValue, float viewSize) {
  playManager->GetRewardItem(target, rewardValue, viewSize);
}
void QuestBattleController::OnBossChangeOrDieZoomUp(int userId, float inTime, float backTime) {
  playManager->BossChangeOrDieZoomUp(userId, inTime, backTime);
}
void QuestBattleController::OnQuestBossModeChangeEffect(Status characterStatus, int modeType, float waitTime) {
  playManager->QuestBossModeChangeEffect(characterStatus, modeType, waitTime);
}
void QuestBattleController::OnQuestBossAuraEffect(Status characterStatus, int modeType) {
  playManager->QuestBossAuraEffect(characterStatus, modeType);
}

// --- For the display

void QuestBattleController::OnArtPopupClose() { uiManager->OnArtPopupClose(); }
void QuestBattleController::OnSkillArtChangeCheck(bool change) { uiManager->SkillArtChangeCheck(change); }
// This only sets a mark for the display to act on. The popup itself is reported through
// OnSendDeathPopupInstance.
void QuestBattleController::OnUserDiePopupWaiting() { uiManager->userDeathPopupWaiting = true; }
void QuestBattleController::OnSendPelqBossDeadWhiteFlash() { uiManager->PelqBossDeadWhiteFlashStart(); }
void QuestBattleController::OnNoUseArtSkillNameView() { uiManager->NoUseArtSkillNameView(); }
void QuestBattleController::OnChangeImageNoUseArtChainOnSummonButtonView(bool enable, bool isStageClear) {
  uiManager->SetNoUseArtChainOnSummonButton(enable, isStageClear);
}
void QuestBattleController::OnShowSkillDetail(int cardDataId) {
  // An id that matches no card opens nothing.
  if (const auto card = Cards::FindById(cardDataId)) uiManager->SkillDetailInit(card->skillMstId);
}
// Called straight from an event for one user, and by OnUnionSpineEventKeyCheck for each of
// several, there after the stage.
void QuestBattleController::OnSpineEventKeyCheck(const std::string& keyName, int userId) {
  uiManager->OnSpineEventKeyCheck(keyName, userId, DieCallback());
}
void QuestBattleController::OnLockUpdateHpData(const std::vector<int>& userIds) {
  uiManager->LockUpdateHpData(userIds);
}
// Unlike the lock, the unlock takes the callback for deaths along, because HP that was held back
// may turn out to be zero once it is shown.
void QuestBattleController::OnUnlockUpdateHpData(const std::vector<int>& userIds) {
  uiManager->UnlockUpdateHpData(userIds, DieCallback());
}
void QuestBattleController::OnSkillNameView(bool isOwn, int rarity, const std::string& skillName) {
  uiManager->SkillNameView(isOwn, rarity, skillName);
}
void QuestBattleController::OnUpdateReward(int addGold, int addSilver, int addBronze) {
  uiManager->UpdateReward(addGold, addSilver, addBronze);
}
void QuestBattleController::OnInitCharacterStatus(int statusBarNum, int userId, Avatar, SideType sideType) {
  uiManager->InitCharacterStatus(statusBarNum, userId, sideType);
}
void QuestBattleController::OnDestroyCharacterStatus(Status characterStatus) {
  uiManager->DestroyCharacterStatus(characterStatus);
}
void QuestBattleController::OnSendDeathPopupInstance(Ref<View::QuestBattle::QuestBattleRetireOnDeathPopupView> view) {
  uiManager->deathPopupView = view;
}
void QuestBattleController::OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) {
  uiManager->SetTargetPositionAtFrontCameraDelegate(std::move(getFunc));
}
void QuestBattleController::OnInstantiateCharacterStatusUi(const Member& memberModel, Avatar characterAction,
                                                           StatusCallback callback) {
  uiManager->InstantiateCharacterStatusUi(memberModel, characterAction, std::move(callback));
}
void QuestBattleController::OnInstantiateEnemyStatusUi(const Member& memberModel, float startSize,
                                                       Avatar characterAction, StatusCallback callback) {
  uiManager->InstantiateEnemyStatusUi(memberModel, startSize, characterAction, std::move(callback));
}
void QuestBattleController::OnInstantiateRaidBossStatusUi(const Member& memberModel, float startSize,
                                                          StatusCallback callback) {
  uiManager->InstantiateRaidBossStatusUi(memberModel, startSize, std::move(callback));
}
void QuestBattleController::OnViewChatTextInStage(const std::string& val,
                                                  const Model::Chat::ChatStampMstModel& stampModel, int type,
                                                  Ref<SceneObject> target) {
  // The display gets a function, not a point, so it can ask for the target's place on the screen
  // at the moment it needs it. The two join notices below do the same.
  uiManager->ViewChatTextInStage(val, stampModel, type, target, FrontCamera());
}
void QuestBattleController::OnViewJoinMemberName(Ref<SceneObject> target, const std::string& name) {
  uiManager->ViewJoinMemberName(target, name, FrontCamera());
}
void QuestBattleController::OnViewJoinMemberCheck(Ref<SceneObject> target) {
  uiManager->ViewJoinMemberCheck(target, FrontCamera());
}

}  // namespace Varek::Controller::QuestBattle
