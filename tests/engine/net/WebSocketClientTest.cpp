/*
 * Checks that WebSocketClient passes over a binary message and hands out the text after it, when
 * both arrive right behind the handshake.
 */
#include <gtest/gtest.h>

#include "engine/net/WebSocketClient.h"
#include "tests/support/TextHost.h"
#include "tests/support/Wall.h"

namespace Engine {

TEST(WebSocketClient, ABinaryMessageIsNoText) {
  // Each frame is a byte for its kind, a byte for its length and the content: 6 for binary, 4 for
  // text.
  TextHost host({"HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n"
                 "Sec-WebSocket-Accept: {accept}\r\n\r\n\x82\6binary\x81\4text"},
                TextHost::Threads::RunFreely);
  host.staysOpen = true;
  WebSocketClient client(host.url, 20);
  std::optional<std::string> first;
  WaitOnTheWall([&] { return (first = client.Receive()) || client.GetState() == WebSocketClient::State::Closed; });
  EXPECT_EQ(first, "text") << client.Error();
}

}  // namespace Engine
