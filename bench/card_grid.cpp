#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/card_sale/CardSaleController.h"
#include "game/model/card/CardModelRepository.h"

// The sale's grid, for a player who has 100 cards and for one who has 2,000.
namespace Bench {

Ref<CardSaleMainView> OpenSale() {
  ComeHome(RenderDevice::Kind::Null);
  OpenScreen("Sale");
  return BaseController::Instance()->GetComponentInChildren<CardSaleMainView>();
}

void SwitchTab(CollectionObjectType tab) {
  dynamic_cast<ICardSaleCategoryTabEventHandler&>(*BaseController::Instance()).OnClickCategoryTab(tab, false);
  Frame::Step(0);
}

// With so many copies of the sample's weapons.
CardSaleMainView& GridOf(size_t count) {
  static const Ref<CardSaleMainView> grid = OpenSale();
  static const CardModels samples = grid->GetCardModel();
  CardModels cards;
  for (size_t i = 0; i < count; i++) {
    const CardModel& sample = *samples.at(i % samples.size());
    auto record = *sample.DataModel();
    record.cardDataId = 10'000 + static_cast<int>(i);
    cards.push_back(MakePtr<CardModel>(CardDataModel(record), sample.Master(), sample.Slots()));
  }
  grid->SetData(std::move(cards));
  SwitchTab(CollectionObjectType::Weapon);
  return *grid;
}

// Under 50 ms.
void TabSwitch(benchmark::State& state) {
  const auto& grid = GridOf(2'000);
  for (auto _ : state) {
    state.PauseTiming();
    SwitchTab(CollectionObjectType::Protector);
    state.ResumeTiming();
    SwitchTab(CollectionObjectType::Weapon);
  }
  state.counters["shown"] = grid.GetCardModel().size();
}
BENCHMARK(TabSwitch)->Iterations(50)->Unit(benchmark::kMillisecond);

// Up and down the first rows. The long list may cost 1.2 times as much, and a warm grid makes no objects.
void ScrollingFrame(benchmark::State& state) {
  constexpr int step = 40, way = 2'000;
  const auto& grid = GridOf(state.range(0));
  int travelled = 0;
  const auto scroll = [&] {
    travelled += step;
    grid.scroller->SetOffset(std::abs(travelled % (2 * way) - way));
    Frame::Step(1.0 / 60);
  };
  const auto tiles = [&] { return grid.GetObject().GetComponentsInChildren<CardView>(true); };
  while (travelled < 2 * way) scroll();
  const auto warm = tiles();
  for (auto _ : state) scroll();
  if (!std::ranges::is_permutation(tiles(), warm)) state.SkipWithError("the grid has made new tiles");
}
BENCHMARK(ScrollingFrame)->Arg(100)->Arg(2'000)->Iterations(1'000)->Unit(benchmark::kMicrosecond);

}  // namespace Bench

BENCHMARK_MAIN();
