#pragma once
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace Engine {

// Sounds are mixed here and sent to the sound card. Without one everything goes on as if it could be heard: players run
// by the frames' clock, and their ends arrive on time. All of it belongs to the main thread, but for SoundClip.

// Each category has a volume and can be paused. Cue sheets know more of them than these; numbers below 16 will do.
enum class SoundCategory { Bgm = 0, Se = 1, Voice = 3, Movie = 15 };

class Sound {
 public:
  static constexpr int Rate = 44100;  // frames a second, each a left and a right sample

  // Opens the sound card. False, with a line in the log, when there is none.
  static bool Open();
  static void Close();
  // Takes the sound card's place: the listener gets what each frame's time holds. None ends that.
  static void SetListener(std::function<void(std::span<const float> samples)> listener);
  static bool IsHeard();  // by a card or a listener

  static float Volume(SoundCategory category);
  static void SetVolume(SoundCategory category, float volume);  // 0 to 1
  // What a volume of 1 comes to: the balance between the categories.
  static void SetLevel(SoundCategory category, float level);

  // Gets the text of each event that a playing sound has passed, in a frame's beginning.
  static void SetEventCallback(std::function<void(const std::string& text)> callback);
};

// A sound file (Ogg Vorbis) in memory. It stays compressed: players decode it as they go. Any thread may read one.
struct SoundClip {
  // Empty, with a line in the log that names the file, when it is no sound.
  static std::shared_ptr<const SoundClip> Load(const std::string& path);
  static std::shared_ptr<const SoundClip> FromBytes(std::string bytes, const std::string& name);

  std::string bytes, name;
  int rate{};
  int64_t frames{};
};

struct SoundEvent {
  double time{};  // seconds from the clip's beginning
  std::string text;
};

struct SoundOptions {
  SoundCategory category = SoundCategory::Se;
  float volume = 1;
  float pitch = 1;   // 2 plays an octave higher, in half the time
  double fade = 0;   // for so many seconds when it is stopped, or begun in its middle
  double start = 0;  // this and what follows: seconds from the clip's beginning
  bool loops = false;
  double loopStart = 0;
  double loopEnd = 0;  // 0: the clip's end
  float pan = 0;       // -1 is heard on the left alone, 1 on the right
  std::vector<SoundEvent> events;
  bool isAlone = false;  // music is hushed while this is heard
};

// Plays one clip at a time; a new one takes the place of the last. Ends with its player.
class SoundPlayer {
 public:
  SoundPlayer() = default;
  SoundPlayer(SoundPlayer&&) noexcept = default;
  SoundPlayer& operator=(SoundPlayer&& other) noexcept;
  ~SoundPlayer();

  // `onEnd` is called in a frame's beginning once the clip has run to its end, never after Stop.
  void Play(std::shared_ptr<const SoundClip> clip, const SoundOptions& options = {}, std::function<void()> onEnd = {});
  // Plays what it is fed, at Sound::Rate, and waits while it has nothing. It ends after the last piece.
  void PlayFed(const SoundOptions& options);
  void Feed(std::span<const float> samples, bool isLast);
  // The player is free at once; what it played fades out by itself.
  void Stop(double fadeSeconds = 0);

  bool IsPlaying() const;  // also while paused
  void SetPaused(bool paused);
  void SetVolume(float volume);
  double Time() const;  // seconds from the clip's beginning, back at the loop's start with each turn; 0 when idle

 private:
  std::shared_ptr<struct SoundVoice> voice;
};

}  // namespace Engine
