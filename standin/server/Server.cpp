/*
 * Receives HTTP requests and web sockets from the host, asks the fault table whether a call is
 * meant to go wrong, and hands it on by its path to the game API, the partner services, the web
 * pages, the content files or the relay. What a call has changed is stored before its answer
 * leaves, and a failed store replaces the answer by an error. Other threads reach the world
 * through host->Run. Repeated work comes from the host's timers or, with followsFrames, from
 * KeepUp.
 */
#include "standin/server/Server.h"

#include <fmt/format.h>

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "partner/Identity.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/WorldClock.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/OutsideService.h"
#include "standin/server/SiteAddress.h"
#include "standin/server/WebPage.h"

namespace Standin {
namespace {

constexpr std::chrono::seconds saveInterval{1};  // for what happens without a call
constexpr int noStorage = 507;
constexpr std::chrono::milliseconds tickInterval{100};
constexpr std::chrono::seconds datingInterval{1};

int PortOf(const std::string& address) {
  const size_t colon = address.find(':', address.find("://") + 3);
  return colon == std::string::npos ? 80 : std::atoi(address.c_str() + colon + 1);
}

// As in "Sat, 26 Dec 2026 14:05:00 +09:00".
std::string TimeHeader(Engine::DateTime japanTime) {
  return japanTime.ToString("ddd, d MMM yyyy HH':'mm':'ss") + " +09:00";
}

// Of an enciphered answer this byte spoils the padding, so that no client can take what is left for an answer.
void Damage(std::string& bytes) {
  // Where blocks of 16 bytes are chained as in CBC, the byte 17 from the end is the last of the
  // block before the final one, and flipping its bits flips the same bits in the last byte of the
  // plain text, the padding's length. A length of 4 becomes 0x51, more than a block can have. A
  // body of up to 17 bytes is changed in its first byte.
  if (!bytes.empty()) bytes[bytes.size() > 17 ? bytes.size() - 17 : 0] ^= 0x55;
}

// The day from which the dates of the sample game's offers are counted.
struct SampleDayRecord {
  Engine::DateTime end;
  RECORD(SampleDayRecord, end)
};

// The day of the latest attempt to load the tables anew, whether it worked or not.
struct LastDating {
  Engine::DateTime day;
};

// An offer that comes again does so on a server that runs for weeks, too.
void DateOffersAnew(World& world, const std::string& tableFolder) try {
  const auto& counted = world.Master().All<SampleDayRecord>();
  const auto today = (Engine::DateTime::UtcNow() + WorldClock::Ahead() + WorldClock::japanOffset).Date();
  if (counted.empty() || counted[0].end.Date() == today) return;
  // The day is noted before the tables are read, so a load that throws isn't repeated every second
  // until midnight. The old tables then stay, because the assignment below is never reached.
  if (std::exchange(world.Derived<LastDating>().day, today) == today) return;  // it has failed
  world.Master() = MasterData(tableFolder, world.config.One<SiteAddress>().url);
} catch (const std::exception& error) {
  Engine::Log::Error("The offers keep their dates of an earlier day: {}", error.what());
}

bool IsOfOutsideService(const HttpRequest& request) { return request.path.starts_with("/services/"); }

}  // namespace

// Members are built in the order in which the header declares them: the relay before the world,
// which needs it. The relay's callback uses the world in turn, so it must not run before the
// constructor's body starts the host.
Server::Server(Options options)
    : deployment(std::move(options.deployment)),
      dataFolder(options.dataFolder.empty() ? Engine::DataFolders::Package() + "/standin/data" : options.dataFolder),
      relay(deployment.relayProtocol,
            [this](const RelayCall& call) {
              // A call for the wording doesn't go through RunCommand, so it needs no session,
              // meets no fault and isn't logged.
              return call.path == wordingPath ? JsonFor(world.Find(call.uuid), call.payload) : RunCommand(call);
            }),
      world(dataFolder, options.stateFolder.empty() ? "" : options.stateFolder + "/world.json", relay),
      gameApi(deployment, world),
      partnerService(deployment, world) {
  world.config.One<SiteAddress>().url = deployment.us.gameServer;  // also for whoever comes at once
  WorldClock::GoOn(world);
  // Site is a private base, so the cast has to stand here: emplace couldn't convert a Server by
  // itself. Calls may arrive from this line on, which is why the world is ready before it.
  host.emplace(static_cast<Site&>(*this), PortOf(deployment.us.gameServer));
  deployment.FillPort(host->Port());
  // The port is known only now that the host exists. The address is therefore written a second
  // time, on the server's thread, where calls may already be reading it.
  host->Run([this] {
    world.config.One<SiteAddress>().url = deployment.us.gameServer;
    world.Keep();  // writes all of it when the last run was killed, and nobody waits yet
  });
  // Without the timers, KeepUp does the ticks and beats, and the world is stored after calls and
  // after Run.
  if (options.followsFrames) return;
  host->Repeat(Relay::BeatInterval, [this] { relay.Beat(); });
  host->Repeat(saveInterval, [this] { world.Keep(); });
  host->Repeat(tickInterval, [this] { Tick(); });
  host->Repeat(datingInterval, [this] { DateOffersAnew(world, dataFolder + "/tables"); });
}

Server::~Server() {
  // The host goes first, so that no call or timer changes the world while it is written for the
  // last time.
  host.reset();
  world.KeepWhole();
}

void Server::Tick() { Ticker::RunAll(world); }

void Server::Run(const std::function<void(World&)>& action) {
  // The lambda may refer to the caller's action because host->Run waits for its end. The change is
  // stored in the same turn, before another call can come between.
  host->Run([&] {
    action(world);
    world.Keep();
  });
}

// Gives the account and the client's static fields the same session and token, as a login would.
// RunCommand compares the session later, so both sides must be set together.
void Server::LogIn(const std::string& uuid) {
  using Client = Korvo::BriscUserInfo;
  Run([&](World& world) {
    Account& account = world.FindOrAdd(uuid).account;
    account.sessionId = Client::sessionId = "session of " + uuid;
    account.actionToken = Client::actionToken = "token of " + uuid;
    Client::userId = static_cast<uint32_t>(account.userId);
  });
  Client::uuid = uuid;
}

void Server::Enrol(const std::string& uuid) {
  constexpr int unitedStates = 840;
  const HolvetGameLib::Identity identity{uuid, "key of " + uuid, Engine::Device::Identifier()};
  // The account learns the key before the device keeps it, so a login never shows a key that the
  // server doesn't know yet.
  Run([&](World& world) { ReturningPlayer(world, uuid).account.signingKey = identity.signingKey; });
  HolvetGameLib::Identity::Keep(identity);
  // A country that the device already has stays as it is, and so does the server type beside it.
  if (Engine::Preferences::Has("CountryCode")) return;
  Engine::Preferences::SetInt("CountryCode", unitedStates);
  Engine::Preferences::SetInt("AccessServerType", 1);
}

// Can be called for each frame: at 60 frames a second, about one call in 60 leads to a tick. Both
// tests also react to a clock that was set back. With a plain "later than", an hour's correction
// would stop ticks and beats for an hour.
void Server::KeepUp() {
  const auto now = Engine::DateTime::UtcNow();
  const int64_t second = now.Ticks() / Engine::TimeSpan::PerSecond;
  if (std::exchange(lastTickSecond, second) != second) host->Run([this] { Tick(); });
  if (std::abs((now - lastBeat).TotalSeconds()) < Relay::BeatInterval.count()) return;
  lastBeat = now;
  host->Run([this] { relay.Beat(); });
}

HttpAnswer Server::Answer(const HttpRequest& request) {
  const Fault fault = faults.Next(request.path);
  HttpAnswer answer = Serve(request, fault);
  // What an answer confirms is on disk before the answer goes out. Without it the client asks again.
  if (request.method != "GET" && !world.Keep()) answer = {.status = noStorage};
  // Faults of the bytes, the delivery and the delay come after the store: the call has taken
  // effect, though the client may never learn it.
  if (fault.changesBytes) Damage(answer.body);
  answer.delivery = fault.delivery;
  answer.delay = fault.delay;
  answer.headers["X-SERVERTIME"] = TimeHeader(world.Now());
  return answer;
}

HttpAnswer Server::Serve(const HttpRequest& request, const Fault& fault) {
  if (IsOfOutsideService(request))
    return fault.httpStatus ? HttpAnswer{.status = fault.httpStatus} : ServiceOperation::Answer(request, world);
  LoggedRequest logged{.path = request.path, .query = request.query};
  HttpAnswer answer;
  // A status on demand wins over each handler, so such a call changes nothing in the world. An
  // error code goes to the two APIs instead, which put it into an answer of their own form.
  if (fault.httpStatus)
    answer.status = fault.httpStatus;
  else if (request.path.starts_with("/api/"))
    answer = gameApi.Answer(request, fault.errorCode, logged);
  else if (request.path.starts_with("/partner/"))
    answer = partnerService.Answer(request, fault.errorCode, logged);
  else if (request.path.starts_with("/web/") || WebPage::Find(request.path))
    answer = WebPage::Answer(request, world, dataFolder);
  else
    answer = ServeFile(request);
  // This is the handler's status. A 507 that Answer puts in its place later doesn't show in the
  // log.
  logged.status = answer.status;
  if (!logged.problem.empty()) Engine::Log::Warning("The server refused {}: {}", logged.path, logged.problem);
  requests.Add(std::move(logged));
  return answer;
}

void Server::Accept(const HttpRequest& request, WebSocket& socket) {
  const Fault fault = faults.Next(request.path);
  // A cut on demand holds for both kinds of socket, a status only for outside services: calls over
  // the relay meet their faults one by one in RunCommand.
  if (fault.delivery == HttpAnswer::Delivery::CutInTheMiddle) return socket.Cut();
  if (!IsOfOutsideService(request)) return relay.Accept(socket);
  if (fault.httpStatus)
    socket.Cut();
  else
    ServiceStream::Accept(request, socket, world);
}

HttpAnswer Server::ServeFile(const HttpRequest& request) const {
  if (request.method != "GET") return {.status = 405};
  // Without its first slash, "/story/hall" is looked up as "content/story/hall".
  auto path = Engine::SafeJoin(dataFolder + "/content", request.path.substr(1));
  if (path && std::filesystem::is_directory(*path)) *path += "/index";  // the bundle "story" beside "story/hall"
  auto bytes = path ? Engine::ReadFile(*path) : std::nullopt;
  if (!bytes) return {.status = 404};
  return {.headers = {{"Content-Type", "application/octet-stream"}}, .body = std::move(*bytes)};
}

std::string Server::RunCommand(const RelayCall& call) {
  const Fault fault = faults.Next(call.path);
  const RelayCommand* command = RelayCommand::Find(call.path);
  Player* player = world.Find(call.uuid);
  // An empty session is refused even when the account's is empty too, or a player who never logged
  // in could be called for without one.
  const bool hasSession = player && !call.sessionId.empty() && player->account.sessionId == call.sessionId;
  const std::string problem = fault.httpStatus ? "Refused on demand"
                              : !command       ? "No handler"
                              : !hasSession    ? "The session is over"
                                               : "";
  // Logged before the command runs, so 200 means that the call was let through. A command may
  // still refuse it with an ApiError.
  requests.Add({call.path, call.uuid, call.payload, problem.empty() ? 200 : 500, problem, call.query});
  if (!problem.empty()) throw std::runtime_error(problem);
  // An empty problem implies hasSession, so player isn't null from here on.
  NoteAccess(*player);
  try {
    if (fault.errorCode) throw ApiError(fault.errorCode, "Refused on demand");
    if (call.isJoin && !RelayRoom::IsOpenTo(*player, call.room))
      throw ApiError(refusedRequest, "That room is not open to you.");
    const std::string answer = command->run({call, *player});
    // This error is no ApiError, so it passes the catch below and reaches the relay as a failure,
    // not as a refusal by the game.
    if (!world.Keep()) throw std::runtime_error("The world can't be stored");
    return answer;
  } catch (const ApiError& refusal) {
    throw ApiError(refusal.code, TextFor(player, Sentence(refusal.what())));
  }
}

}  // namespace Standin
