/*
 * Times single frames of a loaded screen, once with the Null device and once drawn offscreen.
 * OpenScreen does all the preparation outside the timed loop, so the difference between the two
 * results is what drawing adds.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Image.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/controller/common/BaseController.h"

// What a frame costs while a screen of the game is at rest: header, footer, background and forty views.
using namespace Engine;

namespace Bench {

constexpr double frameLength = 1.0 / 60;

class Entry : public Component {
  WIRED(Image, itemImage);
  WIRED(Text, nameText);
  WIRED(Text, countText);
  WIRED(Button, useButton);
};

class FortyViews : public Varek::BaseController {
  WIRED_LIST(Entry, items, 40);
};
SCENE("FortyViews", FortyViews);

void OpenScreen(RenderDevice::Kind kind) {
  Log::SetOn(false);
  RenderDevice::Open({.kind = kind, .width = 750, .height = 1334});
  Stage::Open();
  SceneManager::Load("FortyViews", LoadMode::Replace);
  // 120 frames are two seconds of game time, in which whatever moves on opening can come to rest
  // before the measuring.
  for (int i = 0; i < 120; i++) Frame::Step(frameLength);
}

// The library may call this several times to find an iteration count, and the screen is opened
// anew in each call.
void ScreenAtRest(benchmark::State& state, RenderDevice::Kind kind) {
  OpenScreen(kind);
  for (auto _ : state) Frame::Step(frameLength);
}
BENCHMARK_CAPTURE(ScreenAtRest, WithoutPicture, RenderDevice::Kind::Null);
BENCHMARK_CAPTURE(ScreenAtRest, Drawn, RenderDevice::Kind::Offscreen);

}  // namespace Bench

BENCHMARK_MAIN();
