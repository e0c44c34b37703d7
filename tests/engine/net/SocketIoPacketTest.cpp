/*
 * Checks the text form of Socket.IO packets in both directions: each packet in the table must be
 * written as its text and read back from it with the same fields. Older spellings are only read,
 * and unknown ones are refused.
 */
#include <gtest/gtest.h>

#include "engine/net/SocketIoPacket.h"

namespace Engine {

TEST(SocketIoPacket, ReadsWhatItWrites) {
  using Type = SocketIoPacket::Type;
  struct Case {
    const char* text;
    SocketIoPacket packet;
  };
  const Case cases[] = {
      {"0", {.type = Type::Connect}},
      {"0/march,{\"sid\":\"a\"}", {.type = Type::Connect, .space = "/march", .data = "{\"sid\":\"a\"}"}},
      {"2[\"connect\"]", {.data = "[\"connect\"]"}},
      {"2/march,12[\"room_leave\",\"{}\"]", {.space = "/march", .number = 12, .data = "[\"room_leave\",\"{}\"]"}},
      {"3/march,12[]", {.type = Type::Answer, .space = "/march", .number = 12, .data = "[]"}},
  };
  for (const auto& [text, packet] : cases) {
    SCOPED_TRACE(text);
    EXPECT_EQ(packet.Write(), text);
    const auto read = SocketIoPacket::Read(text);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->type, packet.type);
    EXPECT_EQ(read->space, packet.space);
    EXPECT_EQ(read->number, packet.number);
    EXPECT_EQ(read->data, packet.data);
  }
}

TEST(SocketIoPacket, ReadsTheOlderFormsAndRefusesOthers) {
  // The namespace may come without its comma or with a query, which is cut off.
  EXPECT_EQ(SocketIoPacket::Read("0/march")->space, "/march");
  EXPECT_EQ(SocketIoPacket::Read("0/march?token=1,")->space, "/march");
  for (const char* text : {"", "5[\"binary\"]", "x"}) EXPECT_FALSE(SocketIoPacket::Read(text)) << text;
}

}  // namespace Engine
