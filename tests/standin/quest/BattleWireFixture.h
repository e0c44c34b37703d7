/*
 * Serves HTTP answers and relay connections from one local host, so that client calls and relay
 * commands can be tested against scripted replies. Call sets the body that is returned to whatever
 * request comes next, while commands arriving over the relay are gathered for Commands to copy
 * out.
 */
#pragma once
#include "framework/http/brisc/BriscBody.h"
#include "game/net/common/BattleRelay.h"
#include "tests/standin/StandinFixture.h"

namespace Varek::Net {

// A server that says what the test tells it to, and keeps the commands that reach it through the relay.
class BattleWireFixture : public testing::Test, Standin::Site {
 protected:
  BattleWireFixture() {
    auto deployment = Standin::StandinFixture::OnFreePort();
    // Members are built before this body runs, so the host, created with port 0, can already tell
    // its real port.
    deployment.FillPort(host.Port());
    Deployment::SetCurrent(deployment);
    KorvoCoroutine::Initialize();
    Varek::Config::AppConfig::Initialize();
    BriscUserInfo::uuid = "ann";
    BriscUserInfo::sessionId = "session";
  }

  static bool StepUntil(const std::function<bool()>& condition) { return Engine::StepUntil(condition, 4000, 0.05); }

  // Makes the call, answers it so, and waits for its callback.
  template <class Res>
  void Call(Res payload, auto call) {
    BriscResContainer<Res> answer;
    answer.payload = std::move(payload);
    host.Run([&, body = BriscBody::Encipher(Pack(answer, PackedBy::Server))] { nextBody = body; });
    // Shared with the callback, which may still run after a wait that timed out has left this
    // function.
    const auto isAnswered = std::make_shared<bool>();
    call([isAnswered](const Res&) { *isAnswered = true; });
    ASSERT_TRUE(StepUntil([&] { return *isAnswered; }));
  }
  std::vector<std::string> Commands() {
    std::vector<std::string> copy;
    host.Run([&] { copy = commands; });
    return copy;
  }

  std::string nextBody;
  std::vector<std::string> commands;
  Standin::Relay relay{Standin::StandinFixture::OnFreePort().relayProtocol, [this](const Standin::RelayCall& call) {
                         commands.push_back(call.path + (call.query.empty() ? "" : "?" + call.query));
                         return R"({"showEffect": true})";
                       }};
  // Declared last and so destroyed first, while the relay and the buffers it calls into still
  // exist.
  Standin::HttpHost host{*this, 0};

 private:
  Standin::HttpAnswer Answer(const Standin::HttpRequest&) override {
    return {.headers = {{"Content-Type", "application/x-msgpack"}}, .body = nextBody};
  }
  void Accept(const Standin::HttpRequest&, Standin::WebSocket& socket) override { relay.Accept(socket); }
};

}  // namespace Varek::Net
