/*
 * Hands the current screen a reference to this component as soon as it is created.
 */
#include "game/manager/common/BaseUiManager.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::Manager::Common {

void BaseUiManager::OnCreate() {
  CurrentScreen::Send<IBaseUiEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
}

}  // namespace Varek::Manager::Common
