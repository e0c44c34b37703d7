/*
 * Sends real requests to a TextHost, which serves the answers it was given as text and keeps what
 * it received in requests. A request starts when it is constructed, so the host has to stand first
 * and to outlive it; status, error and body are read after a wait on the wall clock. The cases go
 * through redirects, errors, size, silence and the reuse of connections, and the last test asks
 * the same of Ping, without a host.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/net/Ping.h"
#include "engine/net/WebRequest.h"
#include "tests/support/TextHost.h"
#include "tests/support/Wall.h"

namespace Engine {
namespace {

void Finish(const WebRequest& request) {
  WaitOnTheWall([&] { return request.IsDone(); });
}

}  // namespace

TEST(WebRequest, PostsAndReadsTheAnswer) {
  // The answers are used in order: the 303 turns the POST into a GET of /next, which the 404
  // answers. That 404 is what Status tells, and as the server did answer, Error stays empty.
  TextHost host({"HTTP/1.1 303 See Other\r\nLocation: /next\r\nContent-Length: 0\r\n\r\n",
                 "HTTP/1.1 404 Not Found\r\nX-Server: one\r\nContent-Length: 4\r\n\r\nlost"},
                TextHost::Threads::RunFreely);
  const WebRequest request({.url = host.url, .method = "POST", .headers = {{"X-Name", "value"}}, .body = "body"});
  Finish(request);
  EXPECT_EQ(request.Status(), 404);
  EXPECT_EQ(request.Error(), "");
  EXPECT_EQ(request.Body(), "lost");
  // The host wrote X-Server, but names of headers are looked up in lower case.
  EXPECT_EQ(request.Headers().at("x-server"), "one");
  EXPECT_TRUE(host.requests.starts_with("POST / HTTP/1.1"));
  EXPECT_NE(host.requests.find("X-Name: value"), std::string::npos);
  EXPECT_NE(host.requests.find("GET /next"), std::string::npos);
}

TEST(WebRequest, ACutConnectionAndForeignSchemesAreErrors) {
  // The first request gets an empty answer, the second is redirected to a file, the third names
  // the file itself. A local file must not become a body by either way.
  TextHost host({"", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n"},
                TextHost::Threads::RunFreely);
  for (const std::string& url : {host.url, host.url, std::string("file:///etc/hostname")}) {
    const WebRequest request({.url = url});
    Finish(request);
    EXPECT_NE(request.Error(), "") << url;
    EXPECT_EQ(request.Body(), "");
  }
}

// The session and the signature of a call went wherever its answer pointed.
TEST(WebRequest, OnlyOneThatTellsNothingIsLedToAnotherHost) {
  const auto arrives = [](WebRequest::Options options, const char* status) {
    TextHost other({"HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi"}, TextHost::Threads::RunFreely);
    // Keeps the port of the second host, from the last colon on, and names it localhost, so the
    // redirect leads to another host and not just to another path.
    const std::string address = "http://localhost" + other.url.substr(other.url.rfind(':'));
    const TextHost host(
        {std::string("HTTP/1.1 ") + status + "\r\nLocation: " + address + "\r\nContent-Length: 0\r\n\r\n"},
        TextHost::Threads::RunFreely);
    options.url = host.url;
    const WebRequest request(std::move(options));
    Finish(request);
    // Either the redirect was followed and the body is there, or it was refused with an error.
    // Stopping quietly at the 302 would leave both empty and fail here.
    EXPECT_EQ(request.Error().empty(), request.Body() == "hi");
    other.End();
    return !other.requests.empty();
  };
  EXPECT_TRUE(arrives({}, "302 Found"));
  EXPECT_TRUE(arrives({.headers = {{"User-Agent", "a bundle's download"}}}, "302 Found"));
  // A header of the caller's own holds the request back where User-Agent did not. The next case
  // needs a 307, since that status asks for the body to be sent again.
  EXPECT_FALSE(arrives({.headers = {{"X-Session", "secret"}}}, "302 Found"));
  EXPECT_FALSE(arrives({.body = "secret"}, "307 Temporary Redirect"));
}

TEST(WebRequest, AHugeAnswerIsNotTakenIntoMemory) {
  // It announces 1 GiB but sends a few bytes, so the refusal has to come from the announced length
  // and not from counting what arrived.
  const TextHost host({"HTTP/1.1 200 OK\r\nContent-Length: 1073741824\r\n\r\nand so on"}, TextHost::Threads::RunFreely);
  const WebRequest request({.url = host.url});
  Finish(request);
  EXPECT_EQ(request.Error(), "The answer is too large");
  EXPECT_EQ(request.Body(), "");
}

TEST(WebRequest, AServerThatTakesTheConnectionAndKeepsSilentIsGivenUp) {
  const TextHost host({}, TextHost::Threads::RunFreely);
  // Cutting off the four letters of http leaves the colon and the rest, so this is the same
  // address with https, at a host that has no answer to give.
  const WebRequest request({.url = "https" + host.url.substr(4), .stallSeconds = 1});
  Finish(request);
  EXPECT_NE(request.Error(), "");
}

// After a change of networks each request waited on the next dead connection.
TEST(WebRequest, WhereAKeptConnectionFallsSilentNoOlderOneIsUsed) {
  const std::string hello = "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi";
  // Three answers for five requests: the first two leave a connection open each, the fourth is met
  // with silence on the one to localhost, and the last must get the third answer instead of trying
  // the older connection to host.url.
  TextHost host({hello, hello, hello}, TextHost::Threads::RunFreely);
  host.staysOpen = true;
  const std::string other = "http://localhost" + host.url.substr(host.url.rfind(':'));  // with a connection of its own
  // An unknown name says nothing of connections.
  for (const auto& [url, answer] :
       {std::pair{host.url, "hi"}, {other, "hi"}, {"http://unknown.invalid/", ""}, {other, ""}, {host.url, "hi"}}) {
    const WebRequest request({.url = url});
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
    // An empty answer stands for none expected: such a request is watched for two seconds and then
    // destroyed at the end of its turn, done or not.
    WaitOnTheWall([&] { return *answer ? request.IsDone() : std::chrono::steady_clock::now() > end; });
    EXPECT_EQ(request.Body(), answer) << url;
  }
}

TEST(Ping, ARefusalIsAnAnswerAndAMissingRouteIsNone) {
  // A refused connection shows that the machine was reached, so it ends the ping. The broadcast
  // address takes no connection and must not pass for an answer.
  Ping refused("127.0.0.1:1"), unreachable("255.255.255.255");
  for (int i = 0; i < 10; i++) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    EXPECT_FALSE(unreachable.IsDone());
  }
  EXPECT_TRUE(WaitOnTheWall([&] { return refused.IsDone(); }));
}

}  // namespace Engine
