#pragma once
#include "engine/motion/AuthoredValues.h"
#include "game/view/effect/material/ShaderValueDriver.h"

// Each of these works on its own copy of its graphic's material, unless it says otherwise.
namespace Varek::View::Effect {

// Which of three patterns the lines follow.
enum class TextureChannelRGB { R, G, B };

// What the overlays have in common that tear the picture behind them into lines and blocks.
class TearingNoiseDriver : public ShaderValueDriver {
 public:
  AUTHORED(float, noiseSpeed, 1.0f);
  AUTHORED(Vector4, noiseScale, Vector4{50, 50});  // pieces across and down the screen, then how fast they drift
  AUTHORED(float, lineNoise, 1.0f);
  AUTHORED(TextureChannelRGB, textureRGB);
  AUTHORED(float, lineNoiseOffset);  // torn lines lean to the left at 0 and to the right at 1
  AUTHORED(Vector4, blockNoiseScale, Vector4{10, 10});
  AUTHORED(float, blockNoiseSpeed, 1.0f);
  AUTHORED(float, blockNoiseAmounte, 0.9f);

 protected:
  void OnCreate() override;
};

// For "Crack".
class ColiseumCrackUpdate : public ShaderValueDriver {
 public:
  void SetMaskScale(float value) { maskScale = value; }
  void SetMaskScaleY(float value) { maskScaleY = value; }
  void SetFlareThreshold(float value) { flareThreshold = value; }

 private:
  void OnCreate() override;

  AUTHORED(float, maskScale, 1.0f);
  AUTHORED(float, maskScaleY, 1.0f);
  AUTHORED(float, flareThreshold, 1.33f);
};

}  // namespace Varek::View::Effect
