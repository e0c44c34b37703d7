/*
 * Keeps an object's layer and order, and finds the stage layer that shows an object by climbing
 * through its parents.
 */
#include "engine/stage/Sorting.h"

#include "engine/ui/Node.h"

namespace Engine {

void Sorting::Put(SceneObject& object, Layer layer, std::optional<int> order) {
  const auto sorting = object.NeedComponent<Sorting>();
  sorting->SetLayer(layer);
  if (order) sorting->SetOrder(*order);
}

std::optional<Layer> Sorting::StageLayerOf(SceneObject& object) {
  // The nearest object that begins a stage decides. A plane met before one means a canvas, so
  // there is no layer. The order of the two tests matters for an object that is both.
  for (auto* at = &object; at; at = at->Parent()) {
    const Node& node = Node::Of(*at);
    if (node.BeginsStage(*at)) return node.sorting ? node.sorting->layer : UsualLayer;
    if (node.IsPlane()) break;
  }
  return std::nullopt;
}

void Sorting::SetLayer(Layer value) {
  layer = value;
  GetObject().Note(SceneObject::Parts);
}

bool Sorting::IsOnStage() const {
  using enum Layer;
  return layer == BackSprite || layer == FrontSprite || layer == UpperFrontSprite || layer == CutinSprite;
}

void Sorting::OnCopied(const Component& original) {
  const auto& other = static_cast<const Sorting&>(original);
  layer = other.layer;
  order = other.order;
}

}  // namespace Engine
