#pragma once
#include "framework/purchase/PurchaseGameLibSequence.h"

namespace Korvo::Purchase {

class IPurchaseGameLibOrderEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  // The order is ready. The player is asked, after a warning or without one, and a yes goes to OrderSubmit.
  virtual void OnPurchaseAlertLimitation(const Order& order, const PurchaseAlert& alert) = 0;
  virtual void OnOrderPurchase(const Order& order, const Product& product, const AgeVerification& ageVerification) = 0;
  virtual void OnPurchaseMinorChargeLimitation(const AgeVerification& ageVerification) = 0;
  virtual void OnOrderProprietyFailure(const GameLibErrorModel& errorModel) = 0;

  virtual void OnOrderPurchaseSuccess() = 0;
  // It is paid later, and then granted as an unfinished order.
  virtual void OnOrderPurchasePending() = 0;
  virtual void OnOrderPurchaseFailure(const GameLibErrorModel& errorModel) = 0;

  // For the handler's own steps; no sequence calls these.
  virtual void OnOrderFailureByUnregisteredAge(const OnDone& order) {}
  virtual void SetOrderProduct(const Product& product) {}
  virtual void OnPurchaseConfirm() {}
};

// A purchase, from the choice of a product to its crystals. The handler sees to it that one runs at a time.
class PurchaseGameLibOrderSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibOrderEventHandler;

  explicit PurchaseGameLibOrderSequence(Handler& eventHandler)
      : PurchaseGameLibSequence(eventHandler), eventHandler(eventHandler) {}

  // Finds out whether the player may buy it, and prepares the order.
  void OrderPropriety(const Product& product);
  void OrderSubmit(const Order& order);

 private:
  void QueryOrder(const Product& product, const AgeVerification& age);
  void CheckAlert(const Order& order, const Product& product, const AgeVerification& age);

  Handler& eventHandler;
};

}  // namespace Korvo::Purchase
