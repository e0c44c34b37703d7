#pragma once
#include "engine/stage/Sorting.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The layer in which an object is drawn, on the stage or in a canvas.
Layer LayerOf(SceneObject& object);

// As Sorting::Put, but what stands in a canvas stays a part of that: its place and size mean nothing on the stage.
void SortInPlace(SceneObject& object, Layer layer, std::optional<int> order = std::nullopt);

}  // namespace Varek::View::Common
