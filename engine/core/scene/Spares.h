#pragma once
#include <deque>

#include "engine/core/scene/SceneObject.h"

namespace Engine {

// Copies of a template that are made before they are needed, two in each frame: all of them in one would make that too
// long. They wait inactive, as the template is.
template <class T>
class Spares {
 public:
  // A task of the component that has these. The copies become children of the parent, in this order.
  Routine Make(Ref<T> original, Ref<SceneObject> parent, int count) {
    for (int i = 0; i < count; i++) {
      if (i % 2 == 0) co_await NextFrame();
      if (isTooLate) co_return;
      copies.push_back(Instantiate(original, parent.Get()));
    }
  }

  // A new one when there is none yet; from then on no more are made beforehand.
  Ref<T> Take(const Ref<T>& original, SceneObject& parent) {
    isTooLate = copies.empty();
    if (isTooLate) return Instantiate(original, &parent);
    const Ref<T> copy = copies.front();
    copies.pop_front();
    return copy;
  }

 private:
  std::deque<Ref<T>> copies;
  bool isTooLate{};
};

}  // namespace Engine
