/*
 * Checks which server the client talks to and when its settings can be read. Start() loads the
 * deployment, gives each region a host of its own and initializes AppConfig, so the host in an
 * address tells which region was used. The stored region has to be written to Preferences before
 * Start(). SwitchRegion then changes addresses and headers while the client runs.
 */
#include <gmock/gmock.h>

#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "game/config/AppConfig.h"
#include "game/config/AppUrl.h"
#include "game/config/PartnerConfigs.h"

namespace Varek::Config {
namespace {

// Starts the client as the file for this machine says, but with a server of its own for each region.
void Start() {
  Deployment deployment = Deployment::Load("deployment/local.json");
  for (auto* region : {&deployment.ap, &deployment.us}) {
    // The pointers tell the regions apart by address, so the loop has to run over the members of
    // this very deployment and not over copies.
    const std::string host = region == &deployment.ap ? "https://ap.example.com" : "https://us.example.com";
    region->gameServer = region->cdnServer = region->paymentServer = host;
    region->gvgRelay = host + "/{0}/socket.io/";
  }
  // The changed deployment is made current before AppConfig starts, so that the tests meet these
  // hosts.
  Deployment::SetCurrent(deployment);
  AppConfig::Initialize();
}

// Builds a new request each time, so the result shows the headers in force at the moment of the
// call.
WebHeaders HeadersOfNextCall() {
  return DefaultContainer::Resolve<IBriscAPIFactory>()
      ->Create("", std::nullopt, valueType<BriscEmptyRes>)
      ->RequestHeader();
}

}  // namespace

// Only 0 leads to the ap host. The unset value -1 and the unknown 7 end at the us host, as 1 does.
TEST(AppConfig, TalksToTheRegionThatWasStored) {
  struct {
    int stored;
    const char* server;
  } cases[] = {{-1, "https://us.example.com"},
               {0, "https://ap.example.com"},
               {1, "https://us.example.com"},
               {7, "https://us.example.com"}};
  for (const auto& [stored, server] : cases) {
    SCOPED_TRACE(stored);
    Preferences::SetInt("AccessServerType", stored);
    Start();
    EXPECT_EQ(BriscDataAPI::GetURL("/api/x"), std::string(server) + "/api/x");
    EXPECT_EQ(EnvironmentDefine::GetReflectorConnectionUrl(ReflectorType::Gvg, "7"),
              std::string(server) + "/7/socket.io/");
    EXPECT_EQ(DefaultContainer::Resolve<IGameLibLoginConfig>()->ModerationConfigKeys().at("serverUrl"), server);
  }
}

TEST(AppConfig, SwitchesTheRegionWhileItRuns) {
  Start();
  AppConfig::AddApiRequestHeader("X-RESOURCE-MST-VERSION", "5");
  EXPECT_EQ(HeadersOfNextCall()["X-RESOURCE-MST-VERSION"], "5");
  // A stored tester's domain must not win over the region that is switched to below.
  Preferences::SetText("debug_domain", "https://test.example.com");

  AppConfig::SwitchRegion(ServerType::ASIA);
  EXPECT_EQ(BriscDataAPI::GetURL("/api/x"), "https://ap.example.com/api/x");
  // With true as second argument the address stays on the us host, although the region is now
  // ASIA.
  EXPECT_EQ(AppUrl::GetApiUrl("/api/x", true), "https://us.example.com/api/x");
  EXPECT_FALSE(HeadersOfNextCall().contains("X-RESOURCE-MST-VERSION"));
}

TEST(AppConfig, KeepsTheServerThatATesterHasChosenUntilTheRegionIsSwitched) {
  Preferences::SetText("debug_domain", "https://test.example.com");
  Start();
  AppConfig::InitLoginAppConfig();
  EXPECT_EQ(BriscDataAPI::GetURL("/api/x"), "https://test.example.com/api/x");
  AppConfig::SwitchRegion(ServerType::US);
  EXPECT_EQ(BriscDataAPI::GetURL("/api/x"), "https://us.example.com/api/x");
}

TEST(AppConfig, WhatIsAskedForTooEarlySaysSo) {
  try {
    BasicCrypto::Encrypt("text");
    // Reached only if Encrypt did not throw, which needs a state where nothing has called Start()
    // yet.
    ADD_FAILURE() << "found a key";
  } catch (const std::logic_error& error) {
    EXPECT_STREQ(error.what(), "Korvo::ICryptoConfig is asked for before it is bound");
  }
  Start();
  EXPECT_EQ(BasicCrypto::Decrypt(BasicCrypto::Encrypt("text")), "text");
}

}  // namespace Varek::Config
