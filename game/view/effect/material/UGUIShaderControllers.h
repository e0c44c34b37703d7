#pragma once
#include "game/view/effect/material/ShaderValueDriver.h"

namespace Varek::View::Effect {

// For the shader "Glow".
class UGUIGlowShaderController : public ShaderValueDriver {
 public:
  AUTHORED(float, weaponEffectPower);

 private:
  void OnCreate() override { Drive(image, "_MMultiplier", {&weaponEffectPower}); }
};

// For "GlowWave".
class UGUIGlowWaveShaderController : public ShaderValueDriver {
 public:
  AUTHORED(float, disp);

 private:
  void OnCreate() override { Drive(image, "_Disp", {&disp}); }
};

// For "TextureMask".
class UGUIMaskShaderController : public ShaderValueDriver {
 public:
  AUTHORED(Vector2, Tiling, Vector2{1, 1});
  AUTHORED(Vector2, Offset);

 private:
  void OnCreate() override {
    WorkOnCopy();
    Drive(image, "_MaskTex_ST", {&Tiling, &Offset});
  }
};

// For two images with "Glow": the weapon, and the light around it. Whoever owns them sets them.
class UGUIWeaponMergeShaderController : public ShaderValueDriver {
 public:
  Ref<Graphic> weaponImage, glowMaterial;
  AUTHORED(float, weaponEffectPower);
  AUTHORED(Color, glowColort);

 private:
  void OnCreate() override {
    Drive(weaponImage, "_MMultiplier", {&weaponEffectPower});
    Drive(glowMaterial, "_Color", {&glowColort});
  }
};

// Sends the gleam of the shader "Shine" over an image: -1 is before it, 1 behind it.
class ShinyChangeValue : public Component {
 public:
  Ref<Graphic> mat;  // the graphic on its own object, unless another is set

  void StartAnimation(float startValue, float endValue, float duration, Callback<> action = {});
};

}  // namespace Varek::View::Effect
