#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/view/gacha/GachaPickupPages.h"

// What a page of pickups takes from the frame in which it turns, drawing aside.
namespace Bench {

using namespace Varek;

static CardMstModel CardOf(int id) {
  return CardMstModel(MakePtr<Data::Mst::CardMstRecord>(
      Data::Mst::CardMstRecord{.cardMstId = id, .name = "The Sword in the Umbrella Stand", .rarity = 7}));
}

// Under 8 ms, with the frame that shows it.
static void TurnAPage(benchmark::State& state) {
  OpenGame(RenderDevice::Kind::Null);
  const auto page = SceneObject::Create("page")->AddComponent<GachaPickupWeaponView>();
  const CardStoryMstModel story(MakePtr<Data::Mst::CardStoryMstRecord>(
      Data::Mst::CardStoryMstRecord{.story = "It was found in the well. Nobody had thrown it there."}));
  int id = 0;
  for (auto _ : state) {
    id++;
    page->GetObject().SetActive(false);
    page->SetUI(CardOf(id), story, "The Third Knock " + std::to_string(id), nullptr);
    page->GetObject().SetActive(true);
    Frame::Step(0);
  }
}
BENCHMARK(TurnAPage)->Iterations(300)->Unit(benchmark::kMillisecond);

}  // namespace Bench
