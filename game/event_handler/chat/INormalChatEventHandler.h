#pragma once
#include <optional>

#include "engine/core/Callback.h"
#include "game/data/chat/ChatRoomRecords.h"
#include "game/data/chat/ChatTypes.h"

namespace Engine {
class Text;
}
namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::Chat {

// What the chat of guild, groups and pairs asks of the screen that it lies on.
class INormalChatEventHandler {
 public:
  using Popup = Ref<View::Common::PopupView>;

  // With a user the chat opens with their direct room.
  virtual void OnGetChatRoomList(Popup chatTop, int directUserId, const std::string& directUserName) = 0;
  virtual void OnSendMessage(const std::string& message, int messageType,
                             ChatRoomType roomType) = 0;  // to where one is
  // Makes a group, or gives the present one another name.
  virtual void OnSendNameInput(Popup groupChat, const std::string& roomName, const std::vector<int>& userIdList,
                               Ref<Text> groupNameText) = 0;
  virtual void OnExitToNextTab(ChatRoomType roomType, Callback<> actExitRoom) = 0;
  virtual void OnOpenGroupChat(int roomId) = 0;
  virtual void OnOpenDirectChat(int roomId) = 0;
  virtual void OnDeleteMember(Popup groupMember, int userId) = 0;
  // These ask first. Who owns a group dissolves it.
  virtual void OnLeaveGroupChat(int roomId) = 0;
  virtual void OnLeaveDirectChat(int roomId) = 0;
  // The present room: back to the list, and out of it for good.
  virtual void OnExitGroupChat() = 0;
  virtual void OnExitLeaveGroupChat() = 0;
  virtual void OnExitRemoveGroupChat() = 0;
  virtual void OnExitDirectChat() = 0;
  virtual void OnExitRemoveDirectChat() = 0;
  virtual void OnShowChatPopup(const std::string& pagePopupName, const std::string& roomName,
                               Ref<Text> roomNameText) = 0;
  // A new group still needs its name; the present one gets these members.
  virtual void OnSendGroupChatSetting(Popup groupChatSetting, const std::vector<int>& userIdList) = 0;
  // With the rooms that are unread, as far as the chat has heard of them.
  virtual void OnHideNormalChatPopup(const std::optional<std::vector<NewMessageList>>& lastNewMessageList,
                                     Popup chatTop) = 0;
  virtual void OnPressCharacter(int targetUserId) = 0;
  virtual void OnCloseWholePopup(Popup popupView) = 0;  // and the chat with it
  virtual void OnHideSubPopup(Popup popupView) = 0;     // back to the chat
  virtual void SetSelectedTabPageFromGroupChatSetting(int pageNum) = 0;

 protected:
  ~INormalChatEventHandler() = default;
};

}  // namespace Varek::EventHandler::Chat
