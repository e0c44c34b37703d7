#pragma once
#include "engine/device/sound/Sound.h"

namespace Engine {

// Decodes a clip from a place in it on: to its end, or for ever between the two ends of a loop. Places are in frames of
// the clip.
class SoundStream {
 public:
  SoundStream(std::shared_ptr<const SoundClip> clip, int64_t start, bool loops, int64_t loopStart, int64_t loopEnd);
  ~SoundStream();

  // Writes left and right in turn. Fewer frames than asked for: this was the end.
  int Read(float* out, int frames);

 private:
  int ReadPiece(float* out, int64_t frames);

  const std::shared_ptr<const SoundClip> clip;
  const std::unique_ptr<class OggFile> file;
  const bool loops;
  const int64_t loopStart, end;
  int64_t at;
};

}  // namespace Engine
