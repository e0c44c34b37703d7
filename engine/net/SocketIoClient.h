#pragma once
#include <functional>
#include <map>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/net/SocketIoPacket.h"
#include "engine/net/WebSocketClient.h"

namespace Engine {

class SocketIoManager;

// One namespace of a connection. What is emitted while it isn't open waits for that, through every new attempt; what is
// under way when the connection breaks is lost.
class SocketIoSocket {
 public:
  bool IsOpen() const { return isOpen; }
  bool IsLost() const;  // for good

  // Every event with its first argument, when that is a text; "connect" each time the namespace opens.
  Event<const std::string&, const std::optional<std::string>&> OnEvent;

  // The answer callback runs once: with the server's answer, when the connection breaks on the way, or when it is given
  // up; then at once.
  void Emit(const std::string& event, const std::string& text, std::function<void()> onAnswer = {});

 private:
  friend class SocketIoManager;
  SocketIoSocket(SocketIoManager* manager, std::string space) : manager(manager), space(std::move(space)) {}

  struct Emission {
    SocketIoPacket packet;
    std::function<void()> onAnswer;
  };
  void Send(Emission emission);

  SocketIoManager* manager;  // none once that is gone
  std::string space;
  bool isOpen = false;
  bool isDismissed = false;  // the server has closed this namespace while nobody listened to it
  std::vector<Emission> waiting;
};

// A socket.io connection to one address, with its heartbeats and reconnections. Everything happens on the main thread,
// in Update.
class SocketIoManager {
 public:
  enum class State { Initial, Closed, Opening, Open, Paused, Reconnecting };
  struct Options {
    double timeout = 20;
    int reconnectionAttempts = 5;
    double reconnectionDelay = 0.5;
    double reconnectionDelayMax = 1;
    int protocol = 4;  // of engine.io: 4 or 3
  };

  // The address holds the transport's path: "https://relay.example.com/socket.io/".
  SocketIoManager(std::string url, Options options) : url(std::move(url)), options(options) {}
  ~SocketIoManager();
  SocketIoManager(const SocketIoManager&) = delete;
  SocketIoManager& operator=(const SocketIoManager&) = delete;

  void Open();
  void Close();
  void Update();
  State GetState() const { return state; }
  // The same one for a namespace on every call; asks for it again when the server has closed it.
  std::shared_ptr<SocketIoSocket> GetSocket(const std::string& space);

 private:
  friend class SocketIoSocket;
  void Connect();
  void Read(const std::string& text);
  void ReadHandshake(const std::string& data);
  void ReadPacket(const SocketIoPacket& packet);
  void OpenSpace(SocketIoSocket& socket);
  void Dismiss(SocketIoSocket& socket, const std::string& reason);
  void ResetAttemptsWhenAllAreOpen();
  void Beat();
  void Lose(const std::string& reason);
  void GiveUp();
  void Drop();
  void CheckProtocol(int spoken) const;
  void Write(std::string text);

  std::string url;
  Options options;
  State state = State::Initial;
  std::unique_ptr<WebSocketClient> connection;
  std::map<std::string, std::shared_ptr<SocketIoSocket>> sockets;
  std::map<int, std::function<void()>> answers;
  int lastNumber = 0;
  int attempts = 0;
  double nextAttempt = 0;
  double pingInterval = 25, pingTimeout = 20;
  double lastHeard = 0, lastBeat = 0;
};

}  // namespace Engine
