#pragma once
#include "engine/core/Ptr.h"
#include "engine/core/Routine.h"
#include "framework/purchase/PurchaseGameLibUnfinishedOrderSequence.h"
#include "game/Varek.h"

namespace Varek::EventHandler::GameLibImpl {

// Has unfinished orders granted, and notes in PendingOrderData what the player is to be told of them. There is one,
// from the start of the partner's library on. Main thread only.
class PurchaseGameLibUnfinishedOrderEventHandler final : public Purchase::IPurchaseGameLibUnfinishedOrderEventHandler {
 public:
  using Sequence = Purchase::PurchaseGameLibUnfinishedOrderSequence;

  static void Initialize(Sequence::MessageHandler handleMessage);
  static Ptr<PurchaseGameLibUnfinishedOrderEventHandler> Instance();  // none before that

  bool IsProcessing() const { return requests > 0; }
  // Always calls back, also after a failure; PendingOrderData then holds what this run has learned.
  void QueryUnfinishedOrder(Purchase::OnDone callback);
  // The order that still waited for its payment in the last list, also when the player has been told of it.
  const std::optional<Purchase::Order>& WaitingOrder() const { return waitingOrder; }

  // An order may be granted under any screen, which then goes on with what it knows. This is called where nothing is
  // shown of the player's holdings: what such an order has brought is fetched when it is next needed.
  void ForgetWhatOrdersBrought();

  // Also for a restore that somebody else has asked for.
  void OnRestoreOrderFinished() override;
  void OnRestoreRefused(const Purchase::GameLibErrorModel& errorModel);

 private:
  explicit PurchaseGameLibUnfinishedOrderEventHandler(Sequence::MessageHandler handleMessage)
      : sequence(*this, std::move(handleMessage)) {}

  void OnProcessStart() override { requests++; }
  void OnProcessFinished(const Purchase::OnDone& action) override;
  using IPurchaseGameLibUnfinishedOrderEventHandler::OnQueryUnfinishedOrder;
  void OnQueryUnfinishedOrder(const std::vector<Purchase::Order>& orders) override;
  void OnPendingOrderPurchased(const Purchase::Order& order) override;
  void OnQueryUnfinishedOrderNothing() override;
  void OnQueryUnfinishedOrderFailure(const Purchase::GameLibErrorModel& errorModel) override;
  void OnRestoreOrderFailure(const Purchase::GameLibErrorModel& errorModel) override;

  Routine Query();
  void AskWhatBecameOfPaidOrders();
  void ForgetAccount();

  Sequence sequence;
  int requests = 0;  // that are under way
  bool skipShowUnfinishedOrder = false;
  bool hasGranted = false;                  // since the holdings were last forgotten
  std::vector<Purchase::Order> paidOrders;  // not yet known to be granted
  std::optional<Purchase::Order> waitingOrder;
};

}  // namespace Varek::EventHandler::GameLibImpl
