#pragma once
#include <vector>

#include "engine/ui/Canvas.h"

namespace Engine {

// Something that is drawn for itself: a root or a canvas with a layer of its own, each with what is below it; or the
// graphics of one object on the stage.
struct Plane {
  SceneObject* object;
  Layer layer;
  int order;
  float alpha;                  // what groups leave of it; of a canvas without its own group
  bool blocksTouches;           // by the groups above
  std::optional<Layer> seenAs;  // on the stage: the layer whose camera shows it
  float depth;
  size_t sequence;  // in the scenes

  // Those of all loaded scenes, from the back to the front; valid until the next call.
  static const std::vector<Plane>& All();
};

}  // namespace Engine
