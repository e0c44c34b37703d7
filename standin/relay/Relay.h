#pragma once
#include <functional>
#include <list>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "standin/server/HttpHost.h"

namespace Engine {
class Json;
struct SocketIoPacket;
}  // namespace Engine

namespace Standin {

// A call that a client asks the relay to make for it. Only path and query of the address count: whatever host the
// client names, the relay calls its own game server.
struct RelayCall {
  std::string path;
  std::string query;
  std::string uuid;
  std::string sessionId;
  std::string room;
  std::string payload;
  bool isJoin = false;  // once it is answered the player is in the room
};

// The socket.io service: clients join rooms, call the game server through it and hear what happens in their rooms.
class Relay {
 public:
  // Calls the game server and gives its answer back. Throws ApiError for the player's mistakes, and anything else when
  // the server has no answer.
  using GameServer = std::function<std::string(const RelayCall&)>;

  Relay(int protocol, GameServer gameServer) : protocol(protocol), gameServer(std::move(gameServer)) {}

  static constexpr std::chrono::seconds BeatInterval{5};
  void Beat();
  void Accept(WebSocket& socket);

  // Everyone in the room gets the event "response:" + event.
  void Push(const std::string& room, const std::string& event, const std::string& fromUuid, const std::string& payload);
  // Everyone there hears of a player who has joined, with what this one was answered.
  void TellOfJoin(const std::string& room, const std::string& uuid, const std::string& answer);
  bool IsInRoom(const std::string& room, const std::string& uuid) const;
  // The player hears nothing more from the room and sends nothing there, until they may join again.
  void Remove(const std::string& room, const std::string& uuid);
  // Breaks the player's connections.
  void Cut(const std::string& uuid);
  void SetStandsStill(const std::string& uuid, bool value);  // those connections
  // Closes the namespaces of everybody and leaves their connections standing.
  void CloseSpaces();
  bool refusesSpaces = false;

 private:
  struct Client {
    WebSocket& socket;
    std::set<std::string> spaces;
    int silentBeats = 0;
  };
  struct Member {
    Client* client;
    std::string space;
    std::string uuid;
  };
  struct Emit {
    Client& client;
    const std::string& space;
    const Engine::Json& request;
  };

  void OnText(Client& client, const std::string& text);
  void OnPacket(Client& client, const Engine::SocketIoPacket& packet);
  void OnEmit(const std::string& name, const Emit& emit);
  void Join(const Emit& emit);
  void Leave(const Emit& emit);
  void Cast(const Emit& emit);
  void OnClosed(Client& client);

  static bool IsOf(const Member& member, const Emit& emit);
  Member* FindMember(const std::string& room, const Emit& emit);

  int protocol;
  GameServer gameServer;
  std::list<Client> clients;
  std::map<std::string, std::vector<Member>> rooms;
};

}  // namespace Standin
