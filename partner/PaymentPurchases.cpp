#include <algorithm>

#include "partner/PaymentService.h"

namespace HolvetGameLib {

static JeskReceiver& Service() { return PaymentService::Receiver(); }

// --- How much a player may spend, and wants to

void Payment::registerAge(bool isMinor, const std::string& birthDay, const OnDone& onSuccess,
                          const OnFailure& onFailure) {
  Service().Call("registerAge", Json::Object({{"is_minor", isMinor}, {"birthday", birthDay}}), onSuccess, onFailure);
}

void Payment::registerBirthday(const std::string& birthday, const OnDone& onSuccess, const OnFailure& onFailure) {
  if (!birthday.empty()) return registerAge(false, birthday, onSuccess, onFailure);
  if (onFailure) onFailure(PaymentError::COMMON_PAYMENT_MISSING_PARAMETER, "Missing parameter");
}

void Payment::registerAdult(const OnDone& onSuccess, const OnFailure& onFailure) {
  registerAge(false, "", onSuccess, onFailure);
}

void Payment::verifyAge(const OnAnswer<AgeVerification>& onSuccess, const OnFailure& onFailure) {
  Service().Call("verifyAge", {}, onSuccess, onFailure);
}

void Payment::queryPurchaseAlert(const Product& product, const OnAnswer<PurchaseAlert>& onSuccess,
                                 const OnFailure& onFailure) {
  Service().Call("queryPurchaseAlert", product.getJson(), onSuccess, onFailure);
}

void Payment::queryPurchaseAlertSetting(const OnAnswer<PurchaseAlertSetting>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryPurchaseAlertSetting", {}, onSuccess, onFailure);
}

void Payment::updatePurchaseAlertSetting(const PurchaseAlertSetting& setting, const OnDone& onSuccess,
                                         const OnFailure& onFailure) {
  const PurchaseAlertSetting plain(setting.AlertPurchase(), setting.ThresholdAmount());
  Service().Call("updatePurchaseAlertSetting", plain.getJson(), onSuccess, onFailure);
}

// --- Buying

static Payment::OnAnswer<ProductList> Remembering(const Payment::OnAnswer<ProductList>& onSuccess) {
  return [=](const ProductList& list) {
    auto& service = PaymentService::Instance();
    for (const Product& product : list.getProducts()) {
      service.mProducts[product.getProductId()] = product;
      service.countryCode = product.getCountryCode();
      service.currencyCode = product.getCurrencyCode();
    }
    if (onSuccess) onSuccess(list);
  };
}

void Payment::queryProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryForProductList", {}, Remembering(onSuccess), onFailure);
}

std::string Payment::getCountryCode() { return PaymentService::Instance().countryCode; }
std::string Payment::getCurrencyCode() { return PaymentService::Instance().currencyCode; }

void Payment::queryOrder(const Product& product, const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                         const OnAnswer<Order>& onSuccessNeedCaution) {
  const auto sort = [=](const Order& order) {
    if (const auto& tell = order.getNeedCaution() ? onSuccessNeedCaution : onSuccess) tell(order);
  };
  Service().Call<Order>("queryForOrder", product.getJson(), sort, onFailure);
}

void Payment::queryOrder(const std::string& productId, const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                         const OnAnswer<Order>& onSuccessNeedCaution) {
  const auto& products = PaymentService::Instance().mProducts;
  if (products.contains(productId))
    return queryOrder(products.at(productId), onSuccess, onFailure, onSuccessNeedCaution);
  if (onFailure) onFailure(PaymentError::SUBMIT_INVALID_PRODUCT_ID, "ProductIdentifier is invalid");
}

static void HandInReceipt(const Order& charged, const Payment::OnDone& onSuccess, const OnFailure& onFailure) {
  const auto succeed = [=] {
    PaymentService::Instance().Tell(Payment::MessageCode::GemSubmitted, charged.getProductId());
    if (onSuccess) onSuccess();
  };
  const bool wasGranted = charged.getPurchaseStatus() == Order::ORDER_PURCHASE_STATUS_COMMITTED;
  Service().Call("purchase", charged.getJson(), succeed, [=](int code, const std::string& description) {
    // A restore that ran between the two steps has handed it in first.
    if (code == PaymentError::SUBMIT_DUPLICATE_PURCHASE_ID && !wasGranted) return succeed();
    if (onFailure) onFailure(code, description);
  });
}

void Payment::submit(const Order& order, const OnDone& onSuccess, const OnFailure& onFailure) {
  auto& service = PaymentService::Instance();
  const auto atStore = service.ordersAtStore.insert(order.getPurchaseId());
  const auto grant = [=, &service](const Order& charged) {
    service.ordersAtStore.erase(atStore);
    HandInReceipt(charged, onSuccess, onFailure);
  };
  Service().Call<Order>("store_charge", order.getJson(), grant,
                        [=, &service](int code, const std::string& description) {
                          service.ordersAtStore.erase(atStore);
                          if (code == PaymentError::SUBMIT_PENDING || code == PaymentError::SUBMIT_FAMILY_DEFFERED) {
                            service.WatchPendingOrders();
                            service.Tell(MessageCode::GemPurchasePending, order.getProductId());
                          }
                          if (onFailure) onFailure(code, description);
                        });
}

// Only the store knows whether it has charged by now, so it decides, and the submit ends by its own answer.
bool Payment::_tryCancelingSubmit() {
  const auto& orders = PaymentService::Instance().ordersAtStore;
  for (const auto& id : orders) Service().Call("store_cancel", Json::Object({{"purchase_id", id}}), OnDone(), {});
  return !orders.empty();
}

void Payment::querySubmittedOrder(const std::string& purchaseId, const OnAnswer<Order>& onSuccess,
                                  const OnFailure& onFailure) {
  Service().Call("querySubmittedOrder", Json::Object({{"purchase_id", purchaseId}}), onSuccess, onFailure);
}

// --- What the player holds

static Json Page(int offset, int limit) { return Json::Object({{"offset", offset}, {"limit", limit}}); }

void Payment::queryBalance(int days, const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryBalance", Json::Object({{"days", days}}), onSuccess, onFailure);
}

void Payment::queryRefundBalance(const OnAnswer<RefundBalance>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryRefundBalance", {}, onSuccess, onFailure);
}

void Payment::queryTransactionHistory(int offset, int limit, const OnAnswer<TransactionHistory>& onSuccess,
                                      const OnFailure& onFailure) {
  Service().Call("queryTransactionHistory", Page(offset, limit), onSuccess, onFailure);
}

void Payment::queryTicketStatus(const OnAnswer<std::vector<Ticket>>& onSuccess, const OnFailure& onFailure) {
  Service().Call("queryTicketStatus", {}, ListBy(&Ticket::parseList, onSuccess, onFailure), onFailure);
}

// --- Subscriptions

void Payment::querySubscriptionProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure) {
  Service().Call("querySubscriptionProductList", {}, Remembering(onSuccess), onFailure);
}

void Payment::querySubscriptionStatus(const OnAnswer<std::vector<Subscription>>& onSuccess,
                                      const OnFailure& onFailure) {
  Service().Call("querySubscriptionStatus", {}, ListBy(&Subscription::parseList, onSuccess, onFailure), onFailure);
}

void Payment::querySubscriptionHistory(int offset, int limit, const OnAnswer<SubscriptionHistory>& onSuccess,
                                       const OnFailure& onFailure) {
  Service().Call("querySubscriptionHistory", Page(offset, limit), onSuccess, onFailure);
}

void Payment::restoreSubscriptionTransaction(const OnDone& onSuccess, const OnFailure& onFailure) {
  Service().Call("restoreSubscriptionTransaction", {}, onSuccess, onFailure);
}

// --- Purchases that were left unfinished

void Payment::queryRestoreOrderResults(const OnAnswer<std::vector<RestoreResult>>& onSuccess,
                                       const OnFailure& onFailure) {
  Service().Call("queryRestoreOrderResults", {}, ListOf("results", onSuccess, onFailure), onFailure);
}

void Payment::confirmPurchaseTransaction(const OnAnswer<bool>& onSuccess, const OnFailure& onFailure) {
  const auto read = [=](const std::string& status) {
    if (onSuccess) onSuccess(status == "true");
  };
  Service().Call("confirmPurchaseTransaction", {}, TextOf("status", read), onFailure);
}

void Payment::restoreOrder(const OnDone& onSuccess, const OnFailure& onFailure) {
  Service().Call("restoreOrder", {}, onSuccess, onFailure);
}

void Payment::queryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure) {
  const auto watch = [=](const Order& order) {
    if (order.isPendingOrder()) PaymentService::Instance().WatchPendingOrders();
    if (onSuccess) onSuccess(order);
  };
  Service().Call<Order>("queryUnfinishedOrder", {}, watch, onFailure);
}

void Payment::queryUnfinishedOrders(const OnAnswer<std::vector<Order>>& onSuccess, const OnFailure& onFailure) {
  const auto watch = [=](const std::vector<Order>& orders) {
    if (std::ranges::any_of(orders, &Order::isPendingOrder)) PaymentService::Instance().WatchPendingOrders();
    if (onSuccess) onSuccess(orders);
  };
  Service().Call("queryUnfinishedOrders", {}, ListOf<Order>("orders", watch, onFailure), onFailure);
}

}  // namespace HolvetGameLib
