// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/ui/MeshEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Where a frame lies in an atlas, from 0 to 1 and y up. Frames count from 0, row by row from the upper left.
Rect AtlasFrame(int index, int xTile, int yTile);

// Shows one frame of its graphic's picture, and turns, moves and scales the graphic or each of its particles.
class ParticleMesh : public MeshEffect {
 public:
  enum class RenderMateriallType { Particle, MeshFilter };

  AUTHORED(RenderMateriallType, materialType);
  AUTHORED(int, xTile, 1);
  AUTHORED(int, yTile, 1);
  AUTHORED(int, dispIndex, 1);  // from 1
  AUTHORED(Vector2, position);  // of a particle: in its own size
  AUTHORED(float, rotation);
  AUTHORED(Vector2, scale, 1, 1);
  AUTHORED(int, padding);  // percent by which the frame shrinks around its middle

  void ModifyMesh(std::vector<UIVertex>& vertices) const override;
};

// Stretches all particles of its object along two curves, whose time 1 is a particle's life after it was enabled.
class ParticleMeshScaleCurve : public MeshEffect {
 public:
  AUTHORED(AnimationCurve, scaleX, AnimationCurve{{{0, 1}}});
  AUTHORED(AnimationCurve, scaleY, AnimationCurve{{{0, 1}}});

  void ModifyMesh(std::vector<UIVertex>& vertices) const override;

 private:
  void OnEnable() override;

  double startTime{};
};

// Keeps the outline of the text on its object in step with the size of its letters.
class OutlineTextMesh : public Component {
 public:
  enum class ShaderType { Normal, Outline };

  AUTHORED(ShaderType, shaderType, ShaderType::Outline);
  AUTHORED(Color, outlineColor, Color::Black());
  AUTHORED(float, outerThickness, 1.0f);
  AUTHORED(float, innerThickness, 1.0f);

  void ForceUpdate();

 private:
  void OnLateUpdate() override { ForceUpdate(); }
};

}  // namespace Varek::View::Effect
