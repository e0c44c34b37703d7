#pragma once
#include "framework/purchase/PurchaseGameLibSequence.h"

namespace Korvo::Purchase {

class IPurchaseGameLibCoinLogEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnGetCoinLogFinished(const TransactionHistory& history) = 0;
  virtual void OnGetCoinLogFailure(const GameLibErrorModel& errorModel) = 0;
};

class IPurchaseGameLibShopCoinLogEventHandler : public IPurchaseGameLibCoinLogEventHandler,
                                                public IPurchaseGameLibBalanceEventHandler {};

// The history of the player's crystals, page by page. A page is fetched once in the life of a sequence.
class PurchaseGameLibCoinLogSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibShopCoinLogEventHandler;

  PurchaseGameLibCoinLogSequence(Handler& eventHandler, int logCountPerPage);

  int LogCountPerPage() const { return logCountPerPage; }
  int PageNo() const { return pageNo; }  // of the last page that has come, from 0

  void GetBalance() { QueryFreshBalance(eventHandler); }
  void LoadFirstPage() { LoadPage(0); }
  void LoadNextPage() { LoadPage(pageNo + 1); }
  void LoadPrevPage() { LoadPage(pageNo > 0 ? pageNo - 1 : 0); }

 private:
  void LoadPage(int page);

  Handler& eventHandler;
  const int logCountPerPage;
  int pageNo = 0;
};

}  // namespace Korvo::Purchase
