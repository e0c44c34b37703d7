#include <sys/resource.h>

#include "bench/FiveAgainstFive.h"
#include "game/controller/deck/DeckDetailController.h"

// One sitting, drawn offscreen at 750 x 1334: the home screen and a battle should hold 60 frames a second (p99 under
// 16 ms), no move between two screens should make a frame longer than 50 ms, and all of it should fit into 300 MB.
// The memory is that of the stand-in and of the software that draws, too.
namespace Bench {

std::vector<double> PlayFor(double seconds) {
  return PlayUntil([start = Clock::now(), seconds] { return SecondsSince(start) >= seconds; });
}

void PrintFrames(const std::string& name, std::vector<double> frames) {
  std::ranges::sort(frames);
  const auto at = [&](size_t percent) { return frames[(frames.size() - 1) * percent / 100] * 1000; };
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  fmt::print("{:<24} median {:5.1f} ms, p99 {:5.1f}, longest {:5.1f}; {:3} draw calls; peak memory {} MB\n", name,
             at(50), at(99), at(100), RenderDevice::Current().LastFrame().drawCalls, usage.ru_maxrss / 1024);
  if (const char* folder = getenv("SHOTS")) RenderDevice::Current().SavePng(fmt::format("{}/{}.png", folder, name));
}

void MoveTo(const std::string& scene, const BaseInitialData& data = {}) {
  BaseController::Instance()->OnTransitionSceneStart(scene, data);
  const auto frames = PlayUntil([&] {
    const auto screen = BaseController::Instance();
    return screen && screen->SceneName() == scene && !EventMaskCanvas::Instance()->CheckIsMask();
  });
  PrintFrames("move to " + scene, frames);
  PlayFor(0.5);
}

}  // namespace Bench

int main() {
  using namespace Bench;
  OpenGame();
  GoHome();
  PlayFor(2);
  PrintFrames("home", PlayFor(10));
  for (const char* scene : {"MainMenu", "PresentBox", "ItemList", "DeckTop"}) MoveTo(scene);
  MoveTo("DeckDetail", DeckDetailInitialData{.deckDataId = 1});
  for (const char* scene : {"QuestMenu", "Mypage"}) MoveTo(scene);
  EnterBattle();
  FightForEver();
  PlayFor(5);
  PrintFrames("five against five", PlayFor(20));
  std::filesystem::remove_all(DataRoot());
  std::fflush(nullptr);
  std::_Exit(0);  // calls are still under way
}
