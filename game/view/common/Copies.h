#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

// For short lists that are made of copies of a template.
namespace Varek::View::Common {

// A copy that is shown, beside the template unless another parent is given.
template <class View>
Ref<View> AddCopy(const Ref<View>& original, SceneObject* parent = nullptr) {
  const auto copy = Instantiate(original, parent ? parent : original->GetObject().Parent());
  copy->GetObject().SetActive(true);
  return copy;
}

template <class View>
void DestroyCopies(std::vector<Ref<View>>& copies) {
  for (const auto& copy : std::exchange(copies, {}))
    if (copy) copy->GetObject().DestroyNow();
}

// Takes away those beyond the first ones, which stay to be filled again.
template <class View>
void KeepCopies(std::vector<Ref<View>>& copies, size_t count) {
  for (; copies.size() > count; copies.pop_back())
    if (copies.back()) copies.back()->GetObject().DestroyNow();
}

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::AddCopy;
using View::Common::DestroyCopies;
using View::Common::KeepCopies;
}  // namespace Varek
