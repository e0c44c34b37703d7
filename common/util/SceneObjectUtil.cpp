/*
 * Empties an object of its children, and converts a pivot's world position into a canvas's local
 * space.
 */
#include "common/util/SceneObjectUtil.h"

namespace LuskoCommon {

void SceneObjectUtil::DeleteAllChildren(SceneObject& parent) {
  // A separate list, because SetParent(nullptr) below changes the parent's own.
  const auto children = parent.Children();
  for (auto* child : children) {
    if (!parent.IsActive()) child->SetActive(false);  // or leaving the parent would wake it
    child->Destroy();
    child->SetParent(nullptr);
  }
}

Vector2 SceneObjectUtil::GetOrigin(const SceneObject& object, const Canvas& canvas) {
  return canvas.GetObject().GetTransform().World().Inverse().Apply(object.GetTransform().WorldPosition());
}

}  // namespace LuskoCommon
