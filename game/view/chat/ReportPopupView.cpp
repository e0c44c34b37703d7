/*
 * Carries a player's report on a chat message from the form to the current screen. Each subclass's
 * SetData keeps a copy of the reported record and gives the author's name to the shared base,
 * which also hides the error text. A press of the report button then runs ReportMessage, which
 * checks the length and calls the subclass's Send. That hands the record, the text and the popup
 * itself to the screen's event interface.
 */
#include "game/view/chat/ReportPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgWGCUIEventHandler.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Chat {

PREFAB("Prefab/Varek/CommonPopup/ChatContractInputPopup", ChatContractInputPopupView);
PREFAB("Prefab/Varek/CommonPopup/VOZChatContractInputPopup", VOZChatContractInputPopupView);
PREFAB("Popup/Mypage/WorldChatContractInputPopup", WorldChatContractInputPopupView);

static constexpr TextKey question{20757};

void ReportPopupView::OnCreate() {
  // The event's argument is dropped, since ChatContractInputOnEndEdit reads the field itself.
  chatContractInput->onEndEdit.Add([this](const auto&) { ChatContractInputOnEndEdit(); });
  reportButton->onClick.Add({this, &ReportPopupView::ReportMessage});
}

void ReportPopupView::SetChatContractInputPopupView(const std::string& userName) {
  chatContractUserNameText->SetText(question(WithoutEffect(userName)));
  SetChatContractErrorView(false);
}

void ReportPopupView::SetChatContractErrorView(bool isError) { chatContractErrorText->GetObject().SetActive(isError); }

void ReportPopupView::ReportMessage() {
  const std::string report = chatContractInput->GetText();
  const int length = Utf16Length(report);
  // Both limits are allowed: 4 and 100 pass, while 3 and 101 show the error and send nothing. The
  // count is in UTF-16 units, so an emoji outside the basic plane counts as two.
  if (length < MinLength || length > MaxLength) return SetChatContractErrorView(true);
  Send(report);
}

// Blanks at the ends don't help to reach the minimum: two letters with two spaces on each side
// shrink from 6 to 2 and are refused.
void ReportPopupView::ChatContractInputOnEndEdit() { chatContractInput->SetText(Trim(chatContractInput->GetText())); }

// --- Each kind of message

bool ChatContractInputPopupView::SetData(const BaseInitialData& data) {
  const auto* reported = data.As<ChatContractInputData>();
  // Data of another type is refused before any field is touched.
  if (!reported) return false;
  message = reported->message;
  SetChatContractInputPopupView(message.userName);
  return true;
}

void ChatContractInputPopupView::Send(const std::string& report) {
  // The text refers to a local of ReportMessage, so a screen that goes on working after this call
  // needs a copy of its own.
  CurrentScreen::Send<EventHandler::Chat::IContractEventHandler>(
      [&](auto& screen) { screen.OnReportMessage(message, report, this); });
}

bool VOZChatContractInputPopupView::SetData(const BaseInitialData& data) {
  const auto* reported = data.As<VOZChatContractInputData>();
  if (!reported) return false;
  record = reported->record;
  SetChatContractInputPopupView(record.userName);
  return true;
}

void VOZChatContractInputPopupView::Send(const std::string& report) {
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgWGCUIEventHandler>(
      [&](auto& screen) { screen.OnReportMessage(record, report, this); });
}

bool WorldChatContractInputPopupView::SetData(const BaseInitialData& data) {
  const auto* reported = data.As<InitialData>();
  if (!reported) return false;
  worldChatData = reported->worldChatData;
  SetChatContractInputPopupView(worldChatData.userName);
  return true;
}

void WorldChatContractInputPopupView::Send(const std::string& report) {
  CurrentScreen::Send<IWorldChatEvents>([&](auto& screen) { screen.ReportMessage(worldChatData, report, this); });
}

}  // namespace Varek::View::Chat
