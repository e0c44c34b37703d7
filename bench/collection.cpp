#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/collection/CollectionParts.h"
#include "game/model/card/CardMstContainer.h"

// The collection of a game with 3,000 cards, of which the player has had 2,000.
namespace Bench {

using namespace Varek;

static CollectionParts& Lists() {
  static const Ref<CollectionParts> lists = [] {
    OpenGame(RenderDevice::Kind::Null);
    std::vector<Data::Mst::CardMstRecord> masters;
    CollectionParts::Entries entries;
    for (int id = 1; id <= 3'000; id++) {
      const int type = id % 2 + 1;
      masters.push_back({.cardMstId = 100'000 + id,
                         .name = fmt::format("Exhibit {}", id),
                         .cardUniqueId = 100'000 + id,
                         .cardType = type,
                         .isRelease = true});
      if (id <= 2'000)
        entries.emplace_back(Data::Collection::CollectionDataRecord{
            .objectType = type, .objectId = 100'000 + id, .createdTime = fmt::format("2026-01-01 {:08}", id * 7919)});
    }
    Rdb::Instance().RegistrationDataAtLocalDB(masters);
    const auto made = SceneObject::Create("collection")->AddComponent<CollectionParts>();
    made->SetData(entries, MakePtr<Model::Card::CardMstContainer>(),
                  Model::Tutorial::MiniTutorialModel({}, std::nullopt));
    return made;
  }();
  return *lists;
}

// Under 10 ms.
static void ChangeList(benchmark::State& state) {
  auto& lists = Lists();
  bool isOfWeapons = false;
  for (auto _ : state) {
    isOfWeapons = !isOfWeapons;
    lists.SetUI(isOfWeapons ? CollectionObjectType::Weapon : CollectionObjectType::Protector, "", false);
  }
}
BENCHMARK(ChangeList)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
