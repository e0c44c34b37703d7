#pragma once
#include <deque>

#include "framework/purchase/PurchaseGameLibSequence.h"
#include "partner/GamelibAPI.h"

namespace Korvo::Purchase {

class IPurchaseGameLibUnfinishedOrderEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnQueryUnfinishedOrder(const Order& order) {}
  virtual void OnQueryUnfinishedOrder(const std::vector<Order>& orders) = 0;
  // It has been paid. The restore that grants it is still to come.
  virtual void OnPendingOrderPurchased(const Order& order) = 0;
  virtual void OnQueryUnfinishedOrderNothing() = 0;
  virtual void OnQueryUnfinishedOrderFailure(const GameLibErrorModel& errorModel) = 0;
  virtual void OnRestoreOrderFinished() = 0;
  virtual void OnRestoreOrderFailure(const GameLibErrorModel& errorModel) = 0;
};

// Finishes purchases that outlived their screen: those that were paid later, and those whose grant was cut off. It also
// runs by itself when the partner says that one has been paid. Each run waits for the one before.
class PurchaseGameLibUnfinishedOrderSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibUnfinishedOrderEventHandler;
  using MessageHandler = HolvetGameLib::GamelibAPI::MessageHandlerDelegate;

  // The other messages of the partner go on to the additional handler.
  PurchaseGameLibUnfinishedOrderSequence(Handler& eventHandler, MessageHandler additionalMessageHandler);

  void SetMessageHandler();
  // Reports the open orders, and then restores them.
  void QueryUnfinishedOrder() { Enqueue(&PurchaseGameLibUnfinishedOrderSequence::Query); }
  void RestoreOrder() { Enqueue(&PurchaseGameLibUnfinishedOrderSequence::Restore); }

 private:
  using Run = void (PurchaseGameLibUnfinishedOrderSequence::*)();
  void Enqueue(Run run);
  // A callback with which a run ends, whatever the handler makes of it.
  template <class Tell>
  auto Ending(Tell tell);
  void Query();
  void Report(const std::vector<Order>& orders);
  void Restore();

  Handler& eventHandler;
  MessageHandler additionalMessageHandler;
  std::deque<Run> runs;  // the first one is under way
};

}  // namespace Korvo::Purchase
