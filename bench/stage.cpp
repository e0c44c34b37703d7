/*
 * Builds a synthetic battle from generated textures and built-in data and times its frames with
 * and without drawing. Battle creates all its pieces in OnCreate and keeps the bands and effects,
 * which OnUpdate moves and restarts in each frame. FullBattle opens the device and stage, adds the
 * Battle, lets it run for a few frames and then measures.
 */
#include "engine/ui/Stage.h"

#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/Resources.h"
#include "engine/effects/Effect.h"
#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/stage/SpriteRenderer.h"

// A frame of a full battle: fifteen figures of thirty parts, each with its own sheet and weapon, ten effects of sixty
// particles, and six bands that slide.
using namespace Engine;

namespace Bench {

constexpr double frameLength = 1.0 / 60;
constexpr int figureCount = 15, partCount = 30, effectCount = 10, bandCount = 6;

// Makes vertical stripes 8 pixels wide, whose brightness wraps at 256. With gaps, every fourth
// stripe is transparent: at shade 0, stripe 0 has light 0 and is clear, stripes 1 to 3 have 37, 74
// and 111 and are opaque, and stripe 4 has 148 and is clear again.
TexturePtr Stripes(int width, int height, int shade, bool hasGaps) {
  std::vector<uint8_t> pixels;
  for (int i = 0; i < width * height; i++) {
    const auto light = static_cast<uint8_t>(i % width / 8 * 37 + shade);
    pixels.insert(pixels.end(), {light, 90, 140, static_cast<uint8_t>(hasGaps && light % 4 == 0 ? 0 : 255)});
  }
  const auto texture = Texture::FromPixels(width, height, pixels);
  texture->Size();
  return texture;
}

// The plain rig, with trinkets on its bones.
RigPtr RigOfManyParts() {
  Json file = *Json::Parse(*LoadTextResource("rigs/plain"));
  const auto bones = file["bones"].Members();
  // Slots are added until there are 30, going round the bones: with 8 bones, slot 10 would hang on
  // bone 2. A rig that has 30 or more stays as it is, and one with fewer needs at least one bone
  // for the remainder.
  for (size_t i = file["slots"].Size(); i < partCount; i++) {
    const Json trinket = Json::Object({{"bone", bones[i % bones.size()].key}, {"rect", Json::Array({0, 0, 30, 40})}});
    file.Edit("slots").Set(std::to_string(i), trinket);
  }
  return Rig::From(file, "many parts");
}

class Battle : public Component {
  void OnCreate() override {
    Sorting::Put(GetObject(), Layer::FrontSprite);
    const SpritePtr background = Sprite::Of(Stripes(1024, 1024, 0, true));
    for (int i = 0; i < bandCount; i++) AddBand(background, i);
    const RigPtr rig = RigOfManyParts();
    for (int i = 0; i < figureCount; i++) AddFigure(rig, i);
    for (int i = 0; i < effectCount; i++) {
      effects.push_back(Put<Effect>(PlaceOf(i) + Vector3{0, 1, -1}));
      effects.back()->SetData(EffectData::BuiltIn("plain"));
    }
  }

  void OnUpdate() override {
    // The bands slide at different speeds, from 0.05 a second for the first to 0.3 for the sixth.
    for (size_t i = 0; i < bands.size(); i++) bands[i]->SetOffsetX(static_cast<float>(Time::Now() * 0.05 * (i + 1)));
    // An effect that has ended is started again at once, so the load does not fade during a long
    // run.
    for (const auto& effect : effects)
      if (!effect->IsPlaying()) effect->Trigger(1);
  }

  // Five places to a row. The division i / 5 is between whole numbers: place 7 is column 2 of row
  // 1, at x = 0, y = -1, z = 1.
  static Vector3 PlaceOf(int i) { return Vector3(i % 5 * 2.6f - 5.2f, i / 5 * 2.0f - 3, i / 5); }

  template <class T>
  Ref<T> Put(const Vector3& place) {
    // Pieces are children of the battle's object, which FullBattle destroys at the end of a run.
    const auto object = SceneObject::Create("piece", &GetObject());
    object->GetTransform().SetStagePosition(place);
    return object->AddComponent<T>();
  }

  // Together they fill the screen.
  void AddBand(const SpritePtr& background, int i) {
    // The centres run from -13.25 to 13.25, so neighbouring bands touch. Each shows its own sixth
    // of the one shared picture.
    constexpr float height = 5.3f;
    bands.push_back(Put<SpriteRenderer>({0, (i - 2.5f) * height, 10}));
    bands.back()->SetSprite(background);
    bands.back()->SetSize({18, height});
    bands.back()->SetBand(static_cast<float>(i) / bandCount, static_cast<float>(i + 1) / bandCount);
  }

  void AddFigure(const RigPtr& rig, int i) {
    const auto figure = Put<Figure>(PlaceOf(i));
    figure->SetRig(rig);
    // The rig is shared, but these textures are made anew for each figure, so figures can't share
    // a sheet.
    figure->SetPage(0, Stripes(512, 512, i, true));
    figure->SetPage(2, Stripes(64, 192, i, true));
    figure->SetAttachment("3.WeaponR", "SWD");
    figure->GetComponent<Animator>()->SetBool(i % 2 ? "Action" : "Run", true);
  }

  std::vector<Ref<SpriteRenderer>> bands;
  std::vector<Ref<Effect>> effects;
};

void FullBattle(benchmark::State& state, RenderDevice::Kind kind) {
  Log::SetOn(false);
  RenderDevice::Open({.kind = kind, .width = 750, .height = 1334});
  Stage::Open();
  const auto battle = SceneObject::Create("battle");
  battle->AddComponent<Battle>();
  for (int i = 0; i < 10; i++) Frame::Step(frameLength);
  int mostCalls = 0;
  for (auto _ : state) {
    Frame::Step(frameLength);
    // The number of draw calls can change from frame to frame, so the highest one is reported.
    mostCalls = std::max(mostCalls, RenderDevice::Current().LastFrame().drawCalls);
  }
  state.counters["drawCalls"] = mostCalls;
  battle->DestroyNow();
}
BENCHMARK_CAPTURE(FullBattle, WithoutPicture, RenderDevice::Kind::Null)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(FullBattle, Drawn, RenderDevice::Kind::Offscreen)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace Bench

BENCHMARK_MAIN();
