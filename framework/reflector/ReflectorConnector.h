#pragma once
#include "engine/core/Ptr.h"
#include "framework/common/SceneSingleton.h"
#include "framework/reflector/ReflectorConnection.h"

namespace Korvo {

// The client's end of the relay: one connection with a socket for each namespace.
class ReflectorConnector : public SceneSingleton<ReflectorConnector> {
 public:
  static constexpr int MAX_RECONNECT_ATTEMPS = 5;

  // Does nothing while it is open, whatever the address. One that is being closed is closed at once first.
  void Open(const std::string& reflectorUrl);
  bool IsOpen() const;
  // It has reconnected in vain, or there is nothing that could open.
  bool HasGivenUp() const { return !IsInUse() || IsLost(); }
  // It has reconnected in vain; whoever hears OnClosed knows.
  bool IsLost() const { return IsInUse() && manager->GetState() == SocketIoManager::State::Closed; }
  // Takes a second, in which the last emits go out; it counts as closed from now on.
  void Close();

  std::string GetDefaultNamespace() const;
  // Made and opened on first use, reopened when it has no socket; valid until it is dropped or the relay closed.
  // None while the relay is closed.
  Ptr<ReflectorConnection> GetConnection(const std::string& ns);
  Ptr<ReflectorConnection> GetDefaultConnection() { return GetConnection(GetDefaultNamespace()); }
  void DropConnection(const std::string& ns);
  void DropDefaultConnection() { DropConnection(GetDefaultNamespace()); }

  // The connection is lost for good, or the relay has closed it.
  static Event<>& OnClosed();

 protected:
  void OnUpdate() override;
  void OnDestroy() override { FinishClosing(); }

 private:
  bool IsInUse() const { return manager && !closing.IsRunning(); }
  Routine CloseAfterAWhile();
  void FinishClosing();

  std::shared_ptr<SocketIoManager> manager;
  std::map<std::string, Ptr<ReflectorConnection>> connectionMap;
  SocketIoManager::State previousSocketState = SocketIoManager::State::Initial;
  TaskHandle closing;
};

// Accepts the certificates of the game's own servers only, in addition to the normal check: for the relay and for
// every web request.
class CertificateVerifierInjector {
 public:
  // Fetches the list of thumbprints and puts it in force.
  static void Inject(std::function<void()> callback);
};

}  // namespace Korvo
