/*
 * Checks how a JSON file becomes a Deployment, which message each fault in it gives, and how a
 * port is filled in later. Faulty files exist only in memory: LocalFileWith swaps one passage of
 * deployment/local.json, and Deployment::Parse gets the result together with the name "file" for
 * its messages. The tests therefore depend on the exact spelling, spacing and order of local.json.
 */
#include <gmock/gmock.h>

#include "engine/device/Files.h"
#include "framework/config/Deployment.h"

namespace Korvo {
namespace {

// Replaces the first occurrence only. A passage that is not there throws, or a case would quietly
// test the unchanged file. The exception is an invalid_argument, which is no runtime_error, so the
// table test below does not take it for a refusal by Parse.
std::string LocalFileWith(std::string_view from, std::string_view to) {
  std::string json = Engine::ReadFile("deployment/local.json").value();
  const size_t place = json.find(from);
  if (place == std::string::npos) throw std::invalid_argument("not in the file: " + std::string(from));
  return json.replace(place, from.size(), to);
}

TEST(Deployment, ReadsTheFileForThisMachine) {
  const Deployment deployment = Deployment::Load("deployment/local.json");
  EXPECT_EQ(deployment.us.gameServer, "http://127.0.0.1:18230");
  EXPECT_EQ(deployment.cryptKey.size(), 16u);
  EXPECT_FALSE(deployment.serviceEndUtc);
}

TEST(Deployment, EndsTheServiceInNovember2023UnlessTheFileSaysOtherwise) {
  // The passage starts with the comma and line break before the entry, so what remains is still
  // valid JSON. An absent entry gives the default date, while "none", as in the file itself, gives
  // no end at all.
  const Deployment deployment = Deployment::Parse(LocalFileWith(R"(,
  "serviceEndUtc": "none")",
                                                                ""),
                                                  "file");
  EXPECT_EQ(deployment.serviceEndUtc, Engine::DateTime(2023, 11, 15, 5, 0, 0));
}

TEST(Deployment, SaysWhatIsWrongWithAFile) {
  struct Case {
    const char* from;
    const char* to;
    const char* message;
  };
  const Case cases[] = {
      {"{", "", "file: line 2, column "},
      {"\"hashSalt\"", "\"salt\"", "file: hashSalt: is missing"},
      {"\"lo-salt1\"", "\"\"", "file: hashSalt: must be a text that is not empty"},
      {"\"relayProtocol\": 4", "\"relayProtocol\": 5", "file: relayProtocol: must be 4 or 3"},
      {"\"none\"", "\"soon\"", "file: serviceEndUtc: must be"},
      {"\"US\"", "\"EU\"", "file: regions.US: is missing"},
      {"http://127.0.0.1:18230\"", "127.0.0.1\"", "file: regions.AP.gameServer: must begin with https:// or http://"},
      {"http://127.0.0.1:18230\"", "http://127.example.com\"", "regions.AP.gameServer: must use https"},
      {"http://127.0.0.1:18230\"", "http://127.0.0.1:1@example.com\"", "regions.AP.gameServer: names no host"},
      {"http://127.0.0.1:18230\"", "http://127.0.0.1:18230/\"", "regions.AP.gameServer: must not end with a slash"},
      {"Internal\": \"http://", "Internal\": \"", "regions.AP.gameServerInternal: must begin with https:// or http://"},
      {"/assetbundle/", "/assetbundle", "regions.AP.assetBundles: must end with a slash"},
      {"local-text-iv-01", "local-text-iv", "file: storedTextVector: must have 16 characters"},
      {"lineServer\": \"http://127.0.0.1", "lineServer\": \"http://example.com", "social.lineServer: must use https"},
      {"twitterLoginAndroid\": true", "twitterLoginAndroid\": []", "file: social.SocialKitSettings: "},
  };
  for (const Case& it : cases) {
    SCOPED_TRACE(it.to);
    try {
      Deployment::Parse(LocalFileWith(it.from, it.to), "file");
      ADD_FAILURE() << "was accepted";
    } catch (const std::runtime_error& error) {
      EXPECT_THAT(error.what(), testing::HasSubstr(it.message));
    }
  }
}

TEST(Deployment, FillsInTheFreePortThatAServerHasFound) {
  Deployment deployment = Deployment::Load("deployment/local.json");
  deployment.ap.chatRelay = "http://127.0.0.1:0/socket.io/";
  deployment.us.gameServer = "http://127.0.0.1:0";
  // Only port 0 is replaced, and the path behind it stays. The chat relay of us already has a port
  // and keeps it.
  deployment.FillPort(4711);
  EXPECT_EQ(deployment.ap.chatRelay, "http://127.0.0.1:4711/socket.io/");
  EXPECT_EQ(deployment.us.gameServer, "http://127.0.0.1:4711");
  EXPECT_EQ(deployment.us.chatRelay, "http://127.0.0.1:18230/socket.io/");
}

}  // namespace
}  // namespace Korvo
