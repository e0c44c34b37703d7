#pragma once
#include "framework/reflector/ReflectorConnector.h"

namespace Korvo {

// One room of a relay namespace. It hears what concerns itself, rejoins after every reconnection, and sends only while
// this player's joining is confirmed.
class ReflectorRoom {
 public:
  explicit ReflectorRoom(std::string id);  // on the default connection
  ReflectorRoom(std::string id, Ptr<ReflectorConnection> connection);
  virtual ~ReflectorRoom() { ReflectorRoom::Dispose(); }
  ReflectorRoom(const ReflectorRoom&) = delete;
  ReflectorRoom& operator=(const ReflectorRoom&) = delete;

  const std::string RoomId;
  const Ptr<ReflectorConnection> Connection;
  bool HasJoinedRoom() const { return hasJoinedRoom && !Connection->IsLost(); }

  std::function<void(const Json&)> OnJoin;
  std::function<void(const std::string& uuid, const Json&)> OnMemberJoin;
  std::function<void(const Json&)> OnLeave;
  std::function<void(const std::string& uuid, const Json&)> OnMemberLeave;

  // Stops listening; neither leaves the room nor closes the connection.
  virtual void Dispose();
  virtual void Join();
  virtual void Leave(std::function<void()> ackCallback);

  void EmitServer(const std::string& redirectUrl, const Json& payload);
  void EmitBroadcast(const std::string& eventName, const Json& payload);
  void SetSharedStorage(const std::string& eventName, const std::string& key, const std::string& value);
  void GetSharedStorage(const std::string& eventName, const std::string& key);

 protected:
  void JoinThrough(const std::string& redirectUrl);

  std::shared_ptr<char> alive = std::make_shared<char>();  // for what comes after the room was disposed
  bool joinsAgain = false;  // when the connection breaks before the relay has confirmed the joining

 private:
  template <class... Args>
  void Hear(Event<Args...>& event, void (ReflectorRoom::*handle)(Args...));
  bool CanEmit() const { return !RoomId.empty() && hasJoinedRoom; }
  bool IsCurrentRoom(const Json& payload) const;
  void HandleConnected();
  void HandleJoin(const Json& payload);
  void HandleLeave(const Json& payload);
  void HandleMemberJoin(const std::string& uuid, const Json& payload);
  void HandleMemberLeave(const std::string& uuid, const Json& payload);

  bool hasJoinedRoom = false;
  std::vector<std::function<void()>> stopHearing;
};

}  // namespace Korvo
