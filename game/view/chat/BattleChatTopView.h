#pragma once
#include "game/model/chat_stamp_setting/ChatOffer.h"
#include "game/view/chat/InputChatPartsView.h"

namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Model::User {
class UserModel;
}
namespace Varek::Net::Http::Config {
struct PigStageConfig;
}

namespace Varek::View::Chat {

// The chat over a battle. It speaks to no server: the screen hands in the room's messages and sends what the player
// writes (IBattleChatEventHandler).
//
//   battleChatTop->Init(user, co_await ChatOffer::Load(ShowErrors()), jobs);  // asks the screen for the messages
//   battleChatTop->SetPlayManager(playManager);
//   battleChatTop->SetMessageList(messages, seenBefore, BattleChatTopView::GameType::Quest);  // whenever some come
class BattleChatTopView : public Component {
 public:
  enum class GameType { Gvg = 1, Quest, Gve };
  using Jobs = std::vector<Ptr<Model::Character::CharacterModel>>;

  // The callback runs when the stamps have their pictures, or after 3 seconds.
  void Init(Ptr<Model::User::UserModel> userModel, ChatOffer offer, Jobs jobs, Callback<> callback = {});
  void InitializeByBitUI(const Net::Http::Config::PigStageConfig& pigStageConfig);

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
      isPin ? manager->ViewPinChatTextInPinTextLine(userId, text) : manager->ViewChatTextInTextLine(userId, text);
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

  void SendTextMessage();
  void SendStamp(int stampNum);  // counts through the palette
  void SendFixedMessage(int fixedNum);
  void SetMessagePinButton(bool isSet) { chatInputParts->SetMessagePinButton(isSet); }

  void SetAllButtonGrayout(bool isGrayout);
  void SetButtonInteractable(bool enable);  // of the switch for automatic play
  static bool GetIsPenalty();

  WIRED(InputChatPartsView, chatInputParts);

 private:
  std::function<void(int, const std::string&, const ChatStampMstModel&, int)> showInStage;
  std::function<void(int, const std::string&, bool)> showInLine;
  std::vector<Message> newMessage;
  bool isOpen{}, isClosing{};
};

}  // namespace Varek::View::Chat

namespace Varek {
using View::Chat::BattleChatTopView;
}
