/*
 * Answers a screen's chat calls with one shared pending mark and leaves the component's members
 * unchanged.
 */
#include "game/controller_extension/chat/VozChatControllerExtension.h"

#include "engine/core/Log.h"

namespace Varek::ControllerExtension::Chat {

static void NotYet() { PENDING("brings the chat of a guild battle's spectators"); }

Routine VozChatControllerExtension::Initialize(InitialData initData, Callback<> callback, ApiErrors onError) {
  NotYet();
  // Runs inside Initialize, before the coroutine ends, so whoever awaits it finds the callback
  // already done.
  callback();
  co_return;
}
void VozChatControllerExtension::ListenStart() { NotYet(); }
// OnDestroy calls this too, so closing a screen passes through here without a pending mark.
void VozChatControllerExtension::ListenStop() {}
void VozChatControllerExtension::Hide(bool isEnd) { NotYet(); }
void VozChatControllerExtension::ShowView(bool isShow) { NotYet(); }
void VozChatControllerExtension::OnSendMessage(const std::string& message, int messageType, bool isPlayer) { NotYet(); }
void VozChatControllerExtension::AddToMessageListPoolFromSnapshot(const GvgBattleSpectateChatRecord& message,
                                                                  FirestoreAgent::ChangeType type) {
  NotYet();
}

}  // namespace Varek::ControllerExtension::Chat
