#include <benchmark/benchmark.h>

#include "engine/device/DataFolders.h"
#include "standin/relay/Relay.h"
#include "tests/standin/guild/TwinGuilds.h"

// The stand-in plays 100 battles of 15 against 15, with every situation but without sockets.
using namespace Standin;
using namespace Standin::GuildBattle;

static void HundredBattles(benchmark::State& state) {
  Relay relay(4, {});
  World world(Engine::DataFolders::Package() + "/standin/data", "", relay);
  for (auto _ : state) {
    for (int seed = 0; seed < 100; seed++) {
      Battle battle(BattleOfTwins(world, DateTime(2026, 12, 26, 21, 0, 0), seed), world.Master());
      // The callback does nothing with a situation but keep the compiler from dropping it as
      // unused.
      PassTo(battle, battle.start.endTime, {.onSituation = [](const auto& each) { benchmark::DoNotOptimize(each); }});
    }
  }
}
BENCHMARK(HundredBattles)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
