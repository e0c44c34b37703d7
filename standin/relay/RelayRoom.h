#pragma once
#include <functional>
#include <string>

#include "standin/World.h"
#include "standin/server/ByPath.h"

namespace Standin {

// Who may join the relay's rooms of one kind. A room's kind is its name up to the first digit, and what follows is its
// id: "quest_12". Nobody joins a room of an unknown kind.
//
//   static const RelayRoom battles("quest_", [](Player& player, const std::string& id) { … });
//
// The last function tells which chat room the player hears and writes to there; 0: none.
class RelayRoom : public ByPath<RelayRoom> {
 public:
  using MayJoin = std::function<bool(Player& player, const std::string& id)>;
  using ChatRoomId = std::function<int(Player& player, const std::string& id)>;
  RelayRoom(const std::string& kind, MayJoin mayJoin, ChatRoomId chatRoomId = {})
      : ByPath(kind), mayJoin(std::move(mayJoin)), chatRoomId(std::move(chatRoomId)) {}

  static bool IsOpenTo(Player& player, const std::string& room);
  static int ChatRoomOf(Player& player, const std::string& room);  // 0 also when the room isn't open to the player
  static bool HearsBattleChat(Player& player, int chatRoomId);     // in the battle that the player is fighting

 private:
  const MayJoin mayJoin;
  const ChatRoomId chatRoomId;
};

}  // namespace Standin
