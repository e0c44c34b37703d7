#include "game/view/chat/VOZChatTopView.h"

#include "engine/core/Log.h"

namespace Varek::View::Chat {

static void NotYet() { PENDING("shows the chat of a guild battle's spectators"); }

void VOZChatTopView::Init(const ChatOffer& offer, const InitData& data, Callback<> callback) {
  NotYet();
  callback();
}
void VOZChatTopView::SetMessage(const GvgBattleSpectateChatRecord& message) { NotYet(); }
void VOZChatTopView::ChangeMessage(const GvgBattleSpectateChatRecord& message) { NotYet(); }
void VOZChatTopView::Reset() { NotYet(); }
void VOZChatTopView::ChangeToViewButton(ViewType type) { NotYet(); }
void VOZChatTopView::OpenVOZChatButton() { NotYet(); }
void VOZChatTopView::CloseVOZChatButton() { NotYet(); }
void VOZChatTopView::OnJumpLatest() { NotYet(); }
void VOZChatTopView::SetTelopText(TelopTextType type, float viewTime) { NotYet(); }
void VOZChatTopView::ChangeTranslate(bool isTranslate) { NotYet(); }

}  // namespace Varek::View::Chat
