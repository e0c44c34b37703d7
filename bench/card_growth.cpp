/*
 * Burns a full strip of merge materials on an offscreen device and times 30 frames of it in each
 * iteration. Every iteration first sets the strip up again and restarts the animation while the
 * timer is paused.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/model/card/CardModel.h"
#include "game/view/card_merge/CardMergeMaterial.h"

using namespace Varek;

// Twenty materials of a merge, as they burn away in one second. A drawn frame takes less than 8 ms.
static void BurningMaterials(benchmark::State& state) {
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 750, .height = 1334});
  Stage::Open();
  Korvo::KorvoCoroutine::Initialize();
  const auto strip = SceneObject::Create("strip")->AddComponent<View::CardMerge::CardMergeMaterial>();
  Data::Mst::CardMstRecord weapon;
  weapon.cardMstId = weapon.cardType = 1;
  const auto card = MakePtr<CardModel>(CardDataModel(Data::Card::CardDataRecord{.cardDataId = 1, .cardMstId = 1}),
                                       CardMstModel(MakePtr<Data::Mst::CardMstRecord>(weapon)));
  // Every place holds the same pointer, so all tiles show one shared material.
  const MaterialModels materials(CardConfig::MaterialCountMaxNum, MakePtr<MaterialModel>(card, nullptr));
  for (auto _ : state) {
    state.PauseTiming();
    strip->Initialize(materials);
    Frame::Step(1.0 / 60);
    for (const auto& tile : strip->GetObject().GetComponentsInChildren<CardView>(true))
      tile->SetImageSprite(SpriteSource::Find("title-sky"));
    strip->StartMaterialAnimation();
    // Ten frames pass untimed, so the measured ones run from 1/6 to 2/3 of a second into the
    // animation.
    for (int i = 0; i < 10; i++) Frame::Step(1.0 / 60);
    state.ResumeTiming();
    for (int i = 0; i < 30; i++) Frame::Step(1.0 / 60);
  }
  // An inverted rate is time divided by the value: 20 iterations give 20 * 30 / 1000 = 0.6, so 3
  // seconds in all would show as 3 / 0.6 = 5 ms per frame.
  state.counters["msPerFrame"] = benchmark::Counter(static_cast<double>(state.iterations()) * 30 / 1000,
                                                    benchmark::Counter::kIsRate | benchmark::Counter::kInvert);
  state.counters["drawCalls"] = RenderDevice::Current().LastFrame().drawCalls;
}
BENCHMARK(BurningMaterials)->Iterations(20)->Unit(benchmark::kMillisecond)->UseRealTime();

BENCHMARK_MAIN();
