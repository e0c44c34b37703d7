#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/render/RenderDevice.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/AppConfig.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/util/PlayerPrefUtil.h"
#include "standin/Guides.h"
#include "standin/PlayerRecords.h"
#include "standin/Server.h"

// What a player waits for before the first screen, in real time and with the game's servers on this machine.
using namespace Engine;

namespace Bench {

using Clock = std::chrono::steady_clock;

double SecondsSince(Clock::time_point start) { return std::chrono::duration<double>(Clock::now() - start).count(); }

// Until now; the kernel counts in hundredths.
double ProcessAge() {
  std::ifstream process("/proc/self/stat"), machine("/proc/uptime");
  std::string field;
  for (int i = 0; i < 22; i++) process >> field;
  double uptime = 0;
  machine >> uptime;
  return uptime - std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK));
}

Standin::Server& Servers() {
  const std::string file = DataFolders::Package() + "/deployment/local.json";
  static auto& server = *new Standin::Server(
      {.deployment = Korvo::Deployment::Parse(Replace(ReadFile(file).value(), ":18230", ":0"), file)});
  return server;
}

// Frames of a sixtieth of a second, as on a phone.
template <class F>
void PlayUntil(F condition) {
  for (auto last = Clock::now(); !condition();) {
    std::this_thread::sleep_until(last + std::chrono::microseconds(16'667));
    const double passed = SecondsSince(std::exchange(last, Clock::now()));
    Frame::Step(passed);
  }
}

void StartToFirstPicture(benchmark::State& state) {
  for (auto _ : state) {
    Log::SetOn(false);
    DataFolders::SetRoot(std::filesystem::temp_directory_path().string() + "/title-bench-" + std::to_string(getpid()));
    Korvo::Deployment::SetCurrent(Servers().Deployment());
    Servers().Run(
        [](Standin::World& world) { world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = true; });
    Korvo::KorvoCoroutine::Initialize();
    Varek::Config::AppConfig::Initialize();
    RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 750, .height = 1334});
    Stage::Open();
    SceneManager::Load("Login", LoadMode::Replace);
    for (int i = 0; i < 3; i++) Frame::Step(1.0 / 60);  // the company's logo has begun to appear
    state.SetIterationTime(ProcessAge());
  }
}
BENCHMARK(StartToFirstPicture)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Gives the moment of the tap.
Clock::time_point TapTitle() {
  Preferences::SetInt("CountryCode", 840);
  Preferences::SetInt("AccessServerType", 1);
  const SceneLoad title = SceneManager::Load("Login", LoadMode::Replace);
  PlayUntil([&] { return title.IsDone() && Input::PlaceOf("topStartParts"); });
  const auto tap = Clock::now();
  Input::Tap("topStartParts");
  return tap;
}

// The first time with all master tables and files, later on with those that have changed: none.
void TapToLoggedIn(benchmark::State& state) {
  for (auto _ : state) {
    Varek::Util::PlayerPrefUtil::SetLifeTimeDate({});
    const auto tap = TapTitle();
    PlayUntil([] { return static_cast<bool>(SceneObject::Find("noiseTypographyBackgroundParts")); });
    state.SetIterationTime(SecondsSince(tap));
  }
}
BENCHMARK(TapToLoggedIn)
    ->Name("TapToLoggedIn/NewPlayer")
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
BENCHMARK(TapToLoggedIn)->Name("TapToLoggedIn/Again")->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

// Without the day's counter and the announcements; 0.6 s of it are the title's way out and the home screen's way in.
void TapToUsableHome(benchmark::State& state) {
  for (auto _ : state) {
    Varek::Util::PlayerPrefUtil::SetLifeTimeDate(Korvo::ServerTime::Now());
    Varek::Controller::MyPage::MyPageController::isShowAnnounce = true;
    const auto tap = TapTitle();
    PlayUntil([] { return Input::PlaceOf("questButton").has_value(); });
    state.SetIterationTime(SecondsSince(tap));
  }
}
BENCHMARK(TapToUsableHome)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
