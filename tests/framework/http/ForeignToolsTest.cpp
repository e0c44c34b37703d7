#include <gtest/gtest.h>

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/data/Bytes.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/http/BriscBody.h"
#include "tests/framework/http/BodyConfig.h"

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
  std::ofstream(from, std::ios::binary) << input;
  const std::string command = "openssl enc " + direction + " -aes-128-cbc -K " + ToHexadecimal("fweGfnKtaWBX1dkv") +
                              " -iv " + ToHexadecimal(iv) + " -in " + from + " -out " + to;
  EXPECT_EQ(std::system(command.c_str()), 0);
  return *ReadFile(to);
}

TEST(ForeignTools, ReadARequestAndWriteItsAnswer) {
  BindBodyConfig();
  const std::string comment(40, 'c');
  const std::string body = BriscBody::Encode(BriscReqContainer<MoveReq>(MoveReq{200, comment}));
  const auto request = nlohmann::ordered_json::from_msgpack(OpenSsl("-d", body.substr(0, 16), body.substr(16)));
  EXPECT_EQ(request["payload"].dump(), R"({"x":200,"comment":")" + comment + "\"}");
  EXPECT_EQ(request.size(), 7u);

  const nlohmann::json answer = {{"status", 0}, {"errors", nullptr}, {"payload", {{"x", 70000}, {"comment", comment}}}};
  const auto packed = nlohmann::json::to_msgpack(answer);
  const std::string iv = "0123456789abcdef";
  std::string error;
  const auto read = BriscBody::Decode<MoveReq>(
      iv + OpenSsl("-e", iv, {reinterpret_cast<const char*>(packed.data()), packed.size()}), "/api/move", error);
  ASSERT_TRUE(read) << error;
  EXPECT_EQ(read->payload->x, 70000);
  EXPECT_EQ(read->payload->comment, comment);
}

}  // namespace Korvo
