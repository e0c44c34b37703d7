#pragma once
#include <memory>
#include <type_traits>

#include "game/Varek.h"

namespace Varek {

// What a screen or a popup is opened with: any structure, usually the InitialData or InitData of its class.
//
//   OnTransitionSceneStart("GuildTop", GuildTopController::InitialData{.guildId = 5});
//   void Initialize(const BaseInitialData& data) override {
//     if (const auto* initial = data.As<InitialData>()) guildId = initial->guildId;
//   }
//
// Copies share the structure: a screen that changes its data changes what it is entered with on the way back.
class BaseInitialData {
 public:
  BaseInitialData() = default;  // none

  template <class T>
    requires(std::is_class_v<T> && !std::is_same_v<T, BaseInitialData> && !std::is_invocable_v<T&>)
  BaseInitialData(T data) : held(std::make_shared<Holder<T>>(std::move(data))) {}

  explicit operator bool() const { return held != nullptr; }

  // Null when it is nothing of that type, nor derived from it.
  template <class T>
  T* As() const {
    return dynamic_cast<T*>(held.get());
  }

  // Calls the action with the data as the first of these types that it is. False: it is none of them.
  template <class... Types, class Action>
  bool Visit(Action action) const {
    const auto visit = [&](const auto* data) { return data && (action(*data), true); };
    return (visit(As<Types>()) || ...);
  }

 private:
  struct Held {
    virtual ~Held() = default;
  };
  template <class T>
  struct Holder final : Held, T {
    explicit Holder(T data) : T(std::move(data)) {}
  };
  std::shared_ptr<Held> held;
};

}  // namespace Varek
