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

  // How a screen changes what another one is entered with, without knowing its structure:
  //   GetPreviousSceneInitialData().AddInitialData(chosenCard);
  // Each calls the structure's operation of the same name and arguments, and does nothing when there is none.
  void AddInitialData(const BaseInitialData& addedData) const { Change(Operation::Add, addedData); }
  void RemoveInitialData() const { Change(Operation::Remove, {}); }
  void UpdateInitialData() const { Change(Operation::Update, {}); }

 private:
  enum class Operation { Add, Remove, Update };
  void Change(Operation operation, const BaseInitialData& added) const {
    if (held) held->ChangeHeldData(operation, added);
  }

  struct Held {
    virtual ~Held() = default;
    virtual void ChangeHeldData(Operation operation, const BaseInitialData& added) = 0;
  };
  template <class T>
  struct Holder final : Held, T {
    explicit Holder(T data) : T(std::move(data)) {}
    void ChangeHeldData(Operation operation, const BaseInitialData& added) override {
      T& data = *this;
      if constexpr (requires { data.AddInitialData(added); })
        if (operation == Operation::Add) data.AddInitialData(added);
      if constexpr (requires { data.RemoveInitialData(); })
        if (operation == Operation::Remove) data.RemoveInitialData();
      if constexpr (requires { data.UpdateInitialData(); })
        if (operation == Operation::Update) data.UpdateInitialData();
    }
  };
  std::shared_ptr<Held> held;
};

namespace EventHandler::Common {

class ITransitionInitialize {
 public:
  virtual void Initialize(const BaseInitialData& data) = 0;
};

}  // namespace EventHandler::Common

}  // namespace Varek
