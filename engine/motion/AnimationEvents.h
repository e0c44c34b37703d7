#pragma once
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Clip.h"

// Lets animation clips call a public member function of a component class: one without arguments, or with a text, an
// integer or a float. Stands in the class's .cpp.
//   ANIMATION_EVENT(GachaBookView, PlayOpenSound);
#define ANIMATION_EVENT(Class, method)                                           \
  [[maybe_unused]] static const bool ENGINE_UNIQUE(animationEventIsRegistered) = \
      ::Engine::AnimationEvents::Register<Class>(#method, &Class::method)

namespace Engine {

class AnimationEvents {
 public:
  // False when the component has no such operation.
  using Operation = std::function<bool(Component&, const ClipEvent&)>;

  template <class T, class Method>
  static bool Register(const char* name, Method method) {
    Add(name, [method](Component& component, const ClipEvent& event) {
      auto* target = dynamic_cast<T*>(&component);
      if (!target) return false;
      if constexpr (std::is_invocable_v<Method, T*>) {
        (target->*method)();
      } else if constexpr (std::is_invocable_v<Method, T*, std::string>) {
        (target->*method)(event.text);
      } else {
        (target->*method)(event.number);
      }
      return true;
    });
    return true;
  }

  // Calls it on every component of the object that has it; says so in the log when none does.
  static void Call(const SceneObject& object, const ClipEvent& event);

 private:
  static void Add(const char* name, Operation operation);
};

}  // namespace Engine
