#pragma once
#include "framework/Korvo.h"
#include "partner/GamelibAPI.h"

namespace Korvo::Purchase {

// What the purchases need of the game; bound in the container.
class IPurchaseHost {
 public:
  virtual ~IPurchaseHost() = default;
  // Makes the handler of unfinished orders, which passes on the partner's messages that aren't its own.
  virtual void WatchUnfinishedOrders(HolvetGameLib::GamelibAPI::MessageHandlerDelegate handleMessage) = 0;
  // Tells the player why nothing can be bought.
  virtual void ShowRefusal(int code, const std::string& message) = 0;
};

}  // namespace Korvo::Purchase
