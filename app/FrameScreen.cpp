/*
 * Fills five quest rows with fixed texts when the screen starts and ties two buttons to the
 * EventMaskCanvas that is shared through Instance(). Load builds tips from a local table and hands
 * them over before it shows the tips mask. Download starts RunGauge, a routine that moves the
 * gauge on a little in each frame and hides it at the end.
 */
#include "app/FrameScreen.h"

#include <fmt/format.h>

#include "game/model/mst/TipsMstModel.h"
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
  loadButton->onClick.Add({this, &FrameScreen::Load});
}

void FrameScreen::HeaderCanvasAction() {
  HeaderCanvas::Instance()->SetMoney(128'450);
  HeaderCanvas::Instance()->SetCrystal(1'320);
}

void FrameScreen::Load() {
  using Tip = Data::Mst::TipsMstRecord;
  const Tip records[] = {
      {.tipsMstId = 1,
       .title = "Watch the lantern",
       .tips = "Its flame turns blue when an ambush waits ahead.\\nA scout in your party sees it first."},
      {.tipsMstId = 2,
       .title = "Rest before the ford",
       .tips = "Wolves hunt in the dark. Those who cross at noon meet half as many."},
      {.tipsMstId = 3,
       .title = "Letters open doors",
       .tips = "Keep the abbot's seal: some gates ask for it long after the quest."}};
  std::vector<Model::Mst::TipsMstModel> tips;
  // Each record is copied out of the const table, as type and rate are still to be set.
  for (Tip record : records) {
    record.type = record.rate = 1;
    tips.emplace_back(MakePtr<const Tip>(record));
  }
  EventMaskCanvas::Instance()->Init(tips);
  EventMaskCanvas::Instance()->Show(MaskType::Tips);
}

void FrameScreen::Download() { StartTask(RunGauge()); }

Routine FrameScreen::RunGauge() {
  constexpr int64_t size = 48'000'000;
  // Stands in the routine's own frame, so the scope lasts over every co_await until RunGauge is
  // done.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto canvas = EventMaskCanvas::Instance();
  canvas->ShowGauge(View::CommonCanvas::LoadingImageType::download);
  // 200 steps of 240,000 bytes. The last one shows 47,760,000, for which the count is 1 + 23 = 24,
  // so it never gets to 25.
  for (int64_t loaded = 0; loaded < size; loaded += size / 200) {
    canvas->SetGauge(loaded, size, true, fmt::format("({}/24)", 1 + loaded * 24 / size));
    canvas->SetLoadingBytelText(loaded);
    co_await NextFrame();
  }
  canvas->HideGauge();
}

}  // namespace Sample
