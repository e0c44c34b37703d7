#pragma once
#include "framework/purchase/PurchaseGameLibSequence.h"

namespace Korvo::Purchase {

class IPurchaseGameLibProductEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnProductsPopulated(const ProductList& productList, const std::vector<Ticket>& ticketStatusList) = 0;
  virtual void OnProductsPopulated(const ProductList& productList) = 0;
  virtual void OnQueryProductListFailure(const GameLibErrorModel& errorModel) = 0;
};

class IPurchaseGameLibShopProductEventHandler : public IPurchaseGameLibProductEventHandler,
                                                public IPurchaseGameLibBalanceEventHandler {};

// What is on sale, and what the player has.
class PurchaseGameLibProductSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibShopProductEventHandler;

  explicit PurchaseGameLibProductSequence(Handler& eventHandler)
      : PurchaseGameLibSequence(eventHandler), eventHandler(eventHandler) {}

  // For tickets, the list comes with those that the player holds.
  void GetProductList(GameLibProductType productType);
  void GetBalance() { QueryFreshBalance(eventHandler); }

 private:
  Handler& eventHandler;
};

}  // namespace Korvo::Purchase
