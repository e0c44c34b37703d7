#pragma once
#include <gmock/gmock.h>

#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "standin/Server.h"

namespace Standin {

// The game's servers in the test's own process, which is a client of theirs. Nothing outlives the test.
class StandinFixture : public testing::Test {
 public:
  static Korvo::Deployment OnFreePort() {
    const std::string json = Engine::ReadFile("deployment/local.json").value();
    return Korvo::Deployment::Parse(Engine::Replace(json, ":18230", ":0"), "deployment/local.json");
  }

 protected:
  explicit StandinFixture(Server::Options options = {.deployment = OnFreePort()}) : server(std::move(options)) {
    Korvo::Deployment::SetCurrent(server.Deployment());
  }

  Server server;
};

}  // namespace Standin
