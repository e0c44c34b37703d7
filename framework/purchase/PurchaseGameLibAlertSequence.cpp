/*
 * Reads or changes the player's purchase alert through the manager. Each call announces its start
 * to the handler, then passes on callbacks for success and failure.
 */
#include "framework/purchase/PurchaseGameLibAlertSequence.h"

#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

void PurchaseGameLibAlertSequence::GetPurchaseAlertSetting() {
  eventHandler.OnProcessStart();
  PurchaseGameLibAlertManager::QueryPurchaseAlertSetting(
      Finishing(eventHandler, &Handler::OnQueryPurchaseAlertSetting),
      Failing(eventHandler, &Handler::OnQueryPurchaseAlertSettingFailure));
}

void PurchaseGameLibAlertSequence::UpdatePurchaseAlertSetting(bool alert, double thresholdAmount) {
  eventHandler.OnProcessStart();
  // Success brings no setting back; whoever needs the stored one must query it.
  PurchaseGameLibAlertManager::UpdatePurchaseAlertSetting(
      alert, thresholdAmount, Finishing(eventHandler, &Handler::OnUpdatePurchaseAlertSetting),
      Failing(eventHandler, &Handler::OnUpdatePurchaseAlertSettingFailure));
}

}  // namespace Korvo::Purchase
