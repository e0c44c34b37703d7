#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "framework/chat/InGameChat.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/data/chat/ChatStoredValues.h"
#include "game/data/chat/ChatTypes.h"
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/global/InputFilter.h"
#include "game/global/LocalizationManager.h"
#include "game/net/chat/ChatApi.h"
#include "game/util/PlayerText.h"
#include "game/view/common/GeneralPopupView.h"

// The screen's side of the chat in a battle.
namespace Varek::Controller::QuestBattle {

static constexpr int alreadyReportedText = 20970, reportedText = 22783;

int QuestBattleController::ChatRoomId() const { return CurrentBattle().QuestChatRoom().roomId; }

Routine QuestBattleController::ChatInit(std::string reflectorUrl, Callback<> callback) {
  if (const auto seen = Kvs::Instance().GetDataSync<ChatQuestMessageValue>())
    acquireMessageList = seen->acquireMessageList;
  chat->ReflectorUrl = std::move(reflectorUrl);
  PENDING("sets the chat panel up with phrases, stamps and jobs, and keeps a ban (BattleChatTopView)");
  callback();
  co_return;
}

void QuestBattleController::OnGetChatList() {
  const auto enter = [this] {
    chat->SetRoom(CurrentBattle().QuestChatRoom(), QuestBattleFsmBase::reflectorRoom.Shared(),
                  Guarded(this, [this](int roomId, const auto& messages) { OnGetMessageList(roomId, messages); }));
  };
  if (QuestStartType() != QuestStartType::JoinBattle) return enter();
  chat->JoinRoomConnectionless(ChatRoomId(), Guarded(this, [enter](const auto&) { enter(); }),
                               [leave = ShowErrorsAndLeave()](const BriscResError& error) { leave({error}); });
}

void QuestBattleController::OnGetMessageList(int roomId, std::vector<Message> messageList) {
  std::ranges::stable_sort(messageList, {}, &Message::createdTime);
  PENDING("shows the messages, and marks the new ones (BattleChatTopView)");
  acquireMessageList = std::move(messageList);
}

void QuestBattleController::OnSendMessage(const std::string& message, int messageType) {
  if (const auto text = InputFilter::TextFilter(message, true); !text.empty())
    chat->SendTextMessageToReflector(ChatRoomId(), text, messageType, static_cast<int>(ChatRoomType::Quest));
  PENDING("tells a banned player so (the ban comes with the stamps of BattleChatTopView)");
}

void QuestBattleController::OnOpenChatList(const std::vector<Message>& messageList) {
  Kvs::Instance().SetData(ChatQuestMessageValue{.acquireMessageList = {messageList.begin(), messageList.end()}});
}

void QuestBattleController::OnOpenContract(const Message& message) {
  if (message.reportedCount <= 0) return OnShowPopup(ChatContractInputData::PopupName, ChatContractInputData{message});
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = LocalizationManager::Localize(alreadyReportedText, "")});
}

void QuestBattleController::OnReportMessage(const Message& message, const std::string& report,
                                            Ref<View::Common::PopupView> popupView) {
  const auto thank = [this, popupView, name = WithoutEffect(message.userName)](const auto&) {
    OnHidePopup(popupView);
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{.description = name + LocalizationManager::Localize(reportedText, "")});
  };
  ChatApi::ReportMessage({.messageId = message.messageId, .roomId = message.roomId, .comment = report},
                         Guarded(this, thank), ShowErrors());
}

}  // namespace Varek::Controller::QuestBattle
