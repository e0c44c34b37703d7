#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/medal_trade/MedalTradeListScrollView.h"

namespace Bench {

using namespace Varek;
using namespace View::MedalTrade;

static CardModels Cards(int count) {
  CardModels cards;
  const auto masters = CardMstModelRepository::GetAll();
  for (int id = 1; id <= count; id++) {
    const auto& master = masters.at(static_cast<size_t>(id) % masters.size());
    cards.push_back(CardModelFactory::CreateByDataAndMst(
        CardDataModel(Data::Card::CardDataRecord{.cardDataId = id, .cardMstId = master->cardMstId}), master));
  }
  return cards;
}

// 300 entries for a player with 2,000 cards at hand and 1,000 stored ones: under 50 ms.
static void OpenAnExchange(benchmark::State& state) {
  OpenGame(RenderDevice::Kind::Null);
  const DateTime start = ServerTime::JstNow().AddDays(-30);
  const auto cardMasters = CardMstModelRepository::GetAll();
  MedalTradeMainInitialData data{.cardModelList = Cards(2'000), .storageCardModelList = Cards(1'000)};
  data.cardMstContainer = MakePtr<CardMstContainer>();
  for (int id = 1; id <= 300; id++) {
    const bool isCard = id % 3 == 0;
    const int card = cardMasters.at(static_cast<size_t>(id) % cardMasters.size())->cardMstId;
    data.selectedMedalTradeMstList.push_back(MedalTradeMstModel(
        MakePtr<Data::Mst::MedalTradeMstRecord>(Data::Mst::MedalTradeMstRecord{.medalTradeMstId = id,
                                                                               .objectType = isCard ? 2 : 1,
                                                                               .objectId = isCard ? card : 1,
                                                                               .num = 1,
                                                                               .resetType = id % 3,
                                                                               .priority = id * 37 % 100,
                                                                               .medalNum = id,
                                                                               .maxTradeCount = 5,
                                                                               .startTime = start,
                                                                               .endTime = start.AddDays(200)})));
  }
  for (auto _ : state) {
    const auto list = SceneObject::Create("exchange")->AddComponent<MedalTradeListScrollView>();
    list->GetObject().GetTransform().SetSize({750, 1334});
    list->PrepareUI({.cardMstContainer = data.cardMstContainer});
    list->ShowOffers(MedalExchangeOffers(data).All(), 200);
    Frame::Step(0);
    state.PauseTiming();
    list->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenAnExchange)->Iterations(100)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
