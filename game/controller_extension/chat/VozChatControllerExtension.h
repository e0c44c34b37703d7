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

  // A battle has the view on its display, and a clock of its own.
  void SetView(const Ref<VOZChatTopView>& view) { chatTopView = view; }
  void SetClock(std::function<DateTime()> value) { now = std::move(value); }

  Routine Initialize(InitialData initData, Callback<> callback = {}, ApiErrors onError = {});  // once
  bool IsInitialized() const { return isInitializeStart; }
  void ListenStart();
  void ListenStop();

  void Show() { ShowView(true); }
  void Hide(bool isEnd);  // true: for good
  void ShowView(bool isShow);
  void SetViewType(VOZChatTopView::ViewType viewType) { chatTopView->ChangeToViewButton(viewType); }

  // isPlayer: a member of the guild whose chat this is.
  void OnSendMessage(const std::string& message, int messageType, bool isPlayer);
  void OnChangeTranslate(bool isTranslate) { chatTopView->ChangeTranslate(isTranslate); }
  void AddToMessageListPoolFromSnapshot(const GvgBattleSpectateChatRecord& message, FirestoreAgent::ChangeType type);

 private:
  void OnDestroy() override { ListenStop(); }

  Ref<VOZChatTopView> chatTopView;
  std::function<DateTime()> now;
  std::deque<GvgBattleSpectateChatRecord> addMessageListPool, changeMessageListPool;  // wait for the view
  std::function<void()> listenStopSupporterChatAction;
  InitialData initialData;
  bool isInitializeStart{};
};

}  // namespace Varek::ControllerExtension::Chat

namespace Varek {
using ControllerExtension::Chat::VozChatControllerExtension;
}
