#pragma once
#include "standin/relay/Relay.h"
#include "standin/server/FaultTable.h"
#include "standin/server/GameApi.h"
#include "standin/server/PartnerService.h"

namespace Standin {

// The game's servers on this machine behind one port: game API, partner services, relay and content host.
class Server final : Site {
 public:
  struct Options {
    Korvo::Deployment deployment;
    std::string dataFolder;      // sample data; empty: what comes with the program
    std::string stateFolder;     // where players are kept; empty: in memory only
    bool followsFrames = false;  // does nothing by the clock on the wall; whoever runs the frames calls KeepUp
  };
  // Throws PortTaken, and std::runtime_error with a clear text when the kept players can't be read.
  explicit Server(Options options);
  ~Server();

  // How clients reach it: with the port that was found when the options name none.
  const Korvo::Deployment& Deployment() const { return deployment; }

  // Does something to the game's state on the server's thread, and waits for it.
  void Run(const std::function<void(World&)>& action);

  // Makes the client in this process a player who has logged in, without the way there.
  void LogIn(const std::string& uuid);

  // Makes this device that of a player who has played before and is past the tutorial, for the real login.
  void Enrol(const std::string& uuid);

  // Does what has become due by the device's clock.
  void KeepUp();
  void RestForFork(const std::function<bool()>& fork) { host->RestForFork(fork); }

  FaultTable faults;
  RequestLog requests;

 private:
  HttpAnswer Answer(const HttpRequest& request) override;
  void Accept(const HttpRequest& request, WebSocket& socket) override;
  HttpAnswer Serve(const HttpRequest& request, const Fault& fault);
  HttpAnswer ServeFile(const HttpRequest& request) const;
  std::string RunCommand(const RelayCall& call);
  void Tick();

  Korvo::Deployment deployment;
  const std::string dataFolder;
  Relay relay;
  World world;
  GameApi gameApi;
  PartnerService partnerService;
  Engine::DateTime lastBeat = Engine::DateTime::UtcNow();
  int64_t lastTickSecond = 0;
  std::optional<HttpHost> host;
};

}  // namespace Standin
