/*
 * Measures the processor's work for one frame with 1,000 tweens, with 200 animators, or with a
 * stream of particles. Each benchmark sets its objects in motion before the loop, and the timed
 * part is nothing but Frame::Step with a fixed length, so the motion doesn't depend on how fast
 * the machine is.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"
#include "engine/motion/Animator.h"
#include "engine/motion/AnimatorReader.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"

// What a frame costs with many things in motion. The null device counts draw calls, but draws nothing.
namespace Engine {

constexpr double frameLength = 1.0 / 60;

static void Tweens(benchmark::State& state) {
  // Endless and back and forth, so that no tween runs out, however many frames the library decides
  // to time.
  for (int i = 0; i < 1000; i++)
    Tween::Move(SceneObject::Create("object"), {100, 0}, 1).SetLoops(Tween::Endless, LoopType::Yoyo);
  for (auto _ : state) Frame::Step(frameLength);
}
BENCHMARK(Tweens)->Unit(benchmark::kMicrosecond);

static void Animators(benchmark::State& state) {
  const auto data = ReadAnimator(*Json::Parse(R"({"states": {"Swing": {"loops": true, "tracks": {
    "offset": [[0, [0, 0]], [0.5, [20, 0], "OutQuad"], [1, [0, 0]]], "turn": [[0, 0], [1, 360]]}}}})"),
                                 "the benchmark");
  // All 200 animators are given the same data, which is parsed only once.
  for (int i = 0; i < 200; i++) SceneObject::Create("object")->AddComponent<Animator>()->SetData(data);
  for (auto _ : state) Frame::Step(frameLength);
}
BENCHMARK(Animators)->Unit(benchmark::kMicrosecond);

static void FlyingParticles(benchmark::State& state) {
  Stage::Open();
  const auto particles = SceneObject::Create("effect")->AddComponent<Particles>();
  particles->SetData(ReadParticles(*Json::Parse(R"({"loops": true, "rate": 1000, "speed": [50, 200], "additive": true,
    "sizeOverLife": [[0, 1], [1, 0]], "colourOverLife": [[0, "#fff"], [1, "#f800"]]})"),
                                   "the benchmark"));
  // One second of play, 60 frames of 1/60, gets the effect going, so that the timed frames don't
  // start with an empty one.
  for (int i = 0; i < 60; i++) Frame::Step(frameLength);
  for (auto _ : state) Frame::Step(frameLength);
  // Both counters are read after the loop and describe the state after the last frame, not an
  // average.
  state.counters["particles"] = static_cast<double>(particles->Count());
  state.counters["draw calls"] = RenderDevice::Current().LastFrame().drawCalls;
}
BENCHMARK(FlyingParticles)->Unit(benchmark::kMicrosecond);

}  // namespace Engine

BENCHMARK_MAIN();
