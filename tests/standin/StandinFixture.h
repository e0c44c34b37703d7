#pragma once
#include <gmock/gmock.h>

#include <thread>

#include "engine/core/Frame.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/BriscUserInfo.h"
#include "game/config/AppConfig.h"
#include "standin/Server.h"

namespace Standin {

// The game's servers in the test's own process, and the client set up to play on them. Nothing outlives the test.
class StandinFixture : public testing::Test {
 public:
  static Korvo::Deployment OnFreePort() {
    const std::string json = Engine::ReadFile("deployment/local.json").value();
    return Korvo::Deployment::Parse(Engine::Replace(json, ":18230", ":0"), "deployment/local.json");
  }

 protected:
  explicit StandinFixture(Server::Options options = {.deployment = OnFreePort()}) : server(std::move(options)) {
    Korvo::Deployment::SetCurrent(server.Deployment());
    Korvo::KorvoCoroutine::Initialize();
    Varek::Config::AppConfig::Initialize();
  }

  // Runs frames until the condition holds, ten times as fast as the clock on the wall: faster, and a busy machine would
  // look like a silent server. False after twenty seconds without it.
  static bool StepUntil(const std::function<bool()>& condition) {
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::seconds(20);
    for (auto last = Clock::now(); !condition() && last < end;) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      const auto now = Clock::now();
      Engine::Frame::Step(std::min(0.1, 10 * std::chrono::duration<double>(now - last).count()));
      last = now;
    }
    return condition();
  }

  void LogIn(const std::string& uuid = "ann") { server.LogIn(uuid); }

  Server server;
};

}  // namespace Standin
