/*
 * Keeps one SocketIoManager and the namespace connections that share it. Open creates the manager,
 * GetConnection opens connections on it, and OnUpdate drives it and announces through OnClosed
 * when its state turns to Closed. Closing has two steps: Close lets go of the connections at once,
 * FinishClosing shuts the manager a second later. In between IsInUse is false, so nobody gets a
 * connection.
 */
#include "framework/reflector/ReflectorConnector.h"

#include <algorithm>
#include <atomic>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/net/Thumbprints.h"
#include "framework/common/DefaultContainer.h"
#include "framework/config/Deployment.h"
#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/reflector/IReflectorConfig.h"

namespace Korvo {

static Ptr<IReflectorConfig> Config() { return DefaultContainer::Resolve<IReflectorConfig>(); }

void ReflectorConnector::Open(const std::string& reflectorUrl) {
  // A close under way is completed first. Otherwise the old manager would make the next line
  // return, and the relay would shut within the second in spite of this call.
  if (closing.IsRunning()) FinishClosing();
  if (manager) return;
  manager = std::make_shared<SocketIoManager>(
      reflectorUrl, SocketIoManager::Options{.timeout = static_cast<double>(Config()->GetReflecorTimeout()),
                                             .reconnectionAttempts = MAX_RECONNECT_ATTEMPS,
                                             .reconnectionDelay = 0.5,
                                             .reconnectionDelayMax = 1,
                                             .protocol = Deployment::Current().relayProtocol});
  manager->Open();
}

bool ReflectorConnector::IsOpen() const { return IsInUse() && manager->GetState() == SocketIoManager::State::Open; }

std::string ReflectorConnector::GetDefaultNamespace() const { return Config()->GetDefaultNamespace(); }

Ptr<ReflectorConnection> ReflectorConnector::GetConnection(const std::string& ns) {
  if (!IsInUse()) return nullptr;
  auto& connection = connectionMap[ns];
  if (!connection) connection = MakePtr<ReflectorConnection>();
  // The same object is opened again, so the handlers attached to it stay in place.
  if (!connection->IsOpen()) connection->Open(ns, *manager);
  return connection;
}

void ReflectorConnector::DropConnection(const std::string& ns) {
  // The entry leaves the map before Close runs, so whoever asks for this namespace from then on
  // gets a new connection. An unknown namespace is ignored.
  if (const auto dropped = connectionMap.extract(ns)) dropped.mapped()->Close();
}

void ReflectorConnector::OnUpdate() {
  // Asks for the manager and not for IsInUse: during the second of closing it must still be
  // updated, or the last emits wouldn't go out.
  if (!manager) return;
  // Those who are told of an event may close all this and open it anew.
  const auto updated = manager;
  // Never read: the copy holds the connections until the end of this method, even if a handler
  // drops them.
  const auto connections = connectionMap;
  updated->Update();
  if (manager != updated || !IsInUse()) return;
  const auto state = manager->GetState();
  // The new state is stored while the old one is compared, so Closed is announced once and not
  // again at every update.
  if (std::exchange(previousSocketState, state) == state) return;
  if (state == SocketIoManager::State::Closed) OnClosed()();
}

void ReflectorConnector::Close() {
  if (!IsInUse()) return;
  connectionMap.clear();
  closing = StartTask(CloseAfterAWhile());
}

Routine ReflectorConnector::CloseAfterAWhile() {
  co_await UnscaledSeconds(1);
  FinishClosing();
}

void ReflectorConnector::FinishClosing() {
  closing.Stop();
  connectionMap.clear();
  // The next manager starts from Initial, so that its own changes are noticed.
  previousSocketState = SocketIoManager::State::Initial;
  // Emits that still wait for an answer get it now, and who hears it may open the relay again.
  if (const auto closed = std::exchange(manager, nullptr)) closed->Close();
}

Event<>& ReflectorConnector::OnClosed() {
  // Never deleted, so that listeners can still remove themselves while the program shuts down.
  static auto& event = *new Event<>;
  return event;
}

void CertificateVerifierInjector::Inject(std::function<void()> callback) {
  static std::atomic<bool> hasLastCheckFailed = false;
  if (hasLastCheckFailed) return callback();  // the call for a new list would be refused as well
  using List = std::vector<std::string>;
  const auto install = [callback](const List& known) {
    Thumbprints::SetCheck([known](const std::string& thumbprint) {
      // Only the list's entries are put in upper case; the thumbprint is compared as it comes.
      // "ab12" in the list thus matches "AB12", and an empty list matches nothing.
      const bool isKnown = std::ranges::any_of(known, [&](const auto& each) { return ToUpper(each) == thumbprint; });
      hasLastCheckFailed = !isKnown;
      return isKnown;
    });
    callback();
  };
  BriscDataAPI::Post<List>(BriscDataAPI::GetURL(Config()->GetSslCertListUrl()), BriscEmptyReq{}, install);
}

}  // namespace Korvo
