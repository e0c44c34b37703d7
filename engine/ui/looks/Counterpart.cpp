/*
 * Finds the matching object in a copied tree by climbing from both components in step until the
 * original's ancestor contains the part, then following the same sibling indices down from the
 * copy's ancestor.
 */
#include "engine/ui/looks/Counterpart.h"

namespace Engine {

Ref<SceneObject> Counterpart(const Component& copy, const Component& original, const Ref<SceneObject>& part) {
  if (!part) return {};
  SceneObject* to = &copy.GetObject();
  const SceneObject* from = &original.GetObject();
  // Only the topmost object of a copy has another name than its original.
  while (!part->IsChildOf(*from) && to->Name() == from->Name() && to->Parent() && from->Parent()) {
    to = to->Parent();
    from = from->Parent();
  }
  if (!part->IsChildOf(*from)) return part;
  std::vector<int> path;
  // Collected from the part upwards, so the indices are used from the back.
  for (const SceneObject* at = part.Get(); at != from; at = at->Parent()) path.push_back(at->SiblingIndex());
  for (; !path.empty(); path.pop_back()) {
    if (path.back() >= static_cast<int>(to->Children().size())) return {};
    to = to->Children()[path.back()];
  }
  return to;
}

}  // namespace Engine
