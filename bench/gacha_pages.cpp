/*
 * Times four parts of the gacha's interface: a weapon page that is filled again, the popup of
 * rates, and two animation prefabs. Each case opens an empty screen and prepares its data before
 * the timed loop. The page is one object used throughout, while the popup and the animations are
 * made anew in each pass and destroyed with the clock stopped. Only the page and the popup also
 * step a frame, so for the animations just the creation and activation count.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/gacha/GachaRateViews.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"
#include "game/view/gacha/pickup/GachaPickupPages.h"

// What the gacha's pages and popups take from the frame in which they appear, drawing aside.
namespace Bench {

static CardMstModel CardOf(int id) {
  return CardMstModel(MakePtr<Data::Mst::CardMstRecord>(
      Data::Mst::CardMstRecord{.cardMstId = id, .name = "The Sword in the Umbrella Stand", .rarity = 7}));
}

// Under 8 ms, with the frame that shows it.
static void TurnAPage(benchmark::State& state) {
  OpenEmptyScreen();
  const auto page = SceneObject::Create("page")->AddComponent<GachaPickupWeaponView>();
  const CardStoryMstModel story(MakePtr<Data::Mst::CardStoryMstRecord>(
      Data::Mst::CardStoryMstRecord{.story = "It was found in the well. Nobody had thrown it there."}));
  int id = 0;
  for (auto _ : state) {
    // A new id changes both the card and the title, so no pass shows the same content as the one
    // before.
    id++;
    // The page is hidden while it is filled and then shown again, so that the time includes its
    // activation and the frame that follows.
    page->GetObject().SetActive(false);
    page->SetUI(CardOf(id), story, "The Third Knock " + std::to_string(id), nullptr);
    page->GetObject().SetActive(true);
    Frame::Step(0);
  }
}
BENCHMARK(TurnAPage)->Iterations(300)->Unit(benchmark::kMillisecond);

// Under 50 ms, with 1,000 cards.
static void OpenRates(benchmark::State& state) {
  OpenEmptyScreen();
  // One container serves both the series model and the popup's data. It is built here because its
  // making isn't what this case measures.
  const auto masters = MakePtr<const GachaMstContainer>(GachaMstContainer::Jobs());
  Model::Gacha::GachaSeriesData series;
  series.gachaSeriesMstModel = GachaSeriesMstModel(MakePtr<Data::Mst::GachaSeriesMstRecord>());
  series.gachaMstModelList = {GachaMstModel(MakePtr<Data::Mst::GachaMstRecord>())};
  series.gachaDataModelList = {MakePtr<Model::Gacha::GachaDataModel>(Data::Gacha::GachaDataRecord{.gachaType = 1})};
  View::Gacha::GachaRateDetailPopupData data;
  data.gachaSeriesModel =
      MakePtr<GachaSeriesModel>(std::move(series), Data::Gacha::LimitBreakGachaSelectedCardValue(), *masters);
  data.gachaModel = MakePtr<Model::Gacha::GachaModel>(GetGachaTopRes());
  data.gachaMstContainer = masters;
  // All 1,000 cards are in one group of rarity 5. Ids divisible by three get object type 3 and the
  // others type 1, which makes 333 and 667.
  GachaObjectRarityRateDataRecord cards{.rarity = 5};
  for (int id = 1; id <= 1'000; id++)
    cards.objectRateList.push_back({.objectType = id % 3 ? 1 : 3, .objectId = id, .displayRate = "0.001"});
  // The rarity appears in both lists, so the group of cards has a rate entry of the same rarity.
  data.getGachaRateRes.gachaRateDetail = {{.rarityRate = {{.rarity = 5}}, .objectRarityRate = {cards}}};
  for (auto _ : state) {
    const auto popup = SceneObject::Create("rates")->AddComponent<View::Gacha::GachaRateDetailPopupView>();
    popup->SetData(data);
    Frame::Step(0);
    // Destroying the popup at once keeps old ones from piling up and burdening the frames of later
    // passes.
    state.PauseTiming();
    popup->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenRates)->Iterations(50)->Unit(benchmark::kMillisecond);

// Under 30 ms: the curtain of a draw falls in that frame.
static void BuildElevenBooks(benchmark::State& state) {
  OpenEmptyScreen();
  const Model::Gacha::GachaModel gachaModel{GetGachaTopRes()};
  for (auto _ : state) {
    const auto show = View::Gacha::GachaAnimationPrefabFactory::CreateAnimationRootPrefab(11, gachaModel);
    show->GetObject().SetActive(true);
    state.PauseTiming();
    show->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(BuildElevenBooks)->Iterations(50)->Unit(benchmark::kMillisecond);

// The same for the machine that recycles.
static void BuildTheMachine(benchmark::State& state) {
  OpenEmptyScreen();
  for (auto _ : state) {
    const auto show = View::Gacha::GachaAnimationPrefabFactory::LoadRecycleAnimationRootPrefab(22);
    show->GetObject().SetActive(true);
    state.PauseTiming();
    show->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(BuildTheMachine)->Iterations(50)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
