#pragma once
#include "engine/core/Wired.h"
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

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::AddCopy;
using View::Common::DestroyCopies;
}  // namespace Varek
