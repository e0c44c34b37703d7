/*
 * Links the battle screen to battleChat: ChatInit sets up the panel, OnGetChatList enters the room
 * and OnSendMessage passes on what the player writes.
 */
#include "game/controller/chat/BattleChatExtension.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/global/InputFilter.h"

// The screen's side of the chat in a battle.
namespace Varek::Controller::QuestBattle {

int QuestBattleController::ChatRoomId() const { return CurrentBattle().QuestChatRoom().roomId; }

// The address is taken by value, since the coroutine can outlive the caller's string.
Routine QuestBattleController::ChatInit(std::string reflectorUrl, Callback<> callback) {
  const auto panel = uiManager->BattleChatTop();
  panel->SetPlayManager(playManager);
  const auto type = questType == QuestType::Gve ? BattleChatTopView::GameType::Gve : BattleChatTopView::GameType::Quest;
  co_await battleChat->Initialize(type, panel, std::move(reflectorUrl), std::move(callback), ShowErrors());
}

void QuestBattleController::OnGetChatList() {
  const auto enter = [this] { battleChat->SetRoom(CurrentBattle().QuestChatRoom(), reflectorRoom.Shared()); };
  // Who joins a running battle must first be let into the chat room, so entering waits for that
  // answer. Other starts enter at once. A failed join shows its error and leaves the battle.
  if (QuestStartType() != QuestStartType::JoinBattle) return enter();
  battleChat->Client()->JoinRoomConnectionless(
      ChatRoomId(), Guarded(this, [enter](const auto&) { enter(); }),
      [leave = ShowErrorsAndLeave()](const BriscResError& error) { leave({error}); });
}

void QuestBattleController::OnSendMessage(const std::string& message, int messageType) {
  // The text is filtered before it leaves this client.
  battleChat->Send(InputFilter::TextFilter(message, true), messageType);
}

}  // namespace Varek::Controller::QuestBattle
