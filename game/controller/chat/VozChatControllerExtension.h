#pragma once
#include <deque>

#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "game/view/chat/VOZChatTopView.h"

namespace Varek::ControllerExtension::Chat {

// The spectators' chat for a screen: listens to the messages for one guild, shows them one by one, and checks and sends
// what the player writes. It ends with its screen.
//
//   WIRED(VozChatControllerExtension, vozChat);
//   co_await vozChat->Initialize({.battleNum = …, .gvgDataId = …, .guildDataId = …, .guildName = …});
//   vozChat->OnSendMessage(message, messageType, isPlayer);  // from the screen's IBattleChatEventHandler
class VozChatControllerExtension : public Component {
 public:
  using GvgBattleSpectateChatRecord = Data::GvgBattle::GvgBattleSpectateChatRecord;
  using VOZChatTopView = View::Chat::VOZChatTopView;

  struct InitialData {
    int battleNum{}, gvgDataId{}, guildDataId{};
    std::string guildName;  // empty: as the battle names it
    bool isTranslateEnabled{}, enableGlobalNgWord{};
    bool isRealTimeSpectator{};  // live or with a delay, and not at an award
  };

  // Who fights writes to it in the panel of the battle's own chat.
  void SetView(const Ref<VOZChatTopView>& view, const Ref<InputChatPartsView>& otherInput = {}) {
    chatTopView = view;
    input = view && view->chatInputParts ? Ref<InputChatPartsView>(view->chatInputParts) : otherInput;
  }

  // Once. The callback runs when the stamps have their pictures.
  Routine Initialize(InitialData initData, Callback<> callback = {}, ApiErrors onError = {});
  bool IsInitialized() const { return isInitializeStart; }
  void ListenStart();  // with the messages of the last half minute
  void ListenStop();

  void Show() { ShowView(true); }
  void Hide(bool isEnd);  // true: for good
  void ShowView(bool isShow);
  void SetViewType(VOZChatTopView::ViewType viewType) { chatTopView->ChangeToViewButton(viewType); }

  // isPlayer: a member of the guild whose chat this is.
  void OnSendMessage(const std::string& message, int messageType, bool isPlayer);
  void GiveBack(const std::string& text, int messageType);  // to the field, where the player has typed it
  void OnChangeTranslate(bool isTranslate) { chatTopView->ChangeTranslate(isTranslate); }
  void AddToMessageListPoolFromSnapshot(const GvgBattleSpectateChatRecord& message, FirestoreAgent::ChangeType type);

 private:
  void OnUpdate() override;
  void OnDestroy() override { ListenStop(); }
  Routine Send(std::string text, int messageType, bool isPlayer);

  Ref<VOZChatTopView> chatTopView;
  Ref<InputChatPartsView> input;
  std::deque<GvgBattleSpectateChatRecord> addMessageListPool, changeMessageListPool;  // wait for the view
  std::function<void()> listenStopSupporterChatAction;
  InitialData initialData;
  bool isInitializeStart{}, isWanted{};  // who closes the chat while it opens finds it closed
};

}  // namespace Varek::ControllerExtension::Chat

namespace Varek {
using ControllerExtension::Chat::VozChatControllerExtension;
}
