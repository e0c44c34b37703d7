/*
 * Joins the battle's chat panel to the chat client and to the messages kept on the device.
 * Initialize loads the messages seen before and what the chat offers, and then fills the panel.
 * SetRoom then subscribes to the room, whose messages arrive in OnGetMessageList and go on to the
 * panel in order. Send and the reports take the other way, out to the relay and the server. The
 * game type given to Initialize decides which stored record and which room type are used.
 */
#include "game/controller/chat/BattleChatExtension.h"

#include <algorithm>

#include "common/data/Kvs.h"
#include "game/config/NGWordConfig.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/net/chat/ChatApi.h"
#include "game/util/PlayerText.h"
#include "game/view/chat/ChatBanNotice.h"

namespace Varek::ControllerExtension::Chat {

namespace {

constexpr int alreadyReportedText = 20970, reportedText = 22783;

// Reads the messages that Remember stored under the same type. With nothing stored the list is
// empty.
template <class Value>
std::vector<Message> Seen() {
  const auto value = Kvs::Instance().GetDataSync<Value>();
  return value ? std::vector<Message>(value->acquireMessageList.begin(), value->acquireMessageList.end())
               : std::vector<Message>();
}

void Tell(std::string text) {
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = std::move(text)});
}

}  // namespace

void BattleChatExtension::OnCreate() { chat = GetObject().AddComponent<InGameChat>(); }

Routine BattleChatExtension::Initialize(GameType type, Ref<BattleChatTopView> panel, std::string reflectorUrl,
                                        Callback<> callback, ApiErrors onError) {
  // An empty callback is replaced, so the code below can call it or pass it on without a test.
  if (!callback) callback = [] {};
  gameType = type;
  chat->ReflectorUrl = std::move(reflectorUrl);
  acquireMessageList = type == GameType::Gvg ? Seen<ChatGvgMessageValue>() : Seen<ChatQuestMessageValue>();
  const ChatOffer offer = co_await ChatOffer::Load(onError);
  // Kept for Send, which passes it to the ban notice.
  banDataRecord = offer.banData;
  battleChatTop = panel;
  // Without a panel nobody else would run the callback, so it runs here. Otherwise the panel gets
  // it in Init.
  if (!panel) co_return callback();
  panel->Init(UserModelRepository::GetOwn(), offer, CharacterModelRepository::GetAllByCharacterMst(), callback);
}

void BattleChatExtension::SetRoom(const ChatRoom& room, std::shared_ptr<ReflectorRoom> relayRoom) {
  if (!relayRoom) return;  // the battle was left while its chat was still loading
  chatRoomId = room.roomId;
  chat->SetRoom(room, std::move(relayRoom),
                Guarded(this, [this](int roomId, const auto& messages) { OnGetMessageList(roomId, messages); }));
}

void BattleChatExtension::OnGetMessageList(int roomId, std::vector<Message> messageList) {
  // Drops messages of a room other than the one last set.
  if (roomId != chatRoomId) return;
  // The second sort is stable, so messages of the same time stay in the order of their ids. Ids 7
  // and 3 at time 5 and id 9 at time 2 come out as 9, 3, 7.
  std::ranges::sort(messageList, {}, &Message::messageId);
  std::ranges::stable_sort(messageList, {}, &Message::createdTime);
  // The panel needs the new list together with the previous one, so acquireMessageList may be
  // replaced only after this call.
  if (battleChatTop) battleChatTop->SetMessageList(messageList, acquireMessageList, gameType);
  acquireMessageList = std::move(messageList);
}

void BattleChatExtension::Send(const std::string& text, int messageType) {
  const auto roomType = gameType == GameType::Gvg ? ChatRoomType::GVG : ChatRoomType::Quest;
  const auto tellOfForbiddenWords = Guarded(this, [=, this](TextFilterResult result) {
    // OK and GRAY both let the message pass. After any other result the text goes back into the
    // input, so the player can change it, and the refusal is told.
    if (result == TextFilterResult::OK || result == TextFilterResult::GRAY) return;
    if (battleChatTop) battleChatTop->chatInputParts->GiveBack(text, messageType);
    Tell(Config::NGWordConfig::Refusal(result));
  });
  if (!text.empty())
    chat->SendTextMessageToReflector(chatRoomId, text, messageType, static_cast<int>(roomType), tellOfForbiddenWords);
  // Asked for on each call, even when the text is empty and nothing is sent.
  View::Chat::ShowChatBan(banDataRecord);
}

void BattleChatExtension::Remember(const std::vector<Message>& messageList) const {
  // The type of the value decides which record is written: Gvg battles and quests have one each,
  // and Seen reads them back by the same types.
  const auto remember = [&](auto value) {
    value.acquireMessageList = {messageList.begin(), messageList.end()};
    Kvs::Instance().SetData(value);
  };
  if (gameType == GameType::Gvg)
    remember(ChatGvgMessageValue());
  else
    remember(ChatQuestMessageValue());
}

void BattleChatExtension::OpenContract(const Message& message) const {
  // A message that has been reported before gets a notice instead of the form.
  if (message.reportedCount > 0) return Tell(LocalizationManager::Localize(alreadyReportedText, ""));
  CurrentScreen::ShowPopup(ChatContractInputData::PopupName, ChatContractInputData{message});
}

void BattleChatExtension::Report(const Message& message, const std::string& report,
                                 const Ref<View::Common::PopupView>& popupView, ApiErrors onError) const {
  // The answer's callback holds copies of the popup and the name and doesn't use this object,
  // which is why ThankForReport can be static.
  ChatApi::ReportMessage(
      {.messageId = message.messageId, .roomId = message.roomId, .comment = report},
      [popupView, name = message.userName](const auto&) { ThankForReport(popupView, name); }, std::move(onError));
}

void BattleChatExtension::ThankForReport(const Ref<View::Common::PopupView>& popupView, const std::string& userName) {
  // If the popup is gone when the answer comes, there is nothing to close and no thanks are shown.
  if (!popupView) return;
  CurrentScreen::HidePopup(popupView);
  Tell(WithoutEffect(userName) + LocalizationManager::Localize(reportedText, ""));
}

}  // namespace Varek::ControllerExtension::Chat
