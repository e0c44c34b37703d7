/*
 * Declares the sequence that queries and updates the purchase alert, and the handler interface
 * through which its results come back.
 */
#pragma once
#include "framework/purchase/PurchaseGameLibSequence.h"

namespace Korvo::Purchase {

// The virtual base lets one class implement several of these interfaces and still have a single
// IPurchaseGameLibEventHandler.
class IPurchaseGameLibAlertEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnQueryPurchaseAlertSetting(const PurchaseAlertSetting& setting) = 0;
  virtual void OnQueryPurchaseAlertSettingFailure(const GameLibErrorModel& errorModel) = 0;
  virtual void OnUpdatePurchaseAlertSetting() = 0;
  virtual void OnUpdatePurchaseAlertSettingFailure(const GameLibErrorModel& errorModel) = 0;
};

// Whether the player is warned before a purchase that takes their spending above an amount.
class PurchaseGameLibAlertSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibAlertEventHandler;

  // Only the reference is kept, so the handler must outlive the sequence.
  explicit PurchaseGameLibAlertSequence(Handler& eventHandler)
      : PurchaseGameLibSequence(eventHandler), eventHandler(eventHandler) {}

  void GetPurchaseAlertSetting();
  void UpdatePurchaseAlertSetting(bool alert, double thresholdAmount);

 private:
  Handler& eventHandler;
};

}  // namespace Korvo::Purchase
