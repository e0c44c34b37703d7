/*
 * Runs the chat over a battle: it passes messages to the list, shows new ones on the stage, sends
 * what the player writes through the current screen, and opens and closes the window. Init has to
 * come before SetMessageList, as it stores the player's id, the jobs and the stamps. The first
 * list only fills the window, the badge and the pins; later ones also show each new message on the
 * stage. The window's state lies in a few flags, from which ShowControls derives the buttons, so
 * it is called after they change.
 */
#include "game/view/chat/BattleChatTopView.h"

#include <algorithm>
#include <set>

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/penalty/PenaltyModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
#include "game/util/Shortened.h"

namespace Varek::View::Chat {

using EventHandler::Chat::IBattleChatEventHandler;

namespace {

constexpr TextKey guildChat{20584}, spectatorChat{52347};
constexpr const char *openState = "GvgBattleChatView", *hiddenState = "GvgBattleChatHide";

}  // namespace

void BattleChatTopView::OnCreate() {
  OpenChatButtonObj->onClick.Add({this, &BattleChatTopView::OpenChatField});
  CloseChatButtonObj->onClick.Add({this, &BattleChatTopView::CloseChatField});
  chatInputParts->onSendText.Add({this, &BattleChatTopView::SendWords});
  chatInputParts->onSendFixedMessage.Add({this, &BattleChatTopView::SendWords});
  chatInputParts->onSendStamp.Add([this](const ChatStampMstModel& stamp) {
    // A stamp travels as its replacement text, by which the receiving side finds it again in
    // stamps. It is sent only while the palette is open.
    if (chatInputParts->isOpenedChatStamp()) Send(stamp->replaceMessage, MessageType::Stamp);
  });
  SetBadge(false);
}

// Whatever was still moving when the display was switched off has arrived.
void BattleChatTopView::OnEnable() {
  isOpening = isClosing = false;
  ShowWindow(isOpen);
  ShowControls();
}

void BattleChatTopView::Init(Ptr<Model::User::UserModel> userModel, const ChatOffer& offer, Jobs jobs,
                             Callback<> callback) {
  ownUserId = userModel->userId;
  characterModelList = std::move(jobs);
  const auto allStamps = ChatStampMstModelRepository::GetAll();
  // Of several stamps with the same text, the first one stays.
  for (const auto& stamp : allStamps) stamps.try_emplace(stamp->replaceMessage, stamp);
  battleChatWindow->battleChatListView->Init(allStamps);
  chatInputParts->Offer(offer, std::move(callback));
  CurrentScreen::Send<IBattleChatEventHandler>([](auto& screen) { screen.OnGetChatList(); });
}

// --- Messages

void BattleChatTopView::SetMessageList(const std::vector<Message>& messageList,
                                       const std::vector<Message>& acquireMessageList, GameType chatType) {
  // An empty list counts as the first one too. In a room without any history, the next message is
  // therefore treated as new and goes to the stage.
  const bool isFirst = !std::exchange(isGetFirstMessage, true);
  if (messageList.empty()) return;
  // Only what the list had not been given before; on the first call that is the whole history.
  newMessage = battleChatWindow->battleChatListView->SetMessageList(messageList, ownUserId, characterModelList);
  // Handed to the screen when the chat opens. An empty list doesn't replace it.
  messageListBefore = messageList;
  if (isFirst) {
    ShowBadge(messageList, acquireMessageList);
    if (chatType == GameType::Gvg) ShowPinsOfToday();
    return;
  }
  for (const Message& message : newMessage) ShowOnStage(message, chatType);
  const auto isOthers = [this](const Message& message) { return message.userId != ownUserId; };
  if (!isOpen && std::ranges::any_of(newMessage, isOthers)) SetBadge(true);
}

void BattleChatTopView::ShowOnStage(const Message& message, GameType chatType) {
  const bool isStamp = message.messageType == MessageType::Stamp;
  const std::string text = WithoutEffect(message.data);
  if (chatType == GameType::Gvg && !isStamp && showInLine)
    showInLine(message.userId, text, message.messageType == MessageType::Pin);
  const auto stamp = isStamp ? stamps.find(message.data) : stamps.end();
  // A stamp with an unknown text is passed on with an empty model, just as ordinary messages are.
  if (showInStage)
    showInStage(message.userId, Util::Shortened(text, 10, 10, "..."),
                stamp == stamps.end() ? ChatStampMstModel() : stamp->second, message.messageType);
}

void BattleChatTopView::ShowBadge(const std::vector<Message>& messageList,
                                  const std::vector<Message>& acquireMessageList) {
  std::set<int> seen;
  for (const Message& message : acquireMessageList) seen.insert(message.messageId);
  const auto isUnread = [&](const Message& message) {
    return message.userId != ownUserId && !seen.contains(message.messageId);
  };
  // With messages 5, 6 and 7, of which 5 and 6 were seen, the badge depends on 7: it shows if
  // another player wrote it and the chat is closed.
  SetBadge(!isOpen && std::ranges::any_of(messageList, isUnread));
}

// Reads newMessage, so the list must have been set before.
void BattleChatTopView::ShowPinsOfToday() {
  constexpr size_t pinMessageToShowAtStartMaxNum = 2;
  if (!showInLine || !ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2)) return;
  std::vector<Message> pins;
  std::ranges::copy_if(newMessage, std::back_inserter(pins), [](const Message& message) {
    return message.messageType == MessageType::Pin &&
           DateUtil::IsToday(ServerTime::GetConvertTimeFromJst(message.createdTime));
  });
  std::ranges::stable_sort(pins, {}, &Message::createdTime);
  // The two latest, the older one first. Fewer pins make the span shorter, and none leave it
  // empty.
  for (const Message& pin : std::span(pins).last(std::min(pins.size(), pinMessageToShowAtStartMaxNum)))
    showInLine(pin.userId, WithoutEffect(pin.data), true);
}

void BattleChatTopView::Send(const std::string& text, int messageType) {
  CurrentScreen::Send<IBattleChatEventHandler>([&](auto& screen) { screen.OnSendMessage(text, messageType); });
}

// Ready phrases are ordinary words in a battle.
void BattleChatTopView::SendWords(const std::string& text) {
  // The pin switch is read at the moment of sending, for typed and ready phrases alike.
  Send(text, chatInputParts->IsPinMessage() ? MessageType::Pin : MessageType::Message);
}

// --- The window

void BattleChatTopView::OpenChatField() {
  // Set before ShowWindow, which would otherwise jump to the end of the opened state and spoil the
  // animation.
  isOpen = isOpening = true;
  isClosing = false;
  ShowWindow(true);
  battleChatWindow->battleChatScrollViewAnimator->SetTrigger("Open");
  SetBadge(false);
  ShowControls();
  // A closing routine may still be waiting, and would hide the window that has just been opened.
  movement.Stop();
  movement = StartTask(FinishOpening());
  CurrentScreen::Send<IBattleChatEventHandler>([this](auto& screen) { screen.OnOpenChatList(messageListBefore); });
}

Routine BattleChatTopView::FinishOpening() {
  co_await Until([this] {
    const auto state = battleChatWindow->battleChatScrollViewAnimator->CurrentState();
    // The state is entered when its animation starts, so the name alone isn't enough; at a
    // normalized time of 1 it has played through. Until then the close button doesn't react.
    return state.IsName(openState) && state.normalizedTime >= 1;
  });
  isOpening = false;
  ShowControls();
}

void BattleChatTopView::CloseChatField() {
  if (!isOpen) return;
  CurrentScreen::Send<IBattleChatEventHandler>([](auto& screen) { screen.OnPreCloseChatList(); });
  // Brings back a window that had given way to the spectators' chat, so that the closing animation
  // can run. It must come before isOpen is cleared, because DisplayChatField does nothing for a
  // closed chat.
  DisplayChatField(true);
  isOpen = isOpening = false;
  isClosing = true;
  chatInputParts->CloseChatStampTemplate();
  battleChatWindow->battleChatScrollViewAnimator->SetTrigger("Close");
  ShowControls();
  movement.Stop();
  movement = StartTask(FinishClosing());
}

Routine BattleChatTopView::FinishClosing() {
  co_await Until([this] { return battleChatWindow->battleChatScrollViewAnimator->CurrentState().IsName(hiddenState); });
  isClosing = false;
  // Only now, since an inactive window would not reach the hidden state that the routine waits
  // for.
  ShowWindow(false);
  ShowControls();
}

void BattleChatTopView::DisplayChatField(bool isDisplay) {
  if (!isOpen) return;
  if (!isDisplay && std::exchange(isOpening, false)) {  // a hidden window never finishes
    movement.Stop();
    ShowControls();
  }
  ShowWindow(isDisplay);
  // The prompt changes only where a guild battle's display has been connected, as showInLine is
  // empty otherwise.
  if (showInLine) chatInputParts->SetPlaceholder(isDisplay ? guildChat() : spectatorChat());
}

// Its animator begins anew whenever the window comes back.
void BattleChatTopView::ShowWindow(bool isShown) {
  const bool wasShown = battleChatWindow->GetObject().IsActiveSelf();
  battleChatWindow->GetObject().SetActive(isShown);
  // Time 1 is the end of the state: a window shown again stands open at once. While it is opening,
  // the trigger moves it instead.
  if (isShown && !wasShown && !isOpening) battleChatWindow->battleChatScrollViewAnimator->Play(openState, 0, 1);
}

void BattleChatTopView::ShowControls() {
  OpenChatButtonObj->GetObject().SetActive(!isOpen && isOffered);
  // The button is back as soon as closing starts, but reacts only when the window is gone.
  OpenChatButtonObj->SetInteractable(!isClosing && !isGrayout);
  CloseChatButtonObj->GetObject().SetActive(isOpen);
  // Graying out doesn't reach this button, so an open chat can still be closed.
  CloseChatButtonObj->SetInteractable(!isOpening);
  chatInputParts->GetObject().SetActive(isOpen);
}

void BattleChatTopView::SetAllButtonGrayout(bool value) {
  isGrayout = value;
  ShowControls();
}

void BattleChatTopView::SetButtonInteractable(bool enable) {
  // An open window stays open; only the way to open it is taken away.
  isOffered = enable;
  ShowControls();
}

bool BattleChatTopView::GetIsPenalty() {
  const auto penalty = Model::Penalty::PenaltyModelRepository::GetOwn();
  if (!penalty) Log::Warning("PenaltyModelRepository GetOwn() return null.");
  // Without a penalty record the answer is false.
  return penalty && penalty->isPenaltyTime;
}

}  // namespace Varek::View::Chat
