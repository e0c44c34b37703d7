#pragma once
#include <mutex>

#include "engine/core/Callback.h"
#include "framework/Korvo.h"

namespace Korvo {

// An Event whose callbacks any thread may add and remove. They run on the thread that raises it.
template <class... Args>
class SharedEvent {
 public:
  void Add(Callback<Args...> callback) {
    std::lock_guard lock(mutex);
    event.Add(std::move(callback));
  }
  void operator()(Args... args) const { Snapshot()(args...); }

 private:
  Event<Args...> Snapshot() const {
    std::lock_guard lock(mutex);
    return event;
  }

  mutable std::mutex mutex;
  Event<Args...> event;
};

}  // namespace Korvo
