/*
 * Streams what would be heard to a 16-bit stereo WAV as the frames go by. The constructor writes a
 * head with a size of 0 to hold the place, the listener appends samples and counts their bytes,
 * and Finish writes the head again with the final size.
 */
#include "engine/device/sound/SoundFile.h"

#include <algorithm>
#include <cmath>
#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/sound/Sound.h"

namespace Engine {

static constexpr size_t sampleSize = 2;

static void Add(std::string& bytes, size_t number, size_t size) {
  // Lowest byte first, as WAV wants it: 44100 in four bytes is 44 AC 00 00.
  for (size_t i = 0; i < size; i++) bytes += static_cast<char>(number >> 8 * i);
}

SoundFile::SoundFile(const std::string& filePath) : path(filePath) {
  std::error_code error;
  if (const auto folder = std::filesystem::path(path).parent_path(); !folder.empty())
    std::filesystem::create_directories(folder, error);  // what fails here, fails below
  file.open(path, std::ios::binary | std::ios::trunc);
  WriteHead();
  Sound::SetListener([this](std::span<const float> samples) {
    std::string bytes;
    for (const float sample : samples)
      Add(bytes, static_cast<size_t>(std::lround(std::clamp(sample, -1.f, 1.f) * INT16_MAX)), sampleSize);
    file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    size += bytes.size();
  });
}

SoundFile::~SoundFile() {
  if (file.is_open()) Finish();
}

bool SoundFile::Finish() {
  Sound::SetListener({});
  file.seekp(0);
  WriteHead();
  file.close();
  // A stream's errors stick, so this one check also covers the opening and the writes before.
  if (!file) Log::Error("Could not write the sound to {}", path);
  return !file.fail();
}

// The sizes are known at the end.
void SoundFile::WriteHead() {
  constexpr size_t formatSize = 16, plainSamples = 1, channels = 2;
  std::string bytes = "RIFF";
  // The file's length but for its first 8 bytes: 36 and the samples.
  Add(bytes, 20 + formatSize + size, 4);
  bytes += "WAVEfmt ";
  Add(bytes, formatSize, 4);
  Add(bytes, plainSamples, 2);
  Add(bytes, channels, 2);
  Add(bytes, Sound::Rate, 4);
  Add(bytes, Sound::Rate * channels * sampleSize, 4);
  Add(bytes, channels * sampleSize, 2);
  Add(bytes, 8 * sampleSize, 2);
  bytes += "data";
  Add(bytes, size, 4);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
}

}  // namespace Engine
