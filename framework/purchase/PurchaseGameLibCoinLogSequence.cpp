/*
 * Loads the coin history page by page; creating a sequence empties the cache, and a page size
 * below 1 becomes 10.
 */
#include "framework/purchase/PurchaseGameLibCoinLogSequence.h"

#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

constexpr int usualLogCountPerPage = 10;

PurchaseGameLibCoinLogSequence::PurchaseGameLibCoinLogSequence(Handler& eventHandler, int logCountPerPage)
    : PurchaseGameLibSequence(eventHandler),
      eventHandler(eventHandler),
      logCountPerPage(logCountPerPage < 1 ? usualLogCountPerPage : logCountPerPage) {
  PurchaseGameLibCoinLogManager::ResetHistoryCache();
}

void PurchaseGameLibCoinLogSequence::LoadPage(int page) {
  const auto turn = [=, this](const TransactionHistory& history) {
    // Only a page that has come moves the position, so after a failure LoadNextPage asks for the
    // same page again.
    pageNo = page;
    eventHandler.OnGetCoinLogFinished(history);
  };
  eventHandler.OnProcessStart();
  // The third argument is the offset: with 10 logs a page, page 2 starts at 20.
  PurchaseGameLibCoinLogManager::GetCoinLog(page, logCountPerPage, logCountPerPage * page, Finishing(turn),
                                            Failing(eventHandler, &Handler::OnGetCoinLogFailure));
}

}  // namespace Korvo::Purchase
