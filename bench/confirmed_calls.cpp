#include <benchmark/benchmark.h>

#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Server.h"

// How long the stand-in takes for a call that changes a player with 500 cards, and keeps the change on disk before it
// answers. The median of single calls counts: a disk is slow at times.
using namespace Standin;

static Server& ServerIn(const std::string& stateFolder) {
  auto& server = *new Server(
      {.deployment = Korvo::Deployment::LoadOnFreePort("deployment/local.json"), .stateFolder = stateFolder});
  server.Run([](World& world) {
    Player& ann = ReturningPlayer(world, "ann");
    for (int i = 0; i < 500; i++) GiveCard(ann, 101);
    GuildsOf(world);
  });
  return server;
}

static void Change(benchmark::State& state, Server& server) {
  for (auto _ : state)
    server.Run([](World& world) {
      Player& ann = *world.Find("ann");
      CardsOf(ann).back().level++;
      UserDataOf(ann).money++;
    });
}

static void InMemory(benchmark::State& state) {
  static Server& server = ServerIn("");
  Change(state, server);
}
static void OnDisk(benchmark::State& state) {
  static Server& server = ServerIn(Engine::DataFolders::Package() + "/build/bench-state");
  Change(state, server);
}
BENCHMARK(InMemory)->Iterations(1)->Repetitions(500)->ReportAggregatesOnly()->Unit(benchmark::kMillisecond);
BENCHMARK(OnDisk)->Iterations(1)->Repetitions(500)->ReportAggregatesOnly()->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
