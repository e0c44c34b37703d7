/*
 * Sends records to the server through the client's own request code and looks at what comes back.
 * An echo handler returns each request as it was, so a difference must have arisen on the way.
 * Post() turns the callbacks into a return value by stepping until one of them has been called,
 * and leaves the reason for a failure in a member that the tests read afterwards.
 */
#include "framework/game_lib/LoginRecords.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/util/ServerTime.h"
#include "framework/services/ReportSender.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {
namespace {

using namespace Korvo;

struct WordRecord {
  std::string word;

  RECORD(WordRecord, word)
};

// Being a global, it is constructed before the tests run and serves all of them.
const Handler echo("/api/test/echo", [](const WordRecord& request, Player&) { return request; });

}  // namespace

// The client's own road to the server: envelope, ciphers, transport, clock.
class ClientTest : public StandinFixture {
 protected:
  // What came back: the answer's record, or the reason why there is none.
  template <class Result, class Request>
  std::optional<Result> Post(const std::string& path, const Request& request) {
    std::optional<Result> result;
    // A reason left from an earlier call would end the wait below at once.
    problem.clear();
    const auto call = BriscDataAPI::Post<Result>(
        BriscDataAPI::GetURL(path), request, [&](const Result& answer) { result = answer; },
        [&](const BriscResError& error, const auto&) { problem = std::to_string(error.code); }, {},
        [&](IBriscAPI&, const KorvoHttpException& error) { problem = error.what(); });
    // The callbacks write into this function's result, so the waiting is done here, before it
    // returns.
    StepUntil([&] { return result || !problem.empty(); });
    return result;
  }

  // The server's error code as text, or the message of the transport's exception; empty after a
  // success.
  std::string problem;
};

TEST_F(ClientTest, LogsInAndIsKnownFromThenOn) {
  server.Run([](World& world) {
    world.FindOrAdd("ann");
    world.SetNow(DateTime(2030, 1, 1));
  });
  BriscUserInfo::uuid = "ann";
  // The server knows ann by now, but no session id has been set, so even the echo is refused.
  EXPECT_FALSE(Post<WordRecord>("/api/test/echo", WordRecord{"too early"}));

  const auto login = Post<LoginRes>("/api/login", LoginReq{.osType = OsType::Android});
  ASSERT_TRUE(login) << problem;
  BriscUserInfo::sessionId = login->sessionId;
  const auto answer = Post<WordRecord>("/api/test/echo", WordRecord{"héllo 日本"});
  ASSERT_TRUE(answer) << problem;
  EXPECT_EQ(answer->word, "héllo 日本");
  // The year was set in the server's world only, so the client's clock must have taken it from
  // there.
  EXPECT_EQ(ServerTime::JstNow().Year(), 2030);
}

TEST_F(ClientTest, HearsWhatWentWrong) {
  LogIn();
  const std::pair<Fault, const char*> cases[] = {
      {{.errorCode = 10'001}, "10001"},
      {{.httpStatus = 503}, "503"},
      {{.delivery = HttpAnswer::Delivery::CutInTheMiddle}, "partial file"},
  };
  // Each fault is copied because its path is filled in here. It is used up by one request, which
  // is why the same call succeeds after the loop.
  for (auto [fault, expected] : cases) {
    fault.path = "/api/test/echo";
    server.faults.Add(fault);
    EXPECT_FALSE(Post<WordRecord>(fault.path, WordRecord{"hello"}));
    EXPECT_THAT(problem, testing::HasSubstr(expected));
  }
  EXPECT_TRUE(Post<WordRecord>("/api/test/echo", WordRecord{"hello"}));
}

// Hundreds of files that can't be fetched make one long report, and nothing after it was sent any more.
TEST_F(ClientTest, ReportsArriveHoweverLongTheyAre) {
  constexpr int count = 40;
  int taken = 0;
  // Together 40 × 300,000, or 12 million characters, are handed over before the first step is
  // made.
  for (int i = 0; i < count; i++)
    ReportSender::Instance().Send("crashes", "error", Json::Object({{"message", std::string(300'000, 'm')}}),
                                  [&](const auto& answer) { taken += answer.has_value(); });
  EXPECT_TRUE(StepUntil([&] { return taken == count; })) << taken;
}

}  // namespace Standin
