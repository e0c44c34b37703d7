#pragma once
#include "framework/chat/InGameChat.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/event_handler/chat/INormalChatEventHandler.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/chat/NormalChatTopPopupView.h"

namespace Varek::Controller::Common {
class BaseController;
}

namespace Varek::Controller::Chat {

// The chat of guild, groups and pairs on any screen (BaseController::SetUpChatExtension): it fills the chat's popup,
// enters and leaves rooms, sends, reports, and keeps what the player has read.
//
// What the player does among the rooms is one task at a time: a new step ends the one before, with all that it still
// waited for.
class ChatControllerExtension : public Component,
                                public EventHandler::Chat::INormalChatEventHandler,
                                public EventHandler::Chat::IContractEventHandler {
 public:
  using Popup = INormalChatEventHandler::Popup;

  void Initialize(Callback<> callback);  // once the popup can be opened
  NormalChatPopupData PopupInitData(int targetUserId, const std::string& targetUserName) const;
  const Ref<NormalChatTopPopupView>& NormalChatTop() const { return normalChatTop; }
  // Leaves every room and asks for nothing more. Whoever calls this closes the relay a frame later.
  void LeaveRooms();
  void Close(Callback<> hidePopup);  // the same for the popup alone, which is then to be hidden
  void Resume();                     // when the popup stays after all: its tab begins anew
  void StopNewMessagePolling() { newMessagePollingCor.Stop(); }

  void OnGetChatRoomList(Popup chatTop, int directUserId, const std::string& directUserName) override;
  void OnExitToNextTab(ChatRoomType roomType, Callback<> actExitRoom) override;
  void OnOpenGroupChat(int roomId) override;
  void OnOpenDirectChat(int roomId) override;
  void OnExitGroupChat() override;
  void OnExitDirectChat() override;
  void OnHideNormalChatPopup(const std::optional<std::vector<NewMessageList>>& lastNewMessageList,
                             Popup chatTop) override;
  void OnPressCharacter(int targetUserId) override;
  void OnCloseWholePopup(Popup popupView) override;
  void OnHideSubPopup(Popup popupView) override;
  void SetSelectedTabPageFromGroupChatSetting(int pageNum) override;

  void OnSendMessage(const std::string& message, int messageType, ChatRoomType roomType) override;
  void OnInputFieldClicked() override;
  void OnOpenContract(const Message& message) override;
  void OnReportMessage(const Message& message, const std::string& report, Popup popupView) override;

  void OnShowChatPopup(const std::string& pagePopupName, const std::string& roomName, Ref<Text> roomNameText) override;
  void OnSendGroupChatSetting(Popup groupChatSetting, const std::vector<int>& userIdList) override;
  void OnSendNameInput(Popup groupChat, const std::string& roomName, const std::vector<int>& userIdList,
                       Ref<Text> groupNameText) override;
  void OnDeleteMember(Popup groupMember, int userId) override;
  void OnLeaveGroupChat(int roomId) override;
  void OnLeaveDirectChat(int roomId) override;
  void OnExitLeaveGroupChat() override;
  void OnExitRemoveGroupChat() override;
  void OnExitRemoveDirectChat() override;

 private:
  using Members = View::Chat::DirectChatMemberListView::Members;
  using RoomOperation = std::function<void(InGameChat::OnRoom, ChatAPI::OnError)>;

  void OnCreate() override;
  void OnEnable() override { StopNewMessagePolling(); }
  static Routine CloseRelay(Callback<> hidePopup);
  Routine Prepare(Callback<> callback);
  Routine Open(int directUserId, std::string directUserName);
  void Go(Routine step);  // in place of the one before

  RoutineOf<std::optional<std::vector<ChatRoom>>> GetRoomList();
  RoutineOf<std::optional<std::vector<ChatUserInfo>>> GetMembers(int roomId);
  RoutineOf<std::optional<ChatRoom>> Ask(RoomOperation operation);
  RoutineOf<bool> EnterRoom(int roomId);  // false when the relay doesn't let the player in
  RoutineOf<bool> EnterGuildRoom();
  void OnRefused(const Korvo::BriscResError& error) { refusal = error.reason; }
  void TellRefusal();
  void ExitRoom();
  const ChatRoom* Room(int roomId) const;
  const ChatRoom* EnteredRoom() const { return Room(chat->EnteredRoomId); }
  bool IsMaster(const ChatRoom& room) const;

  Routine NextTab(ChatRoomType roomType, Callback<> actExitRoom);
  Routine OpenGroup(int roomId);
  Routine OpenDirect(int roomId, std::string name);
  Routine ShowGroupRooms(Ref<Text> nameOfEnteredText = {});
  Routine ShowDirectRooms();
  RoutineOf<bool> GetDirectMembers();
  Routine ShowNews();
  Routine NewMessagePolling();
  void StartNewMessagePolling();
  std::vector<NewMessageList> Unread(const std::vector<NewMessageList>& newest) const;

  void OnGetMessageList(int roomId, std::vector<Message> messageList);
  void MarkAsRead(const ChatRoom& room, int lastMessageId);
  Routine SendText(std::string text, int messageType, ChatRoomType roomType);
  Routine AwaitEcho(int roomId, ChatRoomType roomType);
  Routine Report(Message message, std::string report, Popup popupView);

  Routine ShowGroupChatSetting();
  Routine ShowGroupMemberList();
  Routine AddRoomUser(int roomId, std::vector<int> userIdList, Popup popupView);
  Routine CreateGroup(std::string name, std::vector<int> userIdList, Popup popupView);
  Routine Rename(std::string name, Popup popupView, Ref<Text> groupNameText);
  Routine RemoveRoomUser(int roomId, int userId, Popup popupView);
  Routine LeaveGroup(ChatRoom room);
  Routine RemoveDirectRoom(int roomId, std::string name);
  Routine OpenDirectChatWith(int userId, std::string name);
  std::string NameIn(int directRoomId) const;

  void ShowSubPopup(const std::string& name, const BaseInitialData& data);
  void CloseSubPopup(const Popup& popupView, Callback<> callback = {});
  void Tell(std::string text, Callback<> callback = {});
  void AskPlayer(std::string text, Callback<> onOk);
  ApiErrors ShowErrors();
  ChatAPI::OnError TellAnd(std::function<void()> goOn);

  Ref<Common::BaseController> controller;
  Ref<InGameChat> chat;
  Ptr<Model::User::UserModel> userModel;
  Ref<NormalChatTopPopupView> normalChatTop;

  int guildRoomId = -1;                 // 0: none; -1: the rooms have never come
  std::vector<ChatRoom> roomGroupList;  // the latest first
  Members directMemberDic;
  std::vector<ChatUserInfo> inRoomChatUserInfoList;
  std::vector<NewMessageList> openedMessageList;  // how far each room was read

  int wantedRoomId{};   // that was last asked for
  std::string refusal;  // why the relay doesn't let the player into it
  TaskHandle preparation, step, newMessagePollingCor, subPopup, sending;
};

}  // namespace Varek::Controller::Chat

namespace Varek {
using Controller::Chat::ChatControllerExtension;
}
