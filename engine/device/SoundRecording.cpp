/*
 * Keeps in memory what would be heard, as the listener that Sound feeds, measures the peak of each
 * new stretch and turns the whole into a 16-bit stereo WAV.
 */
#include "engine/device/SoundRecording.h"

#include <algorithm>
#include <cmath>

#include "engine/device/Sound.h"

namespace Engine {

SoundRecording::SoundRecording() {
  Sound::SetListener([this](std::span<const float> more) { samples.insert(samples.end(), more.begin(), more.end()); });
}

SoundRecording::~SoundRecording() { Sound::SetListener({}); }

float SoundRecording::TakePeak() {
  float peak = 0;
  // The place in taken outlives the call, so each sample counts in one peak alone; the result is 0
  // when nothing is new.
  for (; taken < samples.size(); taken++) peak = std::max(peak, std::abs(samples[taken]));
  return peak;
}

std::string SoundRecording::Wav() const {
  constexpr size_t formatSize = 16, plainSamples = 1, channels = 2, sampleSize = 2;
  std::string bytes;
  const auto add = [&bytes](size_t number, size_t size) {
    for (size_t i = 0; i < size; i++) bytes += static_cast<char>(number >> 8 * i);
  };
  bytes += "RIFF";
  add(20 + formatSize + sampleSize * samples.size(), 4);
  bytes += "WAVEfmt ";
  add(formatSize, 4);
  add(plainSamples, 2);
  add(channels, 2);
  add(Sound::Rate, 4);
  add(Sound::Rate * channels * sampleSize, 4);
  add(channels * sampleSize, 2);
  add(8 * sampleSize, 2);
  bytes += "data";
  add(sampleSize * samples.size(), 4);
  // A sample of -1 becomes -32767, of which the low two bytes, 01 80, are written.
  for (const float sample : samples) add(static_cast<size_t>(std::lround(std::clamp(sample, -1.f, 1.f) * INT16_MAX)), sampleSize);
  return bytes;
}

}  // namespace Engine
