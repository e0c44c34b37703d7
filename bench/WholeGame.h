#pragma once
#include <unistd.h>

#include <filesystem>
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
#include "framework/common/KorvoCoroutine.h"
#include "game/config/AppConfig.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "standin/FirstRun.h"
#include "standin/Greetings.h"
#include "standin/Guides.h"
#include "standin/Server.h"

// The whole game in real time, with its servers on this machine.
namespace Bench {

using namespace Engine;
using Clock = std::chrono::steady_clock;

inline double SecondsSince(Clock::time_point start) {
  return std::chrono::duration<double>(Clock::now() - start).count();
}

inline Standin::Server& Servers() {
  const std::string file = DataFolders::Package() + "/deployment/local.json";
  static auto& server = *new Standin::Server(
      {.deployment = Korvo::Deployment::Parse(Replace(ReadFile(file).value(), ":18230", ":0"), file)});
  return server;
}

// Frames of a sixtieth of a second, as on a phone. Gives the seconds that each of them took.
template <class F>
std::vector<double> PlayUntil(F condition) {
  std::vector<double> frames;
  for (auto last = Clock::now(); !condition();) {
    std::this_thread::sleep_until(last + std::chrono::microseconds(16'667));
    const double passed = SecondsSince(std::exchange(last, Clock::now()));
    Frame::Step(passed);
    frames.push_back(SecondsSince(last));
  }
  return frames;
}

inline std::string DataRoot() { return std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid())); }

inline void OpenGame(RenderDevice::Kind device = RenderDevice::Kind::Offscreen) {
  Log::SetOn(false);
  DataFolders::SetRoot(DataRoot());
  Korvo::Deployment::SetCurrent(Servers().Deployment());
  Servers().Run([](Standin::World& world) {
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = true;
    world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = true;
    world.config.One<Standin::GreetingSettings>().isOn = false;
  });
  Korvo::KorvoCoroutine::Initialize();
  Varek::Config::AppConfig::Initialize();
  RenderDevice::Open({.kind = device, .width = 750, .height = 1334});
  Stage::Open();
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

inline bool IsAtRest() { return !Varek::EventMaskCanvas::Instance()->CheckIsMask(); }

// Up to the home screen, on which nothing greets the player.
inline void ComeHome(RenderDevice::Kind device = RenderDevice::Kind::Offscreen) {
  OpenGame(device);
  Varek::Util::PlayerPrefUtil::SetLifeTimeDate(Korvo::ServerTime::Now());
  Varek::Controller::MyPage::MyPageController::isShowAnnounce = true;
  TapTitle();
  PlayUntil([] { return SceneObject::Find("questButton") && IsAtRest(); });
}

// Goes to a screen and waits until it has moved in.
template <class Screen = Varek::BaseController>
Ref<Screen> OpenScreen(const std::string& scene) {
  using Varek::BaseController;
  BaseController::Instance()->OnTransitionSceneStart(scene);
  PlayUntil([&] { return BaseController::Instance()->SceneName() == scene && IsAtRest(); });
  return dynamic_cast<Screen*>(BaseController::Instance().Get());
}

}  // namespace Bench
