/*
 * Answers GET requests with files from the data folder's content and hands web sockets to the
 * relay, which beats on the host's timer. A fault is drawn for a request before anything else. If
 * it has a status, that stands in for the serving, and the request doesn't reach the log. Damage
 * and delay are laid over whichever answer came out.
 */
#include "standin/Server.h"

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Standin {
namespace {

int PortOf(const std::string& address) {
  const size_t colon = address.find(':', address.find("://") + 3);
  return colon == std::string::npos ? 80 : std::atoi(address.c_str() + colon + 1);
}

}  // namespace

Server::Server(Options options)
    : deployment(std::move(options.deployment)),
      dataFolder(options.dataFolder.empty() ? Engine::DataFolders::Package() + "/standin/data" : options.dataFolder),
      relay(deployment.relayProtocol,
            [](const RelayCall& call) -> std::string { throw std::runtime_error(call.path); }),
      host(*this, PortOf(deployment.us.gameServer)) {
  deployment.FillPort(host.Port());
  host.Repeat(Relay::BeatInterval, [this] { relay.Beat(); });
}

void Server::Accept(const HttpRequest&, WebSocket& socket) { relay.Accept(socket); }

HttpAnswer Server::Answer(const HttpRequest& request) {
  const Fault fault = faults.Next(request.path);
  HttpAnswer answer = fault.httpStatus ? HttpAnswer{.status = fault.httpStatus} : Serve(request, fault);
  // The length stays: of 1000 bytes, those at 500, 600, 700, 800 and 900 change.
  if (fault.changesBytes)
    for (size_t i = answer.body.size() / 2; i < answer.body.size(); i += 100) answer.body[i] ^= 0x55;
  answer.delivery = fault.delivery;
  answer.delay = fault.delay;
  return answer;
}

HttpAnswer Server::Serve(const HttpRequest& request, const Fault& fault) {
  HttpAnswer answer = ServeFile(request);
  requests.Add({.path = request.path, .status = answer.status});
  return answer;
}

HttpAnswer Server::ServeFile(const HttpRequest& request) const {
  if (request.method != "GET") return {.status = 405};
  // A path for which SafeJoin gives nothing ends like a missing file, with 404.
  const auto path = Engine::SafeJoin(dataFolder + "/content", request.path.substr(1));
  auto bytes = path ? Engine::ReadFile(*path) : std::nullopt;
  if (!bytes) return {.status = 404};
  return {.headers = {{"Content-Type", "application/octet-stream"}}, .body = std::move(*bytes)};
}

}  // namespace Standin
