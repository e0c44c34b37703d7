/*
 * Checks that a token reads back what it writes, and that the token manager asks the server again
 * only after a failure or an expiry. The fixture logs in first; its GetToken turns the manager's
 * two callbacks into one string.
 */
#include "framework/akamai/STToken.h"
#include "tests/standin/StandinFixture.h"

namespace Korvo {

class STTokenTest : public Standin::StandinFixture {
 protected:
  STTokenTest() { LogIn(); }
  std::string GetToken() {
    std::string heard;
    STTokenManager::GetToken([&](const std::string& token) { heard = token; }, [&] { heard = "none"; });
    EXPECT_TRUE(StepUntil([&] { return !heard.empty(); }));
    return heard;
  }
};

TEST(STToken, ReadsWhatItWrites) {
  const std::string text = "hdnts=st=1~exp=4102444800~acl=/*~hmac=a1";
  EXPECT_EQ(STToken::Parse(text).ToString(), text);
  EXPECT_FALSE(STToken::Parse(text).IsExpired()) << "beyond 2038";
  // Bad fields fall back to defaults: "soon" is no number, so exp becomes 0.
  EXPECT_EQ(STToken::Parse("a=exp=soon~acl=/a=b").ToString(), "a=st=0~exp=0~acl=~hmac=");
  EXPECT_TRUE(STToken::Parse("").IsExpired());
}

TEST_F(STTokenTest, IsFetchedOnceUntilItExpiresAndAFailureIsHeard) {
  const std::string path = "/api/akamai/create_token";
  server.faults.Add({.path = path, .errorCode = 10'000});
  EXPECT_EQ(GetToken(), "none");
  const std::string token = GetToken();
  EXPECT_TRUE(token.starts_with("hdnts=st="));
  EXPECT_EQ(GetToken(), token);
  EXPECT_EQ(server.requests.All(path).size(), 2u);
  // An expiry of 1 is long past, so the next call has to fetch again.
  STTokenManager::SetToken(STToken{.name = "hdnts", .exp = 1});
  EXPECT_NE(GetToken(), "hdnts=st=0~exp=1~acl=~hmac=");
  EXPECT_EQ(server.requests.All(path).size(), 3u);
}

}  // namespace Korvo
