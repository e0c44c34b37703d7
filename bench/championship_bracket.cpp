// A bracket of sixteen guilds is filled, with the lines of its winners. It should take less than 10 ms.
#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/core/SceneManager.h"
#include "engine/ui/Stage.h"
#include "game/view/voz_tournament/VozMyPageTournamentView.h"

namespace Varek::View::VozTournament {

struct BracketBench : Component {
  WIRED(VozMyPageTournamentView, bracket);
};
SCENE("BracketBench", BracketBench);

static void FillSixteen(benchmark::State& state) {
  std::vector<VozTournamentTopGuildDataRecord> guilds;
  for (int i = 0; i < 16; i++) guilds.push_back({.guildDataId = i + 1, .name = "Moths", .state = i % 2 * 2});
  for (auto _ : state) {
    state.PauseTiming();
    SceneManager::Load("BracketBench", LoadMode::Replace);
    Frame::Step(0.1);
    const Ref<VozMyPageTournamentView> bracket = SceneObject::FindFirst<BracketBench>()->bracket;
    state.ResumeTiming();
    bracket->Initialize(guilds, {});
    bracket->StartTask(
        [](Ref<VozMyPageTournamentView> view) -> Routine { co_await view->ExecuteBranchAnimation(false); }(bracket));
    Frame::Step(0);
  }
}
BENCHMARK(FillSixteen)->Unit(benchmark::kMillisecond);

}  // namespace Varek::View::VozTournament

int main(int count, char** arguments) {
  Varek::RunWithTables(count, arguments, [] { Varek::Stage::Open(); });
}
