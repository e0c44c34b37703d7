/*
 * Connects the players on the main thread with the one mixer that holds the voices. With a card
 * open, its callback mixes and a decoder thread refills the voices; without one, UpdateSounds
 * decodes and mixes for the listener in each frame, or merely lets the time pass. Events and ends
 * are handed out there in either case. A player shares its voice with the mixer, so the voice can
 * fade out after its player has let go. Changes that the mixing thread can see are made under the
 * mixer's mutex.
 */
#include "engine/device/sound/Sound.h"

#include <SDL.h>
#include <dlfcn.h>

#include <algorithm>
#include <thread>
#include <utility>

#include "engine/core/Callback.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/sound/SoundMixer.h"

namespace Engine {

static SDL_AudioDeviceID card;
// A pointer, as a static thread object still joinable at the program's exit would call
// std::terminate in its destructor.
static std::thread* decoder;

static SoundMixer& Mixer();

[[clang::no_destroy]] static std::function<void(std::span<const float>)> listener;
[[clang::no_destroy]] static std::function<void(const std::string&)> eventCallback;

static void PlayToListener(double seconds) {
  constexpr int block = 1024;
  // Carries the fraction of a frame over to the next call: 1/144 s is 306.25 frames, so three
  // calls give 306 and the fourth 307.
  static double due = 0;
  std::array<float, 2 * block> samples;
  for (due += seconds * Sound::Rate; due >= 1;) {
    const int frames = static_cast<int>(std::min<double>(due, block));
    due -= frames;
    while (Mixer().Decode()) continue;
    samples.fill(0);
    Mixer().Mix(samples.data(), frames);
    listener({samples.data(), 2 * static_cast<size_t>(frames)});
  }
}

static void UpdateSounds() {
  if (!card) {
    if (listener)
      PlayToListener(Time::UnscaledDelta());
    else
      Mixer().Skip(Time::UnscaledDelta());
  }
  // Events come first, as TakeEnded drops voices whose last events are still to be told.
  for (const std::string& text : Mixer().TakeEvents())
    if (eventCallback) Protect("an event of a sound", [&] { eventCallback(text); });
  for (const auto& voice : Mixer().TakeEnded())
    if (const auto onEnd = std::exchange(voice->onEnd, {})) Protect("the end of a sound", onEnd);
}

// Never destroyed: the sound card's thread may outlive everything else.
static SoundMixer& Mixer() {
  // Made at first use, which also registers UpdateSounds, once.
  static SoundMixer& mixer = []() -> SoundMixer& {
    Frame::On(FramePhase::Input, UpdateSounds);
    return *new SoundMixer;
  }();
  return mixer;
}

static void SayNothing(const char* file, int line, const char* function, int error, const char* format, ...) {}

// The system's sound library prints every place at which it found no card. SDL hands on the reason that matters.
static void QuietenSoundLibrary() {
  void* const library = dlopen("libasound.so.2", RTLD_LAZY);
  if (void* const setHandler = library ? dlsym(library, "snd_lib_error_set_handler") : nullptr)
    reinterpret_cast<int (*)(decltype(&SayNothing))>(setHandler)(SayNothing);
}

bool Sound::Open() {
  if (card) return true;
  QuietenSoundLibrary();
  SDL_AudioSpec wanted{};
  wanted.freq = SoundMixer::Rate;
  wanted.format = AUDIO_F32SYS;
  wanted.channels = 2;
  wanted.samples = 1024;
  wanted.userdata = &Mixer();
  wanted.callback = [](void* mixer, Uint8* out, int length) {
    // Mix adds to what is there, so the buffer has to be silent first. A length of 8192 bytes is
    // 1024 frames of two floats.
    std::fill_n(out, length, 0);
    static_cast<SoundMixer*>(mixer)->Mix(reinterpret_cast<float*>(out), length / static_cast<int>(2 * sizeof(float)));
  };
  // With 0 as the allowed changes SDL converts to the card's own format, so the callback can count
  // on the wanted one.
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) card = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
  if (!card) {
    Log::Warning("There is no sound card; sounds are played in silence ({})", SDL_GetError());
    return false;
  }
  decoder = new std::thread([] { Mixer().KeepDecoding(); });
  SDL_PauseAudioDevice(card, 0);
  return true;
}

void Sound::Close() {
  if (!card) return;
  // No callback runs after this, and a card of 0 hands the sounds back to the frames' clock.
  SDL_CloseAudioDevice(std::exchange(card, 0));
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  Mixer().StopDecoding();
  decoder->join();
  delete std::exchange(decoder, nullptr);
}

void Sound::SetListener(std::function<void(std::span<const float>)> value) {
  Mixer();  // from now on, also while nothing plays
  listener = std::move(value);
}

bool Sound::IsHeard() { return card || listener; }

void Sound::SetEventCallback(std::function<void(const std::string&)> callback) { eventCallback = std::move(callback); }

static SoundMixer::Category& Of(SoundCategory category) { return Mixer().categories.at(static_cast<size_t>(category)); }

// Needs no lock: volumes are written on this thread alone.
float Sound::Volume(SoundCategory category) { return Of(category).volume; }

void Sound::SetVolume(SoundCategory category, float volume) {
  const std::lock_guard lock(Mixer().mutex);
  Of(category).volume = std::clamp(volume, 0.f, 1.f);
}

void Sound::SetLevel(SoundCategory category, float level) {
  const std::lock_guard lock(Mixer().mutex);
  Of(category).level = std::clamp(level, 0.f, 1.f);
}

SoundPlayer& SoundPlayer::operator=(SoundPlayer&& other) noexcept {
  if (this == &other) return *this;
  // The mixer holds the old voice too; merely dropping it here would let it play on.
  Stop();
  voice = std::move(other.voice);
  return *this;
}

SoundPlayer::~SoundPlayer() { Stop(); }

void SoundPlayer::Play(std::shared_ptr<const SoundClip> clip, const SoundOptions& options,
                       std::function<void()> onEnd) {
  Stop();
  if (!clip) return;
  voice = std::make_shared<SoundVoice>(std::move(clip), options);
  voice->onEnd = std::move(onEnd);
  Mixer().Add(voice);
}

void SoundPlayer::PlayFed(const SoundOptions& options) {
  Play(std::make_shared<SoundClip>(SoundClip{.rate = Sound::Rate, .frames = std::numeric_limits<int64_t>::max()}),
       options);
}

void SoundPlayer::Feed(std::span<const float> samples, bool isLast) {
  if (!voice) return;
  const std::lock_guard lock(Mixer().mutex);
  if (!voice->isDecoded) voice->Append(samples, isLast);
}

void SoundPlayer::Stop(double fadeSeconds) {
  if (!voice) return;
  voice->onEnd = {};
  {
    const std::lock_guard lock(Mixer().mutex);
    // A fade of 0.5 s gives 2 per second; 0 falls back on the voice's edge, 5 ms or more, to avoid
    // a click.
    voice->fadePerSecond = static_cast<float>(1 / std::max(fadeSeconds, voice->edge));
  }
  voice.reset();
}

bool SoundPlayer::IsPlaying() const {
  if (!voice) return false;
  const std::lock_guard lock(Mixer().mutex);
  return !voice->hasEnded;
}

double SoundPlayer::Time() const {
  // IsPlaying locks the mutex itself, and a std::mutex is not recursive, so this comes before the
  // lock.
  if (!IsPlaying()) return 0;
  const std::lock_guard lock(Mixer().mutex);
  return voice->Time();
}

void SoundPlayer::SetPaused(bool paused) {
  if (!voice) return;
  const std::lock_guard lock(Mixer().mutex);
  voice->isPaused = paused;
}

void SoundPlayer::SetVolume(float volume) {
  if (!voice) return;
  const std::lock_guard lock(Mixer().mutex);
  voice->volume = volume;
}

}  // namespace Engine
