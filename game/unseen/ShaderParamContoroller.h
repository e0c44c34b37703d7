// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/data/Record.h"
#include "engine/motion/AuthoredValues.h"
#include "engine/ui/Graphic.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// The members of these three bear the names that shaders know.
ENUM(ShaderUVLabelType, None, _MainTex, _BumpMap, _DecalTex, _ParallaxMap, _Illum, _MaskTex)
ENUM(ShaderColorLabelType, None, _Color, _TintColor, _SpecColor, _Emission, _IllumColor)
ENUM(ShaderParamLabelType, None, _Cutoff, _Shininess, _Parallax, _HeatForce, _Strength)
enum class ShaderUVAnimeType { Scroll, Atlus };
enum class ShaderUVLabelAddType { Constant, Curve };
using ShaderParamAddType = ShaderUVLabelAddType;
enum class ShaderParamColorAnimeType { Clamp, Loop, PingPong };
// The two meshes are tinted by their vertices, and their material is left alone.
enum class SourceEditType { Material, MeshFilter, SkinnedMesh, TrailRender };

// Animates a texture's place, a colour and a number of a graphic's material by scene data alone, anew each time that it
// is enabled. It works on a copy; a graphic without a material gets the shader "Effect", which knows all the names.
class ShaderParamContoroller : public Component {
 public:
  AUTHORED(int, materialIndex);  // which of the object's graphics
  AUTHORED(ShaderUVLabelType, UVLabel);
  AUTHORED(Vector2, offset);  // both are subtracted each second
  AUTHORED(Vector2, scale);
  AUTHORED(ShaderUVLabelAddType, UVLabelAdd);
  AUTHORED(AnimationCurve, offsetXAnimation);
  AUTHORED(AnimationCurve, offsetYAnimation);
  AUTHORED(AnimationCurve, scaleXAnimation, AnimationCurve{{{0, 1}}});
  AUTHORED(AnimationCurve, scaleYAnimation, AnimationCurve{{{0, 1}}});
  AUTHORED(ShaderUVAnimeType, UVAnime);

  AUTHORED(ShaderColorLabelType, ColorLabel);
  AUTHORED(ShaderParamColorAnimeType, colorAnimetype);
  AUTHORED(Gradient, gradient);
  AUTHORED(float, timeScale, 1.0f);  // seconds for one pass through the gradient

  AUTHORED(ShaderParamLabelType, ParamLabel);
  AUTHORED(ShaderParamAddType, paramAdd);
  AUTHORED(AnimationCurve, animationCurve, AnimationCurve{{{0, 0}, {1, 1}}});
  AUTHORED(float, addNum);
  AUTHORED(ShaderParamColorAnimeType, paramAnimetype);
  AUTHORED(float, addNumMin);
  AUTHORED(float, addNumMax, 1.0f);

  AUTHORED(int, xTile, 1);
  AUTHORED(int, yTile, 1);
  AUTHORED(AnimationCurve, atlusAnimation, AnimationCurve{{{0, 0}, {1, 0}}});  // the frame's index over the seconds
  AUTHORED(bool, randomAtlusStart, false);
  AUTHORED(SourceEditType, sourceEdit);

 private:
  struct Run {
    double startTime{};
    float colorTime{}, defultParamNum{}, atlusRandomTime{};
    bool isColorTimeReverse{}, isParamTimeReverse{};
    MaterialPtr mat;  // none for a mesh
  };

  void OnEnable() override { run.reset(); }
  void OnUpdate() override;
  void Begin();
  void MoveTexture(float totalTime, float passed);
  Color NextColor(float passed);
  float NextNumber(float value, float passed);

  Ref<Graphic> graphic;
  MaterialPtr original;
  std::optional<Run> run;
};

}  // namespace Varek::View::Effect
