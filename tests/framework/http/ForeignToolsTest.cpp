/*
 * Runs one call over a local HTTP host and checks both directions with independent tools. The
 * answer is packed by nlohmann::json, enciphered by openssl and served by TextHost; the client has
 * to read it. The request that the host recorded is then taken apart the same way. Both bodies are
 * a 16-byte IV followed by the AES-128-CBC text.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/core/Frame.h"
#include "engine/data/Bytes.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/brisc/IBriscConfig.h"
#include "tests/framework/http/BodyConfig.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

// The server's side of a call, done by the openssl command and another MessagePack reader: they share no code with the
// client.
namespace Korvo {

struct MoveReq {
  int x = 0;
  std::string comment;
  RECORD(MoveReq, x, comment)
};

static std::string OpenSsl(const std::string& direction, std::string_view iv, std::string_view input) {
  const std::string folder = DataFolders::Path(DataFolder::Files), from = folder + "/in", to = folder + "/out";
  // The stream is a temporary, so it is flushed and closed at the end of this statement, before
  // the command reads the file. Both file names are fixed, so a second call overwrites the first
  // one's files.
  std::ofstream(from, std::ios::binary) << input;
  const std::string command = "openssl enc " + direction + " -aes-128-cbc -K " + ToHexadecimal("fweGfnKtaWBX1dkv") +
                              " -iv " + ToHexadecimal(iv) + " -in " + from + " -out " + to;
  EXPECT_EQ(std::system(command.c_str()), 0);
  return *ReadFile(to);
}

TEST(ForeignTools, ReadACallAndWriteItsAnswer) {
  KorvoCoroutine::Initialize();
  BindBodyConfig();
  DefaultContainer::Bind<IBriscConfig>(std::make_shared<BriscDefaultConfig>(""));
  DefaultContainer::Bind<IBriscAPIFactory>(std::make_shared<BriscMsgPackAPIFactory>());

  // The values are chosen to need MessagePack's longer forms: 40 characters exceed the 31 of a
  // short text, 200 exceeds the 127 of a one-byte number, and 70000 exceeds 16 bits.
  const std::string comment(40, 'c'), iv = "0123456789abcdef";
  const nlohmann::json answer = {{"status", 0}, {"errors", nullptr}, {"payload", {{"x", 70000}, {"comment", comment}}}};
  const auto packed = nlohmann::json::to_msgpack(answer);
  const auto body = iv + OpenSsl("-e", iv, {reinterpret_cast<const char*>(packed.data()), packed.size()});
  TextHost host({"HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body});

  const auto call = BriscDataAPI::Post<MoveReq>(host.url, MoveReq{200, comment});
  StepUntil([&] { return call->IsDone(); });
  EXPECT_EQ(call.ResponsePayload().x, 70000);
  EXPECT_EQ(call.ResponsePayload().comment, comment);

  const auto sent = host.requests.substr(host.requests.find("\r\n\r\n") + 4);
  // ordered_json keeps the fields as they were sent. The plain json type sorts its keys and would
  // put "comment" before "x".
  const auto request = nlohmann::ordered_json::from_msgpack(OpenSsl("-d", sent.substr(0, 16), sent.substr(16)));
  EXPECT_EQ(request["payload"].dump(), R"({"x":200,"comment":")" + comment + "\"}");
  // The payload and the six fields around it: uuid, userId, sessionId, actionToken, ctag and
  // actionTime.
  EXPECT_EQ(request.size(), 7u);
}

}  // namespace Korvo
