/*
 * Reads the parameters of commands that come through the relay, and answers what a room's name
 * means. A room's name is split at its first digit into a kind, which is looked up, and an id,
 * which is handed to that kind. Two commands for joining and leaving without further effect stand
 * at the end.
 */
#include "standin/relay/RelayCommand.h"

#include <algorithm>
#include <ranges>

#include "engine/data/Text.h"
#include "standin/relay/RelayRoom.h"

namespace Standin {

// The first match wins, and its value is returned as written, without decoding. Looking for "a" in
// "ab=1&a=2" passes over "ab", as no "=" follows the name, and gives "2".
std::string QueryValue(std::string_view query, std::string_view parameter) {
  for (const std::string& pair : Engine::Split(query, "&"))
    if (pair.starts_with(parameter) && pair.substr(parameter.size()).starts_with('='))
      return pair.substr(parameter.size() + 1);
  return {};
}

std::string RelayCommandCall::Text(std::string_view parameter) const { return QueryValue(call.query, parameter); }

int RelayCommandCall::Number(std::string_view parameter) const { return Engine::ParseInt(Text(parameter)).value_or(0); }

std::vector<int> RelayCommandCall::Numbers(std::string_view parameter) const {
  constexpr int most = 30;
  std::vector<int> numbers;
  // What isn't a number becomes 0 and keeps its place: "3,x,1" gives 3, 0, 1.
  for (const std::string& number : Engine::Split(Text(parameter), ",") | std::views::take(most))
    numbers.push_back(Engine::ParseInt(number).value_or(0));
  return numbers;
}

// 6 for "quest_12", which makes the kind "quest_" and the id "12". Without a digit the whole name
// is the kind and the id is empty.
static size_t IdIn(const std::string& room) { return std::min(room.find_first_of("0123456789"), room.size()); }

bool RelayRoom::IsOpenTo(Player& player, const std::string& room) {
  const size_t id = IdIn(room);
  const RelayRoom* kind = Find(room.substr(0, id));
  return kind && kind->mayJoin(player, room.substr(id));
}

int RelayRoom::ChatRoomOf(Player& player, const std::string& room) {
  const size_t id = IdIn(room);
  const RelayRoom* kind = Find(room.substr(0, id));
  // 0 stands for no chat: the kind is unknown, has none, or doesn't let this player in.
  return kind && kind->chatRoomId && kind->mayJoin(player, room.substr(id)) ? kind->chatRoomId(player, room.substr(id))
                                                                            : 0;
}

bool RelayRoom::HearsBattleChat(Player& player, int chatRoomId) {
  for (const char* name : {"quest_", "gvg_"}) {
    // Inside the loop, so that an ApiError from the first kind doesn't keep the second from being
    // asked.
    try {
      const RelayRoom* kind = Find(name);
      if (kind && kind->chatRoomId(player, "") == chatRoomId) return true;
    } catch (const ApiError&) {  // fights in none of these now
    }
  }
  return false;
}

// For rooms of which the game needn't hear: those of the chat.
static const RelayCommand join("/json/lusko/join_room", [](const RelayCommandCall&) { return ""; });
static const RelayCommand leave("/json/lusko/leave_room", [](const RelayCommandCall&) { return ""; });

}  // namespace Standin
