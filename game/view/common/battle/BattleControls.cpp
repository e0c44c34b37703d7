/*
 * A tap only passes the request on to the controller, while toggle changes the look and leaves in
 * active the opposite of what it has just shown, so that calls without a value alternate.
 */
#include "game/view/common/battle/BattleControls.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Varek::View::Common {

void BattleAutoButton::ShowFace(bool isOn) {
  buttonTarget->SetSprite(SpriteSource::Find(isOn ? battleAutoButtonOn : battleAutoButtonOff));
}

void BattleAutoButton::toggle(std::optional<bool> toggleSwitch) {
  const bool isOn = toggleSwitch.value_or(active);
  ShowFace(isOn);
  effectFrame->GetObject().SetActive(isOn);
  active = !isOn;
}

void BattleAutoButton::Execute(EventHandler::Battle::IBattleEventHandler& controller) {
  Log::Warning("Auto Execute :: {}", active);
  controller.OnChangeAiMode();
}

}  // namespace Varek::View::Common
