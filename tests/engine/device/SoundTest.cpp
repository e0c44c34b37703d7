/*
 * Checks sound on two levels. The Sound tests play through SoundPlayer and let Frame::Step move
 * the time, while the SoundMixer tests own a mixer and call Decode until it has no more to do,
 * then Mix, and look at the samples. The clip is silent in its first half, so the loudness of a
 * stretch tells which part of it was played.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>

#include "engine/core/Frame.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/sound/Sound.h"
#include "engine/device/sound/SoundFile.h"
#include "engine/device/sound/SoundMixer.h"
#include "tests/support/Wall.h"

using namespace Engine;

namespace {

// Half a second of silence, then as long a tone that swings between -0.5 and 0.5.
std::shared_ptr<const SoundClip> Clip() { return SoundClip::Load("tests/engine/device/silence_then_tone.ogg"); }

// Rounds to whole frames, so that a product just below a whole number loses none: 0.7 seconds are
// 42 frames.
void Pass(double seconds) {
  for (int frame = 0; frame < std::lround(seconds * 60); ++frame) Frame::Step(1. / 60);
}

// The loudest sample of each tenth of a second.
std::vector<float> Listen(SoundMixer& mixer, int tenths) {
  std::vector<float> peaks;
  for (int tenth = 0; tenth < tenths; ++tenth) {
    while (mixer.Decode()) continue;
    // Each frame holds a left and a right sample; Mix counts frames, hence the half of the size
    // below.
    std::vector<float> out(2 * SoundMixer::Rate / 10);
    mixer.Mix(out.data(), static_cast<int>(out.size() / 2));
    peaks.push_back(*std::max_element(out.begin(), out.end()));
  }
  return peaks;
}

void ExpectPeaks(const std::vector<float>& heard, const std::vector<float>& expected) {
  ASSERT_EQ(heard.size(), expected.size());
  for (size_t i = 0; i < heard.size(); ++i) EXPECT_NEAR(heard[i], expected[i], 0.04) << "after " << i << " tenths";
}

// It grows while it is written, so that an hour of play needs no memory.
TEST(SoundFile, HoldsWhatWasHeardAndItsLength) {
  // The test does not create the folder "new"; SoundFile has to.
  const std::string path = DataFolders::Path(DataFolder::Files) + "/new/heard.wav";
  SoundFile file(path);
  SoundPlayer player;
  player.Play(Clip());
  Pass(1);
  // Measured before Finish, when the samples must already be in the file.
  EXPECT_GT(std::filesystem::file_size(path), 100'000u);
  EXPECT_TRUE(file.Finish());
  const std::string bytes = ReadFile(path).value();
  uint32_t size = 0;
  // In a plain WAV file the length of the samples stands at byte 40 and the samples begin at byte
  // 44.
  std::memcpy(&size, bytes.data() + 40, sizeof size);
  EXPECT_EQ(size, bytes.size() - 44);
  // One second at four bytes a frame: two channels of 16 bits.
  EXPECT_NEAR(size, 4 * Sound::Rate, 100);
  int16_t loudest = 0;
  for (size_t i = 44; i + 1 < bytes.size(); i += 2) {
    int16_t sample = 0;
    std::memcpy(&sample, &bytes[i], sizeof sample);
    loudest = std::max(loudest, sample);
  }
  EXPECT_NEAR(loudest, INT16_MAX / 2, 1500);
}

TEST(Sound, EndsArriveOnTimeWithoutASoundCard) {
  std::vector<std::string> ends;
  SoundPlayer once, late, looping, fast, stopped;
  once.Play(Clip(), {}, [&] { ends.push_back("once"); });
  late.Play(Clip(), {.start = 0.6}, [&] { ends.push_back("late"); });
  looping.Play(Clip(), {.loops = true, .loopStart = 0.25, .loopEnd = 0.75}, [&] { ends.push_back("looping"); });
  fast.Play(Clip(), {.pitch = 2}, [&] { ends.push_back("fast"); });
  stopped.Play(Clip(), {}, [&] { ends.push_back("stopped"); });

  Pass(0.7);
  // The clip lasts one second: started at 0.6 it ends after 0.4 seconds, at double pitch after
  // 0.5, and the plain one is still playing.
  EXPECT_EQ(ends, (std::vector<std::string>{"late", "fast"}));
  EXPECT_NEAR(once.Time(), 0.7, 0.001);
  // A sound that is stopped does not call its end function, so "stopped" is missing from the last
  // list.
  stopped.Stop(10);
  once.SetPaused(true);
  Pass(0.7);
  EXPECT_TRUE(once.IsPlaying());
  once.SetPaused(false);
  // The pause held the sound at 0.7, so the 0.3 seconds left end within these 0.4.
  Pass(0.4);
  EXPECT_EQ(ends, (std::vector<std::string>{"late", "fast", "once"}));
  EXPECT_FALSE(once.IsPlaying());
  // After 1.8 seconds in total: 0.75 to the first jump, then 1.05 in rounds of 0.5, which leaves
  // 0.05 after the loop's start at 0.25.
  EXPECT_NEAR(looping.Time(), 0.3, 0.001);
}

TEST(Sound, BrokenFilesPlayNothing) {
  EXPECT_FALSE(SoundClip::Load("tests/engine/device/SoundTest.cpp"));
  EXPECT_FALSE(SoundClip::Load("tests/none.ogg"));
  SoundPlayer player;
  // An empty clip is accepted and simply does not play.
  player.Play({});
  EXPECT_FALSE(player.IsPlaying());
}

TEST(Sound, TheSystemsLibraryLooksForACardQuietly) {
  setenv("SDL_AUDIODRIVER", "alsa", 1);
  testing::internal::CaptureStderr();
  // The result is not checked, as the machine may have no card; what matters is that ALSA's own
  // messages stay off the error output.
  Sound::Open();
  Sound::Close();
  EXPECT_EQ(testing::internal::GetCapturedStderr().find("ALSA lib"), std::string::npos);
}

// SDL's "disk" card plays into a file, at the usual speed.
TEST(Sound, TheSoundCardGetsTheSamples) {
  const std::string path = DataFolders::Path(DataFolder::Files) + "/played";
  // SDL reads both variables while it opens the card, so they are set first.
  setenv("SDL_AUDIODRIVER", "disk", 1);
  setenv("SDL_DISKAUDIOFILE", path.c_str(), 1);
  ASSERT_TRUE(Sound::Open());
  bool hasEnded = false;
  SoundPlayer player;
  player.Play(Clip(), {.start = 0.8}, [&] { hasEnded = true; });
  // The card runs in real time, but ends are reported through the frames, so the wait itself must
  // step them.
  WaitOnTheWall([&] {
    Frame::Step(0.01);
    return hasEnded;
  });
  Sound::Close();

  EXPECT_TRUE(hasEnded);
  const std::string bytes = ReadFile(path).value_or("");
  std::vector<float> samples(bytes.size() / sizeof(float));
  std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(float));
  ASSERT_FALSE(samples.empty());
  EXPECT_NEAR(*std::max_element(samples.begin(), samples.end()), 0.5, 0.04);
}

TEST(SoundMixer, PlaysTheClipThroughItsLoop) {
  SoundMixer mixer;
  mixer.Add(std::make_shared<SoundVoice>(Clip(), SoundOptions{.loops = true, .loopStart = 0.4, .loopEnd = 0.7}));
  // Tenths 0 to 4 are silent and 5 and 6 sound. At 0.7 it jumps back to 0.4, which gives one
  // silent tenth and two loud ones in each round.
  ExpectPeaks(Listen(mixer, 12), {0, 0, 0, 0, 0, .5, .5, 0, .5, .5, 0, .5});
}

TEST(SoundMixer, VolumesFadesAndPausesAreHeard) {
  SoundMixer mixer;
  const auto voice = std::make_shared<SoundVoice>(Clip(), SoundOptions{.volume = 0.5, .start = 0.5, .loops = true});
  mixer.categories[1].volume = 0.8f;
  mixer.Add(voice);
  // The tone's 0.5 times the voice's 0.5 times the category's 0.8 makes 0.2.
  ExpectPeaks(Listen(mixer, 1), {.2});
  voice->isPaused = true;
  // This tenth is not judged, which leaves the pause room to take effect; from then on the time
  // must stand still.
  Listen(mixer, 1);
  const double time = voice->Time();
  ExpectPeaks(Listen(mixer, 3), {0, 0, 0});
  EXPECT_EQ(voice->Time(), time);

  voice->isPaused = false;
  Listen(mixer, 1);
  voice->fadePerSecond = 5;
  // At 5 per second the fade takes two tenths: the first begins at full loudness, the second at
  // half. After it the mixer reports the voice as ended.
  ExpectPeaks(Listen(mixer, 2), {.2, .1});
  EXPECT_EQ(mixer.TakeEnded().size(), 1u);
}

TEST(SoundMixer, NothingClicksWhenItBeginsInItsMiddleOrIsStopped) {
  // A click is a step from one sample to the next that is steeper than the tone's own.
  SoundMixer mixer;
  // Kept between blocks and between calls, so that a jump at their border is measured too.
  float before = 0;
  const auto steepest = [&](int tenths) {
    float step = 0;
    for (int block = 0; block < 5 * tenths; ++block) {
      while (mixer.Decode()) continue;
      std::array<float, 2 * SoundMixer::Rate / 50> out{};
      mixer.Mix(out.data(), out.size() / 2);
      for (size_t i = 0; i < out.size(); i += 2)
        step = std::max(step, std::abs(out[i] - std::exchange(before, out[i])));
    }
    return step;
  };
  const auto voice = std::make_shared<SoundVoice>(Clip(), SoundOptions{.fade = 0.1, .start = 0.6007});
  mixer.Add(voice);
  // The first tenth holds the beginning with its fade; the second is the plain tone and gives the
  // measure for the others.
  const float first = steepest(1), ofTheTone = steepest(1);
  EXPECT_LT(first, 1.1 * ofTheTone);
  voice->fadePerSecond = 10;
  EXPECT_LT(steepest(1), 1.1 * ofTheTone);

  // A film whose next piece is late.
  const auto late = std::make_shared<SoundVoice>(
      std::make_shared<SoundClip>(SoundClip{.rate = Sound::Rate, .frames = Sound::Rate}), SoundOptions{});
  // These 1500 frames run out within the next tenth. The level is steady, so a step can come only
  // from the gap or from the return after it.
  late->Append(std::vector<float>(2 * 1500, 0.5f), false);
  mixer.Add(late);
  // Pretends that 0.5 was already heard, which keeps the film's own beginning out of the
  // measurement.
  before = 0.5;
  EXPECT_LT(steepest(1), 0.01);
  late->Append(std::vector<float>(2 * 44100, 0.5f), false);
  EXPECT_LT(steepest(1), 0.01);
  // Ends the film's voice so that its 0.5 does not sound under the next check.
  late->hasEnded = true;
  before = 0;

  // Music that another takes the place of in the same moment is never heard.
  const auto unheard = std::make_shared<SoundVoice>(Clip(), SoundOptions{.fade = 0.5, .start = 0.6});
  // Set before the first Mix, so the voice is already fading out when its slow fade-in begins.
  unheard->fadePerSecond = 2;
  mixer.Add(unheard);
  EXPECT_LT(steepest(1), 1e-3);
}

TEST(SoundMixer, MusicIsHushedWhileAJingleIsAlone) {
  SoundMixer mixer;
  mixer.Add(std::make_shared<SoundVoice>(
      Clip(), SoundOptions{.category = SoundCategory::Bgm, .start = 0.5, .loops = true, .loopStart = 0.5}));
  Listen(mixer, 2);
  ExpectPeaks(Listen(mixer, 1), {.5});
  // Looping within the first 0.4 seconds keeps this voice silent, so whatever is heard is the
  // music.
  const auto silence =
      std::make_shared<SoundVoice>(Clip(), SoundOptions{.loops = true, .loopEnd = 0.4, .isAlone = true});
  mixer.Add(silence);
  Listen(mixer, 6);
  // The music drops to a tenth of its 0.5. The six tenths before are not judged, as the change
  // takes time.
  ExpectPeaks(Listen(mixer, 2), {.05, .05});
  silence->fadePerSecond = 10;
  // At 10 per second the silent voice is gone after a tenth, and the music has the rest to come
  // back.
  Listen(mixer, 6);
  ExpectPeaks(Listen(mixer, 1), {.5});
}

}  // namespace
