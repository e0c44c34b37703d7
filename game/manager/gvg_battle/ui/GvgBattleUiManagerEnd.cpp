/*
 * Puts the guilds' points, the cut-in for a destroyed ship, the telop and the result on the
 * display, and opens, closes or hides its windows and layers. Values come in as arguments or from
 * a push and go straight to the header, the siege view or the result views; little is kept between
 * calls. What is kept matters: the ship flag is used up when read, and the telop compares each
 * push with the one before. ResultEffectView first clears popups, windows and SP recovery, then
 * shows the outcome and chooses the mask that covers the battle.
 */
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/battle/BattleConfig.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

// How the guilds stand, and how the battle ends; with what covers and uncovers the display as a whole.
namespace Varek::Manager::GvgBattle {

using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using Telop = View::Chat::VOZChatTopView::TelopTextType;

namespace {
constexpr float OneShotViewTimeInTelop = 5, resultButtonDelay = 3.5f;
constexpr double endForDebug = 5, cutinTime = 3;  // seconds

// Recovery counts as siege here, so going from one to the other doesn't look like a return to the
// field to the telop.
bool IsSiege(GvgBattleSiegeMode mode) {
  return mode == GvgBattleSiegeMode::Siege || mode == GvgBattleSiegeMode::Recovery;
}
}  // namespace

// --- Points and ships

void GvgBattleUiManager::UpdateGauge(int ownGuildPoint, int enemyGuildPoint) {
  headerContainer->UpdateGauge(ownGuildPoint, enemyGuildPoint);
}

// The texts and the gauge are set from the same two numbers, so they agree after each call.
void GvgBattleUiManager::UpdateTotalPointForRealTime(int ownGuildPoint, int enemyGuildPoint) {
  headerContainer->ownGuildInfo->UpdateTotalPointText(ownGuildPoint);
  headerContainer->enemyGuildInfo->UpdateTotalPointText(enemyGuildPoint);
  UpdateGauge(ownGuildPoint, enemyGuildPoint);
}

void GvgBattleUiManager::GuildShipHpCheck() {
  Log::Warning("ギルドシップは破壊されたのか？ {}", enemyGuildShipDestroyed ? "True" : "False");
  // Reading the flag also clears it, so one destroyed ship gives one cut-in however often this is
  // called.
  if (!std::exchange(enemyGuildShipDestroyed, false)) return;
  const auto cutin = Instantiate(uiResourceManager->guildShipDestroySuccessCutin, &mainView->GetObject());
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
  // The count needs both the own guild's model and the released content. Lacking either, the
  // cut-in is still shown, but only gets its position.
  if (guild && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2)) {
    cutin->SetWinCount(guild->siegeWinCount);
  } else {
    cutin->SetLocalPosition();
  }
  Tween::Delay(cutinTime).SetTarget(cutin).OnComplete([cutin] { cutin->GetObject().Destroy(); });
}

void GvgBattleUiManager::ShowSiegeDamage(int attackDamage, bool isMyCharacter) {
  gvgSiegeModeUiView->ShowDamage(attackDamage, 0, Config::Battle::BattleConfig::GvgSiegeDamageSize, isMyCharacter);
}

void GvgBattleUiManager::LocalizeDownShipEffectImage() {
  particleMissionEnemyShipDestroy->SetWords(LocalizationManager::Localize(923621));
}

// --- The telop over a battle that is watched live

void GvgBattleUiManager::UpdateVOZTelopText(const GvgBattleSystemScheduleInfoRes& res) {
  if (!vozChatTop) return;
  // Negative before the start: 90 seconds ahead gives -1:30 and Standby, 40 seconds ahead gives
  // -0:40 and the one-minute text. The exact start, zero, still belongs to the latter.
  const TimeSpan elapsed = gvgTime - gvgStartTime;
  if (elapsed <= TimeSpan(0, -1, 0)) return vozChatTop->SetTelopText(Telop::Standby, 0);
  if (elapsed <= TimeSpan()) return vozChatTop->SetTelopText(Telop::OneMinuteBeforeStart, 0);
  // A push without a situation leaves the telop and the two remembered values as they are.
  if (!res.gvgSituationHistory) return;
  const auto& situation = *res.gvgSituationHistory;
  // This returns before the remembered values are written, so the next ordinary push is compared
  // with the last one before the god's attack.
  if (const auto& god = situation.ultimateArt; god && god->Status() == GvgBattleUltimateArtStatusType::AttackEff) {
    const bool isOwn = god->winGuildDataId == ownGuildId;
    return vozChatTop->SetTelopText(isOwn ? Telop::WinUltimateArt : Telop::LoseUltimateArt, OneShotViewTimeInTelop);
  }
  int ownPoints = 0, enemyPoints = 0;
  // Whatever isn't the own guild is taken for the enemy. A guild that isn't listed stays at 0, and
  // equal points are no win.
  for (const auto& guild : situation.guild) (guild.guildDataId == ownGuildId ? ownPoints : enemyPoints) = guild.point;
  const bool isWin = ownPoints > enemyPoints;
  const bool isSiege = situation.gvgData && IsSiege(static_cast<GvgBattleSiegeMode>(situation.gvgData->siegeMode));
  // The lead has to change between the last push of a siege and the first one after it. Say 1000
  // to 1200 in the siege, then 1500 to 1200 in the field: Reversal for 5 seconds. On the next push
  // the siege is no longer the state before, so the text is Blank. A lead already gained at the
  // last siege push gives no reversal.
  const bool isReversal = !isSiege && isSiegeOrRecoveryBefore && isWin && !isWinBefore;
  vozChatTop->SetTelopText(isReversal ? Telop::Reversal : Telop::Blank, isReversal ? OneShotViewTimeInTelop : 0);
  isWinBefore = isWin;
  isSiegeOrRecoveryBefore = isSiege;
}

// --- The end

void GvgBattleUiManager::ResultEffectView(EndType endType, bool isRealTimePlay, bool isVOZTournament) {
  ClearPopup();
  SpRecoveryMode(false, true);
  if (replayPopupCoverImage) replayPopupCoverImage->GetObject().SetActive(false);
  footer->skillGroup->artListViewGroup->isEnd = true;
  // Set on every call and not just switched on: when the outcome follows a call with Judge, the
  // sign goes away again.
  results->nowJudging->GetObject().SetActive(endType == EndType::Judge);
  if (endType == EndType::Judge) results->nowJudging->Play();
  if (endType == EndType::Lose) {
    (isRealTimePlay ? results->resultLoseForRealTimePlay : results->resultLose)->GetObject().SetActive(true);
    SoundManager::Instance()->Play(DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>()->SeBattleLose());
  }
  if (endType == EndType::Win) {
    (isRealTimePlay ? results->resultWinForRealTimePlay : results->resultWin)->GetObject().SetActive(true);
    Se::SeManager::PlayGvgVictorySe();
  }
  // Fighters keep the menu and the chats, and nothing else.
  const int behindMenu = menu->GetObject().SiblingIndex();
  // Taking the menu's index puts the results directly behind it: with the menu at 12 and the
  // results at 15, the results become 12 and the menu 13. Once they are behind it the condition
  // fails, so a second call moves nothing.
  if (isRealTimePlay && !IsSpectate && results->GetObject().SiblingIndex() > behindMenu)
    results->GetObject().SetSiblingIndex(behindMenu);
  // The battle played live ends here, with its own mask and no delayed button. A tournament win
  // goes on to the ordinary mask.
  if (isRealTimePlay && !(endType == EndType::Win && isVOZTournament))
    return results->resultBackgroundMaskForRealTimePlay->SetActive(true);
  results->resultBackgroundMask->GetObject().SetActive(true);
  // The mask covers the battle at once but is armed only by ActivateResultButton, 3.5 seconds
  // later. After a tournament win that task isn't started, so the mask stays unarmed here.
  results->resultBackgroundMask->Arm(false);
  if (endType != EndType::Win || !isVOZTournament) StartTask(ActivateResultButton());
}

Routine GvgBattleUiManager::ActivateResultButton() {
  co_await Seconds(resultButtonDelay);
  results->resultBackgroundMask->Arm(true);
}

void GvgBattleUiManager::SetResultTextForRealTime(bool isParticipant) {
  results->gvgBattleRealTimeResultView->SetResultView(isParticipant);
}

void GvgBattleUiManager::SetButtonsOffForRealTimeParticipant() {
  const auto& buttons = menu->sheet;
  buttons->partySequenceChangeButton->SetInteractable(false);
  buttons->ultimateArtInfoButton->SetInteractable(false);
  buttons->notifyToGuildMemberButton->SetInteractable(false);
  buttons->battleLogButton->SetInteractable(false);
  buttons->deckChangeButton->SetInteractable(false);
}

void GvgBattleUiManager::ActivateNotifyToGuileMemberButton(bool enable) {
  menu->sheet->notifyToGuildMemberButton->SetInteractable(enable);
}

void GvgBattleUiManager::EndBattleForDebug() {
  isBattleEndTimeForDebug = true;
  // With a limit of 21:00:00 the clock jumps to 20:59:55. The flag above keeps later pushes from
  // setting it back.
  gvgTime = gvgTimeLimit.AddSeconds(-endForDebug);
}

// --- The log

void GvgBattleUiManager::GetBattleHistoryWithType(HistoryType type) {
  // The window opens in its loading state; the entries are handed over separately, through
  // BattleLogInit.
  battleLogWindow->GetObject().SetActive(true);
  battleLogWindow->DispLoading();
  battleLogWindow->OpenWindow();
  battleLogWindow->TabSelected(static_cast<int>(type));
}

void GvgBattleUiManager::BattleLogInit(const Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes& data) {
  battleLogWindow->Init(data);
}

// --- The display as a whole

Ref<View::Chat::BattleChatTopView> GvgBattleUiManager::BattleChatTop() const { return battleChatTop; }
Ref<View::Chat::VOZChatTopView> GvgBattleUiManager::VOZChatTop() const { return vozChatTop; }
void GvgBattleUiManager::OnReplayShowTargetButton(bool isOn) {
  if (gvgReplayFooterPartsView) gvgReplayFooterPartsView->OnShowTargetButton(isOn);
}

// Searches the current screen's scene root by root, inactive objects included, and returns the
// first list found. The result is empty without a screen or a list, so callers have to test it.
Ref<View::Common::PopupList> GvgBattleUiManager::Popups() const {
  const auto screen = CurrentScreen::Get();
  if (!screen) return {};
  for (const SceneObject* root : screen->GetScene()->Roots())
    if (const auto popups = root->GetComponentInChildren<View::Common::PopupList>(true)) return popups;
  return {};
}

// An open chat doesn't count here, although CloseWindow closes it.
bool GvgBattleUiManager::IsOpenAnyWindow() const {
  return battleLogWindow->IsOpen() || menu->menuGroup->IsOpen() || CurrentScreen::IsOpenPopup();
}

void GvgBattleUiManager::ClearPopup() {
  // The number of popups is read once, so this loop ends even if hiding one doesn't lower the
  // count at once.
  if (const auto popups = Popups())
    for (int left = popups->ActivePopupCount(); left > 0; left--) CurrentScreen::HidePopup(popups->Popup());
  // Each round closes one window. A window has to report itself closed as soon as it is told to
  // close, or this would never end.
  while (CloseWindow()) {
  }
}

bool GvgBattleUiManager::CloseWindow() {
  if (battleLogWindow->IsOpen())
    battleLogWindow->CloseWindow();
  else if (battleChatTop && battleChatTop->IsOpen())
    battleChatTop->CloseChatField();
  else if (menu->menuGroup->IsOpen())
    menu->Close();
  else
    return false;
  return true;
}

Direction GvgBattleUiManager::GetScreenDirection() const { return touchScreenButtonView->ScreenDirection(); }

void GvgBattleUiManager::SlideScreen(bool enable) {
  // While SP is being recovered the touch area keeps its present state, whichever way the caller
  // wants it.
  if (SpModeCheck()) return;
  const auto area = touchScreenButtonView->TouchScreenButtonImage();
  area->SetEnabled(enable);
  // Set on each call, so that enabling the area never makes its image visible.
  area->SetAlpha(0);
}

void GvgBattleUiManager::ActivateArrowButton(bool enable) { touchScreenButtonView->ArrowButtonVisibleChange(enable); }
void GvgBattleUiManager::HeaderInit() { headerContainer->SlideIn(); }

// Hiding keeps the panels' tasks alive, which switching them off would end.
void GvgBattleUiManager::ActivateOtherCameras(bool set) { uiSceneCameraGroup->group->SetAlpha(set ? 1 : 0); }

// A toggle: any visible alpha, even a partial one, becomes 0, and the next call gives full 1.
void GvgBattleUiManager::UiCameraOffForDebug() { mainUICamera->SetAlpha(mainUICamera->Alpha() > 0 ? 0 : 1); }

// The effect hangs under the header and destroys its own object when it ends, so callers keep no
// reference. Each call makes a new one, and several can run at once.
void GvgBattleUiManager::CreateHeaderEffect(const Ref<Engine::Effect>& original) {
  const auto effect = Instantiate(original, &headerContainer->GetObject());
  effect->onEnd.Add([effect] { effect->GetObject().Destroy(); });
}
void GvgBattleUiManager::CreateSoulDischarge01Effect() { CreateHeaderEffect(uiResourceManager->soulDischarge01Effect); }
void GvgBattleUiManager::CreateSoulDischarge02Effect() { CreateHeaderEffect(uiResourceManager->soulDischarge02Effect); }
void GvgBattleUiManager::CreateSoulDischarge01LeftEffect() {
  CreateHeaderEffect(uiResourceManager->soulDischarge01LeftEffect);
}

}  // namespace Varek::Manager::GvgBattle
