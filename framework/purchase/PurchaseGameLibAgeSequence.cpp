/*
 * Starts the registration or the check of the player's age and sends the outcome to the event
 * handler, as a finish or a failure.
 */
#include "framework/purchase/PurchaseGameLibAgeSequence.h"

#include "framework/purchase/PurchaseGameLibManagers.h"

namespace Korvo::Purchase {

void PurchaseGameLibAgeSequence::RegisterAge(bool isMinor, const std::string& birthday) {
  // Before the request, so that the start precedes even an answer that comes at once.
  eventHandler.OnProcessStart();
  PurchaseGameLibAgeManager::RegisterAge(isMinor, birthday, Finishing(eventHandler, &Handler::OnRegisterAgeFinished),
                                         Failing(eventHandler, &Handler::OnRegisterAgeFailure));
}

void PurchaseGameLibAgeSequence::VerifyAge() {
  eventHandler.OnProcessStart();
  PurchaseGameLibAgeManager::VerifyAge(Finishing(eventHandler, &Handler::OnVerifyAgeFinished),
                                       Failing(eventHandler, &Handler::OnVerifyAgeFailure));
}

}  // namespace Korvo::Purchase
