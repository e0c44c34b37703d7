#pragma once
#include <array>
#include <condition_variable>
#include <mutex>
#include <vector>

#include "engine/device/Sound.h"

namespace Engine {

// One clip being played. It belongs to the mixer's mutex, but for the callback and the stream. Places are in frames of
// the clip.
struct SoundVoice {
  SoundVoice(std::shared_ptr<const SoundClip> clip, const SoundOptions& options);
  ~SoundVoice();
  double Time() const;
  double Wrap(double frame) const;

  const std::shared_ptr<const SoundClip> clip;
  const SoundCategory category;
  const bool loops;
  const double loopStart, loopEnd, start;

  float volume, pitch;
  bool isPaused = false;
  bool hasEnded = false;
  float fade = 1, fadePerSecond = 0;
  float gain = -1;    // what the last block ended with; below 0 before the first
  double played = 0;  // since the start, however often it turned

  std::vector<float> samples;  // decoded and not yet heard, left and right in turn
  double offset = 0;           // the next one to be heard
  bool isDecoded = false;      // nothing follows them

  std::function<void()> onEnd;                // the main thread's alone
  std::unique_ptr<class SoundStream> stream;  // the decoder's alone
};

// Everything that can be heard. The sound card's thread empties it and a decoding thread fills it. The mutex is held to
// mix one block and for moments elsewhere, never while something is decoded.
class SoundMixer {
 public:
  static constexpr int Rate = 44100;

  void Add(std::shared_ptr<SoundVoice> voice);
  std::vector<std::shared_ptr<SoundVoice>> TakeEnded();

  // Adds the next frames of everything to `out`, left and right in turn.
  void Mix(float* out, int frames);
  // Lets the time pass unheard; nothing needs to be decoded for it.
  void Skip(double seconds);

  // Decodes a piece for each voice that runs short; false when none does.
  bool Decode();
  // Does so whenever it is needed, until told to stop.
  void KeepDecoding();
  void StopDecoding();

  struct Category {
    float volume = 1;
    bool isPaused = false;
  };
  std::mutex mutex;
  std::array<Category, 16> categories;

 private:
  void Mix(SoundVoice& voice, float* out, int frames);
  bool IsPaused(const SoundVoice& voice) const;

  std::vector<std::shared_ptr<SoundVoice>> voices;
  std::condition_variable wake;
  bool isNew = false, isStopping = false;
};

}  // namespace Engine
