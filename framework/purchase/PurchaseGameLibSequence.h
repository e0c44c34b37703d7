#pragma once
#include <memory>

#include "framework/purchase/PurchaseTypes.h"

namespace Korvo::Purchase {

// Who asks a sequence hears OnProcessStart, and then either OnProcessFinished, whose action brings the result, or one
// of its failure methods. Either ends its being busy.
class IPurchaseGameLibEventHandler {
 public:
  virtual ~IPurchaseGameLibEventHandler() = default;
  virtual void OnProcessStart() = 0;
  virtual void OnProcessFinished(const OnDone& action) = 0;
};

class IPurchaseGameLibBalanceEventHandler : public virtual IPurchaseGameLibEventHandler {
 public:
  virtual void OnQueryBalance(const Balance& balance) = 0;
  virtual void OnQueryBalanceFailure(const GameLibErrorModel& errorModel) = 0;
};

// Base of the sequences, which a screen keeps as members, with itself as their handler:
//
//   PurchaseGameLibProductSequence productSequence{*this};
//
// An answer that comes when the sequence or the screen is gone is heard by nobody. Main thread only.
class PurchaseGameLibSequence {
 public:
  PurchaseGameLibSequence(const PurchaseGameLibSequence&) = delete;
  PurchaseGameLibSequence& operator=(const PurchaseGameLibSequence&) = delete;

  static void OnProcessFailure(int code, const std::string& message, const OnAnswer<GameLibErrorModel>& action);

 protected:
  explicit PurchaseGameLibSequence(IPurchaseGameLibEventHandler& handler)
      : process(std::make_shared<IPurchaseGameLibEventHandler*>(&handler)) {}

  // These three make the callbacks of a request: one that goes on to the next request, one for a result, one for a
  // failure.
  template <class Next>
  auto Continuing(Next next) const {
    return [held = std::weak_ptr(process), next](const auto&... answer)
      requires std::is_invocable_v<const Next&, decltype(answer)...>
    {
      if (IsListening(held)) next(answer...);
    };
  }
  template <class Tell>
  auto Finishing(Tell tell) const {
    return Continuing([this, tell = Continuing(tell)](const auto&... answer)
                        requires std::is_invocable_v<const Tell&, decltype(answer)...>
                      { (*process)->OnProcessFinished([=] { tell(answer...); }); });
  }
  template <class Handler, class Base, class... Answer>
  auto Finishing(Handler& handler, void (Base::*tell)(const Answer&...)) const {
    return Finishing([&handler, tell](const Answer&... answer) { (handler.*tell)(answer...); });
  }
  template <class Handler, class Base>
  OnFailure Failing(Handler& handler, void (Base::*tell)(const GameLibErrorModel&)) const {
    return Continuing([&handler, tell](int code, const std::string& message) {
      OnProcessFailure(code, message, [&](const GameLibErrorModel& error) { (handler.*tell)(error); });
    });
  }

  void QueryFreshBalance(IPurchaseGameLibBalanceEventHandler& handler) const;

 private:
  static bool IsListening(const std::weak_ptr<IPurchaseGameLibEventHandler*>& process);

  std::shared_ptr<IPurchaseGameLibEventHandler*> process;
};

}  // namespace Korvo::Purchase
