/*
 * Measures a frame of the photo editor while one stamp is dragged among the greatest number it
 * takes. OpenEditor brings up the screen and clears the popup away, FillPhoto adds the stamps and
 * spreads them out, and only then does DraggedStamp press, move and release a simulated finger.
 * Setup and release are outside the timed loop.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/photo_editor/PhotoEditorEvents.h"
#include "game/view/photo_editor/PhotoEventStampPartsView.h"

// The photo editor with as many stamps as it takes, one of which follows the finger: under 4 ms a frame, without the
// drawing.
namespace Bench {

using View::PhotoEditor::PhotoEventStampPartsView;
using Stamps = std::vector<Ref<PhotoEventStampPartsView>>;

Stamps AllStamps() {
  return BaseController::Instance()->GetObject().GetComponentsInChildren<PhotoEventStampPartsView>();
}

void OpenEditor() {
  ComeHome(RenderDevice::Kind::Null);
  OpenScreen("PhotoEditor");
  // The popup has to be open before it can be hidden, so frames are played until it is.
  PlayUntil([] { return BaseController::Instance()->IsOpenPopup(); });
  const auto screen = BaseController::Instance();
  screen->OnHidePopupImmediate(screen->GetCurrentPopupView());
}

void FillPhoto() {
  const int most = PhotoEditorDefineClass::maxStampPartsNum;
  // Icons 1 to 19 take turns; the twentieth stamp uses icon 1 again.
  for (int i = 0; i < most; i++)
    CurrentScreen::Send<IStampIconClickEventHandler>([i](auto& screen) { screen.OnClickStampIcon(1 + i % 19, false); });
  // A stamp may exist before its image shows, so the wait is for both: the full number, and each
  // image active.
  PlayUntil([] {
    const Stamps stamps = AllStamps();
    return std::ssize(stamps) == most && std::ranges::all_of(stamps, [](const auto& stamp) {
             return stamp->GetObject().Child("stampImage")->IsActive();
           });
  });
  const Stamps stamps = AllStamps();
  // Rows of ten, 66 apart across and 70 apart upwards. Stamp 23 is in column 3 of row 2, at (-102,
  // -10).
  for (int i = 0; i < most; i++) stamps[i]->SetPosition(-300.0f + i % 10 * 66, -150.0f + i / 10 * 70);
  Frame::Step(1.0 / 60);
}

void DraggedStamp(benchmark::State& state) {
  OpenEditor();
  FillPhoto();
  const auto dragged = AllStamps().back();
  const Vector2 start = dragged->GetObject().GetTransform().WorldPosition();
  const auto touch = [&](PointerPhase phase, float way) {
    // Pointer positions count y from the top and world positions from the bottom, hence the
    // subtraction.
    Input::Handle(PointerEvent{.phase = phase, .x = start.x - way, .y = Screen::Size().y - start.y});
    Frame::Step(1.0 / 60);
  };
  touch(PointerPhase::Down, 0);
  float way = 0;
  // The finger goes 3 further left each frame and starts over near the stamp's first place after
  // 500: 498 is followed by 1.
  for (auto _ : state) touch(PointerPhase::Move, way = std::fmod(way + 3, 500.0f));
  // Asked while the finger is still down; a press that missed would have timed frames without a
  // drag.
  if (!dragged->IsSelected()) state.SkipWithError("the finger has missed the stamp");
  touch(PointerPhase::Up, way);
}
BENCHMARK(DraggedStamp)->Iterations(1'000)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
