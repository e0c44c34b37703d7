/*
 * Holds what the sequences share: turning a failure code into an error model, deciding whether an
 * answer still has a listener, and querying a fresh balance.
 */
#include "framework/purchase/PurchaseGameLibSequence.h"

#include "engine/core/Ref.h"
#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

void PurchaseGameLibSequence::OnProcessFailure(int code, const std::string&,
                                               const OnAnswer<GameLibErrorModel>& action) {
  action(GameLib::GameLibErrorClassification::GetPaymentErrorModel(PaymentError::Of(code).ErrorCode()));
}

// A screen counts as destroyed before its members go.
bool PurchaseGameLibSequence::IsListening(const std::weak_ptr<IPurchaseGameLibEventHandler*>& process) {
  // The sequence owns the only lasting shared pointer, so a failed lock means that it is gone.
  const auto handler = process.lock();
  if (!handler) return false;
  auto* screen = dynamic_cast<Object*>(*handler);
  // A handler that is no engine Object counts as listening for as long as its sequence lives.
  return !screen || Ref<Object>(screen);
}

void PurchaseGameLibSequence::QueryFreshBalance(IPurchaseGameLibBalanceEventHandler& handler) const {
  using Handler = IPurchaseGameLibBalanceEventHandler;
  handler.OnProcessStart();
  PurchaseGameLibBalanceManager::ClearCache();
  PurchaseGameLibBalanceManager::QueryBalance(Finishing(handler, &Handler::OnQueryBalance),
                                              Failing(handler, &Handler::OnQueryBalanceFailure));
}

}  // namespace Korvo::Purchase
