#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::DrellShootingGacha {

// What is done with the box of prizes. Those that are confirmed are called when their question has gone, and the last
// two when the notice of what has come has.
class IDrellShootingGachaResultEventHandler {
 public:
  virtual void OnTabClick(int tabId) = 0;
  virtual void OnExchangeButtonClick(int typeId) = 0;         // converts one kind
  virtual void OnSpecialButtonClick() = 0;                    // converts all kinds
  virtual void OnExchangeConfirmButtonClick(int typeId) = 0;  // 0: all kinds
  virtual void OnAllReceiveButtonClick() = 0;
  virtual void OnAllReceiveConfirmButtonClick() = 0;
  virtual void OnExchangeConfirmCloseButtonClick() = 0;
  virtual void OnReturnToTopButtonClick() = 0;
};

}  // namespace Varek::EventHandler::DrellShootingGacha

namespace Varek {
using EventHandler::DrellShootingGacha::IDrellShootingGachaResultEventHandler;
}  // namespace Varek
