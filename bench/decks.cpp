/*
 * Moves between the deck's screens and taps cards through the current controller, and measures the
 * work this takes. FullDeck comes home, opens deck 1 and fills its slots, once; its Work is then
 * handed to every later screen, so both benchmarks go on with the same deck. Visit makes each
 * change of screen and returns its working time.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/controller/deck/DeckDetailController.h"

// Editing a deck with full slots, for a player who has 2,000 cards.
namespace Bench {

constexpr size_t cardCount = 2'000;

// Waits for the screen, and gives how long its frames took until it began to move in.
double Visit(const std::string& scene, const BaseInitialData& data) {
  BaseController::Instance()->OnTransitionSceneStart(scene, data);
  double busy = 0;
  // Only frames that end with the new scene in place count towards the three, but the work of
  // those before is added as well. The rest of the move, up to IsAtRest, is left out.
  for (int framesThere = 0; framesThere < 3; framesThere += BaseController::Instance()->SceneName() == scene) {
    const double start = SecondsWorked();
    Frame::Step(0.1);
    busy += SecondsWorked() - start;
  }
  PlayUntil(IsAtRest);
  return busy;
}

// Copies of the sample's cards fill the empty slots. The first weapon stays the only one of its kind.
void FillSlots(EquipmentEditWork& work) {
  CardModels all = *work.CardModelListCache(), spare;
  const int first = work.MainWeaponCardModelsCache().front()->CardUniqueId();
  for (size_t next = 0; all.size() < cardCount; next++) {
    // A copy of the pointer, as push_back below may move the vector's storage. The vector grows
    // while it is read, so copies are copied in their turn, each with its own id: position 3 gives
    // 10'003.
    const Ptr<CardModel> card = all[next];
    if (card->CardUniqueId() == first) continue;
    auto record = *card->DataModel();
    record.cardDataId = 10'000 + static_cast<int>(next);
    spare.push_back(MakePtr<CardModel>(CardDataModel(record), card->Master(), card->Slots()));
    all.push_back(spare.back());
  }
  work.SetCardModelListCache(std::move(all));
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
    for (int& id : work.GetDeckCardDataIdsOf(kind.type)) {
      if (id != 0) continue;
      // Each slot takes a spare card of its kind and removes it, so no card lands in two slots.
      // There must be a spare for every empty slot, as the result is used without a check.
      const auto card = std::ranges::find(spare, kind.cardType, [](const auto& each) { return each->CardType(); });
      id = (*card)->CardDataId();
      spare.erase(card);
    }
  // The ids were written straight into the deck's lists, so the models cached from them have to
  // follow.
  work.RefreshAllModelsCaches();
}

const DeckDetailInitialData& FullDeck() {
  static const BaseInitialData data = [] {
    ComeHome(RenderDevice::Kind::Null);
    const BaseInitialData opened = DeckDetailInitialData{.deckDataId = 1};
    Visit("DeckDetail", opened);
    // Work is read only after the visit, as the data starts out with nothing but the deck's id.
    FillSlots(*opened.As<DeckDetailInitialData>()->Work);
    return opened;
  }();
  return *data.As<DeckDetailInitialData>();
}

void OpenSelection() {
  Visit("DeckMultiCardSelection",
        CardSelectionInitialData{.Work = FullDeck().Work}.deckMultiCardSelectionControllerInitialData());
}

void DetailAfterASelection(benchmark::State& state) {
  for (auto _ : state) {
    OpenSelection();
    state.SetIterationTime(Visit("DeckDetail", FullDeck()));
  }
}
BENCHMARK(DetailAfterASelection)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

void TapInTheMultipleSelection(benchmark::State& state) {
  OpenSelection();
  for (auto _ : state) {
    BaseController::Instance()->OnClickCard(0, FullDeck().Work->MainWeaponCardDataIds().front(), {});
    Frame::Step(0);
  }
  if (BaseController::Instance()->IsOpenPopup()) state.SkipWithError("the card was refused");
}
BENCHMARK(TapInTheMultipleSelection)->Iterations(200)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
