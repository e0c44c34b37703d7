/*
 * Times the item shop's list from unsorted offers to its first frame. The offers are made once.
 * Each pass sorts a copy, creates the view, shows the rows and steps a frame, and then destroys
 * the shop with the clock stopped.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "framework/http/util/ServerTime.h"
#include "game/view/shop/ItemShopPartView.h"

namespace Bench {

// 100 offers in their order, with the rows that can be seen: under 30 ms, their pictures aside.
static void BuildTheItemShop(benchmark::State& state) {
  OpenEmptyScreen();
  // The sale starts 30 days ago and lasts 60, so the offers are current on whatever day the
  // benchmark runs.
  const DateTime start = ServerTime::JstNow().AddDays(-30);
  std::vector<ItemShopOffer> offers;
  // The fields vary with the id so that different kinds of rows occur. The priority id * 37 % 100
  // scatters the offers: ids 1, 2 and 3 get 37, 74 and 11. As 37 and 100 share no factor, all 100
  // priorities differ and the sorting has no ties.
  for (int id = 1; id <= 100; id++) {
    ItemShopOffer offer{.entry = ItemShopMstModel(MakePtr<Data::Mst::ItemShopMstRecord>(
                            Data::Mst::ItemShopMstRecord{.itemShopMstId = id,
                                                         .name = "A Chair from the Second Ballroom",
                                                         .description = "Comfortable. It was somebody's favourite.",
                                                         .assetBundleName = "item",
                                                         .resourceName = "letter_gilt",
                                                         .saleType = 1 + id % 2,
                                                         .priority = id * 37 % 100,
                                                         .paymentType = 1 + id % 2,
                                                         .price = id * 10,
                                                         .countLimitType = id % 3,
                                                         .limitNumber = 5,
                                                         .startTime = start,
                                                         .endTime = start.AddDays(60)})),
                        .funds = 500};
    // An offer has none to three contents: id 4 has none and id 7 has three.
    for (int content = 0; content < id % 4; content++)
      offer.contents.push_back(ItemShopDetailMstModel(MakePtr<Data::Mst::ItemShopDetailMstRecord>(
          Data::Mst::ItemShopDetailMstRecord{.itemShopMstId = id, .objectType = 1, .objectId = 1, .quantity = 5})));
    offers.push_back(offer);
  }
  for (auto _ : state) {
    // Sorting changes the list and ShowOffers takes it over, so each pass needs its own copy. The
    // copying is part of the measured time.
    auto list = offers;
    ItemShopOffer::SortByPriority(list);
    const auto shop = SceneObject::Create("shop")->AddComponent<View::Shop::ItemShopListView>();
    // The size is set before the offers are shown, since it bounds the rows that can be seen.
    shop->GetObject().GetTransform().SetSize({750, 1334});
    shop->ShowOffers(std::move(list));
    Frame::Step(0);
    state.PauseTiming();
    shop->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(BuildTheItemShop)->Iterations(100)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
