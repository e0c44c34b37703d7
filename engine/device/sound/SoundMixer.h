#pragma once
#include <array>
#include <condition_variable>
#include <mutex>
#include <vector>

#include "engine/device/sound/Sound.h"

namespace Engine {

// One clip being played. It belongs to the mixer's mutex, but for the callback and the stream. Places are in frames of
// the clip.
struct SoundVoice {
  SoundVoice(std::shared_ptr<const SoundClip> clip, const SoundOptions& options);
  ~SoundVoice();
  double Time() const;
  double Wrap(double frame) const;
  bool IsFed() const { return clip->bytes.empty(); }
  bool Doubles(const SoundVoice& other) const;  // it would be heard sample for sample with that
  void Append(std::span<const float> more, bool isLast);

  const std::shared_ptr<const SoundClip> clip;
  const SoundCategory category;
  const bool isAlone, loops;
  const double loopStart, loopEnd, start;
  const float left, right;
  const double edge;  // seconds to fade when it is stopped or begins in its middle
  const std::vector<SoundEvent> events;

  float volume, pitch;
  bool isPaused = false;
  bool hasEnded = false;
  float fade = 1, fadePerSecond = 0;
  float rise;         // from 0 to 1 in the beginning
  float gain = -1;    // what the last block ended with; below 0 before the first
  double played = 0;  // since the start, however often it turned
  double told = 0;    // the events before this much of that have been taken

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
  static constexpr int Rate = Sound::Rate;

  void Add(std::shared_ptr<SoundVoice> voice);  // one that doubles another runs its time unheard
  std::vector<std::shared_ptr<SoundVoice>> TakeEnded();
  std::vector<std::string> TakeEvents();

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
    float volume = 1, level = 1;
  };
  std::mutex mutex;
  std::array<Category, 16> categories;

 private:
  void Mix(SoundVoice& voice, float* out, int frames);
  void Limit(std::span<float> samples);

  std::vector<std::shared_ptr<SoundVoice>> voices;
  std::condition_variable wake;
  float hush = 1;             // of the music, while something else is alone
  float loudest = 0;          // of late
  std::vector<float> limits;  // of the samples that are being mixed
  bool isNew = false, isStopping = false;
};

}  // namespace Engine
