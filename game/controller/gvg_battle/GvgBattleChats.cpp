/*
 * Connects the battle's screen to the fighters' chat and the spectators' chat, and decides which
 * one a message goes to. The fighters' chat is set up by ChatInit, the spectators' chat on demand
 * by VOZChatInit. A switch shows one panel, hides the other, and lets the spectators' chat listen
 * only while it is shown. Sending, closing and stamps then depend on the player's role and on
 * which panel is open.
 */
#include "engine/data/Text.h"
#include "game/controller/chat/BattleChatExtension.h"
#include "game/controller/chat/VozChatControllerExtension.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

// The screen's side of the two chats: fighters write to their battle, spectators of the championship to the guild that
// they cheer for. Who fights in a battle that others watch has both, and one of them is open.
namespace Varek::Controller::GvgBattle {

// --- Fighters

Routine GvgBattleController::ChatInit(std::string reflectorUrl) {
  const auto panel = uiManager->BattleChatTop();
  // A display may come without this panel; the chat is then initialized with an empty one.
  if (panel) {
    panel->SetGvgBattleUiManager(uiManager);
    panel->SetPlayManager(playManager);
  }
  co_await battleChat->Initialize(BattleChatTopView::GameType::Gvg, panel, std::move(reflectorUrl), {}, ShowErrors());
}

void GvgBattleController::OnGetChatList() {
  battleChat->SetRoom(CurrentBattle().GvgChatRoom(), reflectorRoom.Shared());
}

void GvgBattleController::OnSetMessagePin(bool isSet) { uiManager->BattleChatTop()->SetMessagePinButton(isSet); }

// --- Spectators

bool GvgBattleController::IsVozChatOpen() const {
  const auto panel = uiManager ? uiManager->VOZChatTop() : nullptr;
  return panel && panel->IsDisplayVozChat();
}

Routine GvgBattleController::VOZChatInit() {
  const auto panel = uiManager->VOZChatTop();
  // Needs the panel and the data of a watched battle, and runs only once: later openings only
  // start to listen again.
  if (!panel || !spectateInitData || vozChat->IsInitialized()) co_return;
  const bool isWatching = IsRealTimeSpectator();
  const auto battlePanel = uiManager->BattleChatTop();
  // The spectators' chat also gets the fighters' input parts, if that panel exists.
  vozChat->SetView(panel, battlePanel ? Ref<InputChatPartsView>(battlePanel->chatInputParts) : nullptr);
  co_await vozChat->Initialize(
      {.battleNum = spectateInitData->battleNum,
       .gvgDataId = spectateInitData->gvgDataId,
       .guildDataId = spectateInitData->ownGuildId,
       .isTranslateEnabled = IsVOZTournament() && isWatching,
       .enableGlobalNgWord = IsVOZTournament(),
       .isRealTimeSpectator = isWatching},
      [] {}, ShowErrors());
}

void GvgBattleController::OnVOZOpenChatButton(bool isBattleChat) {
  const auto battlePanel = uiManager->BattleChatTop();
  const auto spectatorPanel = uiManager->VOZChatTop();
  if (!battlePanel || !spectatorPanel || battlePanel->IsClosing()) return;
  // Tells the first opening, which has to initialize the chat, from later ones, which clear the
  // panel and listen again.
  const bool wasOpened = vozChat->IsInitialized();
  // Stopped in both directions, so a switch to the battle's chat leaves nothing listening, and the
  // restart below never runs on top of an older one.
  vozChat->ListenStop();
  battlePanel->DisplayChatField(isBattleChat);
  spectatorPanel->GetObject().SetActive(!isBattleChat);
  spectatorPanel->SetIsDisplayVozChat(!isBattleChat);
  if (isBattleChat) return;
  if (!wasOpened) {
    StartTask(VOZChatInit());
    return;
  }
  spectatorPanel->Reset();
  vozChat->ListenStart();
}

void GvgBattleController::OnPreCloseChatList() {
  if (!IsRealTimeParticipant()) return;
  // Puts the fighter back on the battle's chat. This returns early if a panel is missing or the
  // battle's panel is already closing, so the spectators' panel is hidden once more below.
  OnVOZOpenChatButton(true);
  if (const auto panel = uiManager->VOZChatTop()) panel->GetObject().SetActive(false);
}

void GvgBattleController::OnCloseVOZChat() {
  if (!IsRealTimeParticipant() || !IsVozChatOpen()) return;
  if (const auto panel = uiManager->BattleChatTop()) panel->CloseChatField();
}

void GvgBattleController::OnChangeTranslate(bool isTranslate) {
  if (const auto panel = uiManager->VOZChatTop()) panel->ChangeTranslate(isTranslate);
}

void GvgBattleController::OnOpenReport(const GvgBattleSpectateChatRecord& record) {
  OnShowPopup(VOZChatContractInputData::PopupName, VOZChatContractInputData{record});
}

void GvgBattleController::OnReportMessage(const GvgBattleSpectateChatRecord& record, const std::string& report,
                                          Ref<View::Common::PopupView> popupView) {
  GvgBattleApi::ReportVOZChat(
      report, record.messageId,
      [popupView, name = record.userName](const auto&) { BattleChatExtension::ThankForReport(popupView, name); },
      ShowErrors());
}

// --- Both

void GvgBattleController::OnSendMessage(const std::string& message, int messageType) {
  // The role decides. A spectator writes straight to the spectators' chat; a fighter writes to the
  // battle, unless the spectators' panel is open. In that case the text would leave the battle's
  // circle, so the player is asked first.
  const std::string text = Trim(message);
  if (IsRealTimeSpectator()) return vozChat->OnSendMessage(text, messageType, IsGvgPlayerSpectator());
  if (!IsRealTimeParticipant() || !IsVozChatOpen()) return battleChat->Send(text, messageType);
  // Keeps the question from appearing for a message of nothing but spaces.
  if (text.empty()) return;
  const auto send = [=, this] { vozChat->OnSendMessage(text, messageType, true); };
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{
                  .description = LocalizationManager::Localize(
                      52362, "こちらは観戦チャットへの書き込みです。\nコメントを送信してよろしいですか？"),
                  .okAct = send,
                  .cancelAct = Guarded(this, [=, this] { vozChat->GiveBack(text, messageType); })});
}

void GvgBattleController::OnCloseChatStampTemplate() {
  if (IsRealTimeSpectator()) {
    if (const auto panel = uiManager->VOZChatTop()) panel->chatInputParts->CloseChatStampTemplate();
  } else if (battleChat->Panel()) {
    battleChat->Panel()->chatInputParts->CloseChatStampTemplate();
  }
}

}  // namespace Varek::Controller::GvgBattle
