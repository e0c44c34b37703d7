/*
 * Hands itself to the current screen on creation; a subclass that overrides OnCreate must call
 * this one too.
 */
#include "game/manager/common/BasePlayManager.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::Manager::Common {

void BasePlayManager::OnCreate() {
  CurrentScreen::Send<IBasePlayEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
}

}  // namespace Varek::Manager::Common
