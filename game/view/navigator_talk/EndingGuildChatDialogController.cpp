/*
 * Connects to the chat relay, enters the player's guild room, offers a dialog for one message and
 * leaves again. Opening, sending and closing are routines that share the handle step: opening and
 * closing stop whatever runs, while sending gives way to it. Answers arrive in callbacks that fill
 * a shared value, and the routine waits for that value no longer than patience allows. The talk
 * itself goes on once isSendedMessage is true, by sending or by declining.
 */
#include "game/view/navigator_talk/EndingGuildChatDialogController.h"

#include "engine/data/Text.h"
#include "framework/game_lib/KeywordFilter.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/NGWordConfig.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/InputFilter.h"
#include "game/global/language/TextKey.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::View::NavigatorTalk {

using namespace Config;

namespace {

constexpr double patience = 8;  // seconds for each answer
constexpr int textMessage = 0, guildRoom = static_cast<int>(ChatRoomType::Guild);
constexpr TextKey notSentText{918305};

using Verdict = std::optional<KeywordFilter::Result>;

// An empty verdict equals neither value, so a check without an answer counts as not passed.
bool Passes(Verdict verdict) { return verdict == KeywordFilter::Result::GRAY || verdict == KeywordFilter::Result::OK; }

}  // namespace

void EndingGuildChatDialogController::OnCreate() {
  dialogObj->messageField->onValueChanged.Add({this, &EndingGuildChatDialogController::OnChangeInput});
  ErrorPopup->okBtn->onClick.Add({this, &EndingGuildChatDialogController::HideErrorDialog});
}

void EndingGuildChatDialogController::InitAndShowDialog() {
  GetObject().SetActive(true);
  // A closing still under way would otherwise hide the object after it has been opened again.
  step.Stop();
  step = StartTask(Open());
}

Routine EndingGuildChatDialogController::Open() {
  isSendedMessage = false;
  const EventMaskCanvasScope mask(MaskType::Api);
  auto& relay = ReflectorConnector::Instance();
  chat->ReflectorUrl = EnvironmentDefine::GetReflectorConnectionUrl(ReflectorType::Chat, "");
  relay.Open(chat->ReflectorUrl);
  co_await UntilOrAfter(patience, [&] { return relay.IsOpen() || relay.HasGivenUp(); });
  // The dialog opens even without a connection, so that the player can decline; Send then finds no
  // room and shows the error box.
  if (relay.IsOpen()) co_await EnterGuildRoom();
  // Text already in the field raises no change, so the send button is set by hand.
  OnChangeInput(dialogObj->messageField->GetText());
  ShowDialog();
}

Routine EndingGuildChatDialogController::EnterGuildRoom() {
  // The callbacks share ownership of the flag, since they may come after the wait has run out and
  // this routine's locals are gone.
  const auto isOver = MakePtr<bool>(false);
  // Accepts any argument, so it can serve as the callback of both requests and also end the wait
  // when there is no guild room.
  const auto end = [isOver](const auto&) { *isOver = true; };
  const auto enter = [=, this](const std::vector<ChatRoom>& rooms) {
    const auto roomGuild = std::ranges::find(rooms, guildRoom, &ChatRoom::roomType);
    if (roomGuild == rooms.end()) return end(rooms);
    chat->EnterRoom(roomGuild->roomId, end, {});
  };
  chat->GetRoomList(Guarded(this, enter), end);
  co_await UntilOrAfter(patience, [&] { return *isOver; });
}

void EndingGuildChatDialogController::SendGuildChat(const std::string& message) {
  // Drops blank text, a press while another step runs, and anything after the message was sent or
  // declined.
  if (!step.IsRunning() && !isSendedMessage && !IsBlank(message)) step = StartTask(Send(Trim(message)));
}

Routine EndingGuildChatDialogController::Send(std::string text) {
  if (chat->EnteredRoomId <= 0) co_return ShowErrorDialog(notSentText());
  const EventMaskCanvasScope mask(MaskType::Api);
  // FilterString has already shown its own error box, so nothing is added here.
  if (!co_await FilterString(text)) co_return;
  const auto verdict = MakePtr<Verdict>();
  chat->SendTextMessageToReflector(chat->EnteredRoomId, text, textMessage, guildRoom,
                                   [verdict](auto result) { *verdict = result; });
  co_await UntilOrAfter(patience, [&] { return verdict->has_value(); });
  if (!*verdict) co_return ShowErrorDialog(notSentText());
  // Ends the wait in NavigatorLineLoop::Show; after an error it stays false, and the player may
  // try again or decline.
  isSendedMessage = true;
}

RoutineOf<bool> EndingGuildChatDialogController::FilterString(std::string str) {
  const auto verdict = MakePtr<Verdict>();
  // When Filter returns false there is no wait, and a verdict still empty is refused with
  // notSentText.
  if (KeywordFilter::Filter(InputFilter::TextFilter(str, true), [verdict](auto result) { *verdict = result; }))
    co_await UntilOrAfter(patience, [&] { return verdict->has_value(); });
  if (!Passes(*verdict)) ShowErrorDialog(*verdict ? NGWordConfig::Refusal(**verdict) : notSentText());
  co_return Passes(*verdict);
}

void EndingGuildChatDialogController::ShowErrorDialog(const std::string& text) {
  ErrorPopup->ErrorPopupText->SetText(text);
  ErrorPopup->GetObject().SetActive(true);
}

void EndingGuildChatDialogController::CloseDialog() {
  // ConversationViewParts calls this for ordinary lines too, so an unopened dialog must cost
  // nothing.
  if (!GetObject().IsActive()) return;
  // Hidden at once, although leaving the room may take several seconds more.
  dialogObj->GetObject().SetActive(false);
  HideErrorDialog();
  step.Stop();
  step = StartTask(Close());
}

// The room is left while the relay is still open, and the object goes last: once it is inactive,
// CloseDialog has nothing more to do.
Routine EndingGuildChatDialogController::Close() {
  if (chat->EnteredRoomId > 0) {
    const auto hasLeft = MakePtr<bool>(false);
    chat->ExitRoom(chat->EnteredRoomId, [hasLeft](const ChatRoom*) { *hasLeft = true; });
    co_await UntilOrAfter(patience, [&] { return *hasLeft; });
  }
  ReflectorConnector::Instance().Close();
  GetObject().SetActive(false);
}

}  // namespace Varek::View::NavigatorTalk
