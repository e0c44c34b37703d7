/*
 * Runs the chat popup from opening to closing: it connects to the relay, enters and leaves guild,
 * group and direct rooms, and carries messages both ways. Prepare first loads the user and the
 * read marks. OnGetChatRoomList then sets normalChatTop, which routines test after a wait because
 * the popup can close meanwhile. Changes of tab and room go through Go, one step at a time, while
 * polling for unread messages runs beside them. EnterRoom only finds rooms that the client already
 * holds, so the lists are fetched before it. Close leaves the rooms, clears the popup and closes
 * the relay last.
 */
#include "game/controller/chat/ChatControllerExtension.h"

#include <algorithm>

#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/global/InputFilter.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/my_page/MyPageDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/Awaited.h"
#include "game/util/PlayerText.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Varek::Controller::Chat {

namespace {

constexpr TextKey alreadyReported{20970}, reported{20971};
// Both in seconds: how long EnterRoom waits for an answer, and AwaitEcho for a sent message to
// come back.
constexpr double longestEntry = 10, longestEcho = 3;

}  // namespace

// --- Opening

void ChatControllerExtension::OnCreate() {
  controller = GetComponent<Common::BaseController>();
  chat = GetComponent<InGameChat>();
  // An InGameChat already on the object is shared, and a new one is added only when there is none.
  if (!chat) chat = GetObject().AddComponent<InGameChat>();
  chat->OnHistoryRefused = TellAnd([] {});
}

void ChatControllerExtension::Initialize(Callback<> callback) {
  // A call during the preparation or while the popup is open does nothing, and its callback is
  // dropped.
  if (!preparation.IsRunning() && !normalChatTop) preparation = StartTask(Prepare(std::move(callback)));
}

Routine ChatControllerExtension::Prepare(Callback<> callback) {
  userModel = co_await UserModelRepository::GetUserData(ShowErrors());
  // Without the user the callback isn't run. preparation has ended by then, so a later Initialize
  // can try again.
  if (!userModel) co_return;
  if (const auto opened = Kvs::Instance().GetDataSync<ChatNewMessageValue>())
    openedMessageList = {opened->openedMessageList.begin(), opened->openedMessageList.end()};
  callback();
}

NormalChatPopupData ChatControllerExtension::PopupInitData(int targetUserId, const std::string& targetUserName) const {
  return {.userModel = userModel,
          .stampModelList = ChatStampMstModelRepository::GetAll(),
          .characterModelItr = CharacterModelRepository::GetAllByCharacterMst(),
          .directUserId = targetUserId,
          .directUserName = targetUserName};
}

void ChatControllerExtension::OnGetChatRoomList(Popup chatTop, int directUserId, const std::string& directUserName) {
  // A popup of another type gives an empty reference, and then Go starts nothing.
  normalChatTop = Ref(dynamic_cast<NormalChatTopPopupView*>(chatTop.Get()));
  Go(Open(directUserId, directUserName));
}

// A relay that can't be reached is told to the player by itself.
Routine ChatControllerExtension::Open(int directUserId, std::string directUserName) {
  auto& relay = ReflectorConnector::Instance();
  {
    // The mask lasts to the end of this block, so it covers the connection and the first room list
    // but not the entry into a room.
    const EventMaskCanvasScope mask(MaskType::Api);
    chat->ReflectorUrl = Config::EnvironmentDefine::GetReflectorConnectionUrl(Config::ReflectorType::Chat, "");
    relay.Open(chat->ReflectorUrl);
    // Giving up has to end the wait as well, or the mask would stay over the screen.
    co_await Until([&] { return relay.IsOpen() || relay.HasGivenUp(); });
    if (!relay.IsOpen()) co_return;
    co_await GetRoomList();
  }
  if (!normalChatTop) co_return;
  normalChatTop->SetGuildRoom(guildRoomId != 0);  // known from before when the list has failed now
  StartNewMessagePolling();
  // Opened for one partner, the popup goes straight to that chat and skips the guild's room.
  if (directUserId > 0) co_return co_await OpenDirectChatWith(directUserId, directUserName);
  const bool isInRoom = co_await EnterGuildRoom();
  if (guildRoomId >= 0) normalChatTop->TabInit(0);
  if (isInRoom) normalChatTop->OpenGuildChat();
  normalChatTop->LoadFinished();
}

// While the popup closes, another finger still reaches its tabs.
void ChatControllerExtension::Go(Routine next) {
  // The old step is stopped even if no new one can start. Otherwise it could go on after its wait
  // and fill a tab that the player has left.
  step.Stop();
  if (normalChatTop) step = StartTask(std::move(next));
}

// --- What the chat's client answers

RoutineOf<std::optional<std::vector<ChatRoom>>> ChatControllerExtension::GetRoomList() {
  // Shared with the callbacks, which hold copies of the pointer: an answer that comes after this
  // routine was stopped still has somewhere to write.
  const auto rooms = std::make_shared<std::vector<ChatRoom>>();
  const bool isThere = co_await Util::Succeeds([&](Util::OnEnd onSuccess, Util::OnEnd onFailure) {
    chat->GetRoomList(
        [=](const auto& list) {
          *rooms = list;
          onSuccess();
        },
        TellAnd(onFailure));
  });
  // On failure guildRoomId keeps its former value, and Open and NextTab rely on that.
  if (!isThere) co_return std::nullopt;
  const auto guild = std::ranges::find(*rooms, static_cast<int>(ChatRoomType::Guild), &ChatRoom::roomType);
  // 0 means that the player has no guild room. A negative id means that no list has come yet,
  // which makes NextTab ask for it.
  guildRoomId = guild == rooms->end() ? 0 : guild->roomId;
  if (normalChatTop) normalChatTop->SetGuildRoom(guildRoomId > 0);
  co_return *rooms;
}

// Turns the client's two callbacks into one result, as GetRoomList does, but the members are only
// returned and not kept. Nothing is returned when the call failed, and TellAnd has told the reason
// by then.
RoutineOf<std::optional<std::vector<ChatUserInfo>>> ChatControllerExtension::GetMembers(int roomId) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto members = std::make_shared<std::vector<ChatUserInfo>>();
  const bool isThere = co_await Util::Succeeds([&](Util::OnEnd onSuccess, Util::OnEnd onFailure) {
    chat->GetRoomMemberList(
        roomId,
        [=](int, const auto& list) {
          *members = list;
          onSuccess();
        },
        TellAnd(onFailure));
  });
  if (!isThere) co_return std::nullopt;
  co_return *members;
}

// Lets a routine wait for any operation that answers with a room. The operation gets one callback
// for success and one for failure and must call one of them, or the wait and its mask don't end.
RoutineOf<std::optional<ChatRoom>> ChatControllerExtension::Ask(RoomOperation operation) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = std::make_shared<ChatRoom>();
  const bool isThere = co_await Util::Succeeds([&](Util::OnEnd onSuccess, Util::OnEnd onFailure) {
    operation(
        [=](const ChatRoom& room) {
          *answer = room;
          onSuccess();
        },
        TellAnd(onFailure));
  });
  if (!isThere) co_return std::nullopt;
  co_return *answer;
}

// Leaves the room before, asks for the new one and waits for an answer, a refusal or the time
// limit. Returns true only if the client reported the entry.
RoutineOf<bool> ChatControllerExtension::EnterRoom(int roomId) {
  ExitRoom();
  refusal.clear();
  // A room that the client doesn't hold can't be entered. The former room has been left by now all
  // the same.
  if (!Room(roomId)) co_return false;
  if (const auto relay = ReflectorConnector::Instance().GetDefaultConnection()) {
    const Callback<const BriscResError&> onRefused{this, &ChatControllerExtension::OnRefused};
    // Each entry passes here, so the test keeps the handler from being added twice to the same
    // connection.
    if (!relay->OnLogicalExeption.Has(onRefused)) relay->OnLogicalExeption.Add(onRefused);
  }
  // Set before the answer, so that ExitRoom can also withdraw an entry that is still pending.
  wantedRoomId = roomId;
  const auto isEntered = std::make_shared<bool>(false);
  chat->EnterRoom(
      roomId, [isEntered](const ChatRoom&) { *isEntered = true; },
      Guarded(this, [this](int id, const std::vector<Message>& messages) { OnGetMessageList(id, messages); }));
  double waited = 0;
  // The time is added only while there is neither entry nor refusal. With one second between the
  // checks, the tenth makes 10, which isn't over the limit, and the eleventh ends the wait.
  co_await Until([&] { return *isEntered || !refusal.empty() || (waited += Time::Delta()) > longestEntry; });
  if (!*isEntered) ExitRoom();  // a late answer must not lead into it
  co_return *isEntered;
}

RoutineOf<bool> ChatControllerExtension::EnterGuildRoom() {
  // Also ends here for a player without a guild, whose id leads to no room.
  if (!Room(guildRoomId)) co_return false;
  if (co_await EnterRoom(guildRoomId)) co_return true;
  // The player may have left the guild meanwhile, which the tab tells.
  if (!co_await GetRoomList() || guildRoomId <= 0) co_return false;
  // A refusal has a text, which is told. Only without one is the player asked to try again, so the
  // two popups don't come together.
  TellRefusal();
  if (refusal.empty())  // the relay keeps silent, and a tap on the open tab does nothing
    AskPlayer(LocalizationManager::LocalizeScript("サーバーへの接続に失敗しました。\nリトライしますか？"),
              {normalChatTop.Get(), &NormalChatTopPopupView::ReloadTab});
  co_return false;
}

void ChatControllerExtension::TellRefusal() {
  if (!refusal.empty()) Tell(refusal);
}

void ChatControllerExtension::ExitRoom() {
  // Reading the id also clears it, so a second call sends nothing.
  if (const int roomId = std::exchange(wantedRoomId, 0)) chat->ExitRoom(roomId, [](const ChatRoom*) {});
}

void ChatControllerExtension::LeaveRooms() {
  // First the rooms that the client has entered. ExitRoom below then takes back an entry that is
  // still being waited for.
  for (const ChatRoom& room : chat->EnteredRoomList()) chat->ExitRoom(room.roomId, [](const ChatRoom*) {});
  ExitRoom();
  step.Stop();
  subPopup.Stop();
  StopNewMessagePolling();
}

void ChatControllerExtension::Close(Callback<> hidePopup) {
  LeaveRooms();
  // Cleared before the relay closes, so that routines which test it after a wait stop there.
  normalChatTop = {};
  StartTask(CloseRelay(std::move(hidePopup)));
}

void ChatControllerExtension::Resume() {
  // Goes on only when the popup is open and neither a step nor the polling runs, which is the
  // state that LeaveRooms leaves behind.
  if (!normalChatTop || step.IsRunning() || newMessagePollingCor.IsRunning()) return;
  StartNewMessagePolling();
  normalChatTop->ReloadTab();
}

Routine ChatControllerExtension::CloseRelay(Callback<> hidePopup) {
  // The exits sent by LeaveRooms get a frame before the connection is closed.
  co_await NextFrame();
  ReflectorConnector::Instance().Close();
  hidePopup();
}

// The pointer leads into the client's own map, so use it at once and don't keep it across a wait.
const ChatRoom* ChatControllerExtension::Room(int roomId) const {
  const auto found = chat->RoomMap().find(roomId);
  return found == chat->RoomMap().end() ? nullptr : &found->second.RoomData;
}

// Needs the userModel that Prepare loads.
bool ChatControllerExtension::IsMaster(const ChatRoom& room) const { return room.masterUserId == userModel->userId; }

// --- Between the rooms

void ChatControllerExtension::OnExitToNextTab(ChatRoomType roomType, Callback<> actExitRoom) {
  // Left at once and not within the next step, so it also happens when Go starts nothing.
  ExitRoom();
  Go(NextTab(roomType, std::move(actExitRoom)));
}

Routine ChatControllerExtension::NextTab(ChatRoomType roomType, Callback<> actExitRoom) {
  // Only a list that never came is fetched here. An id of 0 is an answer already.
  if (roomType == ChatRoomType::Guild && guildRoomId < 0) co_await GetRoomList();
  const bool isInGuild = roomType == ChatRoomType::Guild && co_await EnterGuildRoom();
  // Runs for each kind of tab, whether or not the guild's room could be entered, and before the
  // new tab is filled.
  actExitRoom();
  if (isInGuild) normalChatTop->OpenGuildChat();
  if (roomType == ChatRoomType::Group) co_await ShowGroupRooms();
  if (roomType == ChatRoomType::Direct) co_await ShowDirectRooms();
}

void ChatControllerExtension::OnOpenGroupChat(int roomId) { Go(OpenGroup(roomId)); }
void ChatControllerExtension::OnOpenDirectChat(int roomId) { Go(OpenDirect(roomId, NameIn(roomId))); }

Routine ChatControllerExtension::OpenGroup(int roomId) {
  normalChatTop->ClearGroupChatMessageList();
  normalChatTop->LoadStarted();
  // After a failed entry the player gets the reason, if there is one, and is led back to the list
  // of rooms.
  if (!co_await EnterRoom(roomId)) {
    TellRefusal();
    co_return co_await ShowGroupRooms();
  }
  normalChatTop->SetGroupNameText(Room(roomId)->roomName);
  normalChatTop->OpenGroupChat(IsMaster(*Room(roomId)));
  normalChatTop->LoadFinished();
}

Routine ChatControllerExtension::OpenDirect(int roomId, std::string name) {
  normalChatTop->ClearDirectChatMessageList();
  normalChatTop->LoadStarted();
  if (!co_await EnterRoom(roomId)) {
    TellRefusal();
    // The direct chat has to be closed again before its list is shown, a step that OpenGroup
    // doesn't take.
    normalChatTop->ExitedCloseDirectChat();
    co_return co_await ShowDirectRooms();
  }
  normalChatTop->SetDirectNameText(name);
  normalChatTop->OpenDirectChat();
  normalChatTop->LoadFinished();
}

void ChatControllerExtension::OnExitGroupChat() {
  ExitRoom();
  Go(ShowGroupRooms());
}
void ChatControllerExtension::OnExitDirectChat() {
  ExitRoom();
  Go(ShowDirectRooms());
}

Routine ChatControllerExtension::ShowGroupRooms(Ref<Text> nameOfEnteredText) {
  normalChatTop->ClearRoomList();
  normalChatTop->LoadStarted();
  auto rooms = co_await GetRoomList();
  if (rooms) {
    // The answer holds the player's rooms of other types as well, and this tab shows only groups,
    // the latest updated first.
    std::erase_if(*rooms, [](const ChatRoom& room) { return room.roomType != static_cast<int>(ChatRoomType::Group); });
    std::ranges::stable_sort(*rooms, std::greater(), &ChatRoom::updatedTime);
    roomGroupList = std::move(*rooms);
  }
  if (!normalChatTop) co_return;
  normalChatTop->AllowNewGroup(true);
  // A new answer is shown even if it is empty. After a failure the groups from the last success
  // are shown, if there are any.
  if (rooms || !roomGroupList.empty()) normalChatTop->SetGroupRoomList(roomGroupList);
  // The name may have changed while the player is in the room, so both the popup and the text
  // given by the caller are set again.
  if (const ChatRoom* entered = EnteredRoom()) {
    normalChatTop->SetGroupNameText(entered->roomName);
    if (nameOfEnteredText) nameOfEnteredText->SetText(WithoutEffect(entered->roomName));
  }
  co_await ShowNews();
}

Routine ChatControllerExtension::ShowDirectRooms() {
  normalChatTop->ClearRoomList();
  normalChatTop->LoadStarted();
  // GetDirectMembers empties directMemberDic only once it has an answer, so after a failure the
  // partners known from before can still be shown.
  const bool areKnown = co_await GetDirectMembers() || !directMemberDic.empty();
  if (!normalChatTop) co_return;
  if (areKnown) normalChatTop->SetDirectRoomList(directMemberDic);
  co_await ShowNews();
}

RoutineOf<bool> ChatControllerExtension::GetDirectMembers() {
  const auto answer = co_await ChatApi::GetRoomListToDirectChat({}, ShowErrors());
  if (!answer) co_return false;
  directMemberDic.clear();
  for (const ChatRoomList& room : answer->rooms) {
    directMemberDic.emplace_back(room.roomId, room.member);
    // Direct rooms come from a call of their own, so they are registered with the client, where
    // EnterRoom looks for them.
    chat->RegisterRoom({.roomId = room.roomId,
                        .roomType = static_cast<int16_t>(room.roomType),
                        .roomName = room.roomName,
                        .masterUserId = room.masterUserId,
                        .updatedTime = room.updatedTime});
  }
  co_return true;
}

std::string ChatControllerExtension::NameIn(int directRoomId) const {
  const auto found = std::ranges::find(directMemberDic, directRoomId, &Members::value_type::first);
  // Empty for a room that isn't in the last list of direct rooms.
  return found == directMemberDic.end() ? "" : found->second.name;
}

// --- What is unread

Routine ChatControllerExtension::ShowNews() {
  // The unread marks come first and the latest messages after them. Either may fail without
  // holding up the other, and LoadFinished still ends the loading as long as the popup is open.
  const auto news = co_await ChatApi::GetNewMessage();
  if (news && normalChatTop) normalChatTop->SetNewMessageList(Unread(news->newMessageList));
  const auto latest = co_await ChatRoomLatestMessageListModelRepository::GetModel({}, ShowErrors());
  if (!normalChatTop) co_return;
  if (latest) normalChatTop->SetLatestMessageList(*latest);
  normalChatTop->LoadFinished();
}

void ChatControllerExtension::StartNewMessagePolling() {
  // A second start replaces the running loop, so there is one at most.
  StopNewMessagePolling();
  newMessagePollingCor = StartTask(NewMessagePolling());
}

Routine ChatControllerExtension::NewMessagePolling() {
  while (normalChatTop) {
    const auto news = co_await ChatApi::GetNewMessageWithoutError();
    // A failed call leaves the list empty, which also skips the fetch below, but it isn't given to
    // the popup, whose marks stay as they were.
    const auto unread = news ? Unread(news->newMessageList) : std::vector<NewMessageList>();
    if (news && normalChatTop) normalChatTop->SetNewMessageList(unread);
    if (!unread.empty() && !EnteredRoom()) {  // the list shows each room's newest words
      const auto latest = co_await ChatApi::GetRoomLatestMessageListWithoutError();
      if (latest && normalChatTop) normalChatTop->SetLatestMessageList(*latest);
    }
    Log::Debug("newMessagePollingCor");
    // The interval is read again on each turn. It is at least one second, so a value of 0 can't
    // make the loop ask without a pause.
    co_await Seconds(std::max(LoadedConfig::Get<Data::Chat::ChatConfigValue>().getNewMessageApiIntervalSec, 1));
  }
}

// Takes out the rooms read up to their newest message. With 40 as the last one opened, a room
// whose newest is 40 is dropped, and one with 41 stays.
std::vector<NewMessageList> ChatControllerExtension::Unread(const std::vector<NewMessageList>& newest) const {
  std::vector<NewMessageList> unread = newest;
  std::erase_if(unread, [this](const NewMessageList& room) {
    return std::ranges::any_of(openedMessageList, [&](const NewMessageList& opened) {
      return opened.roomId == room.roomId && opened.lastMessageId >= room.lastMessageId;
    });
  });
  return unread;
}

void ChatControllerExtension::MarkAsRead(const ChatRoom& room, int lastMessageId) {
  const auto held = std::ranges::find(openedMessageList, room.roomId, &NewMessageList::roomId);
  if (held != openedMessageList.end()) {
    // The same mark again needs no write. Any other id replaces the room's entry, so
    // openedMessageList holds one for each room.
    if (held->lastMessageId == lastMessageId) return;
    openedMessageList.erase(held);
  }
  openedMessageList.push_back({.roomId = room.roomId, .roomType = room.roomType, .lastMessageId = lastMessageId});
  ChatNewMessageValue value;
  // The whole list is written each time, and Prepare reads it back when the chat is next set up.
  value.openedMessageList = {openedMessageList.begin(), openedMessageList.end()};
  Kvs::Instance().SetData(value);
}

// --- Messages

void ChatControllerExtension::OnGetMessageList(int roomId, std::vector<Message> messageList) {
  // Any list that arrives ends the wait for the echo. The mask is lifted only if that wait still
  // runs, because AwaitEcho has otherwise done so itself.
  if (sending.IsRunning()) IEventMask::Instance()->Hide(MaskType::Api);
  sending.Stop();
  const auto found = chat->RoomMap().find(roomId);
  // A list for a room that isn't joined is dropped, so its messages don't count as read.
  if (found == chat->RoomMap().end() || !found->second.Room || !found->second.Room->HasJoinedRoom()) return;
  const ChatRoom room = found->second.RoomData;
  // None, or only those from before, when the newest can't be fetched.
  const int lastMessageId =
      messageList.empty() ? 0 : std::ranges::max_element(messageList, {}, &Message::messageId)->messageId;
  // The newest id is taken before deleted messages are removed: of 5, 6 and 7 with 7 deleted, the
  // room is read up to 7 and doesn't show as unread. An empty list leaves the stored mark alone.
  if (!messageList.empty()) MarkAsRead(room, lastMessageId);
  // A default time means not deleted, and a message whose deletion time is still ahead stays
  // visible.
  std::erase_if(messageList, [](const Message& message) {
    return message.deletedTime != DateTime() &&
           ServerTime::GetConvertTimeFromJst(message.deletedTime) <= ServerTime::Now();
  });
  std::ranges::sort(messageList, {}, &Message::messageId);
  // Orders by time and keeps the order of the ids among messages of the same time.
  std::ranges::stable_sort(messageList, {}, &Message::createdTime);
  if (!normalChatTop) return;
  normalChatTop->MarkAsRead(roomId, lastMessageId);
  switch (static_cast<ChatRoomType>(room.roomType)) {
    case ChatRoomType::Direct: return normalChatTop->SetDirectChatMessageList(messageList);
    case ChatRoomType::Group: return normalChatTop->SetGroupChatMessageList(messageList);
    case ChatRoomType::Guild: return normalChatTop->SetGuildChatMessageList(messageList);
    // This popup has no tab for the rooms of battles.
    case ChatRoomType::GVG:
    case ChatRoomType::Quest: break;
  }
}

void ChatControllerExtension::OnSendMessage(const std::string& message, int messageType, ChatRoomType roomType) {
  const std::string text = Trim(message);
  // Text of nothing but blanks isn't sent, and neither is anything while no room is entered.
  if (!text.empty() && chat->EnteredRoomId > 0) StartTask(SendText(text, messageType, roomType));
}

// The message comes back through the relay like any other, which lifts the mask.
Routine ChatControllerExtension::SendText(std::string text, int messageType, ChatRoomType roomType) {
  // Taken before the check of the text, which may wait, so the message goes to the room it was
  // written for.
  const int roomId = chat->EnteredRoomId;
  if (!co_await Common::MayPublish(InputFilter::TextFilter(text, true))) {
    // The refused text returns to the input, so that the player can change it.
    if (normalChatTop) normalChatTop->GiveBack(text, messageType);
    co_return;
  }
  IEventMask::Instance()->Show(MaskType::Api);
  sending.Stop();
  // Has to run before the message is sent, because OnGetMessageList lifts the mask only while this
  // task is running.
  sending = StartTask(AwaitEcho(roomId, roomType));
  chat->SendTextMessageToReflector(roomId, text, messageType, static_cast<int>(roomType));
}

// Without one, the player may have been put out of the room. Then its tab tells so. In a room for two, one of them may
// have blocked the other, which the server tells.
Routine ChatControllerExtension::AwaitEcho(int roomId, ChatRoomType roomType) {
  co_await Seconds(longestEcho);
  // Reached only if no list came within the time, as OnGetMessageList stops this routine
  // otherwise.
  IEventMask::Instance()->Hide(MaskType::Api);
  if (roomType == ChatRoomType::Direct) {
    const auto pair = std::ranges::find(directMemberDic, roomId, &Members::value_type::first);
    if (pair == directMemberDic.end()) co_return;
    const auto partner = co_await ChatApi::AddRoomUser({roomId, {pair->second.userId}}, {}, ShowErrors());
    if (partner && !partner->message.empty()) Tell(partner->message);
    co_return;
  }
  const auto rooms = co_await GetRoomList();
  // The tab is reloaded only if the player is still in the same room and a list that did arrive no
  // longer names it. A failed list proves nothing.
  if (rooms && normalChatTop && chat->EnteredRoomId == roomId &&
      std::ranges::none_of(*rooms, [=](const ChatRoom& room) { return room.roomId == roomId; }))
    normalChatTop->ReloadTab();
}

void ChatControllerExtension::OnInputFieldClicked() {
  if (normalChatTop) normalChatTop->OpenContract();
}

void ChatControllerExtension::OnOpenContract(const Message& message) {
  if (message.reportedCount > 0) return Tell(alreadyReported());
  controller->OnShowPopup(ChatContractInputData::PopupName, ChatContractInputData{message});
}

void ChatControllerExtension::OnReportMessage(const Message& message, const std::string& report, Popup popupView) {
  StartTask(Report(message, report, std::move(popupView)));
}

// Takes its arguments by value, since it goes on after OnReportMessage has returned and the
// references given there may be gone.
Routine ChatControllerExtension::Report(Message message, std::string report, Popup popupView) {
  if (!co_await Common::MayPublish(InputFilter::TextFilter(report, true))) co_return;
  const auto answer = co_await ChatApi::ReportMessage(
      {.messageId = message.messageId, .roomId = message.roomId, .comment = report}, {}, ShowErrors());
  // The report's popup is closed only on success, so after a refused text or a failed call it
  // stays open.
  if (!answer) co_return;
  controller->OnHidePopup(popupView);
  Tell(reported(WithoutEffect(message.userName)));
}

// --- Closing, and ways to elsewhere

void ChatControllerExtension::OnHideNormalChatPopup(
    const std::optional<std::vector<NewMessageList>>& lastNewMessageList, Popup chatTop) {
  // Without a list nothing is known about unread messages, and the footer's badge stays as it is.
  if (lastNewMessageList)
    FooterCanvas::Instance()->SetChatBadgeActive(
        Model::MyPage::MyPageDataModel::IsExistNewMessage(*lastNewMessageList));
  controller->OnHidePopup(chatTop);
}

void ChatControllerExtension::OnCloseWholePopup(Popup popupView) {
  // Holds its own reference to the chat's popup, as the member may have been cleared by the time
  // the upper popup is hidden.
  controller->OnHidePopup(popupView, [chatTop = normalChatTop] {
    if (chatTop) chatTop->HideNormalChatPopup();
  });
}

void ChatControllerExtension::OnHideSubPopup(Popup popupView) { CloseSubPopup(popupView); }

void ChatControllerExtension::SetSelectedTabPageFromGroupChatSetting(int pageNum) {
  normalChatTop->SetSelectedTabPage(pageNum);
}

void ChatControllerExtension::OnPressCharacter(int targetUserId) {
  controller->OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{targetUserId});
}

// The back key confirms it: the page below would take the chat along, with what the player is writing.
void ChatControllerExtension::Tell(std::string text, Callback<> callback) {
  controller->OnShowPopup(Common::BaseController::CommonOKPopupName,
                          GeneralPopupData{.description = std::move(text),
                                           .okAct = std::move(callback),
                                           .androidBackKeyAction = [this] { CloseByBackKey(*controller); }});
}

void ChatControllerExtension::AskPlayer(std::string text, Callback<> onOk) {
  controller->OnShowPopup(
      Common::BaseController::CommonQuestionPopupName,
      GeneralPopupData{.description = std::move(text), .okAct = std::move(onOk), .isAndroidBackEnable = true});
}

// For the chat's client. A call that was given up has no reason.
ChatAPI::OnError ChatControllerExtension::TellAnd(std::function<void()> goOn) {
  // goOn runs even when there is no reason to tell, because routines wait for it to end.
  return [=, onError = ShowErrors()](const BriscResError& error) {
    if (!error.reason.empty()) onError({error});
    goOn();
  };
}

ApiErrors ChatControllerExtension::ShowErrors() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // Of several errors only the first is told, so the player gets one popup.
    if (!errors.empty()) Tell(errors.front().Message());
  });
}

}  // namespace Varek::Controller::Chat
