/*
 * Registers which shader property each authored field feeds; the base class then sends the current
 * values at each write. Both components ask for their own material copy, so several graphics can
 * share one material and still differ.
 */
#include "game/view/effect/material/MaterialDrivers.h"

namespace Varek::View::Effect {

void TearingNoiseDriver::OnCreate() {
  WorkOnCopy();
  Drive(image, "_NoiseSpeed", {&noiseSpeed});
  Drive(image, "_NoiseScale", {&noiseScale});
  Drive(image, "_LineNoise", {&lineNoise});
  // R, G and B are sent as 0, 1 and 2.
  Drive("_TextureRGB", [this] { return static_cast<float>(textureRGB.Get()); });
  Drive(image, "_LineNoiseOffset", {&lineNoiseOffset});
  Drive(image, "_BlockNoiseScale", {&blockNoiseScale});
  Drive(image, "_BlockNoiseSpeed", {&blockNoiseSpeed});
  Drive(image, "_BlockNoiseAmounte", {&blockNoiseAmounte});
}

void ColiseumCrackUpdate::OnCreate() {
  WorkOnCopy();
  Drive(image, "_MaskScale", {&maskScale});
  Drive(image, "_MaskScaleY", {&maskScaleY});
  Drive(image, "_FlareThreshold", {&flareThreshold});
}

}  // namespace Varek::View::Effect
