/*
 * Leads a purchase through its requests, each started by the answer to the one before: age, order,
 * alert, and then the handler's offer to the player. Steps in between use Continuing, so the
 * handler stays busy until a Finishing or Failing callback ends the process. OrderSubmit is a
 * process of its own, with its own OnProcessStart.
 */
#include "framework/purchase/PurchaseGameLibOrderSequence.h"

#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

void PurchaseGameLibOrderSequence::OrderPropriety(const Product& product) {
  eventHandler.OnProcessStart();
  PurchaseGameLibAgeManager::VerifyAge(Continuing([=, this](const AgeVerification& age) { QueryOrder(product, age); }),
                                       Telling(Failing(eventHandler, &Handler::OnOrderProprietyFailure)));
}

void PurchaseGameLibOrderSequence::QueryOrder(const Product& product, const AgeVerification& age) {
  // Not wrapped in Telling, because GetOrder does that itself and the player would see the refusal
  // twice.
  PurchaseGameLibOrderManager::GetOrder(product.getProductId(),
                                        Continuing([=, this](const Order& order) { CheckAlert(order, product, age); }),
                                        Finishing([=, this] { eventHandler.OnPurchaseMinorChargeLimitation(age); }),
                                        Failing(eventHandler, &Handler::OnOrderProprietyFailure));
}

void PurchaseGameLibOrderSequence::CheckAlert(const Order& order, const Product& product, const AgeVerification& age) {
  const auto offer = [=, this](const PurchaseAlert& alert) {
    if (alert.DisplayAlert())
      eventHandler.OnPurchaseAlertLimitation(order, alert);
    else
      eventHandler.OnOrderPurchase(order, product, age);
  };
  PurchaseGameLibAlertManager::QueryPurchaseAlert(product, Finishing(offer),
                                                  Telling(Failing(eventHandler, &Handler::OnOrderProprietyFailure)));
}

void PurchaseGameLibOrderSequence::OrderSubmit(const Order& order) {
  // The balance is forgotten before the handler hears of the success, so a query from there gets
  // the new one. This happens even when the screen is gone and finish does nothing.
  const auto succeed = [finish = Finishing(eventHandler, &Handler::OnOrderPurchaseSuccess)] {
    PurchaseGameLibBalanceManager::ClearCache();
    finish();
  };
  eventHandler.OnProcessStart();
  PurchaseGameLibOrderManager::OrderSubmit(
      order, succeed,
      Except(PaymentError::SUBMIT_PENDING, Finishing(eventHandler, &Handler::OnOrderPurchasePending),
             Failing(eventHandler, &Handler::OnOrderPurchaseFailure)));
}

}  // namespace Korvo::Purchase
