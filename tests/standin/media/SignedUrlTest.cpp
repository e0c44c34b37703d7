/*
 * Checks how download addresses are signed with a token from the server, and how the address of a
 * configuration file is put together. The signing tests log in first and then ask for two
 * addresses at once.
 */
#include "common/manager/cdn/CdnManager.h"
#include "framework/akamai/STToken.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "game/net/common/SimpleDownloader.h"
#include "tests/standin/StandinFixture.h"

namespace Varek {
namespace {

using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

struct SignedUrlTest : Standin::StandinFixture {
  // Gives the addresses in the order in which they were handed over. A request that fails hands
  // over none, so the list may be empty.
  std::vector<std::string> SignTwoAtOnce() {
    std::vector<std::string> urls;
    const auto keep = [&](const std::string& url) { urls.push_back(url); };
    const auto first = CdnManager::Instance().BuildShortTimeTokenUrl("a", keep);
    const auto second = CdnManager::Instance().BuildShortTimeTokenUrl("b", keep);
    EXPECT_TRUE(StepUntil([&] { return !first.IsRunning() && !second.IsRunning(); }));
    return urls;
  }
};

TEST_F(SignedUrlTest, RequestsShareOneCallAndEndWithItsFailure) {
  LogIn();
  server.faults.Add({.path = "/api/akamai/create_token", .httpStatus = 404});
  EXPECT_THAT(SignTwoAtOnce(), ElementsAre());
  EXPECT_THAT(SignTwoAtOnce(), ElementsAre(StartsWith("a?"), StartsWith("b?")));
  EXPECT_EQ(SignTwoAtOnce().size(), 2);
  // Three rounds make two calls: one fails for both requests, the next brings a token, and the
  // third round signs with that same token.
  EXPECT_EQ(server.requests.All("/api/akamai/create_token").size(), 2);
}

// It was signed with for nine hours more.
TEST_F(SignedUrlTest, InJapanATokenIsNoLongerGoodThanElsewhere) {
  DeviceClock::SetZone("Asia/Tokyo");
  LogIn();
  ServerTime::SetNow(ServerTime::GetConvertTimeFromUtc(DateTime::UtcNow()));
  STTokenManager::SetToken(STToken{.name = "old", .exp = DateTime::UtcNow().ToUnixSeconds() - 60});
  EXPECT_THAT(SignTwoAtOnce(), Each(Not(HasSubstr("old"))));
}

TEST_F(SignedUrlTest, ConfigurationLiesBesideTheStreamingFolderAndMayBeMissing) {
  // A streaming folder at the end is replaced by config; after another folder config is added.
  EXPECT_EQ(SimpleDownloader::ConfigUrl("https://a/streaming/", "x.zip"), "https://a/config/x.zip");
  EXPECT_EQ(SimpleDownloader::ConfigUrl("https://a/files/", "x.zip"), "https://a/files/config/x.zip");
  // The text starts out set, so only an answer without a value can end the wait.
  std::optional<std::string> text = "unanswered";
  SimpleDownloader::GetQuarnConfig("none.zip", [&](const auto& answer) { text = answer; });
  EXPECT_TRUE(StepUntil([&] { return !text; }));
}

}  // namespace
}  // namespace Varek
