// The stand-in searches a thousand guilds for what a player wishes.
#include <benchmark/benchmark.h>

#include "engine/device/DataFolders.h"
#include "game/net/guild/GuildSearchApi.h"
#include "standin/guild/Guilds.h"
#include "standin/relay/Relay.h"
#include "standin/server/Handler.h"

using namespace Standin;

static void SearchGuilds(benchmark::State& state) {
  Relay relay(4, {});
  World world(Engine::DataFolders::Package() + "/standin/data", "", relay);
  Player& ann = world.FindOrAdd("ann");
  auto& guilds = GuildsOf(world);
  // Taken before the list grows, so that the samples are repeated in turn: with 30 of them, entry
  // 30 copies entry 0 and entry 31 copies entry 1. There must be at least one.
  const size_t samples = guilds.size();
  // The copies get ids from 1,000 upwards, apart from the count that ends the loop.
  for (int id = 1'000; guilds.size() < 1'000; id++) {
    guilds.push_back(guilds[guilds.size() % samples]);
    guilds.back().data.guildDataId = id;
  }
  const std::string wish = Engine::Pack(Varek::GuildSearchReq{.gvgTimeType = std::vector{11}});
  for (auto _ : state)
    benchmark::DoNotOptimize(Handler::Find(Varek::GuildSearchApi::GuildSearch.url)->Answer(wish, ann));
}
BENCHMARK(SearchGuilds)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
