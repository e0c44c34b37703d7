/*
 * Measures opening a medal exchange: working out its offers, building the list view and running
 * one frame. The tables, the player's cards and the 300 trades are made once before the timed
 * loop, and every round reads them from the same data. Each round creates its own scene object and
 * destroys it again with the clock stopped.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/medal_trade/MedalTradeListScrollView.h"

namespace Bench {

using namespace View::MedalTrade;

constexpr int firstCard = 100'001, cardMasters = 1'000, item = 301;

static void FillTables() {
  Multiply<Data::Mst::CardMstRecord>(cardMasters, &Data::Mst::CardMstRecord::cardMstId, [](auto& card) {
    card.cardUniqueId = card.cardMstId;
    card.cardType = 1;
  });
}

static CardModels Cards(int count) {
  std::vector<CardDataModel> cards;
  // The master id wraps after 1,000 cards, so it stays between 100,001 and 101,000: card 999 gets
  // 101,000 and card 1,000 gets 100,001 again.
  for (int id = 1; id <= count; id++)
    cards.emplace_back(Data::Card::CardDataRecord{.cardDataId = id, .cardMstId = firstCard + id % cardMasters});
  return CardModelRepository::GetCardModelItrByCardData(cards);
}

// 300 entries for a player with 2,000 cards at hand and 1,000 stored ones: under 50 ms.
static void OpenAnExchange(benchmark::State& state) {
  OpenEmptyScreen();
  FillTables();
  // Trades that began 30 days ago and last 200 days have 170 left, so all of them are open now.
  const DateTime start = ServerTime::JstNow().AddDays(-30);
  MedalTradeMainInitialData data{.cardModelList = Cards(2'000), .storageCardModelList = Cards(1'000)};
  data.cardMstContainer = MakePtr<CardMstContainer>();
  // Odd ids trade a card and even ones the item: id 1 has type 2 and object 100,002, id 2 has type
  // 1 and object 301. The priorities are out of order (37, 74, 11), so the list does not come
  // sorted.
  for (int id = 1; id <= 300; id++)
    data.selectedMedalTradeMstList.push_back(MedalTradeMstModel(MakePtr<Data::Mst::MedalTradeMstRecord>(
        Data::Mst::MedalTradeMstRecord{.medalTradeMstId = id,
                                       .objectType = 1 + id % 2,
                                       .objectId = id % 2 ? firstCard + id : item,
                                       .num = 1,
                                       .resetType = id % 3,
                                       .priority = id * 37 % 100,
                                       .medalNum = id,
                                       .maxTradeCount = 5,
                                       .startTime = start,
                                       .endTime = start.AddDays(200)})));
  // Checked once before the loop, since a list with fewer offers would give a time that looks too
  // good.
  if (MedalExchangeOffers(data).All().size() != 300) state.SkipWithError("offers are missing");
  for (auto _ : state) {
    const auto list = SceneObject::Create("exchange")->AddComponent<MedalTradeListScrollView>();
    list->GetObject().GetTransform().SetSize({750, 1334});
    list->PrepareUI({.cardMstContainer = data.cardMstContainer});
    list->ShowOffers(MedalExchangeOffers(data).All(), 200);
    // Runs the frame's work without letting time pass.
    Frame::Step(0);
    state.PauseTiming();
    list->GetObject().DestroyNow();
    state.ResumeTiming();
  }
}
BENCHMARK(OpenAnExchange)->Iterations(100)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
