/*
 * Checks how rooms that share one connection react to its events. A room counts as entered once
 * the connection reports its own room_id, and from then on each reconnection makes it join again
 * until it is reported as left.
 */
#include <gtest/gtest.h>

#include "framework/reflector/ReflectorRoom.h"

namespace Korvo {
namespace {

// Counts the calls of Join and lets a test act in the middle of one, while the connection is still
// notifying its rooms.
struct Room : ReflectorRoom {
  using ReflectorRoom::ReflectorRoom;
  void Join() override {
    joins++;
    JoinThrough("");
    if (onJoining) onJoining();
  }
  int joins = 0;
  std::function<void()> onJoining;
};

}  // namespace

TEST(ReflectorRoomTest, ReturnsAfterEveryReconnectionUntilItHasLeft) {
  const auto connection = MakePtr<ReflectorConnection>();
  const Json here = Json::Object({{"room_id", "7"}});
  Room room("7", connection), stranger("8", connection);
  connection->OnJoinRoom(here);
  connection->OnConnected();
  connection->OnConnected();  // the connection broke before the answer came
  EXPECT_EQ(room.joins, 2);
  connection->OnJoinRoom(here);
  EXPECT_TRUE(room.HasJoinedRoom());
  connection->OnLeaveRoom(here);
  connection->OnConnected();
  EXPECT_EQ(room.joins, 2);
  EXPECT_EQ(stranger.joins, 0);
}

TEST(ReflectorRoomTest, OneRoomMayDisposeOfTheNext) {
  const auto connection = MakePtr<ReflectorConnection>();
  Room first("7", connection);
  auto second = std::make_unique<Room>("8", connection);
  for (const char* id : {"7", "8"}) connection->OnJoinRoom(Json::Object({{"room_id", id}}));
  // Destroys the second room from within the first one's Join, so the connection must not touch it
  // when it goes on to the next.
  first.onJoining = [&] { second = nullptr; };
  connection->OnConnected();
  EXPECT_EQ(first.joins, 1);
}

}  // namespace Korvo
