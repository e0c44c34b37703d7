/*
 * Passes the taps of the shooting gallery to its screen: the two lists, the confirmation before a
 * draw, the draw itself and the closing of its results.
 */
#pragma once
#include "game/data/shooting_gacha/ShootingGachaRecords.h"

namespace Varek::EventHandler::ShootingGacha {

// What the buttons of the shooting gallery ask of its screen.
class IShootingGachaEventHandler {
 public:
  virtual void OnShootingGachaHistoryButtonClick() = 0;
  virtual void OnShootingGachaItemAppearanceListButtonClick() = 0;
  virtual void OnShowShootingGachaConfirmPopup(ShootingGachaType shootingGachaType,
                                               ShootingGachaExecTypEnum execType) = 0;
  // Brings no execType, so the implementer has to keep the one given when the confirmation was
  // shown.
  virtual void OnShootingGachaExecConfirmButtonClick(ShootingGachaType shootingGachaType) = 0;
  virtual void OnGachaResultOkButtonClick() = 0;
  virtual void OnGachaMultiResultOkButtonClick() = 0;
};

}  // namespace Varek::EventHandler::ShootingGacha

namespace Varek {
using EventHandler::ShootingGacha::IShootingGachaEventHandler;
}  // namespace Varek
