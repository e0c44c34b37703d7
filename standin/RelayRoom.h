#pragma once
#include <functional>
#include <string>

#include "standin/ByPath.h"
#include "standin/World.h"

namespace Standin {

// Who may join the relay's rooms of one kind. A room's kind is its name up to the first digit, and what follows is its
// id: "quest_12". Nobody joins a room of an unknown kind.
//
//   static const RelayRoom battles("quest_", [](Player& player, const std::string& id) { … });
class RelayRoom : public ByPath<RelayRoom> {
 public:
  using MayJoin = std::function<bool(Player& player, const std::string& id)>;
  RelayRoom(const std::string& kind, MayJoin mayJoin) : ByPath(kind), mayJoin(std::move(mayJoin)) {}

  static bool IsOpenTo(Player& player, const std::string& room);

 private:
  const MayJoin mayJoin;
};

}  // namespace Standin
