#pragma once
#include "game/model/chat/ChatModels.h"
#include "game/view/chat/ChatListView.h"
#include "game/view/chat/ChatRoomListViews.h"
#include "game/view/chat/InputChatPartsView.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::Chat {

struct NormalChatPopupData {
  static constexpr const char* PopupName = "NormalChatTopPopup";
  Ptr<Model::User::UserModel> userModel;
  std::vector<ChatStampMstModel> stampModelList;  // all of the game
  ChatListView::Jobs characterModelItr;           // one for each job
  int directUserId{};                             // opens the room with this player; 0: the guild's
  std::string directUserName;
};

// A tab of the chat: what it shows while the player is among the rooms, or in one.
class ChatRoomPane : public Component {
 public:
  WIRED(Button, backButton);
  WIRED(Text, roomNameText);
  WIRED(ChatListView, messageList);
};

class GroupChatParts : public Component {
 public:
  struct ListFooter : Component {
    WIRED(Text, joinedNowNumberText);
    WIRED(Text, joinedMaxNumberText);
    WIRED(Button, createNewGroupButton);
  };
  struct RoomFooter : Component {
    WIRED(Button, memberListButton);
    WIRED(Button, inviteButton);
    WIRED(Button, groupLeaveButton);
    WIRED(Button, groupRemoveButton);
  };

  void ShowRoom(bool isInRoom);
  void SetMaster(bool isMaster);

  WIRED(GroupChatTopListView, groupChatTopList);
  WIRED(Text, noGroupChatDataTextObj);
  WIRED(ListFooter, groupChatTopFooter);
  WIRED(ChatRoomPane, groupChatScrollView);
  WIRED(Button, groupNamePartsForMaster);  // gives the room another name
  WIRED(RoomFooter, groupChatFooter);
};

class DirectChatParts : public Component {
 public:
  void ShowRoom(bool isInRoom);

  WIRED(DirectChatMemberListView, directChatMemberList);
  WIRED(Text, noDirectChatDataTextObj);
  WIRED(Text, joinedDirectNowNumberText);
  WIRED(ChatRoomPane, directChatScrollView);
  WIRED(Button, directLeaveButton);
};

// The player's chat outside battles: the guild's room, groups, and rooms for two. It speaks to no server; the screen's
// extension answers what is touched here (INormalChatEventHandler) and fills it.
class NormalChatTopPopupView : public PopupView {
 public:
  enum class PageType { Guild, Group, Direct };

  bool SetData(const BaseInitialData& data) override;

  void SetAlpha(float alpha);  // 0 while another popup of the chat lies over it
  void LoadStarted() { loadingImageObj->GetObject().SetActive(true); }
  void LoadFinished() { loadingImageObj->GetObject().SetActive(false); }
  void TabInit(int pageNum);
  void SetSelectedTabPage(int pageNum);
  void ReloadTab();

  void SetGuildRoom(bool exists) { guildChatExist = exists; }
  void SetGroupRoomList(const std::vector<ChatRoom>& roomGroupList);
  void SetDirectRoomList(const DirectChatMemberListView::Members& directMemberDic);
  void ClearRoomList();  // until the new lists are there
  void AllowNewGroup(bool isAllowed) {
    groupChatParts->groupChatTopFooter->createNewGroupButton->SetInteractable(isAllowed);
  }
  void SetLatestMessageList(const ChatRoomLatestMessageListModel& latestMessageListModel);
  void SetNewMessageList(const std::vector<NewMessageList>& newMessageItr);
  void MarkAsRead(int roomId, int lastMessageId);

  // All messages of the room that the player is in, oldest first.
  void SetGuildChatMessageList(const std::vector<Message>& messageList) {
    SetMessages(*guildChatListView, messageList);
  }
  void SetGroupChatMessageList(const std::vector<Message>& messageList);
  void SetDirectChatMessageList(const std::vector<Message>& messageList);
  void ClearGroupChatMessageList() { groupChatParts->groupChatScrollView->messageList->ClearMessage(); }
  void ClearDirectChatMessageList() { directChatParts->directChatScrollView->messageList->ClearMessage(); }

  void OpenGuildChat() { ShowInput(false); }
  void SetGroupNameText(const std::string& name);
  void OpenGroupChat(bool isMaster);
  void ExitGroupChatTop();  // back to the list
  void ExitedCloseGroupChat();
  void SetDirectNameText(const std::string& name);
  void OpenDirectChat(bool isEntered = true);  // nothing can be written before
  void BackDirectChatTop();                    // likewise
  void ExitedCloseDirectChat();

  void OpenContract() { chatInputParts->OpenChatContract(); }
  void GiveBack(const std::string& text, int messageType) { chatInputParts->GiveBack(text, messageType); }
  void HideNormalChatPopup();

 private:
  struct Tab : Component {
    WIRED(Image, disableButton);  // it is the present one
    WIRED(Button, enableButton);
    WIRED(Image, attentionBadgeImage);
  };

  void OnCreate() override;
  void OnStart() override { StartTask(SetUp()); }
  Routine SetUp();
  void OpenTab(int pageNum);
  void SetMessages(ChatListView& list, const std::vector<Message>& messageList);
  void ShowRoom(bool isInRoom);
  void ShowInput(bool isBlocked);
  void ShowChatPopup(const std::string& pagePopupName);
  void Send(const std::string& text, int messageType);
  void ShowBadges();
  ChatRoomType RoomType(int pageNum) const;  // convertPageTypeToChatRoomType

  WIRED(Button, closeButton);
  WIRED_LIST(Tab, chatTabButtonParts, 3);  // by PageType
  WIRED(ChatListView, guildChatListView);
  WIRED(Text, notJoinedParts);
  WIRED(GroupChatParts, groupChatParts);
  WIRED(DirectChatParts, directChatParts);
  WIRED(Text, loadingImageObj);
  WIRED(InputChatPartsView, chatInputParts);
  WIRED(Image, disableChatInput);

  NormalChatPopupData data;
  std::optional<Data::ChatStampSetting::BanData> banDataRecord;
  std::optional<std::vector<NewMessageList>> lastNewMessageList;  // the rooms that are unread
  PageType pageType{};
  bool guildChatExist = true;
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::NormalChatPopupData;
using View::Chat::NormalChatTopPopupView;
}  // namespace Varek
