#pragma once
#include "engine/render/Sprite.h"

namespace Engine {

// A panel, button or frame that is described instead of painted. It comes as a nine-part sprite, so that one shape
// serves for every size.
struct Shape {
  enum class Corner { Round, Cut, Scooped };
  Corner corner = Corner::Round;
  float radius = 12;
  Color top = Color::White(), bottom = Color::White();  // filled from one to the other
  float line = 0;                                       // width of the border
  Color lineTop = Color::Black(), lineBottom = Color::Black();
  float inset = 0;  // a second, thinner line so far inside
  float glow = 0;   // how far a shadow or a light reaches beyond the edge
  Color glowColor = {0, 0, 0, 0.5f};
  Vector2 glowOffset;
  float gloss = 0;  // light on the upper half, 0 to 1

  SpritePtr Draw(const std::string& name) const;
};

}  // namespace Engine
