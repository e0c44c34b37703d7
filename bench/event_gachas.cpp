/*
 * Times three views that show prizes: a list in groups, a list in a single group, and the belt.
 * Each benchmark fills the masters first, as the prizes name their objects by id. The lists are
 * made anew and destroyed in every round, while the belt stays and only gets other prizes.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/view/common/prize/PrizeListView.h"
#include "game/view/shooting_gacha/ShootingGachaRewardLineUpView.h"

namespace Bench {

using View::ShootingGacha::ShootingGachaRewardLineUpView;

// The masters of a grown game.
static void FillMasters() {
  OpenEmptyScreen();
  Multiply(5'000, &Data::Mst::CardMstRecord::cardMstId);
  Multiply(1'000, &Data::Mst::ItemMstRecord::itemMstId);
}

// Everything follows from the number, so runs are alike. Number 7 gives type 2, object 100'008,
// two pieces and box colour 2; every third number, from 0 on, is limited, and those are just the
// ones of colour 1.
static ShootingGachaPickupDataRecord Prize(int number) {
  return {.priority = number,
          .objectType = 1 + number % 2,
          .objectId = 100'001 + number,
          .num = 1 + number % 3,
          .boxColor = 1 + number % 3,
          .isLimitedRateObject = number % 3 == 0,
          .remainNum = 2};
}

// 300 prizes under their titles: under 50 ms until the first rows can be seen.
static void OpenALineup(benchmark::State& state) {
  FillMasters();
  for (auto _ : state) {
    // Built anew in each round because Show takes the groups over, so building them is part of the
    // time.
    std::vector<PrizeGroup> groups;
    for (int number = 0; number < 300; number++) {
      const auto prize = Prize(number);
      // A reference, so that the line lands in the group itself. It is fetched again for each
      // prize, as a new group may move the others in the vector. The three colours get 100 prizes
      // each.
      auto& group = PrizeListView::GroupOf(groups, prize.boxColor);
      group.title = "Golden Stands";
      group.lines.push_back({.objectType = prize.objectType, .objectId = prize.objectId, .num = prize.num});
    }
    const auto list = SceneObject::Create("list")->AddComponent<PrizeListView>();
    list->GetObject().GetTransform().SetSize({718, 940});
    list->Show(std::move(groups));
    Frame::Step(0);
    // Destroying the list doesn't count, but has to happen in each round, or the old lists would
    // pile up on the screen.
    state.PauseTiming();
    list->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenALineup)->Iterations(50)->Unit(benchmark::kMillisecond);

// A guild's box of 300 kinds, whose rows explain themselves: under 50 ms.
static void OpenAGuildsBox(benchmark::State& state) {
  FillMasters();
  for (auto _ : state) {
    PrizeGroup box;
    // Each row carries a note of its own, the number as text, which the lines of the other list
    // don't have.
    for (int number = 0; number < 300; number++)
      box.lines.push_back(
          {.objectType = 1 + number % 2, .objectId = 100'001 + number, .num = 1, .note = std::to_string(number)});
    const auto list = SceneObject::Create("list")->AddComponent<PrizeListView>();
    list->GetObject().GetTransform().SetSize({718, 940});
    list->Show({std::move(box)});
    Frame::Step(0);
    state.PauseTiming();
    list->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenAGuildsBox)->Iterations(50)->Unit(benchmark::kMillisecond);

// All six places and the five that wait: under 4 ms.
static void LayOutTheBelt(benchmark::State& state) {
  FillMasters();
  const auto belt = SceneObject::Create("belt")->AddComponent<ShootingGachaRewardLineUpView>();
  int first = 0;
  for (auto _ : state) {
    ShootingGachaRewardLineUpView::Prizes prizes;
    for (int place = 0; place < 7; place++) prizes.push_back(Prize(first + place));
    // The window of seven prizes moves on by one, so no place keeps its prize from one round to
    // the next. After 299 it starts again at 0; the highest number used is 299 + 6 = 305.
    first = (first + 1) % 300;
    belt->SetView(prizes, false);
  }
  belt->GetObject().DestroyNow();
}
BENCHMARK(LayOutTheBelt)->Iterations(500)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
