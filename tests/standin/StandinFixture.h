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

  // Runs frames until the condition holds. False after ten seconds without it.
  static bool StepUntil(const std::function<bool()>& condition) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
    while (!condition() && std::chrono::steady_clock::now() < end) {
      Engine::Frame::Step(0.1);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
  }

  void LogIn(const std::string& uuid = "ann") { server.LogIn(uuid); }

  Server server;
};

}  // namespace Standin
