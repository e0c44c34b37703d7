#pragma once
#include "engine/ui/Graphic.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Sends the gleam of the shader "Shine" over an image: -1 is before it, 1 behind it.
class ShinyChangeValue : public Component {
 public:
  Ref<Graphic> mat;  // the graphic on its own object, unless another is set

  void StartAnimation(float startValue, float endValue, float duration, Callback<> action = {});
};

}  // namespace Varek::View::Effect
