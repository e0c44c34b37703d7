/*
 * Checks the envelope that wraps a call's payload, from the client's side and from the server's.
 * Requests are encoded, deciphered and compared as JSON text, so the names, the order and the
 * nulls of the fields are pinned along with their values. Answers go the other way: packed as the
 * server packs them, enciphered, then decoded into a payload, a list of errors or a message about
 * the damage. BriscUserInfo, the clocks, the localizing hook and the log listener are static state
 * that the tests change and do not put back.
 */
#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/brisc/BriscBody.h"
#include "framework/http/brisc/BriscMsgPackProtocol.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/util/ActionTime.h"
#include "framework/http/util/ServerTime.h"
#include "tests/framework/http/BodyConfig.h"

namespace Korvo {

struct StartReq {
  int questId = 0;
  RECORD(StartReq, questId)
};

class EnvelopeTest : public testing::Test {
 protected:
  void SetUp() override { BindBodyConfig(); }
  // As the server does it, with the key that everybody who knows the configuration derives.
  static std::string Enciphered(std::string_view packed) { return BasicCrypto::Encrypt("fweGfnKtaWBX1dkv", packed); }
  static std::string ReadableRequest(std::string_view body) {
    return PackToJson(*BasicCrypto::Decrypt("fweGfnKtaWBX1dkv", body))->Write();
  }
};

TEST_F(EnvelopeTest, ARequestCarriesThePlayerAndTheLastAction) {
  // Tokyo is nine hours ahead, so 09:00 there is midnight UTC. The expected actionTime is that
  // instant in steps of 100 ns since 1601: 116444736000000000 up to 1970 plus 17040672000000000 up
  // to 2024.
  DeviceClock::SetZone("Asia/Tokyo");
  ServerTime::SetNow(DateTime(2024, 1, 1, 9));
  ActionTime::Update();
  // Has to come before the player is set below, because it shows what an unknown player looks
  // like: absent texts and an absent payload are written as null, not left out, and userId is 0.
  EXPECT_EQ(ReadableRequest(BriscBody::Encode(BriscReqContainer<BriscEmptyReq>(std::nullopt))),
            R"({"payload":null,"uuid":null,"userId":0,"sessionId":null,"actionToken":null,"ctag":null,)"
            R"("actionTime":133485408000000000})");
  BriscUserInfo::uuid = "u-1";
  // Too large for a signed 32-bit number, so a narrower field on the way would show. sessionId
  // stays unset and must still come out as null.
  BriscUserInfo::userId = 4'000'000'000;
  BriscUserInfo::actionToken = "t";
  EXPECT_EQ(
      ReadableRequest(BriscBody::Encode(BriscReqContainer<StartReq>(StartReq{7}))),
      R"({"payload":{"questId":7},"uuid":"u-1","userId":4000000000,"sessionId":null,"actionToken":"t","ctag":null,)"
      R"("actionTime":133485408000000000})");
}

TEST_F(EnvelopeTest, AnAnswerHoldsAPayloadOrErrors) {
  std::string error;
  BriscResContainer<StartReq> sent;
  sent.payload = {5};
  auto answer = BriscBody::Decode<StartReq>(Enciphered(Pack(sent, PackedBy::Server)), "/api/x", error);
  ASSERT_TRUE(answer) << error;
  EXPECT_FALSE(answer->HasError());
  EXPECT_EQ(answer->payload->questId, 5);

  // The same container is used again, so the payload has to go before the errors come; otherwise
  // the second answer would hold both.
  sent.payload.reset();
  sent.errors = {{"quest", 41001, "", "ServerText1"}, {"quest", 1, "", "server is busy"}};
  answer = BriscBody::Decode<StartReq>(Enciphered(Pack(sent, PackedBy::Server)), "/api/x", error);
  ASSERT_TRUE(answer && answer->HasError()) << error;
  // Only the first text goes through this hook: "ServerText1" becomes "<ServerText1>", while
  // "server is busy" is printed as it came. The hook outlives the test, which is harmless as it
  // captures nothing.
  BriscResError::localizeServer = [](std::string_view key) { return "<" + std::string(key) + ">"; };
  EXPECT_EQ(answer->ToString(), "(null)\n[error] <ServerText1>\n[error] server is busy");
}

TEST_F(EnvelopeTest, ADamagedAnswerSaysWhatIsWrong) {
  // Each body fails at another step. The empty one gets as far as unpacking, "short" cannot even
  // hold the 16-byte IV that leads a body, and the third has an IV but was enciphered with another
  // key. The last deciphers well: 0x81 is a map of one entry, 0xa6 a text of six bytes, and 0xa1 a
  // text of one byte where a number belongs.
  const std::pair<std::string, const char*> cases[] = {
      {"", "expected a record"},
      {"short", "The body is damaged"},
      {std::string(16, 'i') + AesEncrypt("another key 1234", std::string(16, 'i'), "\x80"), "The body is damaged"},
      {Enciphered("\x81\xa6status\xa1x"), "status: expected a number that fits"},
  };
  for (auto& [body, expected] : cases) {
    std::string error;
    EXPECT_FALSE(BriscBody::Decode<StartReq>(body, "/api/x", error));
    EXPECT_TRUE(error.starts_with(expected)) << error;
  }
}

// The plain API client speaks the same format with the crypt key itself.
TEST_F(EnvelopeTest, ThePlainClientsProtocol) {
  const BriscMsgPackProtocol protocol;
  const StartReq request{7};
  const auto packed =
      BasicCrypto::Decrypt("ABCDEFGHIJKLMNOP", protocol.SerializeRequest(&request, RecordTypeOf<StartReq>()));
  BriscReqContainer<StartReq> envelope;
  std::string error;
  ASSERT_TRUE(Unpack(*packed, envelope, error)) << error;
  EXPECT_EQ(envelope.payload->questId, 7);
  // The caller handed over the payload alone, so a time in the envelope shows that
  // SerializeRequest wrapped it.
  EXPECT_NE(envelope.actionTime, 0);

  StartReq answer;
  // Unlike the request, the answer is a bare record without an envelope. There are three outcomes:
  // a record fills the answer and gives true, nil (0xc0) gives false, and a value of the wrong
  // kind, here the number 1, throws.
  const auto read = [&](const std::string& bytes) {
    return protocol.DeserializeResponse(BasicCrypto::Encrypt("ABCDEFGHIJKLMNOP", bytes), &answer,
                                        RecordTypeOf<StartReq>());
  };
  EXPECT_TRUE(read(Pack(request)));
  EXPECT_EQ(answer.questId, 7);
  EXPECT_FALSE(read("\xc0"));
  EXPECT_THROW(read("\x01"), std::runtime_error);
}

// Outside the test because the listener stays installed after it and goes on appending here.
static std::string logged;

TEST_F(EnvelopeTest, TheLogShowsAnswersWithoutTheirSecrets) {
  Log::SetListener([](LogLevel, std::string_view line) { logged += line; });
  // The literal is split after \xa3 because a, b and c are hexadecimal digits and would be read as
  // part of the escape.
  BriscBody::LogAnswer(
      "\x81\xa9sessionId\xa3"
      "abc",
      "/api/login");
  EXPECT_NE(logged.find("[Brisc res] /api/login\n{\"sessionId\":\"***\"}"), logged.npos) << logged;
  logged.clear();
  Log::SetOn(false);
  BriscBody::LogAnswer("\x80", "/api/x");
  EXPECT_EQ(logged, "");
}

}  // namespace Korvo
