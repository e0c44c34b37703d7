#pragma once
#include "framework/common/KorvoSingleton.h"
#include "framework/purchase/PurchaseTypes.h"
#include "game/Varek.h"

namespace Varek::EventHandler::GameLibImpl {

// What the player has yet to be told about purchases that weren't paid at once. The home screen flushes the finished
// ones, then those that still wait, then those that were cancelled; each is told once. Main thread only.
class PendingOrderData : public KorvoSingleton<PendingOrderData> {
 public:
  struct Order {
    std::string price;  // as the store writes it
    std::string productName;
  };

  static bool HasUnfinishedOrders() { return !Instance().unfinishedOrderDic.empty(); }
  static bool HasFinishedOrders() { return !Instance().finishedOrderDic.empty(); }
  static bool HasExceededPurchaseCountOrders() { return !Instance().exceededPurchaseCountErrorList.empty(); }

  static void AddFinishedOrder(const std::string& purchaseId, const std::string& price, const std::string& productName,
                               double rawPrice, const std::string& currencyCode);
  // Passes over those that are finished.
  static void AddUnFinishedOrders(const std::vector<Purchase::Order>& orders);
  static void AddExceededPurchaseCountError(const Purchase::GameLibErrorModel& errorModel);

  static std::vector<Order> FlushFinishedOrders() { return Flush(Instance().finishedOrderDic); }
  static std::vector<Order> FlushUnfinishedOrders() { return Flush(Instance().unfinishedOrderDic); }
  // Always empty: the partner's errors name no product.
  static std::vector<std::string> FlushExceededPurchaseCountProductIds();

  // Reports the finished orders to the service that counts purchases, each once.
  static void SendAdjustEvents();
  static void Clear();

 private:
  // In the order in which they came.
  template <class Value>
  using ByPurchaseId = std::vector<std::pair<std::string, Value>>;
  struct Revenue {
    double rawPrice{};
    std::string currencyCode;
  };
  static std::vector<Order> Flush(ByPurchaseId<Order>& orders);

  ByPurchaseId<Order> unfinishedOrderDic, finishedOrderDic;
  ByPurchaseId<Revenue> poolOrderDicForAdjustEvent;
  std::vector<Purchase::GameLibErrorModel> exceededPurchaseCountErrorList;
};

}  // namespace Varek::EventHandler::GameLibImpl
