#pragma once
#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppConfig.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "standin/WorldClock.h"
#include "standin/server/Handler.h"
#include "standin/server/Server.h"
#include "tests/support/Frames.h"

namespace Standin {

// The game's servers in the test's own process, and the client set up to play on them. Nothing outlives the test.
class StandinFixture : public testing::Test {
 public:
  static Korvo::Deployment OnFreePort() { return Korvo::Deployment::LoadOnFreePort("deployment/local.json"); }

 protected:
  explicit StandinFixture(Server::Options options = {.deployment = OnFreePort()})
      : server(WithoutTimers(std::move(options))) {
    Engine::Work::SetTakesTurns(true);
    Korvo::Deployment::SetCurrent(server.Deployment());
    Korvo::KorvoCoroutine::Initialize();
    Varek::Config::AppConfig::Initialize();
  }
  ~StandinFixture() override { Engine::Work::SetTakesTurns(false); }

  // Runs frames until the condition holds; false after 200 of their seconds without it.
  static bool StepUntil(const std::function<bool()>& condition) { return Engine::StepUntil(condition, 4000, 0.05); }

  void LogIn(const std::string& uuid = "ann") { server.LogIn(uuid); }

  // What a handler answers the player.
  template <class Res, class Req = Korvo::BriscEmptyReq>
  static Res Ask(Player& player, const std::string& path, const Req& request = {}) {
    Res answer;
    std::string error;
    EXPECT_TRUE(Engine::Unpack(Handler::Find(path)->Answer(Engine::Pack(request), player), answer, error)) << error;
    return answer;
  }
  // The same through the client; none when the call was refused.
  template <class Res, class Req>
  static std::optional<Res> Answer(const Varek::ApiCall<Res, Req>& call) {
    std::optional<Res> answer;
    bool isOver = false;
    const auto task = [&]() -> Engine::Routine {
      if (const auto got = co_await call) answer = *got;
      isOver = true;
    };
    Korvo::KorvoCoroutine::Process(task());
    EXPECT_TRUE(StepUntil([&] { return isOver; }));
    return answer;
  }

  // What a player finds in a later run of the server.
  static void DaysLater(Player& player, int days, const std::function<void(Player&)>& action) {
    WorldClock::SetAhead(player.world, std::to_string(days));
    World later(Engine::DataFolders::Package() + "/standin/data", "", player.world.relay);
    later.Read(player.world.Write());
    action(*later.Find(player.account.uuid));
  }

  Server server;

 private:
  // On a slow machine battles would move on and the relay would beat in the middle of a test.
  static Server::Options WithoutTimers(Server::Options options) {
    options.followsFrames = true;
    return options;
  }
};

}  // namespace Standin
