#pragma once
#include "engine/ui/control/ListView.h"
#include "game/view/chat/ChatPartsViews.h"

// The rooms among which the player chooses.
namespace Varek::View::Chat {

// "3 hours ago". The time is one of this device.
std::string TimeSince(DateTime time);

// Stands in a list for a message that is a stamp. Nobody can write it.
inline constexpr std::string_view stampCheckStr = "\bスタンプ送信\f";

class ChatRoomPartsView : public Component {
 public:
  int RoomId() const { return roomId; }
  void SetRecentMessageText(const std::string& message);
  void SetDefaultMessage();
  void SetRecentMessageDate(DateTime time) { updatedTimeText->SetText(TimeSince(time)); }
  void SetNewMessageBadge(bool isNew) { noticeNewMessageImage->GetObject().SetActive(isNew); }

 protected:
  int roomId{};
  WIRED(Button, openButton);  // behind all the rest
  WIRED(Text, recentMessageText);
  WIRED(Text, updatedTimeText);

 private:
  WIRED(Image, noticeNewMessageImage);
};

class GroupChatTopPartsView : public ChatRoomPartsView {
 public:
  void Init(const ChatRoom& room, bool isMaster);
  void SetGroupName(const std::string& name);
  void SetGroupLatestMessage(const std::string& message) { SetRecentMessageText(message); }
  void OpenGroupChat();
  void LeaveGroupChat();

 private:
  void OnCreate() override;

  WIRED(Text, groupNameText);
  WIRED(Image, ownerImage);
  WIRED(Button, leaveButton);
};

class DirectChatMemberListPartsView : public ChatRoomPartsView {
 public:
  void Init(int roomId, const ChatUserInfo& targetUser);
  void SetUserName(const std::string& name);
  void SetUserLevel(int level) { userLevelValueText->SetText(std::to_string(level)); }
  void SetRecentMessageText(const std::string& message);  // its beginning
  void OpenDirectChat();
  void LeaveDirectChat();

 private:
  void OnCreate() override;

  WIRED(Text, userNameText);
  WIRED(Text, userLevelValueText);
  WIRED(Button, leaveButton);
  WIRED(ChatCharacterParts, characterParts);
};

// What both lists know of their rooms; it may come before or after these.
class ChatRoomListView : public ListView {
 public:
  void SetNewMessageItr(std::vector<NewMessageList> newMessages);  // the rooms that are unread
  void SetLatestMessageItr(std::vector<MessageList> messages);

 protected:
  template <class Row, class Fill>
  void ShowRooms(const Ref<Row>& original, ptrdiff_t count, Fill fillRow) {
    fill = [fillRow](SceneObject& row, int index) { fillRow(*row.GetComponent<Row>(), index); };
    Show(original, static_cast<int>(count), std::move(fillRow));
  }
  bool IsNew(int roomId) const;
  const MessageList* LatestOf(int roomId) const;

 private:
  // News come every few seconds. Each row stays where it is, as a finger may be on it.
  void FillAgain();

  std::function<void(SceneObject&, int)> fill;
  std::vector<NewMessageList> newMessageItr;
  std::vector<MessageList> latestMessageItr;
};

class GroupChatTopListView : public ChatRoomListView {
 public:
  void SetGroupChatTopList(std::vector<ChatRoom> roomList, int userId);  // in place of what was there
  void ClearGroupChatTopList() { SetGroupChatTopList({}, 0); }

 private:
  WIRED_TEMPLATE(GroupChatTopPartsView, rowTemplate);
  std::vector<ChatRoom> groupChatTopList;
};

class DirectChatMemberListView : public ChatRoomListView {
 public:
  using Members = std::vector<std::pair<int, ChatUserInfo>>;  // each room with the other player

  void SetDirectChatMemberList(Members members);  // in place of what was there
  void ClearDirectChatMemberList() { SetDirectChatMemberList({}); }
  int GetCount() const { return static_cast<int>(directChatMemberList.size()); }

 private:
  WIRED_TEMPLATE(DirectChatMemberListPartsView, rowTemplate);
  Members directChatMemberList;
};

}  // namespace Varek::View::Chat
