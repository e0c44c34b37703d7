#pragma once
#include <cstddef>
#include <vector>

namespace Engine {

// Keeps what would be heard while it lives, by the frames' clock. One at a time, and without a sound card.
class SoundRecording {
 public:
  SoundRecording();
  ~SoundRecording();
  SoundRecording(const SoundRecording&) = delete;

  // The loudest sample since this was last asked.
  float TakePeak();

  std::vector<float> samples;  // left and right in turn

 private:
  size_t taken = 0;
};

}  // namespace Engine
