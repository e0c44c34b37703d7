/*
 * Keeps one view on each layer by emptying the layer before a new view goes in.
 */
#include "game/view/common_canvas/SceneCanvasRoot.h"

namespace Varek::View::CommonCanvas {

Ref<Canvas> SceneCanvasRoot::GetCanvas(SceneCanvasType type) const {
  switch (type) {
    case SceneCanvasType::Back: return backCanvas;
    case SceneCanvasType::Main: return mainCanvas;
    case SceneCanvasType::Popup: return popupCanvas;
  }
  return {};
}

void SceneCanvasRoot::AddView(SceneObject& childObject, SceneCanvasType type) {
  // The new view must not lie on this layer yet, or it would be destroyed here along with the old
  // one.
  RemoveView(type);
  childObject.SetParent(&GetCanvas(type)->GetObject(), false);
}

void SceneCanvasRoot::RemoveView(SceneCanvasType type) {
  const auto views = GetCanvas(type)->GetObject().Children();
  for (auto* view : views) view->Destroy();
}

}  // namespace Varek::View::CommonCanvas
