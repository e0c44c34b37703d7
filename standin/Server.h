#pragma once
#include "framework/config/Deployment.h"
#include "standin/FaultTable.h"
#include "standin/Relay.h"
#include "standin/RequestLog.h"

namespace Standin {

// The game's servers on this machine: the game API, the relay and the content host behind one port.
class Server final : Site {
 public:
  struct Options {
    Korvo::Deployment deployment;
    std::string dataFolder;   // sample data; empty: what comes with the program
    std::string stateFolder;  // players are kept here; empty: in memory only
  };
  explicit Server(Options options);

  // Where clients reach it, with the port that was found when the options name none.
  const Korvo::Deployment& Deployment() const { return deployment; }

  FaultTable faults;
  RequestLog requests;

 private:
  HttpAnswer Answer(const HttpRequest& request) override;
  void Accept(const HttpRequest& request, WebSocket& socket) override;
  HttpAnswer Serve(const HttpRequest& request, const Fault& fault);
  HttpAnswer ServeFile(const HttpRequest& request) const;

  Korvo::Deployment deployment;
  std::string dataFolder;
  Relay relay;
  HttpHost host;  // the last one: its thread uses all others
};

}  // namespace Standin
