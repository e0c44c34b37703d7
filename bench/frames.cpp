#include <sys/resource.h>

#include "bench/FiveAgainstFive.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// One sitting, drawn offscreen at 750 x 1334: the home screen and a battle should hold 60 frames a second (p99 under
// 16 ms), no move between two screens should make a frame longer than 50 ms, and all of it should fit into 300 MB.
// The memory is that of the stand-in and of the software that draws, too.
namespace Bench {

double ProcessorMilliseconds(clockid_t clock) {
  timespec time{};
  clock_gettime(clock, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// The processor's times tell more than the clock's on a busy machine: what all threads take for a frame on average, and
// the main thread for its longest.
void Measure(const std::string& name, const std::function<bool()>& hasEnded) {
  const double start = ProcessorMilliseconds(CLOCK_PROCESS_CPUTIME_ID);
  double last = ProcessorMilliseconds(CLOCK_THREAD_CPUTIME_ID), longest = 0;
  auto frames = PlayUntil([&] {
    longest = std::max(longest, ProcessorMilliseconds(CLOCK_THREAD_CPUTIME_ID) - last);
    const bool isOver = hasEnded();
    last = ProcessorMilliseconds(CLOCK_THREAD_CPUTIME_ID);
    return isOver;
  });
  const double mean = (ProcessorMilliseconds(CLOCK_PROCESS_CPUTIME_ID) - start) / static_cast<double>(frames.size());
  std::ranges::sort(frames);
  const auto at = [&](size_t percent) { return frames.at((frames.size() - 1) * percent / 100) * 1000; };
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  fmt::print(
      "{:<30} median {:5.1f} ms, p99 {:5.1f}, longest {:5.1f}; processor {:5.1f}, main thread {:5.1f}; {:3} draw "
      "calls; "
      "peak memory {} MB\n",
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
    if (!hasSettled && IsOn(scene) && !EventMaskCanvas::Instance()->CheckIsMask()) hasSettled = After(0.5);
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
    PlayUntil([isTime = After(1)] { return isTime() || !Servers().requests.All("*/finalize_stage_for_user").empty(); });
  }
}

}  // namespace Bench

int main() {
  using namespace Bench;
  OpenGame();
  GoHome();
  PlayUntil(After(2));
  Measure("home", After(10));
  for (const char* scene : {"MainMenu", "PresentBox", "ItemList", "DeckTop"}) MoveTo(scene);
  MoveTo("DeckDetail", DeckDetailInitialData{.deckDataId = 1});
  for (const char* scene : {"QuestMenu", "Mypage"}) MoveTo(scene);
  CreateBattle();
  MoveTo("QuestBattleController", QuestBattleInitialData{QuestStartType::CreateBattle, stageOfFive});
  FightForEver();
  PlayUntil(After(5));
  Measure("five against five", After(20));
  WinEveryWave();
  MeasureMove("QuestResult");
  std::filesystem::remove_all(DataRoot());
  std::fflush(nullptr);
  std::_Exit(0);  // calls are still under way
}
