#include "framework/http/brisc/BriscAPIErrorQueue.h"

#include "engine/core/Log.h"

namespace Korvo {

BriscAPIErrorQueue& BriscAPIErrorQueue::Instance() {
  static auto& queue = *new BriscAPIErrorQueue;
  return queue;
}

void BriscAPIErrorQueue::Add(const Ptr<IBriscAPI>& api) {
  for (const auto& queued : list)
    if (queued == api) return;
  api->MakeActive();
  list.push_back(api);
}

void BriscAPIErrorQueue::Remove(const IBriscAPI& api) {
  std::erase_if(list, [&](const auto& queued) { return queued.Get() == &api; });
}

std::vector<Ptr<IBriscAPI>> BriscAPIErrorQueue::Retry() {
  Log::Debug("[http] BriscAPIErrorQueue.Retry() {} api", list.size());
  const auto calls = std::exchange(list, {});
  for (const auto& api : calls) api->Retry(true);
  return calls;
}

void BriscAPIErrorQueue::Abandon() {
  Log::Debug("[http] BriscAPIErrorQueue.Abandon() {} api", list.size());
  for (const auto& api : std::exchange(list, {})) api->Cancel();
}

}  // namespace Korvo
