// A championship on the stand-in: its fifteen matches are fought at once, as for somebody who comes on the last day.
#include "standin/championship/Championship.h"

#include <benchmark/benchmark.h>

#include "engine/device/DataFolders.h"
#include "standin/relay/Relay.h"

using namespace Standin;

// Under 2 s.
static void FifteenMatches(benchmark::State& state) {
  Relay relay(4, {});
  World world(Engine::DataFolders::Package() + "/standin/data", "", relay);
  world.SetNow({2026, 12, 26});
  DatesOfChampionship(world);
  for (auto _ : state) {
    world.SetNow(DatesOfChampionship(world).AwardEnd(championshipRounds));
    if (!ChampionshipOf(world).Champion()) state.SkipWithError("There is no champion");
    state.PauseTiming();
    world.SetNow(DatesOfChampionship(world).firstDay.AddDays(7));
    DatesOfChampionship(world);
    state.ResumeTiming();
  }
}
BENCHMARK(FifteenMatches)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
