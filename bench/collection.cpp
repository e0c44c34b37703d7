/*
 * Times the change between the lists of weapons and protectors. Lists makes the masters and the
 * player's entries at its first call and gives them to one CollectionParts, which every round then
 * uses again.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/collection/CollectionParts.h"
#include "game/model/card/CardMstContainer.h"

// The collection of a game with 3,000 cards, of which the player has had 2,000.
namespace Bench {

static CollectionParts& Lists() {
  static const Ref<CollectionParts> lists = [] {
    OpenEmptyScreen();
    CollectionParts::Entries entries;
    Multiply<Data::Mst::CardMstRecord>(3'000, &Data::Mst::CardMstRecord::cardMstId, [&](auto& card) {
      const int id = card.cardUniqueId = card.cardMstId;
      // Even ids become type 1 and odd ones type 2, so the cards fall into two halves.
      card.cardType = id % 2 + 1;
      card.isRelease = true;
      // The factor spreads the times over the day's text, and the padding to eight digits makes
      // text order equal to number order: id 100'002 gives 2 * 7919, written 00015838.
      if (id <= 102'000)
        entries.emplace_back(Data::Collection::CollectionDataRecord{
            .objectType = card.cardType,
            .objectId = id,
            .createdTime = fmt::format("2026-01-01 {:08}", id % 100'000 * 7919)});
    });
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
    // Turned before the call, so no round asks for the list that the round before has shown.
    isOfWeapons = !isOfWeapons;
    lists.SetUI(isOfWeapons ? CollectionObjectType::Weapon : CollectionObjectType::Protector, "", false);
  }
}
BENCHMARK(ChangeList)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
