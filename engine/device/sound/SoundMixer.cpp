/*
 * Holds the voices being played and turns their clips into one stereo stream. Decode keeps them
 * stocked with samples, decoding outside the mutex and appending under it; Mix reads the stock at
 * each voice's pitch, glides its gain, adds it to the output and limits the sum. Skip advances the
 * voices' time and fades without samples. A voice that has ended stays listed until the main
 * thread calls TakeEnded.
 */
#include "engine/device/sound/SoundMixer.h"

#include <algorithm>
#include <cmath>
#include <tuple>
#include <utility>

#include "engine/device/sound/SoundStream.h"

namespace Engine {

static constexpr int Ahead = 16384;  // frames decoded before they are heard
static constexpr int Piece = 2048;   // frames decoded at a time, so that a new sound never waits for a long one

static double LoopEnd(const SoundClip& clip, const SoundOptions& options) {
  const double end = std::min<double>(std::round(options.loopEnd * clip.rate), clip.frames);
  // An end of 0, or one not after the loop's start, means the clip's end.
  return end > std::round(options.loopStart * clip.rate) ? end : clip.frames;
}

static double LoopStart(const SoundClip& clip, const SoundOptions& options) {
  return std::clamp<double>(std::round(options.loopStart * clip.rate), 0, clip.frames - 1);
}

// The start is found with Wrap, so loops and both loop points must be declared before it. A pan of
// 0.5 gives left 0.5 and right 1.
SoundVoice::SoundVoice(std::shared_ptr<const SoundClip> sound, const SoundOptions& options)
    : clip(std::move(sound)),
      category(options.category),
      isAlone(options.isAlone),
      loops(options.loops),
      loopStart(LoopStart(*clip, options)),
      loopEnd(LoopEnd(*clip, options)),
      start(Wrap(std::round(std::max(options.start, 0.) * clip->rate))),
      left(std::clamp(1 - options.pan, 0.f, 1.f)),
      right(std::clamp(1 + options.pan, 0.f, 1.f)),
      edge(std::max(options.fade, 0.005)),  // cut off at once, a sound would click
      events(options.events),
      volume(options.volume),
      pitch(options.pitch),
      rise(start > 0 ? 0 : 1) {
  // Room for the stock, one more piece and the closing silence, so that Append need not allocate
  // under the mutex for a decoded voice.
  samples.reserve(2 * (Ahead + Piece + 2));
}

SoundVoice::~SoundVoice() = default;

double SoundVoice::Wrap(double frame) const {
  // With a loop from 100 to 500, frame 950 is 100 + 850 mod 400, so 150.
  return loops && frame >= loopEnd ? loopStart + std::fmod(frame - loopStart, loopEnd - loopStart) : frame;
}

double SoundVoice::Time() const { return Wrap(start + played) / clip->rate; }

bool SoundVoice::Doubles(const SoundVoice& other) const {
  const auto sound = [](const SoundVoice& one) {
    return std::tie(one.clip, one.category, one.start, one.left, one.right, one.volume, one.pitch);
  };
  // Once a block of the other has been mixed, the same sound is no double any more and is heard.
  const bool isAboutToBegin = other.played == 0 && other.fadePerSecond == 0 && !other.isPaused && !other.hasEnded;
  return isAboutToBegin && !loops && sound(*this) == sound(other);
}

void SoundVoice::Append(std::span<const float> more, bool isLast) {
  // An offset of 3000.25 drops 3000 frames and leaves 0.25. A fast voice can step past the last
  // frame; what remains of its offset then counts into the new ones.
  const size_t heard = std::min(static_cast<size_t>(offset), samples.size() / 2);
  samples.erase(samples.begin(), samples.begin() + 2 * heard);
  offset -= static_cast<double>(heard);
  samples.insert(samples.end(), more.begin(), more.end());
  // Frames are heard between two neighbours; the last one's is silence.
  if (isLast) samples.insert(samples.end(), 2, 0);
  isDecoded = isLast;
}

void SoundMixer::Add(std::shared_ptr<SoundVoice> voice) {
  const std::lock_guard lock(mutex);
  // Ten buffs at one moment would add up to ten times the sound, and the limit would drown the music for it.
  if (std::ranges::any_of(voices, [&](const auto& other) { return voice->Doubles(*other); })) voice->volume = 0;
  // A double is added all the same, at volume 0, so that its end is still reported.
  voices.push_back(std::move(voice));
  isNew = true;
  wake.notify_one();
}

// ---- The sound card's thread

void SoundMixer::Mix(float* out, int frames) {
  constexpr float least = 0.1f, hushPerSecond = 2;
  const std::lock_guard lock(mutex);
  const bool isHushed =
      std::ranges::any_of(voices, [](const auto& one) { return one->isAlone && one->gain > 0 && !one->hasEnded; });
  hush = std::clamp(hush + (isHushed ? -1 : 1) * hushPerSecond * frames / Rate, least, 1.f);
  for (const auto& voice : voices)
    if (!voice->hasEnded) Mix(*voice, out, frames);
  Limit({out, 2 * static_cast<size_t>(frames)});
}

// Many sounds at once would clip: everything is turned down at once, and comes back within a moment. It begins just
// before the loud sample, as a jump can be heard.
void SoundMixer::Limit(std::span<float> samples) {
  constexpr float ceiling = 0.95f, attack = 0.985f, release = 1 - 2.f / Rate;
  // The first pass runs backwards, so a peak raises the limits of the samples before it; the
  // second lets the gain recover slowly, across blocks too. A lone peak of 1.9 is halved to 0.95.
  limits.resize(samples.size());
  float next = ceiling;
  for (size_t i = samples.size(); i-- > 0;)
    limits[i] = next = std::max({std::abs(samples[i]), ceiling + attack * (next - ceiling), ceiling});
  for (size_t i = 0; i < samples.size(); i++) {
    loudest = std::max(limits[i], ceiling + release * (loudest - ceiling));
    samples[i] *= ceiling / loudest;
  }
}

void SoundMixer::Mix(SoundVoice& voice, float* out, int frames) {
  // A paused voice rests here once it is silent; if it has been stopped it ends, as no fade could
  // be heard.
  if (voice.isPaused && voice.gain <= 0) {
    voice.hasEnded = voice.fadePerSecond > 0;
    return;
  }
  if (voice.gain < 0 && voice.fadePerSecond > 0) {  // stopped before it began
    voice.hasEnded = true;
    return;
  }
  if (voice.gain < 0 && voice.samples.empty()) return;  // it has yet to be decoded
  // The volume glides to its new value within the block: a jump can be heard as a click.
  voice.fade = std::max(0.f, voice.fade - voice.fadePerSecond * frames / Rate);
  voice.rise = std::min(1.f, voice.rise + static_cast<float>(frames / voice.edge / Rate));
  const Category& category = categories.at(static_cast<size_t>(voice.category));
  const float volume = category.volume * category.level * voice.volume * voice.fade * voice.rise *
                       (voice.category == SoundCategory::Bgm && !voice.isAlone ? hush : 1);
  const float target = voice.isPaused ? 0 : volume;
  const size_t count = voice.samples.size() / 2;
  const double step = static_cast<double>(voice.pitch) * voice.clip->rate / Rate, before = voice.offset;
  // Each frame is blended with the next, so from offset 0 a stock of 1000 frames at step 1 lasts
  // for 999.
  const double ready = (static_cast<double>(count) - 1 - before) / step;
  const bool runsDry = !voice.isDecoded && ready < frames;  // as a film does on a busy machine
  float gain = voice.gain >= 0 ? voice.gain : voice.start > 0 ? 0 : target;
  // When the stock runs out, the gain reaches 0 with the last ready frame, and a later block
  // raises it from 0 again.
  const float slope = runsDry ? -gain / static_cast<float>(std::max(std::ceil(ready), 1.)) : (target - gain) / frames;
  voice.gain = runsDry ? 0 : target;

  for (int i = 0; i < frames && voice.offset + 1 < count; ++i, voice.offset += step, gain += slope) {
    const auto at = static_cast<size_t>(voice.offset);
    const auto part = static_cast<float>(voice.offset - at);
    const float* two = &voice.samples[2 * at];
    out[2 * i] += gain * voice.left * (two[0] + part * (two[2] - two[0]));
    out[2 * i + 1] += gain * voice.right * (two[1] + part * (two[3] - two[1]));
  }
  // Counts only what was read, so Time stands still while a voice waits for samples.
  voice.played += voice.offset - before;
  // The max above makes a finished fade exactly 0, and this block has already glided to silence.
  voice.hasEnded = voice.fade == 0 || (voice.isDecoded && voice.offset + 1 >= count);
}

void SoundMixer::Skip(double seconds) {
  const std::lock_guard lock(mutex);
  for (const auto& voice : voices) {
    if (!voice->isPaused) voice->played += seconds * voice->clip->rate * voice->pitch;
    voice->fade -= static_cast<float>(voice->fadePerSecond * seconds);
    voice->hasEnded |= voice->fade <= 0 || (!voice->loops && voice->start + voice->played >= voice->clip->frames);
  }
}

// ---- The main thread

std::vector<std::shared_ptr<SoundVoice>> SoundMixer::TakeEnded() {
  const std::lock_guard lock(mutex);
  // The voices are handed out rather than finished here, as their callbacks may call Play, which
  // locks this mutex.
  std::vector<std::shared_ptr<SoundVoice>> taken;
  std::erase_if(voices, [&](const auto& voice) {
    if (voice->hasEnded) taken.push_back(voice);
    return voice->hasEnded;
  });
  return taken;
}

std::vector<std::string> SoundMixer::TakeEvents() {
  const std::lock_guard lock(mutex);
  std::vector<std::string> texts;
  for (const auto& voice : voices) {
    // Both ends count on through the loop's turns. The next call begins where this one stops, and
    // the upper end is exclusive, so no stretch is searched twice.
    const double from = voice->start + std::exchange(voice->told, voice->played), to = voice->start + voice->played;
    if (voice->fadePerSecond > 0) continue;
    for (const SoundEvent& event : voice->events) {
      const double turn = voice->loopEnd - voice->loopStart;
      double next = event.time * voice->clip->rate;
      if (voice->loops && next >= voice->loopEnd) continue;
      // With a loop from 100 to 500, an event at 200 and a search from 950, two turns of 400 put
      // it at 1000. Events before the loop's start are told once.
      if (voice->loops && next >= voice->loopStart && next < from) next += std::ceil((from - next) / turn) * turn;
      if (next >= from && next < to) texts.push_back(event.text);
    }
  }
  return texts;
}

// ---- The decoder's thread

bool SoundMixer::Decode() {
  // Shared pointers keep these voices alive while the mutex is free.
  std::vector<std::shared_ptr<SoundVoice>> hungry;
  {
    const std::lock_guard lock(mutex);
    isNew = false;
    for (const auto& voice : voices)
      if (!voice->IsFed() && !voice->isDecoded && !voice->hasEnded && voice->samples.size() / 2 < Ahead + voice->offset)
        hungry.push_back(voice);
  }
  std::array<float, 2 * Piece> piece;
  for (const auto& voice : hungry) {
    if (!voice->stream)
      voice->stream =
          std::make_unique<SoundStream>(voice->clip, voice->start, voice->loops, voice->loopStart, voice->loopEnd);
    const int frames = voice->stream->Read(piece.data(), Piece);
    const std::lock_guard lock(mutex);
    voice->Append({piece.data(), 2 * static_cast<size_t>(frames)}, frames < Piece);
  }
  return !hungry.empty();
}

void SoundMixer::KeepDecoding() {
  using namespace std::chrono_literals;
  while (true) {
    if (Decode()) continue;
    std::unique_lock lock(mutex);
    // The stock of 16384 frames lasts 371 ms for a clip of 44100 Hz at pitch 1 and 93 ms at pitch
    // 4, so it is checked every 50 ms. Add and StopDecoding end the wait sooner.
    wake.wait_for(lock, voices.empty() ? 1h : 50ms, [this] { return isNew || isStopping; });
    // Taking the flag back lets decoding be started anew later.
    if (std::exchange(isStopping, false)) return;
  }
}

void SoundMixer::StopDecoding() {
  const std::lock_guard lock(mutex);
  isStopping = true;
  wake.notify_one();
}

}  // namespace Engine
