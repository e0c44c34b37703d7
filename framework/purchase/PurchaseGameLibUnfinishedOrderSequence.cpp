/*
 * Queues the runs that report and restore unfinished orders, so that only one is under way at a
 * time. A run starts from a call or from the partner's message that a purchase was paid, and its
 * last callback, made by Ending, starts the next.
 */
#include "framework/purchase/PurchaseGameLibUnfinishedOrderSequence.h"

#include "engine/core/Callback.h"
#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

using HolvetGameLib::GamelibAPI;

PurchaseGameLibUnfinishedOrderSequence::PurchaseGameLibUnfinishedOrderSequence(Handler& eventHandler,
                                                                               MessageHandler additionalMessageHandler)
    : PurchaseGameLibSequence(eventHandler),
      eventHandler(eventHandler),
      additionalMessageHandler(std::move(additionalMessageHandler)) {
  SetMessageHandler();
}

void PurchaseGameLibUnfinishedOrderSequence::SetMessageHandler() {
  GamelibAPI::SetMessageHandler(Continuing([this](GamelibAPI::MessageCode code, const std::string& message) {
    if (code == GamelibAPI::MessageCode::GemPurchasePending) return;
    if (code == GamelibAPI::MessageCode::GemPurchased) return QueryUnfinishedOrder();
    if (additionalMessageHandler) additionalMessageHandler(code, message);
  }));
}

// The running entry stays at the front, so a size of 1 means that nothing else was under way. A
// Restore added during a Query makes the size 2 and waits.
void PurchaseGameLibUnfinishedOrderSequence::Enqueue(Run run) {
  runs.push_back(run);
  if (runs.size() == 1) (this->*run)();
}

// A run must reach exactly one of these callbacks: with none the queue would stand still, with two
// it would lose a run. startNext checks again for a listener, since tell may have closed the
// screen.
template <class Tell>
auto PurchaseGameLibUnfinishedOrderSequence::Ending(Tell tell) {
  const auto startNext = Continuing([this] {
    runs.pop_front();
    if (!runs.empty()) (this->*runs.front())();
  });
  return [=](const auto&... answer) {
    Protect("the handler of unfinished orders", [&] { tell(answer...); });
    startNext();
  };
}

void PurchaseGameLibUnfinishedOrderSequence::Query() {
  const auto restore = [this](const std::vector<Order>& orders) {
    Protect("the handler of unfinished orders", [&] { Report(orders); });
    // Called directly, not enqueued: it belongs to the same run, whose entry leaves the queue when
    // the restore ends.
    Restore();
  };
  eventHandler.OnProcessStart();
  PurchaseGameLibOrderManager::QueryUnfinishedOrder(
      OnAnswer<std::vector<Order>>(Finishing(restore)),
      Ending(Failing(eventHandler, &Handler::OnQueryUnfinishedOrderFailure)),
      Ending(Finishing(eventHandler, &Handler::OnQueryUnfinishedOrderNothing)));
}

// An order that was pending is told twice, first by itself and then in the full list.
void PurchaseGameLibUnfinishedOrderSequence::Report(const std::vector<Order>& orders) {
  for (const Order& order : orders)
    if (order.isPurchasedPendingOrder()) eventHandler.OnPendingOrderPurchased(order);
  eventHandler.OnQueryUnfinishedOrder(orders);
}

void PurchaseGameLibUnfinishedOrderSequence::Restore() {
  eventHandler.OnProcessStart();
  PurchaseGameLibOrderManager::RestoreOrder(Ending(Finishing(eventHandler, &Handler::OnRestoreOrderFinished)),
                                            Ending(Failing(eventHandler, &Handler::OnRestoreOrderFailure)),
                                            Ending(Finishing(eventHandler, &Handler::OnQueryUnfinishedOrderNothing)));
}

}  // namespace Korvo::Purchase
