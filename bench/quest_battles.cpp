#include <benchmark/benchmark.h>

#include "engine/device/DataFolders.h"
#include "standin/relay/Relay.h"
#include "tests/standin/quest/LedBattle.h"

// The stand-in plays 1,000 battles of the first nine stages, with every situation but without sockets.
using namespace Standin;
using namespace Standin::QuestBattle;

static void ThousandBattles(benchmark::State& state) {
  Relay relay(4, {});
  World world(Engine::DataFolders::Package() + "/standin/data", "", relay);
  const Fighter host = FighterOf(world.FindOrAdd("ann"), 0);
  for (auto _ : state) {
    // The same seeds each round keep rounds comparable, and they spread the stages: seed 8 plays
    // stage 9 and seed 9 stage 1 again.
    for (int seed = 0; seed < 1'000; seed++) {
      Battle battle = NewBattle(world.Master(), 1 + seed % 9, host, WholeSecond(world.Now()), seed);
      PlayOut(battle, world.Master(), [](auto situation) { benchmark::DoNotOptimize(situation); });
    }
  }
}
BENCHMARK(ThousandBattles)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
