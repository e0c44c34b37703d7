#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "engine/net/WebRequest.h"

namespace Engine {
namespace {

// Answers one connection after another with the next of its texts; an empty text cuts the connection.
class Host {
 public:
  explicit Host(std::vector<std::string> answers) : answers(std::move(answers)) {
    listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    bind(listener, reinterpret_cast<sockaddr*>(&address), sizeof address);
    listen(listener, 8);
    socklen_t size = sizeof address;
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
    thread = std::thread([this] { Run(); });
  }
  ~Host() {
    thread.join();
    close(listener);
  }

  std::string url;
  std::string requests;

 private:
  void Run() {
    for (const auto& answer : answers) {
      const int client = accept(listener, nullptr, nullptr);
      char buffer[4096];
      requests.append(buffer, std::max<ssize_t>(0, read(client, buffer, sizeof buffer)));
      if (write(client, answer.data(), answer.size()) < 0) break;
      close(client);
    }
  }

  std::vector<std::string> answers;
  int listener;
  std::thread thread;
};

void Finish(const WebRequest& request) {
  for (int i = 0; i < 500 && !request.IsDone(); i++) std::this_thread::sleep_for(std::chrono::milliseconds(10));
}

}  // namespace

TEST(WebRequest, PostsAndReadsTheAnswer) {
  Host host({"HTTP/1.1 404 Not Found\r\nX-Server: one\r\nContent-Length: 4\r\n\r\nlost"});
  const WebRequest request({.url = host.url, .headers = {{"X-Name", "value"}}, .body = "body"});
  Finish(request);
  EXPECT_EQ(request.Status(), 404);
  EXPECT_EQ(request.Error(), "");
  EXPECT_EQ(request.Body(), "lost");
  EXPECT_EQ(request.Headers().at("x-server"), "one");
  EXPECT_TRUE(host.requests.starts_with("POST / HTTP/1.1"));
  EXPECT_NE(host.requests.find("X-Name: value"), std::string::npos);
}

TEST(WebRequest, ACutConnectionAndForeignSchemesAreErrors) {
  Host host({"", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n"});
  for (const std::string& url : {host.url, host.url, std::string("file:///etc/hostname")}) {
    const WebRequest request({.url = url});
    Finish(request);
    EXPECT_NE(request.Error(), "") << url;
    EXPECT_EQ(request.Body(), "");
  }
}

}  // namespace Engine
