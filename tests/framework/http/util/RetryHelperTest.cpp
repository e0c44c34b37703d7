/*
 * Drives real connections against a local host whose answers are scripted in order. The first test
 * shows which failures end a request and which park it until it is resumed, the second that the
 * periodic fetch starts late and stops when told. Nothing moves unless frames are stepped, so each
 * expectation follows a StepUntil or StepFor.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "framework/http/Connection.h"
#include "framework/http/util/RetryHelper.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace Korvo {

TEST(RetryHelper, HoldsFailedConnectionsUntilTheyAreResumed) {
  TextHost host({"HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n", "", "HTTP/1.1 503 Busy\r\n\r\n",
                 "HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\none", "HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\ntwo"});
  std::string heard;
  RetryHelper::OnFirstError().AddListener([&](auto reason, auto&) { heard += ToText(reason) + std::string(" "); });
  RetryHelper::Install();
  const auto get = [&] {
    const auto connection = GetConnection::Create(host.url);
    connection->SetEventHandlers([&](WWW& www) { heard += www.Text() + " "; }, {}, [&] { heard += "cancelled "; });
    return connection->Start();
  };

  get();  // what is not there won't come by waiting
  ASSERT_TRUE(StepUntil([&] { return !heard.empty(); }));
  EXPECT_EQ(std::exchange(heard, ""), "cancelled ");
  // One request at a time, so that the empty answer goes to the first and the 503 to the second.
  // Both are held, yet the listener for the first error is heard just once.
  for (const size_t held : {1, 2}) {
    get();
    ASSERT_TRUE(StepUntil([&] { return RetryHelper::SuspendedConnections().size() == held; }));
  }
  EXPECT_EQ(std::exchange(heard, ""), "NetworkError ");

  RetryHelper::ResumeSuspendedConnections();
  EXPECT_FALSE(RetryHelper::HasSuspendedConnection());
  // "one two " has eight characters. Both requests are sent again together, so either may finish
  // first.
  ASSERT_TRUE(StepUntil([&] { return heard.size() == 8; }));
  EXPECT_TRUE(heard == "one two " || heard == "two one ") << heard;
}

TEST(ConnectivityKeeper, FetchesItsAddressAgainAndAgain) {
  const std::string answer = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
  TextHost host({answer, answer, answer});
  ConnectivityKeeper::Activate(host.url);
  // Activating does not fetch at once: after 19.9 seconds the host has still answered nothing.
  StepFor(19.9);
  EXPECT_EQ(host.answered, 0);
  ASSERT_TRUE(StepUntil([&] { return host.answered == 2; }));
  ConnectivityKeeper::Deactivate();
  // A third answer is still waiting at the host, so a fetch after Deactivate would be counted.
  StepFor(50);
  EXPECT_EQ(host.answered, 2);
}

}  // namespace Korvo
