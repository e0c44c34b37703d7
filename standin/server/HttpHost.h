#pragma once
#include <chrono>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>

#include "engine/net/WebRequest.h"

namespace Standin {

struct HttpRequest {
  std::string method;
  std::string path;
  std::string query;  // without its "?"
  Engine::WebHeaders headers;
  std::string body;

  std::string Header(std::string_view name) const;  // empty when there is none
};

struct HttpAnswer {
  enum class Delivery { Whole, CutInTheMiddle, Never };

  int status = 200;
  Engine::WebHeaders headers;
  std::string body;
  std::shared_ptr<const std::string> sharedBody;  // in its place, a long one that many ask for
  Delivery delivery = Delivery::Whole;
  std::chrono::milliseconds delay{};
};

// The server's end of a web socket.
class WebSocket {
 public:
  virtual ~WebSocket() = default;
  virtual void Send(std::string text) = 0;
  virtual void Cut() = 0;  // as a network does that breaks down: without a word
  // While the line stands still nothing comes through, neither way; then all of it comes at once.
  virtual void SetStandsStill(bool value) {}

  std::function<void(const std::string&)> onText;
  std::function<void()> onClosed;
};

// What a host serves. All calls come on the host's thread.
class Site {
 public:
  virtual ~Site() = default;
  virtual HttpAnswer Answer(const HttpRequest& request) = 0;
  // The socket may be used until it has called onClosed.
  virtual void Accept(const HttpRequest& request, WebSocket& socket) = 0;
};

struct PortTaken : std::runtime_error {
  PortTaken(int port, const std::string& reason);
  int port;
};

// Speaks HTTP/1.1 and web sockets on a loopback port, with one thread of its own.
class HttpHost {
 public:
  // Port 0 finds a free one. Throws PortTaken.
  HttpHost(Site& site, int port);
  ~HttpHost();
  HttpHost(const HttpHost&) = delete;
  HttpHost& operator=(const HttpHost&) = delete;

  int Port() const;
  // Whether the game's servers are what runs at that port. Waits some seconds for an answer.
  static bool AnswersAt(int port);

  // Runs the function on the host's thread and waits for its end.
  void Run(const std::function<void()>& function);
  // Calls it on the host's thread as long as the host lives.
  void Repeat(std::chrono::milliseconds interval, std::function<void()> function);
  // The host has no thread while the function forks the process; it says whether it has come back in the child. Both
  // listen on the same port, so the parent waits in it for the child's end.
  void RestForFork(const std::function<bool()>& fork);

 private:
  struct Implementation;
  std::unique_ptr<Implementation> implementation;
};

}  // namespace Standin
