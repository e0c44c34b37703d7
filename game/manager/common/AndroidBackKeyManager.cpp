/*
 * Looks for a press of the back key in each update and passes it to the current screen, unless an
 * ad is showing.
 */
#include "game/manager/common/AndroidBackKeyManager.h"

#include "engine/ui/Input.h"
#include "framework/iron_source/AdNetwork.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::Manager::Common {

void AndroidBackKeyManager::OnUpdate() {
  if (Input::IsBackKeyPressed() && !AdNetwork::Instance().IsShowing())
    CurrentScreen::Send<IAndroidBackKeyEventHandler>([](auto& screen) { screen.OnPressAndroidBackKey(); });
}

}  // namespace Varek::Manager::Common
