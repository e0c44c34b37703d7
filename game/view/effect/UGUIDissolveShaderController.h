#pragma once
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Hands an animated number to the material of the image on its object. It gives the image a random colour, which the
// shader "Dissolve" takes as the seed of its pattern and not as a tint.
class UGUIDissolveShaderController : public Component {
 public:
  AUTHORED(float, disp, 0.0f);  // 0: whole, 1: gone

 protected:
  void OnStart() override;
  void OnLateUpdate() override;
};

}  // namespace Varek::View::Effect
