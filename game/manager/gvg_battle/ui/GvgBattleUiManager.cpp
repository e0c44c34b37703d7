/*
 * Runs the display of a guild battle, live or as a replay, and joins its parts: header, footer
 * with hand and buttons, status panels, art timers, gods and replay bar. OnCreate wires them,
 * OnStart fills in the SP costs, and ExecutePlay sets the user and the guild ids and draws the
 * first state. After that OnSystemScheduleInfo takes in the server's reports and refreshes points,
 * controls, panels and hand, while OnUpdate and OnLateUpdate let the clock gvgTime run on in
 * between. IsSpectate switches off what belongs to a player who takes part.
 */
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Time.h"
#include "engine/device/InputEvents.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/battle/BattleConfig.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/util/PlayerText.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::Manager::GvgBattle {

// A battle, a replay, and for the championship's spectators and fighters. Each has its own looks.
class GvgBattleUi : public GvgBattleUiManager {};
class GvgReplayUi : public GvgBattleUiManager {};
class GvgVOZSupporterUi : public GvgBattleUiManager {};
class GvgVOZPlayerUi : public GvgBattleUiManager {};
// The four classes add no members of their own; they give each scene a type to be registered with.
SCENE("GvgBattleUIVer2", GvgBattleUi);
SCENE("GvgReplayUIVer2", GvgReplayUi);
SCENE("GvgVOZSupporterUIVer2", GvgVOZSupporterUi);
SCENE("GvgVOZPlayerUIVer2", GvgVOZPlayerUi);

using Config::Battle::BattleConfig;
using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Model::GvgBattle::GvgBattleGuildModel;
using Model::GvgBattle::GvgBattleGuildModelRepository;
using Model::GvgBattle::GvgBattleModelRepository;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {
constexpr float actionDelayTime = 4, firstDealWait = 0.0001f, firstDealDelay = 0.02f;

GvgBattleSiegeMode OwnMode() {
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  // Without an own guild the mode counts as the field, so callers needn't deal with a missing one.
  return guild ? guild.SiegeMode() : GvgBattleSiegeMode::Field;
}

bool LeadsGuild(const GvgBattleGuildModel& guild, int userId) {
  return guild.MasterUserId() == userId || std::ranges::count(guild.SubmasterUserIdArray(), userId) > 0;
}
}  // namespace

GvgBattleUiManager::GvgBattleUiManager() = default;
GvgBattleUiManager::~GvgBattleUiManager() = default;

// --- The start

void GvgBattleUiManager::OnCreate() {
  // The screen receives the instance before the parts below are initialised, so its handler can't
  // rely on them yet.
  CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { screen.OnSendInstance(this); });
  headerContainer->Init();
  footer->skillGroup->artListViewGroup->Init({this, this});
  mainView->uiResourceManager = uiResourceManager;
  Hand().onEmpty.Add({this, &GvgBattleUiManager::SetDeckChangeBadge});
  Hand().onCardMissed.Add({this, &GvgBattleUiManager::AutoModeRegetCurrentDeckData});
  menu->menuButton->onToggle.Add([this] { SetDeckChangeButton(); });
  footer->spRecoveryButon->closeButton = spModeView->spModeCloseButton;
  SkillBlock(false);
  gods->Init(grayOutImage, replayPopupCoverImage, uiResourceManager);
  replayBar->Init(replayControls);
  // Has to follow Init, which finds the bar: before that, the permission would be withdrawn but
  // the slider would stay usable.
  if (IsSpectate) replayBar->SetSeekBarIntaractable(false);
}

// The flag is static and outlives this scene. Left set, it would hide things in the next battle.
void GvgBattleUiManager::OnDestroy() { GvgBattleModeCheck::isSpMode = false; }

void GvgBattleUiManager::OnStart() {
  InputSource::SetMultiTouch(false);
  SoundManager::Instance()->LoadCueSheet("se_gvg");
  LocalizeDownShipEffectImage();
  AttackButton().SetCoolTime(actionDelayTime);
  RevivalButton().SetCoolTime(actionDelayTime);
  const auto battle = GvgBattleModelRepository::FindCurrent();
  // Without a battle the costs stay unset and the hand isn't initialised.
  if (!battle) return;
  const std::string sp = LocalizationManager::SetSpTextByLocalize();
  normalAttackSp = battle.AttackUsedSp();
  recoverySp = battle.RecoveryUsedSp();
  reloadDeckSp = battle.ChargeUsedSp();
  AttackButton().SetNeedSp(std::to_string(normalAttackSp) + sp);
  RevivalButton().SetNeedSp(std::to_string(recoverySp) + sp);
  Hand().Init(reloadDeckSp, [this](int cardMstId) { return deckCardAssets->Find(cardMstId); });
  footer->skillGroup->artListViewGroup->isWatching = IsSpectate;
  // What follows concerns a player's own character, deck and rank in the guild, which spectators
  // don't use here.
  if (IsSpectate) return;
  SetBalloonIcon();
  SetDeckChangeButton();
  const auto own = Members::FindOwn();
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  // Offered to the master and submasters of the guild, as long as the battle's notification hasn't
  // been sent.
  ActivateNotifyToGuileMemberButton(!battle.IsNotificationSended() && own && guild && LeadsGuild(guild, own->userId));
}

void GvgBattleUiManager::ExecutePlay(Ptr<UserModel> user) {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  StartTask(SynchronizeStatusAnimation());
  CheckBattleStart();
  // Needed before the timers and DataUpdate below, which both use the user. Without it DataUpdate
  // finds no combo chance.
  userModel = std::move(user);
  for (ArtTimer* timer : {ownArtTimer.Get(), enemyArtTimer.Get()}) {
    timer->Init({this, this}, userModel);
    timer->artButtonGroup = footer->skillGroup->artListViewGroup;
  }
  // DataUpdate looks up both guilds by these ids, so they have to be set before it is called.
  ownGuildId = battle.OwnGuildDataId();
  enemyGuildId = battle.EnemyGuildDataId();
  const auto present = [](int guildId, bool isOwn, const auto& button, const Ref<Text>& name) {
    button->ViewGuildId = guildId;
    button->IsOwn = isOwn;
    // If the guild isn't found, the button still gets its id and side, and the name keeps its old
    // text.
    if (const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildId))
      name->SetText(WithoutEffect(guild->guildName));
  };
  present(ownGuildId, true, headerContainer->ownGuildListButton, headerContainer->ownGuildNameText);
  present(enemyGuildId, false, headerContainer->enemyGuildListButton, headerContainer->enemyGuildnameText);
  DataUpdate(true);
  if (!IsSpectate) Hand().DeckAllRefresh(firstDealWait, firstDealDelay);
  MyDataUpdate(OwnMode(), true);
  // It was drawn while the server still led the newcomer.
  if (const auto own = Members::FindOwn(); own && !IsSpectate) footer->autoPlayButtonBaseMenu->toggle(own.IsAi());
  AttackButton().needSP = normalAttackSp;
  AttackButton().playerUserID = userModel->userId;
  isDeckChangePossible = Model::Tutorial::UserMiniTutorialDataModelRepository::GetMiniTutorialModel().isGvgDeckSubSet();
}

void GvgBattleUiManager::CheckBattleStart() {
  // Lets the first call through and turns later ones away. The flag says that this has run, not
  // that the starting time has passed: before the start the buttons are switched off here, and
  // RunTimer relies on the same flag.
  if (std::exchange(isBattleStarted, true)) return;
  AllActionButtonActivate(GvgBattleModelRepository::FindCurrent().IsGvgStarted());
}

void GvgBattleUiManager::StartBattleFlag(bool isWatchedLive) {
  if (startGvgAnimation) startGvgAnimation->StartAnimation(IsSpectate, isWatchedLive);
}

void GvgBattleUiManager::SetBalloonIcon() {
  if (const auto own = Members::FindOwn())
    View::QuestOutBattle::ShowWhenLoaded(characterUserIcon,
                                         CharacterAssetLoader::LoadCharacterBalloonIconSprite(
                                             CharacterMstModelRepository::GetByCharacterMstId(own->characterMstId)));
}

// --- Every frame

void GvgBattleUiManager::OnUpdate() {
  RunTimer();
  Hand().PlayUsedCards();
  BattleConfig::AdvanceStatusAnimation(static_cast<float>(Time::Delta()));
}

// Advances the clock locally, so that the time shown runs smoothly between two reports. OnUpdate
// works with the value of the frame before.
void GvgBattleUiManager::OnLateUpdate() { gvgTime += TimeSpan::FromSeconds(Time::Delta()); }

void GvgBattleUiManager::RunTimer() {
  const TimeSpan toStart = gvgStartTime - gvgTime;
  // Counts down to the start first and to the end afterwards, and stops at zero. With a battle
  // from 12:00 to 12:30, 11:59:50 gives 10 s, 12:10 gives 20 minutes and 12:31 gives 0.
  const TimeSpan left = toStart >= TimeSpan() ? toStart : std::max(gvgTimeLimit - gvgTime, TimeSpan());
  headerContainer->ShowTime(left);
  if (SpModeCheck()) spModeView->spModeLimitTime->SetText(View::GvgBattle::MinutesAndSeconds(left));
  // The exchange stands last, so the battle is marked as ended when its time is really up. The
  // screen and both timers are therefore told once, though this runs every frame.
  if (isBattleStarted && gvgTime >= gvgTimeLimit && !std::exchange(isBattleEnded, true)) {
    CurrentScreen::Send<IGvgBattleUiEventHandler>([](auto& screen) { screen.OnEnd(); });
    ownArtTimer->GameStatusEnd(true);
    enemyArtTimer->GameStatusEnd(true);
  }
}

Routine GvgBattleUiManager::SynchronizeStatusAnimation() {
  // Repeats at the length of the animation, so that panels created later fall into step with the
  // others.
  while (true) {
    uiSceneCameraGroup->statusUiRoot->SynchronizeStatusAnimation();
    co_await Seconds(BattleConfig::StatusAnimationTimeInSeconds);
  }
}

// --- Every push

void GvgBattleUiManager::DataUpdate(bool isInit) {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  // The clock doesn't go back: if it has run on to 12:00:12 and the server reports 12:00:10, it
  // stays at 12:00:12. A server ahead of it pulls it forward.
  if (!isBattleEndTimeForDebug) gvgTime = std::max(gvgTime, battle.Time());
  gvgTimeLimit = battle.TimeLimit();
  gvgStartTime = battle.StartTime();
  // Refreshes one side of the header and returns its points. A guild that isn't found counts 0
  // points for the gauge.
  const auto show = [&](int guildId, const auto& panel, bool isOwn) {
    const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildId);
    if (!guild) return 0;
    // The player can continue a combo if another member made its last step: with a combo of 5 by
    // user 7, it is a chance for user 9 but not for 7 himself.
    const bool isChance = isOwn && guild->comboCount > 0 && userModel && guild->comboCurrentUserId != userModel->userId;
    panel->DataUpDate(guild->point, guild->comboCount, isChance, guild->comboCurrentUserId, isInit, SpModeCheck(),
                      IsSpectate);
    return guild->point;
  };
  ownPoint = show(ownGuildId, headerContainer->ownGuildInfo, true);
  enemyPoint = show(enemyGuildId, headerContainer->enemyGuildInfo, false);
  UpdateGauge(ownPoint, enemyPoint);
}

void GvgBattleUiManager::MyDataUpdate(GvgBattleSiegeMode siegeMode, bool init) {
  const auto own = Members::FindOwn();
  if (!own) return;
  // The row is adopted at the first drawing and after a change of sequence. An ordinary report
  // leaves isFront as it was.
  if (init) isFront = own.IsFront();
  footer->mySequenceMarkIcon->SetBool("IconView", siegeMode == GvgBattleSiegeMode::Field && !own.IsFront());
  footer->mySpGauge->Show(own->gvgSp, own->gvgSpMax);
  SetSpRecoveryButton(own->gvgSp < own->gvgSpMax && !own.IsAi());
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2)) {
    // Read once for the whole hand, so that all cards are judged by the same conditions.
    const auto now = View::GvgBattle::GvgBattleCardConditions::Now();
    for (const auto& card : Hand().Cards()) card->SkillBuffEffect(now);
  }
  DeckNullCheck();
  // While the delay is on, the controls keep the look they have.
  if (!modeChangeMenuResetDelay) ShowModeControls(siegeMode, own);
}

void GvgBattleUiManager::ShowModeControls(GvgBattleSiegeMode siegeMode, const GvgBattleGuildMemberModel& own) {
  SceneObject& buttons = footer->menuSiegeRivival->GetObject();
  SceneObject &attack = AttackButton().GetObject(), &revival = RevivalButton().GetObject();
  const auto hideCards = [this](bool isHidden) {
    footer->skillGroup->skillButtonGroupAnimator->SetBool("Hide", isHidden);
  };
  // A fallen member comes before any mode: the cards are hidden and revival takes the place of the
  // attack. In recovery mode the button isn't activated here, because OnSystemScheduleInfo decides
  // that with the state of the ship and the other members.
  if (own->hp < 1) {
    buttons.SetActive(true);
    hideCards(true);
    attack.SetActive(false);
    revival.SetActive(true);
    if (siegeMode != GvgBattleSiegeMode::Recovery) RevivalButton().Activate(own->gvgSp >= recoverySp);
    return;
  }
  // During the transition the controls of the previous mode stay. Otherwise the field shows the
  // cards, the siege the attack button and recovery the revival button.
  if (siegeMode == GvgBattleSiegeMode::Transition) return;
  if (siegeMode != GvgBattleSiegeMode::Siege) buttons.SetActive(siegeMode == GvgBattleSiegeMode::Recovery);
  hideCards(siegeMode != GvgBattleSiegeMode::Field);
  attack.SetActive(siegeMode == GvgBattleSiegeMode::Siege);
  revival.SetActive(siegeMode == GvgBattleSiegeMode::Recovery);
}

// Works through one report of the server. Who controls the character comes first, since
// FollowPlayer may switch the SP button on and MyDataUpdate then sets it by the actual SP.
void GvgBattleUiManager::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res, GvgBattleSiegeMode siegeMode,
                                              StatusCallback dieCallback) {
  const auto own = Members::FindOwn();
  if (own && own.IsAi())
    FollowComputer(own, res);
  else
    FollowPlayer();
  if (res.systemAiAct) SetInfluenceDataToCharacterStatus(res.systemAiAct->influence);
  DataUpdate(false);
  MyDataUpdate(siegeMode, false);
  CheckArtStart();
  SetEternalArtBadge();
  ChangeMemberTarget();
  SetDeckChangeButton();
  SetDeckChangeBadge();
  const auto& panels = uiSceneCameraGroup->statusUiRoot;
  panels->UpdateHpData(dieCallback);
  if (siegeMode == GvgBattleSiegeMode::Recovery && !IsSpectate && own) {
    const auto guild = GvgBattleGuildModelRepository::FindOwn();
    // At 900 of 1000 the ship can be repaired, so enough SP suffices for the button. At 1000 of
    // 1000, or without a guild, one of the own side must also have fallen. HasFallen reads the
    // panels, so their HP is updated before this.
    const bool isShipWhole = !guild || guild.SiegeHp() >= guild.SiegeMaxHp();
    RevivalButton().Activate(own->gvgSp >= recoverySp && (!isShipWhole || panels->HasFallen(own.IsLhs())));
  }
  const auto battle = GvgBattleModelRepository::FindCurrent();
  // The hand is blocked up to and including the starting moment, and again while an ultimate art
  // plays its movie or attack.
  AllDeckTouchBlock(gvgStartTime >= gvgTime || battle.IsPlayUltimateMovie() || battle.IsPlayUltimateAttack());
  using enum GvgBattleUltimateArtStatusType;
  const auto& situation = res.gvgSituationHistory;
  // Points into the report and is valid as long as that is. Null means that no ultimate art is
  // under way.
  const auto* art = situation && situation->ultimateArt ? &*situation->ultimateArt : nullptr;
  gods->FollowUltimateArt(art, siegeMode);
  headerContainer->ShowCombos(!art ||
                              (art->Status() != PrePare && art->Status() != WaitExec && art->Status() != AttackEff));
  CheckUseableCard(siegeMode);
  if (isRealTimeSpectator) UpdateVOZTelopText(res);
}

void GvgBattleUiManager::FollowComputer(const GvgBattleGuildMemberModel& own,
                                        const GvgBattleSystemScheduleInfoRes& res) {
  // The mark shows that the computer lacks the SP for a recovery. With a cost of 30 it appears at
  // 29 and goes at 30.
  if (own.AiModeStatus() && own->gvgSp < recoverySp) {
    footer->recoveryMark->SetBool("View", true);
  } else if (footer->recoveryMark->GetBool("View")) {
    // The animator's own flag serves as memory, so the hand is read again once when the mark goes
    // and not with each report.
    footer->recoveryMark->SetBool("View", false);
    Log::Debug("AiModeStatusMark");
    AutoModeRegetCurrentDeckData();
  }
  // The player can't go on collecting SP once the computer plays, so this mode is closed.
  if (SpModeCheck()) {
    spModeView->spModeCloseButton->viewCheck = false;
    SpRecoveryMode(false, false);
  }
  if (!IsSpectate) footer->autoPlayButtonBaseMenu->toggle(true);
  SceneObject& skillMask = Hand().AutoModeMask().GetObject();
  if (!skillMask.IsActiveSelf()) {
    // Remembers that the mask was raised here, for FollowPlayer to take it away once.
    automodeMaskVisible = true;
    skillMask.SetActive(true);
    SetSpRecoveryButton(false);
  }
  menu->sheet->autoModeMaskMenu->GetObject().SetActive(true);
  if (res.systemAiAct && !res.systemAiAct->influence.empty()) SystemScheduleSkillCheck(own->userId, *res.systemAiAct);
  const bool isRefused = std::ranges::any_of(Hand().Cards(), [](const auto& card) { return card->IsRefused(); });
  // A request under way or a running deal would clash with another reading. The refused card stays
  // in the hand, so a later report tries again.
  if (isRefused && !AppMsgPackDataApi::IsBusy() && !Hand().IsDealing()) AutoModeRegetCurrentDeckData();
}

void GvgBattleUiManager::FollowPlayer() {
  // Nothing goes by itself any more. While the hand is read or dealt, this waits for a later situation.
  if (!AppMsgPackDataApi::IsBusy() && !Hand().IsDealing() && Hand().ForgetUsedCards()) AutoModeRegetCurrentDeckData();
  footer->recoveryMark->SetBool("View", false);
  footer->autoPlayButtonBaseMenu->toggle(false);
  // The mask is still active while it fades, and reports go on arriving. Clearing the flag in the
  // same step keeps them from starting the fade again.
  if (!Hand().AutoModeMask().GetObject().IsActiveSelf() || !std::exchange(automodeMaskVisible, false)) return;
  StartTask(autoMaskClear(1));
  SetSpRecoveryButton(true);
}

void GvgBattleUiManager::CounterVisiblePossible() { counterVisibleCheck = OwnMode() == GvgBattleSiegeMode::Field; }

void GvgBattleUiManager::OnSequenceChangeAct() {
  if (!IsSpectate) touchScreenButtonView->PositionReset();
  // Drawn as if for the first time, so that isFront takes on the new row.
  MyDataUpdate(OwnMode(), true);
}

void GvgBattleUiManager::OnAddMember(int) { Log::Debug("OnAddMember"); }

// --- The panels

void GvgBattleUiManager::SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) {
  uiSceneCameraGroup->statusUiRoot->getTargetPositionAtFrontCamera = std::move(getFunc);
}

void GvgBattleUiManager::InstantiateStatusUi(Ref<CharacterActionView> characterAction, StatusCallback callback) {
  // The panel is already listed and following its figure when the callback gets it.
  const auto panel = uiSceneCameraGroup->statusUiRoot->Create(characterAction, IsSpectate);
  if (callback) callback(panel);
}

Routine GvgBattleUiManager::SetUiPosition(Ref<SceneObject> characterStatus, Ref<CharacterActionView> characterAction) {
  return uiSceneCameraGroup->statusUiRoot->SetUiPosition(std::move(characterStatus), std::move(characterAction));
}

Routine GvgBattleUiManager::FollowTarget(Ref<SceneObject> rectTrans, Ref<SceneObject> target) {
  return uiSceneCameraGroup->statusUiRoot->FollowTarget(std::move(rectTrans), std::move(target));
}

void GvgBattleUiManager::OnUserActUi(const GvgBattleUserActRes& data, StatusCallback) {
  SetInfluenceDataToCharacterStatus(data.influence);
}

void GvgBattleUiManager::SetInfluenceDataToCharacterStatus(const Influences& influenceData) {
  uiSceneCameraGroup->statusUiRoot->Route(influenceData);
}

void GvgBattleUiManager::LockUpdateHpData(const std::vector<int>& userIds) {
  uiSceneCameraGroup->statusUiRoot->LockUpdateHpData(userIds);
}

void GvgBattleUiManager::UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback) {
  uiSceneCameraGroup->statusUiRoot->UnlockUpdateHpData(userIds, dieCallback);
}

void GvgBattleUiManager::OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback) {
  // The SP mode is asked for at the moment of the event, as the player may have entered or left it
  // since the action began.
  uiSceneCameraGroup->statusUiRoot->OnSpineEventKeyCheck(keyName, userId, SpModeCheck(), dieCallback);
}

void GvgBattleUiManager::ChangeMemberTarget() { uiSceneCameraGroup->statusUiRoot->ChangeMemberTarget(); }

void GvgBattleUiManager::ChangeCharacterStatusWeaponIcon(int userId, int characterMstId) {
  if (const auto panel = uiSceneCameraGroup->statusUiRoot->Find(userId)) panel->UpdateWeaponIcon(characterMstId);
}

// --- What the art timers ask

std::optional<GvgBattleUiManager::Caller> GvgBattleUiManager::FindArtCaller(int userId) const {
  const auto member = Members::FindByUserId(userId);
  // An unknown user yields no caller, which the timers have to expect.
  if (!member) return std::nullopt;
  return Caller{member->name, member.BaseCharacterMstId()};
}

void GvgBattleUiManager::StartSummonCutin(bool isOwn, int artMstId, int) { SummonCutinStart(isOwn, artMstId); }

}  // namespace Varek::Manager::GvgBattle
