#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/MeshEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Blends a colour into that of the graphic on its object, which keeps its alpha.
class BlendColor : public MeshEffect {
 public:
  enum class BlendMode { Multiply, Additive, Subtractive, Override };

  AUTHORED(BlendMode, blendMode);
  AUTHORED(Color, color);

  void ModifyMesh(std::vector<UIVertex>& vertices) const override;

 private:
  float Blended(float own, float other) const;
};

}  // namespace Varek::View::Effect
