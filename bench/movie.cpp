/*
 * Plays one movie from start to end at thirty frames a second and reports the longest frame and
 * the number of dropped pictures.
 */
#include <benchmark/benchmark.h>

#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/sound/SoundRecording.h"
#include "engine/movie/MoviePlayer.h"

// A movie of 540 x 960 with its sound, in real time and without drawing.
using namespace Engine;

namespace Bench {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

void MovieAtThirtyFramesASecond(benchmark::State& state) {
  Log::SetOn(false);
  const SoundRecording heard;
  const auto movie = SceneObject::Create("movie")->AddComponent<MoviePlayer>();
  double longest = 0;
  for (auto _ : state) {
    movie->SetFile(DataFolders::Package() + "/standin/data/content/resource-files/Android/vuz/longest_night.zid");
    movie->Play();
    // The next deadline is counted from the last deadline and not from now, so delays don't add
    // up: after a frame of 40 ms, sleep_until returns at once and the following frame starts about
    // 7 ms late instead of a whole period.
    for (auto next = Clock::now(); movie->IsBusy(); next += std::chrono::microseconds(33'333)) {
      std::this_thread::sleep_until(next);
      // Taken after the sleep, so that only the work of the frame counts.
      const auto start = Clock::now();
      Frame::Step(1.0 / 30);
      longest = std::max(longest, Milliseconds(Clock::now() - start).count());
    }
  }
  state.counters["longest_frame_ms"] = longest;
  state.counters["dropped_pictures"] = movie->DroppedPictures();
}
BENCHMARK(MovieAtThirtyFramesASecond)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
