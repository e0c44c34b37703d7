#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "partner/Payment.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace HolvetGameLib {
namespace {

using testing::ElementsAre;

class PaymentTest : public testing::Test {
 protected:
  // What the calls for a player's number hear when the service answers so, one after another.
  std::vector<std::string> Ask(const std::vector<std::string>& answers) {
    std::vector<std::string> responses, heard;
    for (const auto& answer : answers) responses.push_back("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + answer);
    TextHost host(responses);
    host.url.pop_back();
    Payment::initialize("app", "secret", {{"serverUrl", host.url}});
    for (size_t i = 0; i < answers.size(); i++)
      Payment::queryXuid([&](const Xuid& answer) { heard.push_back(answer.getXuid()); },
                         [&](int code, const std::string&) { heard.push_back(std::to_string(code)); });
    EXPECT_TRUE(heard.empty());
    StepUntil([&] { return heard.size() >= answers.size(); });
    return heard;
  }
};

TEST_F(PaymentTest, CallsOfOneNameGetTheirAnswersInOrderAndOnce) {
  EXPECT_THAT(Ask({R"({"RESULT":"SUCCESS","DATA":{"x_uid":"1"}})",
                   R"({"RESULT":"FAILED","DATA":{"code":"14","description":"no"}})",
                   R"({"RESULT":"SUCCESS","DATA":{"x_uid":"3"}})"}),
              ElementsAre("1", "14", "3"));
}

TEST_F(PaymentTest, AnswersThatCantBeReadAreFailures) {
  EXPECT_THAT(Ask({"", "<html>", R"({"DATA":{"x_uid":"1"}})", R"({"RESULT":"SUCCESS"})", R"({"RESULT":"FAILED"})"}),
              ElementsAre("90001", "90001", "90001", "90001", "90001"));
}

}  // namespace
}  // namespace HolvetGameLib
