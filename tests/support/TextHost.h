#pragma once
#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <string>
#include <thread>
#include <vector>

#include "engine/core/Work.h"
#include "engine/data/Bytes.h"
#include "engine/data/Text.h"

namespace Engine {

// Answers one connection after another with the next of its texts; an empty text cuts the connection. In one
// to a web socket's client, {accept} stands for what follows from its key.
// While it lives the client's threads work only when the test waits, or an answer might be there as soon as it is asked
// for. A test of those threads themselves lets them run freely.
class TextHost {
 public:
  enum class Threads { TakeTurns, RunFreely };

  explicit TextHost(std::vector<std::string> answers, Threads threads = Threads::TakeTurns)
      : answers(std::move(answers)) {
    Work::SetTakesTurns(threads == Threads::TakeTurns);
    listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    bind(listener, reinterpret_cast<sockaddr*>(&address), sizeof address);
    listen(listener, 8);
    socklen_t size = sizeof address;
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
    thread = std::thread([this] { Run(); });
  }
  ~TextHost() {
    Work::SetTakesTurns(false);
    End();
    for (const int client : open) close(client);
    close(listener);
  }

  // It answers nobody any more, and what it was asked can be read although not all answers are out.
  void End() {
    shutdown(listener, SHUT_RDWR);  // ends the wait for a connection that never came
    if (thread.joinable()) thread.join();
  }

  std::string url;
  std::string requests;  // to be read once the answers are out
  std::atomic<int> answered{0};
  bool staysOpen = false;  // connections stay open after the answer, until the host goes

 private:
  void Run() {
    for (const auto& text : answers) {
      const int client = accept(listener, nullptr, nullptr);
      if (client < 0) return;
      char buffer[4096];
      requests.append(buffer, std::max<ssize_t>(0, read(client, buffer, sizeof buffer)));
      const std::string answer = Complete(text);
      answered++;  // before whoever waits for the answer can look
      if (write(client, answer.data(), answer.size()) < 0) break;
      if (staysOpen)
        KeepSilent(client);
      else
        close(client);
    }
    for (int client; (client = accept(listener, nullptr, nullptr)) >= 0;) {
      char first;
      if (read(client, &first, 1) >= 0) KeepSilent(client);
    }
  }

  std::string Complete(const std::string& answer) const {
    constexpr std::string_view header = "Sec-WebSocket-Key: ";
    const size_t found = requests.rfind(header), keyLength = 24;
    if (found == requests.npos) return answer;
    const std::string key = requests.substr(found + header.size(), keyLength);
    return Replace(answer, "{accept}", ToBase64(Sha1(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
  }

  // The frames' time goes on meanwhile.
  void KeepSilent(int client) {
    sockaddr_in address{};
    socklen_t size = sizeof address;
    getpeername(client, reinterpret_cast<sockaddr*>(&address), &size);
    Work::Postpone(ntohs(address.sin_port), INT64_MAX);
    open.push_back(client);
  }

  std::vector<std::string> answers;
  std::vector<int> open;
  int listener;
  std::thread thread;
};

}  // namespace Engine
