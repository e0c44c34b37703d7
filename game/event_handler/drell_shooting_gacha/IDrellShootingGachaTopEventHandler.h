#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::DrellShootingGacha {

// What the buttons of the back alley's page ask of it.
class IDrellShootingGachaTopEventHandler {
 public:
  virtual void OnExecButtonClick() = 0;
  virtual void OnExecConfirmButtonClick(int probabilityId) = 0;
  virtual void OnProbabilityChoiceButtonClick() = 0;
  virtual void OnRewardTransitionButtonClick() = 0;
  virtual void OnHistoryTransitionButtonClick() = 0;
};

}  // namespace Varek::EventHandler::DrellShootingGacha

namespace Varek {
using EventHandler::DrellShootingGacha::IDrellShootingGachaTopEventHandler;
}  // namespace Varek
