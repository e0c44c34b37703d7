#pragma once
#include "framework/http/brisc/BriscAPI.h"

namespace Korvo {

// All that BriscDataAPI has posted and that have not ended yet. Main thread only.
class CallsUnderWay {
 public:
  static void Add(const AnyCall& call);
  static bool Any();
  // For whoever begins anew, perhaps with another player, region or language: the answers would be taken for his.
  static void GiveUp();

 private:
  static std::vector<std::weak_ptr<BriscAPI>>& Calls();
};

}  // namespace Korvo
