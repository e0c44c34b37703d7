#include <sys/resource.h>

#include "bench/FifteenAgainstFifteen.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// One sitting, drawn offscreen at 750 x 1334: the home screen and a battle should hold 60 frames a second (p99 under
// 16 ms), no move between two screens should make a frame longer than 33 ms, and all of it should fit into 300 MB.
// The memory is that of the stand-in and of the software that draws, too.
namespace Bench {

// Of all threads.
double ProcessorSeconds() { return static_cast<double>(clock()) / CLOCKS_PER_SEC; }

// On a busy machine what the processor has worked tells more than the clock: all threads for a frame on average, and
// the main thread for its longest.
void Measure(const std::string& name, const std::function<bool()>& hasEnded) {
  const double start = ProcessorSeconds();
  auto frames = PlayUntil(hasEnded);
  const double mean = (ProcessorSeconds() - start) / static_cast<double>(frames.size()) * 1000;
  const double longest = std::ranges::max(frames, {}, &FrameTime::worked).worked * 1000;
  std::ranges::sort(frames, {}, &FrameTime::seconds);
  const auto at = [&](size_t percent) { return frames.at((frames.size() - 1) * percent / 100).seconds * 1000; };
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  fmt::print(
      "{:<32} median {:5.1f} ms, p99 {:5.1f}, longest {:5.1f}; processor {:5.1f}, main thread at most {:5.1f}; "
      "{:3} draw calls; peak memory {} MB\n",
      name, at(50), at(99), at(100), mean, longest, RenderDevice::Current().LastFrame().drawCalls,
      usage.ru_maxrss / 1024);
  if (const char* folder = getenv("SHOTS")) RenderDevice::Current().SavePng(fmt::format("{}/{}.png", folder, name));
}

std::function<bool()> After(double seconds) {
  return [start = Clock::now(), seconds] { return SecondsSince(start) >= seconds; };
}

bool IsOn(const std::string& scene) {
  const auto screen = BaseController::Instance();
  return screen && screen->SceneName() == scene;
}

// Up to half a second after the mask has gone, as pictures still arrive then.
void MeasureMove(const std::string& scene) {
  std::function<bool()> hasSettled;
  Measure("move to " + scene, [&] {
    if (Input::PlaceOf("scenarioSceneSkipButton")) Input::Tap("scenarioSceneSkipButton");
    if (!hasSettled && IsOn(scene) && !IEventMask::Instance()->CheckIsMask()) hasSettled = After(0.5);
    return hasSettled && hasSettled();
  });
}

void MoveTo(const std::string& scene, const BaseInitialData& data = {}) {
  BaseController::Instance()->OnTransitionSceneStart(scene, data);
  MeasureMove(scene);
}

// As the stand-by does; a battle that creates itself has no result.
void CreateBattle() {
  OpenStageOfFive();
  bool isCreated = false;
  QuestBattleApi::InitializeStageForDebug(stageOfFive, static_cast<int>(QuestJoinStatus::Anyone),
                                          [&](const auto&) { isCreated = true; });
  PlayUntil([&] { return isCreated; });
}

// Until the server is asked to close the battle.
void WinEveryWave() {
  while (Servers().requests.All("*/finalize_stage_for_user").empty()) {
    DefeatEnemies();
    PlayUntil(
        [isTime = After(0.3)] { return isTime() || !Servers().requests.All("*/finalize_stage_for_user").empty(); });
  }
}

}  // namespace Bench

int main() {
  using namespace Bench;
  ComeHome();
  PlayUntil(After(1));
  Measure("home", After(5));
  for (const char* scene : {"MainMenu", "PresentBox", "ItemList", "DeckTop"}) MoveTo(scene);
  MoveTo("DeckDetail", DeckDetailInitialData{.deckDataId = 1});
  for (const char* scene : {"QuestMenu", "Mypage"}) MoveTo(scene);
  CreateBattle();
  MoveTo("QuestBattleController", QuestBattleInitialData{QuestStartType::CreateBattle, stageOfFive});
  FightForEver();
  PlayUntil(After(2));
  Measure("five against five", After(8));
  WinEveryWave();
  MeasureMove("QuestResult");
  OnServer(GatherGuilds);
  MoveTo("GvgBattleControllerVer2");
  Measure("fifteen against fifteen", After(3));
  MoveTo("Mypage");
}
