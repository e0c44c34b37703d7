#include "game/view/effect/material/MaterialDrivers.h"

namespace Varek::View::Effect {

void TearingNoiseDriver::OnCreate() {
  WorkOnCopy();
  Drive(image, "_NoiseSpeed", {&noiseSpeed});
  Drive(image, "_NoiseScale", {&noiseScale});
  Drive(image, "_LineNoise", {&lineNoise});
  Drive("_TextureRGB", [this] { return static_cast<float>(textureRGB.Get()); });
  Drive(image, "_LineNoiseOffset", {&lineNoiseOffset});
  Drive(image, "_BlockNoiseScale", {&blockNoiseScale});
  Drive(image, "_BlockNoiseSpeed", {&blockNoiseSpeed});
  Drive(image, "_BlockNoiseAmounte", {&blockNoiseAmounte});
}

void GrabBlackNoiseController::OnCreate() {
  TearingNoiseDriver::OnCreate();
  Drive(image, "_LineNoiseBlack", {&lineNoiseBlack});
}

void GrabBlockNoiseMaskAssistance::OnCreate() {
  Drive(material.Get(), "_LineNoise", {&lineNoise});
  Drive(material.Get(), "_LineNoise2", {&lineNoise2});
  Drive(material.Get(), "_BlockNoiseScale", {&blockNoiseScale});
  Drive(material.Get(), "_BlockNoiseAmounte", {&blockNoiseAmounte});
  Drive(material.Get(), "_BlockNoiseAlpha", {&blockNoiseAlpha});
}

void LodBlurAssistance::OnCreate() {
  WorkOnCopy();
  Drive(image, "_MipLevel", {&mipLevel});
  Drive(image, "_BlurStrength", {&blurStrength});
  Drive(image, "_FillColor", {&fillColor});
  Drive(image, "_Fill", {&fill});
  Drive(image, "_Brightness", {&brightness});
  Drive(image, "_RimBrightness", {&rimBrightness});
  Drive(image, "_VertexColorMaskThreshold", {&vertexColorMaskThreshold});
}

void ColiseumCrackUpdate::OnCreate() {
  WorkOnCopy();
  Drive(image, "_MaskScale", {&maskScale});
  Drive(image, "_MaskScaleY", {&maskScaleY});
  Drive(image, "_FlareThreshold", {&flareThreshold});
}

}  // namespace Varek::View::Effect
