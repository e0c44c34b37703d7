/*
 * Runs encrypted calls against a local TextHost and checks which callbacks end each of them, also
 * after a lost network, a retry or a cancel. The factory bound by the fixture sends errors and
 * cancels to policy, which tells the listener, and the callbacks of the call itself add to the
 * same text. One string thus shows what was heard and in which order. Calls that lost the network
 * wait in BriscAPIErrorQueue until a test calls Retry or Abandon.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/config/Deployment.h"
#include "framework/crypto/ICryptoConfig.h"
#include "framework/http/IMsgPackConfig.h"
#include "framework/http/brisc/BriscAPIEventManager.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/brisc/IBriscConfig.h"
#include "framework/http/util/ServerTime.h"
#include "framework/http/util/ServerTimeUpdator.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace Korvo {
namespace {

struct NameReq {
  std::string name;
  RECORD(NameReq, name)
};
struct NameRes {
  int length = 0;
  RECORD(NameRes, length)
};

class PlainCrypto : public ICryptoConfig {
 public:
  HashAlgorithm GetHashAlgorithm(std::string) const override {
    // The result is the same for every message and has 32 bytes, the length of a SHA-256 digest.
    return [](std::string_view) { return std::string(32, 'k'); };
  }
  std::string HashKey() const override { return "key"; }
  std::string HashSalt() const override { return "salt"; }
  std::string CryptoKey() const override { return std::string(16, 'c'); }
};
class CryptKey : public MsgPackDefaultConfig {
 public:
  std::string GetCryptKey() const override { return "ABCDEFGHIJKLMNOP"; }
};

// Makes a complete HTTP answer with an enciphered envelope, packed the way the server does it. An
// error of 0 leaves the error list empty, and the record is present in either case. Extra headers
// must each end with their own line break, as Content-Length follows directly.
std::string Answer(const char* status, int length, int error, const char* headers = "") {
  BriscResContainer<NameRes> container;
  if (error) container.errors.push_back({.code = error, .reason = "no"});
  container.payload = NameRes{length};
  const auto body = BriscBody::Encipher(Pack(container, PackedBy::Server));
  return std::string("HTTP/1.1 ") + status + "\r\nContent-Type: application/x-msgpack\r\n" + headers +
         "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

// Each word ends with a space, while the callbacks in Post add none. A text such as "41002 cancel
// cancelled" therefore reads as the listener's words first and the caller's last.
class Listener : public IBriscAPIEventListener {
 public:
  std::string heard;
  void OnRetry(IBriscAPI&, int) override { heard += "retry "; }
  void OnRetryExpired(IBriscAPI&) override { heard += "expired "; }
  void OnNetworkError(IBriscAPI&, const KorvoHttpException&) override { heard += "network "; }
  void OnNonRecoverableError(IBriscAPI&, const KorvoHttpException&) override { heard += "lost "; }
  // This overload is for errors that the server put into the envelope, so there is a first one to
  // read.
  void OnNonRecoverableError(IBriscAPI& api) override { heard += std::to_string(api.FirstResError()->code) + " "; }
  void OnCancel(IBriscAPI&) override { heard += "cancel "; }
};

struct BriscAPITest : testing::Test {
  // The handlers hold a pointer to this fixture, and each test has a fixture of its own, so the
  // factory must be bound anew every time.
  BriscAPITest() {
    KorvoCoroutine::Initialize();
    DefaultContainer::Bind<ICryptoConfig>(std::make_shared<PlainCrypto>());
    DefaultContainer::Bind<IMsgPackConfig>(std::make_shared<CryptKey>());
    DefaultContainer::Bind<IBriscConfig>(std::make_shared<BriscDefaultConfig>("http://127.0.0.1"));
    const auto factory = std::make_shared<BriscMsgPackAPIFactory>();
    factory->Handlers = {
        .DefaultFinishHandler = [](IBriscAPI& api) { ServerTimeUpdator::Handle(api); },
        .DefaultLogicalErrorHandler = [this](auto& api, auto next) { policy.LogicalErrorHandler(api, next); },
        .DefaultErrorHandler = [this](auto& api, auto& error) { policy.ErrorHandler(api, error); },
        .DefaultCancelHandler = [this](auto& api) { policy.CancelHandler(api); },
        .DefaultSignHandler = [](auto& api, auto&) { api.RequestHeader()["X-post-signature"] = "signed"; },
    };
    DefaultContainer::Bind<IBriscAPIFactory>(factory);
  }

  auto Post(const std::string& url) {
    return BriscDataAPI::Post<NameRes>(
        url, NameReq{"mia"}, [this](const NameRes& res) { listener->heard += "length " + std::to_string(res.length); },
        [this](const BriscResError& error, const NameRes&) {
          listener->heard += "error " + std::to_string(error.code);
        },
        [this] { listener->heard += "cancelled"; });
  }
  std::string Heard(const BriscAPI& call) {
    // The wait ends with the first word heard, so all words that belong to one outcome have to
    // come within the same frame. It gives up after 500 steps of 0.01.
    StepUntil([&] { return call.IsDone() || !listener->heard.empty(); }, 500, 0.01);
    return std::exchange(listener->heard, "");
  }

  // Must stand before policy, which is built from it: members are initialised in the order of
  // their declaration.
  Ptr<Listener> listener = MakePtr<Listener>();
  BriscAPIEventManager policy{listener, BriscAPIErrorQueue::Instance()};
};

}  // namespace

TEST_F(BriscAPITest, EveryCallEndsInOneOfItsCallbacks) {
  // The answers are used in the order of the expected texts below. Codes 10001 and 10002 reach the
  // caller's error callback, even with status 500, while 41002 goes to the listener and cancels
  // the call. A 404 without an envelope and a body that is no envelope both count as lost.
  TextHost host({Answer("200 OK", 3, 0), Answer("200 OK", 0, 10001), Answer("500 Broken", 0, 10002),
                 Answer("200 OK", 0, 41002), "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n",
                 "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nrust"});
  for (const char* expected : {"length 3", "error 10001", "error 10002", "41002 cancel cancelled",
                               "lost cancel cancelled", "lost cancel cancelled"})
    EXPECT_EQ(Heard(*Post(host.url)), expected);
  EXPECT_NE(host.requests.find("X-post-signature: signed"), std::string::npos);
}

// The envelope is laid out by hand, and callbacks read it as the typed one.
TEST_F(BriscAPITest, ACallbackMayTakeTheWholeAnswerWhichMayLackItsRecord) {
  const auto body = BriscBody::Encipher(Pack(BriscResContainer<>{.ctag = "bare"}, PackedBy::Server));
  TextHost host(
      {Answer("200 OK", 3, 0), fmt::format("HTTP/1.1 200 OK\r\nContent-Length: {}\r\n\r\n{}", body.size(), body)});
  for (const auto& [heard, length] : {std::pair{"3", 3}, {"bare", 0}}) {
    const auto call = BriscDataAPI::Post<NameRes>(host.url, std::nullopt, [&](const BriscResContainer<NameRes>& all) {
      listener->heard = all.payload ? std::to_string(all.payload->length) : all.ctag;
    });
    EXPECT_EQ(Heard(*call), heard);
    // Without a record in the envelope this gives a default one, hence the length 0.
    EXPECT_EQ(call.ResponsePayload().length, length);
  }
}

TEST_F(BriscAPITest, FailedCallsWaitForThePlayerAndGoOnWithTheSameEnvelope) {
  BriscUserInfo::actionToken = "first";
  // An empty answer means that the host hangs up without a word, which the client hears as a
  // network error. The first two end both calls that way, and the other two serve the retries.
  TextHost host({"", "", Answer("200 OK", 1, 0, "X-ACTION-TOKEN: second\r\n"), Answer("200 OK", 2, 0)});
  const auto one = Post(host.url);
  EXPECT_EQ(Heard(*one), "network ");
  const auto two = Post(host.url);
  EXPECT_EQ(Heard(*two), "network ");
  BriscAPIErrorQueue::Instance().Retry();
  // Retry takes the calls out of the queue at once, before any answer has come.
  EXPECT_TRUE(BriscAPIErrorQueue::Instance().IsEmpty());
  // Which of the two calls gets which answer is not fixed, so the number is left open.
  EXPECT_TRUE(Heard(*one).starts_with("length "));
  Heard(*two);
  EXPECT_EQ(BriscUserInfo::actionToken, "second");
  // The header of an answer has changed the current token, but the retried call still carries the
  // one from when it was made.
  EXPECT_EQ(one->RequestContainer.actionToken, "first");
}

TEST_F(BriscAPITest, AnAttemptThatCannotBeSignedGoesWithoutTheOldSignature) {
  ExpectCaught("no key");
  TextHost host({"", Answer("200 OK", 1, 0)});
  const auto call = Post(host.url);
  EXPECT_EQ(Heard(*call), "network ");
  // The first attempt was signed and left its header in the call, so the second, which fails to
  // sign, could send it again.
  call->Handlers.DefaultSignHandler = [](auto&, auto&) { throw std::runtime_error("no key"); };
  BriscAPIErrorQueue::Instance().Retry();
  Heard(*call);
  // The same place from both ends means that the two requests together carry the header no more
  // than once.
  EXPECT_EQ(host.requests.find("X-post-signature"), host.requests.rfind("X-post-signature"));
}

TEST_F(BriscAPITest, AbandonedCallsAreCancelledOnce) {
  TextHost host({""});
  const auto call = Post(host.url);
  EXPECT_EQ(Heard(*call), "network ");
  BriscAPIErrorQueue::Instance().Abandon();
  EXPECT_EQ(Heard(*call), "cancel cancelled");
  // Cancelling does not replace the error that had made the call wait.
  EXPECT_EQ(call->LastError()->ErrorReason(), KorvoHttpException::Reason::NetworkError);
  // A second Cancel is told to the listener again, but the caller's own callback does not run
  // twice.
  call->Cancel();
  EXPECT_EQ(Heard(*call), "cancel ");
}

TEST_F(BriscAPITest, APollIsRepeatedUnlessItIsGivenUp) {
  // Code 20000 makes the client ask again and is not reported, so the first call uses two answers
  // and is heard once, with length 5.
  TextHost host({Answer("200 OK", 0, 20000), Answer("200 OK", 5, 0), Answer("200 OK", 0, 20000)});
  EXPECT_EQ(Heard(*Post(host.url)), "length 5");
  const auto call = Post(host.url);
  // Waits for the answer itself, so that Cancel falls into the pause before the next attempt.
  StepUntil([&] { return call->FirstResError() != nullptr; }, 500, 0.01);
  ASSERT_TRUE(call->FirstResError());
  call->Cancel();
  EXPECT_EQ(std::exchange(listener->heard, ""), "cancel cancelled");
  // Two seconds of frames give a repeat that was still planned the time to show itself.
  for (int i = 0; i < 20; i++) Frame::Step(0.1);
  EXPECT_FALSE(call->Active());
}

TEST(ServerTimeUpdator, FollowsTheAnswersHeader) {
  DeviceClock::SetZone("Europe/Paris");
  ServerTimeUpdator::Handle(WebHeaders{{"x-servertime", "Fri, 18 Dec 2026 10:09:00 +09:00"}});
  // 10:09 at +09:00 is 01:09 in UTC, and Paris in December is one hour ahead of that.
  EXPECT_EQ(ServerTime::Now(), DateTime(2026, 12, 18, 2, 9));
  EXPECT_EQ(ServerTime::JstNow(), DateTime(2026, 12, 18, 10, 9));
  // This date lacks its weekday and changes nothing: the time stays in 2026.
  ServerTimeUpdator::Handle(WebHeaders{{"X-SERVERTIME", "18 Dec 2027 10:09:00 +09:00"}});
  EXPECT_EQ(ServerTime::JstNow(), DateTime(2026, 12, 18, 10, 9));
}

}  // namespace Korvo
