/*
 * Speaks socket.io over WebSockets and keeps who is in which room. A text goes from OnText to
 * OnPacket, which handles namespaces, and on to OnEmit, which picks the action by the event's
 * name. Joining, leaving and calls named "server" go through the gameServer callback, while casts
 * pass straight between members. News travels back through Push and SendEvent. Members point into
 * the list of clients, so a client must leave all rooms before its entry is removed, as OnClosed
 * does.
 */
#include "standin/relay/Relay.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/data/Text.h"
#include "engine/net/SocketIoPacket.h"
#include "standin/Sentences.h"
#include "standin/server/ApiError.h"
#include "standin/server/SentTexts.h"

namespace Standin {
namespace {

using Engine::Json;
using Engine::SocketIoPacket;

// The first character of every text of engine.io.
constexpr char open = '0', ping = '2', pong = '3', message = '4';

constexpr size_t mostSpaces = 8, longestSpace = 100;  // of a client, who needs one with a short name

void Send(WebSocket& socket, const SocketIoPacket& packet) { socket.Send(message + packet.Write()); }

void SendEvent(WebSocket& socket, const std::string& space, const std::string& event, const std::string& text) {
  Send(socket, {.space = space, .data = Json::Array({event, text}).Write()});
}

// What the client reads of every event: who caused it, and a text that is JSON again.
std::string Envelope(const std::string& fromUuid, const std::string& payload) {
  // The payload goes in as a string, not as a nested object, so the client has to parse it a
  // second time.
  return Json::Object({{"from_uuid", fromUuid}, {"payload", payload}}).Write();
}

std::string RoomOf(const Json& request) {
  if (request["room_id"].IsText()) return request["room_id"].Text();
  const auto payload = Json::Parse(request["payload"].Text());  // a join names its room only here
  return payload ? (*payload)["room_id"].Text() : std::string();
}

// Under these names clients hear the server and the relay itself.
bool IsOwnEvent(std::string_view event) {
  constexpr std::string_view own[] = {"", "connect", "disconnect", "cause_error", "disconnect_member", "dump_message"};
  // Push puts "response:" before its events, so a cast with that prefix would look like news from
  // the server.
  return event.starts_with("response:") || event.starts_with("reflector_response:") ||
         std::ranges::count(own, event) > 0;
}

std::string NewId() {
  // One counter serves connections and namespaces alike, so no id is given twice while the program
  // runs.
  static int last = 0;
  return fmt::format("relay-{}", ++last);
}

RelayCall ReadCall(const Json& request) {
  const std::string& address = request["redirect_url"].Text();
  const size_t host = address.find("://");
  // Skips the slashes of "://" before it looks for the path. "h/json/x?c=1" gives the path
  // "/json/x" and the query "c=1". Each min turns a failed search into the end of the text, as
  // substr throws for a start beyond it.
  const size_t path = std::min(address.find('/', host == std::string::npos ? 0 : host + 3), address.size());
  const size_t query = std::min(address.find('?', path), address.size());
  const Json& headers = request["custom_headers"];
  return {.path = address.substr(path, query - path),
          .query = address.substr(std::min(query + 1, address.size())),
          .uuid = headers["Uuid"].Text(),
          .sessionId = Engine::Replace(headers["Cookie"].Text(), "PHPSESSID=", ""),
          .room = RoomOf(request),
          .payload = request["payload"].Text()};
}

}  // namespace

void Relay::Accept(WebSocket& socket) {
  // A std::list keeps its elements in place, so the handlers below and the members of rooms can
  // hold on to this client while others come and go.
  Client& client = clients.emplace_back(Client{socket, {}});
  socket.onText = [this, &client](const std::string& text) { OnText(client, text); };
  socket.onClosed = [this, &client] { OnClosed(client); };
  // Gives 5000, as the client expects milliseconds.
  const int64_t interval = std::chrono::milliseconds(BeatInterval).count();
  socket.Send(open + Json::Object({{"sid", NewId()},
                                   {"upgrades", Json::Array()},
                                   {"pingInterval", interval},
                                   {"pingTimeout", interval},
                                   {"maxPayload", longestMessage}})
                         .Write());
  if (protocol == 3) Send(socket, {.type = SocketIoPacket::Type::Connect});  // later clients ask for it themselves
}

void Relay::Beat() {
  // Looking a room up with rooms[...] creates it when it's unknown, and leaving can empty one;
  // both kinds are cleared here.
  std::erase_if(rooms, [](const auto& room) { return room.second.empty(); });
  for (Client& client : clients) {
    // OnText sets the count back to 0, so the third beat in a row without a text cuts the
    // connection. At one beat per BeatInterval that is 10 to 15 seconds of silence.
    if (++client.silentBeats > 2) client.socket.Cut();
    // In protocol 4 the server pings and the client answers; in protocol 3 it's the other way
    // round, which OnText serves.
    if (protocol == 4) client.socket.Send(std::string(1, ping));
  }
}

void Relay::OnText(Client& client, const std::string& text) {
  client.silentBeats = 0;
  // The rest of a ping comes back unchanged: "2probe" is answered with "3probe".
  if (text.starts_with(ping)) client.socket.Send(pong + text.substr(1));
  if (!text.starts_with(message)) return;
  if (const auto packet = SocketIoPacket::Read(std::string_view(text).substr(1))) OnPacket(client, *packet);
}

void Relay::OnPacket(Client& client, const SocketIoPacket& packet) {
  using Type = SocketIoPacket::Type;
  // Measured before the insert, so the eighth namespace is still accepted and a ninth is not.
  const bool isRoom = client.spaces.size() < mostSpaces && packet.space.size() <= longestSpace;
  if (packet.type == Type::Connect && (refusesSpaces || !isRoom))
    return Send(client.socket, {.type = Type::Error, .space = packet.space});
  if (packet.type == Type::Connect) {
    client.spaces.insert(packet.space);
    const std::string data = protocol == 4 ? Json::Object({{"sid", NewId()}}).Write() : "";
    Send(client.socket, {.type = Type::Connect, .space = packet.space, .data = data});
  }
  // A Connect that was just answered ends here too. Events in a namespace that the client hasn't
  // opened are dropped without an answer.
  if (packet.type != Type::Event || !client.spaces.contains(packet.space)) return;
  const Json arguments = Json::Parse(packet.data).value_or(Json());
  const auto request = Json::Parse(arguments[1].Text());
  // Emit holds the request by reference. The braces keep the temporary alive as long as emit;
  // parentheses would leave it dangling. A request that can't be parsed becomes an empty Json,
  // which OnEmit turns down.
  const Emit emit{client, packet.space, request ? *request : Json()};
  OnEmit(arguments[size_t{0}].Text(), emit);
  // Acknowledges receipt, not success: it also follows when OnEmit has reported an error.
  if (packet.number)
    Send(client.socket, {.type = Type::Answer, .space = packet.space, .number = packet.number, .data = "[]"});
}

void Relay::OnEmit(const std::string& name, const Emit& emit) {
  // The client compares these words.
  auto fail = [&](const char* word) {
    const std::string error = Json::Object({{"error_message", word}}).Write();
    SendEvent(emit.client.socket, emit.space, "cause_error", Envelope(emit.request["uuid"].Text(), error));
  };
  const bool isInRoom = FindMember(RoomOf(emit.request), emit);
  try {
    if (!emit.request.IsObject()) return fail("E_INVALID_MESSAGE_FORMAT");
    if (name == "room_join") return Join(emit);
    // Leaving a room one isn't in is passed over in silence, whereas the calls below get an error
    // for it.
    if (name == "room_leave" && !isInRoom) return;
    if (name == "room_leave") return Leave(emit);
    if (!isInRoom) return fail("E_NOT_JOINED_ROOM");
    // The answer is dropped. What the room should hear, the command pushes itself.
    if (name == "server") return void(gameServer(ReadCall(emit.request)));
    const bool isCast = name == "broadcast" || name == "unicast";
    if (isCast && !IsOwnEvent(emit.request["cast_event_name"].Text())) return Cast(emit);
    fail("E_INVALID_MESSAGE_FORMAT");
  } catch (const ApiError& error) {
    const Json payload =
        Json::Object({{"domain", ""}, {"code", std::to_string(error.code)}, {"reason", error.what()}, {"field", ""}});
    SendEvent(emit.client.socket, emit.space, "response:cause_app_error",
              Envelope(emit.request["uuid"].Text(), payload.Write()));
  } catch (const std::exception& error) {
    Engine::Log::Error("The relay's call \"{}\" failed: {}", name, error.what());
    fail("E_HTTP_ERROR");
  }
}

void Relay::Join(const Emit& emit) {
  RelayCall call = ReadCall(emit.request);
  call.isJoin = true;
  // Comes before the membership, so a join that the game server refuses by throwing leaves the
  // room as it was.
  const std::string answer = gameServer(call);
  // A second join adds no second entry, which would bring this client each event twice. The entry
  // comes before the news, so the player hears of their own join.
  if (!FindMember(call.room, emit)) rooms[call.room].push_back({&emit.client, emit.space, call.uuid});
  TellOfJoin(call.room, call.uuid, answer);
}

void Relay::TellOfJoin(const std::string& room, const std::string& uuid, const std::string& answer) {
  Json news = Json::Object({{"room_id", room}});
  if (!answer.empty()) news.Set("payload", answer);
  Push(room, "room_join_result", uuid, news.Write());
}

void Relay::Leave(const Emit& emit) {
  const RelayCall call = ReadCall(emit.request);
  gameServer(call);
  // Sent before the member is removed, so the one who leaves hears the result as well.
  Push(call.room, "room_leave_result", call.uuid, Json::Object({{"room_id", call.room}}).Write());
  std::erase_if(rooms[call.room], [&](const Member& member) { return IsOf(member, emit); });
}

void Relay::Cast(const Emit& emit) {
  const std::string room = RoomOf(emit.request);
  // FindMember can't give null here, as OnEmit has checked the same room. The sender's uuid comes
  // from the membership, not from what the request claims.
  const std::string text = Envelope(FindMember(room, emit)->uuid, emit.request["payload"].Text());
  // "a,b" reaches those two; without targets everyone in the room gets it, the sender included.
  // Both kinds of cast follow this.
  const auto targets = Engine::Split(emit.request["target_uuid"].Text(), ",", Engine::Pieces::NotEmpty);
  for (const Member& member : rooms[room])
    if (targets.empty() || std::ranges::find(targets, member.uuid) != targets.end())
      SendEvent(member.client->socket, member.space, emit.request["cast_event_name"].Text(), text);
}

void Relay::Push(const std::string& room, const std::string& event, const std::string& fromUuid,
                 const std::string& payload) {
  const bool isToBeWorded = HasSentences(payload);
  for (const Member& member : rooms[room]) {
    // A payload with sentences is worded anew for each member, by their uuid. The game server must
    // not add or remove members of this room during that call, as the loop is walking through
    // them.
    const std::string words =
        isToBeWorded ? gameServer({.path = wordingPath, .uuid = member.uuid, .payload = payload}) : payload;
    SendEvent(member.client->socket, member.space, "response:" + event, Envelope(fromUuid, words));
  }
}

bool Relay::IsInRoom(const std::string& room, const std::string& uuid) const {
  const auto found = rooms.find(room);
  return found != rooms.end() && std::ranges::count(found->second, uuid, &Member::uuid) > 0;
}

// Goes by uuid, so it takes out the player on all their connections, while Leave takes out one
// connection in one namespace. The connections stay open and no event is sent.
void Relay::Remove(const std::string& room, const std::string& uuid) {
  const auto found = rooms.find(room);
  if (found != rooms.end()) std::erase_if(found->second, [&](const Member& member) { return member.uuid == uuid; });
}

void Relay::Cut(const std::string& uuid) {
  for (const auto& [room, members] : rooms)
    for (const Member& member : members)
      if (member.uuid == uuid) member.client->socket.Cut();
}

void Relay::SetStandsStill(const std::string& uuid, bool value) {
  // A set, because one connection can be in several rooms and should be told once.
  std::set<WebSocket*> sockets;
  for (const auto& [room, members] : rooms)
    for (const Member& member : members)
      if (member.uuid == uuid) sockets.insert(&member.client->socket);
  for (WebSocket* socket : sockets) socket->SetStandsStill(value);
}

void Relay::CloseSpaces() {
  rooms.clear();
  // The exchange empties the client's set while the loop walks through the old one. Later events
  // are then dropped in OnPacket until the client connects to the namespace again.
  for (Client& client : clients)
    for (const auto& space : std::exchange(client.spaces, {}))
      Send(client.socket, {.type = SocketIoPacket::Type::Disconnect, .space = space});
}

void Relay::OnClosed(Client& client) {
  for (auto& [room, members] : rooms) {
    const auto gone = std::ranges::find(members, &client, &Member::client);
    if (gone == members.end()) continue;
    // Has to be written before the erase, which invalidates gone. The others hear of it once per
    // room, even if the client was there under several namespaces.
    const std::string text = Json::Object({{"uuid", gone->uuid}}).Write();
    std::erase_if(members, [&](const Member& member) { return member.client == &client; });
    for (const Member& member : members) SendEvent(member.client->socket, member.space, "disconnect_member", text);
  }
  // Comes last, as it destroys the client to which the members of the rooms pointed.
  clients.remove_if([&](const Client& other) { return &other == &client; });
}

bool Relay::IsOf(const Member& member, const Emit& emit) {
  return member.client == &emit.client && member.space == emit.space;
}

// The pointer is good until the room's list of members next changes.
Relay::Member* Relay::FindMember(const std::string& room, const Emit& emit) {
  const auto known = rooms.find(room);  // anybody may ask for any name
  if (known == rooms.end()) return nullptr;
  const auto found = std::ranges::find_if(known->second, [&](const Member& member) { return IsOf(member, emit); });
  return found == known->second.end() ? nullptr : &*found;
}

}  // namespace Standin
