#pragma once
#include <unistd.h>

#include <filesystem>
#include <source_location>
#include <thread>

#include "bench/SecondsWorked.h"
#include "common/data/Rdb.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/AppConfig.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/config/ConfigApi.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/view/common/popup/PopupView.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/server/Server.h"

// The whole game in real time, with its servers on this machine.
namespace Bench {

using namespace Engine;
using namespace Varek;
using Clock = std::chrono::steady_clock;

constexpr double longestWait = 180;  // seconds

inline double SecondsSince(Clock::time_point start) {
  return std::chrono::duration<double>(Clock::now() - start).count();
}

struct FrameTime {
  double seconds{}, worked{};
};

inline Standin::Server& Servers() {
  const std::string file = DataFolders::Package() + "/deployment/local.json";
  static auto& server = *new Standin::Server({.deployment = Korvo::Deployment::LoadOnFreePort(file)});
  return server;
}

inline std::string DataRoot() { return std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid())); }

// Calls are still under way, so nothing is taken down.
inline void End(int status) {
  std::fflush(nullptr);
  std::error_code whatIsStillWritten;
  std::filesystem::remove_all(DataRoot(), whatIsStillWritten);
  std::_Exit(status);
}

// Says what the player would see.
inline void GiveUp(const std::source_location& place) {
  const auto screen = BaseController::Instance();
  const auto popup = screen ? screen->GetCurrentPopupView() : Ref<PopupView>();
  fmt::print(stderr, "{}:{}: waited for {:.0f} s in vain, on the screen \"{}\"{}\n", place.file_name(), place.line(),
             longestWait, screen ? screen->SceneName() : "",
             popup ? fmt::format(" under the popup \"{}\"", popup->GetObject().Name()) : "");
  if (const char* folder = getenv("SHOTS")) RenderDevice::Current().SavePng(fmt::format("{}/in_vain.png", folder));
  End(1);
}

// Frames of a sixtieth of a second, as on a phone. Gives what each of them took.
template <class F>
std::vector<FrameTime> PlayUntil(F condition, const std::source_location& place = std::source_location::current()) {
  std::vector<FrameTime> frames;
  const auto start = Clock::now();
  for (auto last = start; !condition();) {
    std::this_thread::sleep_until(last + std::chrono::microseconds(16'667));
    const double passed = SecondsSince(std::exchange(last, Clock::now())), worked = SecondsWorked();
    Frame::Step(passed);
    frames.push_back({SecondsSince(last), SecondsWorked() - worked});
    if (SecondsSince(start) > longestWait) GiveUp(place);
  }
  return frames;
}

// Once in the life of the program.
inline void OpenGame(RenderDevice::Kind device = RenderDevice::Kind::Offscreen) {
  static bool isOpen = false;
  if (std::exchange(isOpen, true)) return;
  setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);  // or neither Ctrl+C nor `timeout` would end the program
  Log::SetOn(false);
  DataFolders::SetRoot(DataRoot());
  Korvo::Deployment::SetCurrent(Servers().Deployment());
  Servers().Run([](Standin::World& world) {
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = true;
    world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = true;
    world.config.One<Standin::GreetingSettings>().isOn = false;
    // It would ask a new device before the first download.
    world.config.One<Net::Http::Config::GetClientResourceManagementConfigRes>()
        .clientResourceManagementConfig->attentionResourceDownload.enable = false;
  });
  Korvo::KorvoCoroutine::Initialize();
  Varek::Config::AppConfig::Initialize();
  RenderDevice::Open({.kind = device, .width = 750, .height = 1334});
  Stage::Open();
  on_exit([](int status, void*) { End(status); }, nullptr);
}

// Gives the moment of the tap.
inline Clock::time_point TapTitle() {
  Preferences::SetInt("CountryCode", 840);
  Preferences::SetInt("AccessServerType", 1);
  const SceneLoad title = SceneManager::Load("Login", LoadMode::Replace);
  PlayUntil([&] { return title.IsDone() && Input::PlaceOf("topStartParts"); });
  const auto tap = Clock::now();
  Input::Tap("topStartParts");
  return tap;
}

inline bool IsAtRest() { return !IEventMask::Instance()->CheckIsMask(); }

// From the title to a home screen that can be used, without the day's counter and the announcements. Gives the seconds
// since the tap.
inline double LogIn() {
  Util::PlayerPrefUtil::SetLifeTimeDate(Korvo::ServerTime::Now());
  Controller::MyPage::MyPageController::isShowAnnounce = true;
  const auto tap = TapTitle();
  PlayUntil([] { return Input::PlaceOf("questButton").has_value(); });
  return SecondsSince(tap);
}

// Once in the life of the program. From then on the game has its tables and pictures.
inline void ComeHome(RenderDevice::Kind device = RenderDevice::Kind::Offscreen) {
  static bool isThere = false;
  if (std::exchange(isThere, true)) return;
  OpenGame(device);
  LogIn();
  PlayUntil(IsAtRest);
}

// Waits until it has moved in.
template <class Screen = BaseController>
Ref<Screen> OpenScreen(const std::string& scene, const BaseInitialData& data = {}) {
  BaseController::Instance()->OnTransitionSceneStart(scene, data);
  PlayUntil([&] { return BaseController::Instance()->SceneName() == scene && IsAtRest(); });
  return dynamic_cast<Screen*>(BaseController::Instance().Get());
}

struct EmptyScreen : BaseController {};
SCENE("EmptyScreen", EmptyScreen);

// For views that are measured by themselves, without what another screen does in the same frame. Nothing is drawn.
inline void OpenEmptyScreen() {
  ComeHome(RenderDevice::Kind::Null);
  if (BaseController::Instance()->SceneName() != "EmptyScreen") OpenScreen("EmptyScreen");
}

// Adds so many rows to a master table, with ids from 100,001 on: copies of the sample's, so that they have pictures.
template <class Record>
void Multiply(int count, int Record::* id, const std::function<void(Record&)>& change = {}) {
  const auto samples = Rdb::Instance().GetDataSync<Record>();
  std::vector<Record> records;
  for (int i = 1; i <= count; i++) {
    records.push_back(samples[static_cast<size_t>(i) % samples.size()]);
    records.back().*id = 100'000 + i;
    if (change) change(records.back());
  }
  Rdb::Instance().RegistrationDataAtLocalDB(records);
}

}  // namespace Bench
