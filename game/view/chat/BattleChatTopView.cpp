#include "game/view/chat/BattleChatTopView.h"

#include "engine/core/Log.h"

namespace Varek::View::Chat {

static void NotYet() { PENDING("shows the chat over a battle"); }

void BattleChatTopView::Init(Ptr<Model::User::UserModel> userModel, ChatOffer offer, Jobs jobs, Callback<> callback) {
  NotYet();
  callback();
}
void BattleChatTopView::InitializeByBitUI(const Net::Http::Config::PigStageConfig& pigStageConfig) { NotYet(); }
void BattleChatTopView::SetMessageList(const std::vector<Message>& messageList,
                                       const std::vector<Message>& acquireMessageList, GameType chatType) {
  NotYet();
}
void BattleChatTopView::OpenChatField() { NotYet(); }
void BattleChatTopView::CloseChatField() { NotYet(); }
void BattleChatTopView::DisplayChatField(bool isDisplay) { NotYet(); }
void BattleChatTopView::SendTextMessage() { NotYet(); }
void BattleChatTopView::SendStamp(int stampNum) { NotYet(); }
void BattleChatTopView::SendFixedMessage(int fixedNum) { NotYet(); }
void BattleChatTopView::SetAllButtonGrayout(bool isGrayout) { NotYet(); }
void BattleChatTopView::SetButtonInteractable(bool enable) { NotYet(); }
bool BattleChatTopView::GetIsPenalty() {
  NotYet();
  return false;
}

}  // namespace Varek::View::Chat
