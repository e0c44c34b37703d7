#pragma once
#include "engine/data/Json.h"
#include "engine/render/Painter.h"

namespace Engine {

// A driver finishes a shader when it first draws with it, and that takes several frames' time. So the ways of drawing
// that every sitting needs (scenes/shaders/rehearsal.json) are tried out one a frame, while the first logo stands: the
// first picture doesn't wait for them, and the logo fades in evenly.
class ShaderRehearsal {
 public:
  ShaderRehearsal();
  // Before the frame is painted, as it leaves a few pixels on the screen.
  void Step();

 private:
  Painter painter;
  Json ways;
  int framesBefore = 30;
  size_t next = 0;
};

}  // namespace Engine
