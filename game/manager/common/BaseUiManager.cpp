#include "game/manager/common/BaseUiManager.h"

#include "game/controller/common/BaseController.h"

namespace Varek::Manager::Common {

void BaseUiManager::OnCreate() {
  BaseController::Send<IBaseUiEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
}

}  // namespace Varek::Manager::Common
