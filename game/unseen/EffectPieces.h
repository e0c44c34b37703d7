// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/effect/material/MaterialDrivers.h"

// Effects for layouts. Their shaders stand with the others in scenes/shaders/.
namespace Varek::View::Effect {

// --- Over the picture

// Lets what is bright in the picture shine into its surroundings, near and far.
class SimpleBloom : public ImageEffect {
 public:
  AUTHORED(float, threshold, 0.5f);
  AUTHORED(float, intensity, 1.5f);
  AUTHORED(float, blurSize, 2.0f);

  void OnRenderImage(EffectChain& chain) override;

 private:
  TexturePtr BlurredLevel(EffectChain& chain, const TexturePtr& source, int divisor);

  MaterialPtr BloomMaterial = Material::Of("Rovizuvi/ImageEffect/SimpleBloom");
};

// For developers: tries the fade over the screen's main canvas.
class DebugDotFadeCommandBuffer : public Component {
  void OnStart() override;
  void Setup();

  WIRED_AS(Button, setupButton, "Setup");
  WIRED_AS(Button, inButton, "PlayTransitionIn");
  WIRED_AS(Button, outButton, "PlayTransitionOut");
  AUTHORED(TexturePtr, filterTexture);
  Ref<DotFadeCommandBuffer> dotFadeCommandBuffer;
};

// --- Values for shaders

// For the shader "Noise/GrabBlack".
class GrabBlackNoiseController : public TearingNoiseDriver {
 public:
  AUTHORED(float, lineNoiseBlack, 1.0f);

 private:
  void OnCreate() override;
};

// For "Noise/GrabBlockMask". It writes into the material itself, and so drives every graphic that has it.
class GrabBlockNoiseMaskAssistance : public ShaderValueDriver {
 public:
  AUTHORED(MaterialPtr, material);
  AUTHORED(float, lineNoise);
  AUTHORED(float, lineNoise2, 0.07f);
  AUTHORED(Vector2, blockNoiseScale, 10, 10);
  AUTHORED(float, blockNoiseAmounte);
  AUTHORED(float, blockNoiseAlpha);

 private:
  void OnCreate() override;
};

// For "LodBlur".
class LodBlurAssistance : public ShaderValueDriver {
 public:
  AUTHORED(float, mipLevel);
  AUTHORED(float, blurStrength);
  AUTHORED(Color, fillColor);
  AUTHORED(float, fill);
  AUTHORED(float, brightness, 1.0f);
  AUTHORED(float, rimBrightness);
  AUTHORED(float, vertexColorMaskThreshold);

 private:
  void OnCreate() override;
};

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

// --- On the stage and on a layout

// Shows a picture for `fadeTime`, then fades it for `startFadeTime` at the pace of all in `fadeTime`.
class SpriteFadeout : public Component {
 public:
  WIRED_SELF(SpriteRenderer, sprite);
  AUTHORED(float, startAlpha, 1.0f);
  AUTHORED(float, startFadeTime, 0.0f);
  AUTHORED(float, fadeTime, 0.0f);

 private:
  void OnStart() override;
  void OnUpdate() override;

  float fadeTimeMemory{}, viewTime{};
};

class SortingLayerController : public Component {
 public:
  AUTHORED(std::string, sortingLayerName, "Default");
  AUTHORED(int, sortingOrder, 0);

 private:
  void OnCreate() override { Sort(); }
  void OnStart() override { Sort(); }  // a bundle's scene data comes after the creation
  void Sort();
};

// Takes overlays of noise from the area map.
class QuestAreaMenuBlockNoiseMaskView : public Component {
 public:
  void PlayNoise(int noiseListId, bool playAnim);
  void PlayNoiseAnimation(const Ref<Image>& target);

  std::vector<Ref<Image>> noiseList;

 private:
  AUTHORED(float, fadeOutTime, 1);
};

}  // namespace Varek::View::Effect
