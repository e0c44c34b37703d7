#pragma once
#include <vector>

#include "framework/http/brisc/IBriscAPI.h"

namespace Korvo {

// Failed calls that wait for the player to decide.
class BriscAPIErrorQueue {
 public:
  static BriscAPIErrorQueue& Instance();

  void Add(const Ptr<IBriscAPI>& api);
  void Remove(const IBriscAPI& api);
  bool IsEmpty() const { return list.empty(); }
  // All of them, in the order in which they came; the queue is empty by then. Gives those that were started again.
  std::vector<Ptr<IBriscAPI>> Retry();
  void Abandon();

 private:
  std::vector<Ptr<IBriscAPI>> list;
};

}  // namespace Korvo
