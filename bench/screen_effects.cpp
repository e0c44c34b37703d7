/*
 * Measures how much a camera effect adds to a drawn frame. Over builds the same picture for each
 * effect type, and the run with BlockNoise switched off is the base to compare the others with.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/Looks.h"
#include "game/view/effect/camera/BlockNoise.h"
#include "game/view/effect/camera/BlurandVignette.h"
#include "game/view/effect/camera/RadialBlur.h"

// A drawn frame of one picture, with each effect over it and with one that is off.
using namespace Engine;
using namespace Varek::View::Effect;

// The component is added in both cases, so on and off differ in nothing but SetEnabled.
template <class T, bool isOn>
static void Over(benchmark::State& state) {
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 750, .height = 1334});
  Stage::Open();
  const auto object = SceneObject::Create("picture");
  Looks::Apply(*object, *Json::Parse(R"({"at": "stretch", "sprite": "title-sky"})"), "the bench");
  object->AddComponent<T>()->SetEnabled(isOn);
  for (int i = 0; i < 30; i++) Frame::Step(1.0 / 60);
  for (auto _ : state) Frame::Step(1.0 / 60);
  state.counters["drawCalls"] = RenderDevice::Current().LastFrame().drawCalls;
  // A later run opens the stage again and creates its own picture, so this one must not stay.
  object->DestroyNow();
}
// Real time is used because the default CPU time covers the main thread alone and would leave out
// waiting.
BENCHMARK(Over<BlockNoise, false>)->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK(Over<BlockNoise, true>)->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK(Over<RadialBlur, true>)->Unit(benchmark::kMillisecond)->UseRealTime();
BENCHMARK(Over<GaussianBlurandVignette, true>)->Unit(benchmark::kMillisecond)->UseRealTime();

BENCHMARK_MAIN();
