#include "app/FrameScreen.h"

#include <fmt/format.h>

#include "game/view/common_canvas/EventMaskCanvas.h"
#include "game/view/common_canvas/HeaderCanvas.h"

using namespace Engine;
using namespace Varek;

namespace Sample {

SCENE("Frame", FrameScreen);

void FrameScreen::OnStart() {
  quests[0]->Show("The Lantern Road", "3,000 gold", 4, 5);
  quests[1]->Show("Wolves at the Ford", "A moonstone", 1, 3);
  quests[2]->Show("A Letter for the Abbot", "2 silver keys", 2, 2);
  quests[3]->Show("The Drowned Bell", "A bronze bell", 0, 4);
  quests[4]->Show("Salt for the Garrison", "1,200 gold", 2, 6);
  downloadButton->onClick.Add({this, &FrameScreen::Download});
  loadButton->onClick.Add([] { EventMaskCanvas::Instance()->Show(MaskType::Scene); });
}

void FrameScreen::HeaderCanvasAction() {
  HeaderCanvas::Instance()->SetMoney(128'450);
  HeaderCanvas::Instance()->SetCrystal(1'320);
}

void FrameScreen::Download() { StartTask(RunGauge()); }

Routine FrameScreen::RunGauge() {
  constexpr int64_t size = 48'000'000;
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto canvas = EventMaskCanvas::Instance();
  canvas->ShowGauge(View::CommonCanvas::LoadingImageType::download);
  for (int64_t loaded = 0; loaded < size; loaded += size / 200) {
    canvas->SetGauge(loaded, size, true, fmt::format("({}/24)", 1 + loaded * 24 / size));
    canvas->SetLoadingBytelText(loaded);
    co_await NextFrame();
  }
  canvas->HideGauge();
}

}  // namespace Sample
