#include <benchmark/benchmark.h>

#include <fstream>

#include "bench/WholeGame.h"

// What a player waits for before the first screen.
namespace Bench {

// Until now; the kernel counts in hundredths.
double ProcessAge() {
  std::ifstream process("/proc/self/stat"), machine("/proc/uptime");
  std::string field;
  for (int i = 0; i < 22; i++) process >> field;
  double uptime = 0;
  machine >> uptime;
  return uptime - std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK));
}

void StartToFirstPicture(benchmark::State& state) {
  for (auto _ : state) {
    OpenGame();
    SceneManager::Load("Login", LoadMode::Replace);
    for (int i = 0; i < 3; i++) Frame::Step(1.0 / 60);  // the company's logo has begun to appear
    state.SetIterationTime(ProcessAge());
    state.counters["worked_ms"] = SecondsWorked() * 1000;
  }
}
BENCHMARK(StartToFirstPicture)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// The first time with all master tables and files, later on with those that have changed: none.
void TapToLoggedIn(benchmark::State& state) {
  for (auto _ : state) {
    Util::PlayerPrefUtil::SetLifeTimeDate({});
    const auto tap = TapTitle();
    PlayUntil([] { return static_cast<bool>(SceneObject::Find("noiseTypographyBackgroundParts")); });
    state.SetIterationTime(SecondsSince(tap));
  }
}
BENCHMARK(TapToLoggedIn)
    ->Name("TapToLoggedIn/NewPlayer")
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
BENCHMARK(TapToLoggedIn)->Name("TapToLoggedIn/Again")->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

// Without the day's counter and the announcements; 0.6 s of it are the title's way out and the home screen's way in.
void TapToUsableHome(benchmark::State& state) {
  for (auto _ : state) state.SetIterationTime(LogIn());
}
BENCHMARK(TapToUsableHome)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
