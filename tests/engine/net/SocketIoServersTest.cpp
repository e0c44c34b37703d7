/*
 * Runs the client against real Socket.IO servers under Node.js, once for each of two protocols,
 * and compares the events heard. The test starts a server as a child process, reads its port and
 * then drives frames and the manager itself until the expected text has arrived. It is skipped
 * where the servers cannot be installed.
 */
#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>

#include "engine/core/Frame.h"
#include "engine/net/SocketIoClient.h"
#include "tests/support/Wall.h"

namespace Engine {

// The servers come from the npm registry. Without Node.js, or offline, there is nothing to try against.
static bool HasServers() {
  // Succeeds at once if the modules are already there. Otherwise the lock makes test processes
  // that run side by side install one after the other, and the timeout keeps a dead network from
  // holding up the run.
  return std::system(
             "command -v npm >/dev/null && mkdir -p build/socket_io && cp tests/support/socket_io/* build/socket_io && "
             "cd build/socket_io && { [ -d node_modules/socket.io2 ] || flock . timeout 50 npm install --silent "
             "--no-audit --no-fund; } >/dev/null 2>&1") == 0;
}

class SocketIoServers : public testing::TestWithParam<int> {};

TEST_P(SocketIoServers, SpeakWithTheClient) {
  if (!HasServers()) GTEST_SKIP() << "no Node.js here, or no registry";
  const std::string version = GetParam() == 4 ? "4" : "2";
  // The server's first line is its port, and fgets waits for it, so the client does not connect
  // too early. The timeout ends a server that is not told to quit.
  FILE* server = popen(("timeout 150 node build/socket_io/server.js " + version + " </dev/null").c_str(), "r");
  char port[16] = {};
  ASSERT_NE(fgets(port, sizeof port, server), nullptr);

  std::string heard;
  bool isAnswered = false;
  SocketIoManager manager("http://127.0.0.1:" + std::to_string(std::atoi(port)) + "/socket.io/",
                          {.protocol = GetParam()});
  manager.Open();
  const auto socket = manager.GetSocket("/march");
  socket->OnEvent.Add([&](const std::string& name, const std::optional<std::string>& text) {
    heard += name + ":" + text.value_or("") + " ";
  });
  // Nothing arrives by itself: each turn has to step a frame and update the manager.
  const auto until = [&](const std::function<bool()>& condition) {
    WaitOnTheWall([&] {
      Frame::Step(0.002);
      manager.Update();
      return condition();
    });
  };
  // If the wait runs out, the comparison shows what was heard instead. The text is emptied for the
  // next step.
  const auto hears = [&](const std::string& expected) {
    until([&] { return heard == expected; });
    EXPECT_EQ(std::exchange(heard, ""), expected);
  };
  socket->Emit("hello", "you", [&] { isAnswered = true; });
  hears("connect: response:hello:you! ");
  // Here the connection breaks, and the second "connect" must come without any call from the test.
  socket->Emit("hello", "cut");
  hears("response:hello:cut! connect: ");
  EXPECT_TRUE(isAnswered);
  socket->Emit("hello", "leave");  // the server then closes the namespace, not the connection
  until([&] { return !socket->IsOpen(); });
  // Asking for the namespace again reopens it, and the listener added at the start hears it, so it
  // is still the same socket.
  manager.GetSocket("/march");
  hears("response:hello:leave! connect: ");
  // pclose waits for the process to exit, so the server is told to quit first.
  socket->Emit("quit", "");
  pclose(server);
}

INSTANTIATE_TEST_SUITE_P(Protocols, SocketIoServers, testing::Values(4, 3));

}  // namespace Engine
