/*
 * Checks JSON calls against a local TextHost: an answer becomes a record or null, and a body that
 * cannot be read goes to an error event. The callbacks only write into heard, and the test steps
 * frames until something is there.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/BasicAPI.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace Korvo {

struct LengthRes {
  int length = 0;
  RECORD(LengthRes, length)
};

struct BasicAPITest : testing::Test {
  BasicAPITest() { KorvoCoroutine::Initialize(); }

  std::string heard;
  // A null answer is written as "none", because Heard waits for a text that is not empty.
  BasicAPI::Finish<LengthRes> hear = [this](const std::shared_ptr<const LengthRes>& answer) {
    heard = answer ? std::to_string(answer->length) : "none";
  };
  std::string Heard() {
    StepUntil([this] { return !heard.empty(); });
    // Taking the text out lets the next call wait afresh. If nothing came in time, the result is
    // empty.
    return std::exchange(heard, "");
  }
};

TEST_F(BasicAPITest, ReadsJsonAndSaysWhatItCannotRead) {
  const auto answer = [](const std::string& body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
  };
  TextHost host({answer(R"({"length":3})"), answer("null"), answer(""), answer("rust")});
  JsonDataAPI().OnDeserializeError.Add(
      [&](const KorvoHttpException& error) { heard = std::string(ToText(error.ErrorReason())) + " " + error.Url(); });
  for (const std::string& expected :
       {std::string("3"), std::string("none"), std::string("none"), "DecodeError " + host.url}) {
    JsonDataAPI().Post<LengthRes>(host.url, hear);
    EXPECT_EQ(Heard(), expected);
  }
  // A call without a request still has a body, the JSON text null.
  EXPECT_NE(host.requests.find("\r\n\r\nnull"), std::string::npos);
}

TEST_F(BasicAPITest, ARequestThatCannotBeWrittenIsCancelled) {
  ExpectCaught("mute");
  struct MuteProtocol : DefaultJsonProtocol {
    std::string SerializeRequest() const override { throw std::runtime_error("mute"); }
  };
  BasicAPI api(MakePtr<MuteProtocol>());
  // The caller gets the exception and the cancel callback as well, both before Post returns, since
  // no frame is stepped here.
  EXPECT_THROW(api.Post<LengthRes>("http://127.0.0.1/", hear, {}, [&] { heard = "cancelled"; }), std::runtime_error);
  EXPECT_EQ(heard, "cancelled");
}

}  // namespace Korvo
