// No player reaches this: see "unseen" in ARCHITECTURE.md.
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

// Draws ten coloured copies of a graphic behind it, spread along one diagonal.
class OutlineBlur : public MeshEffect {
 public:
  AUTHORED(Color, effectColor, Color{0, 0, 0, 0.5f});
  AUTHORED(Vector2, effectDistance, Vector2{1, -1});

  void Blur(std::vector<UIVertex>& verts) const;
  void ModifyMesh(std::vector<UIVertex>& vertices) const override { Blur(vertices); }
};

// Gives a material coordinates that span the whole graphic, however many glyphs or parts that has.
class UGuiEffectUV1 : public MeshEffect {
 public:
  enum class ScaleType { full, adjustVerticle, adjustHorizontal };

  AUTHORED(ScaleType, scaleType);
  AUTHORED(float, uv1Scale, 1.0f);
  AUTHORED(Vector2, uv1Offset);
  AUTHORED(bool, scaleCenter, false);

  void SetUV1(std::vector<UIVertex>& verts) const;
  void ModifyMesh(std::vector<UIVertex>& vertices) const override { SetUV1(vertices); }
};

}  // namespace Varek::View::Effect
