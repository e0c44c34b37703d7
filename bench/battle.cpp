/*
 * Times what one frame of a battle costs this thread, after logging in and entering the battle.
 * Only Frame::Step counts towards the result; every 20th frame is also drawn, after its time has
 * been taken, to sample draw calls and objects.
 */
#include <benchmark/benchmark.h>

#include "bench/FiveAgainstFive.h"

// Five against five on automatic play, none of whom can fall.
namespace Bench {

constexpr int warmUpSeconds = 30;
const int battleSeconds = getenv("BATTLE_SECONDS") ? atoi(getenv("BATTLE_SECONDS")) : 180;

int CountObjects(const SceneObject& object) {
  int count = 1;
  for (const SceneObject* child : object.Children()) count += CountObjects(*child);
  return count;
}

int CountObjects() {
  int count = 0;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    count += CountObjects(root);
    return true;
  });
  return count;
}

void FiveAgainstFive(benchmark::State& state) {
  ComeHome();
  Stage::SetDrawsEveryFrame(false);
  state.counters["readySeconds"] = EnterBattle();
  FightForEver();

  int mostCalls = 0, frames = 0, earlyObjects = 0, lateObjects = 0;
  const auto start = Clock::now();
  for (auto _ : state) {
    // Counted from the start, frame 60 is due after 60 × 16,667 µs, about one second, so a late
    // frame doesn't push back those after it.
    std::this_thread::sleep_until(start + ++frames * std::chrono::microseconds(16'667));
    const double before = SecondsWorked();
    Frame::Step(1.0 / 60);
    state.SetIterationTime(SecondsWorked() - before);
    if (frames % 20 != 0) continue;
    Stage::DrawFrame();
    mostCalls = std::max(mostCalls, RenderDevice::Current().LastFrame().drawCalls);
    // Frame 1,800 (60 × 30 s) begins the later peak; in a battle shorter than 30 seconds it stays
    // 0.
    int& most = frames < 60 * warmUpSeconds ? earlyObjects : lateObjects;
    most = std::max(most, CountObjects());
  }
  state.counters["mostDrawCalls"] = mostCalls;
  state.counters["mostObjectsEarly"] = earlyObjects;
  state.counters["mostObjectsLater"] = lateObjects;
}
BENCHMARK(FiveAgainstFive)->UseManualTime()->Iterations(60 * battleSeconds)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
