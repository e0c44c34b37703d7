#pragma once
#include "game/view/effect/material/ShaderValueDriver.h"

namespace Varek::View::Effect {

// Hands an animated number to the material of the image on its object. It gives the image a random colour, which the
// shader "Dissolve" takes as the seed of its pattern and not as a tint.
class UGUIDissolveShaderController : public ShaderValueDriver {
 public:
  AUTHORED(float, disp, 0.0f);  // 0: whole, 1: gone

 protected:
  void OnCreate() override { Drive(image, "_Disp", {&disp}); }
  void OnStart() override;
};

}  // namespace Varek::View::Effect
