/*
 * Feeds a tearing overlay's shader from authored fields, and fills those fields from presets in
 * two ways. SetNoiseType copies a record out of the component's authored list, while PlayNoise,
 * which a clip's event reaches by number, takes a row of the table built in here. Both only write
 * fields; the rows registered in OnCreate carry them to the material at the next write.
 */
#include "game/view/effect/material/GlitchNoiseController.h"

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/motion/AnimationEvents.h"

namespace Varek::View::Effect {

namespace {

struct ClipPreset {
  struct Blocks {
    Vector4 scale;
    float amount{};
  };
  float noiseSpeed, lines, lineNoise, lineNoisInversion;
  TextureChannelRGB textureRGB;
  std::optional<Blocks> blocks;
  Vector2 chromaticOffset;
};

constexpr float presetDrift = 0.01f, presetLineOffset = 0.5f, presetBlockSpeed = 1.4f;
// The row's index is the number of the animation view's NoiseType: Noise1 takes row 0 and Noise5
// row 4. Stop is 5, one past the end, so a new row needs its enumerator before Stop.
const ClipPreset clipPresets[] = {{50, 400, 0.06f, 0, TextureChannelRGB::G},
                                  {20, 20, 0, 0.2f, TextureChannelRGB::G},
                                  {10, 60, 0.1f, 0, TextureChannelRGB::R, {{{3, 10}, 0.073f}}},
                                  {10, 10, 0.05f, 0, TextureChannelRGB::R, {{{5, 5}, 0.2f}}},
                                  {50, 400, 0.06f, 0, TextureChannelRGB::G, {}, {0.05f, -0.025f}}};

}  // namespace

ANIMATION_EVENT(GlitchNoiseAnimationView, PlayNoiseNumber);

bool ReadAuthored(const Json& data, NoiseTypeSet& set) {
  // A missing key keeps the field's present value and counts as success. A key that is there but
  // can't be read ends the chain below, so the fields after it stay unread.
  const auto read = [&](const char* key, auto& value) {
    return !data.Has(key) || Engine::ReadAuthored(data[key], value);
  };
  return read("noiseType", set.noiseType) && read("noiseSpeed", set.noiseSpeed) && read("noiseScale", set.noiseScale) &&
         read("lineNoise", set.lineNoise) && read("lineNoisInversion", set.lineNoisInversion) &&
         read("blockNoiseScale", set.blockNoiseScale) && read("blockNoiseSpeed", set.blockNoiseSpeed) &&
         read("blockNoiseAmounte", set.blockNoiseAmounte) && read("chromaticOffset", set.chromaticOffset) &&
         read("syncChromaticLineNoise", set.syncChromaticLineNoise);
}

void GlitchNoiseController::OnCreate() {
  TearingNoiseDriver::OnCreate();
  Drive(image, "_LineNoisInversion", {&lineNoisInversion});
  Drive("_ChromaticOffsetX", [this] { return chromaticOffset->x; });
  Drive("_ChromaticOffsetY", [this] { return chromaticOffset->y; });
  // The shader's number is the reverse of the field: true is sent as 0, false as 1.
  Drive("_SyncLineNoise", [this] { return syncChromaticLineNoise ? 0.0f : 1.0f; });
}

void GlitchNoiseController::SetNoiseType(NoiseType noiseType) {
  // Asking again for the current type changes nothing, so values that were altered since then are
  // kept.
  if (std::exchange(currentNoiseType, noiseType) == noiseType) return;
  const auto set = std::ranges::find(noiseTypeSetList.Get(), noiseType, &NoiseTypeSet::noiseType);
  if (set == noiseTypeSetList->end()) return Log::Error("noiseType [{}] not found", NameOf(noiseType));
  noiseSpeed = set->noiseSpeed;
  noiseScale = set->noiseScale;
  lineNoise = set->lineNoise;
  lineNoisInversion = set->lineNoisInversion;
  blockNoiseScale = set->blockNoiseScale;
  blockNoiseSpeed = set->blockNoiseSpeed;
  blockNoiseAmounte = set->blockNoiseAmounte;
  chromaticOffset = set->chromaticOffset;
  syncChromaticLineNoise = set->syncChromaticLineNoise;
}

void GlitchNoiseAnimationView::PlayNoise(NoiseType noiseType) {
  GlitchNoiseController& noise = *controller;
  // Both amounts go to 0 first. Stop needs no more than that, and a preset without blocks clears
  // those of the preset before it.
  noise.lineNoise = 0;
  noise.blockNoiseAmounte = 0;
  // A negative number turns into a huge size_t, so it ends here just like Stop.
  if (static_cast<size_t>(noiseType) >= std::size(clipPresets)) return;
  const ClipPreset& preset = clipPresets[static_cast<size_t>(noiseType)];
  noise.noiseSpeed = preset.noiseSpeed;
  noise.noiseScale = Vector4{0, preset.lines, presetDrift, presetDrift};
  noise.lineNoise = preset.lineNoise;
  noise.lineNoisInversion = preset.lineNoisInversion;
  noise.textureRGB = preset.textureRGB;
  noise.lineNoiseOffset = presetLineOffset;
  noise.chromaticOffset = preset.chromaticOffset;
  noise.syncChromaticLineNoise = true;
  if (!preset.blocks) return;
  noise.blockNoiseScale = preset.blocks->scale;
  noise.blockNoiseSpeed = presetBlockSpeed;
  noise.blockNoiseAmounte = preset.blocks->amount;
}

}  // namespace Varek::View::Effect
