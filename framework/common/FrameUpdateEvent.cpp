/*
 * Gathers handlers from any thread under one mutex and runs them in the scene's update. Each
 * update calls the one-time handlers, then the lasting ones, and last applies the queued additions
 * and removals. The lasting list therefore needs no lock.
 */
#include "framework/common/FrameUpdateEvent.h"

#include <mutex>

namespace Korvo {

namespace {

struct Request {
  bool adds;
  Callback<> handler;
};

struct Shared {
  std::mutex mutex;
  std::vector<Request> requests;
  Event<> onceHandlers;
};
Shared& GetShared() {
  static auto& shared = *new Shared;
  return shared;
}

// Touched by the main thread only.
Event<>& Handlers() {
  static auto& handlers = *new Event<>;
  return handlers;
}

void Post(Request request) {
  std::lock_guard lock(GetShared().mutex);
  GetShared().requests.push_back(std::move(request));
}

}  // namespace

void FrameUpdateEvent::RegisterAsync(Callback<> handler) { Post({true, std::move(handler)}); }
void FrameUpdateEvent::UnregisterAsync(Callback<> handler) { Post({false, std::move(handler)}); }
void FrameUpdateEvent::RegisterOnceAsync(Callback<> handler) {
  std::lock_guard lock(GetShared().mutex);
  GetShared().onceHandlers.Add(std::move(handler));
}

void FrameUpdateEvent::OnUpdate() {
  // Swapped out so that the handlers run unlocked: one that registers again would otherwise block
  // on the mutex that its own thread holds.
  Event<> onceHandlers;
  {
    std::lock_guard lock(GetShared().mutex);
    std::swap(onceHandlers, GetShared().onceHandlers);
  }
  onceHandlers();
  Handlers()();

  std::lock_guard lock(GetShared().mutex);
  // Kept in posting order, since adding and then removing differs from the reverse.
  for (const auto& [adds, handler] : std::exchange(GetShared().requests, {})) {
    if (adds)
      Handlers().Add(handler);
    else
      Handlers().Remove(handler);
  }
}

}  // namespace Korvo
