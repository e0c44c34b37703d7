/*
 * Finds the layer an object is drawn in and sorts objects without lifting them out of a canvas.
 */
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Common {

Layer LayerOf(SceneObject& object) {
  if (const auto onStage = Sorting::StageLayerOf(object)) return *onStage;
  const auto canvas = object.GetComponentInParent<Canvas>();
  return canvas ? canvas->GetLayer() : Layer::MainUI;
}

void SortInPlace(SceneObject& object, Layer layer, std::optional<int> order) {
  Sorting::Put(object, layer, order);
  SceneObject* parent = object.Parent();
  const bool isInCanvas = parent && !Sorting::StageLayerOf(*parent);
  // A stage layer is swapped for Layer::MainUI when the parent isn't on the stage.
  if (isInCanvas && object.GetComponent<Sorting>()->IsOnStage()) Sorting::Put(object, Layer::MainUI);
}

}  // namespace Varek::View::Common
