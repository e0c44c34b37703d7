/*
 * Moves the battle display between field, siege, recovery and the hunt for SP, and times the
 * pauses after the player's actions. Each change of mode takes a number from BeginModeChange and
 * compares it with modeChange after waiting, so a change overtaken by a newer one leaves the
 * buttons alone. Named timers such as ModeMenu, Actions and Attack are cancelled before they are
 * set, so the latest call decides when they fire. The hunt lies over the siege modes:
 * SpRecoveryMode switches it on or off, and leaving it restores the display according to the
 * guild's present mode.
 */
#include "common/core/TimedWaits.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/layout/PlainColumn.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"

// The display's changes between field, siege, recovery and the hunt for SP, and the player's actions in each of them.
namespace Varek::Manager::GvgBattle {

using Config::Common::ICharacterSoundConfig;
using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {
constexpr float actionDelayTime = 4;  // for which every action of the player's lasts
// With isChange false the first three count as 0, so the mode is set up without a pause. The delay
// of the recovery menu applies either way.
constexpr float fieldDelay = 5, siegeDelay = 2, recoveryDelay = 5, recoveryMenuDelay = 1;
// Gives 4 * 0.5 = 2 seconds before the hunt can be entered again.
constexpr float backDelayShare = 0.5f;  // of an action, after the hunt for SP

GvgBattleSiegeMode OwnMode() {
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
  // Having no guild counts as field, so the display falls back to its usual layout.
  return guild ? guild.SiegeMode() : GvgBattleSiegeMode::Field;
}

bool HasMissions() { return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2); }

Ptr<ICharacterSoundConfig> Sounds() { return DefaultContainer::Resolve<ICharacterSoundConfig>(); }
void Play(const SoundPlayData& sound) { SoundManager::Instance()->Play(sound); }

auto AtLeast(float seconds, const std::function<bool()>& condition) {
  // The condition is copied into the lambda because the wait outlives this call. An empty one
  // counts as met, leaving only the time to wait for.
  return LuskoCommon::WaitUntilAndForSeconds([condition] { return !condition || condition(); }, seconds);
}
}  // namespace

View::GvgBattle::GvgBattleNormalCardButton& GvgBattleUiManager::AttackButton() const {
  return *footer->menuSiegeRivival->siegeAttackButtonScript;
}

View::GvgBattle::GvgBattleRecoverySiegePlayerButton& GvgBattleUiManager::RevivalButton() const {
  return *footer->menuSiegeRivival->recoveryButtonScript;
}

// --- Changes of mode

void GvgBattleUiManager::LockModeButtons() {
  for (View::GvgBattle::GvgBattleModeButton* button :
       std::initializer_list<View::GvgBattle::GvgBattleModeButton*>{&AttackButton(), &RevivalButton()}) {
    button->Activate(false);
    button->Lock();
  }
}

// Call it first in each change, before any wait. It makes earlier changes stale, locks both
// buttons and returns the number that the caller must compare after each wait.
int GvgBattleUiManager::BeginModeChange() {
  LockModeButtons();
  CancelInvoke("ModeMenu");
  // The cancelled timer would have given the attack button back and cleared the flag. Both are
  // done here instead, or the button would stay dead after an interrupted change.
  if (std::exchange(modeChangeMenuResetDelay, false)) AttackButton().SetInteractable(true);
  // If a change to the field holds 4 and a siege then takes 5, the field's next check finds 4
  // against 5 and skips its steps.
  return ++modeChange;
}

Routine GvgBattleUiManager::SetBattleModeField(bool isChange, float modeMenuTime, Condition waitFunc,
                                               Callback<> callback) {
  co_await StartTask(ChangeToField(isChange, modeMenuTime, std::move(waitFunc), std::move(callback)));
}

Routine GvgBattleUiManager::SetBattleModeSiege(bool isChange, Condition waitFunc, bool isEnemySiege,
                                               Callback<> callback) {
  co_await StartTask(ChangeToSiege(isChange, std::move(waitFunc), isEnemySiege, std::move(callback)));
}

Routine GvgBattleUiManager::SetBattleModeRecovery(bool isChange, Callback<> callback, Condition waitFunc) {
  co_await StartTask(ChangeToRecovery(isChange, std::move(callback), std::move(waitFunc)));
}

// Clears the siege's display at once, frees the cards after the last shown value has gone, and
// gives the buttons back after the delay. If it is overtaken, isSetBattleMode is left to the newer
// change.
Routine GvgBattleUiManager::ChangeToField(bool isChange, float modeMenuTime, Condition waitFunc, Callback<> callback) {
  const int change = BeginModeChange();
  isSetBattleMode = false;
  if (HasMissions()) {
    particleMissionEnemyShipDestroy->GetObject().SetActive(false);
    SoundManager::Instance()->Stop(Sounds()->SeGvgFlowSentence());
  }
  // Set before the first wait, so that the menu's timer runs from the start of the change and
  // isn't held up by a value still on the stage.
  ShowModeMenuLater(modeMenuTime, false);
  while (uiTemporalObj) co_await NextFrame();
  // Frames may have passed in the wait above, and a newer change may own the display by now.
  if (change == modeChange) {
    gvgSiegeModeUiView->Pause();
    gvgRecoveryModeUiView->Pause();
    footer->SetArtTabsInteractable(true);
    // Frees the cards only: while the menu's timer is pending, NormalActionButtonActivate leaves
    // the attack button alone.
    AllActionButtonActivate(false);
    menu->sheet->partySequenceChangeButton->SetInteractable(!isBattleEnded);  // fighters keep the menu
    // The hunt keeps this button hidden; LeaveSpMode shows it again if the guild is then in the
    // field.
    if (!SpModeCheck()) touchScreenButtonView->GetObject().SetActive(true);
    touchScreenButtonView->PositionReset();
  }
  co_await AtLeast(isChange ? fieldDelay : 0, waitFunc);
  if (change == modeChange) {
    ActivateArrowButton(true);
    AttackButton().Unlock();
    AttackButton().Activate(true);
    RevivalButton().Unlock();
    RevivalButton().Activate(true);
    isSetBattleMode = true;
  }
  // Runs even when the change was overtaken, so a caller that counts on it is not left waiting.
  if (callback) callback();
}

// Waits first and then swaps the skill buttons for the siege menu, so the field's controls stay in
// view during the delay. After each wait the number is checked again.
Routine GvgBattleUiManager::ChangeToSiege(bool isChange, Condition waitFunc, bool isEnemySiege, Callback<> callback) {
  const int change = BeginModeChange();
  const float delay = isChange ? siegeDelay : 0;
  const bool hasMission = HasMissions();
  isSetBattleMode = false;
  ActivateArrowButton(false);
  touchScreenButtonView->PositionReset();
  menu->sheet->partySequenceChangeButton->SetInteractable(false);
  co_await Seconds(delay);
  if (change == modeChange) {
    // The menu is switched directly here, without ShowModeMenuLater; BeginModeChange has already
    // cancelled a pending timer that could have undone it.
    footer->skillGroup->skillButtonGroupAnimator->SetBool("Hide", true);
    footer->SetArtTabsInteractable(false);
    SkillActionButtonActivate(false);
    footer->menuSiegeRivival->GetObject().SetActive(true);
    AttackButton().GetObject().SetActive(true);
    // The mission's effect and sound are left out during the hunt, whose view would be covered by
    // them.
    if (hasMission && !SpModeCheck()) {
      particleMissionEnemyShipDestroy->GetObject().SetActive(true);
      Play(Sounds()->SeGvgFlowSentence());
    }
  }
  co_await AtLeast(0, waitFunc);
  if (change == modeChange) {
    AttackButton().Unlock();
    AttackButton().Activate(true);
    RevivalButton().Unlock();
    isSetBattleMode = true;
  }
  // Comes before the wait for the mission's effect, so the caller can go on while that still
  // plays.
  if (callback) callback();
  while (hasMission && particleMissionEnemyShipDestroy->IsPlaying()) co_await NextFrame();
  // The siege view appears only once the effect has ended, and needs a check of its own because
  // that wait is the longest chance for a newer change. In an enemy siege it gets the own guild's
  // id, otherwise the enemy's.
  if (change == modeChange) gvgSiegeModeUiView->Activate(delay, isEnemySiege ? ownGuildId : enemyGuildId, isEnemySiege);
}

// The display is set up before the first wait, so no check is needed there. Only the unlocking of
// the revival button after the delay depends on this still being the latest change.
Routine GvgBattleUiManager::ChangeToRecovery(bool isChange, Callback<> callback, Condition waitFunc) {
  const int change = BeginModeChange();
  const float delay = isChange ? recoveryDelay : 0;
  gvgRecoveryModeUiView->Active(delay, ownGuildId);
  ShowModeMenuLater(recoveryMenuDelay, true);
  footer->SetArtTabsInteractable(false);
  AttackButton().GetObject().SetActive(false);
  // Marks the cards as taken. The attack button is hidden above and, with the menu's timer
  // pending, its useCheck stays as it was.
  AllActionButtonActivate(true);
  menu->sheet->partySequenceChangeButton->SetInteractable(false);
  ActivateArrowButton(false);
  ChangeRevivalButton();
  touchScreenButtonView->PositionReset();
  co_await AtLeast(delay, waitFunc);
  if (change == modeChange) RevivalButton().Unlock();
  if (callback) callback();
}

// Shows the siege and revival menu for true and the skill buttons for false, after waitTime. Until
// then modeChangeMenuResetDelay is set and the attack button takes no touches; a second call
// replaces the first.
void GvgBattleUiManager::ShowModeMenuLater(float waitTime, bool view) {
  modeChangeMenuResetDelay = true;
  AttackButton().SetInteractable(false);
  CancelInvoke("ModeMenu");
  Invoke("ModeMenu", waitTime, [this, view] {
    footer->menuSiegeRivival->GetObject().SetActive(view);
    footer->skillGroup->skillButtonGroupAnimator->SetBool("Hide", view);
    AttackButton().SetInteractable(true);
    modeChangeMenuResetDelay = false;
  });
}

Routine GvgBattleUiManager::ModeMenuChangeWithDelay(float waitTime, bool view) {
  ShowModeMenuLater(waitTime, view);
  // This wait is separate from the menu's timer: if a later change cancels the timer, the routine
  // still ends after waitTime.
  co_await Seconds(waitTime);
}

Routine GvgBattleUiManager::OtherModeStartAttackDelay(float waitTime) {
  AttackButton().SetInteractable(false);
  // Has a timer name of its own, so a repeated call starts the delay again without touching the
  // menu's timer.
  CancelInvoke("AttackDelay");
  Invoke("AttackDelay", waitTime, [this] { AttackButton().SetInteractable(true); });
  co_await Seconds(waitTime);
}

void GvgBattleUiManager::ChangeRevivalButton() { RevivalButton().ButtonImageChagne(OwnMode()); }

// --- The player's actions

void GvgBattleUiManager::HoldActions() {
  isAvailableAction = false;
  CancelInvoke("Actions");
  Invoke("Actions", actionDelayTime, [this] { isAvailableAction = true; });
}

Routine GvgBattleUiManager::OnMyActionField() {
  HoldActions();
  // All cards wait here, whereas OnMyActionSkill leaves out the card that was used.
  for (const auto& card : Hand().Cards()) card->coolTime = actionDelayTime;
  co_await Seconds(actionDelayTime);
}

Routine GvgBattleUiManager::OnMyActionSiege() {
  HoldActions();
  NormalActionButtonActivate(true);
  AttackButton().DrainMask(actionDelayTime);
  CancelInvoke("Attack");
  // Frees the button when the mask has drained, as both run for actionDelayTime. Cancelling the
  // earlier timer keeps it from freeing the button in the middle of a new action.
  Invoke("Attack", actionDelayTime, [this] { NormalActionButtonActivate(false); });
  co_await Seconds(actionDelayTime);
}

Routine GvgBattleUiManager::OnMyActionRecovery() {
  Play(Sounds()->SeRevival());
  HoldActions();
  RevivalButton().StartCoolTime();
  co_await Seconds(actionDelayTime);
}

void GvgBattleUiManager::NormalAttackButtonUse() { AttackButton().CoolTimeSet(); }
bool GvgBattleUiManager::IsAvableActionCheck() const { return isAvailableAction; }

void GvgBattleUiManager::AllActionButtonActivate(bool active) {
  SkillActionButtonActivate(active);
  NormalActionButtonActivate(active);
}

void GvgBattleUiManager::NormalActionButtonActivate(bool active) {
  // While the menu's timer is pending the call does nothing, and the state asked for is not
  // remembered.
  if (!modeChangeMenuResetDelay) AttackButton().useCheck = active;
}

void GvgBattleUiManager::SiegeShipTouchEffectView(Vector3 hitPos, ToFrontCamera getPos) {
  const auto effect = Instantiate(Ref<Engine::Effect>(uiResourceManager->touchShipEffect), &mainView->GetObject());
  effect->GetObject().GetTransform().SetWorldPosition(getPos(hitPos));
  // The effect removes itself when it ends, so nobody needs to keep hold of it.
  effect->onEnd.Add([effect] { effect->GetObject().Destroy(); });
}

Routine GvgBattleUiManager::autoMaskClear(float delay) {
  Animator* const masks[] = {&Hand().AutoModeMask(), menu->sheet->autoModeMaskMenu.Get()};
  // Only masks on show are told to end; the objects are switched off after the delay, which leaves
  // time for their closing animation.
  for (Animator* mask : masks)
    if (mask->GetObject().IsActiveSelf()) mask->SetBool("End", true);
  CancelInvoke("Masks");
  Invoke("Masks", delay, [this] {
    Hand().AutoModeMask().GetObject().SetActive(false);
    menu->sheet->autoModeMaskMenu->GetObject().SetActive(false);
  });
  co_await Seconds(delay);
}

// --- The hunt for SP

void GvgBattleUiManager::SpRecoveryMode(bool enable, bool isEnd) {
  const auto own = Members::FindOwn();
  // Entering needs the player's member for the SP gauge. Leaving works without one, so that the
  // hunt can always be closed when the member is gone.
  if (IsSpectate || (enable && !own)) return;
  const GvgBattleSiegeMode siegeMode = OwnMode();
  const bool isPreparing = UltimateStatusType() == static_cast<int>(GvgBattleUltimateArtStatusType::PrePare);
  // The effect returns only when the hunt is left in the field, before the end, with the ultimate
  // art still being prepared.
  SetUltimateArtEffectV2(!enable && !isEnd && isPreparing && siegeMode == GvgBattleSiegeMode::Field);
  SetUltimateArtEffectV2Volume(false);
  // The old value is kept because this may be called with false when no hunt was on, and
  // LeaveSpMode treats that case differently.
  const bool wasHunting = std::exchange(GvgBattleModeCheck::isSpMode, enable);
  // These views stay in the scene during the hunt, so they must let touches through to what lies
  // beneath.
  for (Component* hidden : std::initializer_list<Component*>{
           gods->ultimateArtStatusView.Get(), gods->ultimateArtBuffIconOwn.Get(), gods->ultimateArtBuffIconEnemy.Get(),
           ownArtTimer.Get(), enemyArtTimer.Get(), ownEternalArtView.Get(), enemyEternalArtView.Get(), menu.Get()})
    hidden->GetObject().NeedComponent<CanvasGroup>()->SetBlocksTouches(!enable);
  if (enable)
    EnterSpMode(own);
  else
    LeaveSpMode(siegeMode, isEnd, wasHunting);
  // Must come after the switch, since CanChangeDeck refuses during the hunt.
  SetDeckChangeButton();
  SetDeckChangeBadge();
}

void GvgBattleUiManager::EnterSpMode(const GvgBattleGuildMemberModel& own) {
  // A closing routine left from the last hunt would otherwise switch off the view that is opened
  // here.
  closeWindowAsync.Stop();
  gods->HideForHunt();
  SetSpModeCloseButton(true);
  footer->footerGroupAnimator->SetBool("Hide", true);
  menu->Close();  // it would hold up the hunt, and its button goes
  if (startGvgAnimation) startGvgAnimation->GetObject().SetActive(false);
  footer->autoPlayButtonBaseMenu->SetInteractable(false);
  if (OwnMode() == GvgBattleSiegeMode::Field) touchScreenButtonView->SlideToCenterPos();
  touchScreenButtonView->GetObject().SetActive(false);
  // Kept for SpRecoveryModeGetSp, which is told only the new amount and not the maximum.
  spModeCheckValueMax = own->gvgSpMax;
  spModeView->mySpGaugeSpMode->Show(own->gvgSp, own->gvgSpMax);
  sceneCanvasVisible->Play("SceneVisibleSP");
  spModeView->GetObject().SetActive(true);
  CurrentScreen::Send<IGvgBattleUiEventHandler>([](auto& screen) { screen.OnOpenSpRecovery(); });
}

void GvgBattleUiManager::LeaveSpMode(GvgBattleSiegeMode siegeMode, bool isEnd, bool wasHunting) {
  const bool isField = siegeMode == GvgBattleSiegeMode::Field;
  gods->ShowAfterHunt(isField);
  SetSpRecoveryButtonCoolTime(actionDelayTime * backDelayShare);
  SlideScreen(true);
  footer->footerGroupAnimator->SetBool("Hide", false);
  footer->autoPlayButtonBaseMenu->SetInteractable(true);
  if (isField) touchScreenButtonView->GetObject().SetActive(true);
  // The reset is left out only when the battle ends and no hunt was on, as there is then nothing
  // to bring back.
  if (!isEnd || wasHunting) sceneCanvasVisible->Play("SceneVisibleReset");
  spModeView->headerBackgroundImage->SetTrigger("Close");
  // Stopped before it is started again, so one routine at most waits to close the view.
  closeWindowAsync.Stop();
  closeWindowAsync = StartTask(CloseWindowAsync());
  CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { screen.OnCloseSpRecovery(siegeMode, isEnd); });
  Play(Sounds()->SeCommonWarpEffect());
}

Routine GvgBattleUiManager::CloseWindowAsync() {
  while (sceneCanvasVisible->CurrentState().IsName("SceneVisibleReset")) co_await NextFrame();
  // Switched off only after the reset animation, so the view isn't cut away while it plays. If the
  // animator is in another state, this happens at once.
  spModeView->GetObject().SetActive(false);
}

void GvgBattleUiManager::SpRecoveryModeGetSp(int val) {
  // With a maximum of 100, a value of 120 is shown as 100 and counts as full. The flag makes
  // SpRecoveryBackDelay skip the cool time.
  if (val >= spModeCheckValueMax) {
    val = spModeCheckValueMax;
    Log::Debug("Full SP! End!!");
    spModeView->spModeCloseButton->viewCheck = false;
    spFullFlag = true;
  }
  spModeView->mySpGaugeSpMode->Show(val, spModeCheckValueMax);
}

void GvgBattleUiManager::SpRecoveryGetSp(const std::string& val, float typeSize, Ref<SceneObject> target) {
  PlainColumn::Dissolve(*uiSceneCameraGroup->getSpViewContainer);  // labels stand over what was hunted
  const auto label = Instantiate(spRecoveryModeGetTextPrefab, uiSceneCameraGroup->getSpViewContainer.Get());
  SceneObject& object = label->GetObject();
  object.SetActive(true);
  object.GetTransform().SetScale({typeSize, typeSize});
  StartTask(FollowTarget(&object, target));
  // A size above 1 marks a larger gain and turns the label red.
  if (typeSize > 1) label->Message()->SetColor({1, 0, 0, 1});
  label->Message()->SetText(val);
}

void GvgBattleUiManager::SetSpRecoveryButton(bool interactable) {
  // While spReplayWaitFlag is set, a request to open the button is refused, whoever makes it.
  footer->spRecoveryButon->SetInteractable(interactable && !spReplayWaitFlag);
}

void GvgBattleUiManager::SetSpRecoveryButtonCoolTime(float coolTime) {
  spReplayWaitFlag = true;
  // An older delay would clear the flag too early and open the button before the new cool time is
  // over.
  spRecoveryBackDelayAsync.Stop();
  spRecoveryBackDelayAsync = StartTask(SpRecoveryBackDelay(coolTime));
  SetSpRecoveryButton(false);
}

Routine GvgBattleUiManager::SpRecoveryBackDelay(float delay) {
  constexpr float earlier = 0.1f;
  auto own = Members::FindOwn();
  if (own && !spFullFlag && own->gvgSp < own->gvgSpMax) footer->spRecoveryButon->CoolTime(delay);
  // The wait ends 0.1 seconds before the cool time does: for a delay of 2 the button is decided on
  // after 1.9.
  co_await Seconds(delay - earlier);
  // Cleared before the call below, because SetSpRecoveryButton refuses as long as spReplayWaitFlag
  // is set.
  spFullFlag = spReplayWaitFlag = false;
  // Looked up again, since the member or its SP may have changed during the wait. With full SP, or
  // under the computer's control, the button stays shut.
  own = Members::FindOwn();
  SetSpRecoveryButton(own && own->gvgSp < own->gvgSpMax && !own.IsAi());
}

void GvgBattleUiManager::SetSpModeCloseButton(bool interactable) {
  spModeView->spModeCloseButton->SetInteractable(interactable);
}

}  // namespace Varek::Manager::GvgBattle
