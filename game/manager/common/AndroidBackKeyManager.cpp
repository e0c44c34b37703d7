#include "game/manager/common/AndroidBackKeyManager.h"

#include "engine/ui/Input.h"
#include "framework/iron_source/AdNetwork.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Manager::Common {

void AndroidBackKeyManager::OnUpdate() {
  if (Input::IsBackKeyPressed() && !AdNetwork::Instance().IsShowing())
    BaseController::Send<IAndroidBackKeyEventHandler>([](auto& screen) { screen.OnPressAndroidBackKey(); });
}

}  // namespace Varek::Manager::Common
