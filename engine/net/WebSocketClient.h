#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Engine {

// The client's end of a web socket for texts. It opens when it is made and works beside the main thread, which asks it
// for news. Dropping it closes it.
class WebSocketClient {
 public:
  enum class State { Opening, Open, Closed };

  // Gets each text in place of Receive, the moment it comes and on the network's thread, and none when the socket has
  // closed. As nobody looks after such a socket, it finds out by itself when the other end has gone silent.
  using OnText = std::function<void(std::optional<std::string> text)>;

  // ws, wss, http or https.
  WebSocketClient(const std::string& url, double timeoutSeconds, OnText onText = {});
  ~WebSocketClient();
  WebSocketClient(const WebSocketClient&) = delete;
  WebSocketClient& operator=(const WebSocketClient&) = delete;

  State GetState() const;
  std::string Error() const;  // why it is closed
  void Send(std::string text);
  std::optional<std::string> Receive();  // the next text that has arrived

 private:
  class Session;
  std::shared_ptr<Session> session;
};

}  // namespace Engine
