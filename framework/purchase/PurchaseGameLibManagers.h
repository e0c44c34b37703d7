#pragma once
#include "framework/purchase/PurchaseTypes.h"

// The partner's payment operations as the sequences use them, with what is remembered of their answers. What is
// remembered is answered at once; it stays until it is cleared or another account logs in. Main thread only.
namespace Korvo::Purchase {

struct PurchaseGameLibAgeManager {
  // Succeeds when the new verification is there too.
  static void RegisterAge(bool isMinor, const std::string& birthday, const OnDone& onSuccess,
                          const OnFailure& onFailure);
  static void VerifyAge(const OnAnswer<AgeVerification>& onSuccess, const OnFailure& onFailure);
  static void ClearCache();
};

struct PurchaseGameLibBalanceManager {
  static void QueryBalance(const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure);
  static void ClearCache();
};

struct PurchaseGameLibOrderManager {
  // A failure is told to the player.
  static void GetOrder(const std::string& productId, const OnAnswer<Order>& onSuccess, const OnDone& onMinorLimitation,
                       const OnFailure& onFailure);
  static void OrderSubmit(const Order& order, const OnDone& onSuccess, const OnFailure& onFailure);

  // No order being open is no failure.
  static void QueryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                                   const OnDone& onNothing);
  static void QueryUnfinishedOrder(const OnAnswer<std::vector<Order>>& onSuccess, const OnFailure& onFailure,
                                   const OnDone& onNothing);
  static void RestoreOrder(const OnDone& onSuccess, const OnFailure& onFailure, const OnDone& onNothing);
};

struct PurchaseGameLibProductManager {
  static void GetProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure);
  static void GetTicketStatusList(const OnAnswer<std::vector<Ticket>>& onSuccess, const OnFailure& onFailure);
  static GameLibProductSaleType GetProductSaleType(int campaignMode, int consumable, int limitedCount);
};

struct PurchaseGameLibAlertManager {
  static void QueryPurchaseAlert(const Product& product, const OnAnswer<PurchaseAlert>& onSuccess,
                                 const OnFailure& onFailure);
  static void QueryPurchaseAlertSetting(const OnAnswer<PurchaseAlertSetting>& onSuccess, const OnFailure& onFailure);
  static void UpdatePurchaseAlertSetting(bool alert, double thresholdAmount, const OnDone& onSuccess,
                                         const OnFailure& onFailure);
};

struct PurchaseGameLibCoinLogManager {
  static void ResetHistoryCache();
  static void GetCoinLog(int pageNo, int limit, int offset, const OnAnswer<TransactionHistory>& onSuccess,
                         const OnFailure& onFailure);
};

// Afterwards the player is shown the code and its description.
OnFailure Telling(const OnFailure& onFailure);
// For a code that is an outcome of its own.
OnFailure Except(int code, const OnDone& onCode, const OnFailure& onFailure);

}  // namespace Korvo::Purchase
