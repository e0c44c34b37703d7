/*
 * Shows the lists of group and direct rooms, with the latest message, its age and a badge for
 * unread ones. Each list keeps its rooms and gives ShowRooms a function that fills one row, while
 * the base class keeps the unread rooms and the latest messages. When either of these changes,
 * that function runs again on the visible rows, which look up their room anew. Buttons only tell
 * the current screen which room is meant.
 */
#include "game/view/chat/ChatRoomListViews.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/TextColorConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Chat {

using enum TextColorConfig::TextColor;
using EventHandler::Chat::INormalChatEventHandler;

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// Words and colour are set together, because a row that is used again would otherwise keep the
// orange of a stamp.
void Write(Text& text, const std::string& words, TextColorConfig::TextColor colour) {
  text.SetText(words);
  text.SetColor(TextColorConfig::GetRgbColor(colour));
}

template <class F>
void Tell(F&& call) {
  CurrentScreen::Send<INormalChatEventHandler>(std::forward<F>(call));
}

}  // namespace

// The clocks of server and device differ a little, so that a message may come from the future.
std::string TimeSince(DateTime time) {
  // A message 2 seconds ahead of this clock thus reads as 0 seconds old and not as -2.
  const TimeSpan ago = std::max(DateUtil::GetElapsedTimeSince(time), TimeSpan());
  // The largest unit that isn't zero is used, and the rest is dropped: 26 hours read as 1 day, 59
  // minutes and 59 seconds as 59 minutes.
  if (ago.Days() > 0) return std::to_string(ago.Days()) + Words("日前");
  if (ago.Hours() > 0) return std::to_string(ago.Hours()) + Words("時間前");
  if (ago.Minutes() > 0) return std::to_string(ago.Minutes()) + Words("分前");
  return std::to_string(ago.Seconds()) + Words("秒前");
}

// --- Rows

// The rows are dark, so that words are white and not black.
void ChatRoomPartsView::SetRecentMessageText(const std::string& message) {
  // The marker is compared as a whole and before WithoutEffect, so it must arrive here unchanged.
  if (message == stampCheckStr) return Write(*recentMessageText, Words("スタンプを送信しました。"), Orange);
  Write(*recentMessageText, WithoutEffect(message), White);
}

void ChatRoomPartsView::SetDefaultMessage() { Write(*recentMessageText, Words("まだメッセージはありません。"), Beige); }

void GroupChatTopPartsView::OnCreate() {
  // Added once at creation and not in Init, which runs at each refill and would add them again.
  // The handlers read roomId at the tap, so they act on the room that the row shows then.
  openButton->onClick.Add({this, &GroupChatTopPartsView::OpenGroupChat});
  leaveButton->onClick.Add({this, &GroupChatTopPartsView::LeaveGroupChat});
}

void GroupChatTopPartsView::Init(const ChatRoom& room, bool isMaster) {
  roomId = room.roomId;
  SetGroupName(room.roomName);
  ownerImage->GetObject().SetActive(isMaster);
  // A group's row shows the time of the room; a direct room's row gets that of its latest message
  // when it is filled.
  SetRecentMessageDate(ServerTime::GetConvertTimeFromJst(room.updatedTime));
}

void GroupChatTopPartsView::SetGroupName(const std::string& name) { groupNameText->SetText(WithoutEffect(name)); }

void GroupChatTopPartsView::OpenGroupChat() {
  Tell([this](auto& screen) { screen.OnOpenGroupChat(roomId); });
}
void GroupChatTopPartsView::LeaveGroupChat() {
  Tell([this](auto& screen) { screen.OnLeaveGroupChat(roomId); });
}

void DirectChatMemberListPartsView::OnCreate() {
  openButton->onClick.Add({this, &DirectChatMemberListPartsView::OpenDirectChat});
  leaveButton->onClick.Add({this, &DirectChatMemberListPartsView::LeaveDirectChat});
}

void DirectChatMemberListPartsView::Init(int room, const ChatUserInfo& targetUser) {
  roomId = room;
  SetUserName(targetUser.name);
  SetUserLevel(targetUser.level);
  // The row may have shown another room before, and one without messages gets no date afterwards.
  updatedTimeText->SetText("");
  characterParts->InitializeForList(
      Model::Character::CharacterModelFactory::CreateByData(targetUser.userId, targetUser.gvgCharacterMstId, 0),
      targetUser.userId);
}

void DirectChatMemberListPartsView::SetUserName(const std::string& name) { userNameText->SetText(WithoutEffect(name)); }

void DirectChatMemberListPartsView::SetRecentMessageText(const std::string& message) {
  constexpr int most = 32;
  const bool isLong = Utf16Length(message) > most;
  // The length is counted in UTF-16 units: 40 of them become 32 and three dots. The marker of a
  // stamp has only 8, so it is never cut and the base class still knows it.
  ChatRoomPartsView::SetRecentMessageText(isLong ? Substring(message, 0, most) + "..." : message);
}

void DirectChatMemberListPartsView::OpenDirectChat() {
  Tell([this](auto& screen) { screen.OnOpenDirectChat(roomId); });
}
void DirectChatMemberListPartsView::LeaveDirectChat() {
  Tell([this](auto& screen) { screen.OnLeaveDirectChat(roomId); });
}

// --- Lists

void ChatRoomListView::SetNewMessageItr(std::vector<NewMessageList> newMessages) {
  newMessageItr = std::move(newMessages);
  FillAgain();
}

void ChatRoomListView::SetLatestMessageItr(std::vector<MessageList> messages) {
  latestMessageItr = std::move(messages);
  FillAgain();
}

void ChatRoomListView::FillAgain() {
  // Only rows that exist are filled; the others read the new lists when they are scrolled into
  // view. Before the first ShowRooms the function is still empty, and there is nothing to fill.
  for (const Cell& row : VisibleCells()) fill(*row.object, row.index);
}

bool ChatRoomListView::IsNew(int roomId) const {
  return std::ranges::count(newMessageItr, roomId, &NewMessageList::roomId) > 0;
}

// Gives null for a room without a message. The pointer leads into latestMessageItr and ends with
// the next SetLatestMessageItr, so use it at once and don't keep it. If a room is there twice, the
// first entry counts.
const MessageList* ChatRoomListView::LatestOf(int roomId) const {
  const auto found = std::ranges::find(latestMessageItr, roomId, &MessageList::roomId);
  return found == latestMessageItr.end() ? nullptr : &*found;
}

void GroupChatTopListView::SetGroupChatTopList(std::vector<ChatRoom> roomList, int userId) {
  // Stored before ShowRooms, as the rows are filled by index from this member, also later while
  // scrolling. For the same reason userId is captured by value.
  groupChatTopList = std::move(roomList);
  ShowRooms<GroupChatTopPartsView>(rowTemplate, std::ssize(groupChatTopList), [this, userId](auto& row, int index) {
    const ChatRoom& room = groupChatTopList[index];
    row.Init(room, room.masterUserId == userId);
    row.SetNewMessageBadge(IsNew(room.roomId));
    const MessageList* latest = LatestOf(room.roomId);
    // One of the two must always run, or the row would keep the message of the room it showed
    // before.
    if (latest)
      row.SetGroupLatestMessage(latest->data);
    else
      row.SetDefaultMessage();
  });
}

void DirectChatMemberListView::SetDirectChatMemberList(Members members) {
  directChatMemberList = std::move(members);
  ShowRooms<DirectChatMemberListPartsView>(rowTemplate, std::ssize(directChatMemberList), [this](auto& row, int index) {
    const auto& [roomId, member] = directChatMemberList[index];
    row.Init(roomId, member);
    row.SetNewMessageBadge(IsNew(roomId));
    const MessageList* latest = LatestOf(roomId);
    // The date stays empty here, as Init has just cleared it.
    if (!latest) return row.SetDefaultMessage();
    row.SetRecentMessageText(latest->data);
    row.SetRecentMessageDate(ServerTime::GetConvertTimeFromJst(latest->createdTime));
  });
}

}  // namespace Varek::View::Chat
