#pragma once
#include <string>

#include "engine/core/scene/Transform.h"

namespace Engine {

class Json;

// Where something lies in an area, said as a person would: which edges it hangs on, how far inside, how large.
//
//   "at": "top right", "x": 20, "y": 10, "size": [200, 60]
//
// x and y count inwards from the edge; from the middle, to the right and up. Along a stretched axis they are the
// margins on both sides, or [before, after] with left and top first.
struct Placement {
  struct Axis {
    enum class Hang { Low, Middle, High, Both };
    Hang hang = Hang::Middle;
    float offset = 0;  // as above
    float length = 0;
    float lowMargin = 0, highMargin = 0;  // of Both
  };
  Axis x, y;

  static Placement Of(const Transform& transform);
  // Takes what the object says about it and leaves the rest. False when it says nothing; throws std::runtime_error with
  // the reason when it makes no sense.
  bool Read(const Json& look);
  void Apply(Transform& transform) const;
  Rect Within(const Rect& area) const;
};

// Its upper edge stays where it is; a negative length makes it longer.
void ShortenAtBottom(Transform& area, float by);

}  // namespace Engine
