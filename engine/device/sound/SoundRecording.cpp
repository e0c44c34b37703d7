/*
 * Hooks a listener into Sound that appends each block of samples it is handed to one growing list,
 * and finds the peak of what was added since the last call.
 */
#include "engine/device/sound/SoundRecording.h"

#include <algorithm>
#include <cmath>

#include "engine/device/sound/Sound.h"

namespace Engine {

SoundRecording::SoundRecording() {
  Sound::SetListener([this](std::span<const float> more) { samples.insert(samples.end(), more.begin(), more.end()); });
}

SoundRecording::~SoundRecording() { Sound::SetListener({}); }

float SoundRecording::TakePeak() {
  float peak = 0;
  for (; taken < samples.size(); taken++) peak = std::max(peak, std::abs(samples[taken]));
  return peak;
}

}  // namespace Engine
