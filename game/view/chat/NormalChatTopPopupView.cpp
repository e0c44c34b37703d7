/*
 * Shows the guild, group and direct chats as three tabs, the latter two with a list of rooms and a
 * view of one room. What the player does goes to the current screen through Tell, and the screen
 * answers by calling the setters and the Open and Exited methods here. SetData comes first,
 * because the lists need its user, characters and stamps. The open tab decides the type of room
 * for sending, while the last list of new messages feeds the badges and is handed over on closing.
 */
#include "game/view/chat/NormalChatTopPopupView.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/CanvasGroup.h"
#include "game/config/LoadedConfig.h"
#include "game/config/TextColorConfig.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/CommonUITools.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
#include "game/view/chat/BattleChatTopView.h"
#include "game/view/chat/ChatBanNotice.h"
#include "game/view/chat/GroupChatPopups.h"

namespace Varek::View::Chat {

using EventHandler::Chat::INormalChatEventHandler;
using TextColor = TextColorConfig::TextColor;

PREFAB("Prefab/Varek/CommonPopup/NormalChatTopPopup", NormalChatTopPopupView);

namespace {

int MostRooms() { return LoadedConfig::Get<Data::Chat::ChatConfigValue>().maxChatJoinRoomNum; }

template <class Part>
void ShowPart(const Part& part, bool isShown) {
  part->GetObject().SetActive(isShown);
}

// The colour is set on both paths, so a number that was red turns cream again once the reason is
// gone.
void ShowNumber(Text& text, int number, bool isInRed) {
  text.SetText(std::to_string(number));
  text.SetColor(TextColorConfig::GetRgbColor(isInRed ? TextColor::Red : TextColor::Cream));
}

template <class F>
void Tell(F&& call) {
  CurrentScreen::Send<INormalChatEventHandler>(std::forward<F>(call));
}

}  // namespace

// --- The two tabs with rooms

void GroupChatParts::ShowRoom(bool isInRoom) {
  ShowPart(groupChatTopList, !isInRoom);
  ShowPart(groupChatTopFooter, !isInRoom);
  ShowPart(groupChatScrollView, isInRoom);
  ShowPart(groupChatFooter, isInRoom);
  if (isInRoom) return ShowPart(noGroupChatDataTextObj, false);
  ShowPart(groupNamePartsForMaster, false);
}

// A master can remove the group and the others can leave it, so just one of the two buttons is
// seen.
void GroupChatParts::SetMaster(bool isMaster) {
  ShowPart(groupNamePartsForMaster, isMaster);
  ShowPart(groupChatFooter->groupRemoveButton, isMaster);
  ShowPart(groupChatFooter->groupLeaveButton, !isMaster);
}

// As with groups, the note about missing rooms is only hidden here; SetDirectRoomList shows it
// again.
void DirectChatParts::ShowRoom(bool isInRoom) {
  ShowPart(directChatMemberList, !isInRoom);
  ShowPart(joinedDirectNowNumberText, !isInRoom);
  ShowPart(directChatScrollView, isInRoom);
  ShowPart(directLeaveButton, isInRoom);
  if (isInRoom) ShowPart(noDirectChatDataTextObj, false);
}

// --- Opening

void NormalChatTopPopupView::OnCreate() {
  isAndroidBackEnable = true;
  androidBackKeyAction = {this, &NormalChatTopPopupView::HideNormalChatPopup};
  closeButton->onClick.Add({this, &NormalChatTopPopupView::HideNormalChatPopup});
  // The index of a button is used as its PageType, so the order of the tabs in the prefab has to
  // match that enum.
  for (int page = 0; page < std::ssize(chatTabButtonParts); page++)
    chatTabButtonParts[page]->enableButton->onClick.Add([this, page] { SetSelectedTabPage(page); });

  const auto opens = [this](const Button& button, const char* popupName) {
    const_cast<Button&>(button).onClick.Add([this, popupName] { ShowChatPopup(popupName); });
  };
  opens(*groupChatParts->groupChatTopFooter->createNewGroupButton, GroupChatSettingData::PopupName);
  opens(*groupChatParts->groupChatFooter->inviteButton, GroupChatSettingData::PopupName);
  opens(*groupChatParts->groupChatFooter->memberListButton, GroupMemberListData::PopupName);
  opens(*groupChatParts->groupNamePartsForMaster, GroupNameInputData::PopupName);
  groupChatParts->groupChatScrollView->backButton->onClick.Add({this, &NormalChatTopPopupView::ExitGroupChatTop});
  groupChatParts->groupChatFooter->groupLeaveButton->onClick.Add(
      [] { Tell([](auto& screen) { screen.OnExitLeaveGroupChat(); }); });
  groupChatParts->groupChatFooter->groupRemoveButton->onClick.Add(
      [] { Tell([](auto& screen) { screen.OnExitRemoveGroupChat(); }); });
  directChatParts->directChatScrollView->backButton->onClick.Add({this, &NormalChatTopPopupView::BackDirectChatTop});
  directChatParts->directLeaveButton->onClick.Add([] { Tell([](auto& screen) { screen.OnExitRemoveDirectChat(); }); });

  chatInputParts->onSendText.Add([this](const std::string& text) {
    Send(text, MessageType::Message);
    // Text arrives here after the rules, if the input has them, so sending counts as agreeing.
    // With a ban record nothing is stored, and the rules are shown again at the next attempt.
    if (!banDataRecord && !ChatAgreeCheckValue::GetIsChatAgreeValue()) ChatAgreeCheckValue::SetIsChatAgreeValue(true);
  });
  chatInputParts->onSendFixedMessage.Add([this](const std::string& text) {
    Log::Debug("{}", text);
    Send(text, MessageType::Fixed);
  });
  // A stamp travels as its replacement text; the message type marks it as a stamp.
  chatInputParts->onSendStamp.Add(
      [this](const ChatStampMstModel& stamp) { Send(stamp->replaceMessage, MessageType::Stamp); });
}

// Data of another type is refused before anything is changed. The stamps go to all three message
// lists here, ahead of any messages.
bool NormalChatTopPopupView::SetData(const BaseInitialData& initialData) {
  const auto* given = initialData.As<NormalChatPopupData>();
  if (!given) return false;
  data = *given;
  for (const auto& list : {guildChatListView.Get(), groupChatParts->groupChatScrollView->messageList.Get(),
                           directChatParts->directChatScrollView->messageList.Get()})
    list->Init(data.stampModelList);
  groupChatParts->groupChatTopFooter->joinedMaxNumberText->SetText(std::to_string(MostRooms()));
  // A given partner leads straight to the direct tab: an id of 42 opens it, while 0 opens the
  // guild tab.
  TabInit(static_cast<int>(data.directUserId > 0 ? PageType::Direct : PageType::Guild));
  LoadStarted();
  return true;
}

// The rooms needn't wait for the stamps.
Routine NormalChatTopPopupView::SetUp() {
  Tell([this](auto& screen) { screen.OnGetChatRoomList(this, data.directUserId, data.directUserName); });
  const ChatOffer offer = co_await ChatOffer::Load(CommonUITools::ShowErrorPopup);
  banDataRecord = offer.banData;
  chatInputParts->Offer(offer);
}

void NormalChatTopPopupView::SetAlpha(float alpha) { GetComponent<CanvasGroup>()->SetAlpha(alpha); }

// --- Tabs

ChatRoomType NormalChatTopPopupView::RoomType(int pageNum) const {
  switch (static_cast<PageType>(pageNum)) {
    case PageType::Direct: return ChatRoomType::Direct;
    case PageType::Group: return ChatRoomType::Group;
    case PageType::Guild: break;
  }
  return ChatRoomType::Guild;
}

// Puts the popup into the state outside of any room. The page is stored first because ShowRoom and
// ShowBadges read it. Both room views are reset, also that of a hidden tab, so that a tab doesn't
// come back with an old room open.
void NormalChatTopPopupView::TabInit(int pageNum) {
  pageType = static_cast<PageType>(pageNum);
  const bool isGuild = pageType == PageType::Guild;
  ShowPart(guildChatListView, isGuild && guildChatExist);
  ShowPart(notJoinedParts, isGuild && !guildChatExist);
  ShowPart(groupChatParts, pageType == PageType::Group);
  ShowPart(directChatParts, pageType == PageType::Direct);
  groupChatParts->ShowRoom(false);
  directChatParts->ShowRoom(false);
  ShowRoom(false);
  ShowInput(true);  // until the player is in a room
  ShowBadges();
}

// A tap on the open tab does nothing; ReloadTab is the way to load it afresh.
void NormalChatTopPopupView::SetSelectedTabPage(int pageNum) {
  if (pageNum != static_cast<int>(pageType)) OpenTab(pageNum);
}

void NormalChatTopPopupView::ReloadTab() { OpenTab(static_cast<int>(pageType)); }

// The old tab stays until the screen has begun with the new one, and for good when the player goes on in it meanwhile.
void NormalChatTopPopupView::OpenTab(int pageNum) {
  LoadStarted();
  // The page changes only in this callback, so whatever is sent before it runs still carries the
  // room type of the old tab.
  const Callback<> done = Guarded(this, [this, pageNum] {
    TabInit(pageNum);
    LoadFinished();
  });
  Tell([&](auto& screen) { screen.OnExitToNextTab(RoomType(pageNum), done); });
}

// In a room the tabs are hidden, and the back button is the way out. Outside, the current tab
// shows its disableButton, which has no action here, and the others the enableButton that switches
// to them.
void NormalChatTopPopupView::ShowRoom(bool isInRoom) {
  for (int page = 0; page < std::ssize(chatTabButtonParts); page++) {
    const auto& tab = chatTabButtonParts[page];
    ShowPart(tab, !isInRoom);
    ShowPart(tab->disableButton, page == static_cast<int>(pageType));
    ShowPart(tab->enableButton, page != static_cast<int>(pageType));
  }
}

// Who may not chat can't write anywhere.
void NormalChatTopPopupView::ShowInput(bool isBlocked) {
  const bool isOff = isBlocked || BattleChatTopView::GetIsPenalty();
  ShowPart(disableChatInput, isOff);
  if (isOff) chatInputParts->CloseChatStampTemplate();
}

// --- Rooms

void NormalChatTopPopupView::SetGroupRoomList(const std::vector<ChatRoom>& roomGroupList) {
  const int rooms = static_cast<int>(roomGroupList.size());
  const auto& footer = groupChatParts->groupChatTopFooter;
  // The list is switched off while the player is in a room, so a room list that arrives then
  // doesn't put the note over the messages.
  ShowPart(groupChatParts->noGroupChatDataTextObj,
           rooms == 0 && groupChatParts->groupChatTopList->GetObject().IsActiveSelf());
  // Red means that the limit is reached: with a limit of 10, the number 9 is cream and 10 is red.
  ShowNumber(*footer->joinedNowNumberText, rooms, rooms >= MostRooms());
  groupChatParts->groupChatTopList->SetGroupChatTopList(roomGroupList, data.userModel->userId);
}

void NormalChatTopPopupView::SetDirectRoomList(const DirectChatMemberListView::Members& directMemberDic) {
  const int rooms = static_cast<int>(directMemberDic.size());
  ShowPart(directChatParts->noDirectChatDataTextObj,
           rooms == 0 && directChatParts->directChatMemberList->GetObject().IsActiveSelf());
  // Here red stands for having no room at all, not for a limit.
  ShowNumber(*directChatParts->joinedDirectNowNumberText, rooms, rooms == 0);
  directChatParts->directChatMemberList->SetDirectChatMemberList(directMemberDic);
}

void NormalChatTopPopupView::ClearRoomList() {
  groupChatParts->groupChatTopList->ClearGroupChatTopList();
  directChatParts->directChatMemberList->ClearDirectChatMemberList();
  AllowNewGroup(false);
}

void NormalChatTopPopupView::SetLatestMessageList(const ChatRoomLatestMessageListModel& latestMessageListModel) {
  std::vector<MessageList> groups, pairs;
  // Works on copies, so the texts in the given model stay as they are. Messages of other types
  // than group and direct are left out, as the guild has no list of rooms.
  for (MessageList message : latestMessageListModel.messageList) {
    const auto isItsText = [&](const ChatStampMstModel& stamp) { return stamp->replaceMessage == message.data; };
    // The replacement text of a stamp means little to a reader, so the preview shows a general
    // text instead. Only an exact match with a known stamp counts.
    if (std::ranges::any_of(data.stampModelList, isItsText)) message.data = stampCheckStr;
    if (message.roomType == static_cast<int>(ChatRoomType::Group)) groups.push_back(message);
    if (message.roomType == static_cast<int>(ChatRoomType::Direct)) pairs.push_back(message);
  }
  groupChatParts->groupChatTopList->SetLatestMessageItr(std::move(groups));
  directChatParts->directChatMemberList->SetLatestMessageItr(std::move(pairs));
}

// The one place that changes the kept list, so that both room lists and the badges follow it.
void NormalChatTopPopupView::SetNewMessageList(const std::vector<NewMessageList>& newMessageItr) {
  lastNewMessageList = newMessageItr;
  groupChatParts->groupChatTopList->SetNewMessageItr(newMessageItr);
  directChatParts->directChatMemberList->SetNewMessageItr(newMessageItr);
  ShowBadges();
}

// Does nothing before a first list has come. Reading up to message 50 removes the room's entry if
// its last message is 50 or older; with 51 it stays, since something newer is waiting.
void NormalChatTopPopupView::MarkAsRead(int roomId, int lastMessageId) {
  if (!lastNewMessageList) return;
  auto unread = *lastNewMessageList;
  std::erase_if(
      unread, [=](const NewMessageList& room) { return room.roomId == roomId && room.lastMessageId <= lastMessageId; });
  SetNewMessageList(unread);
}

// The open tab gets no badge, even if one of its rooms has news. This is why TabInit has to call
// it after each change of tab.
void NormalChatTopPopupView::ShowBadges() {
  for (int page = 0; page < std::ssize(chatTabButtonParts); page++) {
    const auto isThere = [&](const NewMessageList& room) { return room.roomType == static_cast<int>(RoomType(page)); };
    const bool hasNews = lastNewMessageList && std::ranges::any_of(*lastNewMessageList, isThere);
    ShowPart(chatTabButtonParts[page]->attentionBadgeImage, hasNews && page != static_cast<int>(pageType));
  }
}

void NormalChatTopPopupView::SetMessages(ChatListView& list, const std::vector<Message>& messageList) {
  list.SetMessageList(messageList, data.userModel->userId, data.characterModelItr);
}
void NormalChatTopPopupView::SetGroupChatMessageList(const std::vector<Message>& messageList) {
  SetMessages(*groupChatParts->groupChatScrollView->messageList, messageList);
}
void NormalChatTopPopupView::SetDirectChatMessageList(const std::vector<Message>& messageList) {
  SetMessages(*directChatParts->directChatScrollView->messageList, messageList);
}

// --- In a room, and out of it

void NormalChatTopPopupView::SetGroupNameText(const std::string& name) {
  groupChatParts->groupChatScrollView->roomNameText->SetText(WithoutEffect(name));
}

// SetMaster comes after the room is shown, because its buttons lie in the parts that ShowRoom
// switches on. The input opens last, unless a penalty holds it back.
void NormalChatTopPopupView::OpenGroupChat(bool isMaster) {
  ShowRoom(true);
  groupChatParts->ShowRoom(true);
  groupChatParts->SetMaster(isMaster);
  ShowInput(false);
}

// Changes only what is seen and tells the screen nothing; ExitGroupChatTop is the one that also
// reports the leaving.
void NormalChatTopPopupView::ExitedCloseGroupChat() {
  ShowRoom(false);
  groupChatParts->ShowRoom(false);
  ShowInput(true);
}

void NormalChatTopPopupView::ExitGroupChatTop() {
  ExitedCloseGroupChat();
  Tell([](auto& screen) { screen.OnExitGroupChat(); });
}

void NormalChatTopPopupView::SetDirectNameText(const std::string& name) {
  directChatParts->directChatScrollView->roomNameText->SetText(WithoutEffect(name));
}

// A room can be shown without having been entered; its messages are visible then, but the input
// stays blocked.
void NormalChatTopPopupView::OpenDirectChat(bool isEntered) {
  ShowRoom(true);
  directChatParts->ShowRoom(true);
  ShowInput(!isEntered);
}

// The silent counterpart of BackDirectChatTop, which calls this first and then informs the screen.
void NormalChatTopPopupView::ExitedCloseDirectChat() {
  ShowRoom(false);
  directChatParts->ShowRoom(false);
  ShowInput(true);
}

void NormalChatTopPopupView::BackDirectChatTop() {
  ExitedCloseDirectChat();
  Tell([](auto& screen) { screen.OnExitDirectChat(); });
}

// The screen gets the name of the popup and builds on it; nothing is opened here directly.
void NormalChatTopPopupView::ShowChatPopup(const std::string& pagePopupName) {
  const auto& name = groupChatParts->groupChatScrollView->roomNameText;
  Tell([&](auto& screen) { screen.OnShowChatPopup(pagePopupName, name->GetText(), {}); });
}

// --- Writing

void NormalChatTopPopupView::Send(const std::string& text, int messageType) {
  Tell([&](auto& screen) { screen.OnSendMessage(text, messageType, RoomType(static_cast<int>(pageType))); });
  ShowChatBan(banDataRecord);
}

// Leaves the closing to the screen, which gets this popup and the list of what is still unread.
// That list is empty of a value if SetNewMessageList was never called.
void NormalChatTopPopupView::HideNormalChatPopup() {
  Tell([this](auto& screen) { screen.OnHideNormalChatPopup(lastNewMessageList, this); });
}

}  // namespace Varek::View::Chat
