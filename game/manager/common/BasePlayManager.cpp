#include "game/manager/common/BasePlayManager.h"

#include "game/controller/common/BaseController.h"

namespace Varek::Manager::Common {

void BasePlayManager::OnCreate() {
  BaseController::Send<IBasePlayEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
}

}  // namespace Varek::Manager::Common
