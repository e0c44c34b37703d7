#pragma once
#include <functional>

namespace Varek::EventHandler::Battle {

// Answered by the screens that battles are fought on.
class IBattleEventHandler {
 public:
  // Calls back when the battle may be joined, or joined again; never, when it is over.
  virtual void OnCheckBattlePlaying(std::function<void()> callback) = 0;

 protected:
  ~IBattleEventHandler() = default;
};

}  // namespace Varek::EventHandler::Battle
