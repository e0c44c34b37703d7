#pragma once
#include "game/view/chat/ChatListView.h"
#include "game/view/chat/ChatTabs.h"
#include "game/view/chat/InputChatPartsView.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::Chat {

// The chat over a battle. It speaks to no server: the screen hands in the room's messages and sends what the player
// writes (IBattleChatEventHandler).
//
//   battleChatTop->SetPlayManager(playManager);
//   battleChatTop->Init(user, co_await ChatOffer::Load(ShowErrors()), jobs);  // asks the screen for the messages
//   battleChatTop->SetMessageList(messages, seenBefore, BattleChatTopView::GameType::Quest);  // whenever some come
class BattleChatTopView : public Component {
 public:
  enum class GameType { Gvg = 1, Quest, Gve };
  using Jobs = ChatListView::Jobs;

  // The callback runs when the stamps have their pictures, or after 3 seconds.
  void Init(Ptr<Model::User::UserModel> userModel, const ChatOffer& offer, Jobs jobs, Callback<> callback = {});
  void InitializeByBitUI(const Net::Http::Config::PigStageConfig& pigStageConfig) {
    chatInputParts->InitializeByBitUI(pigStageConfig);
  }

  // New messages also show over their senders, and in a guild battle in the two lines of its display.
  template <class PlayManager>
  void SetPlayManager(const Ref<PlayManager>& manager) {
    showInStage = [manager](int userId, const std::string& text, const ChatStampMstModel& stamp, int messageType) {
      if (manager) manager->ViewChatTextInStage(userId, text, stamp, messageType);
    };
  }
  template <class UiManager>
  void SetGvgBattleUiManager(const Ref<UiManager>& manager) {
    showInLine = [manager](int userId, const std::string& text, bool isPin) {
      if (!manager) return;
      if (isPin)
        manager->ViewPinChatTextInPinTextLine(userId, text);
      else
        manager->ViewChatTextInTextLine(userId, text);
    };
  }

  // All messages of the room, oldest first, and those that the player had seen before this battle.
  void SetMessageList(const std::vector<Message>& messageList, const std::vector<Message>& acquireMessageList,
                      GameType chatType);
  const std::vector<Message>& GetNewMessage() const { return newMessage; }  // of the last list

  void OpenChatField();
  void CloseChatField();
  void DisplayChatField(bool isDisplay);  // while it is open: false gives its place to the spectators' chat
  bool IsOpen() const { return isOpen; }
  bool IsClosing() const { return isClosing; }

  void SendTextMessage() { chatInputParts->SendText(); }
  void SendStamp(int stampNum) { chatInputParts->SendStamp(stampNum); }  // counts through the palette
  void SendFixedMessage(int fixedNum) { chatInputParts->SendFixedMessage(fixedNum); }
  void SetMessagePinButton(bool isSet) { chatInputParts->SetMessagePinButton(isSet); }

  void SetAllButtonGrayout(bool isGrayout);
  void SetButtonInteractable(bool enable);  // false: the chat can't be opened, and its button is gone
  static bool GetIsPenalty();

 private:
  struct Window : Component {
    WIRED_SELF(Animator, battleChatScrollViewAnimator);
    WIRED(ChatListView, battleChatListView);
    WIRED_OPTIONAL(ChatTabs, chatTabButtonParts);
  };

  struct OpenButton : ChatButton {
    WIRED(Image, newMessageBadgeObj);
  };

  void OnCreate() override;
  void OnEnable() override;
  void Send(const std::string& text, int messageType);
  void SendWords(const std::string& text);
  void ShowOnStage(const Message& message, GameType chatType);
  void SetBadge(bool isShown) { OpenChatButtonObj->newMessageBadgeObj->GetObject().SetActive(isShown); }
  void ShowBadge(const std::vector<Message>& messageList, const std::vector<Message>& acquireMessageList);
  void ShowPinsOfToday();
  void ShowControls();
  void ShowWindow(bool isShown);
  Routine FinishOpening();
  Routine FinishClosing();

  WIRED(Window, battleChatWindow);
  WIRED(OpenButton, OpenChatButtonObj);

 public:
  WIRED(InputChatPartsView, chatInputParts);

 private:
  WIRED(Button, CloseChatButtonObj);

  std::function<void(int, const std::string&, const ChatStampMstModel&, int)> showInStage;
  std::function<void(int, const std::string&, bool)> showInLine;
  std::map<std::string, ChatStampMstModel> stamps;  // by their texts
  std::vector<Message> messageListBefore, newMessage;
  Jobs characterModelList;
  int ownUserId{};
  bool isGetFirstMessage{}, isOpen{}, isOpening{}, isClosing{}, isGrayout{}, isOffered = true;
  TaskHandle movement;
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::BattleChatTopView;
}
