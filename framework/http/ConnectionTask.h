#pragma once
#include <algorithm>
#include <vector>

#include "framework/http/Connection.h"

namespace Korvo {

// Several connections that are started, cancelled and awaited as one.
class ConnectionTask {
 public:
  virtual ~ConnectionTask() = default;

  void Run() { Init(); }
  void Cancel() {
    for (const auto& connection : std::vector(connections))
      if (!connection->IsDone()) connection->Cancel();
  }
  // One that has failed is over as well.
  bool IsWorking() const {
    return std::ranges::any_of(connections, [](const auto& connection) { return !connection->IsDone(); });
  }
  auto operator co_await() const {
    return Until([this] { return !IsWorking(); });
  }

 protected:
  virtual void Init() = 0;  // makes the connections and starts them

  std::vector<Ptr<Connection>> connections;
};

}  // namespace Korvo
