/*
 * Ties the interface of a running battle together: it passes calls on to the status panels,
 * labels, conversation and directions, and itself keeps the clock, the reward totals and the state
 * that locks the controls. OnCreate links the parts, ExecutePlay fills them from the battle's
 * models, and OnSystemScheduleInfo brings them in line with those models again. Between such
 * updates OnLateUpdate advances the clock and OnUpdate draws it. Events such as the end of time go
 * back to the current screen through CurrentScreen::Send. Directions are routines that end when
 * the container has called back often enough.
 */
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/InputEvents.h"
#include "game/config/battle/BattleConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/quest_battle/QuestBattleModel.h"

namespace Varek::Manager::QuestBattle {

// Four scenes share this class; the differences in behaviour hang on questType, not on the scene's
// name.
SCENE("QuestBattleUI", QuestBattleUiManager);
SCENE("GveBattleUI", QuestBattleUiManager);
SCENE("PelqQuestBattleUI", QuestBattleUiManager);
SCENE("PigQuestBattleUI", QuestBattleUiManager);

using namespace Model::QuestBattle;
using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;
using Members = QuestBattleMemberModelRepository;

namespace {
constexpr int ShortTime = 30;  // seconds that are left when the clock turns red
}

void QuestBattleUiManager::OnCreate() {
  // Comes before the lines that read questType and isAutoLap, which pass these values on to the
  // parts only here.
  CurrentScreen::Send<IQuestBattleUiEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
  // Both parts hold their own copy, so a later change of questType here would not reach them.
  statusUiRoot->questType = mainViewContainer->questType = questType;
  conversation->labels = mainViewContainer;
  SetUpHand();
  // Called for false too, as it sets the button and the mask flag together.
  SwitchActiveAutoLapUI(isAutoLap);
  if (questType == QuestType::Pig) InitializeByBitUI();
  gveBattleBlockRaidBosSkillUiView->GetObject().SetActive(questType == QuestType::Gve);
}

void QuestBattleUiManager::InitializeByBitUI() {
  using BitLv = Net::Http::Config::PigStageConfig::BitLv;
  // Opposite tests of the same bit, so exactly one of the two backgrounds is on.
  header->timerBackImageDefault->GetObject().SetActive(!pigStageConfig.IsBit(BitLv::Lv1));
  header->timerBackImageBit->GetObject().SetActive(pigStageConfig.IsBit(BitLv::Lv1));
  View::Chat::BitImage::ShowAll(header->GetObject(), pigStageConfig);
  if (pigStageConfig.IsBit(BitLv::Lv3)) closeSkillTab->ShowAsBits();
  battleChatTop->InitializeByBitUI(pigStageConfig);
}

// With one touch at a time, two controls can't be pressed together.
void QuestBattleUiManager::OnStart() { InputSource::SetMultiTouch(false); }

// The current battle and the player's own member must already be in their repositories. The reward
// counts set here are the base that UpdateReward adds to.
void QuestBattleUiManager::ExecutePlay(Ptr<UserModel> userModel) {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  const auto own = Members::FindOwn();
  // The task belongs to the panels' component, not to this manager.
  statusUiRoot->StartTask(statusUiRoot->SynchronizeStatusAnimationCoroutine());
  // The timer gets this manager in both places, and can ask it things such as FindArtCaller.
  ownArtTimer->Init({this, this}, std::move(userModel));
  SetRewardCount(battle.GainGoldTreasureNum(), battle.GainSilverTreasureNum(), battle.GainBronzeTreasureNum());
  StartHand();
  DeckAllRefresh();
  UpdateWaveNum(battle.CurrentWaveNum(), View::QuestBattle::ShownTotalWaveNum());
  UpdateOwnSp(own->questSp, own->questSpMax);
  ChangeAiMode(own.IsAi());
}

// Reads everything anew from the repositories, so it can be called again and again; dieCallback
// goes on to the panels with their HP.
void QuestBattleUiManager::OnSystemScheduleInfo(StatusCallback dieCallback, bool isCoolTime) {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  const auto own = Members::FindOwn();
  const auto party = QuestBattleGuildModelRepository::FindOwn();
  statusUiRoot->UpdateHpData(dieCallback);
  TimeUpdate(battle.RemainTime(), battle.PastTime());
  UpdateOwnSp(own->questSp, own->questSpMax);
  UpdateDeck(isCoolTime);
  UpdateArt();
  statusUiRoot->ChangeMemberTarget();
  statusUiRoot->ShowWhoIsBack();
  ChangeAiMode(own.IsAi());
  // The second argument is true when someone other than the player holds the combo.
  comboContainer->UpdateComboCount(party->comboCount, own->userId != party->comboCurrentUserId,
                                   party->comboCurrentUserId);
  // The party's lethal art count is only refreshed in a Gve battle with a boss.
  if (questType == QuestType::Gve && static_cast<int>(battle.HasBoss()) == 1)
    UpdateLethalArtCount(party->lethalArtCount);
}

// --- Clock and counters

void QuestBattleUiManager::OnUpdate() {
  // Gve shows the time that has passed, the other quests the time that is left. The red colour
  // depends on the time left in both cases: at 30 seconds it is still off, at 29 it is on.
  if (clock.IsStarted())
    header->ShowTime(questType == QuestType::Gve ? clock.Past() : clock.Remain(),
                     clock.Remain().TotalSeconds() < ShortTime);
  // What happens when time is up is left to the screen; nothing is stopped here.
  if (clock.IsOver()) CurrentScreen::Send<IQuestBattleUiEventHandler>([](auto& screen) { screen.OnTimeOver(); });
  if (questType == QuestType::Gve) ShowTimeToBlock();
  // The clock of the buff icons runs on game time, whereas the battle clock in OnLateUpdate runs
  // on unscaled time and so ignores slow motion.
  Config::Battle::BattleConfig::AdvanceStatusAnimation(static_cast<float>(Time::Delta()));
}

void QuestBattleUiManager::OnLateUpdate() {
  // While isGainTime is false the clock isn't advanced here, though OnUpdate goes on drawing it.
  if (!isGainTime || !clock.IsStarted()) return;
  const auto battle = QuestBattleModelRepository::FindCurrent();
  // Carries the clock on between two calls of TimeUpdate, with the battle's whole length from
  // start to end as its second argument.
  if (battle) clock.Advance(TimeSpan::FromSeconds(Time::UnscaledDelta()), battle.EndTime() - battle.StartTime());
}

void QuestBattleUiManager::TimeUpdate(TimeSpan remain, TimeSpan past) { clock.TimeUpdate(remain, past); }

void QuestBattleUiManager::UpdateOwnSp(int currentSp, int maxSp) { spGauge->Show(currentSp, maxSp); }

void QuestBattleUiManager::UpdateWaveNum(int currentWaveNum, int totalWaveNum) {
  header->ShowWave(currentWaveNum, totalWaveNum);
}

// Sets totals, not additions, and remembers them because UpdateReward is only told what is new.
void QuestBattleUiManager::SetRewardCount(int gold, int silver, int bronze) {
  rewardGold = gold;
  rewardSilver = silver;
  rewardBronze = bronze;
  header->rewardView->updateRewardCount(gold, silver, bronze);
}

void QuestBattleUiManager::UpdateReward(int addGold, int addSilver, int addBronze) {
  // Totals of 2, 5, 1 with additions of 1, 0, 3 become 3, 5, 4.
  SetRewardCount(rewardGold + addGold, rewardSilver + addSilver, rewardBronze + addBronze);
}

// --- What keeps the player from attacking

bool QuestBattleUiManager::IsOpenAnyWindow() const { return popupList && popupList->ActivePopupCount() > 0; }

// The mask's flag is the only record of the waiting state; UpdateControls reads it through here.
bool QuestBattleUiManager::IsWaiting() const { return aiModeMaskView->HasFlag(DisableAttackMaskType::Waiting); }

// Each reason has a flag of its own, so lifting one leaves the others in force: when a waiting
// period ends, an Ai flag stays set. The attack button is updated after the flag, so that it sees
// the new state.
void QuestBattleUiManager::SetDisableAttackMaskFlag(DisableAttackMaskType type, bool flag) {
  aiModeMaskView->SetFlag(type, flag);
  UpdateAttackButton();
}

void QuestBattleUiManager::SwitchActiveAutoLapUI(bool isActive) {
  autoLapOffButton->GetObject().SetActive(isActive);
  SetDisableAttackMaskFlag(DisableAttackMaskType::AutoLap, isActive);
}

void QuestBattleUiManager::ChangeAiMode(bool aimode) {
  // The flag doubles as memory of the last mode. OnSystemScheduleInfo calls this on each update,
  // and without the test each call would toggle the button and write to the log.
  if (aimode == aiModeMaskView->HasFlag(DisableAttackMaskType::Ai)) return;
  SetDisableAttackMaskFlag(DisableAttackMaskType::Ai, aimode);
  autoPlayButton->toggle(aimode);
  Log::Warning("AUTO {}", aimode ? "on" : "off");
  // Auto lap can't go on without the computer playing, so the screen is asked to stop it.
  // isAutoLap itself isn't changed here.
  if (!aimode && isAutoLap)
    CurrentScreen::Send<IQuestBattleUiEventHandler>([](auto& screen) { screen.OnStopAutoLap(); });
}

void QuestBattleUiManager::SetWaitingPeriod(float waitSeconds) {
  // A wait of zero would lock the controls and close the chat and art tab for nothing.
  if (std::abs(waitSeconds) < 1e-6f) return;
  SetWaitingUI(true);
  // For 1.5 seconds the controls are locked at once and released by this call 1.5 seconds later.
  Invoke("Waiting", waitSeconds, [this] { SetWaitingUI(false); });
}

void QuestBattleUiManager::SetWaitingUI(bool isWaiting) {
  SetDisableAttackMaskFlag(DisableAttackMaskType::Waiting, isWaiting);
  // Must follow the flag, which it reads through IsWaiting.
  UpdateControls();
  battleChatTop->SetAllButtonGrayout(isWaiting);
  // The chat field and the art tab are closed when waiting begins; its end doesn't open them
  // again.
  if (!isWaiting) return;
  battleChatTop->CloseChatField();
  if (IsArtWindowOpend()) CloseArtTab();
}

// Works out each button from the present state instead of switching it, so it has to be called
// after a change to the waiting flag, the chain or isBattleEnded. The menu button stays usable
// while waiting.
void QuestBattleUiManager::UpdateControls() {
  const bool isFree = !isBattleEnded && !IsWaiting();
  autoPlayButton->SetInteractable(isFree);
  autoLapOffButton->SetInteractable(isFree);
  // The chain outlasts a waiting period: when that ends, a chained tab stays locked.
  closeSkillTab->SetInteractable(isFree && !closeSkillTab->IsChained());
  header->menuHomeButton->SetInteractable(!isBattleEnded);
}

void QuestBattleUiManager::SetNoUseArtChainOnSummonButton(bool enable, bool isStageClear) {
  // An open art window is closed before the chain appears, popups first and then the tab.
  if (enable && IsArtWindowOpend()) {
    CloseArtPopups();
    CloseArtTab();
  }
  closeSkillTab->SetChainImage(enable, isStageClear);
  // The chain image is set first because UpdateControls asks the tab whether it is chained. On a
  // cleared stage the buttons keep the state they have.
  if (!isStageClear) UpdateControls();
}

void QuestBattleUiManager::AllActionButtonActivateForBattleEnd() {
  // Set before UpdateControls, which then locks all four buttons. A waiting period that runs out
  // later can't unlock them, since the flag still holds them.
  isBattleEnded = true;
  ownArtTimer->GameStatusEnd(true);
  UpdateControls();
  EndHand();
}

void QuestBattleUiManager::ActivateMask() { FooterMask->GetObject().SetActive(true); }
void QuestBattleUiManager::SetScreenMask(bool on) { screenMask->GetObject().SetActive(on); }
void QuestBattleUiManager::ControllBlock(bool val) { controllBlock->GetObject().SetActive(val); }

// --- Directions and messages

Routine QuestBattleUiManager::Direct(std::function<void(Callback<>)> play, int ends) {
  const auto ended = std::make_shared<int>();  // the container keeps its action beyond this task
  play([ended] { ++*ended; });
  // With ends at 2, the first call of the action leaves the routine waiting and the second lets it
  // go on; further calls do no harm. Capturing by reference works because the locals live in the
  // routine's frame while it waits.
  co_await Until([&] { return *ended >= ends; });
}

Routine QuestBattleUiManager::Direct(void (Directions::*play)(Callback<>), int ends) {
  // Captures the container and the method by value, as the routine still needs them after this
  // function has returned.
  return Direct(
      [container = Ref<Directions>(directionContainerView), play](Callback<> action) { (*container.*play)(action); },
      ends);
}

Routine QuestBattleUiManager::PlayCountDownStart() { return Direct(&Directions::PlayQuestStart); }
Routine QuestBattleUiManager::PlayWaveStart() { return Direct(&Directions::PlayWaveStart); }
// Waits for two calls of the action, not one.
Routine QuestBattleUiManager::PlayCrackQuestClear() { return Direct(&Directions::PlayQuestClearAndCrackQuestClear, 2); }
Routine QuestBattleUiManager::PlayTimeOverStart() { return Direct(&Directions::PlayTimeOver); }
Routine QuestBattleUiManager::PlayBattleEnd() { return Direct(&Directions::PlayBattleEnd); }
Routine QuestBattleUiManager::PlayVictory() { return Direct(&Directions::PlayVictory); }

Routine QuestBattleUiManager::PlayClear() {
  // This function is no coroutine itself, so this line runs at the call, before the direction is
  // started.
  directionContainerView->EndInBlack();
  return Direct(&Directions::PlayQuestClear);
}

Routine QuestBattleUiManager::PlayGameOverStart() {
  // Locks just this button; isBattleEnded isn't set, so the other controls keep their state.
  autoPlayButton->SetInteractable(false);
  return Direct(&Directions::PlayGameOver);
}

Routine QuestBattleUiManager::PlayLoseStart() {
  gveBattleBlockRaidBosSkillUiView->OnGameOver();
  return Direct(&Directions::PlayLose);
}

Routine QuestBattleUiManager::PlayBossAppear(int statusCheck) {
  const auto enemies = Members::FindBySideIsAlive(SideType::Rhs);
  const auto boss = std::ranges::find_if(enemies, &QuestBattleMemberModel::IsBoss);
  // Ends at once if no boss is alive or statusCheck isn't 1, so a caller can await it in either
  // case.
  if (boss == enemies.end() || statusCheck != 1) co_return;
  // The name comes from the first living boss; the list he is in stays in the routine's frame
  // until the direction has ended.
  co_await Direct([&](Callback<> action) { directionContainerView->PlayBossAppear(action, (*boss)->name); });
}

void QuestBattleUiManager::ResetQuestClearAndHideCrackQuestClear() {
  directionContainerView->ResetQuestClearAndHideCrackQuestClear();
}

void QuestBattleUiManager::StartFadeOut(float duration, float delay) {
  // The active object marks a fade that has begun, so a second call neither restarts it nor
  // changes its times.
  if (fadeImage->GetObject().IsActiveSelf()) return;
  fadeImage->GetObject().SetActive(true);
  // The object is switched on at once, but with a delay of 0.5 and a duration of 1 the image is
  // opaque only after 1.5 seconds.
  Tween::Fade(fadeImage, 1, duration).SetDelay(delay);
}

void QuestBattleUiManager::PelqBossDeadWhiteFlashStart() { StartTask(PelqBossDeadWhiteFlashAnimation()); }

Routine QuestBattleUiManager::PelqBossDeadWhiteFlashAnimation() {
  struct Flash {
    float before, time;
  };
  // The first flash peaks at 0.6 seconds. The second starts 0.8 seconds after that, at 1.4, and
  // peaks at 1.55.
  for (const Flash flash : {Flash{0.5f, 0.1f}, Flash{0.8f, 0.15f}}) {
    co_await Seconds(flash.before);
    PelqBossDeadWhiteFlashRect->GetObject().SetActive(true);
    co_await Tween::Fade(PelqBossDeadWhiteFlashRect, 1, flash.time);
    // Not awaited: the fade-out runs during the next pause, and the last one goes on after the
    // routine has ended.
    Tween::Fade(PelqBossDeadWhiteFlashRect, 0, flash.time);
  }
}

void QuestBattleUiManager::ShowMessageText(const std::string& text) { mainViewContainer->ShowMessageText(text); }

void QuestBattleUiManager::SkillNameView(bool isOwn, int rarity, const std::string& skillName) {
  mainViewContainer->SkillNameView(isOwn, rarity, skillName);
}

void QuestBattleUiManager::NoUseArtSkillNameView() {
  mainViewContainer->ShowSkillName(LocalizationManager::Localize(52837, "召喚ヲ束縛ス"), 1);
}

void QuestBattleUiManager::SkillDetailInit(int skillMstId) {
  // Each call makes a new view under this object and keeps no reference to it.
  Instantiate(mainViewContainer->uiResourceManager->battleSkillDetailView, &GetObject())->Init(skillMstId);
}

// --- Status panels

void QuestBattleUiManager::SetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) {
  // Until this is set, the panels stay where they were created, because their position task skips
  // the move.
  statusUiRoot->getTargetPositionAtFrontCamera = std::move(getFunc);
}

void QuestBattleUiManager::InstantiateCharacterStatusUi(const QuestBattleMemberModel& memberModel,
                                                        Ref<QuestCharacterActionView> characterAction,
                                                        StatusCallback callback) {
  const auto panel = statusUiRoot->AddPartyMember(memberModel, characterAction);
  // Called once the panel has its user and follows its character, so the callback can work with a
  // finished panel.
  if (callback) callback(panel);
}

void QuestBattleUiManager::InstantiateEnemyStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                                    Ref<QuestCharacterActionView> characterAction,
                                                    StatusCallback callback) {
  const auto panel = statusUiRoot->AddEnemy(memberModel, startSize, characterAction);
  if (callback) callback(panel);
}

// Takes no character, unlike the two above, because a raid boss's part has a fixed place on the
// screen.
void QuestBattleUiManager::InstantiateRaidBossStatusUi(const QuestBattleMemberModel& memberModel, float startSize,
                                                       StatusCallback callback) {
  const auto panel = statusUiRoot->AddRaidBossPart(memberModel, startSize);
  if (callback) callback(panel);
}

void QuestBattleUiManager::InitCharacterStatus(int statusBarNum, int userId, SideType sideType) {
  statusUiRoot->InitCharacterStatus(statusBarNum, userId, sideType);
}

// Marks the member's panel but leaves it in place.
void QuestBattleUiManager::RetireMember(int userId) { statusUiRoot->RetireMember(userId); }

// Only takes the panel off the list, so it gets no more updates; its object isn't destroyed here.
// DestroyStatusByUserId does both.
void QuestBattleUiManager::DestroyCharacterStatus(Ref<QuestCharacterStatusUiView> characterStatus) {
  statusUiRoot->Forget(characterStatus);
}

void QuestBattleUiManager::DestroyStatusByUserId(int userId) { statusUiRoot->DestroyStatusByUserId(userId); }

// Hands on all actions in the data, whereas OnUserActUi hands on only the newest: with history ids
// 8 and 9, this routes 8 and then 9, the other just 9.
void QuestBattleUiManager::SetInfluenceDataToCharacterStatus(const QuestBattleUserActRes& data) {
  statusUiRoot->RouteAll(data.influence);
}

void QuestBattleUiManager::OnUserActUi(const QuestBattleUserActRes& data) { statusUiRoot->RouteLatest(data.influence); }

// Pairs with UnlockUpdateHpData, or with the hit events in OnSpineEventKeyCheck, which release the
// HP of those hit.
void QuestBattleUiManager::LockUpdateHpData(const std::vector<int>& userIds) {
  statusUiRoot->LockUpdateHpData(userIds);
}

void QuestBattleUiManager::UnlockUpdateHpData(const std::vector<int>& userIds, StatusCallback dieCallback) {
  statusUiRoot->UnlockUpdateHpData(userIds, dieCallback);
}

void QuestBattleUiManager::OnSpineEventKeyCheck(const std::string& keyName, int userId, StatusCallback dieCallback) {
  statusUiRoot->OnSpineEventKeyCheck(keyName, userId, dieCallback);
}

// --- Values and labels

void QuestBattleUiManager::ShowActionValue(int damage, ActionFlag actionflag, Validness validness,
                                           AttackMeansType attackMeansType, float typeSize, Vector3 targetPos,
                                           ToFrontCamera getPos, bool isOwns, bool isMainCharacter) {
  mainViewContainer->ShowActionValue(damage, actionflag, validness, attackMeansType, typeSize, targetPos,
                                     std::move(getPos), isOwns, isMainCharacter);
}

void QuestBattleUiManager::ViewJoinMemberCheck(Ref<SceneObject> target, ToFrontCamera getPos) {
  mainViewContainer->ViewJoinMemberCheck(target, std::move(getPos));
}

void QuestBattleUiManager::ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToFrontCamera getPos) {
  mainViewContainer->ViewJoinMemberName(target, name, std::move(getPos));
}

// --- What the art timer asks

std::optional<QuestBattleUiManager::Caller> QuestBattleUiManager::FindArtCaller(int userId) const {
  // Searches the player's side only, so an enemy's id gives an empty result that the caller has to
  // expect.
  const auto member = Members::FindByUserIdAndSide(userId, SideType::Lhs);
  if (!member) return std::nullopt;
  return Caller{member->name, member.BaseCharacterMstId()};
}

// Returns at once; the cut-in runs as a task of this manager.
void QuestBattleUiManager::StartSummonCutin(bool isOwn, int artMstId, int userId) {
  StartTask(SummonCutinStart(isOwn, artMstId, userId));
}

// --- Talk

void QuestBattleUiManager::ConversationViewStart(std::vector<QuestBossStoryMstModel> lines,
                                                 std::map<std::string, SpritePtr> portraits) {
  conversation->ConversationViewStart(lines, portraits);
}

bool QuestBattleUiManager::ConversationPlayingCheck() const { return conversation->ConversationPlayingCheck(); }

bool QuestBattleUiManager::ConversationPlayingCheckDivide(int divideNumber) const {
  return conversation->ConversationPlayingCheckDivide(divideNumber);
}

int QuestBattleUiManager::ConversationPlayingNum() const { return conversation->ConversationPlayingNum(); }

void QuestBattleUiManager::SetAddResumeConversationCount(int questStageMstId) {
  conversation->SetAddResumeConversationCount(questStageMstId);
}

void QuestBattleUiManager::SetConversationCount(int questWaveMstId) {
  conversation->SetConversationCount(questWaveMstId);
}

// Waits frame by frame while lines are left, but only if the battle shows the boss's story.
// Without one it goes straight on, and the screen is still told of the end, so whatever waits for
// that message isn't held up.
Routine QuestBattleUiManager::BossConversationCheck(int userId) {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  while (conversation->HasLinesLeft() && battle.IsShowBossStory()) co_await NextFrame();
  CurrentScreen::Send<IQuestBattlePlayEventHandler>([userId](auto& screen) { screen.OnConversationEnd(userId); });
  if (questType == QuestType::Gve) gveBattleBlockRaidBosSkillUiView->Reset();
}

void QuestBattleUiManager::ViewChatTextInStage(const std::string& text, const ChatStampMstModel& stampModel, int type,
                                               Ref<SceneObject> target, ToFrontCamera getPos) {
  // Types 0 and 1 are shown as text and type 2 as a stamp; other types show nothing.
  if (type == 0 || type == 1) return mainViewContainer->ShowChatText(text, target, std::move(getPos));
  if (type == 2) mainViewContainer->ShowChatStamp(stampModel, target, std::move(getPos));
}

void QuestBattleUiManager::ShowChatTextInTextLine() { conversation->ShowChatTextInTextLine(); }

void QuestBattleUiManager::ViewChatTextInTextLine(int userId, const std::string& text) {
  conversation->ViewChatTextInTextLine(userId, text);
}

}  // namespace Varek::Manager::QuestBattle
