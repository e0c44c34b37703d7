#pragma once
#include "framework/chat/InGameChat.h"
#include "game/view/chat/BattleChatTopView.h"

namespace Varek::ControllerExtension::Chat {

// The chat of those who fight together, for the screen of their battle: it fills the panel, brings the messages of the
// battle's room, sends what the player writes, and takes reports.
//
//   battleChat = GetObject().AddComponent<BattleChatExtension>();
//   co_await battleChat->Initialize(GameType::Quest, uiManager->BattleChatTop(), relayUrl, {}, ShowErrors());
//   battleChat->SetRoom(CurrentBattle().QuestChatRoom(), relayRoom);  // when the panel asks for it (OnGetChatList)
class BattleChatExtension : public Component {
 public:
  using GameType = BattleChatTopView::GameType;

  // Opens without what can't be fetched. The callback runs once the stamps have their pictures.
  Routine Initialize(GameType type, Ref<BattleChatTopView> panel, std::string reflectorUrl, Callback<> callback = {},
                     ApiErrors onError = {});
  const Ref<BattleChatTopView>& Panel() const { return battleChatTop; }  // none before that
  const Ref<InGameChat>& Client() const { return chat; }

  void SetRoom(const ChatRoom& room, std::shared_ptr<ReflectorRoom> relayRoom);
  void Send(const std::string& text, int messageType);           // an empty text isn't sent
  void Remember(const std::vector<Message>& messageList) const;  // as seen, for the next battle

  // For the screen's IContractEventHandler
  void OpenContract(const Message& message) const;
  void Report(const Message& message, const std::string& report, const Ref<View::Common::PopupView>& popupView,
              ApiErrors onError) const;
  // Closes the report's popup and thanks the player.
  static void ThankForReport(const Ref<View::Common::PopupView>& popupView, const std::string& userName);

 private:
  void OnCreate() override;
  void OnGetMessageList(int roomId, std::vector<Message> messageList);

  GameType gameType{};
  Ref<BattleChatTopView> battleChatTop;
  Ref<InGameChat> chat;
  int chatRoomId{};
  std::vector<Message> acquireMessageList;  // that the player has been given already
  std::optional<Data::ChatStampSetting::BanData> banDataRecord;
};

}  // namespace Varek::ControllerExtension::Chat

namespace Varek {
using ControllerExtension::Chat::BattleChatExtension;
}
