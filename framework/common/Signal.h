#pragma once
#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/Callback.h"
#include "framework/Korvo.h"

namespace Korvo {

// Listeners for one kind of news, each at most once, called in the order in which they were added: those that stay,
// then those that hear the next dispatch only. Unlike an Event it lets a listener's exception through to whoever
// dispatches; the one-shot listeners then stay for the next time.
template <class... Args>
class Signal {
 public:
  using Listener = Callback<Args...>;

  void AddListener(Listener listener) { Add(listeners, std::move(listener)); }
  void AddOnce(Listener listener) { Add(onceListeners, std::move(listener)); }
  void RemoveListener(const Listener& listener) { std::erase(listeners, listener); }
  void RemoveOnce(const Listener& listener) { std::erase(onceListeners, listener); }

  void Dispatch(Args... args) {
    for (const auto& listener : std::vector(listeners)) listener(args...);
    // Taken out first: a listener may add itself again for the next dispatch.
    auto once = std::exchange(onceListeners, {});
    try {
      for (const auto& listener : once) listener(args...);
    } catch (...) {
      for (auto& added : onceListeners) Add(once, std::move(added));
      onceListeners = std::move(once);
      throw;
    }
  }

 private:
  static void Add(std::vector<Listener>& to, Listener listener) {
    if (listener && std::find(to.begin(), to.end(), listener) == to.end()) to.push_back(std::move(listener));
  }

  std::vector<Listener> listeners;
  std::vector<Listener> onceListeners;
};

}  // namespace Korvo
