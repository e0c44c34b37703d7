#pragma once
#include "framework/purchase/PurchaseGameLibSequence.h"

namespace Korvo::Purchase {

class IPurchaseGameLibAgeEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnRegisterAgeFinished() = 0;
  virtual void OnRegisterAgeFailure(const GameLibErrorModel& errorModel) = 0;
  virtual void OnVerifyAgeFinished(const AgeVerification& response) = 0;
  virtual void OnVerifyAgeFailure(const GameLibErrorModel& errorModel) = 0;
};

// The player's age, from which follows how much they may spend in a month.
class PurchaseGameLibAgeSequence : public PurchaseGameLibSequence {
 public:
  using Handler = IPurchaseGameLibAgeEventHandler;

  explicit PurchaseGameLibAgeSequence(Handler& eventHandler)
      : PurchaseGameLibSequence(eventHandler), eventHandler(eventHandler) {}

  // The birthday is "yyyy-MM-dd"; who is under 20 is a minor.
  void RegisterAge(bool isMinor, const std::string& birthday);
  void VerifyAge();

 private:
  Handler& eventHandler;
};

}  // namespace Korvo::Purchase
