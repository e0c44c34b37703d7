#include "framework/http/brisc/CallsUnderWay.h"

namespace Korvo {

std::vector<std::weak_ptr<BriscAPI>>& CallsUnderWay::Calls() {
  static auto& calls = *new std::vector<std::weak_ptr<BriscAPI>>;
  return calls;
}

// One that has ended may be repeated by its caller, for as long as he holds it.
void CallsUnderWay::Add(const AnyCall& call) {
  std::erase_if(Calls(), [](const auto& known) { return known.expired(); });
  Calls().emplace_back(call.Shared());
}

bool CallsUnderWay::Any() {
  return std::ranges::any_of(Calls(), [](const auto& known) {
    const auto call = known.lock();
    return call && !call->IsDone();
  });
}

void CallsUnderWay::GiveUp() {
  for (const auto& known : std::exchange(Calls(), {}))
    if (const auto call = known.lock(); call && !call->IsDone()) call->Cancel();
}

}  // namespace Korvo
