// A bracket of sixteen guilds is filled, with the lines of its winners. It should take less than 10 ms.
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/view/voz_tournament/VozMyPageTournamentView.h"

namespace Bench {

using namespace View::VozTournament;

// The bracket and its first frame come before the clock runs, so the time covers filling it,
// starting the line routine and one step.
static void FillSixteen(benchmark::State& state) {
  OpenEmptyScreen();
  std::vector<VozTournamentTopGuildDataRecord> guilds;
  // States alternate between 0 and 2, so each neighbouring pair holds one guild of either kind.
  for (int i = 0; i < 16; i++)
    guilds.push_back({.guildDataId = i + 1, .name = "Moths", .countryCode = 840, .state = i % 2 * 2});
  const FlagDictionary flags{{840, SpriteSource::Find("star")}};
  for (auto _ : state) {
    state.PauseTiming();
    const auto bracket = SceneObject::Create("bracket")->AddComponent<VozMyPageTournamentView>();
    Frame::Step(0.1);
    state.ResumeTiming();
    bracket->Initialize(guilds, flags);
    // The view goes in as a parameter, which the coroutine keeps for itself; a capture would die
    // with the lambda at the end of this statement.
    bracket->StartTask(
        [](Ref<VozMyPageTournamentView> view) -> Routine { co_await view->ExecuteBranchAnimation(false); }(bracket));
    Frame::Step(0);
    state.PauseTiming();
    bracket->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(FillSixteen)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
