/*
 * Speaks socket.io over a WebSocket, with all namespaces sharing one connection. Update drives it:
 * it makes due attempts, passes arrived texts through Read to the sockets, and then checks for
 * silence. In the other direction, Emit sends at once on an open namespace and otherwise queues
 * until the server opens it. A break goes through Lose, which either plans a new attempt or gives
 * up. Answer callbacks wait under their packet's number until an answer or a break runs them.
 */
#include "engine/net/SocketIoClient.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Json.h"

namespace Engine {

// The first character of every text says what it is for the layer below socket.io.
namespace Transport {
constexpr char Handshake = '0', Close = '1', Ping = '2', Pong = '3', Message = '4';
}

// A manager that is reconnecting or hasn't been opened yet doesn't count as lost, so emissions
// wait there.
bool SocketIoSocket::IsLost() const { return !manager || manager->state == SocketIoManager::State::Closed; }

void SocketIoSocket::Emit(const std::string& event, const std::string& text, std::function<void()> onAnswer) {
  if (IsLost()) {
    if (onAnswer) onAnswer();
    return;
  }
  Emission emission{{.type = SocketIoPacket::Type::Event, .space = space}, std::move(onAnswer)};
  emission.packet.data = Json::Array({event, text}).Write();
  if (isOpen) {
    Send(std::move(emission));
  } else {
    waiting.push_back(std::move(emission));
  }
}

void SocketIoSocket::Send(Emission emission) {
  // Only packets that want an answer get a number. The numbers run through all namespaces, as the
  // manager keeps one map for them.
  if (emission.onAnswer) {
    emission.packet.number = ++manager->lastNumber;
    manager->answers[*emission.packet.number] = std::move(emission.onAnswer);
  }
  manager->Write(Transport::Message + emission.packet.Write());
}

SocketIoManager::~SocketIoManager() {
  GiveUp();
  // The sockets are shared and may outlive the manager. Without it they report themselves as lost.
  for (const auto& [space, socket] : sockets) socket->manager = nullptr;
}

void SocketIoManager::Open() {
  // While a new attempt is being waited for there is no connection, so a call then connects at
  // once.
  if (connection) return;
  state = State::Opening;
  attempts = 0;
  Connect();
}

void SocketIoManager::Connect() {
  const std::string seam = url.find('?') == url.npos ? "?" : "&";
  connection = std::make_unique<WebSocketClient>(
      url + seam + "EIO=" + std::to_string(options.protocol) + "&transport=websocket", options.timeout);
  // Both start afresh, or the silence of the previous connection would count against this one.
  lastHeard = lastBeat = Time::RealNow();
}

void SocketIoManager::Close() {
  if (connection && state == State::Open) Write(std::string(1, Transport::Close));
  GiveUp();
}

void SocketIoManager::GiveUp() {
  // Set before any callback runs: what a callback emits is then answered at once instead of
  // joining a queue that nobody sends.
  state = State::Closed;
  Drop();
  // All queues are emptied before the first callback runs, since one may ask for a new socket and
  // so change the map.
  std::vector<SocketIoSocket::Emission> unsent;
  for (const auto& [space, socket] : sockets)
    std::ranges::move(std::exchange(socket->waiting, {}), std::back_inserter(unsent));
  for (const auto& emission : unsent)
    if (emission.onAnswer) Protect("a relay answer", emission.onAnswer);
}

void SocketIoManager::Drop() {
  connection = nullptr;
  for (const auto& [space, socket] : sockets) socket->isOpen = false;
  // The map is emptied first, so that callbacks don't meet the entries of the broken connection.
  // What they emit waits or is answered at once, as no namespace is open any more.
  for (const auto& [number, answer] : std::exchange(answers, {})) Protect("a relay answer", answer);
}

void SocketIoManager::Update() {
  if (state == State::Reconnecting && !connection && Time::RealNow() >= nextAttempt) Connect();
  if (!connection) return;
  // Taken first: the answer to what is sent meanwhile belongs to the next update, however fast the server is.
  std::vector<std::string> arrived;
  while (auto text = connection->Receive()) arrived.push_back(std::move(*text));
  for (const std::string& text : arrived) {
    // Reading a text may have dropped the connection, and what else came through it is then void.
    if (!connection) return;
    lastHeard = Time::RealNow();
    Read(text);
  }
  if (!connection) return;
  // Comes after the reading, so that texts which arrived before the end still count.
  if (connection->GetState() == WebSocketClient::State::Closed) {
    Lose(connection->Error());
  } else if (state == State::Open) {
    Beat();
  } else if (Time::RealNow() - lastHeard > options.timeout) {
    Lose("no answer");
  }
}

void SocketIoManager::Lose(const std::string& reason) {
  // A server of the other protocol refuses the connection, or never hears a heartbeat.
  Log::Warning("[socket.io] connection lost: {} (relayProtocol is {})", reason, options.protocol);
  if (attempts >= options.reconnectionAttempts) return GiveUp();
  state = State::Reconnecting;
  Drop();
  // With the default options the waits are 0.5, 1, 1, 1 and 1 seconds, as 0.5 doubles each time up
  // to the limit of 1. The sixth loss in a row gives up.
  nextAttempt =
      Time::RealNow() + std::min(options.reconnectionDelay * std::exp2(attempts), options.reconnectionDelayMax);
  attempts++;
}

void SocketIoManager::CheckProtocol(int spoken) const {
  if (options.protocol != spoken)
    Log::Error("[socket.io] {} speaks protocol {}, but relayProtocol is {}", url, spoken, options.protocol);
}

// In protocol 4 the server sends the heartbeats, in protocol 3 the client.
void SocketIoManager::Beat() {
  const double now = Time::RealNow();
  // Any text counts as a sign of life. With 25 and 20 seconds the connection is lost after 45
  // seconds of silence.
  if (now - lastHeard > pingInterval + pingTimeout) {
    Lose("no heartbeat");
  } else if (options.protocol < 4 && now - lastBeat > pingInterval) {
    lastBeat = now;
    Write(std::string(1, Transport::Ping));
  }
}

void SocketIoManager::Read(const std::string& text) {
  if (text.empty()) return;
  const std::string rest = text.substr(1);
  switch (text[0]) {
    case Transport::Handshake: ReadHandshake(rest); break;
    case Transport::Ping:
      CheckProtocol(4);
      Write(Transport::Pong + rest);
      break;
    case Transport::Close: Lose("closed by the server"); break;
    case Transport::Message:
      if (const auto packet = SocketIoPacket::Read(rest)) ReadPacket(*packet);
      break;
    default: break;
  }
}

void SocketIoManager::ReadHandshake(const std::string& data) {
  const auto json = Json::Parse(data);
  if (json) {
    // The server counts in milliseconds: 25000 becomes 25. When the data can't be parsed, the
    // values from before stay.
    pingInterval = (*json)["pingInterval"].Double(25000) / 1000;
    pingTimeout = (*json)["pingTimeout"].Double(20000) / 1000;
  }
  state = State::Open;
  for (const auto& [space, socket] : sockets) OpenSpace(*socket);
  ResetAttemptsWhenAllAreOpen();
}

// Not at the handshake, or a server that refuses a namespace each time would be asked for ever.
void SocketIoManager::ResetAttemptsWhenAllAreOpen() {
  // A namespace without listeners counts as settled, so that one the server refuses doesn't use up
  // the attempts of the others.
  const auto isSettled = [](const auto& entry) { return entry.second->isOpen || entry.second->OnEvent.IsEmpty(); };
  if (std::ranges::all_of(sockets, isSettled)) attempts = 0;
}

// For those who listen it is a lost connection: it comes back and they rejoin their rooms, or it is given up.
void SocketIoManager::Dismiss(SocketIoSocket& socket, const std::string& reason) {
  socket.isOpen = false;
  socket.isDismissed = true;
  // With no listener the connection stays up for the other namespaces. This one is asked for again
  // by GetSocket or at the next handshake.
  if (!socket.OnEvent.IsEmpty()) Lose(socket.space + " closed by the server " + reason);
}

// The main namespace of protocol 3 opens by itself.
void SocketIoManager::OpenSpace(SocketIoSocket& socket) {
  socket.isDismissed = false;
  if (options.protocol < 4 && socket.space == "/") return;
  Write(Transport::Message + SocketIoPacket{.type = SocketIoPacket::Type::Connect, .space = socket.space}.Write());
}

void SocketIoManager::ReadPacket(const SocketIoPacket& packet) {
  if (packet.type == SocketIoPacket::Type::Answer && packet.number) {
    // Taken out of the map before it runs, so it can't run twice. An unknown number is ignored.
    if (const auto answer = answers.extract(*packet.number)) answer.mapped()();
    return;
  }
  // Protocol 4 names the session here.
  if (packet.type == SocketIoPacket::Type::Connect && packet.data.empty()) CheckProtocol(3);
  const auto found = sockets.find(packet.space);
  if (found == sockets.end()) return;
  const auto socket = found->second;
  if (packet.type == SocketIoPacket::Type::Connect) {
    // Set before the event, so that what listeners emit on "connect" goes out at once, ahead of
    // the queue.
    socket->isOpen = true;
    ResetAttemptsWhenAllAreOpen();
    socket->OnEvent("connect", std::nullopt);  // players return to their rooms first
    for (auto& emission : std::exchange(socket->waiting, {})) socket->Send(std::move(emission));
  } else if (packet.type == SocketIoPacket::Type::Event) {
    const auto arguments = Json::Parse(packet.data);
    if (!arguments || !(*arguments)[0].IsText()) return;
    const Json& first = (*arguments)[1];
    // A first argument that isn't a text reaches the listeners as nullopt.
    socket->OnEvent((*arguments)[0].Text(), first.IsText() ? std::optional(first.Text()) : std::nullopt);
  } else if (packet.type == SocketIoPacket::Type::Disconnect || packet.type == SocketIoPacket::Type::Error) {
    Dismiss(*socket, packet.data);
  }
}

std::shared_ptr<SocketIoSocket> SocketIoManager::GetSocket(const std::string& space) {
  auto& socket = sockets[space];
  const bool isNew = !socket;
  if (isNew) socket.reset(new SocketIoSocket(this, space));
  // Before the handshake nothing is sent, as ReadHandshake asks for every namespace in the map.
  if (state == State::Open && (isNew || socket->isDismissed)) OpenSpace(*socket);
  return socket;
}

void SocketIoManager::Write(std::string text) {
  // Without a connection the text is dropped silently.
  if (connection) connection->Send(std::move(text));
}

}  // namespace Engine
