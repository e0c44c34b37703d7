// The guilds' season on the stand-in: a thousand guilds enter, fight each day, and the best of them a tournament.
#include <benchmark/benchmark.h>

#include "engine/device/DataFolders.h"
#include "standin/guild/GuildEvents.h"
#include "standin/relay/Relay.h"

using namespace Standin;

static void PlaySeason(benchmark::State& state) {
  const Engine::DateTime firstDay(2026, 12, 26);
  Relay relay(4, {});
  World world(Engine::DataFolders::Package() + "/standin/data", "", relay);
  world.SetNow(firstDay);
  auto& guilds = GuildsOf(world);
  const size_t samples = guilds.size();
  // Repeats the world's own guilds in turn until there are 1,000, giving the copies ids from 1,000
  // upwards.
  for (int id = 1'000; guilds.size() < 1'000; id++) {
    guilds.push_back(guilds[guilds.size() % samples]);
    guilds.back().data.guildDataId = id;
  }
  // Called for its effect on the world at the first day, so that the copies taken below hold that
  // state.
  SeasonsOf(world);
  const GuildSeasons atFirst = world.shared.One<GuildSeasons>();
  const auto matches = MatchesIn(world);
  for (auto _ : state) {
    // Both states are put back in each pass. Otherwise the second pass would find a season that
    // has already been played.
    world.shared.One<GuildSeasons>() = atFirst;
    MatchesIn(world) = matches;
    world.SetNow(firstDay.AddDays(daysPerSeason));
    // A season that stopped early would give too short a time, so all rounds must be decided.
    if (SeasonsOf(world).Tournament().decidedRounds != roundCount) state.SkipWithError("The tournament isn't over");
  }
}
BENCHMARK(PlaySeason)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
